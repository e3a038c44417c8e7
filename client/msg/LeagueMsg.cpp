// The league: when it opens, who fights whom, who has won.
#include "base/NamedText.h"
#include "client/msg/ClientMsgMap.h"
#include "client/msg/CompetitionNews.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"
#include "dialogs/league/CFLG3ApplyDlg.h"
#include "dialogs/league/CFLG3MatchDlg.h"
#include "dialogs/league/LeagueNames.h"
#include "dialogs/league/LeagueScreens.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/Tournaments.h"

#include <bit>

// Follows the league from its opening to its end and shows its fights and results. The status
// message leads: it ends the league here, passes over unknown phases, or hands the phase to the
// window CFLG3ApplyDlg, which also takes limits, wins and the automatic fight. Ending clears the
// character's league state first, then gives the window a status without a league, together with
// the time of the next one if that is known. Class records are stored in the own person before a
// result screen shows them.
static void EndLeague(cltCharClient& self, const LeagueStatus& told)
{
    MarkMenu({ kLeagueButton }, false);
    self.GetStatus().ClearFlags(cltCharStatus::ThirdLeague);
    self.SetLeagueEntry(0);
    self.SetStateByte(0); // nor does he fight alone any more
    if (told.tellsEnd == 1)
        ShowNotice(MessageBoxText(528), MessageBoxText(529));
    const bool isNextKnown = told.milliseconds != 0; // else an open window still has to hear that this one is over
    auto* const league = isNextKnown ? OpenHidden<CFLG3ApplyDlg>() : pclClient->GetDialog<CFLG3ApplyDlg>();
    if (!league)
        return;
    if (auto* const menu = isNextKnown ? pclClient->GetDialog<CFShortCutMenuDlg>() : nullptr)
        menu->SetButtonToolTip(kLeagueButton, InterfaceText(told.isSecond ? 3379 : 1361).Get());
    LeagueStatus next = told;
    next.status = CFLG3ApplyDlg::kNoLeague;
    league->SetStatus(next);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LG3STATUS)
{
    // Phases 1 to 7 are shown and 12 ends the league; numbers between them are passed over.
    constexpr int16_t opens = 1, lastPhase = 7, ends = 12;
    const auto told = msg.Body<LeagueStatus>();
    cltCharClient* const self = FindOwnChar();
    if (!told || !self)
        return;
    // Before the game is entered nothing is shown or changed. The server is asked for the
    // tournament information instead.
    if (!IsInGame())
        return void(SendMsg(cltMsg(GAMEMSG_REQUEST_TOURNAMENTINFO)));
    // Has to stand before the range test below, which would drop 12 because it is above 7.
    if (told->status == ends || told->status == CFLG3ApplyDlg::kNoLeague)
        return EndLeague(*self, *told);
    if (told->status < opens || told->status > lastPhase)
        return;
    // A copy, because the phase may be rewritten before the window gets it.
    LeagueStatus status = *told;
    const bool isAway = self->GetStatus().Test(cltCharStatus::Battleground);
    // Every phase from 1 up to kOpen counts as open. It is set to kOpen, so the window and the
    // test below need to know just that one value.
    if (status.status <= CFLG3ApplyDlg::kOpen)
    {
        // On a battleground he cannot apply, so a red line takes the place of the news.
        if (isAway)
            ShowLine(texts::NotInHere, kLineRed);
        else
            AddNews(NotifyText(status.isSecond ? 1084 : 487));
        status.status = CFLG3ApplyDlg::kOpen;
    }
    // Who is away gets the window hidden: it learns the status without covering his fight.
    if (auto* const league = isAway ? OpenHidden<CFLG3ApplyDlg>() : GetOrOpenDialog<CFLG3ApplyDlg>())
    {
        league->SetStatus(status); // who is away can apply when he is back
        // Only these two phases bring the window to the front. In the others it takes the status
        // and stays as it was.
        if (!isAway && (status.status == CFLG3ApplyDlg::kOpen || status.status == CFLG3ApplyDlg::kMatches))
            league->Show();
    }
    MarkMenu({ kLeagueButton });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LG3LIMIT)
{
    const auto limits = msg.Body<LeagueLimits>();
    if (!limits)
        return;
    MarkMenu({ kLeagueButton });
    if (auto* const league = GetOrOpenDialog<CFLG3ApplyDlg>())
        league->SetLimits(*limits);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LG3APPLYNUM)
{
    // Kept before the window is looked for, so the number is not lost while it is closed. An open
    // one gets it at once.
    KeepMsg(msg);
    const auto wins = msg.Body<int32_t>();
    if (auto* const league = GetDialog<CFLG3ApplyDlg>(); league && wins)
        league->SetWins(*wins);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ENABLELG3AUTOBATTLE)
{
    // Kept for the same reason as the wins above.
    KeepMsg(msg);
    const auto on = msg.Body<int32_t>();
    if (auto* const league = GetDialog<CFLG3ApplyDlg>(); league && on)
        league->SetAutoBattleSelectable(*on > 0);
}

