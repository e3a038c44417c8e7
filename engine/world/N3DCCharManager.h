// The 3D characters of one subsystem, by handle.
#pragma once

#include "engine/Forward.h"

#include <cstdint>
#include <span>

class N3DCActorData;
class N3DCChar;
class N3DCPresetData;

class N3DCCharManager
{
public:
    N3DCChar* FindChar(int32_t handle); // borrowed
    bool RemoveChar(int32_t handle);
    void RemoveAllChars();
    N3DCChar* CreateCharFromPreset(N3DCPresetData* preset, bool frustumTest);
    N3DCChar* CreateCharFromActor(N3DCActorData* actor, bool frustumTest);

    void SetRouteMark(int32_t handle, std::span<const NiPoint3> points, int32_t colour, float spacing); // colour 0 … 2
    void ClearRouteMark(int32_t handle);

    bool PickChars(N3DCChar* skip1, N3DCChar* skip2, NiPick& pick, const NiPoint3& origin, const NiPoint3& direction);

    // A frame: all of it, or its three stages.
    void ManagedFullUpdate(NiMeshUpdateProcess& process);
    void PreUpdate(NiMeshUpdateProcess& process);
    void Update(NiMeshUpdateProcess& process);
    void PostUpdate(NiMeshUpdateProcess& process);
};
