/*
 * Runs the client's side of the training dungeon: the offer, the rounds with their points, the
 * final result and the screen around them. StartRound and ClearRound switch between fighting and
 * resting, and End or Close finishes the run. State changes go through Enter, which merely notes
 * that a banner is due; Action, called from frame to frame, plays it, draws the countdown and
 * notices when the player has left. The menus are hidden for the length of a run and come back
 * through Close.
 */
#include "game/dungeon/cltMaxlev_IndunManagerClient.h"

#include "dialogs/dungeon/TrainingBoards.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFMaxLevelIndunMissionLineDlg.h"
#include "dialogs/event/CFMaxlevIndunShop.h"
#include "dialogs/event/CFTrainingLevelDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/world/MapRecord.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "present/ScreenAnimation.h"
#include "present/cltTextMotion.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <array>
#include <iterator>
#include <utility>

// --- Before the run --------------------------------------------------------------------------------------------------

void cltMaxlev_IndunManagerClient::Offer(const TrainingOffer& offer)
{
    // While the offer stands, the counter dialog shows it. Once it is over, the shop and the offer
    // are closed before the server is told that the round may start.
    if (!offer.isOver)
    {
        if (auto* const counter = pclClient->GetOrOpenDialog<CFGMEventKillCountDlg>())
            counter->OfferTraining(true);
        return;
    }
    constexpr int32_t ready = 0;
    pclClient->CloseDialog(CFMaxlevIndunShop::kId);
    if (auto* const counter = pclClient->GetDialog<CFGMEventKillCountDlg>())
        counter->CloseOffer();
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_MAXLEV_INDUN_ROUNDSTART, sizeof ready, &ready));
}

// --- Rounds ----------------------------------------------------------------------------------------------------------

void cltMaxlev_IndunManagerClient::Enter(State next)
{
    state = next;
    // The banner is not played here, because the player may be in a battle; Action waits until he
    // is out. kNowhere has no banner.
    bannerWaits = next != kNowhere;
    if (!IsRunning())
        pclClient->GetTextMotion().ClearTimeLine();
}

void cltMaxlev_IndunManagerClient::StartRound(const TrainingRoundStart& news)
{
    // This must be asked before Enter(kFights), which changes the state. A later round also starts
    // afresh if no run is known here. Otherwise points and start are kept, since a single clock
    // covers all rounds.
    if (news.isFirst || !IsRunning())
    {
        rounds = {};
        prize.Init();
        prizePoints = 0;
        start = pclClient->GetClock();
        // No second equals -1, so the first number of the countdown is not mistaken for one
        // already shown.
        shownSeconds = -1;
        HideMenus();
    }
    round = news.round;
    Enter(kFights);
    // The board of the round before, opened by ClearRound, would otherwise stay over the new
    // fight.
    pclClient->CloseDialog(cltMaxLevIndunDlg::kId);
    if (auto* const counter = pclClient->GetOrOpenDialog<CFGMEventKillCountDlg>())
        counter->ShowTraining(start);
    if (auto* const level = pclClient->GetOrOpenDialog<CFTrainingLevelDlg>())
    {
        level->SetLevel(round);
        level->Show();
        level->Reposition();
    }
}

void cltMaxlev_IndunManagerClient::SetScore(const TrainingScore& score)
{
    if (auto* const counter = IsRunning() ? pclClient->GetDialog<CFGMEventKillCountDlg>() : nullptr)
        counter->SetTotalKillCount(score.points);
}

void cltMaxlev_IndunManagerClient::ClearRound(const TrainingRoundClear& news)
{
    if (!IsRunning())
        return;
    Enter(kRests);
    int32_t missionPoints = 0;
    // Guards the index: a round number that GetRound doesn't accept is still shown on the board,
    // but nothing is stored for it.
    if (GetRound(news.round))
    {
        Round& cleared = rounds[size_t(news.round)];
        cleared.reward = news.reward;
        cleared.points = news.points;
        cleared.monsterPoints = news.monsterPoints;
        // The news doesn't carry the mission points. AddMissionPoints has gathered them during the
        // round, so they are handed to the board separately.
        missionPoints = cleared.missionPoints;
    }
    if (auto* const board = pclClient->GetOrOpenDialog<cltMaxLevIndunDlg>())
        board->ShowRound(news, missionPoints);
}

