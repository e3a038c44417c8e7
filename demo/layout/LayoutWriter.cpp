/*
 * Lays out the controls of a dialog from left to right, in rows, in a window 640 wide, and writes
 * one line of text for each control it knows. WriteLayout looks up the size and extra fields of a
 * control in a table of kinds, and a Line gathers the numbered fields and joins them with commas.
 * The window's own line comes first in the text but is made last, because its height follows from
 * the rows.
 */
#include "demo/layout/LayoutWriter.h"

#include "core/Format.h"
#include "core/Geometry.h"
#include "core/Utf.h"

#include <algorithm>
#include <array>

namespace
{
    // Fields that every line has; the number of each is its place. What a kind needs besides stands in the table below.
    class Line
    {
    public:
        Line(std::string_view kind, const std::u16string& name, Rect place)
        {
            Set(0, std::string(kind) + '>' + std::string(kind));
            Set(1, ToUtf8(name));
            Set(2, place.left);
            Set(3, place.top);
            Set(4, place.Width());
            Set(5, place.Height());
        }
        // A field must be below 40. Fields that are skipped stay empty but keep their comma, so
        // the later ones stay in their places.
        void Set(size_t field, std::string value)
        {
            fields[field] = std::move(value);
            count = std::max(count, field + 1);
        }
        void Set(size_t field, int32_t value) { Set(field, std::to_string(value)); }
        std::string Text() const // a field counts only when one follows it
        {
            std::string text;
            for (size_t i = 0; i < count; i++)
                text += fields[i] + ',';
            return text + '\n';
        }

    private:
        std::array<std::string, 40> fields;
        size_t count = 0;
    };

    constexpr int32_t kFontSize = 14, kFontSizeField = 14;

    // A field of 0 in "more" means that there is nothing to add; 0 can serve for that because the
    // kind itself stands there.
    struct Kind
    {
        int32_t type;
        std::string_view keyword;
        Size size;
        struct
        {
            size_t field;
            int32_t value;
        } more[2];
    };
    constexpr Kind kKinds[] = {
        { DUI_TYPE_BUTTON, "button", { 100, 24 }, {} },
        { DUI_TYPE_STATIC, "statictext", { 140, 20 }, {} },
        { DUI_TYPE_COLORSTATIC, "colorstatic", { 180, 60 }, {} },
        { DUI_TYPE_IMAGESTATIC, "imagestatic", { 60, 60 }, {} },
        { DUI_TYPE_CHECKBOX, "checkbox", { 20, 20 }, {} },
        { DUI_TYPE_RADIOBUTTON, "radiobutton", { 20, 20 }, { { 17, 1 } } },
        { DUI_TYPE_COMBOBOX, "combobox", { 140, 22 }, { { 16, 100 } } },
        { DUI_TYPE_SLIDER, "slider", { 140, 16 }, {} },
        { DUI_TYPE_EDITBOX, "editbox", { 140, 22 }, {} },
        { DUI_TYPE_IMEEDITBOX, "imeedit", { 140, 22 }, {} },
        { DUI_TYPE_LISTBOX, "listbox", { 200, 120 }, { { 18, 20 } } },
        { DUI_TYPE_LISTVIEW, "listview", { 170, 90 }, { { 25, 40 }, { 26, 40 } } },
    };
}

std::string WriteLayout(const DialogLayout& layout)
{
    constexpr int32_t width = 640, margin = 10, top = 30;
    std::string lines;
    int32_t x = margin, y = top, rowHeight = 0;
    // A control without a name gets no line, and a count above one repeats it.
    for (const ControlBinding& control : layout.controls)
        for (int32_t i = 0; control.name && i < control.count; i++)
        {
            const auto kind = std::find_if(std::begin(kKinds), std::end(kKinds),
                [&](const Kind& candidate) { return candidate.type == control.type; });
            // A type that isn't in the table is left out and takes no place on the grid.
            if (kind == std::end(kKinds))
                continue;
            // Five buttons of 100 fit in a row, at 10, 120, 230, 340 and 450. The sixth would need
            // 560 + 100 + 10 = 670, so it starts a new row at y = 30 + 24 + 10 = 64.
            if (x + kind->size.width + margin > width)
            {
                x = margin;
                y += rowHeight + margin;
                rowHeight = 0;
            }
            // From a first number of 0 upwards the name is a pattern: 3 controls from 1 get 1, 2
            // and 3. Below 0 it is taken as it is.
            Line line(kind->keyword,
                control.firstNumber < 0 ? control.name
                                        : Format(std::u16string_view(control.name), control.firstNumber + i),
                { x, y, x + kind->size.width, y + kind->size.height });
            line.Set(kFontSizeField, kFontSize);
            for (const auto& more : kind->more)
                if (more.field)
                    line.Set(more.field, more.value);
            lines += line.Text();
            x += kind->size.width + margin;
            rowHeight = std::max(rowHeight, kind->size.height);
        }

    // Without any controls the height is 30 + 0 + 10 = 40.
    Line window("dialog", layout.dialog, { 0, 0, width, y + rowHeight + margin });
    // These places hold for the dialog's line; a radio button uses field 17 for something of its
    // own.
    constexpr size_t draggable = 17, titleButtons = 18;
    window.Set(draggable, 1);
    window.Set(titleButtons, 1);
    return window.Text() + lines;
}
