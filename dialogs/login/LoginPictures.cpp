#include "dialogs/login/LoginPictures.h"

#include "game/cltClient.h"
#include "present/NScreenTextureDraw.h"

namespace
{
    constexpr int32_t kBackground = 0, kFullScreen = 11; // of the screen's numbered pictures
}

void HideLoginBackground()
{
    if (NScreenTextureDraw* const pictures = pclClient->GetScreenTexture())
        pictures->ShowAt(kBackground, false, 0, 0, 1, kScreenStill, false, false);
}

void ShowLoginPicture()
{
    if (NScreenTextureDraw* const pictures = pclClient->GetScreenTexture())
        pictures->ShowRect(kFullScreen, true, 0, 0, 1024, 768, 1, kScreenStill, false, false);
}
