#pragma once

#include "core/Bits.h"

#include <cstdint>

// What a kind of character is and may do. Several: KindFlag::HERO | KindFlag::SOL.
enum class KindFlag : uint64_t
{
#define KIND_FLAG(name, bit) name = uint64_t(1) << bit,
#include "game/char/KindFlags.inc"
#undef KIND_FLAG
};

template <>
inline constexpr bool kIsBits<KindFlag> = true;

uint64_t ParseAtbFlags(const char16_t* names); // joined by plus signs; an unknown name shows a box
uint64_t FindAtbFlag(const char16_t* name);
int32_t FindDifficulty(const char16_t* name); // 0 VERYEASY … 4 VERYHARD; 0 when unknown
