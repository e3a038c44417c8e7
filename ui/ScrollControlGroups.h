// Scrolls ordinary controls with the scroll bar of a colour static: groups move up and down between two controls, and
// vanish beyond them.
#pragma once

#include "core/Geometry.h"

#include <memory>
#include <span>
#include <vector>

class CDUIColorStatic;
class CDUIControl;

class ScrollControlGroups
{
public:
    struct Group;

    ScrollControlGroups();
    ~ScrollControlGroups();

    Group* AddGroup();
    void AddControl(Group* group, CDUIControl* control, int32_t dx, int32_t dy);
    void AddControlRelative(Group* group, CDUIControl* control, const CDUIControl* reference);
    void PlaceInGrid(std::span<CDUIControl* const> controls, const CDUIControl* reference, int32_t columns,
        int32_t xGap, int32_t yGap, int32_t index);
    void SetGroupPosition(Group* group, int32_t x, int32_t y);
    void SetGroupVisible(Group* group, bool on);
    void Attach(CDUIColorStatic* host, CDUIControl* upper, CDUIControl* lower);
    void Update(bool reset);
    void Reset() { Update(true); }

private:
    std::vector<std::unique_ptr<Group>> groups;
    CDUIColorStatic* host = nullptr;
    int32_t contentHeight = 1;
    int32_t lastPosition = -1;
    int32_t bandTop = 0, bandBottom = 1;
    int32_t step = 3;
};
