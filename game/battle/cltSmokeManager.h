// Smoke, dust, sparks: effects that hang at a place or on a figure.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

class cltSmokeManager
{
public:
    int32_t Create(int32_t kind, float x, float y, float z, int32_t owner, const char* nodeName, int32_t repeat,
        float spin, float scale, int32_t mode, int32_t key); // id 1..1499, 0 none
    void Stop(int32_t id);
    void StopByKey(int32_t kind, int32_t key);
    int32_t Find(int32_t kind, int32_t key) const;
    void SetScale(int32_t id, float scale);
    void Remove(int32_t id);
    void RemoveAll();
    void Action();
    void UpdateAll();
    void Draw();
    void SpawnDeathSmokes(int32_t owner, int32_t ownerType);
};

int32_t FindSmokeKind(const char16_t* name); // -1 unknown
