/*
 * Draws one picture as a rectangle on the screen. The picture is either loaded from a file and
 * held here, or given as a scene texture; setting one clears the other, and Picture returns
 * whichever is there. Position and size are in pixels, while the part of the picture to show is
 * kept as fractions. Render puts these together at each call.
 */
#include "present/CNScreenTexture.h"

#include "core/Utf.h"
#include "platform/Canvas.h"
#include "present/NGameImageConverter.h"
#include "present/ScreenSpace.h"
#include "scenegraph/NiTexture.h"

#include <algorithm>

CNScreenTexture::CNScreenTexture() = default;
CNScreenTexture::~CNScreenTexture() = default;

// Drops the picture and goes back to showing all of it, opaque. Position and size stay as they
// were until a picture is set.
bool CNScreenTexture::Create(bool)
{
    loaded = nullptr;
    given = nullptr;
    part = { 0, 0, 1, 1 };
    alpha = 1;
    return true;
}

bool CNScreenTexture::CreateWithFile(const char* file, int32_t left, int32_t top, bool depth)
{
    Create(depth);
    LoadTexture(file, left, top, 0, 0);
    return true;
}

bool CNScreenTexture::CreateWithTexture(
    NiTexture* texture, int32_t left, int32_t top, int32_t newWidth, int32_t newHeight, bool depth)
{
    Create(depth);
    SetTexture(texture, left, top, newWidth, newHeight);
    return true;
}

// Leaves `part` and `alpha` alone, so a new picture is shown with the same fractions as the one
// before.
void CNScreenTexture::LoadTexture(const char* file, int32_t left, int32_t top, int32_t newWidth, int32_t newHeight)
{
    loaded = LoadScreenPicture(ToUtf16(file));
    given = nullptr;
    TakePictureSize(left, top, newWidth, newHeight);
}

void CNScreenTexture::SetTexture(NiTexture* texture, int32_t left, int32_t top, int32_t newWidth, int32_t newHeight)
{
    given = texture;
    loaded = nullptr;
    TakePictureSize(left, top, newWidth, newHeight);
}

// The picture must be set already, as its own size is the default. A 256 by 128 picture with a new
// width of 100 and height of 0 becomes 100 by 128.
void CNScreenTexture::TakePictureSize(int32_t left, int32_t top, int32_t newWidth, int32_t newHeight)
{
    width = GetTextureWidth();
    height = GetTextureHeight();
    SetPosition(left, top);
    SetSize(newWidth, newHeight);
}

void CNScreenTexture::SetPosition(int32_t left, int32_t top)
{
    x = left;
    y = top;
}

void CNScreenTexture::SetSize(int32_t newWidth, int32_t newHeight)
{
    if (newWidth > 0)
        width = newWidth;
    if (newHeight > 0)
        height = newHeight;
}

void CNScreenTexture::SetTextureRect(int32_t left, int32_t top, int32_t right, int32_t bottom)
{
    // Pixels become fractions of the present picture, so call this after setting it: 64 to 128 of
    // a width of 256 is 0.25 to 0.5. The minimum of 1 avoids a division by zero without a picture.
    const auto w = float(std::max(GetTextureWidth(), 1)), h = float(std::max(GetTextureHeight(), 1));
    part = { float(left) / w, float(top) / h, float(right) / w, float(bottom) / h };
}

void CNScreenTexture::SetTextureCoords(float u, float v, float du, float dv) { part = { u, v, u + du, v + dv }; }

platform::gpu::Texture* CNScreenTexture::Picture() const { return given ? given->GetGpuTexture() : loaded.get(); }

int32_t CNScreenTexture::GetTextureWidth() const { return Picture() ? Picture()->Width() : 0; }
int32_t CNScreenTexture::GetTextureHeight() const { return Picture() ? Picture()->Height() : 0; }

void CNScreenTexture::Render()
{
    auto* picture = Picture();
    if (!picture)
        return;
    const Size screen = GetScreenSize();
    // A negative position is moved to the edge, not cut off: the rectangle keeps its full size.
    const auto left = float(std::max(x, 0)), top = float(std::max(y, 0));
    // A size of 0 falls back to that of the screen.
    const float right = left + float(width > 0 ? width : screen.width);
    const float bottom = top + float(height > 0 ? height : screen.height);
    const Color color = AlphaWhite(alpha);
    platform::GetCanvas().DrawQuad(picture, {
                                                { left, top, part.left, part.top, color },
                                                { right, top, part.right, part.top, color },
                                                { right, bottom, part.right, part.bottom, color },
                                                { left, bottom, part.left, part.bottom, color },
                                            });
}
