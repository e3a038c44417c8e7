// The book of crafts: which the player knows and how well, what each can make, of what, and the button that begins it.
#pragma once

#include "dialogs/item/CraftMaterials.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIComboBox;
class CDUIEditBox;
class CDUIIMEEditBox;
class CDUIListBox;
class CDUIListView;
class CDUIStatic;

class CFNewMakeSkillInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 944 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // the player has learned something, or has more or less to make it of
    void Action() override;
    void OpenForProduct(int32_t unique);

private:
    enum Order : uint8_t
    {
        kLevelDown,
        kNameUp,
        kLevelUp,
        kNameDown,
    };

    void OnCreate() override;
    void ShowSkills();
    void ShowSkill();
    void ShowRecipes();
    void ShowRecipe();
    void ApplyCount();
    void ShowMaterials();
    void NameButton();
    void SortByLevel();
    void SortByName();
    void Search();
    void ShowFound();
    void PickMaterial(int32_t view);
    void ShowIcons();
    void AskToMake();
    void Make(CraftMaterials asked);
    void GoToMaster();
    void MakeInHouse(const CraftMaterials& asked);
    void ShowPrice(int32_t unique);
    void ShowProductPrice() { ShowPrice(materials.GetProduct()); }
    void ShowMaterialPrice() { ShowPrice(pickedMaterial); }
    void BuyInMarket();
    void BuyInShop();
    void ShowHelp();
    int32_t ChosenSkill() const; // 0: none

    CDUIListBox *categories, *skills, *recipes;
    CDUIListView* icon;
    std::array<CDUIListView*, 3> materialIcons;
    CDUIComboBox* foundItems;
    CDUIEditBox* count;
    CDUIIMEEditBox* searched;
    CDUIColorStatic *masterText, *recipeText;
    CDUIButton *make, *byLevel, *byName;
    CDUIImageStatic *gauge, *materialMark;
    CDUIStatic *levelOrder, *nameOrder, *skillName, *skillLevel, *skillExp, *itemName, *materialTitle;
    CraftMaterials materials;
    Order order = kLevelDown;
    int32_t wanted = 0; // the product to show once its craft is
    int32_t pickedMaterial = 0, master = 0, gaugeWidth = 0;
};
