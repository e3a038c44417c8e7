// What the ground is made of, by the name of its topmost tile: "grass". Empty outside the terrain.
#pragma once

#include "engine/Forward.h"

#include <string>

std::u16string GetGroundName(const NiPoint3& place);
