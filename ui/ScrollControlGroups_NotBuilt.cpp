/*
 * Defines ScrollControlGroups for a build that does without the scrolling: apart from the
 * constructor and destructor, its methods only call NOT_BUILT with a text that names them. No
 * group is made and no control is moved. Reset is inline in the header and ends in Update here.
 */
#include "core/NotBuilt.h"
#include "ui/ScrollControlGroups.h"

// Empty, yet it must be complete before the constructor and destructor below, as the vector of
// unique_ptr has to be able to delete a Group.
struct ScrollControlGroups::Group
{
};
ScrollControlGroups::ScrollControlGroups() = default;
ScrollControlGroups::~ScrollControlGroups() = default;
ScrollControlGroups::Group* ScrollControlGroups::AddGroup() { return NOT_BUILT("add group of scroll control groups"); }
void ScrollControlGroups::AddControl(Group*, CDUIControl*, int32_t, int32_t)
{
    NOT_BUILT("add control of scroll control groups");
}
void ScrollControlGroups::AddControlRelative(Group*, CDUIControl*, const CDUIControl*)
{
    NOT_BUILT("add control relative of scroll control groups");
}
void ScrollControlGroups::PlaceInGrid(
    std::span<CDUIControl* const>, const CDUIControl*, int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("place in grid of scroll control groups");
}
void ScrollControlGroups::SetGroupPosition(Group*, int32_t, int32_t)
{
    NOT_BUILT("set group position of scroll control groups");
}
void ScrollControlGroups::SetGroupVisible(Group*, bool) { NOT_BUILT("set group visible of scroll control groups"); }
void ScrollControlGroups::Attach(CDUIColorStatic*, CDUIControl*, CDUIControl*)
{
    NOT_BUILT("attach of scroll control groups");
}
void ScrollControlGroups::Update(bool) { NOT_BUILT("update of scroll control groups"); }
