// A loaded map as the player sees it: it tells the map windows.
#pragma once

#include "game/world/cltMapCommon.h"

class cltMapClient : public cltMapCommon
{
public:
    using cltMapCommon::cltMapCommon;

    bool OnMapLoaded(const char* basePath, int32_t worldKind) override;
};
