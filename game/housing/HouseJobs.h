// Which mercenaries can work in a house, and as what.
#pragma once

#include <cstdint>
#include <span>

enum class HouseJob : int32_t
{
    None = -1,
    Cook = 0,
    Steward = 1,
    Artisan = 2,
    Sweeper = 3,
};

HouseJob GetJobTypeOfKind(int32_t mercenaryKind);
inline bool IsEmployableKind(int32_t mercenaryKind) { return GetJobTypeOfKind(mercenaryKind) != HouseJob::None; }
int32_t GetJobKind(int32_t mercenaryKind); // the kind as which he is seen at work; -1 none
HouseJob GetJobTypeOfJobKind(int32_t jobKind);
const char16_t* GetJobName(int32_t jobType);
bool HasCraftJob(int32_t mercenaryKind);                // cooks and artisans
const char16_t* GetCraftJobName(int32_t mercenaryKind); // "none" for all others
const char16_t* GetWorkStateName(int32_t workState);

int32_t GetCraftCategory(int32_t craftKind); // 0 … 8; -1 none
std::span<const int32_t> GetCraftKinds(int32_t category);
const char16_t* GetCraftCategoryName(int32_t category);
