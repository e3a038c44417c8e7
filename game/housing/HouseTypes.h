// The sizes that houses come in.
#pragma once

#include <cstdint>
#include <string_view>

enum class HouseType : int32_t
{
    None = -1,
    House = 0,
    Mansion = 1,
    Palace = 2,
    Castle = 3,
};

HouseType FindHouseType(std::u16string_view name); // None when unknown
