/*
 * Shows the titles of up to five running missions as bars over the field, with a button that opens
 * and closes the mission list. SetLines gives the rows their titles and closes them with the foot
 * bar; ShowKillProgress finds a row by its title and adds the count. MarkLookDirty lets Action
 * swap the button's picture until SetListShown ends that and sets the look that fits the list.
 */
#include "dialogs/battlefield/CFBattleFieldTriggerMissionLineDlg.h"

#include "core/Format.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionDlg.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

static constexpr TextId MissionText(int32_t id) { return { .table = 29, .id = id }; }

const DialogLayout& CFBattleFieldTriggerMissionLineDlg::Layout() const
{
    using D = CFBattleFieldTriggerMissionLineDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::head>(9046, u"imagestatic_bgbar1", DoubleClick<&D::ToggleList>),
        Bind<&D::foot>(9047, u"imagestatic_bgbar2", kNoMouse),
        Bind<&D::faces>(9048, u"imagestatic_missionbg", kHidden, DoubleClick<&D::ToggleList>), // all made from one
        Bind<&D::texts>(9058, u"statictext_mission", kLineLeft, kNoMouse),
        Bind<&D::button>(9056, u"button_mission", Tip{ MissionText(94) }, Click<&D::ToggleList>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldTriggerMission/DLG_TRIGGERMISSIONLINE.ddf",
        .dialog = u"dialog_triggermissionline",
        .controls = controls,
        .actionMs = 400,
        .hidden = true,
        .until = Moment::FightOver
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldTriggerMissionLineDlg, CFBattleFieldTriggerMissionLineDlg::kId);

void CFBattleFieldTriggerMissionLineDlg::OnCreate()
{
    constexpr int32_t kTop = 95;
    constexpr float kHalf = 0.5f;
    // All rows start on the same spot, so each moves down by its index: with faces 20 high, row 3
    // moves by 60. Row 0 stays and gives the others their height.
    for (int32_t line = 0; line < kLines; line++)
    {
        faces[line]->MoveBy(0, line * faces[0]->GetHeight());
        texts[line]->MoveBy(0, line * faces[0]->GetHeight());
        faces[line]->SetAlpha(kHalf);
    }
    SetPosition(0, kTop);
}

void CFBattleFieldTriggerMissionLineDlg::SetLines(std::span<const int32_t> newTitles)
{
    // Titles beyond the fifth are dropped.
    const int32_t count = std::min(int32_t(newTitles.size()), kLines);
    for (int32_t line = 0; line < kLines; line++)
    {
        const bool used = line < count;
        titles[size_t(line)] = used ? newTitles[size_t(line)] : 0;
        faces[line]->SetVisible(used);
        texts[line]->SetText(used ? MissionText(titles[size_t(line)]).Get() : u"");
    }
    // The foot follows the last used row: two rows of 20 put it 40 below the first face, and with
    // no rows it takes that face's place.
    foot->SetLocation(foot->GetX(), faces[0]->GetY() + count * faces[0]->GetHeight());
}

void CFBattleFieldTriggerMissionLineDlg::ShowKillProgress(int32_t now, int32_t goal, int32_t title)
{
    constexpr int32_t roomForNumbers = 30;
    const auto line = std::ranges::find(titles, title);
    // Unused rows hold 0, so a title of 0 would match an empty one if it were not turned away.
    if (title <= 0 || line == titles.end())
        return;
    CDUIStatic& text = *texts[line - titles.begin()];
    char16_t shown[256];
    CopyText(shown, std::size(shown), MissionText(title).Get());
    // The title is cut, not the count: 30 of the width are kept free for the numbers.
    TruncateWithEllipsis(shown, *text.GetElement(0), text.GetWidth() - roomForNumbers);
    text.SetText(Format(u"%s(%d/%d)", shown, now, goal));
}

void CFBattleFieldTriggerMissionLineDlg::SetLook(bool open)
{
    constexpr int32_t kWidth = 204, kHeight = 51;
    openLook = open;
    // Both looks lie side by side in the texture: open from 0 to 204, closed from 204 to 408.
    button->SetTextureRect({ open ? 0 : kWidth, 0, open ? kWidth : 2 * kWidth, kHeight });
}

void CFBattleFieldTriggerMissionLineDlg::Action()
{
    // The layout asks for a call every 400 ms, so a full blink takes two of them.
    if (blinks)
        SetLook(!openLook);
}

void CFBattleFieldTriggerMissionLineDlg::ToggleList()
{
    const auto* const missions = pclClient->GetDialog<CFBattleFieldTriggerMissionDlg>();
    // A list that does not exist counts as closed, so the click opens it.
    SetListShown(!missions || !missions->IsVisible());
}

void CFBattleFieldTriggerMissionLineDlg::SetListShown(bool open)
{
    // Opening and closing both end the blinking; otherwise Action would change the look set below.
    blinks = false;
    if (open)
        ShowDialog(CFBattleFieldTriggerMissionDlg::kId);
    else if (auto* const missions = pclClient->GetDialog<CFBattleFieldTriggerMissionDlg>())
        missions->Hide();
    SetLook(open);
}
