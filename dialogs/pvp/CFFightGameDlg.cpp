/*
 * Lets the player bet on the fight game and look through his own bets, all in one dialog with four
 * tabs. A change of tab, a search or a page button goes through the pager to AskForPage, which
 * asks the server; FillList and FillMyInfoList later show what the game manager then holds. The
 * number of the tab runs through everything: it picks the picture, the explanation, the type of
 * list that is asked for and the type of the bet. A row of odds carries its index in the manager's
 * list, and by it GetSelected finds the entry for ShowPayout and Bet.
 */
#include "dialogs/pvp/CFFightGameDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/pvp/CFListOfMatchDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "present/cltFightGameManagerClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <cstdlib>

static constexpr int32_t kOwnBets = 3; // the last tab; the others are FightGameType
// Odds are counted in hundredths: 250 on a bet of the player's is shown as 2.5.
static constexpr int32_t kHundredth = 100;
static constexpr HeaderColour kHeadings{ 0xFFD5ACEE };

const DialogLayout& CFFightGameDlg::Layout() const
{
    using D = CFFightGameDlg;
    // The order is that of the tab numbers: u"myinfo" stands at index 3, which is kOwnBets.
    static constexpr const char16_t* tabNames[] = { u"win", u"exacta", u"quinella", u"myinfo" };
    static constexpr const char16_t* ownLabels[] = { u"index", u"type", u"info" };
    static constexpr ListColumn odds[] = { { 45, kLineCentre, InterfaceText(1397) },
        { 246, kLineLeft, InterfaceText(1398) }, { 52, kLineCentre, InterfaceText(1399) } };
    static constexpr ListColumn own[] = { { 59, kLineCentre, InterfaceText(1404) },
        { 67, kLineCentre, InterfaceText(1405) }, { 238, DT_LEFT, InterfaceText(1406) } };
    // Search serves two buttons. It asks for page 0, and AskForPage turns that into a request for
    // the player's own bets when their tab is open.
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(5769, u"statictext_title", InterfaceText(1390), kLineLeft),
        Bind<&D::background>(5770, u"imagestatic_bg"),
        Bind<&D::tabs>(5771, u"button_%s", Each{ tabNames }, Click<&D::ShowTab>),
        Bind<&D::fighter>(5775, u"statictext_charname"),
        Bind<&D::explanation>(5776, u"colorstatic_explain"),
        Bind<&D::programs>(5777, u"button_programs", Click<&D::ShowPrograms>),
        Bind<&D::fighterLabel>(5778, u"statictext_player"),
        Bind<&D::fighters>(5779, u"combobox_player"),
        Bind<&D::search>(5780, u"button_search", Click<&D::Search>),
        Bind<&D::reload>(5781, u"button_reload", Click<&D::Reload>),
        Bind<&D::odds>(5782, u"listbox_battinginfo", Columns(odds), kHeadings, kBar350, Change<&D::ShowPayout>),
        PageButton<&D::pager, -1, &D::AskForPage>(5783, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(5784, u"button_next"),
        PageText<&D::pager>(5785, u"statictext_page"),
        Bind<&D::moneyLabel>(5786, u"statictext_money"),
        Bind<&D::money>(5787, u"editbox_money", kDigits, Change<&D::ShowPayout>),
        Bind<&D::moneyUnit>(5788, u"statictext_gold1"),
        Bind<&D::payoutLabel>(5789, u"statictext_formoneytitle"),
        Bind<&D::payout>(5790, u"statictext_formoney", kLineRight),
        Bind<&D::payoutUnit>(5791, u"statictext_gold2"),
        Bind<&D::bet>(5792, u"button_batting", Click<&D::Bet>),
        Bind<&D::ownLabels>(5793, u"statictext_batting%s", Each{ ownLabels }),
        Bind<&D::own>(5796, u"listbox_myinfo", Columns(own), kHeadings, kBar363),
        Bind<&D::reloadOwn>(5797, u"button_reloadmyinfo", Click<&D::Search>),
        Unnamed<CDUIButton>(5798, u"button_help", Click<&D::Help>),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FightGame/DLG_FightGame.ddf",
        .dialog = u"dialog_fightgame",
        .controls = controls,
        .hidden = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFFightGameDlg, CFFightGameDlg::kId, SwitchedBy{ LIMIT_FIGHTGAME });

// --- Opening and closing ---------------------------------------------------------------------------------------------

void CFFightGameDlg::OnCreate()
{
    OpenNpcTalk(kId, KindIndexHash::FindIndex(u"KIND_MAXIMUS"));
    if (const int32_t keeper = GetCreateValue(); keeper > 0) // none for who bets from afar
        fighter->SetText(InterfaceText(1395).WithValues(FindKindName(keeper)));
    money->ClearText();
    EnableControls();
    // tab starts at -1, which is no tab, so this call passes the check in ShowTab and asks for the
    // first list.
    ShowTab(kBetWinner);
}

void CFFightGameDlg::Show()
{
    SetVisible(true);
    // FillFighterCombo sets isFilled, so showing the dialog again does not ask for the fighters a
    // second time; a new game does so through RefreshGame.
    if (!isFilled)
        Game().RequestFighters();
    money->ClearText();
}

void CFFightGameDlg::RefreshGame()
{
    Game().RequestFighters();
    // The player's own bets stay on view; the lists of odds are asked for afresh anyway when he
    // changes the tab.
    if (tab == kOwnBets)
        return;
    // Zero lifts the pause in AskForPage, which could otherwise turn this search away. The choice
    // goes back to the first item before Search, because the request reads its filter from the
    // combo box.
    lastRequest = 0;
    fighters->SetSelectedIndex(0);
    Search();
}

// The list of matches is opened from here by ShowPrograms, so it closes along with this dialog.
void CFFightGameDlg::OnDestroy() { pclClient->CloseDialog(CFListOfMatchDlg::kId); }

void CFFightGameDlg::SetRemoteMode(bool on)
{
    // The flag has to be set before Explain, which picks its text by it; Bet sends it with each
    // bet. Switching it off does not bring the screen effect's talk mode back.
    isRemote = on;
    title->SetText(InterfaceText(isRemote ? 2937 : 1390).Get());
    if (isRemote)
        pclClient->GetScreenEffect().SetNpcTalkMode(false);
    Explain();
}

void CFFightGameDlg::SetExplainText(const char16_t* text) { explanation->SetText(text); }

void CFFightGameDlg::Explain()
{
    constexpr int32_t own = 1417, afar = 2933, here = 1412;
    // The texts of the three betting tabs follow one another, so the tab is added to the first:
    // tab 1 gives 1413 with the keeper and 2934 from afar. The player's own bets have one text for
    // both.
    SetExplainText(InterfaceText(tab == kOwnBets ? own : (isRemote ? afar : here) + tab).Get());
}

void CFFightGameDlg::EnableControls()
{
    const bool canBet = Game().CanBet();
    bet->SetEnabled(canBet);
    money->SetEnabled(canBet);
    if (!canBet) // else he may be typing
        money->ClearText();
}

const cltFightGameManagerClient& CFFightGameDlg::Game() const { return pclClient->GetFightGame(); }

// --- What is on the lists --------------------------------------------------------------------------------------------

void CFFightGameDlg::ShowTab(int32_t newTab)
{
    // One picture for each tab, in their order; the two tabs that bet on a pair share theirs.
    static constexpr const char16_t* pictures[] = { u"DUI/Interface/FightGame_374X438_00_000_OneBG.tga",
        u"DUI/Interface/FIghtGame_374X438_00_000_TwoBG.tga", u"DUI/Interface/FIghtGame_374X438_00_000_TwoBG.tga",
        u"DUI/Interface/FightGame_374X438_00_000_MyInfoBG.tga" };
    // A click on the open tab neither empties the list nor sends a request.
    if (newTab == tab)
        return;
    tab = newTab;
    SelectButton(tabs, tab);
    background->SetTexture(pictures[tab]);
    const bool showsOwn = tab == kOwnBets;
    // Two sets of controls share the dialog: these for betting, the next for the player's own
    // bets. A new control belongs in one of them, or it stays visible on all tabs.
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ fighterLabel, fighters, search, reload, odds,
             pager.back, pager.on, pager.label, moneyLabel, money, moneyUnit, payoutLabel, payout, payoutUnit, bet })
        control->SetVisible(!showsOwn);
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ ownLabels[0], ownLabels[1], ownLabels[2], own, reloadOwn })
        control->SetVisible(showsOwn);
    Explain();
    odds->RemoveAllItems(); // nobody bets on what another tab offered
    ShowPayout();
    fighters->SetSelectedIndex(0);
    // Changing tabs is free of the pause, so this must come before the request. The pager is told
    // the tab as well, so that it can tell an answer for this list from one for another.
    lastRequest = 0;
    pager.Ask(0, tab);
}

