#include "demo/interface/MenuArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"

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
            return SaveTga(kDropArt.file, Box({ 24, 24 }, { 5, Fade(steel, 0.96f), Fade(night, 0.96f), brass, 1 })) &&
                   SaveTga(kSelectArt.file, Box({ 24, 24 }, { 3, Fade(glow, 0.75f), Fade(glow, 0.5f) })) &&
                   SaveTga(u"DUI/Image/slot_bg.tga", Box({ 256, 128 }, { 0, Fade(night, 0.5f), Fade(night, 0.5f) }));
        }
        DEMO_PART(MenuPictures, WriteMenuPictures);
    }
}
