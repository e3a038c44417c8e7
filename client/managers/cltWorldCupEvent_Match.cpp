// A match, step by step: each state waits for the server, the camera, a text or the player.
#include "client/Blossoms.h"
#include "dialogs/event/CFEventTournamentApplyDlg.h"
#include "dialogs/event/CFEventTournamentTableDlg.h"
#include "dialogs/event/CFWorldCupEventScoreDlg.h"
#include "dialogs/event/CFWorldCupEventSelectPosDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "net/GameRequest.h"
#include "platform/WindowMessage.h"
#include "present/cltTextAniManager.h"
#include "present/managers/cltEventTournamentManager.h"
#include "present/managers/cltWorldCupEvent.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

static uint32_t Now() { return pclClient->GetClock(); }

// The unsigned difference stays right when the clock wraps.
uint32_t cltWorldCupEvent::GetTimeInState() const { return Now() - stateSince; }

// Every change of state within the match should come through here, since the waits in ShowResult
// and TossCoin count from stateSince. Setting the same state again starts its time anew.
void cltWorldCupEvent::SetState(State newState)
{
    state = newState;
    stateSince = Now();
    // Both waits ban everything numbered below kNoMovement. That one is left out, as the player
    // may still walk until OnRoom gives him a match. Nothing is lifted here, so the bans last from
    // round to round until Reset.
    if (state == kWaitsForStart || state == kWaitsForRoom)
        for (size_t bit = 0; bit < cltEventTournamentManager::kNoMovement; bit++)
            forbidden.set(bit);
}

// Meant to be called steadily: the countdowns and the match move only from here.
void cltWorldCupEvent::Action()
{
    if (state == kIdle)
        OfferMenu();
    applyTime.Step();
    startTime.Step();
    StepState();
}

// Takes at most one step a call, so a state set here acts on the next call. States without a case,
// such as kWaitsForTurn, kChooses and kWaitsForEnd, wait for a message: OnTurn, OnResult and OnEnd
// move them on. A turn runs from kTurnBegins to kGoesOn, which either starts the next turn or goes
// to kDecided.
void cltWorldCupEvent::StepState()
{
    switch (state)
    {
        case kHasRoom:
            // CountDown lowers the number before it shows it, so 6 makes 5 the first one seen. The
            // start lies a second back so that the 5 comes at once.
            number = 6;
            numberSince = Now() - 1000;
            SetState(kCountsDown);
            break;
        case kCountsDown: CountDown(); break;
        case kEntersPitch: EnterPitch(); break;
        case kBegins:
            pclClient->GetTextAni().EndAni(shownText);
            SetState(kWaitsForPlayers);
            break;
        case kWaitsForPlayers:
            // Asked again on each step until the pitch is ready; the form stays open until then.
            if (!pitch.IsReady())
                break;
            isFirstTurn = true;
            pclClient->CloseDialog(CFEventTournamentApplyDlg::kId);
            SetState(kTurnBegins);
            break;
        case kTurnBegins: BeginTurn(); break;
        case kTurnChanges: ChangeTurn(); break;
        case kShoots: ShowShot(); break;
        case kShowsResult: ShowResult(); break;
        case kShowsScore:
            // If the window can't be opened, the match goes on without it.
            if (auto* const score = pclClient->GetOrOpenDialog<CFWorldCupEventScoreDlg>())
            {
                score->SetScores(result.scores[0], result.scores[1]);
                score->SetGoalMarks(result.goals[0], result.goals[1], result.shots);
            }
            SetState(kGoesOn);
            break;
        case kGoesOn:
            if (IsTextPlaying())
                break;
            // A negative winner means that nothing is decided yet: the players change sides and
            // take another turn.
            if (result.winner < 0)
                attacks = !attacks;
            SetState(result.winner < 0 ? kTurnBegins : kDecided);
            break;
        case kDecided: Decide(); break;
        case kTossesCoin: TossCoin(); break;
        case kOver:
            // The server hears that this player is done only after the last words have been shown.
            if (IsTextPlaying())
                break;
            pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_EVENTTOURNAMENT_SHOOT_WAITEND, sizeof room.room, &room.room));
            SetState(kWaitsForEnd);
            break;
        case kReset: Reset(); break;
        default: break;
    }
}

static bool IsFighting()
{
    const cltCharClient* const self = FindOwnChar();
    return self && self->IsInBattle();
}

