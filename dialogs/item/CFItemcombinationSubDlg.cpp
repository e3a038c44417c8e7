/*
 * Shows the 3D model of the item that a combination makes. OnCreate loads the table of view places
 * once; ShowResultModel looks the item up there and hands it to view together with the area that
 * the place control covers. Hide clears the view before it hides the window.
 */
#include "dialogs/item/CFItemcombinationSubDlg.h"

#include "core/Format.h"
#include "game/common/Language.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFItemcombinationSubDlg::Layout() const
{
    using D = CFItemcombinationSubDlg;
    static constexpr ControlBinding controls[] = { Bind<&D::place>(13619, u"statictext_modelpos", kNoMouse) };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemCombination/DLG_ItemcombinationSub.ddf",
        .dialog = u"dialog_itemcombinationsub",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemcombinationSubDlg, CFItemcombinationSubDlg::kId);

void CFItemcombinationSubDlg::OnCreate()
{
    places.Load(LanguagePath(u"item/Itemcombination.ndt"), "CFItemcombinationSubDlg::LoadData");
}

void CFItemcombinationSubDlg::Hide()
{
    view.Clear();
    SetVisible(false);
}

void CFItemcombinationSubDlg::ShowResultModel(int32_t unique)
{
    const ItemViewPlace* const found = places.Find(unique);
    const Rect area{ place->GetX(), place->GetY(), place->GetX() + place->GetWidth(),
        place->GetY() + place->GetHeight() };
    // An item without an entry in the table is still shown, with a default ItemViewPlace.
    view.ShowItem(unique, area, found ? *found : ItemViewPlace());
}
