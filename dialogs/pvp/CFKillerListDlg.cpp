/*
 * Shows the kept killer list message as rows of name and state, and sends requests about the
 * selected row. On creation the window fills itself from whatever message is already kept, and
 * only then asks for a newer one. Each row carries the killer's id as the user value of column 0;
 * deleting, searching and following read it back through GetSelected. They do nothing when it
 * gives 0.
 */
#include "dialogs/pvp/CFKillerListDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ListRefill.h"

const DialogLayout& CFKillerListDlg::Layout() const
{
    using D = CFKillerListDlg;
    static constexpr ListColumn columns[] = { { 210, kLineLeft, texts::Name }, { 40, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6025, u"imagestatic_BG1", kNoMouse),
        Bind<&D::list>(6020, u"listbox_killer", Columns(columns)),
        Unnamed<CDUIButton>(6021, u"button_killerdel", Click<&D::Delete>),
        Unnamed<CDUIButton>(6022, u"button_positionsearch", Click<&D::Search>),
        Unnamed<CDUIButton>(6023, u"button_automove", Click<&D::Follow>),
        Unnamed<CDUIButton>(6024, u"button_refresh", Click<&D::AskForNews>),
        Unnamed<CDUIStatic>(6026, u"statictext_title"),
        Unnamed<CDUIButton>(6027, u"button_help", Click<&D::Help>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FKillerListDlg/KillerListDlg.ddf",
        .dialog = u"dialog_KillerList",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFKillerListDlg, CFKillerListDlg::kId);

void CFKillerListDlg::OnCreate()
{
    FillKillerList();
    AskForNews();
}

void CFKillerListDlg::AskForNews() { Send(GAMEMSG_REQUEST_KILLERREFRESH, int32_t(0)); }

// Who is there stands first.
void CFKillerListDlg::FillKillerList()
{
    // One record as it lies in the message: an id of 4 bytes and a name of 48, together 52. The
    // assert guards this size because the offset of the online flags is worked out from it.
    struct Killer
    {
        int32_t id;
        TextField<24> name;
    };
    static_assert(sizeof(Killer) == 52);
    constexpr size_t max = 20;
    constexpr Color there = 0xFFFF0000, away = 0xFF777777;
    const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_KILLERLIST);
    // Leaves before the list is touched, so without a kept message the old rows stay.
    if (!told)
        return;
    const auto killers = told->Records<Killer>(0, max);
    // The flags lie behind all 20 record slots, used or not, at byte 20 * 52 = 1040. Flag i
    // belongs to record i.
    const auto online = told->Records<uint8_t>(int32_t(max * sizeof(Killer)), max);
    const ListRefill refill(*list);
    // Two passes over the same records put those present on top and keep the message's order
    // within each group. Flags 0, 1, 0, 1 give the rows 1, 3, 0, 2.
    for (const bool isThere : { true, false })
        for (size_t i = 0; i < killers.size(); i++)
        {
            const Killer killer = killers[i];
            const std::u16string name(killer.name);
            // Slots with no id or no name are passed over in both passes. A record without a flag
            // of its own counts as away.
            if (killer.id < 1 || name.empty() || (i < online.size() && online[i] == 1) != isThere)
                continue;
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, name, killer.id);
            row.SetColumnText(1, isThere ? u"on" : u"off");
            row.SetColor(isThere ? there : away);
            list->AddItem(row);
        }
}

// Writes the name only when a row is selected; otherwise the caller's string stays as it was.
int32_t CFKillerListDlg::GetSelected(std::u16string* name) const
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    if (row && name)
        *name = row->columns[0].text;
    return row ? int32_t(row->columns[0].userValue) : 0;
}

void CFKillerListDlg::Delete()
{
    std::u16string name;
    // The name serves only the text of the question; the request itself carries the id.
    if (const int32_t id = GetSelected(&name); id > 0)
        AskToSend(InterfaceText(1834), MessageBoxText(800).With(u"name1", name), GAMEMSG_REQUEST_KILLERDEL, id);
}

void CFKillerListDlg::Search()
{
    if (const int32_t id = GetSelected(); id > 0)
        Send(GAMEMSG_REQUEST_KILLERPOSITIONSEARCH, id);
}

void CFKillerListDlg::Follow()
{
    cltCharClient* const self = FindOwnChar();
    // Needs both a selected killer and the player's own character, and does nothing if either is
    // absent.
    if (const int32_t id = GetSelected(); id > 0 && self)
        self->RequestMoveToTarget(id);
}

void CFKillerListDlg::Help()
{
    constexpr int32_t topic = 13;
    ShowGameHelper(topic);
}
