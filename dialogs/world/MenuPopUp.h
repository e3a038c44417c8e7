// Small dialogs that stand beside the button of the main menu that opens them.
#pragma once

#include "ui/CDialogInterface.h"

enum MenuButtonSlot : int32_t
{
    kStaminaButton = 2,
    kTiredButton = 3,
    kWarpButton = 5,
};

// Left of it; in the screen's corner while there is no menu.
void PlaceBesideMenuButton(CDialogInterface& dialog, MenuButtonSlot button, Point moved = {});
