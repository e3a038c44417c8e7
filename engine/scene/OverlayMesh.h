// See-through meshes that mark the ground: coloured by their vertices, tested against depth, lit by nothing.
#pragma once

#include "scenegraph/NiColor.h"
#include "scenegraph/NiMesh.h"

class NiTexture;

struct OverlayCorner // three make a triangle
{
    NiPoint3 place;
    NiColorA colour;
    NiPoint2 picture;
};

NiPointer<NiMesh> MakeOverlayMesh(const char* name, NiTexture* texture = nullptr); // without triangles
void SetOverlayTriangles(NiMesh& mesh, std::span<const OverlayCorner> corners);
void AttachOverlayProperties(NiMesh& mesh); // to a mesh of another make
