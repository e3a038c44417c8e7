#pragma once

#include "scenegraph/NiPSParticleSystem.h"

// Lets particles be born of those that die: a rocket bursts into sparks.
class NiPSSpawner : public NiObject
{
    NI_ABSTRACT(NiPSSpawner, NiObject); // clones share it

public:
    float share = 1; // of the dying ones that have children
    uint32_t least = 1, most = 1;
    uint16_t generations = 1;
    float speedVariation = 0;
    float chaos = 0; // 0: on in the old direction, 1: in any
    float life = 0, lifeVariation = 0;

    void Spawn(const NiPSParticleSystem::Particle& dying, std::vector<NiPSParticleSystem::Particle>& born) const;
    void Stream(NiArchive&) override;
};
