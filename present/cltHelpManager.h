// Notes pinned to places of the screen, over the world: what the pointer rests on.
#pragma once

#include "core/Geometry.h"

#include <array>
#include <memory>
#include <string>

namespace platform::gpu
{
    class Texture;
}

class cltHelpManager
{
public:
    static constexpr size_t kNotes = 10;

    // A note with the same text moves there. False when all are in use.
    bool ShowAt(const char16_t* text, int32_t x, int32_t y);
    void HideAll();
    void Draw3D();

    bool IsShown(std::u16string_view text) const;

private:
    struct Note
    {
        std::u16string text; // empty: free
        Rect place;
    };

    std::array<Note, kNotes> notes;
    std::shared_ptr<platform::gpu::Texture> panel;
};
