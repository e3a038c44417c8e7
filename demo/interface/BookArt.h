// The pages of the book of facts.
#pragma once

#include "core/Geometry.h"
#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kLeftPageArt{ u"DUI/interface/monsterinfo_373x510_00_000_leftbg.tga", 373, 510, false };
    inline constexpr Art kCompletePageArt{ u"DUI/interface/monsterinfo_373x510_00_000_leftbg2.tga", 373, 510, false };
    inline constexpr Art kRightPageArt{ u"DUI/Demo/RightPage.tga", 373, 510, false };

    // Villages stand in white: there, lists have a dark ground.
    inline constexpr Art kVillagesLeftArt{ u"DUI/Demo/VillagesLeft.tga", 373, 510, false };
    inline constexpr Art kVillagesRightArt{ u"DUI/Demo/VillagesRight.tga", 373, 510, false };
    inline constexpr Rect kVillageTopics{ 20, 44, 353, 264 }, kVillageFavorites{ 20, 304, 353, 424 },
        kVillageList{ 20, 44, 353, 364 }; // on the right

    // The diary: its pages, those of old stories, and the sign of a notice.
    inline constexpr Art kDiaryArt{ u"DUI/Interface/KZDiary_BG1_382X432.TGA", 373, 430, false };
    inline constexpr Art kDiaryStoriesArt{ u"DUI/Interface/KZDiary_BG3_382X432.TGA", 373, 430, false };
    inline constexpr Art kNoticeArt{ u"DUI/Demo/Notice.tga", 24, 24, false };

    inline constexpr Art kFilledArt{ u"DUI/Demo/Filled.tga", 333, 8, false };
}
