// A smith repairs what a squad member wears, or what lies in the bag, for repair materials.
#pragma once

#include "dialogs/item/ItemSlotDialog.h"
#include "game/item/ItemEntry.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;
class CFSolInven;

class CFNpcRepairItem : public ItemSlotDialog
{
public:
    static constexpr WindowId kId{ 693 };
    static constexpr int32_t kPlaces = 15, kMembers = 9;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Refresh() override; // the server has repaired something, or refused
    void Action() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

private:
    void OnCreate() override;
    void ShowMember(int32_t newMember);
    void ShowCovers();
    void ShowAllCost();
    void Choose(const PickedItem& thing);
    void ClearChoice();
    void ForgetWhatIsWhole();
    bool MayRepair(const PickedItem& thing);                      // says why not, and forgets the choice
    PickedItem FindMaterial(int32_t unique, int32_t count) const; // a stack with so many
    void AskForOne();
    void AskForAll();
    void ShowHelp();

    std::array<CDUIListView*, kPlaces> places;
    std::array<CDUIImageStatic*, 6> covers;
    std::array<CDUIImageStatic*, kMembers> frames;
    std::array<CDUIImageStatic*, kMembers> portraits{};
    CDUIImageStatic *highlight, *selection;
    CDUIStatic *smith, *bagPlace;
    CDUIColorStatic *cost, *allCost;
    CFSolInven* bag = nullptr;
    PickedItem chosen;
    int32_t member = 0;
};
