// Somebody who works in the player's house makes a thing for him, out of his bag.
#pragma once

#include "dialogs/item/CraftMaterials.h"
#include "game/housing/HouseMessages.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListBox;
class CDUIListView;

class CFHouseCraftDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 567 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override; // who he is

    void ShowFor(int64_t newEmployee);

private:
    // Null when he is not found at work; check it on each use.
    const HouseEmployee* Find() const;
    void FillSkills();
    // Null without a selected row or without the employee.
    const HouseEmployee::Skill* GetChosenSkill() const;
    void ChooseSkill();
    void ChooseKind();
    void ExplainSkill();
    void FillProducts();
    void ShowProduct();
    void ApplyCount();
    void ShowMaterials();
    void AskToMake();
    // Takes its own copy, since the window's materials may change before the player answers.
    void Make(CraftMaterials asked);
    void GoBack();
    void EndTalk();

    // The explanation of the skill and the text of the recipe are shown by turns, never both.
    CDUIColorStatic *name, *explanation, *text;
    CDUIImageStatic *energy, *gauge;
    CDUIListBox *skills, *kinds, *products;
    CDUIListView* icon;
    CDUIEditBox* count;
    CDUIButton* start;
    // The product and quantity now chosen; product 0 means none.
    CraftMaterials materials;
    // Kept as a number and looked up through Find.
    int64_t employee = 0;
    int32_t carried = 0; // of all materials
};
