#pragma once

#include "game/item/ItemLocation.h"
#include "net/GameRequest.h"

#include <cstdint>

struct UseItemRecord
{
    int16_t position = 0;
    int32_t unique = 0;
    uint8_t place = 0;
    uint8_t targetPlace = 0;
    int32_t unused = 0;
};
static_assert(sizeof(UseItemRecord) == 16);

// Which container it lies in, only the request's type says.
inline ItemLocation WhereUsed(const UseItemRecord& use, int32_t requestType)
{
    return ItemLocation::Make(requestType == GAMEMSG_REQUEST_EXTRAITEMUSE   ? ItemLocation::ExtraBag
                              : requestType == GAMEMSG_REQUEST_QUICKITEMUSE ? ItemLocation::QuickBar
                                                                            : ItemLocation::Carried,
        use.place, use.position, 0);
}
