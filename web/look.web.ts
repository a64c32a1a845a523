import '../src/look.tmp';