// Shows 5, 4, 3, 2, 1, one a second, then goes to the pitch. In a fight it stops at 1. If
// EnterPitch sends the player back because of a fight, the number is 0; once the fight is over it
// drops to -1, which leads to the pitch again.
void cltWorldCupEvent::CountDown()
{
    constexpr uint32_t second = 1000;
    if (Now() - numberSince < second || (number <= 1 && IsFighting()))
        return;
    // Adding a second, rather than taking the present time, keeps the pace even when a step comes
    // late.
    numberSince += second;
    if (--number < 1)
        return SetState(kEntersPitch);
    PlayText(u"TEXTANI_BF_NUM_00", number);
}

void cltWorldCupEvent::EnterPitch()
{
    if (IsFighting())
        return SetState(kCountsDown);   // the fight has its keys as long as it lasts
    pclClient->EnterStage(Stage::Road); // the pitch takes the place of arena and house
    // Kept until LeaveRoom lets go of it, so every way out of the match has to pass there.
    windows = MakeOwned<Concealment>(pclClient->GetDUIManager().ConcealAllBut({}, true));
    // The windows are already concealed at this point; kReset gives them up again through
    // LeaveRoom.
    if (!pitch.Load())
        return SetState(kReset);
    // The index is kept because kBegins needs it to end this text, and LeaveRoom to know that one
    // was shown.
    shownText = cltTextAniManager::DrawBattleBegin();
    pclClient->GetTextAni().HoldAni(shownText);
    // The score of an earlier match must not appear when BeginTurn shows the board.
    result = {};
    SetState(kBegins);
}

static void ShowScore(const ShootOutRoom& room, const ShootOutResult& result)
{
    auto* const score = pclClient->GetOrOpenDialog<CFWorldCupEventScoreDlg>();
    if (!score)
        return;
    // The copies give texts that end in a null and live until the call returns. An even number of
    // shots passes 0 as the last value, an odd one 1.
    score->SetPlayers(std::u16string(room.names[0]).c_str(), std::u16string(room.names[1]).c_str(), result.shots % 2);
    score->SetGoalMarks(result.goals[0], result.goals[1], result.shots);
    score->SetStaysActive(true);
    score->SetVisible(true);
}

void cltWorldCupEvent::BeginTurn()
{
    pitch.ComeCloser(OwnPart());
    pitch.Play(ShootOutPitch::kShooter, "SHOOTWAIT1");
    pitch.Play(ShootOutPitch::kKeeper, "SHOOTWAIT2");
    ShowScore(room, result);
    SetState(kTurnChanges);
}

void cltWorldCupEvent::ChangeTurn()
{
    // The request waits for the camera, so the server isn't told that this player is ready while
    // the view still moves.
    if (!pitch.StepCamera())
        return;
    // The first turn reports ready; later ones report that the shot before has been watched to its
    // end.
    const uint16_t request = std::exchange(isFirstTurn, false) ? GAMEMSG_REQUEST_EVENTTOURNAMENT_READY
                                                               : GAMEMSG_REQUEST_EVENTTOURNAMENT_SHOOT_WAITEND;
    pclClient->SendMsg(cltMsg(request, sizeof room.room, &room.room));
    hasChosen = false;
    SetState(kWaitsForTurn);
}

// --- The player's choice ---------------------------------------------------------------------------------------------

void cltWorldCupEvent::OnTurn(const ShootOutTurn& told)
{
    // Also drops a turn that arrives before the camera has come to rest.
    if (state != kWaitsForTurn)
        return;
    // The server's word replaces the side that OnRoom or kGoesOn assumed, and the view and the
    // corners below depend on it.
    attacks = told.attacker == ownIndex;
    pitch.LookFrom(OwnPart());
    if (auto* const corners = pclClient->GetOrOpenDialog<CFWorldCupEventSelectPosDlg>())
    {
        corners->SetPositionScores(told.worth, attacks);
        corners->SetStaysActive(true);
        corners->SetVisible(true);
        corners->StartSelection(attacks);
    }
    // Cleared before kChooses, so that the first press of this turn counts.
    hasChosen = false;
    SetState(kChooses);
}

