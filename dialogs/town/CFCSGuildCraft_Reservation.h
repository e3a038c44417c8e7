// What the guild shall make next: a member chooses it, gives the materials, and somebody starts it when he can.
#pragma once

#include "dialogs/town/GuildCraftSlots.h"

class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;

class CFCSGuildCraft_Reservation : public GuildCraftSlots
{
public:
    static constexpr WindowId kId{ 715 };

    const DialogLayout& Layout() const override;
    void UpdateMaterials();

private:
    void OnCreate() override;
    void FillCategories();
    void FillItems();
    void ChooseItem();
    void SetProduct(int32_t unique);
    void SearchItems();
    void TakeTypedCount();
    void SetCraftCount(int32_t newCount);
    bool FillMaterials();
    void AskToReserve();
    void Reserve(int32_t what, int32_t pieces);

    CDUIComboBox *categories, *items;
    CDUIEditBox *number, *searched;
    CDUIColorStatic *itemText, *pointText;
    CDUIListBox* materials;
    CDUIButton* reserve;
    int32_t count = 1, product = 0;
};
