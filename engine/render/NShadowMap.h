// The shadows that the sun casts.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

class NAtmosphereDome;
class NCameraController;

class NShadowMap
{
public:
    static NShadowMap* Create(NiLight* light, int32_t exponent, NCameraController* camera, NAtmosphereDome* dome,
        NiRenderer* renderer, NiTexture* mask);

    bool AddCaster(NiAVObject* object);
    bool AddReceiver(NiNode* node, bool toList);
    bool RemoveReceiver(NiNode* node);
    void SetSkipShadow(NiAVObject* object, bool skip);
    void Render(NiCamera* camera, bool chars, bool bigObjects, bool event);
};
