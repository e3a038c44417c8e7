// A text as a mesh in the world, for names over heads. It stays as it was made; another text needs another one.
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
    enum Flags : int32_t
    {
        kCentredAcross = 1,
        kCentredUp = 2,
        kCentred = 3,
    };

    // "{E105}" stands for an emoticon's model.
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
