/*
 * Paints the bars, graph boxes and grade medals of the stages and saves them as TGA files. Plain
 * makes the flat pictures, Grade a disc with one letter, and WriteStagePictures calls both and
 * reports whether all saves went well. The grades' file names are built from the letter, so the
 * table there decides which of them come to be.
 */
#include "demo/interface/StageArt.h"

#include "core/Format.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"

using platform::Image;

namespace demo
{
    namespace
    {
        Image Plain(int32_t width, int32_t height, Color top, Color bottom)
        {
            Image picture(width, height);
            DrawBox(picture, { 0, 0, width, height }, { 0, top, bottom });
            return picture;
        }

        Image Grade(char16_t letter, Color light, Color dark)
        {
            constexpr int32_t size = 128;
            constexpr Color gold = 0xFFE6CC8A;
            Image picture(size, size);
            DrawDisc(picture, { 4, 4, size - 4, size - 4 }, gold, 0xFF5A4420);
            // Six pixels smaller on each side than the disc below, which stays in sight as a gold
            // rim; the letter has to come last.
            DrawDisc(picture, { 10, 10, size - 10, size - 10 }, light, dark);
            Write(picture, { 0, 0, size, size }, { &letter, 1 }, { .height = 84, .weight = 2, .edge = 0xFF201810 });
            return picture;
        }

        bool WriteStagePictures()
        {
            static constexpr struct
            {
                char16_t letter;
                Color light, dark;
            } grades[] = { { u'F', 0xFF6E6A66, 0xFF3A3836 }, { u'D', 0xFF8A6A48, 0xFF4A3420 },
                { u'C', 0xFF4E8A4A, 0xFF224A24 }, { u'B', 0xFF3F7AB0, 0xFF1C3C68 }, { u'A', 0xFF9A4AA8, 0xFF4A1C58 },
                { u'S', 0xFFD8552A, 0xFF7A1E18 } };
            bool good = SaveTga(kGraphArt.file, Plain(85, 128, 0x603A4254, 0x60262C38)) &&
                        SaveTga(u"DUI/Image/image_85x128_graph_box_01.tga", Plain(85, 128, 0x60566074, 0x603A4254)) &&
                        SaveTga(kOrangeArt.file, Plain(16, 16, 0xFFF0A850, 0xFFB8662A)) &&
                        SaveTga(kBlueArt.file, Plain(16, 16, 0xFF78B4E8, 0xFF3A6CA8)) &&
                        SaveTga(kGreenArt.file, Plain(16, 16, 0xFF8ACC6A, 0xFF4A8A3A));
            // Unlike the chain of && above, &= still makes the call after a failure, so one bad
            // file does not keep the other grades from being written.
            for (const auto& [letter, light, dark] : grades)
                good &= SaveTga(
                    Format(u"DUI/Image/image_128x128_grade_%c.tga", letter).c_str(), Grade(letter, light, dark));
            return good;
        }
        DEMO_PART(StagePictures, WriteStagePictures);
    }
}
