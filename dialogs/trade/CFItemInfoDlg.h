// The book of items: what a thing is, what it is made of and for, and who drops it. What can be crafted is made here.
#pragma once

#include "core/ItemKind.h"
#include "dialogs/item/CraftMaterials.h"
#include "dialogs/item/ItemView.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;
class CDUIListView;
class cltItemInfo;

class CFItemInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 11 };

    const DialogLayout& Layout() const override;
    void Refresh() override { ShowMonsters(); } // the server has told who carries what
    void Show() override;                       // … or hides it
    void Action() override;
    void Hide() override;
    void Reset() override; // the book turns to this page
    void ShowItem(ItemKind kind);

private:
    void OnCreate() override;
    const cltItemInfo* GetShown() const;
    void ChooseClass();
    void ChooseName();
    void Search();
    void ShowDetails();
    void ShowModel();
    void ShowMaterials();
    void ShowMonsters();
    void ShowProducts();
    void FollowMaterial();
    void FollowProduct();
    void FollowMonster();

    void Recount();
    TextId FindObstacle(std::u16string& name); // else all materials are found
    void Craft();

    CDUIComboBox *classes, *names;
    CDUIListView* picture;
    CDUIColorStatic* explanation;
    CDUIListBox *materialList, *monsters, *products;
    CDUIButton* make;
    CDUIEditBox *count, *search;
    CDUIStatic* modelPlace;
    ItemView view{ *this };
    int32_t unique = 0, variant = 0;
    int32_t unit = 1; // pieces of one craft; 0: it is not made
    CraftMaterials materials;
};
