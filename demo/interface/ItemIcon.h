// One icon on the sheet of items: all coordinates are within its 40 x 40 cell.
#pragma once

#include "demo/interface/Brush.h"
#include "demo/interface/ItemArt.h"

namespace demo
{
    inline constexpr Color kClear = 0, kDeep = 0xFF14171E, kBrass = 0xFFB08F4E, kBright = 0xFFF0D794,
                           kBlade = 0xFFDCE4EE, kEdge = 0xFF8794A8, kWood = 0xFF8A5A30, kDarkWood = 0xFF5C3A1E,
                           kLeather = 0xFFA8713F, kDarkLeather = 0xFF6E4524;

    class Icon
    {
    public:
        Icon(platform::Image& sheet, int32_t number)
            : sheet(sheet), cell{ number % 10 * 40, number / 10 * 40, number % 10 * 40 + 40, number / 10 * 40 + 40 }
        {
        }
        void Line(Point from, Point to, float width, Color color) const
        {
            DrawLine(sheet, cell, from, to, width + 2, kDeep); // an outline lifts it off its place
            DrawLine(sheet, cell, from, to, width, color);
        }
        void Box(Rect area, Color top, Color bottom, float radius = 3) const
        {
            DrawBox(sheet, At(area), { radius, top, bottom, kDeep, 1 });
        }
        void Disc(Rect area, Color inside, Color edge) const { DrawDisc(sheet, At(area), inside, edge); }
        void Fill(const Shape& shape) const { Draw(sheet, cell, shape); }

    private:
        Rect At(Rect area) const
        {
            return { cell.left + area.left, cell.top + area.top, cell.left + area.right, cell.top + area.bottom };
        }

        platform::Image& sheet;
        Rect cell;
    };

    void DrawHomeIcons(platform::Image& sheet); // furniture and covers
    platform::Image DrawItemIcons();            // ten in a row, 40 x 40 each
}
