/*
 * Small boxes and two shaded bars are painted in memory and saved as the files that menus and
 * talks show. Two writers, each registered with DEMO_PART, do the saving and stop at the first
 * step that returns false.
 */
#include "demo/interface/MenuArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "platform/File.h"

using platform::Image;

namespace demo
{
    namespace
    {
        Image Box(Size size, const BoxLook& look)
        {
            Image picture(size.width, size.height);
            DrawBox(picture, { 0, 0, size.width, size.height }, look);
            return picture;
        }

        bool WriteMenuPictures()
        {
            constexpr Color night = 0xFF14171E, steel = 0xFF262C38, brass = 0xFF9C8350, glow = 0xFF57719B;
            // The first two boxes have the 24 x 24 that their Art entries state; change both
            // together.
            return SaveTga(kDropArt.file, Box({ 24, 24 }, { 5, Fade(steel, 0.96f), Fade(night, 0.96f), brass, 1 })) &&
                   SaveTga(kSelectArt.file, Box({ 24, 24 }, { 3, Fade(glow, 0.75f), Fade(glow, 0.5f) })) &&
                   SaveTga(u"DUI/Image/slot_bg.tga", Box({ 256, 128 }, { 0, Fade(night, 0.5f), Fade(night, 0.5f) }));
        }
        DEMO_PART(MenuPictures, WriteMenuPictures);

        // Above and below a talk it is darker; the windows that stay there lie on a shade, not across a border.
        Image TalkBar(bool above)
        {
            constexpr int32_t width = 256, height = 64;
            Image picture(width, height);
            // The shade is strongest, 0.7, at the screen's outer edge and fades towards the
            // middle: a quarter down the upper bar it is 0.525.
            Draw(picture, { 0, 0, width, height },
                [&](float, float y)
                { return Fade(0xFF0A0C11, 0.7f * (above ? 1 - y / float(height) : y / float(height))); });
            return picture;
        }

        bool WriteTalkBars()
        {
            // The folder comes first, since both files go into it.
            return platform::MakeFolders(u"NGImg/Port") &&
                   SaveDds(u"NGImg/Port/topcurtain.dds", MakeLevels(TalkBar(true), 1)) &&
                   SaveDds(u"NGImg/Port/bottomcurtain.dds", MakeLevels(TalkBar(false), 1));
        }
        DEMO_PART(TalkBars, WriteTalkBars);
    }
}
