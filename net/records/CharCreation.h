// Making a hero: GAMEMSG_REQUEST_MAKENEWCHAR carries a CharListEntry.
#pragma once

#include "net/TextField.h"

#include <cstdint>

struct CheckNameRequest // GAMEMSG_REQUEST_CHECKDUPNAME
{
    TextField<24> name;
    uint8_t one = 1;
    uint8_t unused49 = 0;
};
static_assert(sizeof(CheckNameRequest) == 50);

struct ChangeNameRequest
{
    static constexpr uint16_t kType = 3190;

    uint8_t kind = 0; // as in CFChangeNameDlg
    uint8_t unused1 = 0;
    TextField<24> name;
    uint8_t unused50[2] = {};
    int32_t value = 0;
};
static_assert(sizeof(ChangeNameRequest) == 56);
