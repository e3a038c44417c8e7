// The cells of the box; child of its frame.
#pragma once

#include "ui/CDialogInterface.h"

class CFPandoraBoxDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 878;

    void OnBoardChanged(); // the server sent a new one: at once, or when the running challenge is over
    void LoadCellsFromState();
    void FillCellListViews();
    void ResetBoards();
    void CopyPeriodStart();
    void SetButtonsEnabled(bool on);
    void SetWonCell(int32_t cell);
    void StartReveal();
    void RefreshSourceItems();
    void CloseBox();
};
