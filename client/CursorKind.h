// The pointer says what a click would do (cltClient::GetCursorKind).
#pragma once

#include <cstdint>

enum CursorKind : int32_t
{
    kCursorPlain = 0,
    kCursorWalk = 1,
    kCursorBlocked = 3,
    kCursorAttack = 4,
    kCursorGroundObject = 5,
    kCursorObject = 6,
    kCursorCharacter = 7,
};

void ShowCursorKind();
