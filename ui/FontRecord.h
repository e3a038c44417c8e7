// One font of the dialogs' shared list.
#pragma once

#include <cstdint>
#include <string>

namespace platform
{
    class Font;
}

struct FontRecord
{
    std::u16string face;
    int32_t height = 0;
    int32_t weight = 0;
    const platform::Font* font = nullptr; // never null once the record is in the list
};
