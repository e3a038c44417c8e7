// What the server answers to a request: a result code with its values.
#pragma once

#include <cstdint>

struct cltServerResponseValue
{
    int32_t code = 0;
    int32_t siPara1 = 0;
    int32_t para2 = 0;
    int32_t para3 = 0;
    bool operator==(const cltServerResponseValue&) const = default;
};
static_assert(sizeof(cltServerResponseValue) == 16);