// The keeper sees the goal from the other side.
void cltWorldCupEvent::ChooseCorner()
{
    // Swaps 0 with 2 and 3 with 4, and keeps 1. A keeper who picks 0 sends 2, a shooter who picks
    // 0 sends 0. Equal numbers thus mean the same corner, which is how ShowShot and ShowResult
    // tell a catch.
    constexpr int8_t mirrored[] = { 2, 1, 0, 4, 3 };
    // Only the first press in a turn is sent. The state is tested first, so a press at another
    // time doesn't use up the choice.
    if (state != kChooses || std::exchange(hasChosen, true))
        return;
    auto* const corners = pclClient->GetDialog<CFWorldCupEventSelectPosDlg>();
    // Without the window the choice is 0. The clamp keeps the number within the table of five.
    const int32_t chosen = corners ? std::clamp(corners->GetSelection(), 0, int32_t(std::size(mirrored)) - 1) : 0;
    if (corners)
        corners->StopSelection();
    CDialogInterface::Send(
        ShootOutChoice{ .room = room.room, .direction = attacks ? int8_t(chosen) : mirrored[chosen] });
}

bool cltWorldCupEvent::OnInput(const platform::WindowMessage& message)
{
    using namespace platform;
    if (!applied || pclClient->GetDUIManager().IsTextInputActive()) // a blank in what he writes is no shot
        return false;
    // Pressing it at a wrong moment is harmless, since ChooseCorner checks the state.
    if (message.id == WM_KEYDOWN && message.code == VK_SPACE)
        ChooseCorner();
    const bool isKey =
        message.id == WM_KEYDOWN || message.id == WM_KEYUP || message.id == WM_SYSKEYUP || message.id == WM_COMMAND;
    // True for key messages during a match, except for print screen, scroll lock and return.
    return IsInMatch() && isKey && message.code != VK_SNAPSHOT && message.code != VK_SCROLL &&
           message.code != VK_RETURN;
}

// --- What came of it -------------------------------------------------------------------------------------------------

void cltWorldCupEvent::OnResult(const ShootOutResult& told)
{
    // Accepted even if the player hasn't chosen yet, as the state is kChooses either way.
    if (state != kChooses)
        return;
    result = told;
    // The directions index tables of five in ShowShot, so -1 becomes 0 and 7 becomes 4.
    for (int8_t& direction : result.directions)
        direction = std::clamp<int8_t>(direction, 0, 4);
    SetState(kShoots);
}

void cltWorldCupEvent::ShowShot()
{
    // One row for each direction; the second name is for a shot that the keeper meets. A shot to 1
    // with a leap to 3 plays SHOOTKICK9 and SHOOTCATCH4; with a leap to 1 it plays SHOOTKICK10 and
    // SHOOTCATCH5.
    constexpr const char* shots[][2] = { { "SHOOTKICK1", "SHOOTKICK2" }, { "SHOOTKICK9", "SHOOTKICK10" },
        { "SHOOTKICK5", "SHOOTKICK6" }, { "SHOOTKICK7", "SHOOTKICK8" }, { "SHOOTKICK3", "SHOOTKICK4" } };
    constexpr const char* leaps[] = { "SHOOTCATCH1", "SHOOTCATCH5", "SHOOTCATCH3", "SHOOTCATCH4", "SHOOTCATCH2" };
    pclClient->CloseDialog(CFWorldCupEventSelectPosDlg::kId);
    // The directions are listed by player, not by role, so the shooter's place has to be found
    // first.
    const int32_t shooter = attacks ? ownIndex : 1 - ownIndex;
    const int8_t shot = result.directions[shooter], leap = result.directions[1 - shooter];
    pitch.Play(ShootOutPitch::kShooter, shots[shot][shot == leap]);
    pitch.Play(ShootOutPitch::kKeeper, leaps[leap]);
    SetState(kShowsResult);
}

void cltWorldCupEvent::ShowResult()
{
    constexpr uint32_t flight = 2000;
    // The outcome is held back for two seconds while the shot is seen.
    if (GetTimeInState() < flight)
        return;
    // A catch is good for the keeper and a goal for the shooter, so the news is good when exactly
    // one of isCaught and attacks holds. Bad news gets only the line of text, without words over
    // the pitch.
    const bool isCaught = result.directions[0] == result.directions[1], isGood = isCaught != attacks;
    if (isGood)
        PlayText(isCaught ? u"WORLDCUP_EVT_CATCH" : u"WORLDCUP_EVT_GOAL");
    const int32_t text = isCaught ? (attacks ? 3263 : 3264) : (attacks ? 3262 : 3265);
    CDialogInterface::Tell(NotifyText(text), isGood ? kLineGreen : kLineRed);
    SetState(kShowsScore);
}

