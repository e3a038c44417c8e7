// The keys that stand for a command wherever the player is. Letters of menus and battlefields are theirs.
#pragma once

#include "platform/WindowMessage.h"

#include <cstdint>

enum Command : int32_t
{
    kNoCommand = 0,
    kToggleInterface = 40'037,
    kQuickSlot = 40'045,           // the last five places
    kTargetMark = 40'052,          // six marks over whoever is pointed at
    kMarkedChat = kTargetMark + 4, // off the battlefields
    kToggleNames = 40'060,
    kCharacterTool = 40'112,
    kBattleTool = 40'113,
    kGameMasterWindow = 40'114,
};

int32_t FindCommand(const platform::WindowMessage& pressed);
