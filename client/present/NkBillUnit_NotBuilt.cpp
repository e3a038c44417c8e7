/*
 * Gives the billboard's creation, texture, alpha and position methods bodies that ignore their
 * arguments and return the result of NOT_BUILT. No method assigns the node or the size, so GetNode
 * stays null and GetWidth and GetHeight stay 0 throughout the object's life.
 */
#include "client/present/NkBillUnit.h"

#include "core/NotBuilt.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiCollisionData.h"

bool NkBillUnit::CreateQuad(float, float, int32_t) { return NOT_BUILT("create quad"); }

bool NkBillUnit::CreateAnchored(float, float, int32_t, int32_t) { return NOT_BUILT("create anchored"); }

bool NkBillUnit::CreateRow(float, float, int32_t, float, float, int32_t) { return NOT_BUILT("create row"); }

bool NkBillUnit::CreateRowNoDepth(float, float, int32_t, float, float, int32_t)
{
    return NOT_BUILT("create row no depth");
}

bool NkBillUnit::CreateRowOffset(float, float, int32_t, float, float, int32_t)
{
    return NOT_BUILT("create row offset");
}

bool NkBillUnit::CreateRowHalf(float, float, int32_t, float, float, int32_t) { return NOT_BUILT("create row half"); }

bool NkBillUnit::CreateRowFrom(float, float, int32_t, float, float, int32_t) { return NOT_BUILT("create row from"); }

bool NkBillUnit::CreateRowTight(float, float, int32_t, float, float, int32_t) { return NOT_BUILT("create row tight"); }

bool NkBillUnit::SetTexture(NiTexture*) { return NOT_BUILT("set texture"); }

bool NkBillUnit::SetAlpha(float) { return NOT_BUILT("set alpha"); }

bool NkBillUnit::SetTextureOffset(float, float) { return NOT_BUILT("set texture offset"); }

bool NkBillUnit::SetPosition(const NiPoint3&) { return NOT_BUILT("set position"); }

void NkBillUnit::ApplyMaterial(const char*) { NOT_BUILT("apply material"); }

// Both are defined here and not in the header, because NiPointer needs the complete
// NiBillboardNode to release it, and the header only declares that class forward.
NkBillUnit::NkBillUnit() = default;
NkBillUnit::~NkBillUnit() = default;