// --- Fights ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_LG3MATCHINFO)
{
    const auto match = msg.Body<LeagueMatch>();
    if (!match)
        return;
    const std::u16string first(match->first), second(match->second);
    // One side without a fighter means that there is no match: a notice says so, and neither the
    // match box nor the versus window opens.
    if (first == kNobody || second == kNobody)
        return ShowNotice(MessageBoxText(523), MessageBoxText(524));
    const char16_t* const map = GetMapManager().GetMapName(match->map);
    // A map without a name leaves its place in the text empty; the null pointer must not reach the
    // text.
    const std::u16string text =
        MessageBoxText(525).With(u"village", map ? map : u"", u"char1", first, u"char2", second);
    // The two boxes exclude each other: who only watches gets the small one, a fighter the big
    // one, which also tells the number of matches. The versus window follows for both.
    if (match->isObserved)
    {
        if (auto* const box = GetOrOpenDialog<CFLg3MsgBox>())
            box->SetMessage(MessageBoxText(523).Get(), text.c_str());
    }
    else if (auto* const box = GetOrOpenDialog<CFLg3BigMsgBox>())
        box->SetMessage(
            MessageBoxText(523).Get(), text.c_str(), InterfaceText(1385).With(u"$recordcount", match->matches).c_str());
    if (auto* const versus = GetOrOpenDialog<CFLg3VsDlg>())
        versus->ShowVersus(match->firstClass, match->secondClass, first.c_str(), second.c_str());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LG3FIGHTERINFO)
{
    const auto fights = msg.Body<LeagueFights>();
    if (auto* const table = fights ? GetOrOpenDialog<CFLG3MatchDlg>() : nullptr)
        table->SetFighterPage(*fights);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LG3RESERVATIONOBSERVE)
{
    // The constant tells the shared function which competition the offer belongs to, as for the
    // seat below.
    if (const auto offer = msg.Body<TournamentOffer>())
        ShowReservation(*offer, CFReservationObserveDlg::kLeague);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LG3OBSERVE)
{
    if (const auto offer = msg.Body<TournamentOffer>())
        OfferSeat(*offer, CFReservationObserveDlg::kLeague);
}

// --- Results ---------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_LG3WINLOSE)
{
    const auto won = msg.Body<int32_t>();
    // This message says only won or lost; the standing comes from what is already stored. After a
    // class battle it comes with the message.
    if (auto* const screen = won ? GetOrOpenDialog<CFLG3WinLoseDlg>() : nullptr)
        screen->ShowResult(*won > 0, GetOwnLeague());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LG3CONTINUEWIN)
{
    const auto news = msg.Body<LeagueWins>();
    if (!news)
        return;
    // The name can be missing for a class that is not known here; the text then has an empty
    // place.
    const char16_t* const leagueClass = GetLeagueClassName(news->leagueClass);
    const std::u16string name(news->name);
    const std::u16string text =
        NotifyText(3023).With(u"class", leagueClass ? leagueClass : u"", u"charname", name, u"$num", news->wins);
    // Two separate switches: a series of wins can go to the chat, to the celebration window, to
    // both or to neither.
    if (news->tellsChat)
        AddNews(text);
    if (auto* const window = news->celebrates ? GetOrOpenDialog<CFCelebrateMsgDlg>() : nullptr)
        window->AddMessage(
            { .person = name, .text = InterfaceText(5539).With(u"CharName", name, u"$Num", news->wins) });
}

// The record after a fight, or when it takes him to another class.
static bool KeepRecord(const LeagueClassNews& news)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    // Null if there is no own person or he has no record for this league.
    cltPersonInfoChild::LeagueClass* const kept = self ? self->GetLeagueClass(news.league) : nullptr;
    // The record is taken over bit by bit. Both types must have the same size, or this does not
    // compile.
    if (kept)
        *kept = std::bit_cast<cltPersonInfoChild::LeagueClass>(news.record);
    // The pointer becomes true or false: the callers go on only when the record was stored.
    return kept;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETLEAGUECLASSBATTLE)
{
    const auto news = msg.Body<LeagueClassNews>();
    if (!news || !KeepRecord(*news))
        return;
    // Marks him as entered in the league; EndLeague sets this back to 0.
    FindOwnChar()->SetLeagueEntry(1);
    if (auto* const screen = GetOrOpenDialog<CFLG3WinLoseDlg>())
        screen->ShowResult(news->isGood > 0, news->record);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETLEAGUECLASS)
{
    const auto news = msg.Body<LeagueClassNews>();
    // Here only the class changes: the entry stays as it is, and the screen shows the new grade in
    // place of the whole record.
    if (!news || !KeepRecord(*news))
        return;
    if (auto* const screen = GetOrOpenDialog<CFLG3UpDownDlg>())
        screen->ShowGrade(news->isGood > 0, news->record.leagueClass);
}
