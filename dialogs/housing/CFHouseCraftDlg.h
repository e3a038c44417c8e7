// Somebody who works in the player's house makes a thing for him, out of his bag.
#pragma once

#include "dialogs/item/CraftMaterials.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListBox;
class CDUIListView;
struct HouseEmployee;

class CFHouseCraftDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 567;

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override; // who he is

    void ShowFor(int64_t newEmployee);

private:
    const HouseEmployee* Find() const;
    void FillSkills();
    void FillProducts();
    void ShowProduct();
    void ApplyCount();
    void ShowMaterials();
    void AskToMake();
    void Make();
    void GoBack();

    CDUIColorStatic *name, *text;
    CDUIImageStatic *energy, *gauge;
    CDUIListBox *skills, *products;
    CDUIListView* icon;
    CDUIEditBox* count;
    CDUIButton* start;
    CraftMaterials materials;
    int64_t employee = 0;
    int32_t carried = 0; // of all materials
};
