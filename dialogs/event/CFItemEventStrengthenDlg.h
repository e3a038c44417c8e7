// Strengthening while the event lasts: with the event's own stones, which are sure to work.
#pragma once

#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/menu/CFGameHelperDlg.h"

class CDUIButton;
class CDUIColorStatic;
class CDUIListView;
class CDUIStatic;

class CFItemEventStrengthenDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId{ 800 };

    const DialogLayout& Layout() const override;
    void PreferStone(int32_t unique) { lastMaterial = unique; } // the one that was used

private:
    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    void Pick();
    void Start();
    void ShowHelp() { ShowGameHelper(132); }

    CDUIListView *target, *material;
    CDUIColorStatic* state;
    CDUIImageStatic* gaugeBar;
    CDUIButton *pick, *start;
    CDUIStatic* bagPlace;
    int32_t lastMaterial = 0;
};
