/*
 * Gives the text helper bodies that handle no text: GetHelper returns one shared object, the
 * others only call NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/world/NTextHelper.h"

NTextHelper& NTextHelper::GetHelper()
{
    static NTextHelper helper;
    return helper;
}
void NTextHelper::AddText(const char16_t*, int32_t, Color, uint32_t, float) { NOT_BUILT("NTextHelper::AddText"); }
void NTextHelper::Update(float) { NOT_BUILT("NTextHelper::Update"); }
void NTextHelper::Draw(NiRenderer*, int32_t, int32_t, const Rect*) { NOT_BUILT("NTextHelper::Draw"); }
