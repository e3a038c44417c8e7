// The pictures that the demo's layouts share: frames cut into nine parts, and buttons with their four looks.
#pragma once

#include <cstdint>

namespace demo
{
    struct Art
    {
        const char16_t* file;
        int32_t width, height; // of the whole picture
        bool isFrame = true;   // cut into nine parts, of which only the middle stretches
    };
    inline constexpr Art kNoArt{ nullptr, 0, 0 };
    inline constexpr Art kWindowArt{ u"DUI/Demo/Window.tga", 96, 96 };
    inline constexpr Art kButtonArt{ u"DUI/Demo/Button.tga", 96, 24 };
    inline constexpr Art kTabArt{ u"DUI/Demo/Tab.tga", 96, 24 };
    inline constexpr Art kOpenTabArt{ u"DUI/Button/Button_5X21_Tab_01.tga", 96, 24 };
    inline constexpr Art kBookmarkArt{ u"DUI/Demo/Bookmarks.tga", 404, 64, false }; // and of the open page
    inline constexpr Art kFieldArt{ u"DUI/Demo/Field.tga", 24, 24 };
    inline constexpr Art kFieldButtonArt{ u"DUI/Demo/FieldButton.tga", 96, 24 }; // a field that is clicked
    inline constexpr Art kPanelArt{ u"DUI/Demo/Panel.tga", 24, 24 };
    inline constexpr Art kInkArt{ u"DUI/Demo/Ink.tga", 24, 24 }; // for lists whose words may be dark grey
    inline constexpr Art kRimArt{ u"DUI/Demo/Rim.tga", 24, 24 }; // for panels that windows draw over their words
    inline constexpr Art kAgreementArt{ u"DUI/Demo/Agreement.tga", 94, 48, false }; // not yet, and agreed
    inline constexpr Art kPictureArt{ u"DUI/Demo/Picture.tga", 48, 48 };
}
