/*
 * Answers the pool reset and the making of a 3D text with NOT_BUILT; the constructor sets no node,
 * and the sizes keep their initial zeros.
 */
#include "client/present/KZ3DFontString.h"

#include "core/NotBuilt.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiNode.h"

void NQuadInfoPool::Reset() { NOT_BUILT("reset"); }

KZ3DFontString::KZ3DFontString(IFreeTypeResourceManager*, int32_t, const char16_t*, uint32_t, const NiColorA*, int32_t)
{
    NOT_BUILT("3D text");
}

// Defined here, where NiNode is a complete type, because destroying the object also destroys its
// node pointer.
KZ3DFontString::~KZ3DFontString() = default;
