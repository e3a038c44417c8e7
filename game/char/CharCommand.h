#pragma once

#include <cstddef>
#include <cstdint>

class cltCharCommon;

// What a player asks a non-player character for; the character's pool holds ten of them.
struct CharCommand
{
    int8_t type = 0;
    uint8_t subtype = 0;
    uint16_t size = 0;
    std::byte body[252] = {};
};
static_assert(sizeof(CharCommand) == 256);

void ExecuteCharCommand(cltCharCommon& character, const CharCommand& command);
