/*
 * Gives every operation on the numbered pictures a body that only passes a label to NOT_BUILT.
 * Parameters are unnamed because none is read, and no picture state is stored, so setters and
 * getters have no link through this code. GetAlpha and IsShown return whatever NOT_BUILT converts
 * to.
 */
#include "client/present/NScreenTextureDraw.h"

#include "core/NotBuilt.h"

void NScreenTextureDraw::ShowAt(int32_t, bool, int32_t, int32_t, float, int32_t, bool, bool) { NOT_BUILT("show at"); }

void NScreenTextureDraw::ShowRect(int32_t, bool, int32_t, int32_t, int32_t, int32_t, float, int32_t, bool, bool)
{
    NOT_BUILT("show rect");
}

void NScreenTextureDraw::SetScreenRect(int32_t, int32_t, int32_t, int32_t, int32_t, bool, int32_t)
{
    NOT_BUILT("set screen rect");
}

void NScreenTextureDraw::SetTextureCoords(int32_t, float, float, float, float) { NOT_BUILT("set texture coords"); }

// Neither pointer is written through, so a caller's width and height keep the values they had
// before the call.
void NScreenTextureDraw::GetImageSize(int32_t, int32_t*, int32_t*) { NOT_BUILT("get image size"); }

void NScreenTextureDraw::SetAlpha(int32_t, float) { NOT_BUILT("set alpha"); }

float NScreenTextureDraw::GetAlpha(int32_t) const { return NOT_BUILT("get alpha"); }

void NScreenTextureDraw::SetAnimState(int32_t, int32_t) { NOT_BUILT("set anim state"); }

void NScreenTextureDraw::SetTimer(int32_t, uint32_t) { NOT_BUILT("set timer"); }

void NScreenTextureDraw::SetFirstLayer(int32_t, bool) { NOT_BUILT("set first layer"); }

void NScreenTextureDraw::Unload(int32_t) { NOT_BUILT("unload"); }

void NScreenTextureDraw::HideAll() { NOT_BUILT("hide all"); }

void NScreenTextureDraw::HideMapBound() { NOT_BUILT("hide map bound"); }

// The answer does not depend on earlier ShowAt, ShowRect or HideAll calls, since those record
// nothing.
bool NScreenTextureDraw::IsShown(int32_t) const { return NOT_BUILT("is shown"); }

void NScreenTextureDraw::Action() { NOT_BUILT("action"); }

void NScreenTextureDraw::DrawScreenTextureFirst() { NOT_BUILT("draw screen texture first"); }

void NScreenTextureDraw::DrawScreenTexture() { NOT_BUILT("draw screen texture"); }

void NScreenTextureDraw::DrawOne(int32_t) { NOT_BUILT("draw one"); }
