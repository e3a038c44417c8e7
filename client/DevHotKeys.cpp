/*
 * Opens a developer's tool, or toggles the game masters' window for any other command, if the
 * player's own character is a game master.
 */
#include "client/Shell.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "present/CGameMasterDlg.h"

void HandleDevHotKey(int32_t command)
{
    constexpr int32_t characterKey = 40'112, battleKey = 40'113; // else the game masters' window
    constexpr int32_t characterTool = 0, battleTool = 5;
    // Outside the game there is no character, and self stays null.
    const cltCharClient* const self = pclClient->IsInGame() ? FindOwnChar() : nullptr;
    if (!IsGameMaster(self))
        return;
    if (command == characterKey || command == battleKey)
        pclClient->OpenDevTool(command == characterKey ? characterTool : battleTool);
    else
        pclClient->GetGMDialog().Toggle();
}
