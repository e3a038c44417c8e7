/*
 * Takes the player from the offer of a shoot-out tournament to a seat in a match room. The menu
 * button leads to Apply, which only asks; the server's answers arrive through OnMessage and change
 * the counters, the bans and the state. OnRound moves from idle to the wait for the start and on
 * to the wait for a room, and OnRoom hands over to the match steps that Action drives. Handlers
 * check the state first where an answer may come too late, and FillApplyTexts turns the same
 * fields into the form's words.
 */
#include "present/managers/cltWorldCupEvent.h"

#include "dialogs/event/CFEventTournamentApplyDlg.h"
#include "dialogs/event/CFEventTournamentTableDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/LineColour.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/world/cltMapManager.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ServerInfo.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

static constexpr int32_t kEventSwitch = 22;

static uint32_t Now() { return pclClient->GetClock(); }
// The body is one byte even where the caller gives no value, so a plain request carries a 0.
static void Ask(uint16_t request, uint8_t value = 0) { pclClient->SendMsg(cltMsg(request, sizeof value, &value)); }

static int32_t GetLowestLevel() { return pclClient->GetEventSwitches().GetLowestLevel(kEventSwitch); }

static bool IsMapFree(const cltCharClient& self)
{
    return !pclClient->GetMapManager().IsRestrictedMap(self.GetMapIndex());
}

// --- The period in which one can apply ---

void cltWorldCupEvent::Countdown::Start(int32_t newSeconds)
{
    // A negative time counts as none left, so the countdown never shows less than 0.
    seconds = std::max(newSeconds, 0);
    since = Now();
}

void cltWorldCupEvent::Countdown::Step()
{
    // Only whole seconds are taken off, and since moves by just as much, so the rest is kept for
    // the next step. After 2700 ms, 2 seconds go, since moves by 2000 and 700 ms stay. Setting
    // since to the present instead would lose that rest at each step and slow the countdown. The
    // unsigned difference also holds when the clock wraps.
    const uint32_t elapsed = (Now() - since) / 1000;
    since += elapsed * 1000;
    seconds = std::max(seconds - int32_t(elapsed), 0);
}

void cltWorldCupEvent::OfferMenu()
{
    const cltCharClient* const self = FindOwnChar();
    auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    // Action comes here on each idle step, so a button that is already shown ends the call early.
    if (!self || !menu || menu->IsButtonShown(kMiniGameButton) || !IsMapFree(*self))
        return;
    menu->SetMenuNotify(kMiniGameButton, true);
    if (!std::exchange(isOffered, true)) // once: fights take the button away for a while
        menu->RunButtonStep(kMiniGameButton, true);
}

void cltWorldCupEvent::Open()
{
    isClosed = false;
    OfferMenu();
}

void cltWorldCupEvent::Close()
{
    // Reset also gives up a running match. It is skipped when idle, yet a player can have applied
    // while idle, so applied is cleared separately below.
    if (state != kIdle)
        Reset();
    // With isOffered cleared, the next period runs the button's step again.
    applied = isOffered = false;
    isClosed = true;
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->SetMenuNotify(kMiniGameButton, false);
    pclClient->CloseDialog(CFEventTournamentApplyDlg::kId);
    const uint8_t next = 0; // when is it?
    if (pclClient->IsInGame())
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_EVENTTOURNAMENT_APPLYINFO, sizeof next, &next));
}

// Gives the number of the text that says why the player can't apply, or 0 if he can. The first
// reason that fits wins: one who is in a party and also below the lowest level hears 3105, not
// 3124.
static int32_t FindRefusal(const cltCharClient& self, const cltPersonInfoChild& person)
{
    constexpr CharFlag busy = entered::Elsewhere | cltCharStatus::LeagueApplied;
    return self.GetPartyId() > 0 || self.GetRaidGroupId() > 0     ? 3105
           : self.IsInBattle() || person.GetSol(0)->GetLife() < 1 ? 1295
           : self.GetLeagueEntry() || self.GetStatus().Test(busy) ? 3149
           : self.GetLevel() < GetLowestLevel()                   ? 3124
           : !IsMapFree(self)                                     ? 12
                                                                  : 0;
}

