// With what the player pays for a page of his storage: the later pages take certain items.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;

class FRepositoryMsgDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 972;

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetPage(int32_t newPage) { page = newPage; }

private:
    static constexpr int32_t kRows = 9;

    void Choose(int32_t row);
    void Pay();

    std::array<CDUIImageStatic*, kRows> marks;
    std::array<CDUIStatic*, kRows> names;
    std::array<CDUIListView*, kRows> icons;
    CDUIColorStatic* help;
    CDUIButton* ok;
    std::array<int32_t, kRows> uniques{};
    int32_t page = -1, chosen = -1;
};
