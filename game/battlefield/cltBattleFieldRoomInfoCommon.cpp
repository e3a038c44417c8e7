/*
 * Holds the state of one battlefield room and answers questions about it. Units that belong to a
 * team live in players, neutral ones in an array here, and both are reached through the same pair
 * of team and number. GetObject shows only units that are placed, while TakeObjectPlace also hands
 * out empty places so that they can be filled. The time left in a turn is not stored but worked
 * out from turnStart, the team's limit and the logic clock.
 */
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"

#include "base/NProfiler.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBFTriggerManager.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>

static constexpr int32_t kUsualLimit = 60'000;

// turnLimits has no initial value in its declaration, so it must be filled before GetTurnLimit can
// read it.
cltBattleFieldRoomInfoCommon::cltBattleFieldRoomInfoCommon() { turnLimits.fill(kUsualLimit); }
cltBattleFieldRoomInfoCommon::~cltBattleFieldRoomInfoCommon() = default;

void cltBattleFieldRoomInfoCommon::Init()
{
    PROFILE("cltBattleFieldRoomInfoCommon::Init");
    roomId = -1;
    ownTeam = turnTeam = bf::kNoTeam;
    turnNumber = 0;
    turnStart = 0;
    turnLimits.fill(kUsualLimit);
    settings = {};
    players.Reset();
    // This destroys the neutral units, so pointers got earlier from GetObject or TakeObjectPlace
    // must not be kept across Init.
    for (auto& object : neutralObjects)
        object.reset();
    mayAct = flood = false;
}

bool cltBattleFieldRoomInfoCommon::SetRoomDef(const BFRoomDef& newDef)
{
    // Checked before the copy, so a refused description leaves the old one whole.
    if (newDef.teams == 0 || newDef.teams > bf::kTeams)
        return false;
    def = newDef;
    return true;
}

std::unique_ptr<cltBFOBJUnit> cltBattleFieldRoomInfoCommon::MakeObject() const
{
    return std::make_unique<cltBFOBJUnit>();
}

bool cltBattleFieldRoomInfoCommon::SetTeamCount(int32_t count)
{
    if (count < 0 || count > bf::kTeams)
        return false;
    // MakeObject is virtual, so a derived class decides which kind of unit fills the places.
    players.SetTeamCount(count, [this] { return MakeObject(); });
    return true;
}

void cltBattleFieldRoomInfoCommon::GetRoomTitle(std::u16string& title) const { title = def.title; }

cltBFOBJUnit* cltBattleFieldRoomInfoCommon::GetObject(int32_t team, int32_t number) const
{
    if (number < 0 || number >= bf::kObjects)
        return nullptr;
    cltBFOBJUnit* const object =
        team == bf::kNeutral ? neutralObjects[size_t(number)].get() : players.GetObject(team, number);
    // A place may own a unit that is not placed; callers get null for it, just as for an empty
    // place.
    return object && object->IsPlaced() ? object : nullptr;
}

cltBFOBJUnit* cltBattleFieldRoomInfoCommon::TakeObjectPlace(int32_t team, int32_t number)
{
    if (team != bf::kNeutral)
        return players.GetObject(team, number);
    if (number < 0 || number >= bf::kObjects)
        return nullptr;
    // A neutral unit is made at the first request and then reused until Init.
    if (!neutralObjects[size_t(number)])
        neutralObjects[size_t(number)] = MakeObject();
    return neutralObjects[size_t(number)].get();
}

bool cltBattleFieldRoomInfoCommon::HasTeamWithSeveralListed() const
{
    std::array<int32_t, bf::kTeams> mains{};
    ForEachObject(
        [&](const cltBFOBJUnit& object)
        {
            // Neutral units are visited too, so the team is checked before it becomes an index.
            if (object.HasFlag(bf::Main) && object.GetTeam() < bf::kTeams)
                mains[size_t(object.GetTeam())]++;
        });
    return std::ranges::any_of(mains, [](int32_t count) { return count > 1; });
}

void cltBattleFieldRoomInfoCommon::UpdateAreaSight(
    bool add, int32_t team, int32_t radius, int32_t area, int32_t cellsX, int32_t cellsY)
{
    const BFTriggerArea* const found = cellMap && triggers && area >= 0 ? triggers->FindArea(area) : nullptr;
    if (found && radius > 0)
        cellMap->UpdateSight(add, team, radius, found->GetCentre().x, found->GetCentre().y, cellsX, cellsY);
}

uint32_t cltBattleFieldRoomInfoCommon::GetTurnLimit() const
{
    // A negative limit counts as 0; cast directly, it would turn into a huge unsigned number.
    return turnTeam < GetTeamCount() ? uint32_t(std::max(turnLimits[size_t(turnTeam)], 0)) : 0;
}

uint32_t cltBattleFieldRoomInfoCommon::GetRemainingTurnTime() const
{
    // The elapsed time is capped at the limit, so the unsigned result cannot wrap: with a limit of
    // 60000, 45000 elapsed leaves 15000, and 70000 leaves 0.
    return GetTurnLimit() - std::min(GetTurnLimit(), pclLogic->GetClock() - turnStart);
}

void cltBattleFieldRoomInfoCommon::NotifyDeath(int32_t team, int32_t slot, int32_t, int32_t, int32_t value)
{
    if (cltBFPlayerInfo::Slot* const place = players.GetSlot(team, slot))
        place->deathMark = uint8_t(value);
}
