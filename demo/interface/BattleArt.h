// Pictures of a battle: the menu's buttons, the turn's clock, numbers over the fighters.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    // Rows of 43 x 38, each with four looks.
    inline constexpr Art kBattleButtonArt{ u"DUI/Demo/BattleButtons.tga", 172, 38, false }; // end the turn
    inline constexpr Art kLeaveArt{ u"DUI/Demo/BattleLeave.tga", 172, 190, false };
    inline constexpr Art kAutoBattleArt{ u"DUI/Demo/BattleAuto.tga", 172, 114, false };
    inline constexpr Art kSemiAutoArt{ u"DUI/Demo/BattleSemiAuto.tga", 172, 228, false };
    inline constexpr Art kFoldArt{ u"DUI/Demo/BattleFold.tga", 108, 26, false }; // fold up, unfold
    inline constexpr Art kCameraArt{ u"DUI/Demo/BattleCamera.tga", 172, 76, false };

    inline constexpr Art kSkillIconArt{ u"NGImg/SkillIcon_40X40_00_000.tga", 480, 480, false };
    inline constexpr Art kOverlayArt{ u"DUI/Demo/BattleOverlay.tga", 40, 40, false };
    inline constexpr Art kAutoCastArt{ u"DUI/Demo/BattleAutoCast.tga", 80, 40, false }; // on, off
    inline constexpr Art kTurnsLeftArt{ u"DUI/Demo/BattleTurnsLeft.tga", 340, 45, false };

    // The player's turn above, the others' below.
    inline constexpr Art kTurnBarArt{ u"DUI/Demo/TurnBar.tga", 274, 18, false };
    inline constexpr Art kTurnDigitsArt{ u"DUI/Demo/TurnDigits.tga", 410, 68, false };
    inline constexpr Art kAirDigitsArt{ u"DUI/Demo/AirDigits.tga", 260, 32, false };
    inline constexpr Art kGainDigitsArt{ u"DUI/Demo/GainDigits.tga", 270, 33, false };
}
