// A loaded map as the client sees it, with its move mark.
#pragma once

#include "game/world/cltMapCommon.h"

#include <cstdint>

class cltMapClient : public cltMapCommon
{
public:
    virtual void OnMapLoaded(const char* path, int32_t loadKind);
};
