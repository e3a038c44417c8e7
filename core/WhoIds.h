// Who somebody is, in two numbers that nobody can take for each other: a character's, which the server gives him for as
// long as he is on a map, and that of the person behind him, which stays. 0 is nobody. (A slot, the character's place
// in the map's table, is a plain int32_t.)
#pragma once

#include <compare>
#include <cstdint>

template <class Whose>
struct WhoId
{
    int32_t value = 0;

    explicit constexpr operator bool() const { return value != 0; }
    friend constexpr auto operator<=>(const WhoId&, const WhoId&) = default;
};

using CharId = WhoId<struct CharIdTag>;
using PersonId = WhoId<struct PersonIdTag>;

struct ShortCharId // as many messages carry it
{
    int16_t value = 0;

    constexpr ShortCharId() = default;
    constexpr ShortCharId(CharId id) : value(int16_t(id.value)) {}
    constexpr operator CharId() const { return { value }; }
    explicit constexpr operator bool() const { return value != 0; }
};
