// Pictures in the world that always face the camera: names, numbers, bars. The world's size is the given one times
// 0.025. Made once; a second Create answers false.
#pragma once

#include "scenegraph/NiPointer.h"

#include <cstdint>

class NiBillboardNode;
class NiTexture;
struct NiPoint3;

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
    NkBillUnit();
    ~NkBillUnit();

    bool CreateQuad(float width, float height, int32_t mode); // in the world's size
    bool CreateAnchored(float width, float height, int32_t anchor, int32_t mode);
    // Cells of one texture side by side, each (u, v) large in it.
    bool CreateRow(float width, float height, int32_t count, float u, float v, int32_t mode);
    bool CreateRowNoDepth(float width, float height, int32_t count, float u, float v, int32_t mode);
    bool CreateRowOffset(float width, float height, int32_t count, float u, float v, int32_t mode);
    bool CreateRowHalf(float width, float height, int32_t count, float u, float v, int32_t mode);
    bool CreateRowFrom(float width, float height, int32_t count, float u, float v, int32_t mode);
    bool CreateRowTight(float width, float height, int32_t count, float u, float v, int32_t mode);

    bool SetTexture(NiTexture* texture);
    bool SetAlpha(float alpha);
    bool SetTextureOffset(float u, float v);
    bool SetPosition(const NiPoint3& position);
    void ApplyMaterial(const char* name);
    NiBillboardNode* GetNode() const { return node; }
    float GetWidth() const { return width; }
    float GetHeight() const { return height; }

private:
    NiPointer<NiBillboardNode> node;
    float width = 0, height = 0;
};
