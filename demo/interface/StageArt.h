// Pictures of the stages that a party climbs.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kGraphArt{ u"DUI/Image/image_85x128_graph_box_00.tga", 85, 128, false };
    // Names the file of F alone; those of D, C, B, A and S have the same size and differ in the
    // last letter of the name.
    inline constexpr Art kGradeArt{ u"DUI/Image/image_128x128_grade_F.tga", 128, 128, false };
    inline constexpr Art kOrangeArt{ u"DUI/Demo/OrangeBar.tga", 16, 16, false };
    inline constexpr Art kBlueArt{ u"DUI/Demo/BlueBar.tga", 16, 16, false };
    inline constexpr Art kGreenArt{ u"DUI/Demo/GreenBar.tga", 16, 16, false };
}
