// Sixteen fonts for texts that stand on the screen outside of dialogs. A count of -1 is the whole text; formats are
// platform::TextFormat.
#pragma once

#include "core/Geometry.h"
#include "platform/Font.h"

#include <array>
#include <cstdint>

class NiTexture;

class cltD3DFontManager
{
public:
    static constexpr int32_t kFonts = 16;

    bool Create();
    void Release();
    bool IsDeviceLost() const { return false; }

    // The last three answer the text's height.
    int32_t DrawText(const char16_t* text, Rect* rect, int32_t count, uint32_t colour, bool shadow, int16_t slot,
        uint32_t format, uint32_t shadowColour);
    int32_t DrawTextInBox(const char16_t* text, int16_t x, int16_t y, int16_t width, int16_t height, int32_t count,
        uint32_t colour, bool shadow, int16_t slot, uint32_t format, uint32_t shadowColour);
    int32_t DrawTextAt(const char16_t* text, int16_t x, int16_t y, bool shadow, int32_t count, uint32_t colour,
        int16_t slot, uint32_t format, uint32_t shadowColour);
    void CalcTextRect(Rect* rect, const char16_t* text, int32_t count, uint32_t format, int16_t slot);
    bool DrawSprite(const Rect* source, const Rect* target, NiTexture* texture, uint32_t colour);
    int32_t GetFontHeight(int16_t slot) const;
    const platform::Font* GetFont(int16_t slot) const; // null for a slot that the font table lacks

private:
    std::array<const platform::Font*, kFonts> fonts{};
};
