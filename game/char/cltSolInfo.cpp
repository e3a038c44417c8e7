#include "game/char/cltSolInfo.h"

#include "game/item/cltPItemInfo.h"

cltSolInfo::cltSolInfo() = default;
cltSolInfo::~cltSolInfo() = default;
cltSolInfo::cltSolInfo(cltSolInfo&&) noexcept = default;
cltSolInfo& cltSolInfo::operator=(cltSolInfo&&) noexcept = default;
