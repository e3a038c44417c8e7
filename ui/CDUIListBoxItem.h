// A row of a list box: ten columns, each with a text, a value of the caller's and a look. Build one, fill it, hand it
// to CDUIListBox::AddItem, which copies it.
#pragma once

#include "core/Geometry.h"

#include <array>
#include <string>

struct CDUIListBoxItem
{
    static constexpr int32_t kColumns = 10;

    struct Icon
    {
        int32_t texture = -1; // of the resource manager; -1: none
        Rect part;
    };
    struct Column
    {
        std::u16string text;     // at most 255 characters
        std::u16string longText; // the cell's tool tip, at most 1023
        int64_t userValue = 0;
        Color color = 0xFFFFFFFF;
        Icon icon;
        bool bold = false;
        bool emoticons = false; // "{E105}" shows as a picture
    };

    void Clear() { *this = {}; }
    void SetColumnText(int32_t column, const char16_t* text);
    void SetColumnText(int32_t column, std::u16string_view text)
    {
        SetColumnText(column, std::u16string(text).c_str());
    }
    void SetColumnTextAndValue(int32_t column, const char16_t* text, int64_t value);
    void SetColumnTextAndValue(int32_t column, std::u16string_view text, int64_t value)
    {
        SetColumnTextAndValue(column, std::u16string(text).c_str(), value);
    }
    void SetColumnLongText(int32_t column, const char16_t* text, bool on = true);
    void SetColumnKind(int32_t column, bool bold);
    void SetColumnEmoticons(int32_t column, bool on);
    void SetColumnColor(int32_t column, Color color);
    void SetColor(Color color); // of all cells
    void SetUserValue(int32_t column, int64_t value);
    void SetColumnIcon(int32_t column, int32_t texture, int32_t cell, int32_t top, int32_t width, int32_t height);
    void SetDisabled(bool on) { disabled = on; }
    void SetSelected(bool on) { selected = on; }

    std::array<Column, kColumns> columns;
    bool selected = false; // in a list of multiple selection
    bool disabled = false; // cannot be clicked

private:
    Column* Find(int32_t column);
};
