/*
 * Gives texts their fonts by slot number, and draws, measures and places them on the canvas. The
 * constructor fills the slots once, from the interface's font table with fallbacks from kSlots.
 * DrawTextInBox and DrawTextAt both build a rectangle and end in DrawText; the latter first asks
 * CalcTextRect how large the text is and where it lies relative to the pen.
 */
#include "present/cltD3DFontManager.h"

#include "platform/Canvas.h"
#include "platform/File.h"
#include "present/FontInfo.h"

#include <string_view>

using namespace platform;

namespace
{
    struct FontSlot
    {
        const char16_t* key; // in the interface's font table
        int32_t height;      // where the table has none
    };

    // The position is the slot number that callers pass, so the order must not change.
    constexpr FontSlot kSlots[] = {
        { u"BRAXEL13", 13 },
        { u"BRAXEL13_BOLD", 13 },
        { u"BRAXEL15", 15 },
        { u"BRAXEL15_BOLD", 15 },
        { u"BRAXEL18", 18 },
        { u"BRAXEL_END", 18 },
        { u"DOTUM20", 20 },
        { u"DOTUM20_BOLD", 20 },
        { u"DOTUM11", 11 },
        { u"DOTUM11_BOLD", 11 },
        { u"DOTUM30", 30 },
        { u"DOTUM30_BOLD", 30 },
        { u"DOTUM7_BOLD", 7 },
        { u"DOTUM15_BOLD", 15 },
        { u"DOTUM25_BOLD", 25 },
        { u"DOTUM38_BOLD", 38 },
    };
    static_assert(std::size(kSlots) == cltD3DFontManager::kFonts);

    // Fonts of the game that the table does not name.
    constexpr std::u16string_view kOwnFiles[] = {
        u".\\LANG\\ALL\\FONT\\BRAXEL13.ttf",
        u".\\LANG\\ALL\\FONT\\BRAXEL15.ttf",
        u".\\LANG\\KOR\\FONT\\AsiaNewGothicB.ttf",
    };

    // A count beyond the end is cut to the text's length, and a null text counts as empty.
    std::u16string_view Counted(const char16_t* text, int32_t count)
    {
        const std::u16string_view whole(text ? text : u"");
        return count < 0 ? whole : whole.substr(0, size_t(count));
    }
}

cltD3DFontManager::cltD3DFontManager()
{
    // Font files are registered before the faces are looked up, so that FindFont can find the
    // faces they bring.
    for (const auto file : kOwnFiles)
        if (FileExists(file))
            AddFontFile(file);

    auto& table = FontInfo::Get();
    for (size_t i = 0; i < fonts.size(); i++)
    {
        const int32_t entry = FontInfo::SlotOfKey(kSlots[i].key);
        const char16_t* face = table.GetFontFace(entry);
        const char16_t* file = table.GetFontFile(entry);
        const int32_t height = table.GetFontSizeValue(entry);
        if (face && file && *file && std::u16string_view(face) != u"NULL")
            AddFontFile(file);
        // The heavy weight is asked for only where the table gives no face: DOTUM20_BOLD gets 700
        // without a face and 0 with one.
        const bool bold = std::u16string_view(kSlots[i].key).ends_with(u"_BOLD") && (!face || !*face);
        // A height of 0 from the table counts as none; BRAXEL13 then takes 13.
        fonts[i] = FindFont(face ? face : u"", height ? height : kSlots[i].height, bold ? 700 : 0);
    }
}

const Font& cltD3DFontManager::GetFont(int16_t slot) const
{
    // A slot outside 0 to 15 answers the first font.
    return *fonts[slot >= 0 && slot < kFonts ? size_t(slot) : 0];
}

int32_t cltD3DFontManager::GetFontHeight(int16_t slot) const
{
    return GetFont(slot >= 0 && slot <= 4 ? slot : int16_t(0)).Height();
}

int32_t cltD3DFontManager::DrawText(const char16_t* text, const Rect* rect, int32_t count, uint32_t colour, bool shadow,
    int16_t slot, uint32_t format, uint32_t shadowColour)
{
    if (!text || !rect)
        return 0;
    return GetCanvas().DrawText(GetFont(slot), Counted(text, count), *rect,
        { .color = colour,
            .format = format,
            .edge = shadow ? TextEdge::Shadow : TextEdge::None,
            .edgeColor = shadowColour });
}

int32_t cltD3DFontManager::DrawTextInBox(const char16_t* text, int16_t x, int16_t y, int16_t width, int16_t height,
    int32_t count, uint32_t colour, bool shadow, int16_t slot, uint32_t format, uint32_t shadowColour)
{
    const Rect rect{ x, y, x + width, y + height };
    return DrawText(text, &rect, count, colour, shadow, slot, format, shadowColour);
}

int32_t cltD3DFontManager::DrawTextAt(const char16_t* text, int16_t x, int16_t y, bool shadow, int32_t count,
    uint32_t colour, int16_t slot, uint32_t format, uint32_t shadowColour)
{
    Rect rect;
    // The empty rectangle makes the result relative to a pen at 0. A centred text 100 wide, drawn
    // at x 200, then reaches from 150 to 250.
    CalcTextRect(&rect, text, count, format, slot);
    rect = { rect.left + x, rect.top + y, rect.right + x, rect.bottom + y };
    return DrawText(text, &rect, count, colour, shadow, slot, format, shadowColour);
}

void cltD3DFontManager::CalcTextRect(Rect* rect, const char16_t* text, int32_t count, uint32_t format, int16_t slot)
{
    if (!text || !rect)
        return;
    const auto& font = GetFont(slot);
    // With the pen at x, a centred text stands to both sides of it.
    const Rect size = font.Measure(Counted(text, count), format, *rect);
    // A box with an area is passed to Measure and needs no shift; only an empty one does. The
    // caller's rectangle is tested here before the result overwrites it.
    const int32_t back = !rect->IsEmpty()       ? 0
                         : format & kTextCentre ? size.Width() / 2
                         : format & kTextRight  ? size.Width()
                                                : 0;
    *rect = { size.left - back, size.top, size.right - back, size.bottom };
}

bool cltD3DFontManager::DrawSprite(const Rect* source, const Rect* target, gpu::Texture* texture, uint32_t colour)
{
    if (!source || !target || !texture)
        return false;
    GetCanvas().DrawImage(texture, *source, *target, colour);
    return true;
}
