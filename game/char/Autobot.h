// A helper that hunts for the player while a buff of his lasts, as the server lists them
// (GAMEMSG_RESPONSE_AUTOBOTDATA).
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>

struct Autobot
{
    uint8_t id = 0;
    uint8_t unused1[3] = {};
    int32_t buff = 0;            // 0: none
    int32_t kind = 0;            // whose figure he has
    int32_t sheet = 0, cell = 0; // his picture
    int32_t text = 0;            // of the interface table: what he does
    std::byte unused24[32] = {};
};
static_assert(sizeof(Autobot) == 56);

using AutobotTable = std::array<Autobot, 32>;