void cltMaxlev_IndunManagerClient::AddMissionPoints(const TrainingMissionPoints& news)
{
    constexpr int32_t missionDone = 3111, thoseWereAll = 3120;
    // The count comes with the message and first() needs it to lie within the array; a count of -1
    // becomes 0.
    const auto count = size_t(std::clamp(news.count, 0, TrainingMissions::kMissions));
    for (const TrainingMissionPoints::Done& done : std::span(news.done).first(count))
    {
        if (GetRound(news.round))
            rounds[size_t(news.round)].missionPoints += done.points;
        // A mission that can't be put into words gets no line, yet its points have been added
        // above.
        if (const std::u16string name = FormatMissionText(done.mission, done.target); !name.empty())
            AddNews(NotifyText(missionDone).With(u"MissionName", name, u"$BonusPoint", done.points));
    }
    if (count > 0)
        AddNews(NotifyText(thoseWereAll));
}

// --- Its end ---------------------------------------------------------------------------------------------------------

void cltMaxlev_IndunManagerClient::End(const TrainingResult& result)
{
    prize = result.reward;
    prizePoints = result.points;
    Close(); // the news that the time is over may have done so before
    // Close has set a running state to kNowhere, so the final state is entered after it and its
    // banner becomes due. Any end other than cleared or time over counts as given up.
    Enter(result.end == kTrainingCleared ? kCleared : result.end == kTrainingTimeOver ? kTimeOver : kGivenUp);
}

// May be called more than once for the same run. Menus come back the first time, and the check of
// IsRunning leaves a final state and its waiting banner alone.
void cltMaxlev_IndunManagerClient::Close()
{
    for (const WindowId dialog : { CFMaxLevelIndunMissionLineDlg::kId, CFMaxlevIndunShop::kId, cltMaxLevIndunDlg::kId })
        pclClient->CloseDialog(dialog);
    for (const WindowId dialog : { CFGMEventKillCountDlg::kId, CFTrainingLevelDlg::kId })
        pclClient->CloseDialog(dialog); // the next event finds them as at first
    RestoreMenus();
    if (IsRunning())
        Enter(kNowhere);
}

// --- From frame to frame ---------------------------------------------------------------------------------------------

void cltMaxlev_IndunManagerClient::Action()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || !pclClient->IsInGame())
        return;
    // Stands before the check of IsRunning, because the banners for the end of a run are due when
    // it no longer runs.
    if (bannerWaits && !self->IsInBattle())
        ShowBanner();
    // True for one frame, when the map changes from a training map to another. wasThere is renewed
    // in every frame in the game, even without a run, so an old value can't end the next run. Not
    // having arrived yet doesn't count as leaving.
    const bool isThere = pclLogic->GetMapManager().GetAccessKind(self->GetMapIndex()) == kAccessMaxLevel,
               hasLeft = std::exchange(wasThere, isThere) && !isThere;
    if (!IsRunning())
        return;
    if (hasLeft) // through a gate, or a friend has called him; nobody need say that his run is over
        return Close();
    ShowCountdown();
    for (const WindowId dialog :
        { CFGMEventKillCountDlg::kId, CFTrainingLevelDlg::kId }) // a battle's clock stands there
        pclClient->SetDialogVisible(dialog, !self->IsInBattle());
}

void cltMaxlev_IndunManagerClient::ShowBanner()
{
    // Indexed by state, so the order must be that of State. The null belongs to kNowhere, for
    // which Enter never leaves a banner waiting.
    static constexpr const char16_t* banners[] = { nullptr, u"TRAINING_ROUNDSTART", u"TRAINING_ROUNDCLEAR",
        u"TRAINING_ALLCLEAR", u"TRAINING_ROUNDRETIRE", u"TRAINING_TIMEOVER" };
    bannerWaits = false;
    PlayOnScreen(banners[state]);
}

