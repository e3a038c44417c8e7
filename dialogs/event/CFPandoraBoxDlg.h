// The cells of the box; child of its frame.
#pragma once

#include "ui/CDialogInterface.h"

class CFPandoraBoxDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 878;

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
