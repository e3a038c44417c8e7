/*
 * Shows one page of league fights in two lists side by side, the fighters in one and the map in
 * the other, and lets the player turn pages, travel there or observe. Opening, renewing and paging
 * only send a request; the lists change when SetFighterPage is given the records. It keeps the
 * page in shown and stores each fight's index in its row. Travel and Observe find the record again
 * through that index.
 */
#include "dialogs/pvp/CFLG3MatchDlg.h"

#include "client/cltClient.h"
#include "dialogs/pvp/CFLG3ApplyDlg.h"
#include "dialogs/pvp/LeagueNames.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/world/cltMapManager.h"
#include "net/GameMsg.h"
#include "net/MsgRecords.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

const DialogLayout& CFLG3MatchDlg::Layout() const
{
    using D = CFLG3MatchDlg;
    // Class and name of the first fighter, the sign between them, then class and name of the
    // second. ColourFight and SetFighterPage count on this order.
    static constexpr ListColumn fights[] = { { 30, kLineCentre, InterfaceText(1370) },
        { 130, kLineCentre, InterfaceText(370) }, { 30, kLineCentre, InterfaceText(864) },
        { 30, kLineCentre, InterfaceText(1370) }, { 130, kLineCentre, InterfaceText(370) } };
    static constexpr ListColumn villages[] = { { 113, kLineCentre, InterfaceText(866) } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(3966, u"statictext_title", kLineLeft),
        Bind<&D::fights>(3967, u"listbox_fight", Columns(fights), Change<&D::FollowFight>),
        Bind<&D::villages>(3968, u"listbox_village", Columns(villages), Change<&D::FollowVillage>),
        Unnamed<CDUIButton>(3969, u"button_renew", Click<&D::Renew>),
        Unnamed<CDUIButton>(3970, u"button_move", Click<&D::Travel>),
        Bind<&D::pageText>(3971, u"statictext_page", kLineCentre),
        Unnamed<CDUIButton>(3972, u"button_prev", Click<&D::Back>),
        Unnamed<CDUIButton>(3973, u"button_next", Click<&D::Next>),
        Unnamed<CDUIButton>(3974, u"button_observe", Click<&D::Observe>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/League3/DLG_LGMatch3.ddf",
        .dialog = u"dialog_LG3Match",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLG3MatchDlg, CFLG3MatchDlg::kId);

void CFLG3MatchDlg::SetTitle(TextId text) { title->SetText(text.Get()); }

void CFLG3MatchDlg::RequestPage(int32_t wanted) { Send(GAMEMSG_REQUEST_LG3FIGHTERINFO, wanted); }
// Pages count from 0 and stop at both ends: Back on page 0 asks for page 0 again, and Next on the
// last page asks for that one again.
void CFLG3MatchDlg::Back() { RequestPage(std::max(shown.page - 1, 0)); }
void CFLG3MatchDlg::Next() { RequestPage(std::min(shown.page + 1, shown.lastPage)); }

// The winner stands out; while they fight, the sign between them does.
static void ColourFight(CDUIListBoxItem& row, const LeagueFight& fight)
{
    constexpr Color plain = 0xFFFFFFFF, faded = 0xFF808080, running = 0xFFFF0000;
    constexpr int32_t sign = 2, columns = 5, firstWon = 0, secondWon = 1, toCome = 3;
    for (int32_t column = 0; column < columns; column++)
    {
        // Columns 0 and 1 belong to the first fighter, 3 and 4 to the second. Column 2 is the sign
        // and can't win, so it is taken out by hand. With result 1 and the fight over, 3 and 4 are
        // plain and 0 to 2 faded.
        const bool hasWon = fight.result == (column < sign ? firstWon : secondWon) && column != sign;
        row.SetColumnColor(column, fight.isRunning || fight.result == toCome || hasWon ? plain : faded);
    }
    // Comes after the loop, which has just painted the sign plain like the rest of a running
    // fight.
    if (fight.isRunning)
        row.SetColumnColor(sign, running);
}

void CFLG3MatchDlg::SetFighterPage(const LeagueFights& told)
{
    constexpr int32_t maps = 4200;
    const auto* const league = pclClient->GetDialog<CFLG3ApplyDlg>();
    // Without the apply dialog, or while its status is kOpen, the page is dropped whole. This has
    // to happen before shown changes, or the rows on display would point at other fights.
    if (!league || league->GetStatus() == CFLG3ApplyDlg::kOpen)
        return;
    shown = told;
    fights->RemoveAllItems();
    villages->RemoveAllItems();
    for (int32_t i = 0; i < LeagueFights::kRows; i++)
    {
        const LeagueFight& fight = shown.fights[i];
        // Empty or impossible slots get no row, so row numbers and slot numbers can drift apart:
        // if slot 1 is skipped, row 1 stands for slot 2.
        if (fight.map < 1 || fight.map > maps || fight.id < 1 || fight.key < 1)
            continue;
        const auto className = [](const char16_t(&name)[24], int32_t leagueClass)
        {
            // A side without a name shows no class either, and a class without a name of its own
            // becomes empty text.
            const char16_t* const text = name[0] ? GetLeagueClassName(leagueClass) : nullptr;
            return text ? text : u"";
        };
        CDUIListBoxItem row, village;
        // The slot index, not the row number, goes into the user value; GetSelected uses it to
        // index shown.fights.
        row.SetColumnTextAndValue(0, className(fight.first, fight.firstClass), i);
        row.SetColumnText(1, std::u16string(FieldText(fight.first)));
        row.SetColumnText(2, InterfaceText(864).Get());
        row.SetColumnText(3, className(fight.second, fight.secondClass));
        row.SetColumnText(4, std::u16string(FieldText(fight.second)));
        ColourFight(row, fight);
        fights->AddItem(row);
        const cltMapManager* const places = pclClient->GetMapManager();
        const char16_t* const map = places ? places->GetMapName(fight.map) : nullptr;
        // A map that can't be named still gets its row, with empty text, because both lists must
        // stay equally long.
        village.SetColumnText(0, map ? map : u"");
        villages->AddItem(village);
    }
    // Counted from 1 for the reader: page 0 with last page 4 reads "1 / 5".
    pageText->SetText(Format(u"%d / %d", shown.page + 1, shown.lastPage + 1));
    // The layout starts hidden, so the window appears once a page has been accepted.
    SetVisible(true);
}

// Row n of one list is the same fight as row n of the other, as SetFighterPage adds to both in the
// same turn. That is why the bare index can be handed across, here and in FollowVillage.
void CFLG3MatchDlg::FollowFight() { villages->SetSelectedIndex(fights->GetSelectedIndex()); }
void CFLG3MatchDlg::FollowVillage() { fights->SetSelectedIndex(villages->GetSelectedIndex()); }

const LeagueFight* CFLG3MatchDlg::GetSelected() const
{
    const CDUIListBoxItem* const row = fights->GetItem(fights->GetSelectedIndex());
    // Points into shown, so the next accepted page changes what it points to. Use it at once and
    // don't keep it.
    return row ? &shown.fights[row->columns[0].userValue] : nullptr;
}

void CFLG3MatchDlg::Travel()
{
    // The request carries two numbers, the map and a second one that stays 0.
    struct
    {
        int32_t map = 0, unused4 = 0;
    } where;
    const LeagueFight* const fight = GetSelected();
    if (!fight)
        return;
    where.map = fight->map;
    Send(GAMEMSG_REQUEST_HUNTMAPWARP, where);
}

void CFLG3MatchDlg::Observe()
{
    const cltBattleManagerClient* const battles = pclClient->GetBattleManager();
    // A running battle is checked before the selection, so the player hears of the battle even
    // when no fight is selected.
    if (battles && battles->GetBattleState() == cltBattleManagerClient::kRunning)
        return Tell(NotifyText(121));
    if (const LeagueFight* const fight = GetSelected())
        Send(GAMEMSG_REQUEST_LG3OBSERVE, fight->id);
    else
        Tell(NotifyText(294));
}
