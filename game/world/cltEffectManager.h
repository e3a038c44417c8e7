// The effects of the table, played on characters and places.
#pragma once

#include "engine/Char3DKey.h"

#include <cstdint>

class NEffectInstance;

class cltEffectManager
{
public:
    bool PlayEffect(Char3DKey character, int32_t effect, bool on);
    NEffectInstance* CreateEffect(float x, float y, float z, int32_t effect);
    void RemoveEffect(NEffectInstance* instance);
    void Action();
    float GetPlayTime(int32_t effect) const;
    bool TestEffectFlags(int32_t effect, uint32_t mask) const;
    const char16_t* GetEffectName(int32_t effect) const;
};

int32_t GetEffectIndex(const char16_t* key);
int32_t FindEffectIndexByScan(const char16_t* name);
int32_t FindEffectEventId(const char16_t* name);
const char16_t* GetEffectEventName(int32_t event);
