/*
 * Each member of cltD3DFontManager passes NOT_BUILT a label and nothing more. Create fills no slot
 * of the font array, and the drawing calls return the macro's result in place of a text height.
 */
#include "client/present/cltD3DFontManager.h"

#include "core/NotBuilt.h"

bool cltD3DFontManager::Create() { return NOT_BUILT("create"); }

void cltD3DFontManager::Release() { NOT_BUILT("release"); }

int32_t cltD3DFontManager::DrawText(const char16_t*, Rect*, int32_t, uint32_t, bool, int16_t, uint32_t, uint32_t)
{
    return NOT_BUILT("draw text");
}

int32_t cltD3DFontManager::DrawTextInBox(
    const char16_t*, int16_t, int16_t, int16_t, int16_t, int32_t, uint32_t, bool, int16_t, uint32_t, uint32_t)
{
    return NOT_BUILT("draw text in box");
}

int32_t cltD3DFontManager::DrawTextAt(
    const char16_t*, int16_t, int16_t, bool, int32_t, uint32_t, int16_t, uint32_t, uint32_t)
{
    return NOT_BUILT("draw text at");
}

void cltD3DFontManager::CalcTextRect(Rect*, const char16_t*, int32_t, uint32_t, int16_t)
{
    // The rectangle is left as the caller passed it, so it holds no measured size afterwards.
    NOT_BUILT("calc text rect");
}

bool cltD3DFontManager::DrawSprite(const Rect*, const Rect*, NiTexture*, uint32_t) { return NOT_BUILT("draw sprite"); }

int32_t cltD3DFontManager::GetFontHeight(int16_t) const { return NOT_BUILT("get font height"); }

// The macro's result is returned as the font pointer; the slot is not looked at.
const platform::Font* cltD3DFontManager::GetFont(int16_t) const { return NOT_BUILT("get font"); }
