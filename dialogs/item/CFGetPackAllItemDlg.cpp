/*
 * Lists what a pack gives, a page at a time, and tells the server when the player takes it. Real
 * contents and test lists both go through SetPack, which keeps the pack, its items and the test
 * flag for the later answer. Only a test list offers the checkbox by which a single row can be
 * chosen instead of everything. The chosen row counts from the top of the current page, so
 * ShowPage clears it on every turn and Confirm adds the page's first index. Confirm closes the
 * dialog whichever request it sends.
 */
#include "dialogs/item/CFGetPackAllItemDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFGetPackAllItemDlg::Layout() const
{
    using D = CFGetPackAllItemDlg;
    // The numbered controls start at 1 and the arrays at 0, so row 0 is imagestatic_destselect1.
    // Rows begin disabled and take clicks only once SwitchChoosing enables them.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(4239, u"imagestatic_head", kNoMouse),
        Bind<&D::body>(4240, u"imagestatic_body", kNoMouse),
        Bind<&D::tail>(4241, u"imagestatic_tail", kNoMouse),
        Bind<&D::packName>(4202, u"statictext_itemname", DT_VCENTER | DT_WORDBREAK, kNoMouse),
        Bind<&D::backs>(
            4214, u"imagestatic_destselect%d", From(1), kDisabled, When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Choose>),
        Bind<&D::names>(4203, u"statictext_destname%d", From(1), kLineLeft, kNoMouse),
        Bind<&D::icons>(4225, u"listview_destselect%d", From(1), kHidden),
        Unnamed<CDUIStatic>(4238, u"statictext_recvitem", DT_LEFT),
        Bind<&D::take>(4237, u"button_request", InterfaceText(2883), Click<&D::Take>),
        Bind<&D::choosing>(4242, u"checkbox_getitem", kHidden, Change<&D::SwitchChoosing>),
        PageButton<&D::pager, -1, &D::ShowPage>(4243, u"button_prev", kHidden),
        PageButton<&D::pager, +1, &D::ShowPage>(4244, u"button_next", kHidden),
        PageText<&D::pager>(4245, u"statictext_pagenum", kHidden),
        CloseButton(u"button_exit", Click<&D::Leave>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GetPackSelect/DLG_GetPackSelect.ddf",
        .dialog = u"dialog_GetPackSelect",
        .controls = controls,
        .hidden = true };
    return layout;
}
// Created ahead of use and hidden; SetPack makes it visible when a pack arrives.
REGISTER_DIALOG(CFGetPackAllItemDlg, CFGetPackAllItemDlg::kId, Made::BeforeNeeded);

void CFGetPackAllItemDlg::OnCreate() { KeepOnScreen(); }

// --- What it gives ---------------------------------------------------------------------------------------------------

template <class List>
static std::vector<cltItem> ItemsOf(const List& list)
{
    // The four arrays run in parallel, one entry per slot. Slots without a unique are skipped and
    // the rest move up: uniques 5, 0, 7 give two items, with 7 at index 1.
    std::vector<cltItem> items;
    for (size_t i = 0; i < std::size(list.uniques); i++)
        if (list.uniques[i] > 0)
        {
            cltItem& item = items.emplace_back();
            item.SetNew(list.uniques[i]);
            item.variant = list.variants[i];
            item.count = list.counts[i];
            item.grade = uint8_t(list.grades[i]);
        }
    return items;
}

void CFGetPackAllItemDlg::ShowContents(const PackContents& contents)
{
    SetPack(contents.pack, ItemsOf(contents), false);
}
void CFGetPackAllItemDlg::ShowTestList(const PackTestList& list) { SetPack(list.pack, ItemsOf(list), true); }

void CFGetPackAllItemDlg::SetPack(int32_t unique, std::vector<cltItem> newItems, bool test)
{
    constexpr int16_t opens = 233;
    // A pack number below 1 is ignored and whatever was shown before stays.
    if (unique < 1)
        return;
    pack = unique;
    items = std::move(newItems);
    isTest = test;
    // With nothing to show, the pack is confirmed at once without opening the window. Confirm
    // reads the pack and the test flag, so both are set above.
    if (items.empty())
        return Confirm(false);
    const std::u16string& name = ItemName({ pack });
    packName->SetText(name);
    choosing->SetVisible(test);
    for (CDUIControl* const control :
        { static_cast<CDUIControl*>(pager.back), static_cast<CDUIControl*>(pager.on), pager.label })
        control->SetVisible(test);
    // The page count must be known before ShowPage asks the pager for its first and last item.
    pager.SetCount(int32_t(items.size()), kRows);
    pager.SetPage(0);
    ShowPage();
    pclClient->GetDUIManager().ActivateDialog(this, false);
    pclClient->QueueEffectSound(opens);
    SetVisible(true);
}

