/*
 * Builds the text of a dialog's layout: a line for the window first, then one for each control
 * that gets a place, each line a row of fields ended by commas. The table of kinds tells which
 * field numbers a kind uses, and WriteLine fills them. One WriteLayout matches the dialog's
 * controls by name with places drawn by hand; the other puts them all on a grid. Both find the
 * kind by the control's type, then let KindInLayout overrule it by the name.
 */
#include "demo/interface/LayoutWriter.h"

#include "core/Case.h"
#include "core/Format.h"
#include "core/Utf.h"
#include "demo/interface/Art.h"
#include "demo/interface/ItemArt.h"

#include <algorithm>
#include <array>
#include <vector>

namespace
{
    // What a kind's lines need, and where: the number of a field is its place in the line.
    struct Kind
    {
        int32_t type;
        std::string_view keyword;
        // Used by the grid alone; drawn places bring their own size.
        Size size; // on the grid
        const demo::Art* art;
        // Each is the first of a run: the picture takes four fields (left, top, right, bottom),
        // the color three (red, green, blue) and a fourth for bold. A statictext has its color at
        // 17 to 19, bold at 20 and its picture from 21.
        size_t pictureField, colorField; // 0: none
        struct
        {
            // 0 ends nothing and writes nothing: the entry is skipped.
            size_t field;
            int32_t value;
        } more[2];
    };
    constexpr int32_t kDialog = -1;
    // The rows for the dialog, the button and the plain text must stay, as their lookups are used
    // without a check for null. The dialog's second extra must stay field 18, which WriteWindow
    // overwrites. WriteLine holds 40 fields; the highest used here is 34, the bottom of a
    // listview's picture.
    constexpr Kind kKinds[] = {
        { kDialog, "dialog", {}, &demo::kWindowArt, 19, 0, { { 17, 1 }, { 18, 1 } } }, // can be dragged, closes
        { DUI_TYPE_BUTTON, "button", { 100, 24 }, &demo::kButtonArt, 22, 18, {} },
        { DUI_TYPE_STATIC, "statictext", { 140, 20 }, nullptr, 21, 17, {} },
        { DUI_TYPE_COLORSTATIC, "colorstatic", { 180, 60 }, nullptr, 21, 17, {} },
        { DUI_TYPE_IMAGESTATIC, "imagestatic", { 60, 60 }, &demo::kPictureArt, 20, 16, {} },
        { DUI_TYPE_CHECKBOX, "checkbox", { 20, 20 }, nullptr, 0, 17, {} },
        { DUI_TYPE_RADIOBUTTON, "radiobutton", { 20, 20 }, nullptr, 0, 18, { { 17, 1 } } },
        { DUI_TYPE_COMBOBOX, "combobox", { 140, 22 }, nullptr, 0, 0, { { 16, 100 } } },
        { DUI_TYPE_SLIDER, "slider", { 140, 16 }, nullptr, 0, 0, {} },
        { DUI_TYPE_EDITBOX, "editbox", { 140, 22 }, &demo::kFieldArt, 23, 19, {} },
        { DUI_TYPE_IMEEDITBOX, "imeedit", { 140, 22 }, &demo::kFieldArt, 23, 19, {} },
        { DUI_TYPE_LISTBOX, "listbox", { 200, 120 }, &demo::kPanelArt, 24, 20, { { 18, 20 } } }, // a row's height
        { DUI_TYPE_LISTVIEW, "listview", { 170, 90 }, &demo::kPanelArt, 31, 0, { { 25, 40 }, { 26, 40 } } }, // a cell's
    };

    // Null for a type that has no row; both WriteLayouts leave such controls out.
    const Kind* FindKind(int32_t type)
    {
        const auto found =
            std::find_if(std::begin(kKinds), std::end(kKinds), [&](const Kind& kind) { return kind.type == type; });
        return found == std::end(kKinds) ? nullptr : found;
    }

