/*
 * Chooses the colour of a character's name. Load fills a set of named colours and a list of level
 * ranges from one table file. GetColor then asks in a fixed order: the side in a war or guild
 * fight, then the kind of character by id and flags, and last the difference in level to the
 * player's own character.
 */
#include "game/char/cltCharNameColorManager.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"

#include <algorithm>

static constexpr size_t kMaxRows = 20;
static constexpr uint32_t kWhite = 0xFFFFFF;

// The first component lands in the lowest byte: 47, 233, 16 gives 0x10E92F. Nothing is clamped, so
// a component above 255 would spill into the next one.
static uint32_t MakeColour(int32_t c1, int32_t c2, int32_t c3) { return uint32_t(c3 * 65536 + c2 * 256 + c1); }

void cltCharNameColorManager::Load()
{
    static constexpr std::u16string_view names[kNamed] = { u"UserColor", u"NPCColor", u"SolColor", u"HuntSolColor",
        u"BattleGroundRedTeamColor", u"BattleGroundBlueTeamColor" };

    // Rows 1 to 7 are named colours and rows 8 and 9 are skipped. At row 10 the counter has
    // reached 10, above 7 + 2, and the level ranges begin.
    constexpr int32_t kNames = 7, kHeadings = 2; // of the second half
    int32_t line = 0, cells[4];
    std::u16string first;
    const auto add = [&]
    {
        if (line++ < kNames)
        {
            // A name that is not in the list is passed over; a colour that no row names stays 0.
            if (const auto found = std::ranges::find(names, first); found != std::end(names))
                named[size_t(found - names)] = MakeColour(cells[0], cells[1], cells[2]);
        }
        else if (line > kNames + kHeadings)
            rows.push_back({ ParseInt(first), cells[0], MakeColour(cells[1], cells[2], cells[3]) });
        return rows.size() < kMaxRows;
    };
    ReadAnyTable(u"CharInfo\\CharNameColor.ndt", nullptr, add, first, cells);
}

std::optional<uint32_t> GetSideColour(const cltCharClient& character)
{
    const cltCharClient* const own = FindOwnChar();
    if (!own)
        return {};
    if (own->IsAtWarWith(character))
        return MakeColour(255, 0, 0);
    const auto &status = character.GetStatus(), &ownStatus = own->GetStatus();
    if (!status.Test(cltCharStatus::GuildFight))
        return {};
    // They are opponents only when both bits differ, as with East against West.
    const bool friends = status.Test(cltCharStatus::GuildFightEast) == ownStatus.Test(cltCharStatus::GuildFightEast) ||
                         status.Test(cltCharStatus::GuildFightWest) == ownStatus.Test(cltCharStatus::GuildFightWest);
    return friends ? MakeColour(47, 233, 16) : MakeColour(225, 7, 7);
}

uint32_t cltCharNameColorManager::GetColor(const cltCharClient& character) const
{
    if (const std::optional<uint32_t> side = GetSideColour(character))
        return *side;
    const CharId id = character.GetCharUnique();
    if (cltCharManager::IsPlayer(id))
    {
        // Outside a battleground the team is -1, which matches neither side and leaves the
        // ordinary player colour.
        const int32_t team =
            character.GetStatus().Test(cltCharStatus::Battleground) ? character.GetBattlegroundTeam() : -1;
        return named[team == 0 ? RedTeam : team == 1 ? BlueTeam : User];
    }
    if (id.value > cltCharManager::kLastNPC)
        return named[HuntSol];
    if (character.HasKindFlag(KindFlag::SYSTEMNPC))
        return named[NPC];
    if (character.HasKindFlag(KindFlag::SOL))
        return named[Sol];
    const cltCharClient* const own = FindOwnChar();
    // Without an own character the level itself serves as the difference.
    return GetLevelColour(character.GetLevel() - (own ? own->GetLevel() : 0));
}

uint32_t cltCharNameColorManager::GetColorAtHome(bool isPlayer, const cltKindInfo& kind) const
{
    return isPlayer ? named[User] : kind.HasAtbFlag(uint64_t(KindFlag::SYSTEMNPC)) ? named[NPC] : GetLevelColour(0);
}

uint32_t cltCharNameColorManager::GetLevelColour(int32_t difference) const
{
    const auto row = std::ranges::find_if(
        rows, [&](auto& range) { return range.lowest <= difference && difference <= range.highest; });
    // Where ranges overlap, the first row in file order wins.
    return row == rows.end() ? kWhite : row->colour;
}
