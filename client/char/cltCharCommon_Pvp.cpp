// May the own character attack another player? The cursor shows it, and the chat offers a challenge.
#include "dialogs/community/CFPartyDlg.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/PvpRules.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NationTable.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapManager.h"
#include "net/records/ServerInfo.h"

#include <cstdlib>

namespace
{
    // The numbers carry meaning: CanAttackTarget takes 1 to 3 as permission, so a new refusal has
    // to lie outside that range. 0 is left out because CheckMap and CheckState use it for "no
    // objection".
    enum Answer : int32_t
    {
        kAllowed = 1,
        kEnemyGuild = 2,
        kByWill = 3,
        kNobodyThere = 5,
        kSwitchedOff = 7,
        kTargetTooLow = 8,
        kOwnTooLow = 9,
        kAttackerBelowLimit = 10,
        kTargetBelowLimit = 11,
        kNotAtWar = 12,
        kInVillage = 13,
        kRestrictedMap = 14,
        kArenaMap = 15,
        kInBattle = 16,
        kRestrictedState = 17,
        kTooFar = 18,
        kWillTooLow = 19,
        kSameParty = 20,
        kPeacefulMap = 21,
        kLeadsOthers = 22,
        kNothingToLose = 23,
        kHiddenState = 26,
        kEnough = 27, // the target was not asked for
    };

    // 0 where players may fight.
    int32_t CheckMap(int32_t map)
    {
        const cltMapManager& maps = pclLogic->GetMapManager();
        // The village is asked first, so a map that is both in a village and restricted answers
        // 13, not 14.
        if (pclLogic->GetVillageManager().GetVillageByte(maps.GetMapVillage(map)) == 1)
            return kInVillage;
        return maps.IsRestrictedMap(map) ? kRestrictedMap : maps.IsColosseumMap(map) ? kArenaMap : 0;
    }

    int32_t CheckState(const cltCharCommon& character)
    {
        // A restricted state outranks a battle: a character with both gets 17, not 16.
        return character.IsInRestrictedState() || character.GetStatus().Test(cltCharStatus::LeftAlone)
                   ? kRestrictedState
               : character.IsInBattle() ? kInBattle
                                        : 0;
    }

    // The own party's window knows all its members, also those whom the server has told nothing of.
    bool IsInPartyWith(const cltCharCommon& self, const cltCharCommon& other)
    {
        // The window describes the own player's party, so it is asked only when `self` stands in
        // the own slot. Others are compared by party id.
        const CFPartyDlg* const party = self.GetSlot() == kOwnSlot ? pclClient->GetDialog<CFPartyDlg>() : nullptr;
        // Ids count only above 0; otherwise two characters that both carry 0 would pass as
        // comrades.
        return (party && party->IsPartyMember(other.GetCharUnique())) ||
               (self.GetPartyId() > 0 && other.GetPartyId() == self.GetPartyId());
    }

    // Looks through the active characters for an NPC id that the own party window lists. Without a
    // window or a party the loop ends before its first turn and the answer is false.
    bool LeadsTownspeople()
    {
        const CFPartyDlg* const party = pclClient->GetDialog<CFPartyDlg>();
        const cltCharManager& characters = pclLogic->GetCharManager();
        for (int32_t i = 0; party && party->IsInParty() && i < characters.GetActiveCount(); i++)
        {
            const CharId unique = characters.GetUserChar(characters.GetActiveSlot(i))->GetCharUnique();
            if (cltCharManager::IsNpc(unique) && party->IsPartyMember(unique))
                return true;
        }
        return false;
    }
}

