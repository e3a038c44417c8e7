// The set of status effects (buffs, curses, seals) that a character carries: one bit an effect. It travels in messages.
#pragma once

#include <cstddef>
#include <cstdint>

enum StatusBit : int32_t
{
#define STATUS(bit, key) STATUS_##key = bit,
#include "game/char/StatusBits.inc"
#undef STATUS
    kStatusBits = 363
};

struct StatusFlags
{
    static constexpr int32_t kWords = 12;

    uint32_t words[kWords] = {};

    static constexpr StatusFlags Bit(int32_t bit) // none for a bit outside 0..383
    {
        StatusFlags flags;
        if (bit >= 0 && bit < kWords * 32)
            flags.words[bit / 32] = 1u << bit % 32;
        return flags;
    }

    constexpr bool Has(int32_t bit) const
    {
        return bit >= 0 && bit < kWords * 32 && (words[bit / 32] >> bit % 32 & 1) != 0;
    }
    constexpr bool Meets(const StatusFlags& other) const // do the two share an effect?
    {
        for (int32_t i = 0; i < kWords; i++)
            if (words[i] & other.words[i])
                return true;
        return false;
    }
    constexpr bool IsEmpty() const { return *this == StatusFlags(); }

    constexpr StatusFlags& operator|=(const StatusFlags& other)
    {
        for (int32_t i = 0; i < kWords; i++)
            words[i] |= other.words[i];
        return *this;
    }
    constexpr void Remove(const StatusFlags& other)
    {
        for (int32_t i = 0; i < kWords; i++)
            words[i] &= ~other.words[i];
    }
    constexpr bool operator==(const StatusFlags&) const = default;
};
static_assert(sizeof(StatusFlags) == 48);

const char16_t* GetStatusName(int32_t bit);        // null outside 0..362
StatusFlags FindStatusFlags(const char16_t* name); // none when unknown; letter case counts
