// A picture of one tree, for dialogs.
#pragma once

#include "engine/Forward.h"

class NSpeedTreeShot
{
public:
    NiNode* GetPicture();
};
