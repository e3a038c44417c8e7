#pragma once

#include <cstdint>

struct CombinationEntry
{
    int32_t unique = 0;
    int32_t count = 0;
    int32_t value8 = 0;
    int32_t value12 = 0;
};

// What can be combined into what, as the server sends it.
struct CombinationRecord
{
    int32_t key = 0;
    int32_t value4 = 0;
    int32_t value8 = 0;
    int8_t value12 = 0;
    int16_t unique = 0;
    int16_t count = 0;
    CombinationEntry entries[5];
    int8_t value100 = 0;
    int16_t value102 = 0;
    int8_t value104 = 0;
};
static_assert(sizeof(CombinationRecord) == 108);

bool IsValidCombinationRecord(const CombinationRecord& record);
const CombinationEntry* GetValidCombinationEntry(const CombinationRecord& record, int32_t index); // null when not valid
