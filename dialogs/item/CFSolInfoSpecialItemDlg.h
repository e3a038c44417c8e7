// The menu of an item that opens several windows. Which, says a table of the edition.
#pragma once

#include "dialogs/item/ItemMenu.h"

#include <map>

class CFSolInfoSpecialItemDlg : public ItemMenu
{
public:
    static constexpr WindowId kId{ 686 };

    void ShowMenu(const PickedItem& stone, int32_t newMember, Point place); // hides for an item without a menu

private:
    void OnCreate() override;
    void Run(int32_t action) override;
    static bool IsStrengtheningOn();
    void ShowHelp() const;
    void ShowMagics() const;

    int32_t member = 0;                            // the chosen one
    std::map<int32_t, int32_t> labels;             // by action
    std::map<int32_t, std::vector<int32_t>> menus; // actions by the item's unique
};
