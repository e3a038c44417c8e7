// An item grows by another of its kind and grade.
#pragma once

#include "dialogs/item/ItemWorkDialog.h"

class CFEnchantDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId{ 126 };

    const DialogLayout& Layout() const override;
    void SetEntries(const ItemEntry (&entries)[kPlaces]); // item, the one that is used up, material

private:
    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    void TakeSacrifice(const ItemEntry& entry);
    void TakeMaterial(const ItemEntry& entry);
    void Pick();
    void Run();
    void ShowHelp();
    static int32_t FindStone(const cltItem& item); // that it takes
    std::u16string Describe(int32_t text, const cltItem& item) const;

    CDUIListView *target, *sacrifice, *material;
    CDUIEditBox* state;
    CDUIImageStatic *gaugeBar, *gaugeBarBack;
    CDUIButton *pick, *run;
    CDUIStatic* bagPlace;
};
