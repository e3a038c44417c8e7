/*
 * Switches two of the client's numbered screen pictures on and off: one enlarged and centred
 * across the screen, the other laid over a fixed area of 1024 by 768.
 */
#include "dialogs/login/LoginPictures.h"

#include "game/cltClient.h"
#include "present/NScreenTextureDraw.h"
#include "ui/UiHost.h"

namespace
{
    constexpr int32_t kBackground = 0, kFullScreen = 11; // of the screen's numbered pictures
}

void ShowLoginBackground()
{
    constexpr int32_t top = 30;
    constexpr float larger = 1.1f;
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    pictures.ShowAt(kBackground, true, 0, top, 1, kScreenStill, false, false);
    int32_t width = 0, height = 0;
    pictures.GetImageSize(kBackground, &width, &height);
    // A tenth larger, then centred by half the difference to the screen. A picture 1000 wide
    // becomes 1100, and on a screen of 1024 its left edge lies at -38, so both sides are cut
    // alike.
    width = int32_t(float(width) * larger);
    height = int32_t(float(height) * larger);
    pictures.SetScreenRect(kBackground, (ui::ScreenSize().width - width) / 2, top, width, height, false, 0);
}

void HideLoginBackground()
{
    pclClient->GetScreenTexture().ShowAt(kBackground, false, 0, 0, 1, kScreenStill, false, false);
}

void ShowLoginPicture()
{
    pclClient->GetScreenTexture().ShowRect(kFullScreen, true, 0, 0, 1024, 768, 1, kScreenStill, false, false);
}
