/*
 * Supplies the starting look of each kind of control. One flat table lists the looks, Build sorts
 * them into a list per kind, and GetDefaultElements hands out views of those lists. The work is
 * done once, at the first request, and the result is shared by every caller afterwards.
 */
#include "ui/DefaultElements.h"

#include <vector>

namespace
{
    // A row that gives just a kind and a rectangle gets the interface font, vertically centred
    // text and white.
    struct Look
    {
        int32_t type;
        Rect part; // on the common sheet; empty: no picture
        int32_t font = kFontInterface;
        uint32_t format = DT_VCENTER;
        Color color = 0xFFFFFFFF;
    };

    // In the order of each kind's elements.
    constexpr Look kLooks[] = {
        { DUI_TYPE_STATIC, {}, kFontInterface, DT_CENTER | DT_VCENTER },
        { DUI_TYPE_COLORSTATIC, {} },
        { DUI_TYPE_COLORSTATIC, {} }, // emoticons
        { DUI_TYPE_IMAGESTATIC, {}, kFontInterface, DT_CENTER | DT_VCENTER },
        { DUI_TYPE_BUTTON, { 260, 110, 290, 134 }, kFontInterface, DT_CENTER | DT_VCENTER },
        { DUI_TYPE_BUTTON, {} },
        { DUI_TYPE_CHECKBOX, { 260, 4, 280, 24 } },
        { DUI_TYPE_CHECKBOX, { 284, 4, 304, 24 } }, // the tick
        { DUI_TYPE_RADIOBUTTON, { 260, 28, 280, 48 } },
        { DUI_TYPE_RADIOBUTTON, { 284, 28, 304, 48 } },
        { DUI_TYPE_COMBOBOX, { 260, 52, 380, 72 } },
        { DUI_TYPE_COMBOBOX, { 308, 4, 324, 22 } }, // the arrow
        { DUI_TYPE_COMBOBOX, {} },                  // rows
        { DUI_TYPE_COMBOBOX, {} },                  // the row under the mouse
        { DUI_TYPE_SLIDER, { 260, 76, 380, 84 } },
        { DUI_TYPE_SLIDER, { 384, 52, 400, 72 } },
        { DUI_TYPE_SCROLLBAR, { 330, 4, 344, 20 } },
        { DUI_TYPE_SCROLLBAR, { 348, 4, 362, 18 } },  // up
        { DUI_TYPE_SCROLLBAR, { 348, 22, 362, 36 } }, // down
        { DUI_TYPE_SCROLLBAR, { 18, 86, 31, 95 } },
        { DUI_TYPE_EDITBOX, { 14, 90, 241, 113 }, kFontInterface, DT_TOP },
        { DUI_TYPE_EDITBOX, { 8, 82, 14, 90 } },
        { DUI_TYPE_EDITBOX, { 14, 82, 241, 90 } },
        { DUI_TYPE_EDITBOX, { 241, 82, 246, 90 } },
        { DUI_TYPE_EDITBOX, { 8, 90, 14, 113 } },
        { DUI_TYPE_EDITBOX, { 241, 90, 246, 113 } },
        { DUI_TYPE_EDITBOX, { 8, 113, 14, 121 } },
        { DUI_TYPE_EDITBOX, { 14, 113, 241, 121 } },
        { DUI_TYPE_EDITBOX, { 241, 113, 246, 121 } },
        { DUI_TYPE_EDITBOX, {}, kFontInput }, // emoticons, the language's mark
        { DUI_TYPE_LISTBOX, {} },
        { DUI_TYPE_LISTBOX, { 200, 197, 230, 227 } }, // selection
        { DUI_TYPE_LISTBOX, { 202, 199, 228, 225 } }, // under the mouse
        { DUI_TYPE_LISTBOX, {} },                     // icons
        { DUI_TYPE_LISTBOX, {} },                     // bold text
        { DUI_TYPE_LISTBOX, { 260, 90, 292, 106 } },  // header
        { DUI_TYPE_LISTBOX, { 296, 90, 328, 106 } },  // every second row
        { DUI_TYPE_LISTVIEW, {} },
        { DUI_TYPE_LISTVIEW, {}, kFontIcons, DT_TOP },
        { DUI_TYPE_LISTVIEW, {} }, // icons
        { DUI_TYPE_TAB, { 260, 110, 290, 134 }, kFontInterface, DT_CENTER | DT_VCENTER },
    };

    // The kind is the index into the array, so a row's type must not exceed DUI_TYPE_TAB. A kind
    // without rows keeps an empty list.
    std::array<std::vector<CDUIElement>, DUI_TYPE_TAB + 1> Build()
    {
        std::array<std::vector<CDUIElement>, DUI_TYPE_TAB + 1> all;
        for (const Look& look : kLooks)
        {
            CDUIElement element;
            element.SetTexture(look.part.IsEmpty() ? -1 : int32_t(kTextureControls), &look.part, look.color);
            element.SetFont(look.font, 0xFFFFFFFF, look.format);
            // Rows keep their order, so their place in the table is the element's number: of the
            // two for a check box, the box becomes 0 and the tick 1. Swapping rows of one kind
            // swaps its parts.
            all[size_t(look.type)].push_back(element);
        }
        // The table has no rows for this kind. The copy has to follow the loop, when the edit box
        // has its ten elements.
        all[DUI_TYPE_IMEEDITBOX] = all[DUI_TYPE_EDITBOX];
        return all;
    }
}

std::span<const CDUIElement> GetDefaultElements(int32_t type)
{
    // Static, so the views handed out stay valid until the program ends.
    static const auto elements = Build();
    // A negative kind or one past DUI_TYPE_TAB yields an empty view; the sign is tested before the
    // cast to size_t.
    return type >= 0 && size_t(type) < elements.size() ? elements[size_t(type)] : std::span<const CDUIElement>();
}
