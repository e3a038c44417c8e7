// Opens or breaks up many boxes at once: the player chooses a stack, and how many of it.
#pragma once

#include "dialogs/item/ItemSlotDialog.h"
#include "game/item/ItemEntry.h"
#include "game/item/ItemSearchResult.h"
#include "game/item/PickedItem.h"

#include <array>

class CDUIButton;
class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListView;
class FFIlterSolInvenDlg;

class CFMassBoxOpenDlg : public ItemSlotDialog
{
public:
    static constexpr WindowId kId{ 993 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnDestroy() override;
    void OnInventoryPick() override;
    bool TakeDrop(const CDUIControl& control, const PickedItem& thing) override;

    void ClearBox();

private:
    enum Tab : int32_t
    {
        kOpen,
        kBreak,
    };

    void OnCreate() override;
    void SetTab(int32_t newTab);
    void PutBox(const ItemEntry& entry);
    void SetBoxCount(int32_t newCount);
    void TakeTypedCount();
    void AutoFindBox();
    void Run();
    void ShowRunning(bool on);

    std::array<CDUIButton*, 2> tabs;
    CDUIStatic *subtitle, *countTitle;
    CDUIColorStatic *state, *bagPlace;
    CDUIButton *find, *run;
    CDUIListView* box;
    CDUIEditBox* number;
    CDUIImageStatic *gauge, *gaugeBack;
    FFIlterSolInvenDlg* bag = nullptr;
    PickedItem picked; // the boxes, wherever they are moved
    PickedItem used;   // … those that are at work
    ItemEntry boxes;
    int32_t count = 0, tab = kOpen, gaugeWidth = 0;
    ItemSearchResult lastFound;
    bool running = false;
    uint32_t runStart = 0;
};
