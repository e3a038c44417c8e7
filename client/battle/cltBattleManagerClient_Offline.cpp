// A battle behind the login, while nobody plays and no picture stands there: two bands of monsters, and their turns.
#include "core/Random.h"
#include "core/WindowIds.h"
#include "game/battle/BattleTexts.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBattleMapTypeIndex.h"
#include "game/battle/cltBulletManager.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/records/Battle.h"
#include "present/CNLoading.h"
#include "present/NScreenTextureDraw.h"

#include <optional>
#include <utility>

// Sets up a battle in room 0 between two bands of randomly chosen monsters and plays both sides.
// StartOffline creates one character for each band, with ids just above those of the players, and
// fills its squad; SimulateTurn then passes the turn, raises the fallen and lets members act
// through SimulateMagic or SimulateAttack. The offline record holds what they share: whether a
// battle runs, when the turn began and when each place last acted. EndOffline takes down room and
// characters, also when the start fails halfway.
static constexpr int32_t kFirstBand = cltCharManager::kPlayers + 1, kBands = 2;

// Collects the kinds that are available, are monsters and can attack, without bosses. StartOffline
// refuses to begin if none is found.
static std::vector<int32_t> FindWildKinds()
{
    std::vector<int32_t> kinds;
    for (int32_t kind = 1; kind <= cltKindInfoSet::kMaxKind; kind++)
        if (const cltKindInfo* const info = FindKindInfo(kind);
            info && info->IsAvailable() && info->HasAtbFlag(KindFlag::MONSTER) && info->HasAtbFlag(KindFlag::ATTACK) &&
            !info->HasAtbFlag(KindFlag::BOSS))
            kinds.push_back(kind);
    return kinds;
}

// Turns an empty squad place into a fighting monster of the given kind. The kind must exist, as
// those from FindWildKinds do.
static void FillMember(cltSolInfo& member, int32_t kind, int32_t place)
{
    const cltKindInfo& info = *FindKindInfo(kind);
    if (!member.HasCharItem())
        member.CreateSolItemInfo(); // without it a member has no values
    member.SetKind(kind);
    member.SetLevel(std::max<int16_t>(info.GetLevel(), 1));
    member.SetPositionByte(uint8_t(place));
    // Magic without a skill leaves its slot as it was. The level is held between 1 and 255 to fit
    // its byte: 0 becomes 1 and 300 becomes 255.
    for (int32_t i = 0; i < 5; i++)
        if (const SkillId skill = FindSkillOfMagic(info.GetMagic(i)))
            *member.GetSkill(i) = { skill, uint8_t(std::clamp(info.GetMagicValue(i), 1, 255)), 1 };
    // Last, so that healing works from the final kind, level and skills.
    member.Heal();
}

// For whom the game is meant, once an hour.
static void ShowOfflineBattleOverlay(uint32_t milliseconds)
{
    constexpr int32_t kNotice = 9, kTestNotice = 10;
    constexpr uint32_t kHour = 3'600'000;
    // Outlives the single battle, so a new one within the hour does not show the notice again;
    // empty at first, it lets the very first call through.
    static std::optional<uint32_t> lastShown;
    const uint32_t now = pclLogic->GetClock();
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    // The unsigned difference stays right when the clock wraps: from 4294967000 to 704 it gives
    // 1000.
    if (lastShown && now - *lastShown < kHour)
        return;
    lastShown = now;
    const int32_t picture = pclLogic->GetPatchFlag() ? kTestNotice : kNotice;
    pictures.ShowAt(picture, true, 0, 0, 1, kScreenTimed, false, false);
    pictures.SetTimer(picture, milliseconds);
}

// The badge of an internet café.
static void ShowTopRightOverlay(int32_t grade)
{
    constexpr int32_t kOrdinary = 58, kGold = 59;
    // Below 1 there is no badge; 1 gives the ordinary one and anything higher the gold one.
    if (grade < 1)
        return;
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    const int32_t picture = grade == 1 ? kOrdinary : kGold;
    int32_t width = 0, height = 0;
    // The width is needed to set the picture against the right edge: 100 wide on a screen of 1024,
    // it starts at 924.
    pictures.GetImageSize(picture, &width, &height);
    pictures.ShowAt(picture, true, 0, 0, 1, kScreenStill, false, false);
    pictures.SetScreenRect(picture, pclClient->GetScreenWidth() - width, 0, width, height, false, 0);
}

