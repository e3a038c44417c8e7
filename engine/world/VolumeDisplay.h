// What "Setting.ini" shows to developers: the bodies by which things collide and are picked, as lines, and decals
// without their faces. Read once.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

enum class VolumeKind : uint8_t
{
    Doodad,
    Selection, // of a character
    Collision, // … with others
};

void ShowVolumes(NiNode& scene, VolumeKind kind); // of all objects below; nothing unless the setting is on
bool AreDecalsWired();
float GetCharCollisionRadius(float usual); // in model units
