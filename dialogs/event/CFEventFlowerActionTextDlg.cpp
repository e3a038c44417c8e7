/*
 * Shows the figure's words under the time that is left in the game of the flowers. Others append
 * to the words piece by piece, and the periodic Action puts them on screen together with a fresh
 * clock, so new words become visible at its next run.
 */
#include "dialogs/event/CFEventFlowerActionTextDlg.h"

#include "game/cltClient.h"
#include "game/event/cltEventContentsManagerClient.h"
#include "ui/CDUIColorStatic.h"

#include <algorithm>

const DialogLayout& CFEventFlowerActionTextDlg::Layout() const
{
    using D = CFEventFlowerActionTextDlg;
    static constexpr ControlBinding controls[] = { Bind<&D::text>(
        14941, u"colorstatic_text_FlowerAction", DT_VCENTER) };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventContents/DLG_EventFlowerActionTextDlg.ddf",
        .dialog = u"dialog_event_text_dlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEventFlowerActionTextDlg, CFEventFlowerActionTextDlg::kId);

// Each appearance starts without the words of the last one. The window stands 20 left of the
// middle: 300 wide on a screen of 1024, it gets x = 362 - 20 = 342.
void CFEventFlowerActionTextDlg::Appear()
{
    constexpr int32_t fromMiddle = 20, top = 40;
    ClearText();
    SetPosition((pclClient->GetScreenWidth() - GetWidth()) / 2 - fromMiddle, top);
}

int32_t CFEventFlowerActionTextDlg::CountLetters() const
{
    // Letters are UTF-16 units other than these four marks: "Go - now!" counts 5.
    constexpr std::u16string_view marks = u" .-!";
    return int32_t(std::ranges::count_if(words, [&](char16_t letter) { return marks.find(letter) == marks.npos; }));
}

void CFEventFlowerActionTextDlg::Action()
{
    const auto* const event = cltEventContentsManagerClient::Find(cltEventContentsManagerClient::kFlowers);
    // Without a running event the text stays as it was last set.
    if (!event || !event->IsActive())
        return;
    // The time left is in milliseconds and is held at 0 once it has run out: 125000 gives 125
    // seconds, shown as 2 and 5.
    const int32_t seconds = std::max(event->GetTimeLeft(), 0) / 1000;
    const std::u16string time = InterfaceText(2144).With(u"$min", seconds / 60, u"$second", seconds % 60);
    text->SetText(Format(u"<C06>%s</C>\n\n%s", time, words));
}
