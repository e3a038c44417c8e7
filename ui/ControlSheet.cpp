/*
 * Recognises the common control sheet by its path and fills in one that does not have the expected
 * size. The old picture is copied onto a canvas at least as large as kControlSheetSize. Then, for
 * each entry of kParts, Paint draws a plain part pixel by pixel at the place where the default
 * elements look for it.
 */
#include "ui/ControlSheet.h"

#include "core/Case.h"
#include "ui/DefaultElements.h"

#include <algorithm>
#include <cmath>

namespace
{
    constexpr Color kShade = 0x60000000, kRow = 0x0CFFFFFF, kGround = 0xE01B202A, kFace = 0xFF5A6274,
                    kEdge = 0xFF9A9A9A, kSign = 0xFFF0F0F0;

    enum class Look : uint8_t
    {
        Nothing, // the window's own picture is behind it
        Shade,
        Row,
        Field,
        Knob,
        Tick,
        Dot,
        Up,
        Down,
    };

    // Gives the colour of one pixel, with at counted from the part's upper left corner. Signs are
    // drawn around the middle, so they keep their size in an area of any size.
    Color Paint(Look look, Point at, Size size)
    {
        const int32_t x = at.x - size.width / 2, y = at.y - size.height / 2;
        const bool isEdge = at.x == 0 || at.y == 0 || at.x == size.width - 1 || at.y == size.height - 1;
        bool isSign = false;
        switch (look)
        {
            case Look::Nothing: return 0;
            case Look::Shade: return kShade;
            case Look::Row: return kRow;
            case Look::Field: return isEdge ? kEdge : kGround;
            case Look::Knob: return isEdge ? kEdge : kFace;
            // Two strokes, three pixels thick: down from -5, 0 to -3, 2, then up from -2, 3 to 5,
            // -4.
            case Look::Tick: isSign = std::abs(x) <= 5 && std::abs(y - (x < -2 ? x + 5 : 1 - x)) <= 1; break;
            // 4, 2 gives 20 and is still inside; 5, 0 gives 25 and is not.
            case Look::Dot: isSign = x * x + y * y <= 20; break;
            // Five rows, from one pixel at y = -2 to nine at y = 2. Down is the same upside down.
            case Look::Up: isSign = y <= 2 && std::abs(x) <= 2 + y; break;
            case Look::Down: isSign = y >= -2 && std::abs(x) <= 2 - y; break;
        }
        return isSign ? kSign : 0;
    }

    // The element is an index into the default elements of that control type, so it must exist
    // there.
    constexpr struct
    {
        int32_t type, element;
        Look look;
    } kParts[] = {
        { DUI_TYPE_CHECKBOX, 0, Look::Field },
        { DUI_TYPE_CHECKBOX, 1, Look::Tick },
        { DUI_TYPE_RADIOBUTTON, 0, Look::Field },
        { DUI_TYPE_RADIOBUTTON, 1, Look::Dot },
        { DUI_TYPE_COMBOBOX, 0, Look::Nothing },
        { DUI_TYPE_COMBOBOX, 1, Look::Down },
        { DUI_TYPE_SLIDER, 0, Look::Field },
        { DUI_TYPE_SLIDER, 1, Look::Knob },
        { DUI_TYPE_SCROLLBAR, 0, Look::Shade },
        { DUI_TYPE_SCROLLBAR, 1, Look::Up },
        { DUI_TYPE_SCROLLBAR, 2, Look::Down },
        { DUI_TYPE_LISTBOX, 5, Look::Knob },
        { DUI_TYPE_LISTBOX, 6, Look::Row },
        { DUI_TYPE_TAB, 0, Look::Field },
    };
}

bool IsControlSheet(std::u16string_view path)
{
    // The path is made lower case, so the words searched for must be in lower case too.
    const std::u16string name = LowerCase(path);
    return name.find(u"common_dxutcontrols") != name.npos && name.find(u"season") == name.npos;
}

platform::Image CompleteControlSheet(platform::Image sheet)
{
    const Size size{ sheet.width, sheet.height };
    if (size == kControlSheetSize || sheet.IsEmpty() || sheet.format != platform::PixelFormat::Rgba8)
        return sheet;
    // The larger of both sizes is taken for each side, so no pixel of the old sheet falls outside.
    platform::Image whole(
        std::max(size.width, kControlSheetSize.width), std::max(size.height, kControlSheetSize.height));
    for (int32_t y = 0; y < size.height; y++)
        for (int32_t x = 0; x < size.width; x++)
            whole.Set(x, y, sheet.At(x, y));
    // Comes after the copying, because the plain parts replace whatever the sheet had there, even
    // with empty pixels.
    for (const auto& part : kParts)
    {
        const Rect area = GetDefaultElements(part.type)[size_t(part.element)].textureRect;
        for (int32_t y = area.top; y < area.bottom; y++)
            for (int32_t x = area.left; x < area.right; x++)
                whole.Set(x, y, Paint(part.look, { x - area.left, y - area.top }, { area.Width(), area.Height() }));
    }
    return whole;
}
