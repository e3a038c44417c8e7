// What carries or strikes for its crew on battlefields: a ferry, and an engine that throws stones. Built from boards;
// they look along -y, as whoever walks does.
#pragma once

#include <string_view>

namespace demo
{
    // <folder>\<name>.kfm with model, picture and sequences.
    bool WriteFerry(std::u16string_view folder, std::string_view name);
    bool WriteThrower(std::u16string_view folder, std::string_view name);
}
