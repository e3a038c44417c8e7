// From the engine's space, in which z points up, to that of the loudspeakers.
#pragma once

#include "platform/Sound.h"
#include "scenegraph/NiPoint3.h"

inline platform::SoundVector ToSoundSpace(const NiPoint3& point) { return { point.x, point.z, -point.y }; }
