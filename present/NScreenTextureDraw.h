// Sixty numbered pictures that are always the same ones, shown, faded and timed. Places are those of a screen of
// 1024 x 768 unless it says otherwise.
#pragma once

#include "core/Geometry.h"

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace platform::gpu
{
    class Texture;
}

enum ScreenTextureState : int32_t
{
    kScreenStill = 0,
    kScreenFadeIn = 1,
    kScreenFadeOut = 2,
    kScreenTimed = 3,
    kScreenHold = 4,
};

class NScreenTextureDraw
{
public:
    static constexpr int32_t kPictures = 60;

    NScreenTextureDraw();
    ~NScreenTextureDraw();
    void SetupTable(); // the files' names; nothing is loaded
    void SetupEntry(int32_t number, std::u16string_view file);

    // Appending adds a copy to a picture that is shown already; hiding takes all copies away.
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
    void UnloadHidden(); // what is shown again is read again
    void HideAll();
    void HideMapBound();
    bool IsShown(int32_t number) const;

    void DrawScreenTextureFirst();
    void DrawScreenTexture();
    void DrawOne(int32_t number); // for this frame alone

private:
    struct Place
    {
        RectF rect; // in window pixels; the right side lies left of the left one when the picture is turned over
        RectF part{ 0, 0, 1, 1 };
    };

    struct Entry
    {
        std::u16string file;
        std::shared_ptr<platform::gpu::Texture> texture;
        bool loaded = false, visible = false, firstLayer = false;
        int32_t state = kScreenStill;
        uint32_t duration = 0, start = 0;
        float alpha = 1;
        std::vector<Place> places = std::vector<Place>(1); // the first is the main one
    };

    Entry* Find(int32_t number);
    const Entry* Find(int32_t number) const { return const_cast<NScreenTextureDraw*>(this)->Find(number); }
    static void Load(Entry& entry);
    void Show(int32_t number, bool show, Point corner, Size size, float alpha, int32_t state, bool flip, bool append);
    void DrawLayer(bool first);
    static void Draw(Entry& entry);

    std::array<Entry, kPictures> entries;
};
