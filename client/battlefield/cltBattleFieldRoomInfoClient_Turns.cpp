// Turn after turn, the clocks of the battlefield, and how it ends.
#include "base/NProfiler.h"
#include "core/WindowIds.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldEntryDlg.h"
#include "dialogs/battlefield/CFBattleFieldPopUpDlg.h"
#include "dialogs/battlefield/CFBattleFieldTimerDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/BFFireMap.h"
#include "game/battlefield/BFWorkshop.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFOBJUnitClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "present/cltTextAniManager.h"

#include <bit>

// A start of 0 means that the clock isn't running and gives 0. The time passed is cut to the limit
// before it is subtracted, so the unsigned result can't wrap: with a limit of 60000 and a start of
// 1000, clock 21000 gives 40000 and clock 70000 gives 0.
static uint32_t TimeLeft(uint32_t limit, uint32_t start)
{
    return start ? limit - std::min(limit, pclLogic->GetClock() - start) : 0;
}

uint32_t cltBattleFieldRoomInfoClient::GetRemainingCountdown() const { return TimeLeft(countdown, countdownStart); }
uint32_t cltBattleFieldRoomInfoClient::GetRemainingRoomTime() const { return TimeLeft(roomTime, roomTimeStart); }

// Stops the opposite banner first if it is still playing, so that the two don't overlap. A name
// without an animation, a negative index, is skipped, but the sound is queued all the same.
void cltBattleFieldRoomInfoClient::PlayBanner(const char16_t* name, const char16_t* instead, int32_t sound) const
{
    cltTextAniManager& banners = pclClient->GetTextAni();
    if (const int32_t other = cltTextAniManager::GetAniIndex(instead); other >= 0 && banners.IsPlaying(other))
        banners.PlayAni(other, false);
    if (const int32_t banner = cltTextAniManager::GetAniIndex(name); banner >= 0)
        banners.PlayAni(banner, true);
    pclClient->QueueEffectSound(int16_t(sound));
}

// --- Turns -----------------------------------------------------------------------------------------------------------

// Whoever is of that team may act again.
void cltBattleFieldRoomInfoClient::ReadyTeam(int32_t team)
{
    chars.ForEach(
        [&](cltBFCharCommon& one)
        {
            auto& character = static_cast<cltBFCharClient&>(one);
            // Without mayAct the whole team counts as done, even though it is their turn. Members
            // of other teams end up as kBFTurnOver as well, so one call settles everybody.
            const bool ready = character.GetTeam() == team && !character.IsDead() && mayAct;
            character.SetTurnState(ready ? kBFReady : kBFTurnOver);
            character.ShowCellMark(character.IsDead() ? cltBFCharClient::kNoMark
                                   : ready            ? cltBFCharClient::kActiveMark
                                                      : cltBFCharClient::kDoneMark);
        });
}

void cltBattleFieldRoomInfoClient::BeginTurn(const BFTurn& turn)
{
    PROFILE("cltBattleFieldRoomInfoClient::OperateTurnInfo");
    constexpr int32_t kAttackSound = 112, kDefenceSound = 130;
    const bool changes = turn.isNew || turn.team != turnTeam; // else it only tells how much time there is
    // Has to be worked out before turnNumber is overwritten. If the kept number is 3, a told 4 is
    // a new round for team 0 but not for the others; a told 3 is one for the others but not for
    // team 0.
    const bool isNewRound = ownTeam == 0 ? turn.number > turnNumber : turn.number <= turnNumber;
    // Asked while turnTeam still names the old turn, so that this turn is closed before the new
    // values come in.
    if (changes && chars.IsMyTurn())
        chars.EndMyTurn();
    turnTeam = turn.team;
    turnNumber = turn.number;
    turnStart = pclLogic->GetClock();
    mayAct = turn.mayAct;
    // Only the entries of the teams taking part are written; the rest of turnLimits stays as it
    // was.
    std::copy_n(turn.limits, GetTeamCount(), turnLimits.begin());
    chars.ApplyAllInfos(); // nothing of the last turn is left over
    if (turn.isNew)
        chars.ProcessDeadChars();
    if (changes)
        chars.OnTurn();
    // Passengers are counted once for each own turn; a message that only corrects the time must
    // not count them again.
    if (turn.isNew && chars.IsMyTurn())
        chars.ForEach([](cltBFCharCommon& character) { character.GetPassengers().CountTurn(); });
    // ReadyTeam reads mayAct, so it can only come after that was taken over from the message.
    if (turn.isNew)
        ReadyTeam(turnTeam);
    reportedObjects.clear();
    ForEachObject([](cltBFOBJUnit& object) { static_cast<cltBFOBJUnitClient&>(object).SetGateOpen(false); });
    if (!pclClient->IsObserver()) // he sees the whole field
        fires->RemoveUnseen(*cellMap, ownTeam);
    if (auto* const timer = pclClient->GetDialog<CFBattleFieldTimerDlg>())
        timer->Refresh();
    // A mere time message ends here, before banner, sound, selection and camera, so it doesn't
    // disturb a player in the middle of his move.
    if (!changes)
        return chars.MarkForRefresh();

    if (pclClient->IsObserver())
        if (auto* const menu = pclClient->GetOrOpenDialog<CFBattleFieldCommandMenuDlg>())
            menu->ShowObserver();
    // The observer falls in here too when it isn't his turn, but he keeps the menu that was just
    // set up for him.
    if (!chars.IsMyTurn())
    {
        chars.Deselect();
        if (auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>(); menu && !pclClient->IsObserver())
            menu->Hide();
        return PlayBanner(u"TEXTANI_BF_DEFENCETURN", u"TEXTANI_BF_ATTACKTURN", kDefenceSound);
    }
    if (isNewRound)
        workshop->OnOwnTurn();
    PlayBanner(u"TEXTANI_BF_ATTACKTURN", u"TEXTANI_BF_DEFENCETURN", kAttackSound);
    // The request goes out at each own turn that begins while autoBattle is set, not just once in
    // a battle.
    if (IsNormalBattle() && autoBattle && !pclClient->IsObserver())
        chars.SendServer_AutoBattleField(true);
    const cltBFCharClient* const chosen = chars.GetSelectedChar(); // in the first turn the hero
    // The character chosen before is kept if he can still act; otherwise the next one of the team
    // is taken. The camera moves only if one of the two selections worked, since the selected
    // character is used right away.
    if (chosen && chosen->CanActByState() ? chars.SelectTeamChar(chosen->GetCharId()) : chars.SelectNextTeamChar())
        chars.FocusCameraOnChar(chars.GetSelectedChar()->GetCharId());
}

