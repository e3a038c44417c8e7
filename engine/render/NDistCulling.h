// Lets scenery fade and vanish with the distance.
#pragma once

#include "scenegraph/NiMeshCullingProcess.h"

#include <cstdint>

class NDistCulling : public NiMeshCullingProcess
{
public:
    using NiMeshCullingProcess::NiMeshCullingProcess;
    static void SetFadeRange(float nearDistance, float farDistance);
};

void SetCullingMode(int32_t mode); // 1 smooth, 2 pop, 3 never shown, 4 always, 5 no alpha
int32_t GetCullingMode();
void SetDistanceCullingEnabled(bool on);
void SetCullingDistance(NiAVObject* object, float factor, bool always);
void ReplaceCullingFunctors(NiAVObject* object, float factor);
