#include "client/present/CNScreenTexture.h"

#include "core/NotBuilt.h"

bool CNScreenTexture::Create(bool) { return NOT_BUILT("create"); }

bool CNScreenTexture::CreateWithFile(const char*, int32_t, int32_t, bool) { return NOT_BUILT("create with file"); }

bool CNScreenTexture::CreateWithTexture(NiTexture*, int32_t, int32_t, int32_t, int32_t, bool)
{
    return NOT_BUILT("create with texture");
}

bool CNScreenTexture::LoadTexture(const char*, int32_t, int32_t, int32_t, int32_t) { return NOT_BUILT("load texture"); }

void CNScreenTexture::SetTexture(NiTexture*, int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("set texture"); }

void CNScreenTexture::SetPosition(int32_t, int32_t) { NOT_BUILT("set position"); }

void CNScreenTexture::SetSize(int32_t, int32_t) { NOT_BUILT("set size"); }

void CNScreenTexture::SetAlpha(float) { NOT_BUILT("set alpha"); }

void CNScreenTexture::SetTextureRect(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("set texture rect"); }

void CNScreenTexture::SetTextureCoords(float, float, float, float) { NOT_BUILT("set texture coords"); }

int32_t CNScreenTexture::GetTextureWidth() const { return NOT_BUILT("get texture width"); }

int32_t CNScreenTexture::GetTextureHeight() const { return NOT_BUILT("get texture height"); }

void CNScreenTexture::Render() { NOT_BUILT("render"); }