// --- Clocks ----------------------------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::ShowCountdown()
{
    constexpr uint32_t kSecond = 1000, kFirstNumber = 10;
    constexpr int32_t kSound = 104;
    cltTextAniManager& banners = pclClient->GetTextAni();
    // Nothing is shown before the last ten seconds: 11000 ms give 11 and are too early, 10999 give
    // 10 and are shown. It also holds back while the opening animation plays.
    if (IsNormalBattle() || countdownStart == 0 || running || GetRemainingCountdown() == 0 ||
        GetRemainingCountdown() / kSecond > kFirstNumber || (beginAnimation >= 0 && banners.IsPlaying(beginAnimation)))
        return;
    // Counts on the number animations having consecutive indices from NUM_00 on: with 7400 ms left
    // it is the seventh after zero.
    const int32_t zero = cltTextAniManager::GetAniIndex(u"TEXTANI_BF_NUM_00"),
                  number = zero + int32_t(GetRemainingCountdown() / kSecond);
    // Called again within the same second, the number is unchanged and neither animation nor sound
    // starts anew.
    if (zero < 0 || number == countdownAnimation)
        return;
    if (countdownAnimation >= 0 && banners.IsPlaying(countdownAnimation))
        banners.PlayAni(countdownAnimation, false);
    banners.PlayAni(number, true);
    pclClient->QueueEffectSound(kSound);
    countdownAnimation = number;
}

static constexpr uint32_t kMinute = 60'000;
// In minutes. The place in this list is also the bit in warned, so both loops have to go through
// it in the same order.
static constexpr uint32_t kWarnings[] = { 50, 40, 30, 20, 10, 5, 3, 1 };

// Only what lies ahead is told.
void cltBattleFieldRoomInfoClient::ArmTimeWarnings()
{
    warned = 0;
    for (size_t i = 0; i < std::size(kWarnings); i++)
        if (GetRemainingRoomTime() / kMinute <= kWarnings[i])
            warned |= 1u << i;
}

void cltBattleFieldRoomInfoClient::WarnOfTime()
{
    if (def.kind >= bf::NormalBattle || !running || GetRemainingRoomTime() == 0)
        return;
    for (size_t i = 0; i < std::size(kWarnings); i++)
        if (const uint32_t bit = 1u << i; GetRemainingRoomTime() / kMinute == kWarnings[i] && !(warned & bit))
        {
            warned |= bit;
            const std::u16string name = Format(u"TEXTANI_TBS_%dMINUTE", kWarnings[i]);
            if (const int32_t banner = cltTextAniManager::GetAniIndex(name.c_str()); banner >= 0)
                pclClient->GetTextAni().PlayAni(banner, true);
        }
}

