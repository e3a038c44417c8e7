// Effects that stand on a cell of the battlefield until somebody takes them away.
#pragma once

#include "core/Geometry.h"

#include <cstdint>

class NModelBirthAndDeath;
struct NiPoint3;

NModelBirthAndDeath* PlayCellEffect(Point cell, int32_t effect); // null: there is no such effect, or no ground
NModelBirthAndDeath* PlayFieldEffect(const NiPoint3& place, int32_t effect);
void RemoveCellEffect(NModelBirthAndDeath* effect);
