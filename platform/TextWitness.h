// Somebody who hears each text that is drawn: plays look whether it still holds what should have been filled.
#pragma once

#include <string_view>

namespace platform
{
    inline void (*textWitness)(std::u16string_view text) = nullptr; // main thread
}
