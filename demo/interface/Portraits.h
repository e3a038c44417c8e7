// The faces on cards: those of the squad, and of the league.
#pragma once

#include "demo/models/Figure.h"

namespace demo
{
    constexpr Size kPortraitCell = { 73, 89 }; // of a sheet with four columns and five rows

    // Head and shoulders on a ground in the coat's colour: in a square, and for a card, whose plate covers the lower
    // half.
    void DrawPortrait(
        platform::Image& sheet, Rect cell, const FigureLook& look, Color border, float borderWidth = 1.2f);
    void DrawCardPortrait(platform::Image& sheet, Rect cell, const FigureLook& look);
}
