#include "game/char/cltPersonInfo.h"

cltPersonInfo::cltPersonInfo() = default;
cltPersonInfo::~cltPersonInfo() = default;
