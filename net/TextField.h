#pragma once

#include <algorithm>
#include <array>
#include <bit>
#include <concepts>
#include <cstddef>
#include <string_view>

// A text field of a record: up to its zero, or all of it when it is full. So it never turns into a pointer: who reads a
// full one as an ordinary text reads on past the record. Where a zero is needed, make a std::u16string of it. In a
// record's braces stands { .name{ u"Ada" } }: what turns into a field by itself would be cut where nobody sees it.
template <size_t N>
class TextField
{
public:
    static constexpr size_t kLongest = N - 1; // of the texts that it takes whole

    constexpr TextField() = default;
    template <class Text>
    requires std::convertible_to<const Text&, std::u16string_view>
    constexpr explicit TextField(const Text& text) // what fits, with a zero behind it
    {
        const std::u16string_view view = text;
        std::copy_n(view.data(), std::min(view.size(), N - 1), characters);
    }
    template <class Text>
    requires std::convertible_to<const Text&, std::u16string_view>
    constexpr TextField& operator=(const Text& text) { return *this = TextField(text); }

    constexpr operator std::u16string_view() const&
    {
        return { characters, size_t(std::find(characters, characters + N, u'\0') - characters) };
    }
    constexpr operator std::u16string_view() const&& = delete; // the view would outlive it
    constexpr bool empty() const { return !characters[0]; }

    template <class Text>
    requires std::convertible_to<const Text&, std::u16string_view>
    constexpr bool operator==(const Text& text) const
    {
        return std::u16string_view(*this) == std::u16string_view(text);
    }

private:
    char16_t characters[N] = {};
};

// The same at an odd place of a packed record, where nothing may refer to a character.
template <size_t N>
class OddTextField
{
public:
    constexpr OddTextField() = default;
    constexpr OddTextField(const TextField<N>& field) : bytes(std::bit_cast<Bytes>(field)) {}
    constexpr operator TextField<N>() const { return std::bit_cast<TextField<N>>(bytes); }

private:
    using Bytes = std::array<std::byte, N * sizeof(char16_t)>;
    Bytes bytes{};
};
