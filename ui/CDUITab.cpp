#include "ui/CDUITab.h"

#include "ui/CDUIDialog.h"
#include "ui/UiHost.h"

#include <algorithm>

using namespace platform;

CDUITab::CDUITab(CDUIDialog* dialog) : CDUIControl(dialog, DUI_TYPE_TAB) {}

void CDUITab::AddPage(CDUIDialog* page, std::u16string_view title, Rect button)
{
    if (page)
        pages.push_back({ .dialog = page, .title = std::u16string(title.substr(0, 255)), .button = button });
}

void CDUITab::ForgetPage(const CDUIDialog* page)
{
    std::erase_if(pages, [=](auto& other) { return other.dialog == page; });
}

CDUIDialog* CDUITab::GetActivePage() const
{
    const auto found = std::ranges::find(pages, true, &Page::active);
    return found == pages.end() ? nullptr : found->dialog;
}

bool CDUITab::MsgProc(const UiMessage& message)
{
    if (CDUIDialog* const page = GetActivePage())
        page->MsgProc(message, page->GetDialogId());
    return false;
}

bool CDUITab::HandleMouse(const UiMessage& message, Point point)
{
    const bool press = ui::IsLeftPress(message);
    const bool onButton = std::ranges::any_of(pages, [&](auto& page) { return page.button.Contains(point); });
    for (Page& page : pages)
    {
        const bool inside = page.button.Contains(point);
        if (message.id == WM_MOUSEMOVE)
            page.state = inside ? DUI_STATE_MOUSEOVER : DUI_STATE_NORMAL;
        else if (press && onButton) // a press on the page itself is the page's
        {
            page.state = inside ? DUI_STATE_PRESSED : DUI_STATE_NORMAL;
            page.active = inside;
        }
        else if (message.id == WM_LBUTTONUP && page.state == DUI_STATE_PRESSED)
            page.state = DUI_STATE_NORMAL;
    }
    if (press && onButton)
        ui::PlayEffectSound(38);
    return false;
}

void CDUITab::Render(float elapsed, int32_t order)
{
    if (!visible || elements.empty())
        return;
    for (const Page& page : pages)
    {
        const int32_t state = enabled ? page.state : int32_t(DUI_STATE_DISABLED);
        const bool pressed = state == DUI_STATE_PRESSED, over = state == DUI_STATE_MOUSEOVER;
        const int32_t column = pressed ? 1 : over ? 2 : enabled ? 0 : 3, shift = int32_t(pressed) - int32_t(over);
        const Rect place = { page.button.left + shift, page.button.top + shift, page.button.right + shift,
            page.button.bottom + shift };
        if (IsSkinned())
            CDUIDialog::LayoutSkinParts(skinPieces, skinKind, place);
        DrawFaceColumn(column, state, elapsed, pressed ? 0.0f : 0.8f, place, order);
        elements[0].fontColor.SetCurrent(elements[0].fontColor.states[size_t(state)]);
        DrawLabel(page.title, 0, place);
    }
    if (CDUIDialog* const page = GetActivePage())
        page->OnRender(elapsed, page->GetDialogId());
}
