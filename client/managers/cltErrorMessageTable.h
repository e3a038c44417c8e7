// Texts for the server's error codes.
#pragma once

#include <cstdint>

class cltErrorMessageTable
{
public:
    bool Load(const char16_t* path);
    const char16_t* Find(int32_t slot, int32_t code) const; // null: none
};