void CFFightGameDlg::AskForPage(int32_t wanted)
{
    constexpr uint32_t pause = 2000;
    const uint32_t now = pclClient->GetClock();
    // With a request at 10'000, a click at 11'500 is refused and one at 12'000 goes through; 0
    // means that no request holds the next one up. Widening to 64 bits keeps a clock that has gone
    // back from giving a huge unsigned difference. A refused click leaves lastRequest alone, so it
    // does not make the wait longer.
    if (lastRequest && std::abs(int64_t(now) - lastRequest) < pause)
        return Tell(NotifyText(824));
    lastRequest = now;
    if (tab == kOwnBets)
        Game().RequestMyInfo();
    else
        Game().RequestInfo(tab, wanted, GetFilter());
}

int32_t CFFightGameDlg::GetFilter() const
{
    // An item's data is the kind of its fighter. 0 stands for no filter, both for the first item
    // and when nothing is chosen.
    const CDUIComboBoxItem* const choice = fighters->GetSelectedItem();
    return choice ? int32_t(choice->data) : 0;
}

void CFFightGameDlg::FillFighterCombo()
{
    // Read before the items go, because the choice goes with them. It is looked for again by kind,
    // as the same fighter may now stand elsewhere.
    const int32_t chosen = GetFilter(); // whose bets the list shows
    fighters->RemoveAllItems();
    fighters->AddTextItem(InterfaceText(1403).Get(), 0);
    for (int32_t i = 0; i < FightGameData::kFighters; i++)
        if (const int32_t kind = Game().GetData().GetFighter(i)->kind; *FindKindName(kind))
        {
            // The result is the number of items after adding, so the new one is at count - 1: the
            // first fighter makes it 2 and stands at index 1.
            const int32_t count = fighters->AddTextItem(FindKindName(kind), kind);
            if (kind == chosen)
                fighters->SetSelectedIndex(count - 1);
        }
    isFilled = true;
}

