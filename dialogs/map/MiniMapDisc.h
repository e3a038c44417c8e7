// The round piece of a map's picture in the mini-map, and the arrow that stands for the player: models in a dialog, in
// its pixels.
#pragma once

#include "scenegraph/NiMesh.h"
#include "scenegraph/NiPointer.h"

#include <string_view>

class MiniMapDisc
{
public:
    static constexpr float kRadius = 78;

    MiniMapDisc();

    void SetPicture(std::u16string_view path); // a missing file: the disc stays dark
    // The part of the picture that shows, in shares of its size.
    void SetPart(NiPoint2 centre, NiPoint2 radius);
    NiMesh* GetMesh() const { return mesh; }

private:
    NiPointer<NiMesh> mesh;
};
