/*
 * Handles the client's side of betting on fights. The Request methods check what the player asks
 * for and send it; the Set methods copy a server message into bets, list or news and then refresh
 * the dialogs that are open. news and since are written together, because GetTimeLeft counts down
 * from the moment the news came. GetOdds and the page check in RequestInfo work on the last list
 * that SetList accepted. ShowNotice turns a numbered notice into a coloured line, and one of its
 * codes also moves news.state on.
 */
#include "present/cltFightGameManagerClient.h"

#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/pvp/CFFightGameDlg.h"
#include "dialogs/pvp/CFFightGamePopUp.h"
#include "dialogs/pvp/CFListOfMatchDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/LineColour.h"
#include "net/GameRequest.h"
#include "present/cltTextMotion.h"

#include <algorithm>

// --- To the server ---------------------------------------------------------------------------------------------------

void cltFightGameManagerClient::RequestBet(const FightGameBetRequest& bet) const
{
    // A bet on the winner names one fighter, so second is looked up only for the other types.
    const bool isKnown = bet.type >= 0 && bet.type < kBetTypes && GetData().FindFighter(bet.first) &&
                         (bet.type == kBetWinner || GetData().FindFighter(bet.second));
    if (isKnown && bet.amount > 0)
        CDialogInterface::Send(GAMEMSG_REQUEST_FIGHGAME_ADDBATTING, bet);
}

// The page is checked only when the type is that of the list held, since the page count of another
// type is not known yet. An empty list counts as one page, so its page 0 can still be asked for
// again.
void cltFightGameManagerClient::RequestInfo(int32_t type, int32_t page, int32_t filter) const
{
    constexpr int32_t lastKind = 7999;
    if (type < 0 || type >= kBetTypes || (type == list.type && (page < 0 || page >= std::max(list.pages, 1))))
        return;
    // A filter outside 1 … 7999 goes out as 0: 7999 is sent as it is, 8000 becomes 0.
    CDialogInterface::Send(GAMEMSG_REQUEST_FIGHGAME_BATTINGINFO,
        FightGameListRequest{ type, page, filter >= 1 && filter <= lastKind ? filter : 0 });
}

void cltFightGameManagerClient::RequestFighters() const
{
    CDialogInterface::Send(GAMEMSG_REQUEST_FIGHTGAME_FIGHTER, int32_t(0));
}

void cltFightGameManagerClient::RequestMyInfo() const
{
    CDialogInterface::Send(GAMEMSG_REQEUST_FIGHGAME_MYINFO, int32_t(0));
}

// --- From it ---------------------------------------------------------------------------------------------------------

void cltFightGameManagerClient::SetFighters(const cltMsg& msg)
{
    // The records are numbered by their place in the message, so their order decides which fighter
    // each one describes.
    int32_t index = 0;
    for (const FightGameFighterInfo& info : msg.Records<FightGameFighterInfo>(0, FightGameData::kFighters))
        GetData().SetInfo(index++, info);
    if (auto* const dialog = pclClient->GetDialog<CFFightGameDlg>())
        dialog->FillFighterCombo();
    if (auto* const bracket = pclClient->GetDialog<CFListOfMatchDlg>())
        bracket->Refresh();
}

void cltFightGameManagerClient::SetBets(const cltMsg& msg)
{
    // A body that cannot be read leaves the old bets in place, and the dialog is filled from
    // those.
    if (const auto told = msg.Body<FightGameBets>())
        bets = *told;
    if (auto* const dialog = pclClient->GetDialog<CFFightGameDlg>())
        dialog->FillMyInfoList();
}

void cltFightGameManagerClient::SetList(const cltMsg& msg)
{
    const auto told = msg.Body<FightGameList>();
    // Checked before list is overwritten, so a bad message leaves the old list, on which GetOdds
    // and RequestInfo rely.
    if (!told || told->type < 0 || told->type >= kBetTypes)
        return;
    list = *told;
    if (auto* const dialog = pclClient->GetDialog<CFFightGameDlg>())
        dialog->FillList();
}

