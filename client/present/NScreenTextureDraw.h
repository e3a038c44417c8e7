// Sixty numbered pictures that are always the same ones, shown, faded and timed. Places are those of a screen of
// 1024 x 768 unless it says otherwise.
#pragma once

#include <cstdint>

enum ScreenTextureState : int32_t
{
    kScreenFadeIn = 1,
    kScreenFadeOut = 2,
    kScreenTimed = 3,
    kScreenHold = 4,
};

class NScreenTextureDraw
{
public:
    static constexpr int32_t kPictures = 60;

    void ShowAt(int32_t number, bool show, int32_t x, int32_t y, float alpha, int32_t state, bool flip, bool append);
    void ShowRect(int32_t number, bool show, int32_t x, int32_t y, int32_t width, int32_t height, float alpha,
        int32_t state, bool flip, bool append);
    // In window pixels; a size of -1 is the picture's own.
    void SetScreenRect(int32_t number, int32_t x, int32_t y, int32_t width, int32_t height, bool flip, int32_t polygon);
    void SetTextureCoords(int32_t number, float left, float top, float right, float bottom);
    void GetImageSize(int32_t number, int32_t* width, int32_t* height); // loads nothing
    void SetAlpha(int32_t number, float alpha);
    float GetAlpha(int32_t number) const;
    void SetAnimState(int32_t number, int32_t state);
    void SetTimer(int32_t number, uint32_t ms);
    void SetFirstLayer(int32_t number, bool on);
    void Unload(int32_t number);
    void HideAll();
    void HideMapBound();
    bool IsShown(int32_t number) const;

    void Action();
    void DrawScreenTextureFirst();
    void DrawScreenTexture();
    void DrawOne(int32_t number); // for this frame alone
};
