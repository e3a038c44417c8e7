/*
 * Plays a list of spoken lines one at a time. Play stores the script, shows the window and calls
 * Turn for the first line; each click on the background calls Turn again, which fills in name,
 * text and portrait from the next line.
 */
#include "dialogs/event/CFSmallLiteCutSceneDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFSmallLiteCutSceneDlg::Layout() const
{
    using D = CFSmallLiteCutSceneDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15363, u"imagestatic_BG", When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Turn>),
        Bind<&D::portrait>(15362, u"imagestatic_portrait", kNoMouse),
        Bind<&D::speaker>(15361, u"statictext_name", kNoMouse),
        Bind<&D::speech>(15360, u"statictext_speech", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/LiteCutSceneDlg/SmallLiteCutSceneDlg.ddf",
        .dialog = u"dialog_Small_Lite_Cut_Scene",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFSmallLiteCutSceneDlg, CFSmallLiteCutSceneDlg::kId);

void CFSmallLiteCutSceneDlg::OnCreate()
{
    constexpr float height = 0.6f;
    SetOptionFlag(DLG_OPTION_TOPDRAW, true);
    // Centred across, with its top at six tenths of the screen's height: 768 gives 460.8, cut to
    // 460.
    SetPosition((pclClient->GetScreenWidth() - GetWidth()) / 2, int32_t(float(pclClient->GetScreenHeight()) * height));
}

void CFSmallLiteCutSceneDlg::Play(std::vector<LiteCutSceneRow> script)
{
    lines.Set(std::move(script));
    SetVisible(true);
    Turn();
}

void CFSmallLiteCutSceneDlg::Turn()
{
    const LiteCutSceneRow* const line = lines.TakeNext();
    // Running out of lines ends the scene, so an empty script closes the window as soon as Play
    // has shown it.
    if (!line)
        return CloseDialog();
    speaker->SetText(FindKindName(line->kind));
    speech->SetText(line->GetText());
    SetCharPortrait(portrait, line->kind, true);
}