// Ages a copy by the time since the message came; the stored status stays as it was told. After
// 30000 ms a battleTime of 90000 reads 60000, and an applyTime of 20000 stops at 0. It is empty if
// nothing was told for that team.
std::optional<BFApplyInfo> cltBattleFieldRoomInfoClient::GetStatusNow(int32_t team) const
{
    const BFApplyInfo* const told = GetStatus(team);
    if (!told)
        return {};
    const uint32_t passed = pclLogic->GetClock() - statusClock[size_t(team)];
    BFApplyInfo now = *told;
    for (uint32_t* const time : { &now.applyTime, &now.battleTime })
        *time -= std::min(*time, passed);
    return now;
}

// --- The room --------------------------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::OnRoomStatus(const BFApplyInfo& info)
{
    // The team is used as an index into status and statusClock below, so one out of range is
    // dropped here.
    if (info.team >= GetTeamCount() || (pclClient->IsObserver() && info.room != roomId))
        return;
    status[info.team] = info;
    statusClock[info.team] = pclLogic->GetClock();
    countdown = info.applyTime;
    countdownStart = info.applyTime ? pclLogic->GetClock() : 0;
    // Compared before roomTime is overwritten. A shorter time leaves the marks alone, so no
    // warning is told twice; a longer one arms them again, once roomTimeStart is set, as
    // ArmTimeWarnings reads the time left.
    const bool longer = info.battleTime > roomTime; // than the one before said
    roomTime = info.battleTime;
    roomTimeStart = info.battleTime ? pclLogic->GetClock() : 0;
    running = info.running;
    if (longer)
        ArmTimeWarnings();

    const cltCharClient* const own = FindOwnChar();
    const bool over = info.state >= BFApplyInfo::kFirstOver && info.state <= BFApplyInfo::kLastOver;
    const bool inside = own && own->GetBattlefieldIndex() >= 0;
    auto* const menu = pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>();
    if (over || pclClient->IsObserver())
    {
        pclClient->CloseDialog(CFBattleFieldPopUpDlg::kId);
        if (menu)
            menu->SetMenuNotify(kLeftBattlefieldButton, false);
    }
    else if (auto* const popUp = pclClient->GetOrOpenDialog<CFBattleFieldPopUpDlg>())
    {
        popUp->SetApplyInfo(info);
        // Touches the button only when its state differs from what was told, so repeated messages
        // don't set it again.
        if (menu && menu->IsButtonShown(kLeftBattlefieldButton) != bool(info.blinks))
            menu->SetMenuNotify(kLeftBattlefieldButton, info.blinks);
    }
    if (inside && running && HasMapWindow() && !pclClient->IsObserver())
        ShowDialog(kFieldContributionWindow);
    if (auto* const entry = pclClient->GetDialog<CFBattleFieldEntryDlg>())
        entry->SetRoomInfo(info);
    if (auto* const timer = pclClient->GetDialog<CFBattleFieldTimerDlg>())
    {
        timer->SetApplyCountdown(info);
        timer->Refresh();
    }
}

void cltBattleFieldRoomInfoClient::OnBattleStart(const BFStart& start)
{
    // With countdownStart at 0 the remaining countdown is 0, and ShowCountdown shows no further
    // numbers.
    countdown = countdownStart = 0;
    running = true;
    roomTime = start.roomTime;
    roomTimeStart = pclLogic->GetClock();
    // One bit for each team that has started; ShowBattleResult uses it to leave those teams'
    // characters as they are.
    if (start.team < GetTeamCount())
        started |= 1u << start.team;
    warned = 0; // also the time that it has in all is told
}

void cltBattleFieldRoomInfoClient::ShowBattleResult(int32_t winner)
{
    constexpr int32_t kWonSounds[] = { 120, 127 }, kLostSounds[] = { 121, 128 };
    if (winner < 0 || winner >= GetTeamCount())
        return;
    constexpr int32_t kMissions = 2;
    const uint32_t stand = def.mode == kMissions ? started : 0; // teams that go on as they were
    chars.ForEach(
        [=](cltBFCharCommon& character)
        {
            // The range check comes first, as it keeps the shift within bounds. If only team 0 has
            // started, stand is 1: its characters are passed over, while those of team 1 play
            // their result.
            if (character.GetTeam() >= bf::kTeams || !(stand >> character.GetTeam() & 1))
                static_cast<cltBFCharClient&>(character).PlayResult(character.GetTeam() == winner);
        });
    // Here the observer sees the characters play their result, but gets neither banner nor sound.
    if (pclClient->IsObserver() && (def.kind == bf::HousingGuildHunter || (IsTeamLeague() && def.mode == 1)))
        return;
    const bool won = winner == ownTeam;
    // The first sound of the pair is left out in a normal battle; the second goes with the banner.
    const int32_t(&sounds)[2] = won ? kWonSounds : kLostSounds;
    if (!IsNormalBattle())
        pclClient->QueueEffectSound(int16_t(sounds[0]));
    PlayBanner(won ? u"TEXTANI_TBS_VICTORY" : u"TEXTANI_TBS_DEFEAT", u"TEXTANI_BF_ATTACKTURN", sounds[1]);
}
