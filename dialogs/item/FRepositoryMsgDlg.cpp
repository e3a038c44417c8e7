/*
 * Lets the player choose an item from the bag to extend a repository page. Show gathers the
 * fitting items with FindPayment, fills a row for each kind and has ShowRows fit the window to
 * them. Choose marks a row and enables the ok button; Pay sends the page and the item's unique and
 * hides the window. Marks, names, icons and uniques share one index. Show reads page, so it has to
 * be set before.
 */
#include "dialogs/item/FRepositoryMsgDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "net/records/Repository.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <utility>
#include <vector>

const DialogLayout& FRepositoryMsgDlg::Layout() const
{
    using D = FRepositoryMsgDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(10, u"imagestatic_head", kNoMouse),
        Bind<&D::foot>(11, u"imagestatic_tail", kNoMouse),
        Unnamed<CDUIStatic>(12, u"statictext_Repository", InterfaceText(6625)),
        Unnamed<CDUIStatic>(13, u"statictext_UseItem", InterfaceText(6626)),
        Bind<&D::help>(14, u"colorstatic_Help", kNoMouse),
        Bind<&D::marks>(20, u"imagestatic_ItemSelect%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Choose>),
        Bind<&D::names>(30, u"statictext_ItemExplain%d", From(1), kNoMouse),
        Bind<&D::icons>(40, u"listview_ItemView%d", From(1)),
        Bind<&D::ok>(50, u"button_Ok", kDisabled, Click<&D::Pay>),
        Bind<&D::close>(kCloseButton, u"button_Close", Click<&D::Hide>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/MsgBoxDlg/DLG_MsgBox4Dlg.ddf",
        .dialog = u"dialog_RepositoryItemSelect",
        .controls = controls,
        .hidden = true,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FRepositoryMsgDlg, FRepositoryMsgDlg::kId);

// The items that extend this page, as they lie in the bag, and how many of each the player carries.
struct Payment
{
    int32_t unique, count;
};
static std::vector<Payment> FindPayment(bool lastPage)
{
    constexpr int32_t extension = 367, ofLastPage = 'B', bagStart = 15;
    std::vector<Payment> found;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const items = self ? self->GetMaster().GetItemInfo() : nullptr;
    // items is null when there is no own person, and the loop then ends at once with an empty
    // list. Slots below bagStart are not looked at.
    for (int32_t slot = bagStart; items && slot < items->GetCount(); slot++)
    {
        const cltItem& item = *items->GetRecord(slot);
        const cltItemInfo* const info = item.IsEmpty() ? nullptr : FindItemInfo(item);
        // Sub kind 'B' fits the last page alone, and other sub kinds fit the other pages.
        // Comparing the two answers drops a mismatch either way.
        if (!info || info->GetKind() != extension || (info->GetSubKind() == ofLastPage) != lastPage)
            continue;
        // Stacks of the same item become one entry: 3 in slot 15 and 2 in slot 20 give a single
        // payment with a count of 5, at the place of the first.
        const auto known = std::ranges::find(found, item.unique, &Payment::unique);
        if (known != found.end())
            known->count += item.count;
        else
            found.push_back({ item.unique, item.count });
    }
    return found;
}

void FRepositoryMsgDlg::OnCreate()
{
    // Taken before rows are added, because ShowRows works out the full height from it each time.
    baseHeight = GetHeight();
    for (const char16_t* const ofGold : { u"imagestatic_GoldSelect", u"statictext_GoldExplain" })
        if (CDUIControl* const row = FindControlByName(ofGold)) // nothing here is paid for with money
            row->SetVisible(false);
}

// The layout has them all in the place of the first.
void FRepositoryMsgDlg::ShowRows(int32_t count)
{
    constexpr int32_t gap = 2;
    const int32_t pitch = icons[0]->GetHeight() + gap;
    for (int32_t i = 0; i < kRows; i++)
    {
        const auto place = [&](CDUIControl& control, const CDUIControl& first)
        {
            control.SetVisible(i < count);
            control.SetLocation(first.GetX(), first.GetY() + i * pitch);
        };
        // Row 0 is placed on itself with an offset of 0, so it stays where it is and can serve as
        // the origin for the others.
        place(*marks[size_t(i)], *marks[0]);
        place(*names[size_t(i)], *names[0]);
        place(*icons[size_t(i)], *icons[0]);
    }
    // added holds the shift already made, so the controls move only by the difference. With a
    // pitch of 34, going from 3 rows to 2 makes below 34 and moved 34 - 68 = -34. No rows take the
    // same room as one.
    const int32_t below = std::max(count - 1, 0) * pitch, moved = below - std::exchange(added, below);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ ok, close, foot })
        control->MoveBy(0, moved);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), baseHeight + below);
}

void FRepositoryMsgDlg::Show()
{
    constexpr int32_t lastPage = 5, forLast = 7716, forOthers = 6632;
    help->SetText(InterfaceText(page == lastPage ? forLast : forOthers).Get());
    // Emptied first, so that no unique from an earlier Show stays behind a row that is now unused.
    uniques = {};
    size_t row = 0;
    // Kinds beyond the number of rows are left out.
    for (const auto& [unique, count] : FindPayment(page == lastPage))
        if (row < uniques.size())
        {
            uniques[row] = unique;
            names[row]->SetText(FindItemInfo({ unique })->GetName());
            // row steps on here, in its last use for this entry; a line added below would already
            // mean the next row.
            SetItemKindInfoToListView(icons[row++], { unique }, cltItem::kPlainGrade, count);
        }
    ShowRows(int32_t(row));
    // Drops a choice from an earlier showing, since the same row may now hold another item.
    Choose(-1);
    SetVisible(true);
}

void FRepositoryMsgDlg::Choose(int32_t row)
{
    constexpr Rect plain{ 16, 1, 29, 22 }, lit{ 31, 1, 44, 22 };
    chosen = row;
    // A row of -1 matches none of them, so all marks turn plain and the ok button is disabled
    // below.
    for (int32_t i = 0; i < kRows; i++)
        marks[size_t(i)]->SetTextureRect(i == row ? lit : plain);
    ok->SetEnabled(row >= 0);
}

void FRepositoryMsgDlg::Pay()
{
    constexpr int32_t unknownItem = 3363;
    // The sign has to be checked before page is narrowed to uint8_t below, where -1 would go out
    // as 255. A chosen of -1 would likewise index outside uniques.
    if (page < 0 || chosen < 0)
        return;
    const int32_t unique = uniques[size_t(chosen)];
    // The window stays open after this message, so the player can choose another row.
    if (!FindItemInfo({ unique }))
        return Tell(NotifyText(unknownItem));
    Send(GAMEMSG_REQUEST_PERSONREPOSITORYDURATIONUPDATE, RepositoryRent{ .page = uint8_t(page), .item = unique });
    Hide();
}
