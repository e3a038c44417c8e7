// Short words for what most layouts are made of; whatever is rarer says it with ControlPlace itself.
//
//     Heading(u"statictext_title", { 12, 4, 240, 24 }, 9250),
//     Line(u"statictext_name", { 16, 36, 120, 54 }),
//     Push(u"button_ok", { 70, 90, 170, 114 }, 22),
#pragma once

#include "demo/interface/ItemArt.h"
#include "demo/interface/LayoutWriter.h"
#include "demo/interface/Palette.h"
#include "ui/DuiConstants.h"

namespace demo
{
    constexpr ControlPlace Heading(std::u16string_view name, Rect place, int32_t text = 0, int32_t size = 14)
    {
        return { .name = name, .place = place, .color = kGold, .fontSize = size, .text = text };
    }
    constexpr ControlPlace Line(std::u16string_view name, Rect place, int32_t text = 0, Color color = 0xFFE8E4D8)
    {
        return { .name = name, .place = place, .color = color, .fontSize = 13, .text = text };
    }
    // Several lines, which break at the edge.
    constexpr ControlPlace Lines(std::u16string_view name, Rect place, int32_t text = 0, int32_t size = 14)
    {
        return { .name = name, .place = place, .art = &kNoArt, .fontSize = size, .text = text, .format = DT_WORDBREAK };
    }
    constexpr ControlPlace Push(std::u16string_view name, Rect place, int32_t text = 0)
    {
        return { .name = name, .place = place, .fontSize = 13, .text = text };
    }
    constexpr ControlPlace Picture(std::u16string_view name, Rect place, const Art& art = kPanelArt)
    {
        return { .name = name, .place = place, .art = &art };
    }
    constexpr ControlPlace Field(std::u16string_view name, Rect place) { return { .name = name, .place = place }; }

    // Places for things.
    constexpr ControlPlace Things(std::u16string_view name, Point corner, int32_t columns = 1, int32_t rows = 1)
    {
        constexpr int32_t size = 44, step = 46;
        return { .name = name,
            .place = { corner.x, corner.y, corner.x + columns * step, corner.y + rows * step },
            .cell = { size, size },
            .cellGap = step - size };
    }

    // The rest of an array follows it, in rows when it says how many stand in one.
    constexpr ControlPlace Many(ControlPlace first, Point step, int32_t textStep = 0)
    {
        first.step = step;
        first.textStep = textStep;
        return first;
    }
    constexpr ControlPlace Many(ControlPlace first, Point step, int32_t perRow, Point rowStep, int32_t textStep = 0)
    {
        first.step = step;
        first.perRow = perRow;
        first.rowStep = rowStep;
        first.textStep = textStep;
        return first;
    }
}
