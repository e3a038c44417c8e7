// Single pictures over the game: what a command does.
#include "game/cltClient.h"
#include "present/NScreenTextureDraw.h"

#include <algorithm>

// Of sixteen frames, eight below each other in two columns.
void cltClient::ShowOrderScreenFrame(int32_t frame)
{
    constexpr int32_t commands = 30, columns = 2, rows = 8;
    constexpr uint32_t shownFor = 1500;
    if (frame < 0 || frame >= columns * rows)
        return;
    NScreenTextureDraw& pictures = GetScreenTexture();
    pictures.ShowAt(commands, true, 0, 0, 1, kScreenTimed, false, false);
    pictures.SetTimer(commands, shownFor);
    int32_t width = 0, height = 0;
    pictures.GetImageSize(commands, &width, &height);
    width /= columns;
    height /= rows;
    pictures.SetScreenRect(
        commands, (GetScreenWidth() - width) / 2, (GetScreenHeight() - height) / 2, width, height, false, 0);
    const float left = float(frame / rows) / columns, top = float(frame % rows) / rows;
    pictures.SetTextureCoords(commands, left, top, left + 1.0f / columns, top + 1.0f / rows);
}