void cltFightGameManagerClient::SetNews(const cltMsg& msg)
{
    const auto told = msg.Body<FightGameNews>();
    if (!told)
        return;
    // Compared before news is overwritten. It is true only on the step into kBetting, so further
    // news during the betting does not call RefreshGame again.
    const bool begins = told->state == kBetting && news.state != kBetting;
    news = *told;
    // GetMapEntry uses places as its bound, so the server's count is held to 0 … kPlaces.
    news.places = std::clamp(news.places, 0, FightGameNews::kPlaces);
    since = pclClient->GetClock();
    // Two ranges of states mean that no game is on: up to kPrepares, and kEnds to kLast. The
    // answer is kept because news is cleared next, while the menu button still needs it.
    const bool isOver = news.state <= kPrepares || (news.state >= kEnds && news.state <= kLast);
    if (isOver)
    {
        news = {};
        pclClient->CloseDialog(CFFightGamePopUp::kId);
    }
    if (auto* const menu = pclClient->IsInGame() ? pclClient->GetOrOpenDialog<CFShortCutMenuDlg>() : nullptr)
        menu->SetMenuNotify(kFightGameButton, !isOver);
    if (auto* const popUp = pclClient->GetDialog<CFFightGamePopUp>())
        popUp->Refresh();
    auto* const dialog = pclClient->GetDialog<CFFightGameDlg>();
    if (!dialog)
        return;
    dialog->EnableControls();
    if (begins)
        dialog->RefreshGame();
}

// Null for an index at or past news.places and for an entry with a negative id. The pointer leads
// into news, so the next SetNews or Reset changes what it shows.
const FightGameMapEntry* cltFightGameManagerClient::GetMapEntry(uint32_t index) const
{
    return index < uint32_t(news.places) && news.place[index].id >= 0 ? &news.place[index] : nullptr;
}

int32_t cltFightGameManagerClient::GetTimeLeft() const
{
    // With 30000 ms told at clock 1000, clock 11000 gives 20000; at 40000 the difference is -9000
    // and the answer stays 0.
    return std::max(news.milliseconds - int32_t(pclClient->GetClock() - since), 0);
}

double cltFightGameManagerClient::GetOdds(const FightGameOdds& row, int64_t added) const
{
    // added goes into both the total and the row's pool, which gives the odds as they would be
    // once that bet is in. With a total of 1000, a pool of 250, a commission of 5 and nothing
    // added, the result is 4 * 95 = 380. An empty pool counts as 1 to avoid dividing by zero.
    const double total = double(list.Total()) + double(added), pool = double(row.Pool()) + double(added);
    return total / std::max(pool, 1.0) * (100 - list.commission);
}

// Assigning a fresh object resets all members at once, so a field added later needs no line here.
void cltFightGameManagerClient::Reset() { *this = {}; }

// --- What it tells the player ----------------------------------------------------------------------------------------

static void ShowLine(const std::u16string& text, LineColour colour) { CDialogInterface::Tell(text.c_str(), colour); }

void cltFightGameManagerClient::AnnounceResult(const cltMsg& msg)
{
    const auto result = msg.Body<FightGameResult>();
    if (!result || result->type < 0 || result->type >= kBetTypes)
        return;
    // The odds come in hundredths, so 250 is shown as 2.5. The texts follow one another by bet
    // type from 830, which is why the type is checked first.
    constexpr int32_t firstText = 830, hundredth = 100;
    const std::u16string odds = Format(u"%.1f", double(result->odds) / hundredth);
    const char16_t* const first = FindKindName(result->first);
    const TextId text = NotifyText(firstText + result->type);
    ShowLine(result->type == kBetWinner ? text.WithValues(first, odds)
                                        : text.WithValues(first, FindKindName(result->second), odds),
        kLineGreen);
}

void cltFightGameManagerClient::ShowNotice(const cltMsg& msg)
{
    if (const auto notice = msg.Body<FightGameNotice>())
        ShowNotice(notice->code, notice->value, notice->first, notice->second);
}

