// The corps: their kinds of mercenaries, halls, seals and skills.
#pragma once

#include <cstdint>
#include <vector>

class cltCharCommon;
class cltSolInfo;

class cltCorpsManager
{
public:
    int32_t GetCorpsValue1(int32_t corps) const;
    int32_t GetCorpsValue2(int32_t corps) const;
    int32_t FindCorpsByName(const char16_t* name) const;
    void CollectCorpsIds(std::vector<int32_t>& list) const;
    void CollectCorpsKinds(int32_t corps, std::vector<int32_t>& list) const;
    int32_t GetCorpsOfKind(int32_t kind) const;
    bool IsCorpsKind(int32_t kind) const;
    int32_t GetLevelCap(int32_t corps) const;
    int32_t GetComposeCost(int32_t kind) const;
    int32_t GetUpgradeValue(int32_t level) const;
    int32_t GetMaxHallKey() const;
    void ToggleCorpsDialog();
    void RequestCorpsRefresh();
    int32_t GetRandomAlarmKind() const;
    // What his corps adds for a member: 1 life, 2 mana, 3 critical, 5 series hits, 6 attack, 7 attack in percent,
    // 16 active power, 17..20 STR DEX VIT INT, 21 defence.
    int32_t GetCorpsBonus(const cltCharCommon* owner, const cltSolInfo& member, int32_t index, bool reduced) const;
};
