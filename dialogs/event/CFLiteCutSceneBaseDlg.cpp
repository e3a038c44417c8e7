/*
 * Plays a scripted scene with two windows: an outer one that fits itself to the screen and handles
 * start and end, and an inner one that shows the speaker, his words and his figure. Play hands the
 * script to the inner window's Start, and each Turn shows the next line until none is left and the
 * outer window's End is called. OnCreate makes the inner window, so it must have run before Play.
 * The end is reported in OnDestroy, whether the script ran out or the player skipped it.
 */
#include "dialogs/event/CFLiteCutSceneBaseDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFLiteCutSceneBaseDlg::Layout() const
{
    using D = CFLiteCutSceneBaseDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::background>(15358, u"imagestatic_BG", kNoMouse),
        CloseButton(u"button_dummy", kHidden | kForEscape, Click<&D::AskToSkip>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/LiteCutSceneDlg/LiteCutSceneBaseDlg.ddf",
        .dialog = u"dialog_Lite_Cut_Scene_Base",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLiteCutSceneBaseDlg, CFLiteCutSceneBaseDlg::kId);

const DialogLayout& CFLiteCutSceneCoreDlg::Layout() const
{
    using D = CFLiteCutSceneCoreDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::modelUpper>(15355, u"statictext_modelUpper", kNoMouse),
        Bind<&D::modelBase>(15356, u"statictext_modelBase", kNoMouse),
        Bind<&D::speechBack>(15357, u"imagestatic_speechBG", When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Turn>),
        Bind<&D::speaker>(15354, u"statictext_name", kNoMouse),
        Bind<&D::speech>(15353, u"colorstatic_speech", kNoMouse),
        Unnamed<CDUIButton>(15359, u"button_next", Click<&D::Turn>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/LiteCutSceneDlg/LiteCutSceneCoreDlg.ddf",
        .dialog = u"dialog_Lite_Cut_Scene_Core",
        .controls = controls,
        .hidden = true };
    return layout;
}

// --- The window ------------------------------------------------------------------------------------------------------

void CFLiteCutSceneBaseDlg::OnCreate()
{
    // On screens narrower than 4:3 the window takes the full width; otherwise it takes 95% of the
    // height. A window of 1024x768 on a 1920x1080 screen is scaled by about 1.336 to 1368x1026 and
    // stands at 276, 54, centred and touching the bottom edge.
    constexpr float narrow = 4.0f / 3, margin = 0.95f;
    const int32_t screenWidth = pclClient->GetScreenWidth(), screenHeight = pclClient->GetScreenHeight();
    float scale = 1;
    if (screenHeight > 0 && GetWidth() > 0 && GetHeight() > 0)
        scale = float(screenWidth) / float(screenHeight) < narrow ? float(screenWidth) / float(GetWidth())
                                                                  : float(screenHeight) / float(GetHeight()) * margin;
    const int32_t width = int32_t(float(GetWidth()) * scale), height = int32_t(float(GetHeight()) * scale);
    SetLocationAndSize((screenWidth - width) / 2, screenHeight - height, width, height);
    // Controls are placed relative to their window, so the negated window position puts the
    // background at the screen's corner. The window must already have its final place.
    background->SetLocationAndSize(-GetX(), -GetY(), screenWidth, screenHeight);
    core = CreateChild<CFLiteCutSceneCoreDlg>();
    // The inner window aligns itself to this one's position and size, so this follows the scaling
    // above.
    core->FitTo(*this, scale);
}

// Sends one byte, 1 when a scene starts and 0 when it ends.
static void TellServer(bool plays) { CDialogInterface::Send(GAMEMSG_REQUEST_EVENTCUTSCENE, uint8_t(plays)); }

void CFLiteCutSceneBaseDlg::Play(std::vector<LiteCutSceneRow> script)
{
    TellServer(true);
    SetVisible(true);
    core->Start(std::move(script));
    pclClient->GetDUIManager().ActivateDialog(this, false);
}

void CFLiteCutSceneBaseDlg::End() { CloseDialog(); }

void CFLiteCutSceneBaseDlg::OnDestroy()
{
    // The inner window is visible only while a scene runs. A window that never played, or has
    // already ended its scene, sends no second message.
    if (!core->IsVisible())
        return;
    core->Hide();
    TellServer(false);
}

void CFLiteCutSceneBaseDlg::AskToSkip()
{
    // Skipping goes through the same End as the last line, so it is reported in the same way.
    Ask(MessageBoxText(1441), MessageBoxText(1442), [this] { End(); });
}

// --- What it says ----------------------------------------------------------------------------------------------------

void CFLiteCutSceneCoreDlg::OnCreate()
{
    constexpr int32_t lineSpacing = 4;
    speech->SetLineSpacing(lineSpacing);
    SetOptionFlag(DLG_OPTION_RENDER3D_BEFORECONTROL | DLG_OPTION_TOPDRAW, true);
}

// Scales the controls and the window from their current values, so it may run only once; a second
// call with 1.5 would turn a length of 100 into 225 instead of 150.
void CFLiteCutSceneCoreDlg::FitTo(const CDUIDialog& window, float scale)
{
    const auto scaled = [scale](int32_t length) { return int32_t(float(length) * scale); };
    for (int32_t i = 0; i < GetControlCount(); i++)
    {
        CDUIControl& control = *GetControl(i);
        control.SetLocationAndSize(
            scaled(control.GetX()), scaled(control.GetY()), scaled(control.GetWidth()), scaled(control.GetHeight()));
    }
    const int32_t width = scaled(GetWidth()), height = scaled(GetHeight());
    SetLocationAndSize(
        window.GetX() + (window.GetWidth() - width) / 2, window.GetY() + window.GetHeight() - height, width, height);
    // The band behind the words spans the whole screen width, starting at the screen's left edge;
    // this needs the window's final X.
    speechBack->SetLocationAndSize(-GetX(), speechBack->GetY(), pclClient->GetScreenWidth(), speechBack->GetHeight());
    // Taken after scaling, as the full height to which ShowLine applies each line's percentage.
    baseHeight = modelBase->GetHeight();
}

void CFLiteCutSceneCoreDlg::Start(std::vector<LiteCutSceneRow> script)
{
    // Hide resumes the talk, so each Start needs its Hide.
    pclClient->GetScreenEffect().PauseNpcTalk();
    lines.Set(std::move(script));
    SetVisible(true);
    Turn();
}

void CFLiteCutSceneCoreDlg::Hide()
{
    figure.Release();
    SetVisible(false);
    pclClient->GetScreenEffect().ResumeNpcTalk();
}

// The click after the last line ends the scene, and an empty script ends it at once. The parent
// must be a CFLiteCutSceneBaseDlg, since the cast does not check it.
void CFLiteCutSceneCoreDlg::Turn()
{
    if (const LiteCutSceneRow* const line = lines.TakeNext())
        ShowLine(*line);
    else
        static_cast<CFLiteCutSceneBaseDlg*>(GetParent())->End();
}

void CFLiteCutSceneCoreDlg::ShowLine(const LiteCutSceneRow& line)
{
    speaker->SetText(FindKindName(line.kind));
    speech->SetText(line.GetText());
    // The position is a percentage of the window: with a width of 800 and left at 25 the middle is
    // 200, and a base 100 wide starts at 150.
    const int32_t middle = GetWidth() * line.left / 100;
    // The height comes from baseHeight and not from the current height, or the percentages of
    // successive lines would multiply. With a base of 400, a line at 50 gives 200 and a following
    // one at 100 gives 400 again.
    modelBase->SetLocationAndSize(middle - modelBase->GetWidth() / 2, GetHeight() * line.top / 100,
        modelBase->GetWidth(), baseHeight * line.height / 100);
    modelUpper->SetLocation(middle - modelUpper->GetWidth() / 2, modelUpper->GetY());
    figure.Release(); // it may stand elsewhere now
    figure.Show(line.kind, *this, *modelBase, line.scale);
}
