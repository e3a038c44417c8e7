// The diary's page of today: what is counted, how far the player has come, and where a stone allows more.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIListBox;

class CFDiaryWorkDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 673 };

    const DialogLayout& Layout() const override;
    void Refresh() override { ShowPage(); }
    void Action() override;

private:
    static constexpr int32_t kRows = 10;

    void OnCreate() override;
    void ShowPage();
    void AskForMore(int32_t row);
    void OpenMissionBoard();

    CDUIListBox* work;
    CDUIButton* missions;
    std::array<CDUIButton*, kRows> more;
    Pager pager;
};
