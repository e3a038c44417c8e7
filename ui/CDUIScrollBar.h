// The vertical scroll bar, alone in a dialog or part of a list, a text or an edit box, which then draws it, hands it
// its messages and reads its position.
#pragma once

#include "ui/CDUIControl.h"

class CDUIScrollBar : public CDUIControl
{
public:
    static constexpr int32_t kType = DUI_TYPE_SCROLLBAR;
    explicit CDUIScrollBar(CDUIDialog* dialog);

    void SetTrackRange(int32_t start, int32_t end);
    void SetTrackPos(int32_t position);
    void SetPageSize(int32_t count);
    void Scroll(int32_t delta);
    void ShowItem(int32_t index);
    void SetOwner(CDUIControl* control); // takes the focus when the bar is clicked
    int32_t GetPosition() const { return position; }
    int32_t GetPageSize() const { return pageSize; }
    void ScrollByWheel(int32_t steps);

    void UpdateRects() override;
    bool MsgProc(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    void Render(float elapsed, int32_t order) override;

private:
    enum class Arrow : uint8_t
    {
        None,
        UpClicked,
        DownClicked,
        UpHeld,
        DownHeld,
    };

    bool Press(Point point);
    void Cap(); // keeps the position in range
    void UpdateThumb();
    void RepeatArrow();

    CDUIControl* owner = nullptr;
    int32_t position = 0, pageSize = 1, start = 0, end = 1;
    Rect upButton, downButton, track, thumb;
    bool showThumb = true;
    bool dragging = false;
    int32_t dragOffset = 0;
    Point lastMouse;
    Arrow arrow = Arrow::None;
    uint32_t arrowTime = 0;
};
