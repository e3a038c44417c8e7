/*
 * Hands NOT_BUILT a label when a scene texture is set, reading neither texture nor rectangle.
 */
#include "client/present/CNScreenTexture.h"

#include "core/NotBuilt.h"

void CNScreenTexture::SetTexture(NiTexture*, int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("scene textures on the screen");
}