// Asks to take part or to withdraw. Nothing changes here but the time of the attempt; applied
// follows only when the server answers through OnApplied.
void cltWorldCupEvent::Apply(bool on)
{
    constexpr uint32_t pause = 1000;
    // At most one attempt a second, counting refused ones and withdrawals too. An appliedAt of 0
    // means that there was none yet.
    if (appliedAt && Now() - appliedAt < pause)
        return;
    // At least 1, so that an attempt at clock 0 isn't taken for none.
    appliedAt = std::max(Now(), 1u);
    // While idle, withdrawing is the same request as applying, with a 0 in place of the 1. Once a
    // round has been announced, the match itself has to be cancelled.
    if (!on)
        return Ask(state == kIdle ? GAMEMSG_REQUEST_EVENTTOURNAMENT_APPLY : GAMEMSG_REQUEST_EVENTTOURNAMENT_GAMECANCEL);
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person)
        return;
    // These checks spare the server a request and give the player a reason at once.
    if (const int32_t refusal = FindRefusal(*self, *person))
        return CDialogInterface::Tell(NotifyText(refusal));
    Ask(GAMEMSG_REQUEST_EVENTTOURNAMENT_APPLY, 1);
}

// The pitch has its place in the world that fights and houses need, and hides all windows.
void cltWorldCupEvent::LeaveMatch()
{
    if (!IsInMatch())
        return;
    // Reset follows at once, without waiting for the server's word. If a cancel message still
    // comes back, it only leads to another Reset.
    Ask(GAMEMSG_REQUEST_EVENTTOURNAMENT_GAMECANCEL);
    Reset();
}

void cltWorldCupEvent::SetApplied(bool on)
{
    applied = on;
    // The bans are built anew: one who has applied is kept out of houses alone, and one who has
    // withdrawn is free of all bans.
    forbidden.reset();
    forbidden[cltEventTournamentManager::kNoHouse] = on;
    CDialogInterface::Tell(NotifyText(on ? 3247 : 3248), on ? kLineWhite : kLineRed);
    if (auto* const form = pclClient->GetOrOpenDialog<CFEventTournamentApplyDlg>())
        form->Refresh();
}

// --- Messages --------------------------------------------------------------------------------------------------------

bool cltWorldCupEvent::OnMessage(uint16_t type, const cltMsg& msg)
{
    // Reads the body as the type that the handler takes. If the body doesn't yield one, the
    // handler isn't called and the message counts as not handled.
    const auto hear = [&]<class T>(void (cltWorldCupEvent::*handler)(const T&))
    {
        const auto told = msg.Body<T>();
        if (told)
            (this->*handler)(*told);
        return told.has_value();
    };
    // While the shoot-out isn't running, only the apply info gets through, since its handler is
    // what can set it running. Outside the game, messages are heard only once the player's own
    // person exists.
    const bool runs = pclClient->GetEventTournaments().IsRunning(cltEventTournamentManager::kShootOut);
    if ((!pclClient->IsInGame() && !FindOwnPerson()) || (!runs && type != GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLYINFO))
        return false;
    switch (type)
    {
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLYINFO: return hear(&cltWorldCupEvent::OnApplyInfo);
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLY: return hear(&cltWorldCupEvent::OnApplied);
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_INFO: return hear(&cltWorldCupEvent::OnRound);
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_USERINFO: return hear(&cltWorldCupEvent::OnEntrants);
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_ROOMINFO: return hear(&cltWorldCupEvent::OnRoom);
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_START: return hear(&cltWorldCupEvent::OnTurn);
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_TURNEND: return hear(&cltWorldCupEvent::OnResult);
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_ROOMEND: return hear(&cltWorldCupEvent::OnEnd);
        // Only marks the state; the next StepState does the clearing.
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_GAMECANCEL: SetState(kReset); return true;
        case GAMEMSG_RESPONSE_EVENTTOURNAMENT_GMINFO:
            // A body that can't be read leaves the former statistics in place, and the message
            // still counts as handled.
            statistics = msg.Body<TournamentStatistics>().value_or(statistics);
            return true;
        default: return false;
    }
}

void cltWorldCupEvent::OnApplyInfo(const EventApplication& told)
{
    starting = told.starting;
    waiting = told.waiting;
    applyTime.Start(told.seconds);
    // No time left means that the period is over, whatever the numbers of players say.
    isClosed = told.seconds <= 0;
    if (!isClosed && !pclClient->HasServerAttribute(kServerSeveralServers))
        pclClient->GetEventTournaments().SetRunning(cltEventTournamentManager::kShootOut, true);
}

void cltWorldCupEvent::OnApplied(const EventApplied& told)
{
    // Once a round has been announced, a late answer must not change the bans or the countdown.
    if (state != kIdle)
        return;
    waiting = told.waiting;
    applyTime.Start(told.seconds);
    SetApplied(told.isApplied);
}

