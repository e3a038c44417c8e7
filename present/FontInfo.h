// Which face, size and file each of the interface's fonts has in the player's language.
#pragma once

#include "core/Idle.h"

#include <array>
#include <cstdint>
#include <string>

class FontInfo
{
public:
    static constexpr int32_t kSlots = 21;

    static FontInfo& Get();

    const char16_t* GetFontFace(int32_t slot);
    int32_t GetFontSizeValue(int32_t slot);
    const char16_t* GetFontFile(int32_t slot);
    static int32_t SlotOfKey(const char16_t* key);
    static int32_t SlotOfFontId(int32_t id); // 21: none

private:
    struct Slot
    {
        std::u16string face;
        std::u16string file;
        int32_t size = 0;
        Idle<bool> freeType;
    };

    const Slot* Find(int32_t slot); // loads the table when it is not there yet

    std::array<Slot, kSlots> slots;
    bool loaded = false;
};
