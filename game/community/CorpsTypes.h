// What belongs to the three corps.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

constexpr int32_t kCorps = 3, kNoCorps = 3;

struct CharCorpsRow // of a kind of mercenary
{
    int32_t corps = kNoCorps;
    int32_t valueA = 0, valueB = 0, valueC = 0;
    int32_t levelCap = 200;
};

struct CorpsRow
{
    std::u16string name;
    int32_t values[4] = {}; // texts of name and description, picture, its column
    int32_t more[10] = {};
};

struct CorpsSkill
{
    int32_t corps = kNoCorps;
    int32_t magic = 0;
    std::u16string name, shortName;
    int32_t value = 0;
    int16_t grade = 0;
    bool inSquadOnly = false; // else those who wait in the hall count, too
    int32_t needed = 0;
    std::vector<int32_t> kinds;
    int32_t corpsLevel = 0;
};

struct CorpsHallRow
{
    int32_t values[2] = {};
    int64_t cost = 0;
    int32_t more[2] = {};
};
