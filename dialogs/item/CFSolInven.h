// A page of the player's bag, ten slots at a time, inside a dialog that works on items. Its host makes it with
// CreateChild, calls its Action, and hears of a choice by OnInventoryPick or TakeSelectionChanged.
#pragma once

#include "core/WindowIds.h"
#include "dialogs/item/ItemSlotDialog.h"
#include "dialogs/item/SlotEffects.h"
#include "ui/Pager.h"

#include <array>
#include <functional>

class CDUIImageStatic;

class CFSolInven : public ItemSlotDialog
{
public:
    static constexpr WindowId kId = kSolInvenWindow;

    const DialogLayout& Layout() const override;
    void Hide() override;
    void Action() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

    void SetEmbedding(bool showMarks, bool allowDrag);
    const PickedItem& GetPicked() const { return slots.GetPicked(); }
    void SetSelectedSlot(int32_t slot);
    void ClearSelection();
    void MarkSlots(std::function<bool(int32_t slot)> newIsMarked); // what the host has taken, or has no use for
    void ShowPageOfPosition(int32_t slot);
    void SetBagPage(int32_t page); // 0..8
    void ShowSelectionMark(bool on);
    void RefreshCellMarks();
    bool TakeSelectionChanged() { return std::exchange(changed, false); }

private:
    static constexpr int32_t kCells = 10, kPages = 9, kBagEnd = 105;

    void OnCreate() override;
    void ShowPage();
    void FrameSlot(int32_t slot);

    CDUIListView* items;
    std::array<CDUIImageStatic*, kCells> cellMarks;
    CDUIImageStatic* highlight;
    Pager pager;
    SlotEffects talismans{ *this, u"NGimg\\TalismanEquipEffect.nif" };
    std::function<bool(int32_t slot)> isMarked;
    bool marksShown = false;
    bool rightPressed = false, changed = false;
};
