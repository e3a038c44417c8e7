// The three words of flags that an item has: of its class, of itself, and of who may use it.
#pragma once

#include "core/Bits.h"

#include <cstdint>

enum class ItemTypeFlag : uint32_t
{
    Graded = 0x1,
    NeverMaterial = 0x2,
    Usable = 0x4,
    Craftable = 0x8,
    FirstEquipSlot = 0x10,
    BodyArmour = 0x20,
    SecondHand = 0x40,
    PartModel = 0x200,
    AttachedModel = 0x400,
    Hidden = 0x800,   // from lists
    NotUsed = 0x1000, // worn things and materials
    NotCraftableNow = 0x2000,
    Breakable = 0x4000,
    Auction = 0x8000,
    Equipment = 0x20000,
    OtherWeaponNames = 0x80000, // only kinds with a second sort of weapon wear it
    NotOnFigure = 0x100000,     // wearing it changes nobody's look
    ByVariant = 0x200000,
    CashExchange = 0x400000,
};
template <>
inline constexpr bool kIsBits<ItemTypeFlag> = true;

enum class ItemFlag : uint32_t
{
    Usable = 0x1, // else nothing comes of using it
    Collection = 0x2,
    Tradeable = 0x4,
    Bit3 = 0x8, // only stored
    NpcBuys = 0x10,
    FitsBody = 0x20,
    Bit6 = 0x40,   // only stored
    Bit7 = 0x80,   // only stored
    Pack8 = 0x100, // packs that open in a way of their own: this, Pack17, Pack21
    AnyClass = 0x200,
    Auction = 0x400,
    Bit11 = 0x800,  // only stored
    Bit12 = 0x1000, // only stored
    ItemBoxExchange = 0x2000,
    Craftable = 0x4000,
    Bit15 = 0x8000, // only stored
    WholeHead = 0x10000,
    Pack17 = 0x20000,
    MasterMagic = 0x40000,
    BoundByGrade = 0x80000,
    Timed = 0x100000,
    Pack21 = 0x200000,
    BoundWhenMade = 0x400000,
    CashExchange = 0x800000,
    BowHeroHead = 0x1000000, // leaves the head of these heroes alone
    OpensAlone = 0x2000000,  // not many packs at once
    Bit26 = 0x4000000,       // only stored
    NoticeLine = 0x8000000,
};
template <>
inline constexpr bool kIsBits<ItemFlag> = true;

enum class UseFlag : uint32_t
{
    PersonCheck = 0x1,
    MasterOnly = 0x2,
    NotForHeroes = 0x4,
    TwoHanded = 0x8,
    MasterLevel = 0x10, // ETC items: whose level counts
    MemberLevel = 0x20,
    SpecialKindsOnly = 0x40,
    PlainKindsOnly = 0x80,
};
template <>
inline constexpr bool kIsBits<UseFlag> = true;
