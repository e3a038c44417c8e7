/*
 * Reads the rules for spending atlas stones into one list per use kind and answers questions of
 * price, limit and gain from them. Load takes the sections with level ranges first, then the
 * dungeons, then the keys of Favorite. The queries rest on FindRule, which gives the first rule
 * whose range holds the key, so the order within a list matters. Load must have run before a query
 * can find a rule.
 */
#include "game/item/AtlasStoneUseTable.h"

#include "base/ReadKeyValue.h"
#include "base/Strings.h"
#include "game/char/cltCharCommon.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"

#include <algorithm>
#include <utility>

static constexpr int32_t kDungeons = 47; // 0..46

void AtlasStoneUseTable::Load()
{
    // Indexed by use kind. The empty places are 1 and 8, PersonDungeon and Favorite, whose
    // sections are laid out otherwise and have loaders of their own.
    static constexpr const char16_t* sections[] = { u"ItemAnalysis", nullptr, u"QuestReward", u"LeagueReward",
        u"MonsterInstruct", u"ObsReward", u"FishReward", u"TravelingSolTalk", nullptr, u"PersonIndunClear",
        u"DAVBattle", u"MonsterTeach" };
    static_assert(std::size(sections) == kUseKinds);

    NDataReader table;
    if (!table.Load(u"Item/AtlasStoneInfo.ndt"))
        return;
    if (std::u16string_view item; ReadKeyValue(table, u"AtlasStoneInfo", u"ItemUnique", item))
        stoneItem = int32_t(ParseInteger(item));
    for (int32_t kind = 0; kind < kUseKinds; kind++)
        if (sections[kind])
            LoadLevels(table, kind, sections[kind]);
    LoadDungeons(table);
    LoadKeys(table);
}

void AtlasStoneUseTable::LoadLevels(NDataReader& table, int32_t useKind, const char16_t* section)
{
    constexpr size_t kRows = 10;
    if (!table.BeginSection(section))
        return;
    bool heading = true;
    for (; !table.IsEnd() && rules[useKind].size() < kRows; table.NextLine())
    {
        Rule rule;
        // The first row that can be read is dropped as the heading, because exchange hands out
        // true just once. A row that cannot be read leaves the flag alone.
        if (table.ReadRow(rule.from, rule.to, rule.maxUses, rule.added, rule.stones) && !std::exchange(heading, false))
            rules[useKind].push_back(rule);
    }
}

// A dungeon's key and its numbers stand on lines of their own, each with a heading between.
void AtlasStoneUseTable::LoadDungeons(NDataReader& table)
{
    if (!table.BeginSection(u"PersonIndun"))
        return;
    // Counted from a key's line, its numbers stand two lines on and the next key four lines on, so
    // the same step serves for both moves.
    const auto skipTwo = [&]
    {
        table.NextLine();
        table.NextLine();
    };
    std::u16string label, key;
    while (!table.IsEnd() && table.ReadRow(label, key))
    {
        Rule rule;
        int32_t seconds = 0;
        skipTwo();
        if (!table.ReadRow(rule.maxUses, rule.stones, seconds))
            return;
        rule.from = rule.to = FindPersonIndunIndex(key.c_str());
        // The product is formed in 64 bits before it is clamped, so it cannot overflow: 90 seconds
        // become 90000, a negative time becomes 0, and a huge one INT32_MAX.
        rule.added = int32_t(std::clamp<int64_t>(int64_t(seconds) * 1000, 0, INT32_MAX));
        if (rule.from >= 0 && rule.from < kDungeons)
        {
            // A later entry for the same dungeon replaces the earlier one. Without this FindRule
            // would keep answering with the first.
            std::erase_if(rules[PersonDungeon], [&](const Rule& other) { return other.from == rule.from; });
            rules[PersonDungeon].push_back(rule);
        }
        skipTwo();
    }
}

void AtlasStoneUseTable::LoadKeys(NDataReader& table)
{
    if (!table.BeginSection(u"Favorite"))
        return;
    bool heading = true;
    for (; !table.IsEnd(); table.NextLine())
    {
        Rule rule;
        if (table.ReadRow(rule.from, rule.stones) && !std::exchange(heading, false))
        {
            // A key is stored as a range of one, so that FindRule serves keys and levels alike.
            rule.to = rule.from;
            rules[Favorite].push_back(rule);
        }
    }
}

const AtlasStoneUseTable::Rule* AtlasStoneUseTable::FindRule(int32_t useKind, int32_t key) const
{
    if (useKind < 0 || useKind >= kUseKinds)
        return nullptr;
    // Both ends of the range belong to it: a rule from 10 to 19 fits 10 and 19. Where ranges
    // overlap, the first one read wins.
    const auto found =
        std::ranges::find_if(rules[useKind], [&](const Rule& rule) { return rule.from <= key && key <= rule.to; });
    return found == rules[useKind].end() ? nullptr : &*found;
}

int32_t AtlasStoneUseTable::GetNeededStones(int32_t useKind, int32_t key) const
{
    const Rule* const rule = FindRule(useKind, key);
    return rule ? rule->stones : -1;
}

bool AtlasStoneUseTable::HasEnoughStones(int32_t useKind, const cltCharCommon& character, int32_t key) const
{
    const cltPersonInfoChild* const person = character.GetPersonInfo();
    return person && GetNeededStones(useKind, key) <= person->CountMasterItems(int16_t(stoneItem), 0);
}

bool AtlasStoneUseTable::CanUseMore(int32_t useKind, const cltCharCommon& character, int32_t key) const
{
    const cltPersonInfoChild* const person = character.GetPersonInfo();
    // The rules of Favorite are loaded without a limit of uses, so that kind is answered with
    // false and not looked up.
    const Rule* const rule = useKind == Favorite ? nullptr : FindRule(useKind, key);
    return person && rule && person->GetStonePoint(uint8_t(useKind)) < rule->maxUses;
}

int32_t AtlasStoneUseTable::GetAddedAmount(int32_t useKind, int32_t level) const
{
    // 0 means that the kind has no amount by level, or is out of range. -1 below means that the
    // kind has one, but no rule covers this level.
    if (useKind == PersonDungeon || useKind == Favorite || useKind < 0 || useKind >= kUseKinds)
        return 0;
    const Rule* const rule = FindRule(useKind, level);
    return rule ? rule->added : -1;
}

int32_t AtlasStoneUseTable::GetPersonIndunExtraTime(int32_t indun) const
{
    if (indun < 0 || indun >= kDungeons)
        return -1;
    const Rule* const rule = FindRule(PersonDungeon, indun);
    // A dungeon in range but without a rule adds no time, whereas an index outside 0..46 gives -1.
    return rule ? rule->added : 0;
}
