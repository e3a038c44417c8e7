// The one formatter for UTF-16 and 8-bit text: printf's format language, with the arguments' own types. A format from a
// data file can ask for the wrong type, or for an argument that is not there: it gets "" or 0, never foreign memory.
//
// Understood: flags "-+ 0#", width, precision, "*"; d i u x X o c s S p f F e E g G %; the length marks h l ll I64 I32
// w are skipped, since the argument knows its size. Text of either width fits %s in either format: 8-bit text is UTF-8.
#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>

class FormatArg
{
public:
    enum class Kind
    {
        Signed,
        Unsigned,
        Real,
        Text8,
        Text16,
    };

    template <std::integral T>
    FormatArg(T value)
        : kind(std::is_signed_v<T> ? Kind::Signed : Kind::Unsigned), size(sizeof(T)), integer(uint64_t(value))
    {
    }
    template <class T>
    requires std::is_enum_v<T> FormatArg(T value) : FormatArg(std::underlying_type_t<T>(value)) {}
    FormatArg(double value) : kind(Kind::Real), real(value) {}
    FormatArg(std::string_view value) : kind(Kind::Text8), text8(value) {}
    FormatArg(std::u16string_view value) : kind(Kind::Text16), text16(value) {}
    FormatArg(const std::string& value) : FormatArg(std::string_view(value)) {}
    FormatArg(const std::u16string& value) : FormatArg(std::u16string_view(value)) {}
    FormatArg(const char* value) : FormatArg(value ? std::string_view(value) : std::string_view("(null)")) {}
    // Players read such texts: what has no name stays blank.
    FormatArg(const char16_t* value) : FormatArg(value ? std::u16string_view(value) : std::u16string_view()) {}
    FormatArg(const void* value) : FormatArg(reinterpret_cast<uintptr_t>(value)) {}

    Kind kind;
    uint8_t size = 8; // of an integer, in bytes
    union
    {
        uint64_t integer;
        double real;
        std::string_view text8;
        std::u16string_view text16;
    };
};

std::string FormatArgs(std::string_view format, std::span<const FormatArg> args);
std::u16string FormatArgs(std::u16string_view format, std::span<const FormatArg> args);

template <class... Args>
std::string Format(std::string_view format, const Args&... args)
{
    const FormatArg list[] = { FormatArg(args)..., FormatArg(0) };
    return FormatArgs(format, std::span(list, sizeof...(args)));
}

template <class... Args>
std::u16string Format(std::u16string_view format, const Args&... args)
{
    const FormatArg list[] = { FormatArg(args)..., FormatArg(0) };
    return FormatArgs(format, std::span(list, sizeof...(args)));
}

// Copies what fits and always ends the text; answers the number of characters written.
size_t CopyText(char* out, size_t capacity, std::string_view text);
size_t CopyText(char16_t* out, size_t capacity, std::u16string_view text);

template <size_t N, class... Args>
size_t FormatTo(char (&out)[N], std::string_view format, const Args&... args)
{
    return CopyText(out, N, Format(format, args...));
}

template <size_t N, class... Args>
size_t FormatTo(char16_t (&out)[N], std::u16string_view format, const Args&... args)
{
    return CopyText(out, N, Format(format, args...));
}

// Behind what the buffer already holds, as far as there is room.
template <size_t N>
void AppendText(char16_t (&out)[N], std::u16string_view text)
{
    const size_t length = std::char_traits<char16_t>::length(out);
    CopyText(out + length, N - length, text);
}

template <size_t N, class... Args>
void AppendFormat(char16_t (&out)[N], std::u16string_view format, const Args&... args)
{
    AppendText(out, Format(format, args...));
}
