/*
 * Builds one owned character object for each slot from 6 to 449; slots 0 to 5 start out null.
 */
#include "game/char/cltCharManager.h"

#include "game/char/cltCharClient.h"

cltCharManager::cltCharManager() : slotOfId(kUniques)
{
    for (int32_t slot = kFirstOwnSlot; slot < kUserSlots; slot++)
        characters[slot] = own.emplace_back(std::make_unique<cltCharClient>(this)).get();
}

cltCharManager::~cltCharManager() = default;
