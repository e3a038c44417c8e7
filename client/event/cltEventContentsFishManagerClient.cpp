/*
 * Shows the fishing event's figure at the height the latest status asks for, on top of the phases
 * and parts handled by the base class. OnStatus stores the news and StepFish applies it, at once
 * and again on each Action. The field held links them: while it is not 0 the fish stays where it
 * is, and newer values wait in the fields until the hold is over.
 */
#include "game/event/cltEventContentsFishManagerClient.h"

#include "dialogs/event/CFEventFishAchiveDlg.h"
#include "dialogs/event/CFEventFishApplyDlg.h"
#include "dialogs/event/CFEventFishGaugeDlg.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "net/cltMsg.h"
#include "net/records/EventContents.h"

#include <algorithm>

MenuButton cltEventContentsFishManagerClient::GetMenuButton() const { return kFishingEventButton; }

void cltEventContentsFishManagerClient::TellForm(int32_t newPhase)
{
    constexpr int32_t over = 7;
    // The last phase closes the form; any other opens it if needed, so that it can be told.
    if (newPhase == over)
        pclClient->CloseDialog(CFEventFishApplyDlg::kId);
    else if (auto* const form = pclClient->GetOrOpenDialog<CFEventFishApplyDlg>())
        form->SetEventState(newPhase);
}

void cltEventContentsFishManagerClient::ClosePlay()
{
    pclClient->CloseDialog(CFEventFishGaugeDlg::kId);
    pclClient->CloseDialog(CFEventFishAchiveDlg::kId);
}

void cltEventContentsFishManagerClient::OnJoined(const EventContentsPart& news)
{
    // The base class also calls this for a player who has merely joined; the gauge waits until he
    // plays.
    if (news.part != EventContentsPart::kPlays)
        return;
    pclClient->GetOrOpenDialog(CFEventFishApplyDlg::kId); // it knows the time
    if (auto* const gauge = pclClient->GetOrOpenDialog<CFEventFishGaugeDlg>())
    {
        gauge->Show();
        // The gauge stands still until OnStatus reports a bite or the fever.
        gauge->SetPaused(true);
    }
    if (auto* const achievement = pclClient->GetOrOpenDialog<CFEventFishAchiveDlg>())
        achievement->Show();
}

void cltEventContentsFishManagerClient::Reset()
{
    cltEventContentsManagerClient::Reset();
    // With held back at 0 the next status may set a height at once.
    fishState = result = milliseconds = 0;
    targetHeight = startHeight = riseRate = shownHeight = 0;
    held = 0;
}

void cltEventContentsFishManagerClient::OnStatus(const cltMsg& msg)
{
    const auto news = msg.Body<FishStatus>();
    if (!news)
        return;
    fishState = news->state;
    round = news->round;
    milliseconds = news->milliseconds;
    targetHeight = news->targetHeight;
    startHeight = news->startHeight;
    riseRate = news->riseRate;
    result = news->result;
    // A fish being held keeps its height; StepFish brings it down when the time is up.
    if (held == 0)
        SetFishHeight(0);
    StepFish();
    cltCharClient* const fish = FindFigure();
    // StepFish returns before it touches the animation while the fish is held, so a bite is set
    // here as well.
    if (fish && fishState == kBites)
        fish->GetForcedAnimation() = { 1019, false };
    if (fishState == kBites || fishState == kFever)
        if (auto* const gauge = pclClient->GetDialog<CFEventFishGaugeDlg>())
            gauge->SetPaused(false);
    if (fishState == kDecided)
        QueueTextAni(news->isWon == 1 ? kVictory : kDefeat);
    if (fishState == kClosed)
        ClosePlay();
}

void cltEventContentsFishManagerClient::Action()
{
    cltEventContentsManagerClient::Action();
    StepFish();
}

void cltEventContentsFishManagerClient::StepFish()
{
    constexpr uint32_t stays = 10'000;
    cltCharClient* const fish = FindFigure();
    const cltCharClient* const self = FindOwnChar();
    if (!fish || !self)
        return;
    // The height is written to the model again on each step. 0 means that none has been chosen
    // yet.
    if (shownHeight != 0)
        HoldFish();
    fish->FaceTile(self->GetMapX(), self->GetMapY());
    // A hold begun at 5000 lasts until the clock shows 15000.
    if (held != 0 && pclLogic->GetClock() - held < stays)
        return;
    if (std::exchange(held, 0u) != 0)
        SetFishHeight(0); // it falls back, whatever has come meanwhile
    if (fishState != kRests && fishState != kPulls && fishState != kDecided)
    {
        fish->GetForcedAnimation() = { 1019, false };
        return;
    }
    SetFishHeight(targetHeight);
    fish->GetForcedAnimation() = fishState == kDecided ? cltCharCommon::ForcedAnimation{ 1020, true }
                                                       : cltCharCommon::ForcedAnimation{ 1015, false };
    // A resting fish starts no hold, so the next status moves it without delay.
    if (fishState != kRests)
        held = pclLogic->GetClock();
}

void cltEventContentsFishManagerClient::SetFishHeight(float height)
{
    const float rate = riseRate > 0 ? riseRate : 1;
    // A height of 0 asks for one worked out from the time: start 20, 2500 ms and rate 4 give 20 +
    // 2.5 * 4 = 30. A rate that isn't positive counts as 1, and the result doesn't fall below the
    // start.
    shownHeight = height != 0 ? height : std::max(startHeight, startHeight + float(milliseconds) / 1000 * rate);
    HoldFish();
}

void cltEventContentsFishManagerClient::HoldFish() const
{
    const cltCharClient* const fish = FindFigure();
    NCharManager* const models = GetWorldManager(kFieldWorld) ? &GetWorldManager(kFieldWorld)->GetChars() : nullptr;
    if (!fish || !models)
        return;
    // Only z is replaced; x and y stay as the model has them.
    NiPoint3 place = models->GetCharPosition(fish->GetChar3DKey());
    place.z = shownHeight;
    models->SetCharPosition(fish->GetChar3DKey(), place);
}
