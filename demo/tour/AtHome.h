// The tour's player in a house.
#pragma once

#include "core/Geometry.h"
#include "core/WindowId.h"
#include "demo/tour/Script.h"
#include "demo/world/Home.h"

struct SofumRecord;

namespace demo
{
    Script GoHome();
    Script LeaveHouse(const char16_t* entry = u"button_list6");
    Script ChooseAtHome(const char16_t* entry, WindowId window); // in the house's menu
    Script TalkAtHome(int32_t slot, WindowId window);            // clicks at who stands there until his window is open
    Script Answer(WindowId window, std::u16string words);        // one of the choices of a talk

    Point FigureAtHome(int32_t slot);              // where he is on the screen
    Point PlaceInHouse(float x, float y, float z); // in the house's own measure
    const SofumRecord* FindPiece(HomeCode code, bool isPlaced);
    Point PieceOnScreen(HomeCode code);
}
