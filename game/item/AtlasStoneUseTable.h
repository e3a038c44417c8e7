// What the atlas stones buy: another round of a daily activity, more time in a dungeon.
#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <vector>

class NDataReader;
class cltCharCommon;

class AtlasStoneUseTable
{
public:
    enum UseKind : int32_t // 0, 2..7 and 9..11 go by the player's level
    {
        PersonDungeon = 1, // by the dungeon
        Favorite = 8,      // by a key of its own
        kUseKinds = 12,
    };

    void Load();
    int32_t GetNeededStones(int32_t useKind, int32_t key) const; // -1: no rule
    bool HasEnoughStones(int32_t useKind, const cltCharCommon& character, int32_t key) const;
    bool CanUseMore(int32_t useKind, const cltCharCommon& character, int32_t key) const;
    int32_t GetAddedAmount(int32_t useKind, int32_t level) const;
    int32_t GetPersonIndunExtraTime(int32_t indun) const; // milliseconds; -1 unknown

private:
    struct Rule // of a range of levels, or of one dungeon or key
    {
        int32_t from = 0, to = 0;
        int32_t maxUses = 0;
        int32_t added = 0; // of a dungeon: milliseconds
        int32_t stones = -1;
    };
    const Rule* FindRule(int32_t useKind, int32_t key) const;
    void LoadLevels(NDataReader& table, int32_t useKind, const char16_t* section);
    void LoadDungeons(NDataReader& table);
    void LoadKeys(NDataReader& table);

    int32_t stoneItem = 0;
    std::array<std::vector<Rule>, kUseKinds> rules;
};
