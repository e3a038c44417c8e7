// A talisman grows by another of its grade.
#pragma once

#include "dialogs/item/ItemWorkDialog.h"

class FEnchantTalismanDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId{ 136 };

    const DialogLayout& Layout() const override;
    void PlaceAll(const ItemEntry (&entries)[kPlaces]); // talisman, the one that is used up, material

private:
    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    void TakeSacrifice(const ItemEntry& entry);
    void TakeMaterial(const ItemEntry& entry);
    void Run();
    int32_t NeededCount() const;

    CDUIListView *target, *sacrifice, *material;
    CDUIEditBox* state;
    CDUIImageStatic *gaugeBar, *gaugeBarBack;
    CDUIButton* run;
    CDUIStatic* bagPlace;
};
