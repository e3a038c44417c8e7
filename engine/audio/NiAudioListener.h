// The ears of the player.
#pragma once

#include "engine/Forward.h"

class NiAudioListener
{
public:
    void SetDirection(const NiPoint3& direction);
    void SetUp(const NiPoint3& up);
    void SetPosition(const NiPoint3& position);
    void Update();
};
