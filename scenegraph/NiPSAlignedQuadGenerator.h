#pragma once

#include "scenegraph/NiPSParticleSystem.h"
#include "scenegraph/NiSkinningMeshModifier.h"

// Particles whose texture is a sheet of pictures, one after the other in rows: each particle shows one at a time.
class NiPSAlignedQuadGenerator : public NiMeshModifier
{
    NI_OBJECT(NiPSAlignedQuadGenerator, NiMeshModifier);

public:
    uint16_t across = 1, down = 1;                // pictures on the sheet
    uint16_t first = 0, count = 0;                // what a life shows
    float firstVariation = 0, countVariation = 0; // from one particle to the next
    float firstSeconds = 0, lastSeconds = 0;      // how long the first and the last one rest
    bool thereAndBack = false;

    uint32_t GetPictureCount() const { return uint32_t(across) * down; }
    // The upper left corner of the picture that the particle shows now; each is 1 / across wide and 1 / down high.
    NiPoint2 FindPicture(const NiPSParticleSystem::Particle& particle) const;

    void Stream(NiArchive&) override;

private:
    struct Stretch // how speed draws a quad out; only kept
    {
        float amount = 0, limit = 1, rest = 1;
    } stretch[2];
    NiPoint2 center;
    bool scrolls = false;
};
