// A loaded map as the player sees it: it tells the map windows, and marks where he sends his character.
#pragma once

#include "game/world/cltMapCommon.h"

#include <memory>

class _MoveMark;

class cltMapClient : public cltMapCommon
{
public:
    cltMapClient(int32_t map, int32_t type, int32_t width, int32_t height);
    ~cltMapClient() override;

    bool OnMapLoaded(const char* basePath, int32_t worldKind) override;
    _MoveMark& GetMoveMark(); // where the player sends his character

private:
    std::unique_ptr<_MoveMark> moveMark; // made when it is first asked for
};