static std::u16string NameFighters(int32_t type, int32_t first, int32_t second)
{
    // A bet on the winner has one name. The first two have a text of their own, since their order
    // matters; a pair in any order is just joined by a stroke.
    switch (type)
    {
        case kBetWinner: return FindKindName(first);
        case kBetFirstTwo: return InterfaceText(1418).WithValues(FindKindName(first), FindKindName(second));
        default: return Format(u"%s / %s", FindKindName(first), FindKindName(second));
    }
}

void CFFightGameDlg::FillList()
{
    const FightGameList& list = Game().GetList();
    // An answer that the pager does not accept, such as one for a tab left meanwhile, leaves the
    // rows as they are.
    if (!pager.Arrived(list.page, list.pages, list.type))
        return;
    // Held in an optional so that the refill can be ended by hand before ShowPayout reads the
    // selected row.
    std::optional<ListRefill> refill(std::in_place, *odds, 1);
    for (int32_t i = 0; i < GetFightGameFighterCount(tab); i++)
    {
        const FightGameOdds& entry = list.rows[i];
        // An entry is left out only if neither fighter has a name.
        if (!*FindKindName(entry.first) && !*FindKindName(entry.second))
            continue;
        CDUIListBoxItem row;
        // Both the number and the value come from the index in the manager's list, not from the
        // row. If rows[2] is left out, the list shows 1, 2, 4, and the row with 4 carries 3, which
        // GetSelected needs.
        row.SetColumnTextAndValue(0, Format(u"%d", i + 1).c_str(), i);
        row.SetColumnText(1, NameFighters(tab, entry.first, entry.second));
        row.SetColumnText(2, Format(u"%.1f", Game().GetOdds(entry) / kHundredth));
        odds->AddItem(row);
    }
    refill.reset();
    ShowPayout();
}

