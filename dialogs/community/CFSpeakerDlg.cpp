/*
 * Puts one line, a name and a text, over the game. ShowSpeaker filters and stores the text and
 * starts the clock; Action then runs every 150 ms, shifts a long text and hides the window after a
 * minute. A click on the line asks the stored speaker for a secret chat.
 */
#include "dialogs/community/CFSpeakerDlg.h"

#include "game/cltClient.h"
#include "present/cltWordFilter.h"
#include "ui/CDUIColorStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFSpeakerDlg::Layout() const
{
    using D = CFSpeakerDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::line>(11076, u"colorstatic_text", When<EVENT_DUI_COLORSTATOC_LBUTTONUP, &D::Chat>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FSpeakerDlg/DLG_SpeakerDlg.ddf",
        .dialog = u"dialog_speakboard",
        .controls = controls,
        .actionMs = 150,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFSpeakerDlg, CFSpeakerDlg::kId);

void CFSpeakerDlg::OnCreate()
{
    constexpr int32_t toTheLeft = 50, top = 27;
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2 - toTheLeft, top);
}

void CFSpeakerDlg::ShowSpeaker(
    const FullPersonId& newWho, const char16_t* newName, const char16_t* newText, int32_t type)
{
    constexpr int32_t premium = 28;
    constexpr size_t longestName = 12, standing = 33, running = 77;
    char16_t filtered[260];
    CopyText(filtered, std::size(filtered), std::u16string_view(newText));
    cltWordFilter().IsTextAllowed(filtered);
    who = newWho;
    name = std::u16string(newName).substr(0, longestName);
    text = filtered;
    // Measured before the blanks are added: 33 characters stand still, 34 run. A text of 40 then
    // gets 37 blanks, which part its end from its next start; one of 80 stays as it is.
    runs = text.size() > standing;
    if (runs)
        text.resize(std::max(text.size(), running), u' ');
    line->SetTextColor(type == premium ? 0xFFFF7171 : 0xFFFFD52E);
    shownSince = pclClient->GetClock();
    ShowLine();
    Show();
}

void CFSpeakerDlg::ShowLine() { line->SetText(Format(u"%s : %s", name, text)); }

void CFSpeakerDlg::Action()
{
    constexpr uint32_t minute = 60'000;
    if (!IsVisible())
        return;
    // A new call of ShowSpeaker sets shownSince again, so each text gets its full minute.
    if (pclClient->GetClock() - shownSince >= minute)
        return Hide();
    if (!runs)
        return;
    // Only the text turns, the name stays in front. A running text is never empty, so begin() + 1
    // exists.
    std::ranges::rotate(text, text.begin() + 1);
    ShowLine();
}

void CFSpeakerDlg::Chat() { pclClient->RequestSecretChat(who, name.c_str()); }
