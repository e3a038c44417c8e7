// What the player does with mouse and keys inside a house.
#pragma once

#include "core/Geometry.h"

struct MouseInputRecord;

void HouseInputOperation(const MouseInputRecord* event, Point mouse); // once a frame; null: no button was pressed
void ShowCursorKind(); // the pointer takes the shape of what a click would do
