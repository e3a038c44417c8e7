/*
 * Works out a magic's numbers at a given level from the base and step fields of its record. The
 * getters share one pattern: base plus step times the levels above the first, scaled by a
 * percentage where an amount is passed. Those given the master's level also weigh the result
 * through GaugeFactor, which is 1 unless the magic is a gauge skill.
 */
#include "game/battle/MagicAttribute.h"

#include <algorithm>
#include <cmath>
#include <iterator>

// Gauge skills grow with the square root of the master's level.
static float GaugeFactor(const MagicAttribute& magic, int32_t master)
{
    return (magic.flags & MagicAttribute::GaugeSkill) && master > 0 ? std::sqrt(float(master)) : 1.0f;
}

template <class T>
static T Weigh(const MagicAttribute& magic, T value, int32_t master)
{
    const float factor = GaugeFactor(magic, master);
    // A weighed value loses its fraction: 10 at master level 2 becomes 14.
    return factor == 1.0f ? value : T(double(value) * double(factor));
}

int32_t MagicAttribute::GetGrowth(int32_t pair, int32_t level, int32_t master) const
{
    if (pair < 0 || pair >= int32_t(std::size(growth)))
        return 0;
    const int32_t steps = std::max(level - 1, 0) * growth[pair].step;
    // With base 5, step 7 and level 4 the steps come to 21: pair 0 gives 26, the other pairs 7.
    return Weigh(*this, growth[pair].base + (pair ? steps / 10 : steps), master);
}

int32_t MagicAttribute::GetLevelValue(int32_t level) const
{
    return std::max(level - 1, 0) * levelStep / 10 + levelBase;
}

int32_t MagicAttribute::GetPowerValue(int32_t level, int32_t intelligence, int32_t amount, int32_t master) const
{
    // Intelligence 150 at level 3 counts as 4 steps: with step 10, base 50 and amount 120 the
    // result is 90 * 120 / 100 = 108. The product needs 64 bits; the clamp comes after weighing.
    const int64_t value = (int64_t(intelligence / 75 + level - 1) * powerStep + powerBase) * amount / 100;
    return int32_t(std::clamp<int64_t>(Weigh(*this, value, master), INT32_MIN, INT32_MAX));
}

float MagicAttribute::GetRateValue(int32_t level, int32_t amount, int32_t master) const
{
    const float rate = float(rateStep) * float(std::max(level - 1, 0)) / 100 + float(rateBase);
    return rate * float(amount) / 100 * GaugeFactor(*this, master);
}

MagicAttribute::Split MagicAttribute::GetPowerValue2(
    int32_t level, int32_t intelligence, int32_t amount, int32_t master) const
{
    const int32_t value = amount * ((intelligence / 75 + level - 1) * power2Step + power2Base);
    // The rest is taken before weighing: 1234 gives 12, which is weighed, and 34, which is not.
    return { Weigh(*this, value / 100, master), value % 100 };
}

MagicAttribute::Split MagicAttribute::GetValue63(int32_t level, int32_t amount, int32_t master) const
{
    const int32_t value = amount * ((level - 1) * value64 / 10 + value63);
    return { Weigh(*this, value / 100, master), value % 100 };
}

int32_t MagicAttribute::GetValue65(int32_t level, int32_t amount) const
{
    return amount * ((level - 1) * value66 / 10 + value65) / 100;
}

int32_t MagicAttribute::GetValue93(int32_t level, int32_t master) const
{
    return Weigh(*this, (level - 1) * value94 + value93, master);
}
