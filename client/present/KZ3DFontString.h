// A text as a mesh in the world, for names over heads.
#pragma once

#include "scenegraph/NiPointer.h"
#include "scenegraph/NiRefObject.h"

#include <cstdint>

class IFreeTypeResourceManager;
class NiNode;
struct NiColorA;

class KZ3DFontString : public NiRefObject
{
public:
    static constexpr int32_t kCentred = 3; // both ways

    KZ3DFontString(IFreeTypeResourceManager* fonts, int32_t unused, const char16_t* text, uint32_t size,
        const NiColorA* colour, int32_t flags);
    ~KZ3DFontString() override;

    NiNode* GetNode() const { return node; }
    float GetWidth() const { return width; }
    float GetHeight() const { return height; }
    float GetLineHeight() const { return lineHeight; }

private:
    NiPointer<NiNode> node;
    float width = 0, height = 0, lineHeight = 0;
};

// The quads that texts have been laid out into, kept for use again.
class NQuadInfoPool
{
public:
    static void Reset(); // when a map is left
};
