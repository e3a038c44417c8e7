// The data of all magics: a record for each grade and set of rules, and what they look like.
#pragma once

#include "core/Idle.h"
#include "core/SkillId.h"
#include "game/battle/MagicAttribute.h"
#include "game/battle/MagicIndex.h"
#include "game/char/StatusFlags.h"

#include <array>
#include <cstdint>
#include <deque>
#include <initializer_list>
#include <memory>
#include <span>
#include <string_view>
#include <vector>

struct TableFault;

struct MagicAnimationSet
{
    int16_t animation = 0;
    int16_t flag = 0;
    int16_t effects[3] = {};
    int16_t places[3] = {}; // 1 on the character, 2 in the middle
};
static_assert(sizeof(MagicAnimationSet) == 16);

struct MagicLink // a magic that meets another becomes a third
{
    int32_t status = 0, incoming = 0, replacement = 0;
};
static_assert(sizeof(MagicLink) == 12);

struct MagicEntry
{
    struct StatusBonus
    {
        Idle<StatusFlags> status;
        Idle<int32_t> value;
    };

    SkillId skill; // the skill that names this magic; written by the skill manager
    MagicAnimationSet first, second, third, fourth;
    bool ranged = false;
    StatusFlags status;
    Idle<int32_t> animationValue;
    Idle<int32_t> options;
    int32_t objectType = 0, alternativeObjectType = 0; // what shows it in a battle
    StatusBonus bonuses[5];
};

class CMagicAttribute
{
public:
    static constexpr int32_t kGrades = 10;
    enum Rules
    {
        Normal,
        Pvp,
        BattleField,
        BattleFieldPvp,
        BattleFieldLeague,
        BattleGround,
        kRules
    };

    CMagicAttribute();
    ~CMagicAttribute();

    const MagicAttribute* GetAttribute(
        int32_t magic, int32_t grade, int32_t battleType, int32_t fieldKind, int32_t fieldSubKind) const;

    MagicEntry* GetMagicEntry(int32_t magic) const; // null outside 0..1118
    SkillId GetSkillIndex(int32_t magic) const;
    const MagicAnimationSet* GetAnimationSet1(int32_t magic) const;
    const MagicAnimationSet* GetAnimationSet2(int32_t magic) const;
    const MagicAnimationSet* GetEffectSet(int32_t magic, bool fourth) const;
    bool IsRangeMagic(int32_t magic) const;
    StatusFlags GetStatusFlags(int32_t magic) const;
    const std::vector<MagicLink>& GetMagicLinks() const { return links; }
    uint32_t GetWeaponGroupMask(int32_t group) const; // 1 melee, 2 range, 3 magic

    void Reset(); // keeps the skills
    void ReadAttribute(const char16_t* path, std::initializer_list<Rules> rules, bool mayOverlap);
    void ReadAnimation();
    void ReadEtcInfo();

private:
    struct Entries
    {
        MagicEntry magic[kMaxMagic + 1];
    };
    // Which row each grade has, by rules and magic; 0 none. A grade without a row of its own has that of the one below.
    using RowOfGrade = std::array<uint32_t, kGrades>;

    bool HasRow(Rules of, int32_t magic, int32_t grade) const { return rowOf[of][size_t(magic)][size_t(grade)] != 0; }
    void ReadRows(
        std::u16string_view path, const TableFault& fault, std::span<const Rules> rules, bool mayOverlap, bool overlay);
    void FillMissingGrades(Rules of);

    std::deque<MagicAttribute> rows; // the first stays empty
    std::array<std::vector<RowOfGrade>, kRules> rowOf;
    std::unique_ptr<Entries> entries;
    std::vector<MagicLink> links;
};
