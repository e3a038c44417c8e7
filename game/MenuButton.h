// The buttons by which features offer themselves on both sides of the screen.
#pragma once

#include <cstdint>

enum MenuButton : int32_t // of the main menu, at the right: kMallButton …
{
#define MENU_BUTTON(number, name, controlName, control, toolTip, limit, dialog) k##name##Button = number,
#include "game/MenuButtons.inc"
#undef MENU_BUTTON
};

enum LeftMenuButton : int32_t // kLeftQuizButton …
{
#define LEFT_MENU_BUTTON(name, controlName, control, toolTip, limit, dialog, release) kLeft##name##Button,
#include "game/LeftMenuButtons.inc"
#undef LEFT_MENU_BUTTON
};

enum class MenuMode : uint8_t // in which but a few are left
{
    Battlefield,
    Stage,
    Jar,
    Battleground,
    TopDungeon,
};
