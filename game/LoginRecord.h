// What was typed on the login screen.
#pragma once

#include <cstdint>

struct LoginRecord
{
    char16_t account[64] = {};
    char16_t password[70] = {}; // as typed: never stored, never logged
    uint8_t provider = 0;
    uint8_t unused269 = 0;
};
