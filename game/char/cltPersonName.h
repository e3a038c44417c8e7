#pragma once

#include "core/Format.h"

#include <cstdint>
#include <string_view>

struct cltPersonName
{
    cltPersonName() { Init(); }
    void Init() { Set(0, u"NOPERSONNAME"); }
    void Set(int32_t newId, std::u16string_view newName)
    {
        id = newId;
        CopyText(name, 24, newName);
    }
    void Copy(const cltPersonName& other) { *this = other; }

    int32_t id = 0;
    char16_t name[24] = {};
};
static_assert(sizeof(cltPersonName) == 52);
