// Bodies described by their distance to any point, turned into meshes with painted textures. What grows together
// smoothly, such as a figure or a rock, is made so.
#pragma once

#include "demo/models/Paint.h"
#include "scenegraph/NiMesh.h"

#include <functional>
#include <vector>

namespace demo
{
    // --- Distances: negative inside ---
    float RoundCone(const NiPoint3& place, const NiPoint3& a, const NiPoint3& b, float radiusA, float radiusB);
    float Ellipsoid(const NiPoint3& place, const NiPoint3& center, const NiPoint3& radii);
    float RoundBox(const NiPoint3& place, const NiPoint3& center, const NiPoint3& half, float rounding);
    float Join(float a, float b, float softness); // grown together
    float Cut(float body, float hole, float softness);

    struct Solid
    {
        std::function<float(const NiPoint3&)> distance;
        std::function<NiColor(const NiPoint3&)> color;           // on the surface
        NiPoint3 low, high;                                      // it lies between these
        float cell;                                              // the mesh's fineness
        std::function<float(const NiPoint3&)> surroundings = {}; // what else shades it; with itself

        NiPoint3 Normal(const NiPoint3& place) const;
        float Openness(const NiPoint3& place, float reach) const; // 1 in the open, less in folds and corners
    };

    struct Surface
    {
        std::vector<NiPoint3> places, normals;
        std::vector<NiPoint2> texture;
        std::vector<uint16_t> indices;

        void Add(const Surface& other);
        void AddMirrored(); // the same on the other side of x = 0
        NiPointer<NiMesh> ToMesh() const;
    };
    Surface Polygonise(const Solid& solid);

    // Paints the solid's colours, shaded in its folds, as seen from four sides into the four quarters of the area, and
    // lays the surface's texture coordinates over them. The coordinates alone, for a coarser mesh of a solid that is
    // painted already.
    void LayTexture(const Solid& solid, Surface& surface, const Rect& area);
    void BakeTexture(const Solid& solid, Surface& surface, platform::Image& picture, const Rect& area, float foldReach);
}
