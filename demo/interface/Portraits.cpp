#include "demo/interface/Portraits.h"

#include "core/Format.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Palette.h"
#include "demo/models/FigureShape.h"
#include "demo/world/People.h"
#include "platform/File.h"

#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        void DrawGround(Image& sheet, Rect cell, Color color, Color border, float borderWidth)
        {
            DrawBox(sheet, cell, { 6, Mix(color, kNight, 0.45f), Mix(color, kNight, 0.8f), border, borderWidth });
        }

        // Foxes and wolves: ears, a long nose, and eyes that see everything.
        void DrawBeast(Image& sheet, Rect cell, Color fur)
        {
            DrawGround(sheet, cell, 0xFF4A6A3E, kBrass, 1.2f);
            const float size = float(cell.Width());
            Draw(sheet, cell,
                [=](float px, float py) -> Color
                {
                    const float x = std::abs(px / size - 0.5f), y = py / size;
                    const float cheeks = 0.34f - std::abs(y - 0.42f) * (y < 0.42f ? 0.45f : 0.62f);
                    const bool ear = y > 0.06f && y < 0.34f && std::abs(x - 0.21f) < (y - 0.06f) * 0.42f;
                    if (std::hypot(x - 0.13f, (y - 0.4f) * 1.3f) < 0.035f || std::hypot(x, y - 0.72f) < 0.05f)
                        return 0xFF1A1410;
                    if (ear && y > 0.16f && std::abs(x - 0.21f) < (y - 0.16f) * 0.25f)
                        return Mix(fur, 0xFF1A1410, 0.6f);
                    if (y < 0.2f || y > 0.8f || x > cheeks)
                        return ear ? fur : 0;
                    return x < 0.5f * (y - 0.42f) || x > cheeks - 0.1f * (y - 0.3f) ? 0xFFF0E8DC : fur;
                });
        }

        Image InGrey(Image picture)
        {
            for (int32_t y = 0; y < picture.height; y++)
                for (int32_t x = 0; x < picture.width; x++)
                {
                    const Color color = picture.At(x, y);
                    const uint32_t grey =
                        ((color >> 16 & 255) * 3 + (color >> 8 & 255) * 6 + (color & 255)) / 10 * 4 / 5 + 20;
                    picture.Set(x, y, (color & 0xFF000000) | grey << 16 | grey << 8 | grey);
                }
            return picture;
        }

        void DrawFace(Image& sheet, Rect cell, const Face& face)
        {
            face.fur ? DrawBeast(sheet, cell, 0xFF000000 | face.fur) : DrawPortrait(sheet, cell, face.look, kBrass);
        }

        bool WritePortraits()
        {
            constexpr int32_t columns = 4, rows = 5, small = 40, kLooks = 4; // of a button
            constexpr const char16_t* names[] = { u"Hero", u"Soldier1", u"Soldier2", u"Soldier3" };
            bool good = platform::MakeFolders(u"NGImg/SolPortrait");
            for (int32_t group = 0; group < int32_t(std::size(names)); group++)
            {
                const auto [width, height] = kPortraitCell;
                Image sheet(columns * width, rows * height), strip(kLooks * small, rows * small);
                for (const Face& face : GetFaces())
                {
                    if (face.group != group)
                        continue;
                    const int32_t column = face.cell % columns, row = face.cell / columns;
                    const int32_t left = column * width, top = row * height;
                    DrawFace(sheet, { left, top, left + width - 1, top + height - 1 }, face);
                    for (int32_t look = 0; look < kLooks && column == 0; look++)
                        DrawFace(strip, { look * small, row * small, (look + 1) * small, (row + 1) * small }, face);
                }
                const std::u16string path = Format(u"NGImg/SolPortrait/%s_", names[group]);
                good &= SaveTga(path + u"Enable.tga", sheet) && SaveTga(path + u"Disable.tga", InGrey(sheet)) &&
                        SaveTga(path + u"40X40.tga", strip);
            }
            return good;
        }
        DEMO_PART(Portraits, WritePortraits);
    }

    void DrawPortrait(Image& sheet, Rect cell, const FigureLook& look, Color border, float borderWidth)
    {
        constexpr float ofCard = 27, ofIcon = 18; // what is seen across, in the model's units
        const int32_t side = std::max(cell.Width(), cell.Height());
        const bool isCard = cell.Height() > cell.Width();
        DrawGround(sheet, cell, 0xFF000000 | look.tunic, border, borderWidth);
        Paste(sheet, PaintPortrait(look, side, isCard ? ofCard : ofIcon),
            { (cell.left + cell.right - side) / 2, cell.top + 2 },
            { cell.left + 2, cell.top + 2, cell.right - 1, cell.bottom - 1 });
    }
}