    // What a control is in the layout is said by its name; a dialog may want another kind in its place, but it keeps
    // the look of that.
    Kind KindInLayout(std::u16string_view name, const Kind& wanted)
    {
        // The underscore makes the keyword a whole word, and lower case lets "Button_CommonClose"
        // count as a button.
        const std::string lower = ToUtf8(LowerCase(name));
        for (const Kind& kind : kKinds)
            if (kind.type != kDialog && lower.starts_with(std::string(kind.keyword) + '_'))
            {
                Kind named = kind;
                named.size = wanted.size;
                // A kind without picture fields must not inherit art: its picture would be written
                // from field 0 on, over the keyword, the name and the corner.
                named.art = kind.pictureField ? wanted.art : nullptr;
                return named;
            }
        return wanted;
    }

    // Fields may be set in any order, and a later value replaces an earlier one, so a kind's
    // defaults come before what the control asks for. Fields that nobody sets stay empty but keep
    // their comma, or all that follow would shift.
    std::string WriteLine(const Kind& kind, const ControlPlace& control)
    {
        std::array<std::string, 40> fields;
        size_t count = 0;
        const auto set = [&](size_t field, auto value)
        {
            if constexpr (std::is_integral_v<decltype(value)>)
                fields[field] = std::to_string(value);
            else
                fields[field] = value;
            count = std::max(count, field + 1);
        };
        const Rect& place = control.place;
        set(0, std::string(kind.keyword) + '>' + std::string(kind.keyword));
        set(1, ToUtf8(control.name));
        set(2, place.left);
        set(3, place.top);
        set(4, place.Width());
        set(5, place.Height());
        constexpr size_t pictureFile = 6, skinFlag = 9, skinParts = 10, fontSize = 14;
        set(fontSize, control.fontSize);
        // Red, green, blue, without the alpha: 0xFFE8E4D8 becomes 232, 228, 216.
        for (size_t i = 0; i < 3 && kind.colorField; i++)
            set(kind.colorField + i, int32_t(control.color >> (16 - 8 * i) & 255));
        // Only for kinds with a color: where colorField is 0, this would land in field 3, the top
        // edge.
        if (control.isBold)
            set(kind.colorField + 3, 700);
        constexpr size_t textId = 16, listRow = 18;
        // Text 0 leaves the field empty. An imagestatic has its red in field 16, so a text there
        // would replace it.
        if (control.text)
            set(textId, control.text);
        // Things lie in places of their own.
        const bool hasCells = kind.type == DUI_TYPE_LISTVIEW && !control.art && control.cell.width == 44;
        const demo::Art* const usual = hasCells ? &demo::kCellsArt : kind.art;
        // The control's own art wins, even over isShown; an Art without a file then means no
        // picture at all.
        const demo::Art* const art = control.art ? control.art : control.isShown ? nullptr : usual;
        if (art && art->file)
        {
            constexpr int32_t nineParts = 9, byParts = 1; // windows name the kind itself
            set(pictureFile, ToUtf8(art->file));
            set(skinFlag, !art->isFrame ? 0 : kind.type == kDialog ? int32_t(DUI_SKIN_NINE) : byParts);
            set(skinParts, art->isFrame ? nineParts : 0);
            // The grid of cells is cut to the list's size instead of being taken whole, so the
            // cells keep their scale.
            const Rect part = hasCells                 ? Rect{ 0, 0, place.Width(), place.Height() }
                              : control.part.IsEmpty() ? Rect{ 0, 0, art->width, art->height }
                                                       : control.part;
            set(kind.pictureField, part.left);
            set(kind.pictureField + 1, part.top);
            set(kind.pictureField + 2, part.right);
            set(kind.pictureField + 3, part.bottom);
        }
        // A window with its own art gets neither extra, so it is not marked as one to drag or to
        // close, whatever WriteWindow was told.
        for (const auto& more : kind.more)
            if (more.field && (kind.type != kDialog || !control.art))
                set(more.field, more.value);
        // Replaces the 20 of a listbox. Only for lists: field 18 is the red of a button.
        if (control.rowHeight)
            set(listRow, control.rowHeight);
        constexpr size_t gap = 23, cell = 25;
        // Without a cell size the 40 x 40 of the table stays, and a cellGap is not written either.
        if (kind.type == DUI_TYPE_LISTVIEW && control.cell.width)
        {
            set(gap, control.cellGap);
            set(gap + 1, control.cellGap);
            set(cell, control.cell.width);
            set(cell + 1, control.cell.height);
        }
        constexpr size_t severalLines = 17, onlyReading = 18;
        // The address is compared, not the content: another Art without a file does not make the
        // box read-only.
        if (kind.type == DUI_TYPE_EDITBOX && control.art == &demo::kNoArt) // nothing that asks to be filled in
        {
            set(severalLines, 1);
            set(onlyReading, 1);
        }
        // Read-only as well, but still a single line.
        if (kind.type == DUI_TYPE_EDITBOX && control.isShown)
            set(onlyReading, 1);
        constexpr int32_t twoLines = 48;
        if (kind.type == DUI_TYPE_IMEEDITBOX && place.Height() > twoLines) // for a letter
            set(severalLines, 1);
        // For a plain text 0 is a value to write and -1 means none; for a window 0 means no
        // options.
        constexpr size_t staticFormat = 27, windowOptions = 24;
        if (control.format >= 0 && kind.type == DUI_TYPE_STATIC)
            set(staticFormat, control.format);
        if (control.format > 0 && kind.type == kDialog)
            set(windowOptions, control.format);
        std::string line;
        for (size_t i = 0; i < count; i++) // a field counts only when a comma follows it
            line += fields[i] + ',';
        return line + '\n';
    }

