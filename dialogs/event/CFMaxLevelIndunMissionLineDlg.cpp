/*
 * Lists the missions of a training round as coloured lines with their progress, and folds the list
 * away behind a button. SetMissions starts again from zero lines: CountOf sorts out what has
 * nothing to say, AddLine fills the next free row, and ShowLines shows the filled rows and fits
 * the window to them. Fold flips isOpen and calls ShowLines too, so a folded list stays folded
 * when new missions arrive.
 */
#include "dialogs/event/CFMaxLevelIndunMissionLineDlg.h"

#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/dungeon/cltMaxlev_IndunManagerClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFMaxLevelIndunMissionLineDlg::Layout() const
{
    using D = CFMaxLevelIndunMissionLineDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::head>(14531, u"imagestatic_bgbar1", kNoMouse),
        Bind<&D::foot>(14532, u"imagestatic_bgbar2", kNoMouse),
        Bind<&D::backs>(14533, u"imagestatic_missionbg", kHidden), // all made from one, as the next
        Bind<&D::texts>(14554, u"statictext_mission", kHidden | kNoMouse),
        Bind<&D::fold>(14575, u"button_mission", InterfaceText(5762), Click<&D::Fold>),
        Bind<&D::giveUp>(14576, u"button_giveup", Tip{ InterfaceText(1534) }, Click<&D::AskToGiveUp>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FMaxlev_Indun/DLG_MaxlevIndunMission.ddf",
        .dialog = u"dialog_maxlevdunmission",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFMaxLevelIndunMissionLineDlg, CFMaxLevelIndunMissionLineDlg::kId);

void CFMaxLevelIndunMissionLineDlg::OnCreate()
{
    constexpr int32_t top = 95;
    constexpr float opacity = 0.5f;
    // The rows all start at the same place, so each is moved down by its index times the row
    // height: at a height of 20, row 3 moves by 60.
    for (size_t line = 0; line < kLines; line++)
    {
        const int32_t down = int32_t(line) * backs[line]->GetHeight();
        backs[line]->MoveBy(0, down);
        backs[line]->SetAlpha(opacity);
        texts[line]->MoveBy(0, down);
    }
    fold->SetTextColor(0xFFFFD52E);
    SetPosition(0, top);
}

// --- Missions --------------------------------------------------------------------------------------------------------

static int32_t CountOf(const TrainingMission& mission) // -1: it says nothing
{
    // A kill mission without a monster gives -1 and is left out by SetMissions, while a count of 0
    // is valid and is shown.
    switch (mission.kind)
    {
        case TrainingMission::kNone: return -1;
        case TrainingMission::kKill: return mission.monster > 0 ? mission.killed : -1;
        case TrainingMission::kKillOther: return mission.otherMonster > 0 ? mission.otherKilled : -1;
        default: return mission.count;
    }
}

void CFMaxLevelIndunMissionLineDlg::SetMissions(const TrainingMissions& missions)
{
    lines = 0;
    // Missions that are left out leave no gap, because AddLine writes to the next free row and not
    // to row i.
    for (size_t i = 0; i < kLines; i++)
        if (missions.targets[i] > 0 && CountOf(missions.missions[i]) >= 0)
            AddLine(missions.missions[i], missions.targets[i]);
    ShowLines();
    Show();
}

// Needs lines below kLines, which SetMissions ensures by resetting it and calling this at most
// kLines times. An empty text returns before the increment, so the row stays free for the next
// mission.
void CFMaxLevelIndunMissionLineDlg::AddLine(const TrainingMission& mission, int32_t target)
{
    enum Look : int32_t
    {
        kPrecious = 2,
        kUsual = 3,
    };
    constexpr Color done = 0xFF80FE59, precious = 0xFFD6A0FF, plain = 0xFFFFFFFF;
    constexpr int32_t margin = 30;
    const int32_t count = CountOf(mission);
    std::u16string text = cltMaxlev_IndunManagerClient::FormatMissionText(mission, target);
    if (text.empty())
        return;
    const bool stands = mission.look == kPrecious || mission.look == kUsual;
    if (stands)
        text += u" " + std::u16string(InterfaceText(mission.look == kPrecious ? 5751 : 5750).Get());
    text += u" " + InterfaceText(5729).With(u"$CURRENTNUM", count, u"$TOTALNUM", target);

    CDUIColorStatic& line = *texts[lines];
    // The tooltip gets the whole text, before it is shortened for the line.
    backs[lines]->SetToolTipText(text);
    char16_t fitting[256];
    CopyText(fitting, std::size(fitting), text);
    TruncateWithEllipsis(fitting, *line.GetElement(0), line.GetWidth() - margin);
    // A finished mission takes the done colour even if it also stands out: 10 of 10 is green, 3 of
    // 10 keeps the colour of its look.
    line.SetTextColor(count >= target ? done : stands ? precious : plain);
    line.SetText(fitting);
    lines++;
}

void CFMaxLevelIndunMissionLineDlg::ShowLines()
{
    constexpr int32_t width = 204, height = 51; // of the button's two faces, which stand side by side
    // The texture's left edge is 0 for the open face and 204 for the folded one, which thus
    // reaches from 204 to 408.
    const int32_t left = isOpen ? 0 : width;
    fold->SetTextureRect({ left, 0, left + width, height });
    for (size_t line = 0; line < kLines; line++)
    {
        backs[line]->SetVisible(isOpen && line < lines);
        texts[line]->SetVisible(isOpen && line < lines);
    }
    // With no lines, lines - 1 would wrap around to a huge unsigned index, so the first row stands
    // in for the last and the foot is placed below it.
    const CDUIImageStatic& last = *backs[lines > 0 ? lines - 1 : 0];
    head->SetVisible(isOpen);
    foot->SetVisible(isOpen);
    foot->SetLocation(foot->GetX(), last.GetY() + last.GetHeight());
    SetLocationAndSize(GetX(), GetY(), GetWidth(), // what lies below can be clicked
        isOpen ? foot->GetY() + foot->GetHeight() : fold->GetY() + fold->GetHeight());
}

void CFMaxLevelIndunMissionLineDlg::Fold()
{
    isOpen = !isOpen;
    ShowLines();
}

void CFMaxLevelIndunMissionLineDlg::AskToGiveUp()
{
    AskToSend(texts::GiveUp, texts::GiveUpQuestion.WithValues(InterfaceText(5753).Get()),
        GAMEMSG_REQUEST_MAXLEV_INDUNGIVEUP, int32_t(1));
}