// Tells how long it is until a round starts. With time left, an idle player begins to wait for the
// start; with none left, he goes on to wait for a room. The comparisons rely on the order of the
// State values, so new states must be placed with care.
void cltWorldCupEvent::OnRound(const EventRound& told)
{
    if (told.isOver)
        return SetState(kReset);
    rounds = told.max;
    // A player still in a match is in the round before the one announced: told 3, he stays at 2.
    // Decide counts the rounds left from this.
    currentRound = told.current - (state > kWaitsForRoom);
    startTime.Start(told.seconds);
    if (auto* const form = pclClient->GetOrOpenDialog<CFEventTournamentApplyDlg>())
        form->Show();
    if (told.seconds > 0 && state == kIdle)
        SetState(kWaitsForStart);
    // Past this line the time is up and the player was idle or waiting for the start. Those
    // already waiting for a room or playing are left alone.
    if (told.seconds > 0 || state > kWaitsForStart)
        return;
    if (cltCharClient* const self = FindOwnChar())
        self->CancelAutoMove();
    SetState(kWaitsForRoom);
    // Later rounds find the list filled and don't ask again; Reset empties it for the next
    // tournament.
    if (entrants.empty())
        Ask(GAMEMSG_REQUEST_EVENTTOURNAMENT_USERINFO);
}

void cltWorldCupEvent::OnEntrants(const EventEntrants& told)
{
    entrants.assign(std::begin(told.entrants), std::end(told.entrants));
    // The message has a fixed number of places, and the unused ones at the end have id 0. Only
    // those are cut: 7, 0, 9, 0 becomes 7, 0, 9, so a gap keeps the others in their places.
    while (!entrants.empty() && !entrants.back().id)
        entrants.pop_back();
    if (auto* const form = pclClient->GetDialog<CFEventTournamentApplyDlg>())
        form->Refresh();
    pclClient->CloseDialog(CFEventTournamentTableDlg::kId); // its lines are drawn once
    if (auto* const table = pclClient->GetOrOpenDialog<CFEventTournamentTableDlg>())
        table->Show();
}

void cltWorldCupEvent::OnRoom(const ShootOutRoom& told)
{
    if (state != kWaitsForRoom)
        return;
    room = told;
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Whoever isn't the first player is taken for the second, also when the own person can't be
    // found.
    ownIndex = self && room.players[0] == self->GetPersonId().value ? 0 : 1;
    // The first player is assumed to shoot first; OnTurn replaces this with the server's word.
    attacks = ownIndex == 0;
    // Without an opponent the state stays at kWaitsForRoom, so another room can still be accepted,
    // and the player isn't held in place.
    if (room.state == ShootOutRoom::kOtherIsMissing)
    {
        ShowBox(MessageBoxText(1184), MessageBoxText(1445));
        return;
    }
    // Holds the player in place for the whole match; LeaveRoom lifts this.
    forbidden.set(cltEventTournamentManager::kNoMovement);
    SetState(kHasRoom);
}

// --- What the form tells ---------------------------------------------------------------------------------------------

EventApplyTexts cltWorldCupEvent::FillApplyTexts() const
{
    EventApplyTexts texts{ .title = InterfaceText(6245).Get(), .subtitle = InterfaceText(6246).Get() };
    // Idle shows the time left to apply, and the wait for the start shows the time until then.
    // Later the text names the round by the number still to come: with 5 rounds and the current
    // one 3, left is 2 and the text is 6251. Outside 0 to 4 the explanation stays empty.
    if (state == kIdle)
    {
        // 125 seconds become 2 minutes and 5 seconds. A lowest level below 1 is shown as 1.
        texts.explanation = texts::ApplyTimes.With(u"$level", std::max(GetLowestLevel(), 1), u"$min",
            applyTime.seconds / 60, u"$second", applyTime.seconds % 60);
        texts.waiting = InterfaceText(5674).With(u"$waitnum", waiting, u"$startnum", starting);
    }
    else if (state == kWaitsForStart)
        texts.explanation =
            InterfaceText(6247).With(u"$min", startTime.seconds / 60, u"$Second", startTime.seconds % 60);
    else if (const int32_t left = rounds - currentRound; left >= 0 && left <= 4)
        texts.explanation = InterfaceText(6248).With(u"tour", InterfaceText(6253 - left).Get());

    const cltCharClient* const self = FindOwnChar();
    // Game masters also get the statistics, two pairs to a line: 12 with 5 and 34 with 6 give
    // 00012 : 005 / 00034 : 006.
    if (IsGameMaster(self))
        for (size_t i = 0; i < std::size(statistics.numbers); i++)
            texts.waiting +=
                Format(i % 2 ? u" / %05d : %03d" : u"\n%05d : %03d", statistics.numbers[i], statistics.counts[i]);
    return texts;
}
