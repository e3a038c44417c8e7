// A row of buttons, each of which brings another dialog to the front below it.
#pragma once

#include "ui/CDUIControl.h"

class CDUITab : public CDUIControl
{
public:
    static constexpr int32_t kType = DUI_TYPE_TAB;
    explicit CDUITab(CDUIDialog* dialog);

    void AddPage(CDUIDialog* page, std::u16string_view title, Rect button); // the page stays its owner's
    void ForgetPage(const CDUIDialog* page);                                // it goes
    CDUIDialog* GetActivePage() const;

    bool MsgProc(const UiMessage& message) override;
    bool HandleMouse(const UiMessage& message, Point point) override;
    void OnMouseEnter() override {}
    void OnMouseLeave() override {}
    void Render(float elapsed, int32_t order) override;

private:
    struct Page
    {
        CDUIDialog* dialog;
        std::u16string title;
        Rect button;
        int32_t state = DUI_STATE_NORMAL;
        bool active = false;
    };

    std::vector<Page> pages;
};
