/*
 * Tests the game connection; if it is gone, tells the player and starts the return to the login
 * screen.
 */
#include "dialogs/login/GameConnection.h"

#include "game/FrontScreens.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDialogInterface.h"

bool RequireGameConnection()
{
    if (pclClient->IsGameConnected())
        return true;
    CDialogInterface::Tell(texts::ConnectionLost);
    pclClient->ReturnToFront(kLoginScreen);
    return false;
}
