// Small services over scene objects.
#pragma once

#include "engine/Forward.h"

NiAVObject* FindNodeWithName(NiAVObject* root, const char* name);
NiPoint3 GetModelSize(NiAVObject* model, bool cache, bool force, NiPoint3* corner);
