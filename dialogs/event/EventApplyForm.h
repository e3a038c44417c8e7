// Applications for an event that leads through phases: what it is, how long one still can, and how it goes on.
#pragma once

#include "dialogs/event/ContentsEventWindow.h"

class CDUIColorStatic;
class CDUIStatic;

class EventApplyForm : public ContentsEventWindow
{
public:
    const DialogLayout& Layout() const override;
    void Action() override;

    void SetEventState(int32_t state); // the event's phase
    std::u16string GetTimeText() const;

protected:
    explicit EventApplyForm(int32_t content) : content(content) {}

private:
    struct Event;

    const Event& GetEvent() const;
    void OnCreate() override;
    void Appear() override;
    int32_t GetLowestLevel() const override;
    void Apply();
    void GiveUp();
    void CloseWindow();

    int32_t content;
    int32_t phase = 0;
    TextId time; // of the last phase that has one
    CDUIStatic* title;
    CDUIColorStatic *explanation, *about;
    CDUIButton *apply, *giveUp;
};
