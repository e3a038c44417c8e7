// Sixteen fonts for texts that stand on the screen outside of dialogs. A count of -1 is the whole text; formats are
// platform::TextFormat.
#pragma once

#include "core/Geometry.h"
#include "platform/Font.h"

#include <array>
#include <cstdint>

namespace platform::gpu
{
    class Texture;
}

class cltD3DFontManager
{
public:
    static constexpr int32_t kFonts = 16;

    cltD3DFontManager(); // reads the interface's font table and registers the game's font files

    // These answer the text's height.
    int32_t DrawText(const char16_t* text, const Rect* rect, int32_t count, uint32_t colour, bool shadow, int16_t slot,
        uint32_t format, uint32_t shadowColour);
    int32_t DrawTextInBox(const char16_t* text, int16_t x, int16_t y, int16_t width, int16_t height, int32_t count,
        uint32_t colour, bool shadow, int16_t slot, uint32_t format, uint32_t shadowColour);
    int32_t DrawTextAt(const char16_t* text, int16_t x, int16_t y, bool shadow, int32_t count, uint32_t colour,
        int16_t slot, uint32_t format, uint32_t shadowColour);
    void CalcTextRect(Rect* rect, const char16_t* text, int32_t count, uint32_t format, int16_t slot);
    bool DrawSprite(const Rect* source, const Rect* target, platform::gpu::Texture* texture, uint32_t colour);
    int32_t GetFontHeight(int16_t slot) const; // of slots 0 … 4; any other answers the first one's
    const platform::Font& GetFont(int16_t slot) const;

private:
    std::array<const platform::Font*, kFonts> fonts;
};