    std::string WriteWindow(const DialogLayout& layout, const WindowPlace& window, bool closes = true)
    {
        Kind kind = *FindKind(kDialog);
        // `kind` is a copy, so the shared table keeps its 1.
        kind.more[1].value = closes;
        const auto [x, y] = window.corner;
        return WriteLine(kind, { .name = layout.dialog,
                                   .place = { x, y, x + window.size.width, y + window.size.height },
                                   .art = window.art,
                                   .format = window.options });
    }
}

static Rect Moved(const Rect& rect, Point by)
{
    return { rect.left + by.x, rect.top + by.y, rect.right + by.x, rect.bottom + by.y };
}

// Where nobody has said otherwise, beside the button that closes the window.
static ControlPlace HelpInTitle(const WindowPlace& window)
{
    constexpr int32_t kQuestionMark = 9541;
    // Ends two short of the cross that CrossInTitle draws: in a window 740 wide this spans 693 to
    // 713 and the cross begins at 715.
    const int32_t right = window.size.width - 27;
    return { .place = { right - 20, 4, right, 23 }, .text = kQuestionMark };
}

// It looks like that of other frames.
static ControlPlace CrossInTitle(const WindowPlace& window, std::u16string_view name)
{
    // Static because the place returned holds only a pointer to it.
    static constexpr demo::Art art{ u"DUI/Button/image_21X21_00_000_.tga", 84, 21, false };
    const int32_t left = window.size.width - 25;
    return { .name = name, .place = { left, 3, left + 21, 24 }, .art = &art };
}

// Its own cross, or a button below that says the same.
static bool IsCrossInTitle(const ControlPlace& place, const WindowPlace& window)
{
    // Counts only in the upper right corner: in a window 740 wide the left edge must be 708 or
    // more. A place one wide is as good as hidden and does not count.
    constexpr int32_t title = 8, corner = 32;
    return (place.name == kCross || EqualNoCase(place.name, u"button_close") ||
               EqualNoCase(place.name, u"button_exit")) &&
           place.place.Width() > 1 && place.place.top < title && place.place.left >= window.size.width - corner;
}

// What a dialog centres stands in the middle of its window's upper edge.
static constexpr int32_t kBesideTitle = 30; // room for the cross
static bool IsTitle(const Rect& place) { return place.top < 8 && place.left <= 100 && place.Width() >= 160; }