bool cltBattleManagerClient::StartOffline()
{
    constexpr int32_t kMembers = 5;
    const int32_t mapType = GetBattleMapTypes().PickRandom();
    const std::vector<int32_t> kinds = FindWildKinds();
    // Up to here nothing has been changed, so refusing needs no cleaning up.
    if (state != kNoBattle || kinds.empty() || GetBattleMapTypes().GetFolder(mapType).empty())
        return false;
    cltBattleRoomInfo& room = *GetRoom(0);
    room.Init(0, cltBattleRoomSettings());
    room.map.mapType = int16_t(mapType);
    // Must come before the bands are made, because EndOffline does nothing unless running is set
    // and the failure below relies on it. It also resets the rest of the record for the new
    // battle.
    offline = { .running = true };
    for (int32_t band = 0; band < kBands; band++)
    {
        const CharId charId{ kFirstBand + band };
        cltCharManager& characters = pclLogic->GetCharManager();
        const CharSlot slot = characters.FindFreeSlot();
        cltPersonInfoChild* const person = FindPerson(slot);
        // Drawn anew for the character and for each member, so a band may mix kinds or repeat one.
        const auto pick = [&] { return kinds[size_t(RandomBelow(int32_t(kinds.size())))]; };
        // Either failure takes down what the earlier band has already set up.
        if (!person || !pclClient->AddCharacter(slot, { .unique = charId }, pick()))
        {
            EndOffline();
            return false;
        }
        if (!characters.IsCharSlotUsed(slot)) // here is no map on which they could stand
            characters.AddChar(*characters.GetChar(slot));
        person->Reset();
        for (int32_t place = 0; place < kMembers; place++)
            FillMember(*person->GetSol(place), pick(), place);
        AddBattleChar(0, { charId, {} }, band, band);
    }
    room.SetActive(true);
    // Team 0 begins, with turn number 0.
    room.SetTurnState(0, 0, pclLogic->GetClock());
    pclClient->GetLoading().RequestPreserve(); // while the field comes
    state = kAnnounced;
    return true;
}

void cltBattleManagerClient::EndOffline()
{
    // Clears the flag and tests its old value in one step, so a second call does nothing.
    if (!std::exchange(offline.running, false))
        return;
    // The room ends while its two characters still exist; only then are they deleted.
    EndBattleRoom(0);
    for (int32_t band = 0; band < kBands; band++)
        pclLogic->GetCharManager().DeleteChar(pclLogic->GetCharManager().GetSlotById({ kFirstBand + band }));
}

static void Revive(cltSolInfo& member)
{
    constexpr int32_t kChance = 3; // one in so many, each frame
    if (RandomBelow(kChance) == 0)
        member.Heal();
}

// Runs one step of the battle: notices first, then the change of turn when it is due, then the
// members of the team on turn.
void cltBattleManagerClient::SimulateTurn()
{
    constexpr uint32_t kTurn = 15'000, kBreath = 3000, kPause = 1000; // milliseconds
    constexpr uint32_t kNotice = 5000;
    cltBattleRoomInfo& room = *GetRoom(0);
    const uint32_t now = pclLogic->GetClock();
    // Shows the badge once for each battle, since StartOffline resets the record.
    if (!std::exchange(offline.isSeen, true))
        ShowTopRightOverlay(pclClient->GetPCRoomGrade());
    ShowOfflineBattleOverlay(kNotice);
    for (int32_t team = 0; team < cltBattleRoomInfo::kTeams; team++)
        room.SetMagicTarget(team, true);
    // A turn lasts over 15 seconds, and longer while a bullet has yet to hit, so no shot lands in
    // the next team's turn.
    if (now - offline.turnStart > kTurn && !pclLogic->GetBulletManager().HasUnhitBullet())
    {
        offline.turnStart = now;
        // What is still queued takes effect before the statuses are worked out and the turn passes
        // on.
        actions.ApplyAll();
        room.ProcessTurnStatuses();
        room.SetTurnState((room.GetTurnTeam() + 1) % cltBattleRoomInfo::kTeams, room.GetTurnNumber() + 1, now);
        // Clears the mark of having acted for every squad member on both sides, or nobody could
        // act a second time.
        for (int32_t place = 0; place < cltBattleRoomInfo::kParticipants; place++)
            if (cltPersonInfoChild* const person = FindPersonById(room.GetParticipantId(place)))
                for (int32_t slot = 0; slot < cltPersonInfo::kSquad; slot++)
                    person->SetSolStatusByte(slot, 0);
    }
    // Nobody acts in the first 3 seconds of a turn or while the credits are open, though turns go
    // on changing behind them.
    if (now - offline.turnStart < kBreath || pclClient->GetDialog(kCreditsWindow))
        return;
    // Places alternate between the teams: team 0 has 0, 2, 4 and so on, team 1 has 1, 3, 5.
    for (int32_t place = room.GetTurnTeam(); place < cltBattleRoomInfo::kParticipants; place += 2)
    {
        const CharId charId = room.GetParticipantId(place);
        cltPersonInfoChild* const person = FindPersonById(charId);
        for (int32_t slot = 0; person && slot < cltPersonInfo::kSquad; slot++)
        {
            cltSolInfo& member = *person->GetSol(slot);
            if (!member.IsUsed())
                continue;
            // The fallen only get their chance to rise; the living act if they have not done so
            // this turn and their band has paused for a second.
            if (member.GetLife() < 1)
                Revive(member);
            else if (person->GetSolStatusByte(slot) == 0 && now - offline.lastActions[size_t(place)] >= kPause)
            {
                // Set before acting, so the next member of the same band finds a pause of 0 and
                // waits: one action a call for each place.
                offline.lastActions[size_t(place)] = now;
                // Half the time a plain attack comes at once; otherwise magic is tried, and the
                // attack steps in if it fails.
                if (RandomBelow(2) || !SimulateMagic(charId, slot))
                    SimulateAttack(charId, slot);
            }
        }
    }
}

