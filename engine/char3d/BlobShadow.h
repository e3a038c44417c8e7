// The round spot below a character: a decal on the ground.
#pragma once

#include "scenegraph/NiMesh.h"

class NWorldManager;

class BlobShadow
{
public:
    explicit BlobShadow(NWorldManager& world);
    ~BlobShadow();
    BlobShadow(const BlobShadow&) = delete;
    BlobShadow& operator=(const BlobShadow&) = delete;

    enum Look : int32_t
    {
        kSpot,
        kRing,
        kSecondRing,
    };
    void SetTexture(int32_t look);
    void SetHalfSize(float value);
    void Place(const NiPoint3& character); // as often as it likes: only a new place counts
    void SetAlpha(float alpha);
    void SetShown(bool on) { mesh->SetCulled(!on); }

private:
    NWorldManager& world;
    const NiPointer<NiMesh> mesh;
    float halfSize = 0.4f;
    NiPoint3 place;
    uint32_t laidOn = 0; // revision of the ground
};
