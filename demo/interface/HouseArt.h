// Pictures of the house's windows: rows that can be chosen, and digits.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kTraineeArt{ u"DUI/image/housesolhuntchange_302x71.tga", 302, 142, false };
    inline constexpr Art kStewardRowArt{ u"DUI/interface/steward_decostate_slot.tga", 302, 100, false };
    inline constexpr Art kHouseWareArt{ u"DUI/Image/PointReward_360X49_SlotBack.tga", 360, 98, false };
    inline constexpr Art kPreviewRowArt{ u"DUI/image/housepreviewslot_237x50.tga", 257, 130, false };
    inline constexpr Art kWorkerArt{ u"dui/image/houseemployeemanagerroom_257x88_slotbg.tga", 257, 264, false };
    inline constexpr Art kWaitingWorkerArt{ u"dui/image/houseemployeemanagerroom_257x88_slotbg2.tga", 257, 264, false };
    inline constexpr Art kHouseFactsArt{ u"dui/interface/housebasicinfo_314x412.tga", 314, 412, false };
    inline constexpr Art kHuntMapArt{ u"dui/interface/housesolhuntmapbg_512x512.tga", 512, 512, false };
    inline constexpr Art kTrainingPlacesArt{ u"DUI/Demo/TrainingPlaces.tga", 354, 420, false }; // three by three
    inline constexpr Art kSupperDigitArt{ u"DUI/Demo/SupperDigits.tga", 220, 44, false }; // of minutes, of portions
    inline constexpr Art kSupperSignArt{ u"DUI/Demo/SupperSigns.tga", 100, 24, false };   // a colon, and a bowl
}