void cltMaxlev_IndunManagerClient::ShowCountdown()
{
    constexpr int32_t second = 1000, shown = 10;
    constexpr int16_t tick = 104;
    // Signed and wide, so that it can fall below zero once the time is up. Whole seconds are
    // rounded down: 3500 ms left gives 3.
    const int64_t left = int64_t(kRunMs) - (pclClient->GetClock() - start);
    const auto seconds = int32_t(std::max<int64_t>(left, 0) / second);
    constexpr int32_t closingText = 2713, lastMinutes = 5, minute = 60, hour = 3600;
    // In the last five minutes the line shows the time left: 299 seconds become 0 hours, 4 minutes
    // and 59 seconds.
    if (left < 0) // the server has yet to say so
        pclClient->GetTextMotion().ClearTimeLine();
    else if (seconds <= lastMinutes * minute)
        pclClient->GetTextMotion().SetTimeLine(
            InterfaceText(closingText)
                .With(u"$hour", seconds / hour, u"$min", seconds / minute % 60, u"$sec", seconds % minute)
                .c_str());
    // The order counts: above ten seconds nothing is noted, and from ten down the exchange lets a
    // number through once, however many frames its second lasts. Zero is noted but neither shown
    // nor sounded.
    if (seconds > shown || std::exchange(shownSeconds, seconds) == seconds || seconds < 1)
        return;
    PlayOnScreen(u"TEXTANI_BF_NUM_00", seconds);
    pclClient->QueueEffectSound(tick);
}

// --- Nothing else is to be done meanwhile ----------------------------------------------------------------------------

void cltMaxlev_IndunManagerClient::HideMenus()
{
    // If the menus are hidden already, a new first round leaves them as they are.
    if (std::exchange(menusHidden, true))
        return;
    pclClient->GetDUIManager().EndOf(Moment::TopDungeon);
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->ShowOfferedOnly(MenuMode::TopDungeon,
            { kBootyButton, kFriendsButton, kLettersButton, kServerFightButton, kTeamLeagueButton });
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->ShowOfferedOnly(MenuMode::TopDungeon,
            { kLeftPartyButton, kLeftRaidStatusButton, kLeftBattlefieldButton, kLeftRiderButton, kLeftMapBuffButton });
}

void cltMaxlev_IndunManagerClient::RestoreMenus()
{
    // Undoes HideMenus and nothing else, so Close can call this even when no run had begun.
    if (!std::exchange(menusHidden, false))
        return;
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RestoreButtons(MenuMode::TopDungeon);
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RestoreButtons(MenuMode::TopDungeon);
}

// --- Missions --------------------------------------------------------------------------------------------------------

static std::u16string MagicName(int32_t magic)
{
    // Names are kept by skill, so the magic's number is first turned into a skill index.
    const cltSkillManager& skills = pclClient->GetSkillManager();
    return skills.GetSkillName(skills.FindSkillIndexByMagic(magic));
}

std::u16string cltMaxlev_IndunManagerClient::FormatMissionText(const TrainingMission& mission, int32_t number)
{
    // An empty subject name gives an empty text instead of a sentence with a gap, and
    // AddMissionPoints takes that as the sign to show no line.
    const auto about = [&](int32_t text, const char16_t* place, const std::u16string& subject)
    { return subject.empty() ? subject : InterfaceText(text).With(place, subject, u"$NUM", number); };
    switch (mission.kind)
    {
        case TrainingMission::kKill: return about(5730, u"MONName", KindName(mission.monster));
        case TrainingMission::kKillOther: return about(5731, u"MONName", KindName(mission.otherMonster));
        case TrainingMission::kCastMagic:
            // A negative subject means no particular magic, so this text has a number but no name.
            if (mission.subject < 0)
                return InterfaceText(5758).With(u"$NUM", number);
            return about(5749, u"MagicName", MagicName(mission.subject));
        case TrainingMission::kUseItem: return about(5748, u"ItemName", ItemName({ mission.subject }));
        case TrainingMission::kWearItem: return about(5752, u"ItemName", ItemName({ mission.subject }));
        case TrainingMission::kBringMonster: return about(5745, u"MONName", KindName(mission.subject));
        default: return {};
    }
}
