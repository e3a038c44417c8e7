/*
 * Moves groups of controls with a scroll bar and shows a group only while it touches the band
 * between two other controls. Groups are filled and placed first, Attach then sets the scroll
 * bar's host and the band, and Update does the moving. The setters for a group's position and
 * visibility only store values, so a change shows on screen after Reset or the next scrolling.
 * Controls and host are not owned and must live as long as Update is called.
 */
#include "ui/ScrollControlGroups.h"

#include "ui/CDUIColorStatic.h"

#include <algorithm>

struct ScrollControlGroups::Group
{
    struct Member
    {
        CDUIControl* control;
        int32_t dx, dy;
    };
    std::vector<Member> members;
    // Where the group's origin stands at scroll position 0, in the same coordinates as the
    // controls' own places.
    int32_t x = 0, y = 0; // in the content
    bool visible = true;
};

// Constructor and destructor are defined here because the vector of unique_ptr needs the complete
// Group, which the header only declares.
ScrollControlGroups::ScrollControlGroups() = default;
ScrollControlGroups::~ScrollControlGroups() = default;

ScrollControlGroups::Group* ScrollControlGroups::AddGroup()
{
    // The group lives on the heap, so the pointer stays valid when the vector grows.
    return groups.emplace_back(std::make_unique<Group>()).get();
}

void ScrollControlGroups::AddControl(Group* group, CDUIControl* control, int32_t dx, int32_t dy)
{
    if (group && control)
        group->members.push_back({ control, dx, dy });
}

void ScrollControlGroups::AddControlRelative(Group* group, CDUIControl* control, const CDUIControl* reference)
{
    // Takes the offset from where both stand now, so call it before either is moved: a control at
    // (112, 80) with a reference at (100, 50) gets (12, 30).
    if (control && reference)
        AddControl(group, control, control->GetX() - reference->GetX(), control->GetY() - reference->GetY());
}

void ScrollControlGroups::PlaceInGrid(std::span<CDUIControl* const> controls, const CDUIControl* reference,
    int32_t columns, int32_t xGap, int32_t yGap, int32_t index)
{
    if (!reference || columns < 1)
        return;
    // Index 0 is the place of the reference itself. With 3 columns, index 7 is column 1 of row 2;
    // a reference 40 wide and a gap of 5 put it 45 to the right. All controls passed go to this
    // same place.
    const int32_t x = reference->GetX() + index % columns * (xGap + reference->GetWidth());
    const int32_t y = reference->GetY() + index / columns * (yGap + reference->GetHeight());
    for (CDUIControl* const control : controls)
        if (control)
            control->SetLocation(x, y);
}

void ScrollControlGroups::SetGroupPosition(Group* group, int32_t x, int32_t y)
{
    if (group)
    {
        group->x = x;
        group->y = y;
    }
}

void ScrollControlGroups::SetGroupVisible(Group* group, bool on)
{
    if (group)
        group->visible = on;
}

void ScrollControlGroups::Attach(CDUIColorStatic* newHost, CDUIControl* upper, CDUIControl* lower)
{
    if (!newHost || !upper || !lower)
        return;
    host = newHost;
    host->SetScrollEvents(true);
    bandTop = upper->GetY() + upper->GetHeight();
    bandBottom = lower->GetY();
    // The bar counts in steps of 3 pixels, so a band 300 high makes a page of 100.
    host->GetScrollBar().SetPageSize((bandBottom - bandTop) / step);
    host->GetScrollBar().SetTrackRange(0, contentHeight);
}

void ScrollControlGroups::Update(bool reset)
{
    if (!host)
        return;
    CDUIScrollBar& scrollBar = host->GetScrollBar();
    // Without a reset only a new scroll position leads to work. lastPosition starts at -1, so that
    // the first call is not taken for an unchanged one at 0.
    if (!reset && scrollBar.GetPosition() == lastPosition)
        return;
    if (reset)
    {
        // Starting again from 1 lets the content shrink as well as grow. The bar goes back to 0
        // before its position is read below, since the height must be measured unscrolled.
        contentHeight = 1;
        scrollBar.SetTrackPos(0);
    }
    lastPosition = scrollBar.GetPosition();

    for (const auto& group : groups)
    {
        // A group at y 200 stands at 170 when the bar is at 10.
        const int32_t top = group->y - lastPosition * step;
        int32_t first = 2000, end = 0;
        for (const auto& member : group->members)
        {
            first = std::min(first, member.dy);
            end = std::max(end, member.dy + member.control->GetHeight());
        }
        // Touching the band is enough, and a group is shown or hidden as a whole: with a band from
        // 100 to 300, one that reaches from 290 to 330 is shown in full.
        const bool shown = group->visible && top + first <= bandBottom && top + end >= bandTop;
        for (const auto& member : group->members)
        {
            member.control->SetLocation(group->x + member.dx, top + member.dy);
            member.control->SetVisible(shown);
            member.control->SetUserPointer(host); // the wheel over a picture scrolls, too
        }
        // Hidden groups add nothing to the scroll length. The height counts from the top of the
        // band, not from that of the dialog.
        if (reset && group->visible && !group->members.empty())
            contentHeight = std::max(contentHeight, top + end - bandTop);
    }
    // From pixels to steps: a height of 90 gives a range of 30. It is at least 1, so that the
    // range is never empty.
    if (reset)
        scrollBar.SetTrackRange(0, std::max(contentHeight / step, 1));
}
