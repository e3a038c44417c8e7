/*
 * Walks a format once from left to right, copying plain text and handling directives as they come,
 * with the arguments taken in order. Numbers go to snprintf, but through a small format rebuilt
 * from the parsed flags and type, so the caller's format string never reaches it. Text is
 * converted to the width of the output, then cut and padded here. One template serves 8-bit and
 * UTF-16 formats; the overloads of TextOf and AppendAscii hold what differs between them.
 */
#include "core/Format.h"

#include "core/Log.h"
#include "core/Utf.h"

#include <algorithm>
#include <cstdio>
#include <set>

namespace
{
    struct Directive
    {
        std::string flags;
        int width = -1;
        int precision = -1;
        char type = 0;
    };

    constexpr int kWidestField = 4096; // a wild width in a data file must not eat the memory

    std::string IntegerText(const Directive& directive, const FormatArg& arg)
    {
        const bool isReal = arg.kind == FormatArg::Kind::Real;
        // Text comes here only when it is empty, as for a missing argument: it prints as 0,
        // without the width.
        if (!isReal && arg.kind != FormatArg::Kind::Signed && arg.kind != FormatArg::Kind::Unsigned)
            return "0";

        // Beyond the range of int64_t the conversion from double would be undefined; the limits
        // lie just inside it.
        uint64_t value = isReal ? uint64_t(int64_t(std::clamp(arg.real, -9e18, 9e18))) : arg.integer;
        const bool asSigned = directive.type == 'd' || directive.type == 'i';
        // An int16_t of -1 is held as 64 set bits; the mask (1 << 16) - 1 leaves 65535. Eight
        // bytes are excluded, since a shift by 64 is undefined.
        if (!asSigned && !isReal && arg.size < 8)
            value &= (uint64_t(1) << arg.size * 8) - 1; // a negative int32_t as %u or %x has 32 bits

        // Width and precision go in through the stars; a precision of -1 counts as none given.
        const std::string format = "%" + directive.flags + "*.*ll" + directive.type;
        char text[kWidestField + 64];
        const int length =
            std::snprintf(text, sizeof text, format.c_str(), std::max(directive.width, 0), directive.precision, value);
        // snprintf answers the length that the whole text would need, or a negative number on
        // failure; the clamp keeps the copy inside the buffer.
        return std::string(text, std::clamp<int>(length, 0, sizeof text - 1));
    }

    std::string RealText(const Directive& directive, const FormatArg& arg)
    {
        double value = 0;
        if (arg.kind == FormatArg::Kind::Real)
            value = arg.real;
        else if (arg.kind == FormatArg::Kind::Signed)
            value = double(int64_t(arg.integer));
        else if (arg.kind == FormatArg::Kind::Unsigned)
            value = double(arg.integer);

        const std::string format = "%" + directive.flags + "*.*" + directive.type;
        // The largest double has 309 digits before the point, which fit beside the 4096 that the
        // precision may ask for.
        char text[kWidestField + 512];
        const int length =
            std::snprintf(text, sizeof text, format.c_str(), std::max(directive.width, 0), directive.precision, value);
        return std::string(text, std::clamp<int>(length, 0, sizeof text - 1));
    }

    void AppendAscii(std::string& out, std::string_view text) { out += text; }
    void AppendAscii(std::u16string& out, std::string_view text) { out.append(text.begin(), text.end()); }

    // A number leaves out as it was, so callers that pass an empty string can tell by it that
    // there is no text.
    void TextOf(const FormatArg& arg, std::string& out)
    {
        if (arg.kind == FormatArg::Kind::Text8)
            out = arg.text8;
        else if (arg.kind == FormatArg::Kind::Text16)
            out = ToUtf8(arg.text16);
    }

    void TextOf(const FormatArg& arg, std::u16string& out)
    {
        if (arg.kind == FormatArg::Kind::Text16)
            out = arg.text16;
        else if (arg.kind == FormatArg::Kind::Text8)
            out = ToUtf16(arg.text8);
    }

    // Width and precision count units of String, which are bytes in 8-bit text. A width of 5 puts
    // three blanks before "ab", or behind it with the flag '-'; the flag 0 has no effect here.
    template <class String>
    void AppendText(String& out, const Directive& directive, String text)
    {
        if (directive.type != 'c' && directive.precision >= 0)
            text.resize(std::min(text.size(), size_t(directive.precision)));
        const size_t pad = directive.width > int(text.size()) ? directive.width - text.size() : 0;
        const bool left = directive.flags.find('-') != std::string::npos;
        if (!left)
            out.append(pad, ' ');
        out += text;
        if (left)
            out.append(pad, ' ');
    }

    // Holds views of the format and the arguments, which must outlive it, and serves one Run,
    // since that moves the result out.
    template <class Char>
    class Formatter
    {
    public:
        Formatter(std::basic_string_view<Char> format, std::span<const FormatArg> args) : format(format), args(args) {}

        std::basic_string<Char> Run()
        {
            while (at < format.size())
            {
                const size_t next = std::min(format.find(Char('%'), at), format.size());
                out += format.substr(at, next - at);
                at = next + 1;
                if (next < format.size())
                    ReadDirective();
            }
            return std::move(out);
        }

    private:
        // Gives 0 at the end and for units outside ASCII, so the scanning loops stop there without
        // a check of their own.
        char Peek() const { return at < format.size() && uint32_t(format[at]) < 0x80 ? char(format[at]) : '\0'; }

