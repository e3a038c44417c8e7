// What the tour's player sees: windows, their texts, the picture, and where his hero stands.
#pragma once

#include "core/Geometry.h"
#include "core/WindowId.h"
#include "platform/Image.h"
#include "ui/CDUIControl.h"

#include <filesystem>
#include <string>
#include <string_view>

namespace demo
{
    bool IsOpen(WindowId dialog);
    Rect PlaceOf(WindowId dialog);
    bool IsCovered(Point place); // by a window, which would take the click
    std::string NamesOfOpenWindows();

    CDUIControl* FindControl(WindowId dialog, const char16_t* name); // null, with a log line, when it is not there
    template <class T>
    T* Find(WindowId dialog, const char16_t* name)
    {
        return dynamic_cast<T*>(FindControl(dialog, name));
    }
    std::u16string TextOf(WindowId dialog, const char16_t* name);
    bool IsOffered(WindowId dialog, const char16_t* name); // visible and enabled
    Rect PlaceOf(WindowId dialog, const char16_t* name);   // on the screen

    platform::Image Look();
    double PartThatDiffers(const platform::Image& a, const platform::Image& b, Rect where); // 0 … 1
    int32_t CountColours(const platform::Image& image, Rect where); // so coarse that a plain face counts as one
    void SavePicture(const char* name);
    void SavePicture(const char* name, const platform::Image& picture);
    void SetPictureFolder(const std::filesystem::path& folder); // empty: none are saved

    bool IsInVillage(); // and sees it
    Point OwnTile();
    bool IsWalking();
}
