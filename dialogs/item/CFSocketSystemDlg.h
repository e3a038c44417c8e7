// Rolls an item's sockets anew. What it takes depends on the item and on how many sockets are to stay as they are.
#pragma once

#include "dialogs/item/ItemWorkDialog.h"
#include "game/item/StampTable.h"

class CDUICheckBox;
class CDUIColorStatic;

class CFSocketSystemDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId{ 767 };

    const DialogLayout& Layout() const override;
    void SetCheckResult(int32_t result); // 1: the server agrees with the material
    void Revalidate() { Action(); }

private:
    enum Check : uint8_t
    {
        kNotAsked,
        kAsked,
        kPassed,
        kFailed,
    };
    struct Price // of a new roll
    {
        int32_t unique = 0, count = 0, basic = 0;
        bool locksCost = false; // and so are possible
    };

    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    bool MayFinish() override { return check != kAsked; }
    void ResetWork() override;

    std::vector<Price> GetPrices(const ItemEntry& item) const;  // one for each material that it may be rolled with
    bool OfferTarget(const ItemEntry& item, int32_t after = 0); // with the first material that suffices
    void PutMaterial(const Price& price, const ItemEntry& stack = {}); // empty: the first one
    void Pick();
    void ChangeMaterial();
    void AskToStart();
    void Start();
    void SetLock();
    void PriceAnew(); // with the sockets that stay by now
    void FreeLocks();
    void ShowLocks();
    int32_t CountLocks() const;
    void ShowHelp();

    CDUIListView *target, *material;
    CDUIColorStatic* state;
    CDUIImageStatic* gaugeBar;
    CDUIButton *pick, *change, *start;
    CDUIStatic* bagPlace;
    std::array<CDUICheckBox*, cltItem::kSlotCount> locks;
    StampTable stamps;
    Price price;
    Check check = kNotAsked;
    PickedItem lastTarget;    // is rolled again
    int32_t lastMaterial = 0; // … with the same
};