// Whoever has not said where it opens stands in the middle, above the squad, and keeps off the menus. A wide one leaves
// room for a question on its right.
static WindowPlace WithCorner(WindowPlace window)
{
    constexpr Size screen{ 1024, 768 };
    constexpr int32_t menu = 36, squad = 170;
    // A corner of 0, 0 means "not said", but only for a framed window; one with its own art stays
    // there.
    if (!window.corner.x && !window.corner.y && !window.art)
    {
        // 740 x 560 would be centred at 142, but 1024 - 260 - 740 leaves 24, so it opens at 24.
        // Its top would be 19 and is held at 36, below the menu. One wider than 764 has no room
        // for a question and is just centred.
        const int32_t left = std::max(0, (screen.width - window.size.width) / 2),
                      beside = screen.width - kQuestionWidth - window.size.width;
        window.corner = { beside >= 0 ? std::min(left, beside) : left,
            std::max(menu, (screen.height - squad - window.size.height) / 2) };
    }
    const bool isWindow = !window.art || (window.art->file && !window.art->isFrame); // or painted whole, as a book is
    if (isWindow && !window.isOfScreen)
        window.options |= DLG_OPTION_LASTDRAW; // no message is written over it
    // Its title keeps off the first message.
    constexpr int32_t titleAbove = 136, belowMessage = 204;
    // Applies to corners given by the caller too. A window 216 high gets 191 from the step above,
    // which lies between 136 and 204, and moves to 204, since 204 + 216 still ends above the squad
    // at 598.
    if (!window.art && window.corner.y > titleAbove && window.corner.y < belowMessage &&
        belowMessage + window.size.height <= screen.height - squad)
        window.corner.y = belowMessage;
    return window;
}

// Lines follow the order of the dialog's table, with the added cross and the captions after them.
// A control without a place is left out, save the help button of a framed window and pictures that
// have no store.
std::string WriteLayout(const DialogLayout& layout, const WindowPlace& window, std::span<const ControlPlace> places)
{
    const auto find = [&](std::u16string_view name) {
        return std::find_if(
            places.begin(), places.end(), [&](const ControlPlace& place) { return place.name == name; });
    };
    const auto isSame = [](std::u16string_view close)
    { return [=](const ControlPlace& place) { return EqualNoCase(place.name, close); }; };
    const std::u16string_view close = window.art ? u"" : GetOwnCloseButton(layout.dialog);
    // The dialog's own close button is added only if no place names it, in whatever case. If one
    // does but stands lower down, the frame keeps its cross.
    const bool hasOwnClose = !close.empty() && std::ranges::none_of(places, isSame(close));
    const bool hasCross =
        hasOwnClose || std::ranges::any_of(places, [&](const auto& place) { return IsCrossInTitle(place, window); });
    // Either the frame brings a cross or a control does, so there are never two in the title for
    // one window.
    std::string lines = WriteWindow(layout, WithCorner(window), !hasCross);
    for (const ControlBinding& control : layout.controls)
    {
        const Kind* const kind = control.name ? FindKind(control.type) : nullptr;
        for (int32_t i = 0; kind && i < control.count; i++)
        {
            // An element's own name is looked up first and stands exactly where it is drawn, with
            // no steps. Otherwise the array's name is taken and moved i steps: for a left edge of
            // 500 and a step of 116, element 1 stands at 616. Names must match exactly here, also
            // in case.
            const std::u16string name = control.NameOf(i);
            auto drawn = find(name); // one of an array may stand elsewhere
            const int32_t steps = drawn == places.end() ? i : 0;
            if (drawn == places.end())
                drawn = find(control.name);
            const bool isHelp = name == u"button_help" || name == u"button_Help";
            // The demo's boxes and lists have frames of their own.
            const bool isFrame = kind->type == DUI_TYPE_IMAGESTATIC && !control.store;
            if (drawn == places.end() && !(isHelp && !window.art) && !isFrame)
                continue;
            // A picture without a store and without a place still gets its line, one pixel large
            // and with no picture.
            ControlPlace place = drawn != places.end() ? *drawn
                                 : isFrame             ? ControlPlace{ .place = { 0, 0, 1, 1 }, .art = &demo::kNoArt }
                                                       : HelpInTitle(window);
            place.name = name;
            // With five in a row, step 7 is row 1, column 2. The picture's part and the text go by
            // the whole count of steps instead, so they run on across rows.
            const int32_t row = place.perRow ? steps / place.perRow : 0, column = steps - row * place.perRow;
            place.place = Moved(place.place, { column * place.step.x, column * place.step.y });
            place.place = Moved(place.place, { row * place.rowStep.x, row * place.rowStep.y });
            place.part = Moved(place.part, { steps * place.partStep.x, steps * place.partStep.y });
            place.text += steps * place.textStep;
            // The check for a negative format comes first, because -1 has all bits set and would
            // pass as centred. Equal margins on both sides put the text in the window's middle.
            if (!window.art && kind->type == DUI_TYPE_STATIC && control.format >= 0 && control.format & DT_CENTER &&
                IsTitle(place.place))
                place.place = { kBesideTitle, place.place.top, window.size.width - kBesideTitle, place.place.bottom };
            lines += WriteLine(KindInLayout(name, *kind), place);
        }
    }
    if (hasOwnClose)
        lines += WriteLine(*FindKind(DUI_TYPE_BUTTON), CrossInTitle(window, close));
    // These stand for themselves: the dialog's table is not asked, and each caption among the
    // places gets a line.
    for (const ControlPlace& place : places)
        if (place.name == kCaption || place.name == kCross)
            lines += WriteLine(*FindKind(place.name == kCaption ? DUI_TYPE_STATIC : DUI_TYPE_BUTTON), place);
    return lines;
}

