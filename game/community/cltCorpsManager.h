// The corps: their kinds of mercenaries, halls, seals and skills.
#pragma once

#include "core/WhoIds.h"
#include "game/community/CorpsTypes.h"

#include <map>
#include <utility>

class CDUIControl;
class cltCharCommon;
class cltPersonInfoChild;
class cltSolInfo;

class cltCorpsManager
{
public:
    cltCorpsManager(); // reads the tables, where the edition has corps

    // Kinds of mercenaries
    const CharCorpsRow* GetCharCorpsRow(int32_t kind) const;
    int32_t GetCorpsOfKind(int32_t kind) const; // 0..2, 3 none
    bool IsCorpsKind(int32_t kind) const;
    int32_t GetLevelCap(int32_t kind) const;
    int64_t GetLevelCapExp(int32_t kind) const;
    int32_t GetValueC(int32_t kind) const;
    void CollectCorpsKinds(int32_t corps, std::vector<int32_t>& list) const;

    // Corps
    int32_t GetCorpsValue1(int32_t corps) const; // the interface text of its name, 0
    int32_t GetCorpsValue2(int32_t corps) const; // … of its description
    int32_t FindCorpsByName(const char16_t* name) const;
    void CollectCorpsIds(std::vector<int32_t>& list) const;
    bool SetCorpsPicture(CDUIControl* control, int32_t corps, bool tall) const;
    void SetCorpsEmblem(CDUIControl* control, int32_t corps, int32_t value) const;

    // Costs; -1 when unknown
    int64_t GetComposeCost(int32_t key, int32_t level) const;
    int64_t GetUpgradeValue(int32_t key) const;
    int32_t GetSealValue1(int32_t key) const;
    int32_t GetSealValue2(int32_t key) const;
    const CorpsHallRow* GetHallRow(int32_t key) const;
    int32_t GetMaxHallKey() const;
    static int64_t GetSquareRootRule(int32_t a, int64_t b);

    // Skills that enough mercenaries of the right kinds give
    void RecomputeCorpsSkills(CharSlot person, int32_t corps) const;
    const CorpsSkill* FindSkillByMagic(int32_t magic) const;
    const CorpsSkill* FindFirstSkillOfCorps(int32_t corps) const;
    int32_t CountCorpsMembers(int32_t corps, CharSlot person) const;
    bool HasUpgrades() const { return !upgradeCosts.empty(); } // to a higher grade
    bool HasGradeMoves() const { return !gradeMoves.empty(); }
    // What the sockets of his skin add for a member: 1 life, 2 mana, 3 critical, 5 series hits, 6 attack, 7 attack in
    // percent, 16 active power, 17..20 STR DEX VIT INT, 21 defence.
    int32_t GetCorpsBonus(const cltCharCommon* owner, const cltSolInfo& member, int32_t index, bool reduced) const;

    void ToggleCorpsDialog() const;
    void RequestCorpsRefresh() const;
    int32_t GetRandomAlarmKind() const;

private:
    using Pair = std::pair<int32_t, int32_t>;

    void LoadKinds();
    void LoadCorps();
    void LoadSkills();
    void LoadCosts();
    bool HasMember(CharSlot person, int32_t kind, bool inHall) const;

    std::map<int32_t, CharCorpsRow> kinds;
    std::map<int32_t, CorpsRow> corps;
    std::vector<CorpsSkill> skills;
    std::map<int32_t, int64_t> upgradeCosts, composeCosts;
    std::map<int32_t, Pair> gradeMoves, seals;
    std::map<int32_t, CorpsHallRow> halls;
};
