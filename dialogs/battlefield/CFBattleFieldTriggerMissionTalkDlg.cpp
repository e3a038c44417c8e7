/*
 * Slides a banner with one sentence over the screen and closes it when its time is up. ShowTalk
 * stores the start, the duration and the direction; Action works out position and fading from the
 * elapsed time at each call. Two window ids share the class, and OnCreate gives each its resting
 * place.
 */
#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkDlg.h"

#include "engine/render/ModelLoading.h"
#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

const DialogLayout& CFBattleFieldTriggerMissionTalkDlg::Layout() const
{
    using D = CFBattleFieldTriggerMissionTalkDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(9037, u"imagestatic_titlebg", kNoMouse),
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
REGISTER_DIALOG(CFBattleFieldTriggerMissionTalkDlg,
    { CFBattleFieldTriggerMissionTalkDlg::kId, CFBattleFieldTriggerMissionTalkDlg::kLastId });

static constexpr uint32_t kSlideTime = 300;

void CFBattleFieldTriggerMissionTalkDlg::OnCreate()
{
    constexpr int32_t kTop = 107, kStep = 284;
    // Centred by the width of the backing. The first window stands at 107, the second at 107 + 284
    // = 391.
    SetPosition((ui::ScreenSize().width - back->GetWidth()) / 2, kTop + kStep * (GetDialogId() - kId));
    SetOptionFlag(DLG_OPTION_MSG_OFF, true);
    SetLastDrawn(true);
    // Action moves the window, so the resting place has to be kept apart from its position.
    place = { GetX(), GetY() };
    constexpr const char* kModels[] = { "NGImg\\TBS_MISSION_GRAY.nif", "NGImg\\TBS_MISSION_BLUE.nif",
        "NGImg\\TBS_MISSION_RED.nif" };
    for (size_t i = 0; i < std::size(kModels); i++)
        banners[i] = LoadNif(kModels[i]);
}

void CFBattleFieldTriggerMissionTalkDlg::SetBanner(int32_t colour)
{
    // The old model goes first, so no more than one is attached at a time.
    if (banner)
        Detach3DObject(banner);
    banner = colour >= 0 ? banners[size_t(colour)] : nullptr;
    back->SetVisible(!banner); // the model stands in its place
    if (!banner)
        return;
    Attach3DObject(banner);
    SetNodePosition(banner, GetWidth() / 2, GetHeight() / 2);
}

void CFBattleFieldTriggerMissionTalkDlg::ShowTalk(const char16_t* text, uint32_t milliseconds, int32_t colour)
{
    constexpr Color kColours[] = { 0xFF000000, 0xFF0000FF, 0xFFFF0000 };
    // This check guards both kColours and banners, which have three entries each.
    if (colour < 0 || size_t(colour) >= std::size(kColours))
        return;
    title->SetTextColor(kColours[colour]);
    title->SetText(text);
    start = pclLogic->GetClock();
    // The slide comes on top of the reading time: 2000 ms give 2300 in all.
    duration = milliseconds + kSlideTime;
    comes = colour == 0;
    SetBanner(colour);
    SetVisible(true);
}

void CFBattleFieldTriggerMissionTalkDlg::Action()
{
    if (!IsVisible())
        return;
    const uint32_t elapsed = pclLogic->GetClock() - start;
    if (elapsed >= duration)
    {
        SetBanner(-1);
        return CloseDialog();
    }
    // The plain one slides in from the left, the others leave that way.
    const float way =
        comes ? std::min(float(elapsed) / kSlideTime, 1.f) : std::min(float(duration - elapsed) / kSlideTime, 1.f);
    // With a resting x of 400, 150 ms into the slide make way 0.5 and x 200; a leaving banner is
    // there 150 ms before its end.
    SetPosition(int32_t(way * float(place.x)), place.y);
    // The text fades in over the first 300 ms, whichever way the banner slides.
    title->SetFontAlpha(std::min(float(elapsed) / kSlideTime, 1.f));
}
