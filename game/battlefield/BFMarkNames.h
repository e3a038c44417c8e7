// The rings on the ground below the fighters: by whose they are, and how many cells they cover.
#pragma once

#include <cstdint>

enum class BFMark : uint8_t
{
    Own,
    OwnAlone, // he fights by himself
    Ally,
    Enemy,
};

const char16_t* GetBFMarkName(BFMark whose, bool done, int32_t width); // an effect's key
