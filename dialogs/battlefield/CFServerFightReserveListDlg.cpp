/*
 * Lists who is waiting for a room of the fight, one page at a time, and lets the player withdraw.
 * SetList takes over a page from the server's data, and the page buttons ask for another through
 * AskForPage. The room remembered by SetList is what both requests refer to. Pages count from 0 in
 * the pager and from 1 in the messages.
 */
#include "dialogs/battlefield/CFServerFightReserveListDlg.h"

#include "base/NamedText.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

const DialogLayout& CFServerFightReserveListDlg::Layout() const
{
    using D = CFServerFightReserveListDlg;
    static constexpr ListColumn kColumns[] = { { 50, kLineCentre, InterfaceText(1397) },
        { 180, kLineCentre, texts::Name }, { 76, kLineCentre, InterfaceText(4347) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(11933, u"button_help", Click<&D::OpenHelp>),
        Bind<&D::cancel>(11934, u"button_Cancel", Click<&D::CancelOwn>),
        Bind<&D::list>(11935, u"listbox_PrivateChatRejectList", Columns(kColumns), HeaderColour{ 0xFFD7B0EC }),
        Bind<&D::title>(11936, u"statictext_title"),
        PageButton<&D::pager, +1, &D::AskForPage>(11937, u"button_nextpage"),
        PageButton<&D::pager, -1, &D::AskForPage>(11938, u"button_prevpage"),
        PageText<&D::pager>(11940, u"statictext_page"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Serverfightroominfo/DLG_ServerFightReserveList.ddf",
        .dialog = u"dialog_ServerFightReserveList",
        .controls = controls,
        .until = Moment::Fight | Moment::TopDungeon,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFServerFightReserveListDlg, CFServerFightReserveListDlg::kId);

// Used for counting pages, numbering rows, reading the arrays and asking for a page; names and
// values must hold at least this many entries.
static constexpr int32_t kRows = 20;

void CFServerFightReserveListDlg::OnCreate() { SetPosition(450, 200); }

void CFServerFightReserveListDlg::SetList(const ServerFightWaiting& waiting)
{
    constexpr Color kColour = 0xFFD7B0EC, kOwnColour = 0xFF32FFAA;
    constexpr int32_t kTitle = 4860;
    // Kept before the pager is asked, so later requests go to this room even if the page is not
    // taken.
    room = waiting.room;
    // Page 1 of the message is page 0 of the pager. When the pager declines it, the rows already
    // shown stay.
    if (!pager.Arrived(waiting.page - 1, Pager::CountPages(waiting.total, kRows)))
        return;
    const cltCharClient* const self = FindOwnChar();
    list->RemoveAllItems();
    // Numbers run on across pages: page 2 of the pager starts from 40, so its first row reads
    // "41".
    for (int32_t i = 0, number = pager.GetPage() * kRows; i < kRows; i++)
    {
        const std::u16string name(waiting.names[i]);
        // Skipped entries use up no number, so the rows shown are numbered without gaps.
        if (name.empty() || waiting.values[i] <= 0)
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(0, Format(u"%d", ++number));
        row.SetColumnText(1, name);
        row.SetColumnText(2, GroupedNumber(waiting.values[i]));
        row.SetColor(kColour);
        // The player's own entry is found by name, and only the name's column gets the other
        // colour.
        if (self && name == self->GetName())
            row.SetColumnColor(1, kOwnColour);
        list->AddItem(row);
    }
    // Both are needed: somebody must be waiting, and the server must allow the withdrawal.
    cancel->SetEnabled(waiting.total > 0 && waiting.mayCancel);
    title->SetText(InterfaceText(kTitle).With(u"$num", waiting.total));
}

// Sends the request and changes nothing on screen; the list stays as it is until SetList runs
// again.
void CFServerFightReserveListDlg::CancelOwn()
{
    struct Request
    {
        int32_t first, room;
    };
    if (room >= 0)
        Send(kRequestFightReservationEnd, Request{ 1, room });
}

void CFServerFightReserveListDlg::AskForPage(int32_t wanted)
{
    struct Request
    {
        int32_t first, room, page, rows;
    };
    // Undoes the subtraction in SetList: page 2 of the pager is asked for as 3. A negative room
    // sends nothing.
    if (room >= 0)
        Send(kRequestFightWaiting, Request{ 1, room, wanted + 1, kRows });
}

void CFServerFightReserveListDlg::OpenHelp()
{
    constexpr int32_t kAboutServerFights = 209;
    ShowGameHelper(kAboutServerFights);
}
