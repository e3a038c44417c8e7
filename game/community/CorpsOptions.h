// What the sockets of a mercenary's skin add to him, and the words for it.
#pragma once

#include <cstdint>
#include <span>
#include <string>

struct CorpsOptions
{
    static constexpr int32_t kSockets = 3;

    int32_t CountFilled() const;
    int32_t Sum(int32_t kind) const;

    uint8_t kinds[kSockets] = {}; // 1..21, 0: nothing there
    uint8_t unused3 = 0;
    int16_t grades[kSockets] = {}; // 1..7
    uint8_t unused10[2] = {};
    int32_t values[kSockets] = {};
};
static_assert(sizeof(CorpsOptions) == 24);

struct CorpsBonus // that a socket can get
{
    int32_t kind = 0, grade = 0, value = 0;
};

std::u16string MakeCorpsOptionText(const CorpsOptions& options, int32_t openSockets);
std::u16string MakeCorpsBonusText(std::span<const CorpsBonus> bonuses);
