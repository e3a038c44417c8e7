// Mounts are strengthened with materials and money.
#pragma once

#include "dialogs/item/ItemWorkDialog.h"

class CFRideStrengthenDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId{ 943 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void RecheckSlots(); // the server's table has come, or the mount is better now: it is tried again
    void Give(const ItemEntry& mount)
    {
        if (!IsWorking())
            TakeItem(mount, kTarget);
    }

private:
    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    void Pick();
    void Start();
    void ShowHelp();
    int64_t Price() const;
    bool CanPay() const; // says so when not

    CDUIListView *target, *material;
    CDUIColorStatic* state;
    CDUIImageStatic *gaugeBar, *gaugeBarBack;
    CDUIButton *pick, *start;
    CDUIStatic *bagPlace, *hint;
    CDUIEditBox* price;
    std::array<PickedItem, kPlaces> dropped;
};
