/*
 * Carries one match through its states and keeps its objects, members and scores. Start,
 * StartFight and End each check the present state, so they work only in that order, though End may
 * also follow Start directly; SetState goes past these checks. An object is known by its position
 * in the list that Start fills, and ApplyAction uses that index to change the object, pass its
 * effect to the character and count a delivery.
 */
#include "game/battlefield/cltBattleGroundIndunCommon.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"

#include <algorithm>

// --- From state to state ---------------------------------------------------------------------------------------------

bool cltBattleGroundIndunCommon::Start()
{
    // A second call would append the whole list again, so only kInformed is accepted.
    if (state != kInformed)
        return false;
    int32_t kind;
    Point tile;
    const auto add = [&]
    {
        // A row of unknown kind is skipped and takes no index: if the second of three rows is
        // unknown, the third becomes object 1.
        if (const cltBattleGroundObjectInfo* const info = kinds.FindInfo(kind))
            objects.emplace_back(*info, tile);
    };
    ReadTable(u"NBattleGround\\MapData\\Sample1.ndt", nullptr, add, kind, tile.x, tile.y);
    state = kReady;
    return true;
}

bool cltBattleGroundIndunCommon::StartFight()
{
    if (state != kReady)
        return false;
    state = kFighting;
    return true;
}

bool cltBattleGroundIndunCommon::End()
{
    if (state != kReady && state != kFighting)
        return false;
    // Pointers and spans from GetObject and GetObjects end here; members and scores stay for the
    // result.
    objects.clear();
    state = kEnded;
    return true;
}

void cltBattleGroundIndunCommon::Update(float seconds)
{
    // The last step may take the countdown slightly below 0, and reaching 0 does not start the
    // fight: that needs StartFight.
    if (state == kReady && countdown > 0)
        countdown -= seconds;
    if (state != kFighting)
        return;
    for (cltBattleGroundObjectCommon& object : objects)
        object.Update(seconds);
    fightTime += seconds;
}

// --- Who takes part --------------------------------------------------------------------------------------------------

void cltBattleGroundIndunCommon::AddMember(const BattleGroundMember& member)
{
    // Removing the old entry first keeps one entry for each character; the new record replaces the
    // old points and captures too.
    std::erase_if(members, [&](const BattleGroundMember& each) { return each.character == member.character; });
    members.push_back(member);
    members.back().match = number;
    // A character who cannot be found is still listed as a member, only without the timed state.
    if (cltCharCommon* const character = FindCharacterById({ member.character }))
        character->BeginTimedState(true, number, member.team);
}

bool cltBattleGroundIndunCommon::RemoveMember(int32_t character)
{
    const auto found = std::ranges::find(members, character, &BattleGroundMember::character);
    if (found == members.end())
        return false;
    members.erase(found);
    if (cltCharCommon* const left = FindCharacterById({ character }))
        left->EndTimedState();
    return true;
}

void cltBattleGroundIndunCommon::KeepMembers(std::span<const BattleGroundMember> staying)
{
    // Loops over a copy, because RemoveMember erases from members and would invalidate the
    // iterators of this loop.
    for (const BattleGroundMember& member : std::vector(members))
        if (std::ranges::find(staying, member.character, &BattleGroundMember::character) == staying.end())
            RemoveMember(member.character);
}

int32_t cltBattleGroundIndunCommon::GetTeamOf(int32_t character) const
{
    const auto found = std::ranges::find(members, character, &BattleGroundMember::character);
    return found == members.end() ? -1 : found->team;
}

bool cltBattleGroundIndunCommon::IsHostile(int32_t character, int32_t other) const
{
    const cltCharCommon *const first = FindCharacterById({ character }), *const second = FindCharacterById({ other });
    if (!first || !second)
        return false;
    const bool bothFight =
        first->GetStatus().Test(cltCharStatus::Battleground) && second->GetStatus().Test(cltCharStatus::Battleground);
    // Unless both have the battleground status, the answer is true. If both have it, teams decide:
    // 0 against 1 is hostile, 1 against 1 is not, and two who are missing from the list both count
    // as -1 and so are not hostile.
    return !bothFight || GetTeamOf(character) != GetTeamOf(other);
}

// --- What stands on the field ----------------------------------------------------------------------------------------

const cltBattleGroundObjectCommon* cltBattleGroundIndunCommon::GetObject(int32_t index) const
{
    return index >= 0 && size_t(index) < objects.size() ? &objects[size_t(index)] : nullptr;
}

int32_t cltBattleGroundIndunCommon::FindObjectAt(Point tile) const
{
    const auto found = std::ranges::find(objects, tile, &cltBattleGroundObjectCommon::GetTile);
    return found == objects.end() ? -1 : int32_t(found - objects.begin());
}

bool cltBattleGroundIndunCommon::IsHolding(int32_t character) const
{
    // A free object has holder -1, so the character must be a real id; -1 would match whatever
    // nobody holds.
    return std::ranges::find(objects, character, &cltBattleGroundObjectCommon::GetHolder) != objects.end();
}

BGAction cltBattleGroundIndunCommon::GetOfferedAction(int32_t character, int32_t index, bool takes) const
{
    const cltBattleGroundObjectCommon* const object = state == kFighting ? GetObject(index) : nullptr;
    const int32_t team = GetTeamOf(character);
    // Without takes, flags and other things to acquire offer nothing, but zones and items still
    // do.
    if (!object || team == -1 || (!takes && object->GetInfo().use == kBGAcquire))
        return kBGNoAction;
    // A goal serves only its own team, and only a member who is holding something.
    if (object->GetInfo().kind == kBGGoal && (object->GetInfo().team != team || !IsHolding(character)))
        return kBGNoAction;
    return object->GetOfferedAction(team);
}

bool cltBattleGroundIndunCommon::ApplyAction(int32_t index, int32_t character, int32_t action)
{
    // Apply comes first, so a refused action gives neither effect nor points.
    if (!GetObject(index) || !objects[size_t(index)].Apply(character, action))
        return false;
    const cltBattleGroundObjectInfo& info = objects[size_t(index)].GetInfo();
    if (cltCharCommon* const actor = FindCharacterById({ character }))
        actor->ApplyEffectTimer({ info.kind, info.effectValue, info.effectTime }, action);
    if (action == kBGDeliver)
        ScoreGoal(character);
    return true;
}

void cltBattleGroundIndunCommon::ScoreGoal(int32_t character)
{
    constexpr int32_t kPoints = 10;
    const auto scorer = std::ranges::find(members, character, &BattleGroundMember::character);
    // The team is checked because it indexes scores; a character who is not a member scores
    // nothing.
    if (scorer == members.end() || scorer->team < 0 || scorer->team >= kTeams)
        return;
    scores[scorer->team] += kPoints;
    scorer->captures++;
    scorer->points += kPoints;
}

// Replaces both totals, including what ScoreGoal has added, but leaves the points of the members
// alone.
void cltBattleGroundIndunCommon::SetScores(int32_t first, int32_t second)
{
    scores[0] = first;
    scores[1] = second;
}