// The title on top, texts and fields below it, the buttons at the end.
std::string WriteLayout(const DialogLayout& layout)
{
    constexpr int32_t margin = 10, top = 36, few = 12, narrow = 340, wide = 640;
    struct Part
    {
        const Kind& kind;
        std::u16string name;
        Rect place;
    };
    std::vector<Part> parts;
    for (const ControlBinding& control : layout.controls)
        if (const Kind* const kind = control.name ? FindKind(control.type) : nullptr)
            for (int32_t i = 0; i < control.count; i++)
                parts.push_back({ *kind, control.NameOf(i), {} });

    const int32_t width = parts.size() > few ? wide : narrow;
    // `right` starts at 170, the least width of the window, and grows with the longest row, margin
    // included.
    int32_t y = top, right = narrow / 2;
    // Two passes over the same parts: all that are no buttons first, then the buttons.
    for (const bool isEnd : { false, true })
    {
        int32_t x = margin, rowHeight = 0;
        for (Part& part : parts)
        {
            const Size size = part.kind.size;
            if ((part.kind.type == DUI_TYPE_BUTTON) != isEnd)
                continue;
            if (part.name == u"statictext_title")
            {
                part.place = { margin, 4, margin + size.width, 4 + size.height };
                continue;
            }
            // Three buttons of 100 just fit in 340, as 230 + 100 + 10 is not more; a fourth starts
            // a row 34 lower.
            if (x + size.width + margin > width)
            {
                x = margin;
                y += rowHeight + margin;
                rowHeight = 0;
            }
            part.place = { x, y, x + size.width, y + size.height };
            x += size.width + margin;
            right = std::max(right, x);
            rowHeight = std::max(rowHeight, size.height);
        }
        // Closes the pass's last row, so the buttons begin on a new one. A pass that placed
        // nothing adds no gap.
        y += rowHeight ? rowHeight + margin : 0;
    }
    std::string lines;
    for (const Part& part : parts) // a place for a picture stays empty until the window shows one
        lines += WriteLine(KindInLayout(part.name, part.kind),
            { .name = part.name,
                .place = part.place,
                .art = part.kind.type == DUI_TYPE_IMAGESTATIC ? &demo::kNoArt : nullptr });
    // The window comes first in the text but is written last, when its size is known. It stays at
    // 0, 0, as WithCorner is not asked.
    return WriteWindow(layout, { { right, y } }) + lines;
}
