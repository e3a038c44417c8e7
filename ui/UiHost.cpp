/*
 * Passes the widgets' questions about screen, service area and clock, and their sounds, to the
 * client, and works out places, colours and picture paths for them. Whatever goes through
 * pclClient needs it to be set beforehand; this includes AnchorPlace, which asks for the screen
 * size.
 */
#include "ui/UiHost.h"

#include "game/cltClient.h"
#include "game/common/Language.h"
#include "ui/DuiConstants.h"

namespace ui
{
    Size ScreenSize() { return { pclClient->GetScreenWidth(), pclClient->GetScreenHeight() }; }

    int32_t ServiceArea() { return pclClient->GetServiceArea(); }

    uint32_t Clock() { return pclClient->GetClock(); }

    void PlayEffectSound(int16_t id) { pclClient->QueueEffectSound(id); }

    Point AnchorPlace(int32_t anchor, Size size, Point present)
    {
        const Size screen = ScreenSize();
        // On a screen of 1024 by 768, a thing of 200 by 100 has its middle place at (412, 334) and
        // its end place at (824, 668). One larger than the screen gets negative places.
        const Point middle = { (screen.width - size.width) / 2, (screen.height - size.height) / 2 };
        const Point end = { screen.width - size.width, screen.height - size.height };
        switch (anchor)
        {
            case SC_LEFT_TOP: return { 0, 0 };
            case SC_CENTER_TOP: return { middle.x, 0 };
            case SC_RIGHT_TOP: return { end.x, 0 };
            case SC_CENTER_CENTER: return middle;
            case SC_LEFT_BOTTOM: return { 0, end.y };
            case SC_CENTER_BOTTOM: return { middle.x, end.y };
            case SC_RIGHT_BOTTOM: return end;
            default: return present;
        }
    }

    Color PackColor(int32_t a, int32_t b, int32_t c, int32_t d)
    {
        // The sign of d decides what the other three mean: (255, 128, 0, -1) gives 0xFFFF8000,
        // fully opaque, and (128, 255, 0, 64) gives 0x80FF0040.
        const bool withAlpha = d >= 0;
        // Keeps the lowest 8 bits, so that a value out of range cannot spill into its neighbours:
        // 256 becomes 0.
        const auto byte = [](int32_t value) { return Color(value & 0xFF); };
        return withAlpha ? byte(a) << 24 | byte(b) << 16 | byte(c) << 8 | byte(d)
                         : 0xFF000000 | byte(a) << 16 | byte(b) << 8 | byte(c);
    }

    std::u16string TexturePath(const char16_t* path)
    {
        char16_t found[260];
        // A null path and a failed remap both give an empty string. The buffer is copied into the
        // result, so nothing points to it after the return.
        return path && RemapLanguagePath(found, path, std::size(found)) ? found : u"";
    }
}
