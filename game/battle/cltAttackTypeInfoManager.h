// How basic attacks work: their reach and grid, weapon types, and what goes with a weapon.
#pragma once

#include "core/Idle.h"
#include "game/common/AttackWords.h"

#include <array>
#include <cstdint>
#include <memory>

// One row of the attack table. A default row has rangeClass 0, which matches none of the values of
// RangeClass, so it cannot pass for a melee attack.
struct AttackTypeInfo
{
    // Counts on from 1: Ranged is 2, Bomb 3 and Magic 4. The rangeClass field keeps it as a plain
    // int32_t.
    enum RangeClass : int32_t
    {
        Melee = 1,
        Ranged,
        Bomb,
        Magic,
    };
    int32_t index = 0;
    int32_t bullet = 0; // 0 none
    int32_t rangeClass = 0;
    int32_t reach = 0; // 0..2
    WeaponType weaponType{};
    int32_t grid = 0;
};

struct BFAttackTypeInfo
{
    int32_t index = 0;
    int32_t bullet = 0;
    int32_t rangeClass = 0;
    int32_t grid = 0;
    Idle<int32_t> grid2; // the same again
    int32_t value = 0;
    WeaponType weaponType{};
};

struct HeroBuffInfo
{
    WeaponType weaponType{};
    int32_t values[11] = {};
};
// The eleven values take 44 bytes, which leaves 4 for weaponType. Another field or another value
// stops the build here.
static_assert(sizeof(HeroBuffInfo) == 48);

class cltAttackTypeInfoManager
{
public:
    cltAttackTypeInfoManager(); // reads the tables
    ~cltAttackTypeInfoManager();

    const AttackTypeInfo* GetAttackTypeInfo(int32_t index) const; // null when there is none
    const BFAttackTypeInfo* GetBFAttackTypeInfo(int32_t index) const;
    int32_t GetAttackRange(int32_t index) const;
    int32_t GetBFAttackRange(int32_t index) const;
    int32_t GetAttackBullet(int32_t index) const;

    WeaponType FindWpnTypeIndex(const char16_t* key) const; // these three: 0 for "NULL" and when unknown
    int32_t FindEscapeRateIndex(const char16_t* key) const;
    int32_t FindEquipTypeIndex(const char16_t* key) const;
    const char16_t* GetWpnTypeName(WeaponType weaponType) const; // null when there is none
    const char16_t* GetKindWpnTypeName(int32_t kind) const;
    const char16_t* GetEquipTypeText(int32_t equipType, int32_t text) const; // 0..3

    const HeroBuffInfo* FindHeroBuff(bool pvp, WeaponType weaponType, int32_t kind) const;

private:
    // These fix the sizes of the arrays below, so indexes run 0..158 for attack types and 0..160
    // for the BF ones. A longer table needs a higher number here.
    static constexpr int32_t kAttackTypes = 159, kBFAttackTypes = 161, kEscapeRates = 13, kEquipTypes = 26;

    struct WpnTypeInfo
    {
        // Room for 31 characters and the terminator.
        char16_t key[32], name[32];
        int32_t text;
    };
    struct EscapeRateInfo
    {
        char16_t key[32], text[32];
        int32_t rate;
    };
    struct EquipTypeInfo
    {
        char16_t texts[4][32];
    };
    // Each slot owns its row and starts out null, so a lookup has to test the slot as well as the
    // range of the index.
    template <class T, size_t N>
    using Slots = std::array<std::unique_ptr<T>, N>;

    bool SetEscapeRate();
    bool SetWpnType();
    bool SetHeroBuff(bool pvp);
    bool SetEquipType();
    bool SetAttackType();
    bool SetBFAttackType();

    Slots<AttackTypeInfo, kAttackTypes> attackTypes;
    Slots<BFAttackTypeInfo, kBFAttackTypes> bfAttackTypes;
    Slots<WpnTypeInfo, kWeaponTypes> weaponTypes;
    Slots<EscapeRateInfo, kEscapeRates> escapeRates;
    Slots<EquipTypeInfo, kEquipTypes> equipTypes;
    // The order suits a bool as index: false is 0, true is 1.
    std::array<Slots<HeroBuffInfo, kWeaponTypes>, 2> heroBuffs; // ordinary, against players
};

void LoadAttackTypeIndexes();
// Index 0 is a valid result here, unlike with the Find methods of the class, so compare with -1
// and not with 0.
int32_t FindAttackTypeIndex(const char16_t* key); // -1 when unknown
int32_t FindBFAttackTypeIndex(const char16_t* key);
