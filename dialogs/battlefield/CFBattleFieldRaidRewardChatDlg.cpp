/*
 * Runs the chat window of the raid's rolls, which has three looks: big, small, and folded to its
 * title bar. OnCreate measures the window as the layout made it, and Lay works out the later sizes
 * from those measurements and the flags big and minimised. Resize and ToggleMini flip one flag and
 * then call Lay. Text comes in through AddLine and ends in a read-only box.
 */
#include "dialogs/battlefield/CFBattleFieldRaidRewardChatDlg.h"

#include "dialogs/community/CFChatDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ChatMessage.h"

const DialogLayout& CFBattleFieldRaidRewardChatDlg::Layout() const
{
    using D = CFBattleFieldRaidRewardChatDlg;
    // The close button starts disabled and waits for AllowClosing.
    static constexpr ControlBinding controls[] = {
        Bind<&D::lines>(13576, u"chatedit_raidrewardchat"),
        Bind<&D::resize>(13577, u"button_resize", Click<&D::Resize>),
        Bind<&D::mini>(13578, u"button_mini", Click<&D::ToggleMini>),
        Bind<&D::close>(13579, u"button_close", kDisabled, Click<&D::CloseDialog>),
        Unnamed<CDUIStatic>(13580, u"statictext_title", NotifyText(2974), kLineCentre),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldRaidRewardDlg/DLG_BattleFieldRaidRewardChat.ddf",
        .dialog = u"dialog_battlefieldraidchat",
        .controls = controls,
        .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldRaidRewardChatDlg, CFBattleFieldRaidRewardChatDlg::kId);

static constexpr int32_t kSmaller = 154; // than the big one

void CFBattleFieldRaidRewardChatDlg::OnCreate()
{
    constexpr int32_t kBig = 300;
    lines->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    // fullHeight and linesHeight are kept as those of the big window, whichever the layout gives:
    // one 217 high counts as small and is stored as 217 + 154 = 371.
    big = GetHeight() > kBig;
    fullHeight = GetHeight() + (big ? 0 : kSmaller);
    fullWidth = GetWidth();
    linesHeight = lines->GetHeight() + (big ? 0 : kSmaller);
    ShowSizeButton();
    // The window's lower left corner meets the upper right corner of the chat, if there is one.
    if (const CDialogInterface* const chat = pclClient->GetDialog(CFChatDlg::kId))
        SetPosition(chat->GetX() + chat->GetWidth(), chat->GetY() - GetHeight());
    KeepOnScreen();
}

void CFBattleFieldRaidRewardChatDlg::AllowClosing(bool on) { close->SetEnabled(on); }

void CFBattleFieldRaidRewardChatDlg::AddLine(const char16_t* title, const std::u16string& text, int32_t colour)
{
    constexpr size_t kLongestTitle = 29, kLongest = 255;
    constexpr int32_t kChatKind = 31;
    const std::u16string speaker(title);
    // A title of 30 characters drops the whole line, whereas a text that is too long is cut to
    // 255. title must not be null, as a string is built from it.
    if (speaker.empty() || speaker.size() > kLongestTitle)
        return;
    lines->AppendChatMessage(
        { .speaker = speaker, .text = text.substr(0, kLongest), .kind = kChatKind, .colorIndex = colour }, nullptr);
}

void CFBattleFieldRaidRewardChatDlg::Lay()
{
    constexpr int32_t kTitle = 27, kFolded = 200, kAside = 210;
    // aside is how far the buttons are shifted to the left. MoveBy is relative, so just the change
    // since the last call is applied: with a fullWidth of 287, folding moves them by 0 - 77 = -77,
    // unfolding by +77, and a change of size by 0.
    const int32_t before = std::exchange(aside, minimised ? fullWidth - kAside : 0);
    for (CDUIButton* const button : { resize, mini, close })
        button->MoveBy(before - aside, 0);
    const int32_t less = big ? 0 : kSmaller;
    lines->SetVisible(!minimised);
    lines->SetHeight(linesHeight - less);
    resize->SetEnabled(!minimised);
    SetLocationAndSize(GetX(), GetY(), minimised ? kFolded : fullWidth, minimised ? kTitle : fullHeight - less);
    const Size picture = minimised ? Size{ kFolded, kTitle } : big ? Size{ 287, 371 } : Size{ 287, 213 };
    SetBackgroundTexture(minimised ? u"DUI/Interface/PrivateChatDlg_200X27_00_000_MiniBG.tga"
                         : big     ? u"DUI\\Interface\\RaidRewardChatBig_287X371.tga"
                                   : u"DUI\\Interface\\RaidRewardChatSmall_287X213.tga");
    // The lit bar lies in the same picture, directly below the plain one.
    if (minimised && isLit)
        SetBackgroundTextureRect(0, kTitle + 1, kFolded, 2 * kTitle);
    else
        SetBackgroundTextureRect(0, 0, picture.width, picture.height);
}

void CFBattleFieldRaidRewardChatDlg::ShowSizeButton()
{
    constexpr int32_t top = 126, width = 84, height = 21;
    const int32_t look = top + (big ? 0 : height);
    resize->SetTextureRect({ 0, look, width, look + height });
}

void CFBattleFieldRaidRewardChatDlg::Resize()
{
    big = !big;
    ShowSizeButton();
    Lay();
}

void CFBattleFieldRaidRewardChatDlg::ToggleMini()
{
    minimised = !minimised;
    // With &= the flag can be cleared but not set again.
    isLit &= minimised;
    Lay();
    KeepOnScreen();
}
