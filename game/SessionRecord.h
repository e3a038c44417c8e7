// Who plays, as the login and game servers are told. It holds secrets: never logged, wiped on the way back to the
// login.
#pragma once

#include "net/TextField.h"

#include <cstdint>

struct SessionRecord
{
    char16_t account[64] = {};
    char16_t password[129] = {}; // as sent: transformed
    uint8_t provider = 0;        // of the account
    uint32_t loginNumber = 0;    // from the login answer
    TextField<10> sessionText;
    char16_t macText[32] = {};
    char16_t webKey[256] = {}; // from message 4492; used once
    char loginKey[10] = {};    // from the login answer

    // What the provider's answer brought along for the game server.
    char providerKey[20] = {};
    TextField<128> providerText;
    uint8_t providerByte = 255;
    uint32_t providerValue1 = 0;
    uint32_t providerValue2 = uint32_t(-1);

    [[nodiscard]] bool IsTooYoungForBets() const { return providerByte < 6; }
};
