// The fighters, and how they come and go.
#include "game/battlefield/cltBFCharManagerCommon.h"

#include "base/NProfiler.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "game/char/Lookups.h"
#include "game/char/cltSolInfo.h"

#include <algorithm>

cltBFCharManagerCommon::cltBFCharManagerCommon() = default;
cltBFCharManagerCommon::~cltBFCharManagerCommon() = default;

// Null until a room is set, so callers test the result before they use it.
cltBFMapIDManager* cltBFCharManagerCommon::GetCellMap() const { return room ? room->GetCellMap() : nullptr; }

// A team count out of range changes nothing, not even the present fighters. Otherwise the kind of
// room decides: two teams in a TeamLeague room give 2 * 27 = 54 places, while Raid and One take
// the given number as it is.
void cltBFCharManagerCommon::SetCapacity(int32_t teams, int32_t roomKind, int32_t given)
{
    if (teams < 0 || teams > bf::kTeams)
        return;
    int32_t capacity = teams * bf::kMembers;
    switch (roomKind)
    {
        case bf::Raid:
        case bf::One: capacity = given; break;
        case bf::NormalBattle:
        case bf::TeamLeague: capacity = teams * 27; break;
        case bf::HousingSolHunter: capacity = teams * 9; break;
        default: break;
    }
    // The old fighters must be moved out first: resizing alone would free those beyond the new end
    // at once and leave the others in their places. The clamp also catches a negative given
    // number.
    Clear();
    chars.resize(size_t(std::clamp(capacity, 0, bf::kChars)));
}

// Ownership passes to gone, so pointers to these fighters stay valid for code still at work on
// them. Unlike DeleteChar, this does not call LeaveMap.
void cltBFCharManagerCommon::Clear()
{
    for (auto& character : chars)
        if (character)
            gone.push_back(std::move(character));
    chars.clear();
}

// MakeChar gets its objects here, so a derived manager can override this to fill the list with its
// own type.
std::unique_ptr<cltBFCharCommon> cltBFCharManagerCommon::NewChar() { return std::make_unique<cltBFCharCommon>(*this); }

cltBFCharCommon* cltBFCharManagerCommon::GetCharAtCell(int32_t x, int32_t y) const
{
    // The map holds only an id. GetChar turns an id out of range into null, and CoversCell
    // confirms that the fighter really is on that cell.
    cltBFCharCommon* const character = GetCellMap() ? GetChar(GetCellMap()->GetCellCharId(x, y)) : nullptr;
    return character && character->CoversCell(x, y) ? character : nullptr;
}

cltBFCharCommon* cltBFCharManagerCommon::FindCharByOwner(int32_t owner, int32_t squadSlot) const
{
    for (const auto& character : chars)
        if (character && character->GetOwner() == owner && character->GetSquadSlot() == squadSlot)
            return character.get();
    return nullptr;
}

cltBFCharCommon* cltBFCharManagerCommon::FindHeroOf(int32_t owner) const
{
    // A hero has squad slot 0, but not everyone in that slot is one, hence the second test.
    cltBFCharCommon* const hero = FindCharByOwner(owner, 0);
    return hero && hero->IsHeroOfOwner() ? hero : nullptr;
}

// GetCapacity counts the places, this only the filled ones.
int32_t cltBFCharManagerCommon::CountChars() const
{
    return int32_t(std::ranges::count_if(chars, [](const auto& character) { return character != nullptr; }));
}

cltBFCharCommon* cltBFCharManagerCommon::MakeChar(const BFMakeChar& record)
{
    if (record.charId < 0 || record.charId >= GetCapacity() || record.member >= bf::kMembers)
        return nullptr;
    // Two different fighters may have to go: for id 5, team 1, member 3, both the one in place 5
    // and one in place 12 who is member 3 of team 1.
    for (int32_t i = 0; i < GetCapacity(); i++)
        if (const cltBFCharCommon* const other = GetChar(i);
            other && (i == record.charId || (other->GetTeam() == record.team && other->GetMember() == record.member)))
            DeleteChar(i);
    auto character = NewChar();
    // He is in his place before SetCharInfo runs, so a lookup by his id finds him from then on.
    chars[size_t(record.charId)] = std::move(character);
    cltBFCharCommon* const made = GetChar(record.charId);
    if (!made->SetCharInfo(record))
    {
        // He never entered the map, so he is dropped directly, without DeleteChar and its
        // LeaveMap.
        chars[size_t(record.charId)].reset();
        return nullptr;
    }
    made->EnterMap();
    if (record.viewScope > 0)
        made->RefreshMyCharViewScope(record.viewScope);
    return made;
}

bool cltBFCharManagerCommon::DeleteChar(int32_t index)
{
    PROFILE("cltBFCharManagerCommon::DeleteChar");
    cltBFCharCommon* const character = GetChar(index);
    if (!character)
        return false;
    // He leaves the map while his place still holds him. The move then empties the place without
    // shifting the others, so their ids stay valid and a loop over the places may delete as it
    // goes.
    character->LeaveMap();
    gone.push_back(std::move(chars[size_t(index)]));
    return true;
}

