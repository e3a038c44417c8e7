/*
 * Stores the fighters by index and finds them by kind or by place in the bracket. It also gives
 * the list length and the name for each type of bet.
 */
#include "game/dungeon/cltFightGameManagerCommon.h"

#include "game/common/Texts.h"

#include <algorithm>

void FightGameData::SetInfo(int32_t index, const FightGameFighterInfo& info)
{
    if (index >= 0 && index < kFighters)
        fighters[size_t(index)] = info;
}

const FightGameFighterInfo* FightGameData::GetFighter(int32_t index) const
{
    return index >= 0 && index < kFighters ? &fighters[size_t(index)] : nullptr;
}

const FightGameFighterInfo* FightGameData::FindFighter(int32_t kind) const
{
    const auto found = std::ranges::find(fighters, kind, &FightGameFighterInfo::kind);
    return found == fighters.end() ? nullptr : &*found;
}

int32_t FightGameData::FindFighterPos(int32_t position) const
{
    // The result is an index for GetFighter, not the position that was asked for.
    const auto found = std::ranges::find(fighters, position, &FightGameFighterInfo::position);
    return found == fighters.end() ? -1 : int32_t(found - fighters.begin());
}

int32_t GetFightGameFighterCount(int32_t type)
{
    constexpr int32_t pairs = 7;
    // Eight fighters give eight lines; both bets on two fighters have seven.
    return type == kBetWinner ? FightGameData::kFighters : type == kBetFirstTwo || type == kBetPair ? pairs : 0;
}

const char16_t* GetFightGameTypeName(int32_t type)
{
    constexpr int32_t firstName = 1407;
    // The names stand in a row in the text table: type 0 is text 1407, and type + 1 is the next.
    return type >= 0 && type < kBetTypes ? GetText_Interface(firstName + type) : u"";
}
