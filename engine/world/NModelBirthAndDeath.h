// An effect model with a life of its own: it is born, plays, dies, waits for its particles and leaves the scene.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

class NModelBirthAndDeath
{
public:
    bool Start(int32_t cycles); // 0: endless
    bool Die(bool deferred);    // plays "death"
};

NModelBirthAndDeath* CreateKfmModel(NiActorManager* actor);
NModelBirthAndDeath* CreateNifModel(NiAVObject* model);
void ReleaseModelToCollector(NiObject* model); // any thread
void UpdateModelCollector();                   // once a frame: lets them go
