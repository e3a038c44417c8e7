// Pictures of a tournament's table, the looks of a name and of a line side by side, and what fills the battle gauge.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"

using platform::Image;

namespace demo
{
    static bool WriteBracketArt()
    {
        constexpr Size name{ 160, 24 };
        constexpr Color faces[] = { 0xE0262C38, 0xE03A4A66, 0xE06A5426 },
                        edges[] = { 0xFF5A564E, 0xFF9C8350, 0xFFE6CC8A };
        // The three looks of a name lie side by side, 480 pixels in all. The line needs two: grey
        // in the left 16 columns, gold in the right 16.
        Image names(3 * name.width, name.height), lines(32, 2);
        // Each box stays a pixel inside its cell: look 1 has the cell from 160 to 320 and is drawn
        // from 161 to 319.
        for (int32_t look = 0; look < 3; look++)
            DrawBox(names, { look * name.width + 1, 1, (look + 1) * name.width - 1, name.height - 1 },
                { 4, faces[look], 0xE014171E, edges[look], 1 });
        for (int32_t x = 0; x < lines.width; x++)
            for (int32_t y = 0; y < lines.height; y++)
                lines.Set(x, y, x < lines.width / 2 ? 0xFF5A564E : 0xFFE6CC8A);
        Image fill(168, 28);
        // Both shades run towards yellow on the right; the upper ten rows start brighter, as a
        // gleam.
        for (int32_t x = 0; x < fill.width; x++)
            for (int32_t y = 0; y < fill.height; y++)
                fill.Set(x, y, Mix(y < 10 ? 0xFFD8742C : 0xFFA83C1C, 0xFFFFD050, float(x) / float(fill.width)));
        return SaveTga(u"DUI/Demo/GaugeFill.tga", fill) && SaveTga(u"DUI/Demo/BracketNames.tga", names) &&
               SaveTga(u"DUI/Demo/BracketLine.tga", lines);
    }
    DEMO_PART(BracketArt, WriteBracketArt);
}
