#include "game/char/cltCharCommon.h"

#include "game/item/ItemCollectState.h"

cltCharCommon::cltCharCommon(cltCharManager* owner) : owner(owner), itemCollection(std::make_unique<ItemCollectState>())
{
}

cltCharCommon::~cltCharCommon() = default;
