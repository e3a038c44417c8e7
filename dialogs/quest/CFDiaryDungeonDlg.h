// The diary's page of the hunting grounds that suit the player's level.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIListBox;

class CFDiaryDungeonDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 675 };

    const DialogLayout& Layout() const override;
    void Refresh() override { ShowPage(); }

private:
    static constexpr int32_t kRows = 10;

    void OnCreate() override;
    void ShowPage();
    void OpenInBook(int32_t row);

    CDUIListBox* grounds;
    std::array<CDUIButton*, kRows> details;
    Pager pager;
    std::vector<int32_t> maps;
};
