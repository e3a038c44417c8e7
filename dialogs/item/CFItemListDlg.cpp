/*
 * Fills a window with up to twelve item rows by moving controls that the layout already made,
 * hidden, so that no control is created per item. Clear hides the rows and pulls the tail up under
 * the head; AddItem then places one row, stretches the body over the rows and pushes the tail
 * below it. Both keep shown, the number of rows in use, which is also the index of the next free
 * row.
 */
#include "dialogs/item/CFItemListDlg.h"

#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

const DialogLayout& CFItemListDlg::Layout() const
{
    using D = CFItemListDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::head>(10, u"imagestatic_headbg", kNoMouse),
        Bind<&D::body>(11, u"imagestatic_bodybg", kNoMouse),
        Bind<&D::tail>(12, u"imagestatic_tailbg", kNoMouse),
        Bind<&D::title>(13, u"statictext_title"),
        Bind<&D::backs>(101, u"imagestatic_slotbg", kNoMouse | kHidden), // each kind is made from one
        Bind<&D::icons>(121, u"listview_slotitem", kHidden),
        Bind<&D::names>(141, u"statictext_slottext", kHidden),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ItemListDlg/DLG_Itemlist.ddf", .dialog = u"dialog_itemlistdlg", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFItemListDlg, CFItemListDlg::kId);

void CFItemListDlg::OnCreate() { Clear(); }

void CFItemListDlg::SetTitle(const char16_t* text) { title->SetText(text); }

void CFItemListDlg::Clear()
{
    for (int32_t i = 0; i < kRows; i++)
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ backs[i], icons[i], names[i] })
            part->SetVisible(false);
    shown = 0;
    body->SetVisible(false);
    tail->SetLocation(tail->GetX(), head->GetY() + head->GetHeight());
}

void CFItemListDlg::AddItem(const cltItem& item, int32_t count)
{
    constexpr int32_t pitch = 50, iconInset = 5;
    const std::u16string name = FullName(item);
    // A full list or an item without a name ends the call before shown is raised, so no empty row
    // is left behind.
    if (shown >= kRows || name.empty())
        return;
    const size_t row = size_t(shown++);
    // The fourth item has row 3 and so starts 150 below the head's lower edge; its icon sits 5
    // lower still.
    const int32_t top = head->GetY() + head->GetHeight() + int32_t(row) * pitch;
    backs[row]->SetLocation(backs[row]->GetX(), top);
    icons[row]->SetLocation(icons[row]->GetX(), top + iconInset);
    names[row]->SetLocation(names[row]->GetX(), top);
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ backs[row], icons[row], names[row] })
        part->SetVisible(true);
    SetItemInfoToListView(icons[row], &item);
    names[row]->SetText(count == -1 ? name : Format(u"%s * %d", name, count));
    // shown was raised above, so this row is already counted: three rows give a height of 150.
    body->SetHeight(shown * pitch);
    body->SetVisible(true);
    tail->SetLocation(tail->GetX(), body->GetY() + body->GetHeight());
}
