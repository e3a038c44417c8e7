// Effects on the cells of the battlefield.
#pragma once

#include "core/Geometry.h"
#include "game/world/GroundEffect.h"

[[nodiscard]] GroundEffect StandOnCell(Point cell, int32_t effect); // as long as somebody keeps it
void PlayCellEffect(Point cell, int32_t effect);                    // to its end
