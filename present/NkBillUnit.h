// Pictures in the world that always face the camera: names, numbers, bars. Sizes are screen pixels, 40 to one unit of
// the world. Made once; a second Create answers false.
#pragma once

#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiPointer.h"

#include <cstdint>
#include <span>

class NiBillboardNode;
class NiFloatExtraData;
class NiTexture;

enum BillAnchor : int32_t
{
    kBillCentre,
    kBillBottomCentre,
    kBillBottomLeft,
    kBillBottomLeftMoved,
    kBillTopLeft,
};

class NkBillUnit
{
public:
    static constexpr float kWorldPerPixel = 0.025f;

    NkBillUnit();
    ~NkBillUnit();

    // `mode` is how it faces the camera: NiBillboardNode::Mode.
    bool CreateQuad(float width, float height, int32_t mode); // in the world's size
    bool CreateAnchored(float width, float height, int32_t anchor, int32_t mode);
    // Cells side by side, for digits; each shows (u, v) of the texture, from its left top corner on.
    bool CreateRow(float width, float height, int32_t count, float u, float v, int32_t mode);
    bool CreateRowNoDepth(float width, float height, int32_t count, float u, float v, int32_t mode);
    bool CreateRowOffset(float width, float height, int32_t count, float offset, float u, float v, int32_t mode);
    bool CreateRowHalf(float width, float height, int32_t count, float u, float v, int32_t mode);
    bool CreateRowFrom(
        float start, float width, float height, int32_t count, float offset, float u, float v, int32_t mode);
    bool CreateRowTight(float width, float height, int32_t count, float offset, float u, float v, int32_t mode);

    bool SetTexture(NiTexture* texture);
    bool SetAlpha(float alpha);
    bool SetTextureOffset(float u, float v);
    bool SetCellTextureOffset(int32_t cell, float u, float v); // of one cell of a row
    bool SetPosition(const NiPoint3& position);
    void ApplyMaterial(const char* name);
    NiBillboardNode* GetNode() const { return node; }
    float GetWidth() const { return width; } // in the world's size
    float GetHeight() const { return height; }

private:
    struct Row
    {
        int32_t count = 1;
        float step = 0, start = 0; // along x
        float u = 1, v = 1;
        bool depthTest = true;
    };
    bool Create(const NiPoint3 (&corners)[4], const Row& row, int32_t mode);
    bool CreateCentredRow(float pixelWidth, float pixelHeight, Row row, int32_t mode);

    NiPointer<NiBillboardNode> node;
    NiPointer<NiFloatExtraData> alpha;
    float width = 0, height = 0;
};
