/*
 * Shows the item a cube gave, with its name, count and picture, and closes after ten seconds.
 * ShowItem fills the window and notes the time; Action compares that time with the clock.
 */
#include "dialogs/item/CFCubeItemDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

const DialogLayout& CFCubeItemDlg::Layout() const
{
    using D = CFCubeItemDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::name>(13531, u"statictext_itemname", kLineCentre, kNoMouse),
        Unnamed<CDUIStatic>(13532, u"statictext_recvitem", kNoMouse),
        Bind<&D::icon>(13533, u"listview_item"),
        Bind<&D::text>(13534, u"colorstatic_explain", kNoMouse),
        Unnamed<CDUIButton>(13535, u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CubeDlg/DLG_CubeItem.ddf",
        .dialog = u"dialog_CubeItem",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFCubeItemDlg, CFCubeItemDlg::kId);

void CFCubeItemDlg::ShowItem(const cltItem& item, TextId title)
{
    constexpr int32_t countText = 949;
    const std::u16string& itemName = ItemName(item);
    // Showing another item while the window is open starts the ten seconds anew.
    since = pclClient->GetClock();
    // Without a title the words already on the control stay.
    if (!title.IsNone())
        name->SetText(title.Get());
    text->SetText(Format(u"%s %s", itemName, InterfaceText(countText).WithValues(int32_t(item.count))));
    icon->RemoveAllItems();
    SetItemInfoToListView(icon, &item);
    KeepOnScreen();
    SetVisible(true);
}

void CFCubeItemDlg::Action()
{
    constexpr uint32_t shownFor = 10'000;
    // A hidden window is left alone, since its time counts from ShowItem, which also makes it
    // visible. The unsigned difference holds when the clock wraps.
    if (IsVisible() && pclClient->GetClock() - since >= shownFor)
        CloseDialog();
}