// The effects on the dialog and on news.state come before the table lookup, so a code without a
// row, such as 0, still has them but shows no line.
void cltFightGameManagerClient::ShowNotice(int32_t code, int64_t value, int32_t kind1, int32_t kind2)
{
    // Which of the notice's values are put into the text.
    enum Says : uint8_t
    {
        kNothing,
        kValue,
        kGrouped,
        kRound, // the text follows from who is left: 8, 4, 2
        kRoundAndBoth,
        kBoth, // the value is a kind too
    };
    static constexpr struct
    {
        int32_t code;
        TextId text;
        LineColour colour = kLineWhite;
        Says says = kNothing;
        // The value is divided by this before it is shown: for code 8, 180000 appears as 3.
        int32_t divisor = 1;
        int16_t sound = 0;
    } notices[] = {
        { 1, MessageBoxText(640), kLineWhite, kGrouped },
        { 2, MessageBoxText(635), kLineRed },
        { 3, MessageBoxText(636), kLineRed, kNothing, 1, 169 },
        { 4, NotifyText(236), kLineRed, kNothing, 1, 169 },
        { 5, MessageBoxText(638), kLineRed, kValue },
        { 7, MessageBoxText(641), kLineRed },
        { 8, MessageBoxText(642), kLineWhite, kValue, 60'000 },
        { 9, MessageBoxText(650), kLineRed },
        { 10, MessageBoxText(651), kLineRed, kGrouped },
        { 11, NotifyText(828), kLineWhite, kValue, 60 },
        { 12, NotifyText(833), kLineWhite, kRound },
        { 13, NotifyText(837), kLineWhite, kRoundAndBoth },
        { 14, NotifyText(836), kLineWhite, kBoth },
        { 15, NotifyText(829) },
        { 16, NotifyText(853), kLineWhite, kValue },
        { 17, NotifyText(854) },
        { 18, NotifyText(296) },
        { 19, NotifyText(866), kLineRed, kGrouped, 100'000'000 },
        { 20, texts::FromLevel20, kLineWhite, kNothing, 1, 4731 },
    };
    constexpr int32_t noBets = 0, tooLittle = 10, begins = 15;
    auto* const dialog = pclClient->GetDialog<CFFightGameDlg>();
    if (code == noBets && dialog)
        dialog->SetExplainText(InterfaceText(1416).Get());
    // This notice alone moves the state to kFighting, without waiting for SetNews; the time left
    // is not touched.
    if (code == begins)
        news.state = kFighting;
    if ((code == noBets || code == begins) && dialog)
        dialog->EnableControls();

    const auto* const notice = std::ranges::find(notices, code, &std::remove_cvref_t<decltype(notices[0])>::code);
    if (notice == std::end(notices))
        return;
    // The value that came with this code is dropped in favour of the client's own kMinBet.
    if (code == tooLittle)
        value = kMinBet;
    value /= notice->divisor;
    // The texts of the rounds follow one another: for code 12, a value of 8 keeps 833, 4 gives 834
    // and 2 gives 835.
    const int32_t round = value == 8 ? 0 : value == 4 ? 1 : value == 2 ? 2 : -1;
    TextId text = notice->text;
    if (notice->says == kRound || notice->says == kRoundAndBoth)
    {
        // Any other count has no text, so the notice ends here without sound or line.
        if (round < 0)
            return;
        text.id += round;
    }
    if (notice->sound)
        pclClient->QueueEffectSound(notice->sound);
    switch (notice->says)
    {
        case kNothing:
        // The round is already part of the text's id, so there is nothing to fill in.
        case kRound: return ShowLine(text.Get(), notice->colour);
        case kValue: return ShowLine(text.WithValues(value), notice->colour);
        case kGrouped: return ShowLine(text.WithValues(GroupedNumber(value)), notice->colour);
        case kRoundAndBoth: return ShowLine(text.WithValues(FindKindName(kind1), FindKindName(kind2)), notice->colour);
        // Here value is the first kind and kind1 the second; kind2 is not used.
        case kBoth: return ShowLine(text.WithValues(FindKindName(int32_t(value)), FindKindName(kind1)), notice->colour);
    }
}
