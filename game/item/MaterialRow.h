#pragma once

#include <cstdint>

struct MaterialRow
{
    void Clear() { *this = MaterialRow(); }

    int32_t unique = 0; // 0: the list's head or foot
    int32_t count = 0;
    char16_t name[64] = {};
    char16_t countText[20] = {};
};