        FormatArg NextArg()
        {
            if (arg < args.size())
                return args[arg++];
            static thread_local std::set<std::basic_string<Char>> told; // each once
            if (told.emplace(format).second)
                LogWarning("nothing for a place in \"%s\"", format);
            // Empty text turns into nothing for %s and into 0 for a number.
            return FormatArg(std::string_view());
        }

        // A star takes the next argument, so "%*d" with 5 and 42 gives 42 behind three blanks.
        // Without star or digits the answer is 0, as for the precision in "%.f".
        int ReadNumber()
        {
            if (Peek() == '*')
            {
                ++at;
                const FormatArg value = NextArg();
                const bool isNumber = value.kind == FormatArg::Kind::Signed || value.kind == FormatArg::Kind::Unsigned;
                return isNumber ? int(std::clamp<int64_t>(int64_t(value.integer), -kWidestField, kWidestField)) : 0;
            }
            int number = 0;
            // Limited at each digit, the number stays at 4096 or below and cannot overflow,
            // however long the row of digits.
            for (; Peek() >= '0' && Peek() <= '9'; ++at)
                number = std::min(number * 10 + (Peek() - '0'), kWidestField);
            return number;
        }

        void ReadDirective()
        {
            const size_t start = at;
            Directive directive;
            for (; Peek() && std::string_view("-+ 0#").find(Peek()) != std::string_view::npos; ++at)
                if (directive.flags.find(Peek()) == std::string::npos)
                    directive.flags += Peek();
            directive.width = ReadNumber();
            // Only a star can bring a negative width; as in printf, it means left-aligned.
            if (directive.width < 0)
            {
                directive.flags += '-';
                directive.width = -directive.width;
            }
            if (Peek() == '.')
            {
                ++at;
                directive.precision = ReadNumber();
            }
            // Skipped apart from the other marks, since these are words of three units; the size
            // is checked first so that the comparison stays within the format.
            for (const std::string_view mark : { "I64", "I32" })
                if (format.size() - std::min(at, format.size()) >= 3 &&
                    std::equal(mark.begin(), mark.end(), format.begin() + at))
                    at += 3;
            while (Peek() && std::string_view("hlwLqjzt").find(Peek()) != std::string_view::npos)
                ++at;

            directive.type = Peek();
            ++at;
            Write(directive, start);
        }

        void Write(Directive directive, size_t start)
        {
            switch (directive.type)
            {
                case '%': out += Char('%'); return;
                case 'p': directive.type = 'x'; [[fallthrough]];
                case 'd':
                case 'i':
                case 'u':
                case 'x':
                case 'X':
                case 'o': WriteNumber(directive, IntegerText); return;
                case 'f':
                case 'F':
                case 'e':
                case 'E':
                case 'g':
                case 'G': WriteNumber(directive, RealText); return;
                case 'c':
                case 'C': WriteCharacter(directive); return;
                case 's':
                case 'S':
                {
                    std::basic_string<Char> text;
                    const FormatArg value = NextArg();
                    TextOf(value, text);
                    if (value.kind != FormatArg::Kind::Text8 && value.kind != FormatArg::Kind::Text16)
                        AppendAscii(out, value.kind == FormatArg::Kind::Real ? RealText({ .type = 'g' }, value)
                                                                             : IntegerText({ .type = 'd' }, value));
                    else
                        AppendText(out, directive, std::move(text));
                    return;
                }
                default: // no directive: the text stands as it is
                    // For a format that ends in '%', at is one past the end by now: in "100%" it
                    // is 5 and returns to 4, and only the '%' is written.
                    at = std::min(at, format.size());
                    out += Char('%');
                    out += format.substr(start, at - start);
            }
        }

        // Not every table says "%s" where a number comes with its thousands parted.
        void WriteNumber(Directive directive, std::string (*numberText)(const Directive&, const FormatArg&))
        {
            const FormatArg value = NextArg();
            std::basic_string<Char> text;
            TextOf(value, text);
            if (text.empty())
                return AppendAscii(out, numberText(directive, value));
            // For a number the precision is a count of digits; kept, it would cut "1,234" under
            // %.2d to "1,".
            directive.precision = -1;
            AppendText(out, directive, std::move(text));
        }

        void WriteCharacter(const Directive& directive)
        {
            const FormatArg value = NextArg();
            std::basic_string<Char> text;
            if (value.kind == FormatArg::Kind::Signed || value.kind == FormatArg::Kind::Unsigned)
                text += Char(value.integer);
            AppendText(out, directive, std::move(text));
        }

        std::basic_string_view<Char> format;
        std::span<const FormatArg> args;
        std::basic_string<Char> out;
        size_t at = 0;
        size_t arg = 0;
    };

    template <class Char>
    size_t Copy(Char* out, size_t capacity, std::basic_string_view<Char> text)
    {
        if (capacity == 0)
            return 0;
        // One unit is kept for the closing 0: capacity 4 takes "hel" of "hello" and answers 3.
        const size_t length = std::min(text.size(), capacity - 1);
        std::copy_n(text.data(), length, out);
        out[length] = 0;
        return length;
    }
}

std::string FormatArgs(std::string_view format, std::span<const FormatArg> args)
{
    return Formatter<char>(format, args).Run();
}

std::u16string FormatArgs(std::u16string_view format, std::span<const FormatArg> args)
{
    return Formatter<char16_t>(format, args).Run();
}

size_t CopyText(char* out, size_t capacity, std::string_view text) { return Copy(out, capacity, text); }

size_t CopyText(char16_t* out, size_t capacity, std::u16string_view text) { return Copy(out, capacity, text); }
