// An item in a list view: its icon, the texts of its tool tip, and the marks drawn over it.
#pragma once

#include "core/Geometry.h"

#include <array>
#include <memory>
#include <string>

class cltItem;

// What a list view reads of a game item; all -1: none.
struct ItemBlock
{
    int32_t unique = -1;
    int32_t level = -1; // + 5
    int32_t bodyColor = -1;
    int32_t itemKind = -1;
    int32_t toolTipKind = -1; // 0: plain
    int32_t variant = -1;
    int32_t optionGrades = -1;
    int32_t cornerMark = -1;
    int32_t lockMark = -1;
    int32_t special = -1;
};

struct CDUIListViewItem
{
    void Init() { *this = {}; }
    void Clear() { *this = {}; }
    void Set(int32_t atlas, int32_t icon, int32_t position, int32_t count, const char16_t* title, const char16_t* text,
        const ItemBlock* block = nullptr, const char16_t* key = nullptr, int32_t state = 0);
    void SetKey(const char16_t* text, int32_t placement, const Color* color = nullptr);
    void AppendTexts(char16_t* buffer, int32_t size) const;
    bool BuildToolTipTexts(const cltItem& item, Color& gradeColor, int32_t& grade);

    std::u16string key; // drawn on the icon
    int32_t keyPlacement = 1;
    bool keyShown = false;
    Color keyColor = 0xFFFFFFFF;
    int32_t displayState = 0;
    int32_t iconAtlas = 0, iconIndex = 0;
    int32_t position = 0; // the slot it wants
    int32_t count = 0;
    ItemBlock block;
    std::u16string title;
    std::u16string text;
    std::array<std::u16string, 12> texts; // six sections, six column selectors
    bool equipment = false;               // its tool tip compares
    std::shared_ptr<const cltItem> thing; // the texts are made anew when they are shown: they compare with what is worn
};
