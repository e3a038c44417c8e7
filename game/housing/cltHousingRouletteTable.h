// What the roulette of the houses may give.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

struct HousingRouletteDrop
{
    int32_t id = 0;
    std::u16string name;
    int32_t values[3] = {};
    std::u16string text;
};

class cltHousingRouletteTable
{
public:
    cltHousingRouletteTable(); // reads the table

    const std::vector<HousingRouletteDrop>& GetDrops() const { return drops; }

private:
    std::vector<HousingRouletteDrop> drops;
};
