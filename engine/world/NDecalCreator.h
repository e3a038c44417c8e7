// Lets flat models lie on surfaces: the ground, or the floor of a house.
//
//     NDecalCreator::ConvertToDecalGeometry(marker, world->GetDecalCreators());
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiPointer.h"

#include <cstdint>
#include <vector>

// Where a decal lies: a parallelogram seen from above, with the picture on it, and how far down and up it reaches.
struct DecalArea
{
    NiPoint2 corner, across, down; // the edges go from the corner
    float low = 0, high = 0;
    NiPoint2 picture, pictureAcross{ 1, 0 }, pictureDown{ 0, 1 }; // texture coordinates, in the same way

    static DecalArea Around(const NiPoint3& center, float halfSize);
};

struct DecalTriangle
{
    NiPoint3 corners[3], normals[3];
};

struct DecalCorner // three make a triangle
{
    NiPoint3 place, normal;
    NiPoint2 picture;
};

class NDecalCreator
{
public:
    struct Box
    {
        float left, right, bottom, top, low, high;
    };

    NDecalCreator() { MarkChanged(); }
    virtual ~NDecalCreator() { MarkChanged(); }
    NDecalCreator(const NDecalCreator&) = delete;
    NDecalCreator& operator=(const NDecalCreator&) = delete;

    // Adds the surface's triangles that reach into the box, in places of the world; others do no harm.
    virtual void Collect(const Box& box, std::vector<DecalTriangle>& triangles) = 0;

    // What lies below the area: the surfaces' triangles, cut at its edges and lifted a little.
    static std::vector<DecalCorner> Cut(const DecalArea& area, const std::vector<NDecalCreator*>& surfaces);
    static void CreateDecal(NiMesh& mesh, const DecalArea& area, const std::vector<NDecalCreator*>& surfaces);
    static NiPointer<NiMesh> CreateDecalMesh(); // an empty one

    // Every mesh below a node with "DECAL" in its name lies on the surfaces from now on, wherever the model goes. The
    // list must live as long as the model does.
    static bool ConvertToDecalGeometry(NiAVObject* model, const std::vector<NDecalCreator*>& surfaces);

    // Grows when any surface comes, goes or changes: what lies there is then laid anew.
    static uint32_t GetRevision();
    static void MarkChanged();
};
