/** The phone's script engine has both, as browsers do. */
declare function atob(text: string): string;
declare function btoa(binary: string): string;
