/*
 * Builds a window from a table in the code and paints its plain look. Build makes the frame first,
 * then walks the table's lines, makes a control for each and hands it to BindControl. Places come
 * from the layout's spots, which are matched to the lines by id. At each drawing DrawHookBefore
 * goes through the controls that exist by then, so it needs no list of its own.
 */
#include "ui/PlannedDialog.h"

#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIListBox.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

static constexpr Color kPanel = 0xF01C2026, kBar = 0xFF2E3640, kEdge = 0xFF8C7A4C;
static constexpr Color kField = 0xFF0E1114, kFieldEdge = 0xFF4A525C;
static constexpr Color kButton = 0xFF3A444F, kButtonOver = 0xFF4E5C6A, kButtonDown = 0xFF262D34,
                       kButtonOff = 0xFF2A2E33;
static constexpr int32_t kBarHeight = 26, kCloseSize = 18, kGap = 4;

// The words become a static control whose id stays at the template's default. If it cannot be
// made, the window merely lacks them.
void PlannedDialog::AddWords(const char16_t* words, Rect place, eTextAlign format)
{
    ControlTemplate values;
    values.x = place.left;
    values.y = place.top;
    values.width = place.Width();
    values.height = place.Height();
    if (CDUIStatic* const control = AddStatic(values))
        control->SetTextAndFormat(words, uint32_t(format));
}

bool PlannedDialog::Build(CDUIDialog*)
{
    MakeWindow();
    // Lines without a name are passed over. A line with a count of 3 gives the ids id, id + 1 and
    // id + 2; where one has no spot, BindControl still gets its turn, with null.
    for (const ControlBinding& line : Layout().controls)
        for (int32_t i = 0; line.name && i < line.count; i++)
            BindControl(MakeControl(line, i), line, i);
    return true;
}

void PlannedDialog::MakeWindow()
{
    const PlannedLayout& layout = Layout();
    DialogTemplate values;
    values.id = GetDialogId();
    values.width = layout.size.width;
    values.height = layout.size.height;
    values.draggable = true;
    SetResourceManager(&pclClient->GetDUIManager().GetResourceManager(), true);
    SetCallback(React, static_cast<CDUIDialog*>(this));
    Init(values);

    // In a window 400 wide the title ends at 370 and the close button reaches from 377 to 395, so
    // the two don't overlap.
    AddWords(layout.title, { 10, 2, layout.size.width - 30, kBarHeight }, kLineLeft);
    ControlTemplate close;
    close.id = kCloseButton;
    close.x = layout.size.width - kCloseSize - 5;
    close.y = 4;
    close.width = close.height = kCloseSize;
    if (CDUIButton* const button = AddButton(close))
        button->SetText(u"x");
}

CDUIControl* PlannedDialog::MakeControl(const ControlBinding& line, int32_t index)
{
    constexpr int32_t labelWidth = 200, labelHeight = 18, oneLine = 24, scrollBar = 16;
    const std::span<const ControlSpot> spots = Layout().spots;
    // A spot for exactly this id wins. Otherwise the array's first spot is taken and the control
    // moves down by its index: from y 34 and height 20, index 2 lands at 34 + 2 * 24 = 82.
    auto spot = std::ranges::find(spots, line.id + index, &ControlSpot::id);
    int32_t below = 0;
    if (spot == spots.end())
    {
        spot = std::ranges::find(spots, line.id, &ControlSpot::id);
        below = index;
    }
    if (spot == spots.end())
        return nullptr;
    ControlTemplate values;
    values.id = line.id + index;
    values.x = spot->x;
    values.y = spot->y + below * (spot->height + kGap);
    values.width = spot->width;
    values.height = spot->height;
    // Only a spot higher than 24 gives several lines, and this also decides below where the words
    // go.
    values.multiLine = spot->height > oneLine;
    values.readOnly = spot->readOnly;
    values.rowHeight = 17;
    values.dropHeight = 220;
    values.group = line.id; // the radio buttons of an array
    CDUIControl* const control = AddOfType(line.type, values);
    if (auto* const list = dynamic_cast<CDUIListBox*>(control))
    {
        // The only column leaves room for the scroll bar: 364 of a width of 380.
        list->SetColumn(0, spot->width - scrollBar, kLineLeft);
        list->ShowHeader(false);
    }

    const std::u16string words = line.NameOf(index);
    // An empty name is allowed: the control is made and bound, but gets neither a name nor words
    // beside it.
    if (!control || words.empty())
        return control;
    control->SetName(words.c_str());
    // These four kinds show the words themselves. For others a separate static is added: over a
    // high control, so a list at y 62 has its words from 44 to 62, or to the left of a low one.
    // There x 100 gives a box from -104 to 96, and right alignment puts the words next to the
    // field.
    const bool speaks = line.type == DUI_TYPE_BUTTON || line.type == DUI_TYPE_CHECKBOX ||
                        line.type == DUI_TYPE_RADIOBUTTON || line.type == DUI_TYPE_STATIC;
    if (speaks)
        control->SetCaptionText(words.c_str());
    else if (values.multiLine)
        AddWords(words.c_str(), { values.x, values.y - labelHeight, values.x + values.width, values.y }, kLineLeft);
    else
        AddWords(words.c_str(), { values.x - kGap - labelWidth, values.y, values.x - kGap, values.y + values.height },
            kLineRight);
    return control;
}

// What the common pictures leave out: the window itself, faces of buttons, and fields.
void PlannedDialog::DrawHookBefore(int32_t, int32_t)
{
    // The edge is the outer pixel of a full box in the edge colour, over which the fill is drawn
    // one pixel smaller on each side.
    const auto drawBox = [&](Rect rect, Color fill, Color edge)
    {
        DrawRect(rect, edge);
        DrawRect({ rect.left + 1, rect.top + 1, rect.right - 1, rect.bottom - 1 }, fill);
    };
    // The panel comes first, as it would cover whatever was drawn before it.
    drawBox({ 0, 0, GetWidth(), GetHeight() }, kPanel, kEdge);
    DrawRect({ 1, 1, GetWidth() - 1, kBarHeight }, kBar);
    for (int32_t i = 0; i < GetControlCount(); i++)
    {
        const CDUIControl& control = *GetControl(i);
        const int32_t type = control.GetType();
        if (!control.GetVisible())
            continue;
        // The first state that fits decides: a disabled button looks disabled even under the
        // mouse, and a pressed one looks pressed rather than hovered.
        if (type == DUI_TYPE_BUTTON)
            drawBox(control.GetBoundingBox(),
                !control.GetEnabled()                                      ? kButtonOff
                : static_cast<const CDUIButton&>(control).IsBeingPressed() ? kButtonDown
                : &control == GetMouseOverControl()                        ? kButtonOver
                                                                           : kButton,
                kFieldEdge);
        else if (type == DUI_TYPE_LISTBOX || type == DUI_TYPE_EDITBOX || type == DUI_TYPE_IMEEDITBOX ||
                 type == DUI_TYPE_IMAGESTATIC)
            drawBox(control.GetBoundingBox(), kField, kFieldEdge);
    }
}
