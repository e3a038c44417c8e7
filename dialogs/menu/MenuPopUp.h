// Small dialogs that stand beside the button of the main menu that opens them.
#pragma once

#include "game/MenuButton.h"
#include "ui/CDialogInterface.h"

inline constexpr Point kBelowMenuButton{ 0, 51 };

// Left of it; in the screen's corner while there is no menu.
void PlaceBesideMenuButton(CDialogInterface& dialog, MenuButton button, Point moved = {});
