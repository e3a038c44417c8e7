// The numbers that layout files, scripts and dialogs share: control types and states, options, events, anchors, text
// formats.
#pragma once

#include <cstdint>

enum DuiConstant : int32_t
{
#define OPTION(name, value) name = value,
#define EVENT(name, value) name = value,
#include "ui/DuiConstants.inc"
#undef OPTION
#undef EVENT
};

enum DuiType : int32_t
{
    DUI_TYPE_BUTTON = 1,
    DUI_TYPE_STATIC = 2,
    DUI_TYPE_COLORSTATIC = 4,
    DUI_TYPE_IMAGESTATIC = 5,
    DUI_TYPE_CHECKBOX = 6,
    DUI_TYPE_RADIOBUTTON = 7,
    DUI_TYPE_COMBOBOX = 8,
    DUI_TYPE_SLIDER = 9,
    DUI_TYPE_EDITBOX = 10,
    DUI_TYPE_IMEEDITBOX = 11,
    DUI_TYPE_LISTBOX = 12,
    DUI_TYPE_LISTVIEW = 13,
    DUI_TYPE_SCROLLBAR = 14,
    DUI_TYPE_TAB = 15,
};

enum DuiState : int32_t
{
    DUI_STATE_NORMAL,
    DUI_STATE_DISABLED,
    DUI_STATE_HIDDEN,
    DUI_STATE_FOCUS,
    DUI_STATE_MOUSEOVER,
    DUI_STATE_PRESSED,
    DUI_STATE_COUNT,
};

// How a skin is cut from one picture: three bands stacked, three side by side, or three by three parts.
enum DuiSkin : int32_t
{
    DUI_SKIN_NONE = 0,
    DUI_SKIN_VERT3 = 2,
    DUI_SKIN_HORZ3 = 3,
    DUI_SKIN_NINE = 5,
};

enum eDUIAnchor : int32_t
{
    SC_NONE,
    SC_LEFT_TOP,
    SC_CENTER_TOP,
    SC_RIGHT_TOP,
    SC_CENTER_CENTER,
    SC_LEFT_BOTTOM,
    SC_CENTER_BOTTOM,
    SC_RIGHT_BOTTOM,
};

enum eTextAlign : uint32_t
{
    DT_LEFT = 0,
    DT_TOP = 0,
    DT_CENTER = 1,
    DT_RIGHT = 2,
    DT_VCENTER = 4,
    DT_BOTTOM = 8,
    DT_WORDBREAK = 16,
    DT_SINGLELINE = 32,
    DT_NOCLIP = 256,
    // The three that dialogs ask for most: one line, in the middle of its height.
    kLineLeft = DT_VCENTER | DT_SINGLELINE,
    kLineCentre = kLineLeft | DT_CENTER,
    kLineRight = kLineLeft | DT_RIGHT,
};
constexpr eTextAlign operator|(eTextAlign a, eTextAlign b) { return eTextAlign(uint32_t(a) | uint32_t(b)); }
