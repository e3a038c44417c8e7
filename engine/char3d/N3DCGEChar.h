// The character of the game: the general one with its measures, fading, outline and hovering.
#pragma once

#include "engine/world/N3DCChar.h"

class N3DCGEChar : public N3DCChar
{
public:
    float GetBoundWidth();
    float GetBoundHeight();
    NiPoint3 GetBoundCenter();
};
