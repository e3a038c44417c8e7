// What the guild shall make next: a member chooses it, gives the materials, and somebody starts it when he can.
#pragma once

#include "game/common/GuildRecord.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIComboBox;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListBox;
class CDUIListView;

class CFCSGuildCraft_Reservation : public CDialogInterface
{
public:
    static constexpr int32_t kId = 715;

    const DialogLayout& Layout() const override;
    void FillReservations();
    void UpdateMaterials();

private:
    static constexpr int32_t kSlots = 5;

    void OnCreate() override;
    void UpdateSlots();
    void FillCategories();
    void FillItems();
    void ChooseItem();
    void SetProduct(int32_t unique);
    void SearchItems();
    void TakeTypedCount();
    void SetCraftCount(int32_t newCount);
    bool FillMaterials();
    void ShowReservation(int32_t slot);
    void ExplainLock(int32_t slot);
    void AskToReserve();
    void Reserve();
    void Start();
    void Cancel();

    CDUIComboBox *categories, *items;
    CDUIEditBox *number, *searched;
    CDUIColorStatic *itemText, *pointText, *reservedText, *reservedPoints;
    CDUIListBox* materials;
    CDUIButton *reserve, *start, *cancel;
    std::array<CDUIListView*, kSlots> slots;
    std::array<CDUIImageStatic*, kSlots> covers;
    int32_t count = 1, product = 0, selected = -1;
    std::array<GuildReservation, kSlots> reservations;
};
