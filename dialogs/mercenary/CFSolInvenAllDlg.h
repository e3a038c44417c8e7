// The squad's bag: ninety slots, four extra bags below, and a waste bin.
#pragma once

#include "core/Lifetime.h"
#include "dialogs/item/ItemSlotDialog.h"
#include "dialogs/item/SlotEffects.h"

#include <array>
#include <list>

class CDUIButton;
class CDUIImageStatic;
class CFQuickSlotInvenChild;
class CFSolEquipItemPopupDlg;
class CFSolInfoSpecialItemDlg;
class CFSolExtraInvenDlg;

// Holds the bag's own controls and owns the state around them, while the slots themselves are
// handled by ItemSlotDialog. The static methods can be called with the window closed: what they
// change is kept in static lists or on the item records.
class CFSolInvenAllDlg : public ItemSlotDialog
{
public:
    static constexpr WindowId kId{ 261 };
    static constexpr int32_t kTabs = 6, kExtraBags = 4;

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Action() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;
    bool TakeDrop(const CDUIControl& control, const PickedItem& thing) override;
    void ShowItemMenu(const PickedItem& thing) override;
    void OnDestroy() override;

    void CloseAll(); // with all that belongs to it
    void ShowSpecialMenu(const PickedItem& thing, int32_t member);
    // Ignored in battle and for a length of 0.
    static void StartCoolDown(int32_t unique, uint32_t milliseconds);
    static void SetNew(int32_t slot, bool on); // a message has brought it there
    static void MarkTalisman(int32_t slot);
    static void UnmarkTalisman(int32_t slot);

private:
    void OnCreate() override;
    void PlaceWindows();
    void ShowTab(int32_t tab);
    void ToggleExtraBags();
    void ShowExtraBags(bool on);
    void OpenBoxes();
    void Sort();
    void ToggleWasteBin();
    void Discard();
    void SetWasteBin(bool on);
    void ShowMarks();
    void ApplyFilter();
    void ShowEffects();
    // Gives places in the list view, counted from 0, though isWanted receives slot numbers.
    std::vector<int32_t> FindSlots(const std::function<bool(int32_t slot, const cltItem& item)>& isWanted) const;

    CDUIListView* bag;
    std::array<CDUIButton*, kTabs> tabs;
    CDUIButton *trash, *discard, *sort;
    std::vector<CDUIImageStatic*> marks;
    // Starts as nulls, by which Refresh can tell that the bags are not made yet.
    std::array<CFSolExtraInvenDlg*, kExtraBags> extraBags{};
    SlotEffects talismans{ *this, u"NGimg\\TalismanEquipEffect.nif" };
    SlotEffects newItems{ *this, u"NGimg\\Congratulation_Icon_FX.nif" };
    struct Rest // of all things of a kind, after one was used
    {
        uint32_t GetPassed() const;
        bool IsOver() const { return GetPassed() >= length; }

        int32_t unique;
        uint32_t start, length;
    };
    struct CoolDown
    {
        CoolDown(CDUIDialog& dialog, const Rest& rest);

        // A copy, because the entries of rests move and vanish when another item is used.
        Rest rest;
        SlotEffects effects;
    };
    // A list leaves its entries where they were built, so adding or removing one does not move the
    // effects of the others.
    std::list<CoolDown> coolDowns;
    static inline std::vector<PickedItem> newThings; // until the player touches them, or closes the bag
    // Holds at most one rest for a kind, as StartCoolDown removes the old one first.
    static inline std::vector<Rest> rests;
    // Ties both lists to the hero, since they outlast the window.
    static inline const Lives ofHero{ LivesFor::Hero, newThings, rests };
    CFQuickSlotInvenChild* quickBar = nullptr;
    CFSolEquipItemPopupDlg* itemMenu = nullptr;
    CFSolInfoSpecialItemDlg* specialMenu = nullptr;
    int32_t tab = 0;
    static inline bool extraBagsShown = true; // as the player left them
    bool wasteBin = false;
};
