// How the player's buffs add up, each with what it gives and how long.
#pragma once

#include "ui/DialogForm.h"

#include <cstdint>
#include <string>
#include <vector>

struct TimedBuff;

enum class BuffCategory
{
    Exp,
    Work,
    Attack,
    MagicDefence,
};

struct BuffSum
{
    int32_t percent = 100;
    std::u16string explanation; // a line for each
};

BuffSum SumBuffs(BuffCategory category);
uint32_t GetBuffsInForce(); // a bit for each that the player is told of when it begins
TextId GetBuffSourceName(int32_t source);
std::u16string DescribeBuffRate(const TimedBuff& buff); // empty for the kinds without such a text

// What the player's bought service makes of experience, in percent (100 or less: nothing), and how much of it that was.
int32_t GetServiceExpRate();
int64_t BonusPartOf(int64_t experience, int32_t rate);
