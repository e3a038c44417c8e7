/*
 * Lets the player pick one of the things a pack offers and tells the server which. Start fills
 * offers from the message and shows the first page; Choose marks an offer, and ShowPage redraws
 * the rows and has FitWindow fit the window to them. The button, a double click and the close
 * button all end in SendChoice, which sends the answer and closes the dialog. chosen counts
 * through the whole list, not the page, so a mark survives the turning of pages.
 */
#include "dialogs/item/CFGetPackSelectDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "net/records/PackItems.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFGetPackSelectDlg::Layout() const
{
    using D = CFGetPackSelectDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::head>(4196, u"imagestatic_head", kNoMouse),
        Bind<&D::tail>(4197, u"imagestatic_tail", kNoMouse),
        Bind<&D::body>(4198, u"imagestatic_body", kNoMouse),
        Bind<&D::packName>(4159, u"statictext_itemname", DT_VCENTER | DT_WORDBREAK, kNoMouse),
        Bind<&D::backs>(4171, u"imagestatic_destselect%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Choose>,
            DoubleClick<&D::TakeRow>, When<EVENT_DUI_IMAGESTATIC_MOUSEMOVE, &D::Explain>),
        Bind<&D::names>(4160, u"statictext_destname%d", From(1), kLineLeft, kNoMouse),
        Bind<&D::icons>(4182, u"listview_destselect%d", From(1), kHidden),
        Bind<&D::take>(4194, u"button_request", kDisabled, Click<&D::Take>),
        Unnamed<CDUIStatic>(4195, u"statictext_recvitem", DT_LEFT),
        PageButton<&D::pager, +1, &D::ShowPage>(4199, u"button_next"),
        PageButton<&D::pager, -1, &D::ShowPage>(4200, u"button_prev"),
        PageText<&D::pager>(4201, u"statictext_pagenum"),
        On<&D::Leave>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GetPackSelect/DLG_GetPackSelect_renewal.ddf",
        .dialog = u"dialog_GetPackSelect",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGetPackSelectDlg, CFGetPackSelectDlg::kId, Made::BeforeNeeded);

void CFGetPackSelectDlg::Start(const cltMsg& msg)
{
    constexpr int16_t opens = 233;
    const auto list = msg.Body<PackOffers>();
    // Returns before anything is changed, so a list still open stays usable.
    if (!list || list->pack < 1)
        return;
    pack = list->pack;
    chosen = -1;
    offers.clear();
    // The first empty entry ends the list. That way an index in offers is also the index in the
    // server's list, which is what SendChoice sends back.
    for (int32_t i = 0; i < PackOffers::kCount && list->uniques[i] > 0; i++)
    {
        cltItem& item = offers.emplace_back();
        item.SetNew(list->uniques[i]);
        item.variant = int16_t(list->variants[i]);
        item.count = list->counts[i];
        item.grade = uint8_t(list->grades[i]);
    }
    // With nothing to offer, the server is answered at once; chosen is -1 here, so the answer says
    // no choice.
    if (offers.empty())
        return SendChoice(false);
    const std::u16string& name = ItemName({ pack });
    packName->SetText(name);
    pager.SetCount(int32_t(offers.size()), kRows);
    pager.SetPage(0);
    ShowPage();
    // The window goes to the cursor only when it was hidden; a new list in an open window leaves
    // it where the player has it.
    if (!IsVisible())
    {
        const Point cursor = pclClient->GetMousePos();
        SetPosition(cursor.x, cursor.y);
        KeepOnScreen();
        SetVisible(true);
    }
    pclClient->GetDUIManager().ActivateDialog(this, false);
    pclClient->QueueEffectSound(opens);
}

