// Effects that stand on a cell of the battlefield until somebody takes them away.
#pragma once

#include "core/Geometry.h"

#include <cstdint>

class NModelBirthAndDeath;

NModelBirthAndDeath* PlayCellEffect(Point cell, int32_t effect); // null: there is no such effect, or no ground
void RemoveCellEffect(NModelBirthAndDeath* effect);
