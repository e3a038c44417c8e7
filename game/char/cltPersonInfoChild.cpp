#include "game/char/cltPersonInfoChild.h"

#include "game/world/CCorpsPersonInfoClient.h"

cltPersonInfoChild::cltPersonInfoChild() : corps(std::make_unique<CCorpsPersonInfoClient>()) {}

cltPersonInfoChild::~cltPersonInfoChild() = default;
