#pragma once

#include "core/Geometry.h"
#include "scenegraph/NiMesh.h"

// Rectangles on the screen, drawn with the screen camera: 0 to 1 from the top left corner.
class NiMeshScreenElements : public NiMesh
{
    NI_OBJECT(NiMeshScreenElements, NiMesh);

public:
    NiMeshScreenElements() = default; // one rectangle over the whole target

    size_t AddRectangle(float left, float top, float width, float height);
    void Draw(NiRenderer& renderer); // sets the screen camera, and the old one again

private:
    struct Rectangle
    {
        float left, top, width, height;
        float u0 = 0, v0 = 0, u1 = 1, v1 = 1;
    };
    void Rebuild();
    std::vector<Rectangle> rectangles;
};
