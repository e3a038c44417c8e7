// Using a thing. Which container it lies in, only the request's type says.
#pragma once

#include "game/char/PickedMember.h"
#include "game/item/PickedItem.h"
#include "net/GameRequest.h"

struct UseItemRecord
{
    BagPlace16 position;
    int32_t unique = 0;
    SquadPlace8 place, targetPlace;
    int32_t choice = 0; // whom a marble holds
};
static_assert(sizeof(UseItemRecord) == 16);

inline uint16_t UseRequestOf(const PickedItem& item)
{
    const ItemLocation where = item.Where();
    return where.IsIn(ItemLocation::ExtraBag)   ? GAMEMSG_REQUEST_EXTRAITEMUSE
           : where.IsIn(ItemLocation::QuickBar) ? GAMEMSG_REQUEST_QUICKITEMUSE
                                                : GAMEMSG_REQUEST_USEITEM;
}

// On whom it is used; without one, on who carries it.
inline UseItemRecord MakeUse(const PickedItem& item)
{
    return { .position = item, .unique = item.GetUnique(), .place = item.GetOwner(), .targetPlace = item.GetOwner() };
}
inline UseItemRecord MakeUse(const PickedItem& item, const PickedMember& whom)
{
    return { .position = item, .unique = item.GetUnique(), .place = item.GetOwner(), .targetPlace = whom };
}
