// Sky, light and fog of the places, blended from one to the next.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

class NAtmosphereManager
{
public:
    void ChangeAtmosphere(const char* name, float seconds);
    void Clear();
    void SetFolder(const char* folder);
    void Update(float step, float time, float dayTime);
};

void SetSkyMode(int32_t mode); // 0 dome, 1 box, 2 none
void SetAtmosphereBackgroundLoading(bool on);
void CreateAtmosphereManagers();
void DestroyAtmosphereManagers();