void CFFightGameDlg::FillMyInfoList()
{
    constexpr Color settled = 0xFF4D4D4D, open = 0xFFFFFFFF;
    if (tab != kOwnBets)
        return;
    own->RemoveAllItems();
    int32_t number = 0;
    for (const FightGameBet& each : Game().GetBets().bets)
    {
        // Counted before the check, so a bet keeps the number of its place even when empty ones
        // before it are skipped.
        number++;
        // A second fighter of 0 is normal for a bet on the winner; for the other types it marks an
        // empty entry.
        if (each.first == 0 || each.amount == 0 || (each.type != kBetWinner && each.second == 0))
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(0, Format(u"%d", number));
        row.SetColumnText(1, GetFightGameTypeName(each.type));
        row.SetColumnText(2, Format(u"%s\r\n%s (%.1f)", NameFighters(each.type, each.first, each.second),
                                 GroupedNumber(each.amount), double(each.odds) / kHundredth));
        row.SetColor(each.isSettled ? settled : open);
        own->AddItem(row);
    }
}

// --- Betting ---------------------------------------------------------------------------------------------------------

const FightGameOdds* CFFightGameDlg::GetSelected() const
{
    const CDUIListBoxItem* const row = odds->GetItem(odds->GetSelectedIndex());
    // The manager may already hold another tab's list, where the row's index would mean other
    // fighters; then nothing counts as selected. The pointer leads into the manager's list, so use
    // it at once and do not keep it.
    return row && Game().GetList().type == tab ? &Game().GetList().rows[row->columns[0].userValue] : nullptr;
}

void CFFightGameDlg::ShowPayout()
{
    const int64_t amount = LimitNumber(money, INT64_MAX);
    const FightGameOdds* const entry = GetSelected();
    // The amount goes into the odds too, so they may differ from those in the row. Without a
    // selected row the share is 0, and so is the payout.
    const double share = entry ? Game().GetOdds(*entry, amount) / kHundredth : 0;
    constexpr double most = 9e18; // what a number can say
    // A share of 2.5 on 1'000 gives 2'500; fractions are cut off. The limit comes before the
    // conversion, because a double beyond the range of int64_t has no defined result.
    payout->SetText(GroupedNumber(int64_t(std::min(share * double(amount), most))));
}

void CFFightGameDlg::Bet()
{
    // The values are the notice numbers that ShowNotice takes, so they cannot be renumbered here
    // alone.
    enum Refusal : int32_t
    {
        kTooPoor = 3,
        kNoAmount = 9,
        kTooLittle = 10,
        kTooMuch = 19,
    };
    constexpr int64_t maxByLevel = 50'000'000;
    const cltCharClient* const self = FindOwnChar();
    const FightGameOdds* const entry = GetSelected();
    if (!entry || !self)
        return;
    // The most one may bet grows with the level: at level 20 it is 1'000'000'000. The constant has
    // 64 bits, so the product does too.
    const int64_t amount = LimitNumber(money, INT64_MAX), max = self->GetLevel() * maxByLevel;
    // The first reason that fits is told. An empty field reads as 0 and must be caught first, or
    // it would be called too little.
    const int32_t refusal = amount == 0                                   ? kNoAmount
                            : amount > self->GetMoney()                   ? kTooPoor
                            : amount < cltFightGameManagerClient::kMinBet ? kTooLittle
                            : amount > max                                ? kTooMuch
                                                                          : 0;
    if (refusal)
        return pclClient->GetFightGame().ShowNotice(refusal, refusal == kTooMuch ? max : 0);
    // The filter and the page go along with the bet and describe the list in which the player
    // chose; a bet on the winner is sent without a filter.
    Game().RequestBet({ .type = tab,
        .first = entry->first,
        .second = entry->second,
        .amount = amount,
        .filter = tab == kBetWinner ? 0 : GetFilter(),
        .page = Game().GetList().page,
        .isRemote = isRemote });
    money->ClearText(); // the next click does not bet again
}

void CFFightGameDlg::ShowPrograms()
{
    if (auto* const bracket = pclClient->GetOrOpenDialog<CFListOfMatchDlg>())
    {
        bracket->CentreOnScreen();
        bracket->Show();
    }
}

void CFFightGameDlg::Help()
{
    constexpr int32_t topic = 60;
    ShowGameHelper(topic);
}
