/*
 * Runs the bar that shows while the player is in the game and drops one menu at a time from its
 * buttons. Clicks pass through DropMenu to ToggleMenu, which closes the open CFMenuDlg or opens it
 * for another button, while GetMenuX and GetMenuY give the spot under that button. Notices enter
 * through SetPrompt and are typed out by StepPrompt, which Action calls; prompt, typed and held
 * are the state they share.
 */
#include "dialogs/menu/CFStatusBarDlg.h"

#include "dialogs/community/CFFreeBoardDlg.h"
#include "dialogs/menu/CFMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// The position in this table is the menu number, so the order must follow MenuKind. DropMenu
// searches it for the id, and a button bound to DropMenu must be listed here: id 37 gives menu 2.
static constexpr int32_t kMenuButtons[] = { 35, 36, 37, 38, 42 }; // by MenuKind

const DialogLayout& CFStatusBarDlg::Layout() const
{
    using D = CFStatusBarDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(44, u"imagestatic_prompt", When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::OpenBoard>),
        Bind<&D::promptLine>(43, u"colorstatic_prompt", kNoMouse),
        Unnamed<CDUIButton>(35, u"button_charinfo", Click<&D::DropMenu>),
        Unnamed<CDUIButton>(36, u"button_gameinfo", Click<&D::DropMenu>),
        Unnamed<CDUIButton>(37, u"button_community", Click<&D::DropMenu>),
        Unnamed<CDUIButton>(38, u"button_setting", Click<&D::DropMenu>),
        Unnamed<CDUIButton>(42, u"button_itemmall", Click<&D::DropMenu>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/StatusBar/DLG_StatusBar.ddf",
        .dialog = u"dialog_StatusBar",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
        .away = Away::InLeagueMatches,
    };
    return layout;
}
REGISTER_DIALOG(CFStatusBarDlg, CFStatusBarDlg::kId, Made::WithFirstNews);

void CFStatusBarDlg::OnCreate() { SetOptionFlag(DLG_OPTION_MSG_OFF, true); }

// --- Menus ---

void CFStatusBarDlg::DropMenu(CDUIControl* button)
{
    ToggleMenu(int32_t(std::ranges::find(kMenuButtons, button->GetId()) - kMenuButtons));
}

// The same button again closes its menu, another one replaces it: with menu 1 open, 1 only closes
// it, while 3 closes it and opens menu 3.
void CFStatusBarDlg::ToggleMenu(int32_t menu)
{
    constexpr int16_t menuSound = 37;
    pclClient->QueueEffectSound(menuSound);
    if (auto* const open = pclClient->GetDialog<CFMenuDlg>())
    {
        // Read before CloseDialog, so the comparison needs nothing from the closed window.
        const int32_t shown = open->GetMenu();
        open->CloseDialog();
        if (shown == menu)
            return;
    }
    pclClient->OpenDialog(CFMenuDlg::kId, menu);
}

int32_t CFStatusBarDlg::GetMenuX(int32_t menu) const
{
    const bool known = menu >= 0 && menu < int32_t(std::size(kMenuButtons));
    return known ? FindControl(kMenuButtons[menu])->GetX() : 0;
}

int32_t CFStatusBarDlg::GetMenuY(int32_t menu) const
{
    const bool known = menu >= 0 && menu < int32_t(std::size(kMenuButtons));
    const CDUIControl* const button = known ? FindControl(kMenuButtons[menu]) : nullptr;
    // The lower edge of the button; an unknown menu gives 0.
    return button ? button->GetY() + button->GetHeight() : 0;
}

// --- The line of notices ---

static bool IsBoardOff() { return IsSwitchedOff(LIMIT_FREEBOARD); }

void CFStatusBarDlg::OpenBoard()
{
    constexpr int16_t openSound = 35;
    if (IsBoardOff())
        return;
    pclClient->OpenDialog(CFFreeBoardDlg::kId);
    pclClient->QueueEffectSound(openSound);
}

bool CFStatusBarDlg::SetPrompt(const char16_t* text)
{
    constexpr size_t max = 127;
    if (!text || !*text || !prompt.empty())
        return false;
    // A text that is not empty marks the line as busy until StepPrompt clears it, and anything
    // beyond 127 characters is cut.
    prompt = std::u16string_view(text).substr(0, max);
    typed = 0;
    held = 0;
    return true;
}

// A character more each frame; then it stays for a while.
void CFStatusBarDlg::StepPrompt()
{
    constexpr int32_t stay = 30;
    if (typed < prompt.size())
        promptLine->SetText(prompt.substr(0, ++typed), kLineLeft);
    else if (++held > stay)
    {
        // A notice of 10 characters is typed in 10 calls and cleared in the 41st, when held
        // reaches 31.
        promptLine->ClearText();
        prompt.clear();
    }
}

void CFStatusBarDlg::Action()
{
    const bool shown = pclClient->IsInGame();
    if (shown != IsMeantVisible())
        SetVisible(shown);
    // While the board is switched off a notice keeps its place and goes on blocking SetPrompt.
    if (!prompt.empty() && !IsBoardOff())
        StepPrompt();
    const cltCharClient* const self = FindOwnChar();
    // Without an own character the button stays enabled.
    FindControl(kMenuButtons[kMenuItemMall])->SetEnabled(!self || !self->IsOnMapWithFlag());
}
