// The name over a character's head.
#pragma once

#include "engine/Char3DKey.h"

class NiNode;
class cltCharClient;

class cltCharNameTag
{
public:
    void Build(const char16_t* name, Char3DKey key, cltCharClient* character);
    void Update();
    void SetVisible(bool on);
    void Release(NiNode* mount);
};
