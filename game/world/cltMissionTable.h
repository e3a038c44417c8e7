// The missions that start by a kind and a value.
#pragma once

#include <cstdint>

class cltMissionTable
{
public:
    int32_t FindStartIndex(int32_t kind, int32_t value) const;
    int32_t GetStartKind(int32_t id) const;
    bool IsQuizTextEqual(int32_t textId, const char16_t* text) const;
    int32_t GetMissionTypeFromName(const char16_t* name) const;
};
