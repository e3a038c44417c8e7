// The talismans that the squad's members wear: entries of cltSolTalismanSlots.
#pragma once

#include <cstdint>

struct TalismanChange // GAMEMSG_RESPONSE_PERSON_TALISMAN_SET and _UNSET
{
    int16_t entry = -1; // where the talisman lies
    uint8_t place = 0;  // of the member
    uint8_t column = 0;
};
static_assert(sizeof(TalismanChange) == 4);

struct TalismanList // GAMEMSG_RESPONSE_PERSON_TALISMAN_INFO_ALL
{
    int16_t entries[9][3];
};