void CFGetPackAllItemDlg::ShowPage()
{
    // A row chosen on the previous page would otherwise point at a different item on this one.
    Choose(-1);
    const int32_t filled = pager.End() - pager.First();
    for (int32_t row = 0; row < kRows; row++)
    {
        const size_t at = size_t(row);
        const bool isFilled = row < filled;
        for (CDUIControl* const control : { static_cast<CDUIControl*>(names[at]), static_cast<CDUIControl*>(backs[at]),
                 static_cast<CDUIControl*>(icons[at]) })
            control->SetVisible(isFilled);
        // Rows past the end of the list are only hidden; they keep their old text and icon.
        if (!isFilled)
            continue;
        const cltItem& item = items[size_t(pager.First() + row)];
        const std::u16string& name = ItemName(item);
        // A count of 3 is shown as "name x 3", while a count of 0 leaves the bare name.
        names[at]->SetText(item.count > 0 ? Format(u"%s x %d", name, item.count) : name);
        SetItemInfoToListView(icons[at], &item);
    }
    // Without a filled row there is no last row to measure from, and the index below would be -1.
    if (filled < 1)
        return;
    // The window is as long as its list.
    const int32_t end = backs[size_t(filled - 1)]->GetY() + backs[size_t(filled - 1)]->GetHeight();
    // Reaches from the body's top to the lower edge of the last filled row: a body at 60 and an
    // edge at 310 give a height of 250.
    body->SetLocationAndSize(body->GetX(), body->GetY(), body->GetWidth(), std::max(0, end - body->GetY()));
    // How far the tail has to rise to touch the last row. With the tail at 360 and the edge at
    // 310, everything below the list moves up by 50. A longer page makes this negative and moves
    // it down again. All of them shift by the same amount, so their spacing is kept.
    const int32_t up = tail->GetY() - end;
    for (CDUIControl* const control :
        { static_cast<CDUIControl*>(tail), static_cast<CDUIControl*>(take), static_cast<CDUIControl*>(choosing),
            static_cast<CDUIControl*>(pager.back), static_cast<CDUIControl*>(pager.on), pager.label })
        control->SetLocation(control->GetX(), control->GetY() - up);
    // The window's length has just changed, so its place is checked again.
    KeepOnScreen();
}

// --- The choice ------------------------------------------------------------------------------------------------------

void CFGetPackAllItemDlg::SwitchChoosing()
{
    for (CDUIImageStatic* const back : backs)
        back->SetEnabled(choosing->IsChecked());
    // Drops the choice and also recomputes the take button, which depends on the checkbox.
    Choose(-1);
}

void CFGetPackAllItemDlg::Choose(int32_t row)
{
    // Both looks lie in the same texture, the lit one below the plain one.
    constexpr Rect plain{ 0, 0, 220, 50 }, lit{ 0, 51, 220, 100 };
    chosen = row;
    for (int32_t i = 0; i < kRows; i++)
        backs[size_t(i)]->SetTextureRect(i == row ? lit : plain);
    // Row -1 means that none is chosen. The button then works only with the checkbox off, when
    // everything is taken.
    take->SetEnabled(row >= 0 || !choosing->IsChecked());
}

void CFGetPackAllItemDlg::Take()
{
    // Keeps a row of -1 from reaching Confirm, which adds it to the page's first index.
    if (!choosing->IsChecked() || chosen >= 0)
        Confirm(false);
}

void CFGetPackAllItemDlg::Confirm(bool closed)
{
    // Closing takes precedence over a choice: it sends the request for all items, with closed set
    // and test cleared. Otherwise a choice is sent as an index into the whole list from 0, so row
    // 2 on a page that starts at item 5 becomes 7.
    if (!closed && isTest && choosing->IsChecked())
        Send(GAMEMSG_REQUEST_PACKSELECTCONFIRM,
            PackSelectConfirm{ .pack = int16_t(pack), .choice = uint8_t(pager.First() + chosen), .test = 1 });
    else
        Send(GAMEMSG_REQUEST_PACKALLITEMCONFIRM,
            PackAllConfirm{ .pack = int16_t(pack), .closed = closed, .test = !closed && isTest });
    CloseDialog();
}