// With a coin this runs twice: first it starts the toss, then TossCoin clears isByCoin and returns
// here for the victory or defeat.
void cltWorldCupEvent::Decide()
{
    if (IsTextPlaying())
        return;
    if (result.isByCoin)
    {
        PlayText(IsWon() ? u"WORLDCUP_EVT_COIN_FRONT" : u"WORLDCUP_EVT_COIN_BACK");
        return SetState(kTossesCoin);
    }
    // With 5 rounds and the current one 2, left is 2: the text counts 2 wins and names the next
    // round with 6251. After the last round left is 0 and no such line is shown.
    const int32_t left = rounds - currentRound - 1; // after this one
    if (!IsWon())
        CDialogInterface::Tell(NotifyText(3266));
    else if (left >= 1 && left <= 4)
        CDialogInterface::Tell(
            NotifyText(3250).With(u"$winnum", 4 - left, u"tour", InterfaceText(6253 - left).Get()).c_str(), kLineGreen);
    PlayText(IsWon() ? u"TEXTANI_TBS_VICTORY" : u"TEXTANI_TBS_DEFEAT");
    SetState(kOver);
}

void cltWorldCupEvent::TossCoin()
{
    constexpr uint32_t inTheAir = 3000;
    // Tells the outcome after three seconds or when the text ends, whichever comes first. Clearing
    // isByCoin keeps it from being told again and lets Decide go on.
    if (result.isByCoin && (GetTimeInState() > inTheAir || !IsTextPlaying()))
    {
        result.isByCoin = 0;
        CDialogInterface::Tell(NotifyText(IsWon() ? 3270 : 3271), IsWon() ? kLineGreen : kLineRed);
    }
    if (!IsTextPlaying())
        SetState(kDecided);
}

void cltWorldCupEvent::OnEnd(const ShootOutEnd& told)
{
    // Has to come before LeaveRoom, which sets ownIndex to -1. A loser, or a player without a
    // room, is out of the tournament.
    if (ownIndex < 0 || told.winner != ownIndex)
        return SetState(kReset);
    LeaveRoom();
    // The winner keeps his entry, the entrants and the round numbers, and waits for the next room.
    SetState(kWaitsForRoom);
}

// --- The end ---------------------------------------------------------------------------------------------------------

void cltWorldCupEvent::LeaveRoom()
{
    pitch.Leave();
    for (const WindowId dialog : { CFWorldCupEventSelectPosDlg::kId, CFWorldCupEventScoreDlg::kId })
        pclClient->CloseDialog(dialog);
    windows = nullptr;
    room = {};
    result = {};
    ownIndex = -1;
    attacks = isFirstTurn = hasChosen = false;
    // Happens only if a text was shown since the last call, so leaving twice doesn't start the
    // blossoms twice.
    if (std::exchange(shownText, -1) >= 0)
        ShowBlossoms(); // the words over the pitch have ended them
    // Only the ban on movement goes; the others hold while a winner waits for his next room.
    forbidden.reset(cltEventTournamentManager::kNoMovement);
}

// Ends the whole tournament for this player. Close and LeaveMatch call it directly, while messages
// go through kReset.
void cltWorldCupEvent::Reset()
{
    LeaveRoom();
    pclClient->CloseDialog(CFEventTournamentTableDlg::kId);
    state = kIdle;
    applied = false;
    isClosed = true;
    forbidden.reset();
    starting = waiting = rounds = currentRound = 0;
    applyTime = startTime = {};
    entrants.clear();
}

// --- Words over the pitch --------------------------------------------------------------------------------------------

void cltWorldCupEvent::PlayText(const char16_t* name, int32_t after)
{
    cltTextAniManager& texts = pclClient->GetTextAni();
    shownText = cltTextAniManager::GetAniIndex(name);
    // An unknown name leaves the playing texts alone, and shownText stays negative.
    if (shownText < 0)
        return;
    shownText += after;
    // Texts still running are stopped first, so that two don't overlap.
    texts.StopAll();
    texts.PlayAni(shownText, true);
}

bool cltWorldCupEvent::IsTextPlaying() const { return pclClient->GetTextAni().IsPlaying(shownText); }
