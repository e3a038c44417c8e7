#include "client/Shell.h"
#include "client/cltClient.h"
#include "client/present/CGameMasterDlg.h"
#include "core/NotBuilt.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"

void HandleDevHotKey(int32_t command)
{
    constexpr int32_t gameMasterWindow = 40'114, gameMaster = 100;
    const cltCharClient* const self = pclClient->IsInGame() ? FindCharacter(1) : nullptr;
    if (!self || self->GetGmLevel() < gameMaster)
        return;
    if (command == gameMasterWindow)
        pclClient->GetGMDialog()->Toggle();
    else
        NOT_BUILT("the developers' windows");
}
