// How much each member of the party has done for the stages.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;
struct PopStageBoard;

class FPopStageDashBoardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 855 };

    const DialogLayout& Layout() const override;
    void SetDashBoard(const PopStageBoard& board);

private:
    void OnCreate() override;

    CDUIListBox* members;
};