// Whom one may run up to and strike on the road.
bool cltCharCommon::CanAttackTarget(CharSlot targetSlot)
{
    constexpr int32_t kFirstAllowed = 1, kLastAllowed = 3, kFirstDecoration = 22'000;
    constexpr auto kFightsAnybody = CharFlag(0x200000000); // who else does
    // Stays null for the attacker's own slot and for a slot that is free, dying or dead, so the
    // next test refuses all of these at once.
    const cltCharClient* const target =
        targetSlot != slot && owner->IsCharActive(targetSlot) ? owner->GetChar(targetSlot) : nullptr;
    // These refusals stand before every special case below, so neither a battleground nor a guild
    // war lifts them: a party member cannot be struck there either.
    if (!target || target->GetMapIndex() != GetMapIndex() || target->IsInBattle() ||
        target->GetCurrentOrder().kind == OrderKind::Die || target->GetCurrentOrder().kind == OrderKind::Dead ||
        target->GetCharUnique().value >= kFirstDecoration || !HasKindFlag(KindFlag::ATTACK) ||
        !target->HasKindFlag(KindFlag::ATTACK) || status.Test(CharState::Weakened) || IsInPartyWith(*this, *target))
        return false;
    // With both on the battleground its hostility alone decides, and the PvP rules on maps and
    // levels are not asked.
    if (status.Test(cltCharStatus::Battleground) && target->GetStatus().Test(cltCharStatus::Battleground))
        return pclClient->GetBattleGround().IsHostile(GetCharUnique().value, target->GetCharUnique().value);
    // Ids above kPlayers leave here with a final answer, so only players reach the war and PvP
    // rules below.
    if (target->GetCharUnique().value > cltCharManager::kPlayers)
        return target->HasKindFlag(KindFlag::MONSTER);
    const auto faces = [](const cltCharStatus& one, const cltCharStatus& other)
    { return one.Test(cltCharStatus::GuildFightEast) && other.Test(cltCharStatus::GuildFightWest); };
    // `faces` tests one direction, East against West, so it is called twice with the sides
    // swapped. Two fighters of the same side do not match.
    if (pclClient->GetGuildWar() && (faces(status, target->GetStatus()) || faces(target->GetStatus(), status)))
        return true;
    if (IsAtWarWith(*target) || (status.Test(kFightsAnybody) && target->GetStatus().Test(kFightsAnybody)))
        return true;
    // The war cases above have already returned, so this full check decides for the rest. For
    // example 2 (kEnemyGuild) gives true, while 12 (kNotAtWar) gives false.
    const int32_t answer = CheckPvpTarget(target->GetCharUnique(), true);
    return answer >= kFirstAllowed && answer <= kLastAllowed;
}

// Returns the first objection it meets, so the order of the tests decides which reason is given.
// The attacker's side comes first and needs no target; with `full` false the method stops after
// it, and `targetUnique` is never looked at.
int32_t cltCharCommon::CheckPvpTarget(CharId targetUnique, bool full)
{
    constexpr int32_t kFarthest = 20, kWillType = 2;
    if (!pclClient->HasServerAttribute(kServerPlayerKilling))
        return kSwitchedOff;
    if (!person || !person->GetMaster().IsUsed())
        return kNobodyThere;
    if (const int32_t refused = CheckMap(GetMapIndex()))
        return refused;
    if (const int32_t refused = CheckState(*this))
        return refused;
    if (pclLogic->GetMapManager().IsSpecialMap(GetMapIndex()))
        return kPeacefulMap;
    if (LeadsTownspeople())
        return kLeadsOthers;
    // 27 lies outside 1 to 3, so this early answer must not be read as permission to strike.
    if (!full)
        return kEnough;

    const cltCharClient* const target = FindCharacterById(targetUnique);
    // A hidden game master gets the same answer as an absent target, so the answer does not tell
    // that he is there.
    if (!target || !target->GetPersonInfo() || !target->GetPersonInfo()->GetMaster().IsUsed() ||
        target->IsHiddenGameMaster())
        return kNobodyThere;
    if (const int32_t refused = CheckMap(target->GetMapIndex()))
        return refused;
    if (const int32_t refused = CheckState(*target))
        return refused;
    if (target->GetStatus().Test(CharState::Untouchable))
        return kHiddenState;
    if (GetTileDistance(target) > kFarthest)
        return kTooFar;
    if (IsInPartyWith(*this, *target))
        return kSameParty;

    const PvpRules& rules = owner->GetPvpRules();
    const bool fights = status.Test(cltCharStatus::Chief | cltCharStatus::SecondChief);
    const NationTable& nations = pclClient->GetNationTable();
    // War between the guilds adds its own level limits for both sides. Before the war starts the
    // answer is 2 at once; afterwards an attacker with `fights` goes on to the rules below, and
    // others get 12.
    if (nations.IsAtWar(GetGuildKey(), target->GetGuildKey()))
    {
        if (GetLevel() < rules.levels[PvpRules::EnemyGuild])
            return kOwnTooLow;
        if (target->GetLevel() < rules.levels[PvpRules::EnemyGuild])
            return kTargetTooLow;
        if (nations.IsBeforeWar())
            return kEnemyGuild;
        if (!fights)
            return kNotAtWar;
    }
    if (!fights || IsSwitchedOff(LIMIT_KING_PK))
        return GetLevel() < rules.levels[PvpRules::Peaceful] ? kTargetTooLow : kAllowed;
    // Reached only with `fights` set and LIMIT_KING_PK not switched off. The target's level is
    // judged before the attacker's, so if both are too low the answer is 11.
    if (target->GetLevel() < rules.levels[PvpRules::Target])
        return kTargetBelowLimit;
    if (GetLevel() < rules.levels[PvpRules::Attacker])
        return kAttackerBelowLimit;
    if (!HasElapsedPercent(GetTypeValue(kWillType)))
        return kWillTooLow;
    // The counter is the attacker's own, not the target's: at 0 the answer is 23, from 1 on it is
    // 3, which CanAttackTarget accepts.
    return person->GetPointCounter(cltPersonInfo::PowerBattle) < 1 ? kNothingToLose : kByWill;
}
