/*
 * Gathers the boards of type 'export' from the given workspaces into one flat list, each copied
 * with the name of its workspace.
 */
import { listOf } from '../core/listOf';
import type { PmBoardSummary, PmWorkspace } from '../gateway/endpoints/projectManagement';

export interface ExportBoard extends PmBoardSummary {
  workspaceName?: string;
}

export const collectExportBoards = (workspaces?: readonly PmWorkspace[]): ExportBoard[] =>
  listOf(workspaces).flatMap(({ name: workspaceName, boards }) =>
    listOf(boards)
      .filter(({ boardType }) => boardType === 'export')
      .map((board) => ({ ...board, workspaceName })),
  );
