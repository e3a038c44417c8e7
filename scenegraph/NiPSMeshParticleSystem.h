#pragma once

#include "scenegraph/NiPSParticleSystem.h"

// Particles that are models: stones, leaves, shards. Each is one of the masters, by chance.
class NiPSMeshParticleSystem : public NiPSParticleSystem
{
    NI_OBJECT(NiPSMeshParticleSystem, NiPSParticleSystem);

public:
    void AddMaster(NiAVObject* model); // its own place counts no more

    void UpdateNodeBound() override;
    void UpdatePropertiesDownward(const NiPointer<NiPropertyState>& parentState) override;
    void UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>& parentState) override;
    void OnVisible(NiCullingProcess& process) override;
    void Stream(NiArchive&) override;
    void OnLoaded() override;

protected:
    void CloneParts(NiCloningProcess&) override;

private:
    NiPointer<NiAVObject> Copy(const NiAVObject& master) const;

    std::vector<NiPointer<NiAVObject>> masters;
    std::vector<std::vector<NiPointer<NiAVObject>>> copies; // of each master, as many as were ever seen at once
    uint32_t poolSize = 0;                                  // what files say of it; copies are made as they are needed
    bool fillsPool = true;
};
