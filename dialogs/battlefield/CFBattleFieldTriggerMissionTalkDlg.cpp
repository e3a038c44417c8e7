#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkDlg.h"

#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

const DialogLayout& CFBattleFieldTriggerMissionTalkDlg::Layout() const
{
    using D = CFBattleFieldTriggerMissionTalkDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(9037, u"imagestatic_titlebg", kNoMouse),
        Bind<&D::title>(9038, u"statictext_title", kLineCentre),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldTriggerMission/DLG_TRIGGERMISSIONTALK.ddf",
        .dialog = u"dialog_triggermissiontalk",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldTriggerMissionTalkDlg, { 631, 632 });

static constexpr uint32_t kSlideTime = 300;

void CFBattleFieldTriggerMissionTalkDlg::OnCreate()
{
    constexpr int32_t kTop = 107, kStep = 284;
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, kTop + kStep * GetCreateValue());
    SetOptionFlag(DLG_OPTION_MSG_OFF, true);
}

void CFBattleFieldTriggerMissionTalkDlg::ShowTalk(const char16_t* text, uint32_t milliseconds, int32_t colour)
{
    constexpr Color kColours[] = { 0xFF000000, 0xFF0000FF, 0xFFFF0000 };
    if (colour < 0 || size_t(colour) >= std::size(kColours))
        return;
    title->SetTextColor(kColours[colour]);
    title->SetText(text);
    start = pclLogic->GetClock();
    duration = milliseconds + kSlideTime;
    SetVisible(true);
}

void CFBattleFieldTriggerMissionTalkDlg::Action()
{
    if (!IsVisible())
        return;
    const uint32_t elapsed = pclLogic->GetClock() - start;
    if (elapsed >= duration)
        return CloseDialog();
    title->SetFontAlpha(std::min(float(elapsed) / kSlideTime, 1.f));
}
