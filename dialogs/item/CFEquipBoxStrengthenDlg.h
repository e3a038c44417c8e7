// A machine strengthens things for money. The server says what may lie in it, and what else it takes.
#pragma once

#include "dialogs/item/ItemWorkDialog.h"
#include "net/records/ItemWork.h"

class CFEquipBoxStrengthenDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId{ 983 };

    const DialogLayout& Layout() const override;
    void SetCheckedItems(int32_t slot, int32_t count, int32_t itemSlot); // material, how many, item; 0: the asked one
    void SetResult(bool success, int32_t reason);

private:
    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    void Start();
    void Repeat();
    int64_t Price() const; // -1: unknown

    CDUIListView *target, *material;
    CDUIColorStatic* state;
    CDUIImageStatic* gaugeBar;
    CDUIButton* start;
    CDUIStatic *bagPlace, *price;
    PickedItem asked; // whether it fits
    struct
    {
        PickedItem thing;
        int32_t unique = 0, material = 0;
        uint8_t grade = 0;
    } last; // that was worked on
};
