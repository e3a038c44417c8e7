// What a control made at run time starts with; the layout loader fills the same from a file.
#pragma once

#include "core/Geometry.h"
#include "core/WindowId.h"

#include <cstdint>
#include <string>

class CDUIDialog;

struct ControlTemplate
{
    int32_t id = 0;
    int32_t x = 0, y = 0, width = 0, height = 0;
    std::u16string texture; // a path of 8 characters or fewer is none
    int32_t skinKind = 0;
    Rect textureRect;
    int32_t fontSize = 0;
    int32_t fontWeight = 400;
    bool isDefault = false;
    int32_t hotkey = 0;

    Color textColor = 0xFFFFFFFF;             // colour static
    bool scrollBar = false;                   // colour static
    bool checked = false;                     // check box, radio button
    int32_t group = 0;                        // radio button
    int32_t dropHeight = 100;                 // combo box
    bool multiLine = false, readOnly = false; // edit boxes
    int32_t rowHeight = 0;                    // list box
    int32_t cellWidth = 0, cellHeight = 0;    // list view
    int32_t marginX = 0, marginY = 0, gapX = 0, gapY = 0;
    bool fixedCells = false;
    int32_t min = 0, max = 100, value = 50; // slider
};

// What a dialog starts with.
struct DialogTemplate
{
    WindowId id;
    int32_t kind = 2;             // 1 popup, 2 normal, 3 child
    CDUIDialog* parent = nullptr; // of a child
    std::u16string texture;
    int32_t skinKind = 0;
    int32_t x = 0, y = 0, width = 0, height = 0;
    Rect textureRect;
    uint32_t options = 0;
    bool draggable = false;
    bool closeButton = false, minimiseButton = false;
    int16_t layer = 0;
};
