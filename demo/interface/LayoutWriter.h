// Writes a dialog's layout file from its table of controls, with the demo's pictures for frames, buttons and fields.
#pragma once

#include "core/Geometry.h"
#include "ui/DialogForm.h"

#include <span>
#include <string>
#include <string_view>

namespace demo
{
    struct Art;
}

// Where a control stands. An array's controls follow each other by the step; one that stands elsewhere has a line with
// its own name. Words that the dialog's table does not know are called `kCaption`.
struct ControlPlace
{
    std::u16string_view name; // as in the dialog's table
    Rect place;
    Point step = {};
    const demo::Art* art = nullptr; // else that of its kind
    Color color = 0xFFE8E4D8;       // of its text
    int32_t fontSize = 14;
    int32_t text = 0;      // interface text
    int32_t rowHeight = 0; // of a list; else 20
    Rect part = {};        // of a picture that is no frame; empty: all of it
    Point partStep = {};   // to the next of an array
    int32_t format = -1;   // of a plain text: eTextAlign; of a window: its DLG_OPTIONs
    int32_t textStep = 0;  // to the text of the next of an array
    Size cell = {};        // of a list of icons; else 40 x 40
    int32_t cellGap = 0;
    int32_t perRow = 0; // of an array that stands in rows, each `rowStep` below the last
    Point rowStep = {};
    bool isShown = false; // of an edit box: nobody writes in it
    bool isBold = false;  // letters of 15 and more never are
};
constexpr ControlPlace Shown(ControlPlace place) // so it has no frame, as a field to fill in has
{
    place.isShown = true;
    return place;
}

// The window itself.
struct WindowPlace
{
    Size size;
    Point corner = {};
    const demo::Art* art = nullptr; // else the framed one, which has a title and can be closed and dragged
    int32_t options = 0;
    bool isOfScreen = false; // always there: messages lie over it, and it goes with the whole interface
};

inline constexpr int32_t kQuestionWidth = 260; // of the box that opens beside the window that asks
inline constexpr std::u16string_view kCaption = u"statictext_caption";
inline constexpr std::u16string_view kCross = u"Button_CommonClose"; // for a window whose pictures hide the usual one

std::u16string_view GetOwnCloseButton(std::u16string_view dialog); // empty: its frame brings one

// Controls that are not named are left out.
std::string WriteLayout(const DialogLayout& layout, const WindowPlace& window, std::span<const ControlPlace> places);

// Every control gets a place on a grid: for dialogs whose layout nobody has drawn yet, and for tests.
std::string WriteLayout(const DialogLayout& layout);