// Returns false when the member has no magic switched on, no target is found or the order is
// refused, which sends SimulateTurn on to the attack.
bool cltBattleManagerClient::SimulateMagic(CharId charId, int32_t slot)
{
    cltBattleRoomInfo& room = *GetRoom(0);
    const cltSolInfo& member = *FindPersonById(charId)->GetSol(slot);
    std::vector<int32_t> magics;
    for (int32_t i = 0; i < 5; i++)
        if (const SkillRecord* const skill = FindSkillRecord(member.GetSkill(i)->skill);
            skill && skill->GetMagic() > 0 && member.GetSkill(i)->useInBattle)
            magics.push_back(skill->GetMagic());
    if (magics.empty())
        return false;
    const int32_t magic = magics[size_t(RandomBelow(int32_t(magics.size())))];
    CharId target;
    int32_t targetSlot = 0;
    // The search fills in target and slot, so it must stand before Decide_Magic, which is skipped
    // if nobody is found.
    return room.FindRandomMagicTargetChar(magic, charId, slot, target, targetSlot) &&
           Decide_Magic(charId, slot, target, targetSlot, pclLogic->GetOrderManager().FindOrderIndex(magic),
               { MakeBattleSequenceId(room.FindParticipant(charId)), 0, 0 });
}

// Makes up the records of one attack and feeds them to the methods that show it: the attacker's
// life, the blow, then the order itself.
void cltBattleManagerClient::SimulateAttack(CharId charId, int32_t slot)
{
    constexpr int32_t kKeys = 10'000, kStrongest = 10;
    constexpr size_t kLifeAfterwards = 4, kFlags = 4;
    cltBattleRoomInfo& room = *GetRoom(0);
    const int32_t place = room.PickRandomParticipant(room.GetTurnTeam(), false);
    const int32_t targetSlot = place < 0 ? -1 : room.PickRandomAttackableSol(charId, slot, place);
    // Covers both a missing opponent and one without an attackable member. The member is not yet
    // marked as having acted, so he may try again this turn.
    if (targetSlot < 0)
        return;
    const CharId target = room.GetParticipantId(place);
    // One key from 1 to 10000 goes into both records and the order, which ties them together.
    const ActionKey key{ 1 + RandomBelow(kKeys), 0, 0 };
    FindPersonById(charId)->SetSolStatusByte(slot, 1);

    cltBattleActionInfo own{ charId, int16_t(slot), key, kLifeChange, {} };
    // Counts changes that are still pending, so the value fits the moment they have been applied:
    // life 50 with -20 pending gives 30.
    SetActionValue(
        own, kLifeAfterwards, FindPersonById(charId)->GetSol(slot)->GetLife() + SumPendingLifeChange(charId, slot));
    OnBattleCharInfo(own);
    cltBattleActionInfo hit{ target, int16_t(targetSlot), key, kHit, {} };
    // Draws 0 to 9, as the upper bound is left out; every simulated hit is also flagged critical.
    SetActionValue(hit, 0, RandomBelow(kStrongest));
    SetActionValue(hit, kFlags, int16_t(kHitCritical));
    OnBattleCharInfo(hit);
    CarryOutOrder({ .kind = kBattleAttack,
        .charId = charId,
        .sol = int16_t(slot),
        .targetChar = target,
        .targetSol = int16_t(targetSlot),
        .key = { key.number, key.a, key.b } });
}
