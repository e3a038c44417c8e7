// Turns the cells of a table's row into variables; their types say how. One pass over the text, nothing allocated for a
// row. ReadTable.h is the way in; this is what it, NDataLoader and NDataReader share.
//
// Whole numbers follow C's atoi: leading blanks, a sign, digits; anything else is 0, and what is too large loses its
// upper bits. Texts are cut to their array. An array of another type takes as many cells as it has entries, a
// std::u16string_view shows the cell in place until the table is gone, and kSkipCell passes one over. A column whose
// cell a row lacks is 0 or empty, whatever the row above had there.
#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

struct SkipCell
{
};
inline SkipCell kSkipCell;

struct HexCell // written as hexadecimal digits, with or without 0x
{
    uint64_t value = 0;
    operator uint64_t() const { return value; }
};

template <int32_t kMissing>
struct NumberOr // a number that is kMissing where the row has no cell for it
{
    int32_t value = kMissing;
    operator int32_t() const { return value; }
};

// Walks over text that ends with a guard: CR, LF and zeros behind the last character, so that no step asks for the end.
template <bool kLfEndsLine>
struct CellCursor
{
    const char16_t* at;

    bool IsCellEnd() const { return *at == u'\t' || *at == u'\r' || (kLfEndsLine && *at == u'\n'); }

    std::u16string_view TakeText()
    {
        const char16_t* const begin = at;
        while (!IsCellEnd())
            ++at;
        return { begin, size_t(at - begin) };
    }

    // To the next cell of the row; false when this was the last.
    bool NextCell()
    {
        while (!IsCellEnd())
            ++at;
        if (*at != u'\t')
            return false;
        ++at;
        return true;
    }

    void SkipRow()
    {
        while (*at != u'\r' && (!kLfEndsLine || *at != u'\n'))
            ++at;
    }

    uint64_t TakeInteger()
    {
        while (*at == u' ')
            ++at;
        const bool negative = *at == u'-';
        if (negative || *at == u'+')
            ++at;
        uint64_t value = 0;
        for (uint32_t digit; (digit = uint32_t(*at) - u'0') <= 9; ++at)
            value = value * 10 + digit;
        return negative ? 0 - value : value;
    }
};

// The same for a text that stands alone.
inline int32_t ParseInt(const std::u16string& text) { return int32_t(CellCursor<true>{ text.c_str() }.TakeInteger()); }

double ParseReal(std::u16string_view text); // C's atof, whatever the locale
uint64_t ParseHex(std::u16string_view text);
bool ParseTruth(std::u16string_view text); // "true" in any letter case, or 1
void CopyNarrow(
    char* out, size_t size, std::u16string_view text); // in the edition's code page, cut by whole characters
std::string ToNarrow(std::u16string_view text);

template <bool L>
void ReadCell(CellCursor<L>&, SkipCell&)
{
}

template <bool L, std::integral T>
void ReadCell(CellCursor<L>& cursor, T& out)
{
    out = T(cursor.TakeInteger());
}

template <bool L>
void ReadCell(CellCursor<L>& cursor, bool& out)
{
    out = ParseTruth(cursor.TakeText());
}

template <bool L, std::floating_point T>
void ReadCell(CellCursor<L>& cursor, T& out)
{
    out = T(ParseReal(cursor.TakeText()));
}

template <bool L>
void ReadCell(CellCursor<L>& cursor, HexCell& out)
{
    out.value = ParseHex(cursor.TakeText());
}

template <bool L, int32_t kMissing>
void ReadCell(CellCursor<L>& cursor, NumberOr<kMissing>& out)
{
    out.value = int32_t(cursor.TakeInteger());
}

template <bool L, size_t N>
void ReadCell(CellCursor<L>& cursor, char16_t (&out)[N])
{
    size_t length = 0;
    while (length < N - 1 && !cursor.IsCellEnd())
        out[length++] = *cursor.at++;
    out[length] = 0;
}

template <bool L, size_t N>
void ReadCell(CellCursor<L>& cursor, char (&out)[N])
{
    CopyNarrow(out, N, cursor.TakeText());
}

template <bool L>
void ReadCell(CellCursor<L>& cursor, std::u16string& out)
{
    out = cursor.TakeText();
}

template <bool L>
void ReadCell(CellCursor<L>& cursor, std::string& out)
{
    out = ToNarrow(cursor.TakeText());
}

template <bool L>
void ReadCell(CellCursor<L>& cursor, std::u16string_view& out)
{
    out = cursor.TakeText();
}

template <class T>
void ClearCell(T& out)
{
    if constexpr (std::is_array_v<T>)
        out[0] = {};
    else
        out = {};
}

template <class T>
inline constexpr bool kTakesManyCells = false;
template <class T, size_t N>
inline constexpr bool kTakesManyCells<T[N]> = !std::same_as<T, char> && !std::same_as<T, char16_t>;

template <bool L, class T>
void ReadColumn(CellCursor<L>& cursor, bool& hasCell, T& column)
{
    if constexpr (kTakesManyCells<T>)
    {
        for (auto& entry : column)
            ReadColumn(cursor, hasCell, entry);
    }
    else if (hasCell)
    {
        ReadCell(cursor, column);
        hasCell = cursor.NextCell();
    }
    else
    {
        ClearCell(column);
    }
}

template <bool L, class... Columns>
void ReadColumns(CellCursor<L>& cursor, Columns&... columns)
{
    bool hasCell = true;
    (ReadColumn(cursor, hasCell, columns), ...);
    if (hasCell)
        cursor.SkipRow();
}