void cltBFCharManagerCommon::PushOrderTo(int32_t index, const cltOrderData& order)
{
    if (cltBFCharCommon* const character = GetChar(index))
        character->PushOrder(order);
}

// --- Life ------------------------------------------------------------------------------------------------------------

void cltBFCharManagerCommon::PrepareSquadRecord(cltSolInfo& sol) const
{
    const cltKindInfo* const kind = sol.GetKindInfo();
    if (!room || !kind)
        return;
    // The values are worked out twice, here before the record learns of the battlefield and again
    // after it, because the wounds below are scaled by the change in maxLife. Moving this further
    // down would make both results alike.
    cltParametaBox before, after;
    before.Set(&sol);
    before.Action();
    SolRecord& record = sol.GetRecord();
    record.battlefieldUnit = 1;
    record.modes[0] = room->GetMode();
    record.modes[1] = room->GetRoomKind();
    if (room->IsTeamLeague())
        sol.SetMemberType(1);
    if (const BFAttackTypeInfo* const type =
            pclLogic->GetAttackTypeInfoManager().GetBFAttackTypeInfo(kind->GetBfAttackType()))
        record.battlefieldRevision = cltBFCharCommon::GetMotionClass(type->weaponType);
    after.Set(&sol);
    after.Action();

    const int32_t roomKind = room->GetRoomKind();
    // A range test, so it depends on the order of the room kinds in their enum.
    const bool asHurt = roomKind >= bf::NormalBattle && roomKind <= bf::HousingGuildHunter;
    // Other rooms start with full life. Here the share is kept: 50 of 200 becomes 75 of 300. The
    // product is taken in 64 bits so that it can't overflow, rounding down never kills since at
    // least 1 remains, and a life of 0 stays 0.
    if (!asHurt)
        sol.SetLife(after.maxLife);
    else if (before.maxLife != after.maxLife && sol.GetLife() >= 1 && before.maxLife > 0)
        sol.SetLife(std::max(int32_t(int64_t(sol.GetLife()) * after.maxLife / before.maxLife), 1));
    // Comes last because it overrides the scaled life.
    if (kind->HasAtbFlag(KindFlag::AUTOLEVELING) || (room->IsTeamLeague() && room->GetMode() == 1))
    {
        sol.SetLife(after.maxLife);
        sol.SetMana(after.maxMana);
    }
}

// Both corners belong to the area, and what lies outside the map is cut off. Without a map the
// size is 0 and nobody is killed.
int32_t cltBFCharManagerCommon::KillCharsInArea(Point first, Point last)
{
    constexpr int32_t kByTheGround = 5;
    int32_t killed = 0;
    const cltBFMapIDManager* const cells = GetCellMap();
    const int32_t width = cells ? cells->GetWidth() : 0, height = cells ? cells->GetHeight() : 0;
    for (int32_t y = std::max(first.y, 0); y < height && y <= last.y; y++)
        for (int32_t x = std::max(first.x, 0); x < width && x <= last.x; x++)
        {
            // A large fighter is met on several cells; once he is dead the IsDead test passes him
            // over, so he is counted once. Ships, those aboard and fighters with TBSAIR are
            // spared.
            cltBFCharCommon* const character = GetCharAtCell(x, y);
            if (!character || character->IsDead() || character->IsTransportShip() || character->IsInShip() ||
                character->HasAtb(KindFlag::TBSAIR))
                continue;
            // Life and mark are set first, so that ProcessDead already finds him dead.
            character->SetLife(0);
            character->MarkDead(true);
            character->ProcessDead(-1, kByTheGround);
            killed++;
        }
    return killed;
}

// The server's fallen vanish; a player's wait to be called back, but for ships and what was summoned.
bool cltBFCharManagerCommon::ProcessDeadChars()
{
    bool any = false;
    // In the two housing hunts the life counts instead of the mark of death.
    const bool lifeDecides = room && (room->IsHousingSolHunt() || room->IsHousingGuildHunt());
    for (int32_t i = 0; room && i < GetCapacity(); i++)
    {
        cltBFCharCommon* const character = GetChar(i);
        if (!character || !(lifeDecides ? character->GetLife() < 1 : character->IsDead()))
            continue;
        any = true;
        if (!character->IsUserControlled())
        {
            // The hook runs while he is still in his place and on the map.
            OnServerUnitGone(*character);
            DeleteChar(i);
        }
        else if (character->GetTeam() == room->GetOwnTeam())
        {
            // Only the own team's fallen are handled here; those of other players count for the
            // result but are left as they are.
            if (character->IsTransportShip() || character->IsSummoned())
            {
                room->GetPlayers().ClearSlot(character->GetTeam(), character->GetMember());
                DeleteChar(i);
            }
            else
                character->AddDeathTurn();
        }
    }
    return any;
}
