// How somebody fights has three names that are easily taken for each other: his weapon, the class that his job belongs
// to, and what sort of creature he is. The fixed words by which tables name them, and the grids and categories of
// attack.
#pragma once

#include <cstdint>

enum class WeaponType : int32_t // as the table of weapon types numbers them
{
    None,
    Sword,
    Staff,
    Axe,
    Spear,
    Gun,
    Bow,
    Cannon,
    Guitar,
    Saw,
    TwoSwords,
    StormStaff,
    Whip,
    HeroBow,
    Knuckles,
};
inline constexpr int32_t kWeaponTypes = 15;
constexpr uint32_t WeaponBit(WeaponType weapon) { return 1u << uint32_t(weapon); }
// Those that areas of attack and targets of magic name, each in its order.
inline constexpr WeaponType kAreaWeapons[] = { WeaponType::Sword, WeaponType::Spear, WeaponType::Axe, WeaponType::Gun,
    WeaponType::Bow, WeaponType::Cannon, WeaponType::Staff, WeaponType::Guitar, WeaponType::Saw };
inline constexpr WeaponType kTargetWeapons[] = { WeaponType::Gun, WeaponType::Bow, WeaponType::Cannon,
    WeaponType::Sword, WeaponType::Spear, WeaponType::Axe, WeaponType::Staff, WeaponType::Guitar, WeaponType::Saw,
    WeaponType::Whip };

enum class AttackClass : int32_t // "JT_MELEE"; not the range of an attack, AttackTypeInfo::RangeClass
{
    None,
    Melee,
    Range,
    Magic,
    Bomb,
};

enum class SynType : int32_t // "SYN_HUMAN"
{
    Unknown = -1,
    Human = 1,
    Beast,
    Metal,
    Elemental,
    Plant,
    Fire,
    Frost,
    Devil,
    Boss,
    Ghost,
    Divine,
};

int32_t FindAttackGrid(const char16_t* key); // these three: -1 when unknown
int32_t FindBFAttackGrid(const char16_t* key);
int32_t FindAttackCategory(const char16_t* key);
SynType FindSynType(const char16_t* key);
AttackClass FindAttackClass(const char16_t* key);

// What the player reads; null when unknown.
const char16_t* GetAttackGridName(int32_t value);
const char16_t* GetSynTypeName(SynType type);
const char16_t* GetAttackTypeName(AttackClass attackClass, char16_t letter);

// The picture of an attack's area: answers the first number of it, 0 when there is none.
int32_t GetAttackGridPicture(int32_t value, int32_t& sheet, int32_t& cell);
