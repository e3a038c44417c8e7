// With what the player pays for a page of his storage: the later pages take certain items.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;

class FRepositoryMsgDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 972 };

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetPage(int32_t newPage) { page = newPage; }

private:
    static constexpr int32_t kRows = 9;

    void OnCreate() override;
    void ShowRows(int32_t count);
    void Choose(int32_t row);
    void Pay();

    std::array<CDUIImageStatic*, kRows> marks;
    std::array<CDUIStatic*, kRows> names;
    std::array<CDUIListView*, kRows> icons;
    CDUIColorStatic* help;
    CDUIButton *ok, *close;
    CDUIImageStatic* foot;
    std::array<int32_t, kRows> uniques{};
    int32_t page = -1, chosen = -1;
    int32_t baseHeight = 0, added = 0; // for one row, and for those that are shown
};
