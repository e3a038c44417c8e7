// Fishing: a rod and bait lie here, and the line is thrown again and again while there is bait.
#pragma once

#include "dialogs/item/ItemWorkDialog.h"

class CDUIColorStatic;
class cltCharClient;

class CFFishDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId{ 468 };

    const DialogLayout& Layout() const override;
    void Action() override;
    bool TakeDrop(const CDUIControl& control, const PickedItem& thing) override;

    // What one fishes with is used in this window. False: the thing is nothing of the kind.
    static bool TakeFromBag(const PickedItem& thing);

    void StopFishing();
    void CheckBait(); // what is switched off for a time has changed
    void ResetTimer();

private:
    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override {} // the server says when
    bool Lay(ItemEntry entry, Place place, bool withNewPartner);
    ItemEntry FindFor(Place place) const;
    bool PickRod();
    void FollowBag(const cltCharClient& self);
    void Run();
    bool Begin();
    bool MayBegin(const cltCharClient& self) const;
    void PickByItself();
    void ToggleSize();
    void ShowHelp();
    void Leave();

    CDUIStatic *targetText, *sacrificeText, *bagPlace;
    CDUIListView *rod, *bait;
    CDUIColorStatic* words;
    CDUIButton *pick, *run, *stop;
    size_t lastRod = 0;
    bool small = false;
    bool fishes = false; // it was asked for, and has not ended
    uint32_t startTime = 0;
};

// The time that a throw lasts at most.
class CFFishTimerDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 256 };

    const DialogLayout& Layout() const override;
    void DrawHookBefore(int32_t originX, int32_t originY) override;
    void Start();

private:
    void OnCreate() override;

    CDUIStatic* gauge;
    int32_t fullWidth = 0;
    uint32_t startTime = 0;
};
