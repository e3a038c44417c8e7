/*
 * Shows one model at a time in a window that starts hidden. Each Show method hands the view the
 * window's whole area and a placement, then makes the window visible; Hide clears the view again.
 */
#include "dialogs/item/F3DModelViewDlg.h"

const DialogLayout& F3DModelViewDlg::Layout() const
{
    static constexpr DialogLayout layout = { .file = u"DUI/Data/F3DModelViewDlg/DLG_3DModelView.ddf",
        .dialog = u"dialog_3dmodelview",
        .controls = {},
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(F3DModelViewDlg, F3DModelViewDlg::kId);

void F3DModelViewDlg::Hide()
{
    view.Clear();
    SetVisible(false);
}

void F3DModelViewDlg::LoadItemViewInfo(const std::u16string& path)
{
    places.Load(path, "F3DModelViewDlg::LoadItemViewInfo");
}

void F3DModelViewDlg::SetArea(Rect area)
{
    SetLocationAndSize(GetX(), GetY(), area.Width(), area.Height());
    SetPosition(area.left, area.top);
}

void F3DModelViewDlg::ShowCharacter(int32_t kind)
{
    view.ShowCharacter(kind, Area(), place);
    SetVisible(true);
}

void F3DModelViewDlg::ShowItem(int32_t unique)
{
    // An item's own placement from the table goes first; without one it gets the common place, as
    // characters and elements do.
    const ItemViewPlace* const own = places.Find(unique);
    view.ShowItem(unique, Area(), own ? *own : place);
    SetVisible(true);
}

void F3DModelViewDlg::ShowElement(int32_t number)
{
    view.ShowElement(number, Area(), place);
    SetVisible(true);
}
