// One letter that the server sent: its kind and its bytes.
#pragma once

#include <cstdint>

class cltLetterUnit
{
public:
    bool Set(const void* bytes, int32_t length);
};