void CFGetPackSelectDlg::ShowPage()
{
    constexpr Rect plain{ 0, 0, 220, 50 }, lit{ 0, 51, 220, 100 };
    // How many rows this page really fills: with 23 offers and 10 rows to a page, the third page
    // fills 3.
    const int32_t filled = pager.End() - pager.First();
    for (int32_t row = 0; row < kRows; row++)
    {
        const size_t at = size_t(row);
        const int32_t offer = pager.First() + row;
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ names[at], backs[at], icons[at] })
            control->SetVisible(row < filled);
        // The mark is part of the background picture, whose lit half lies below the plain one.
        // offer is never negative, so a chosen of -1 lights no row.
        backs[at]->SetTextureRect(offer == chosen ? lit : plain);
        // Rows past the last offer are hidden by now, and going on would read beyond the end of
        // offers.
        if (row >= filled)
            continue;
        const cltItem& item = offers[size_t(offer)];
        const std::u16string& name = ItemName(item);
        // A count of 0 or less is left out, and the name stands alone.
        names[at]->SetText(item.count > 0 ? Format(u"%s x %d", name, item.count) : name);
        SetItemInfoToListView(icons[at], &item);
    }
    take->SetEnabled(chosen >= 0);
    FitWindow(filled);
}

// The window is as long as its list.
void CFGetPackSelectDlg::FitWindow(int32_t rows)
{
    constexpr int32_t pageRow = 19, border = 5;
    // No rows leaves the size as it is; below, rows - 1 would otherwise be no valid index.
    if (rows < 1)
        return;
    const bool hasPages = pager.Pages() > 1;
    const int32_t top = head->GetY() + head->GetHeight();
    // end is the lower edge of the last filled row, and everything under the list is placed from
    // it. If that edge is at 300 and there are several pages, the page buttons go to 302, end
    // grows to 319, the tail starts there and the take button stands at 324.
    int32_t end = backs[size_t(rows - 1)]->GetY() + backs[size_t(rows - 1)]->GetHeight();
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ pager.back, pager.on, pager.label })
    {
        control->SetVisible(hasPages);
        // This uses end before the page row is added to it, so the paging controls sit between the
        // last row and the tail.
        control->SetLocation(control->GetX(), end + (control == pager.label ? 3 : 2));
    }
    end += hasPages ? pageRow : 0;
    body->SetLocationAndSize(body->GetX(), top, body->GetWidth(), end - top);
    tail->SetLocation(tail->GetX(), end);
    take->SetLocation(take->GetX(), end + border);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), end + tail->GetHeight());
    // A longer page can push the lower edge off the screen, so the place is checked after each
    // change of size.
    KeepOnScreen();
}

void CFGetPackSelectDlg::Choose(int32_t row)
{
    // A row past the end of the last page is no offer, and the mark stays where it was.
    if (pager.First() + row >= int32_t(offers.size()))
        return;
    chosen = pager.First() + row;
    ShowPage();
}

void CFGetPackSelectDlg::TakeRow(int32_t row)
{
    // Choosing comes first, because SendChoice takes no row and sends whatever chosen holds.
    Choose(row);
    if (chosen >= 0)
        SendChoice(false);
}

void CFGetPackSelectDlg::Explain(int32_t row)
{
    // Shows the tip only while the row's own background is the control under the mouse. The tip is
    // placed at the middle of the icon, not at the cursor.
    if (GetMouseOverControl() != backs[size_t(row)])
        return;
    CDUIListView& icon = *icons[size_t(row)];
    icon.ShowItemToolTip({ icon.GetX() + icon.GetWidth() / 2, icon.GetY() + icon.GetHeight() / 2 });
}

void CFGetPackSelectDlg::SendChoice(bool closed)
{
    // Goes out in place of an index when nothing is chosen, as -1 does not fit the unsigned byte.
    // Leaving with a marked row still sends that row's index, and closed is what tells it from a
    // real pick.
    constexpr uint8_t none = 100;
    Send(GAMEMSG_REQUEST_PACKSELECTCONFIRM,
        PackSelectConfirm{ .pack = int16_t(pack), .choice = chosen < 0 ? none : uint8_t(chosen), .closed = closed });
    CloseDialog();
}
