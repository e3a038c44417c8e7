// A rented bag of fifteen slots, below the squad's own.
#pragma once

#include "dialogs/item/ItemSlotDialog.h"
#include "game/common/PackedTime.h"

class CDUIColorStatic;

class CFSolExtraInvenDlg : public ItemSlotDialog
{
public:
    static constexpr WindowId kId{ 262 }; // of the first

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override;
    void SetBag(int32_t bag); // 0..3
    bool IsRented() const;

private:
    void OnCreate() override;

    CDUIColorStatic* title;
    CDUIListView* items;
    PackedTime shownAt; // what its title says of the rent
};
