// Single pictures over the game: what a command does, and what the law wants shown.
#include "game/cltClient.h"
#include "present/NScreenTextureDraw.h"

#include <algorithm>

// Of sixteen frames, eight below each other in two columns.
void cltClient::ShowOrderScreenFrame(int32_t frame)
{
    constexpr int32_t commands = 30, columns = 2, rows = 8;
    constexpr uint32_t shownFor = 1500;
    if (!GetScreenTexture() || frame < 0 || frame >= columns * rows)
        return;
    NScreenTextureDraw& pictures = *GetScreenTexture();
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

static void ShowInTopRightCorner(int32_t number, int32_t state)
{
    if (!pclClient->GetScreenTexture())
        return;
    NScreenTextureDraw& pictures = *pclClient->GetScreenTexture();
    pictures.ShowAt(number, true, 0, 0, 1, state, false, false);
    int32_t width = 0, height = 0;
    pictures.GetImageSize(number, &width, &height);
    pictures.SetScreenRect(number, pclClient->GetScreenWidth() - width, 0, -1, -1, false, 0);
}

// For whom the game is meant; shown once an hour, and nowhere in two editions.
void cltClient::ShowOfflineBattleOverlay(int32_t milliseconds)
{
    constexpr int32_t grade = 9, testGrade = 10;
    constexpr uint32_t hour = 3'600'000;
    const bool isDue = !gradeClock || GetClock() - *gradeClock >= hour;
    if (GetServiceArea() == 4 || GetServiceArea() == 5 || !isDue || !GetScreenTexture())
        return;
    gradeClock = GetClock();
    const int32_t number = GetIdcServerMode() > 0 ? testGrade : grade;
    ShowInTopRightCorner(number, kScreenTimed);
    GetScreenTexture()->SetTimer(number, uint32_t(std::max(milliseconds, 0)));
}

// The guest of an internet café plays for its grade's bonus.
void cltClient::ShowTopRightOverlay(int32_t value)
{
    constexpr int32_t silver = 58, gold = 59;
    ShowInTopRightCorner(value == 1 ? silver : gold, kScreenStill);
}
