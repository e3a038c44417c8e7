// The lobby's book of all heroes and mercenaries that the league allows.
#pragma once

#include "dialogs/league/DAVRoster.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIComboBox;

class CFLOASolDicDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 895 };

    const DialogLayout& Layout() const override;
    // Runs on the dialog's timer and also on the list's scroll event, so the grid follows the
    // scroll bar.
    void Action() override { roster.Update(); }

private:
    void OnCreate() override;
    // The values are also the indices of the sort buttons and of their looks.
    enum Sort : int32_t
    {
        kHeroes,
        kMercenaries,
    };
    void SelectSort(int32_t newSort);
    void Filter();
    void ShowDetails(int32_t cell);

    // Both arrays have one control for each roster cell; the same index means the same entry.
    std::array<CDUIImageStatic*, DAVRoster::kCells> portraits{}, backs{};
    std::array<CDUIButton*, 2> sorts{};
    CDUIComboBox* weapons = nullptr;
    CDUIColorStatic* list = nullptr;
    // The pattern for place and size of a cell; Build hides it.
    CDUIStatic* cell = nullptr;
    CDUIImageStatic *above = nullptr, *below = nullptr;
    DAVRoster roster;
    int32_t sort = 0;
};
