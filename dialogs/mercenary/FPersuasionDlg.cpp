/*
 * Runs the talk in which an NPC is won over with gifts and a mission. OpenWith sets the person and
 * the bars and shows the window. The page decides which controls ShowPage makes visible, so
 * SetPage has no visible effect until ShowPage runs next. AnimateTo starts a movement by setting
 * movesSince and Action carries it on; until it ends, gifts and Refresh are held back. While kind
 * is 0 nobody is being talked to, and Start, Give and AskToStop send nothing.
 */
#include "dialogs/mercenary/FPersuasionDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersuasionSystemClient.h"
#include "game/cltClient.h"
#include "game/event/cltDailyMissionManagerClient.h"
#include "game/quest/cltMissionTable.h"
#include "game/world/cltEffectManager.h"
#include "net/GameRequest.h"
#include "net/records/Missions.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

static constexpr uint32_t kMoves = 1000; // the bars, milliseconds

const DialogLayout& FPersuasionDlg::Layout() const
{
    using D = FPersuasionDlg;
    static constexpr const char16_t* barNames[] = { u"PleasureBar", u"DispleasureBar" };
    static constexpr const char16_t* faceNames[] = { u"PleasureEmotion", u"DisleasureEmotion" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(102, u"colorstatic_PersuasionTitle"),
        Unnamed<CDUIColorStatic>(103, u"colorstatic_BagicExplain"),
        CloseButton(u"button_Close", Click<&D::Hide>),
        Bind<&D::start>(104, u"button_Start", kHidden, Click<&D::Start>),
        Bind<&D::stop>(105, u"button_Cancle", kHidden, Click<&D::AskToStop>),
        Bind<&D::talk>(106, u"colorstatic_NpcTalk"),
        Bind<&D::annoyedTalk>(107, u"colorstatic_NpcDisPleasureTalk", NpcText(2914)),
        Bind<&D::giving>(108, u"button_Gift%d", From(1), kHidden, Click<&D::Give>),
        Bind<&D::barFrame>(110, u"imagestatic_BackGrondBarBack", kNoMouse),
        Bind<&D::barGround>(111, u"imagestatic_BackGrondBar", kNoMouse),
        Bind<&D::bars>(112, u"imagestatic_%s", Each{ barNames }, kNoMouse),
        Bind<&D::faces>(114, u"static_%s", Each{ faceNames }, kNoMouse),
        Bind<&D::missionPanel>(116, u"imagestatic_MissionPanel", kNoMouse),
        Bind<&D::missionTalk>(117, u"colorstatic_NpcMissionTalk"),
        Bind<&D::missionCaption>(118, u"colorstatic_SpecialMission", InterfaceText(6666)),
        Bind<&D::missionName>(119, u"colorstatic_MissionTitle"),
        Bind<&D::missionText>(120, u"colorstatic_Mission"),
        Bind<&D::answer>(
            121, u"editbox_Quiz", kHidden, Enter<&D::HandIn>, When<EVENT_DUI_EDITBOX_RECTLCLICK, &D::BeginAnswer>),
        Bind<&D::handIn>(122, u"button_MissionComplete", kHidden, InterfaceText(6667), Click<&D::HandIn>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FPersuasionDlg/PersuasionDlg.ddf",
        .dialog = u"dialog_Persuasion",
        .controls = controls,
        .actionMs = 30,
        .hidden = true,
        .whole = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(FPersuasionDlg, FPersuasionDlg::kId);

void FPersuasionDlg::BeginAnswer()
{
    answer->ClearText();
    answer->SetTextColor(0xFFFFFFFF);
}

void FPersuasionDlg::OnCreate()
{
    constexpr int32_t longest = 64;
    faces[0]->SetText(u"{E103}");
    faces[1]->SetText(u"{E102}");
    // The faces stand still until AnimateTo moves their bar.
    for (CDUIColorStatic* const face : faces)
        face->SetAnimationSpeed(0);
    answer->SetMaxLength(longest);
}

// --- Coming and going ------------------------------------------------------------------------------------------------

void FPersuasionDlg::Show()
{
    constexpr int32_t belowMiddle = 165;
    // An open window is left where it is, so a repeated OpenWith does not centre it again.
    if (!kind || IsVisible())
        return;
    SetVisible(true);
    CentreOnScreen();
    SetPosition(GetX(), GetY() + belowMiddle);
    // Needed after the shift: on a low screen, 165 pixels below the middle may reach past the
    // edge.
    KeepOnScreen();
}

void FPersuasionDlg::Hide()
{
    // Keeps a second call from sending another close request or clearing a talk target that is no
    // longer this window's.
    if (!IsMeantVisible())
        return;
    SetVisible(false);
    // From here on Show does nothing until OpenWith names somebody again.
    kind = 0;
    pclClient->SetTalkTarget({});
    pclClient->GetScreenEffect().SetNpcTalkMode(false);
    Send(GAMEMSG_REQUEST_PERSUASION_CLOSE, int32_t(0));
}

void FPersuasionDlg::OpenWith(int32_t npcKind, int32_t newPleasure, int32_t newDispleasure)
{
    constexpr int32_t greeting = 2911;
    AnimateTo(newPleasure, newDispleasure);
    // Cancels the movement AnimateTo has just started; DrawBars(1) then puts the bars at their
    // goals, so the window opens with them standing.
    movesSince = 0;
    // Drops a farewell still pending from an earlier talk, which would close the new one.
    cleared = false;
    DrawBars(1);
    // Has to be set before the two calls below: ShowMission finds the mission by it, and Show
    // refuses to open without it.
    kind = npcKind;
    if (page == kGreeting)
        SetTalk(NpcText(greeting).Get());
    ShowPage();
    Show();
}

// --- What he says ----------------------------------------------------------------------------------------------------

void FPersuasionDlg::SetTalk(const char16_t* text) { talk->SetText(text); }
void FPersuasionDlg::OfferStart(bool on) { start->SetVisible(on); }

void FPersuasionDlg::SetGiftTexts(const std::u16string& first, const std::u16string& second)
{
    giving[0]->SetText(first);
    giving[1]->SetText(second);
}

void FPersuasionDlg::Refresh()
{
    if (!movesSince) // else when the bars stand
        ShowPage();
}

// His own; others may have set some, too.
void FPersuasionDlg::ShowMission()
{
    constexpr int32_t call = 6707, done = 6667;
    const cltDailyMissionManagerClient& missions = pclClient->GetDailyMissions();
    const int32_t id = missions.FindMissionId(MissionStart::kPerson, kind);
    const MissionProgress* const mission = missions.Find(id);
    missionTalk->SetText(mission ? missions.GetDescription(id) : std::u16string());
    missionName->SetText(mission ? missions.GetName(id) : std::u16string());
    missionText->SetText(mission ? missions.GetProgressText(id) : std::u16string());
    // Once a quiz is completed it no longer counts as one, so ShowPage replaces the answer box
    // with the progress text.
    isQuiz = mission && mission->kind == MissionProgress::kQuiz && mission->state < MissionProgress::kCompleted;
    handIn->SetText(InterfaceText(mission && mission->kind == MissionProgress::kSummon ? call : done).Get());
}

void FPersuasionDlg::ShowPage()
{
    constexpr int32_t annoyed = 25;
    // At a displeasure of 25 he still talks normally; from 26 on the annoyed text takes the place
    // of the usual one, on the gift page alone.
    const bool gives = page == kGifts, works = page == kMission, isAnnoyed = gives && displeasure > annoyed;
    // Comes before the visibility below, which depends on the isQuiz it works out.
    if (works)
        ShowMission();
    talk->SetVisible(!works && !isAnnoyed);
    annoyedTalk->SetVisible(isAnnoyed);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{
             giving[0], giving[1], faces[0], faces[1], bars[0], bars[1], barGround, barFrame })
        control->SetVisible(gives);
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ missionPanel, missionTalk, missionCaption, missionName, handIn, stop })
        control->SetVisible(works);
    missionText->SetVisible(works && !isQuiz);
    answer->SetVisible(works && isQuiz);
}

// --- The bars: both begin in the middle ------------------------------------------------------------------------------

void FPersuasionDlg::AnimateTo(int32_t newPleasure, int32_t newDispleasure)
{
    const int32_t half = barGround->GetWidth() / 2;
    displeasure = newDispleasure;
    // Multiplied before dividing, or the integer division would lose nearly everything. With a
    // half of 200 pixels, a pleasure of 30 gives 30 * 200 / 100 = 60 and a displeasure of 30 gives
    // 30 * 200 / 50 = 120. Clamping keeps a bar inside its half.
    const int32_t goals[] = { std::clamp(newPleasure, 0, kMaxPleasure) * half / kMaxPleasure,
        std::clamp(newDispleasure, 0, kMaxDispleasure) * half / kMaxDispleasure };
    for (size_t i = 0; i < bars.size(); i++)
    {
        // A movement starts at the previous goal, not at the width drawn at that moment.
        widths[i] = { goals[i] ? widths[i].to : 0, goals[i] }; // what has gone does not shrink
        // Both gift buttons stay disabled until DrawBars is called with the full part.
        giving[i]->SetEnabled(false);
        faces[i]->SetAnimationSpeed(widths[i].from == goals[i] ? 0 : 1.5f);
    }
    // Zero is reserved for standing bars, so a clock reading of 0 is stored as 1.
    movesSince = std::max(pclClient->GetClock(), 1u);
    if (page == kGifts && newDispleasure <= 0)
        ShowPage(); // his task is done: he listens again
}

void FPersuasionDlg::DrawBars(float part)
{
    const int32_t middle = barGround->GetX() + barGround->GetWidth() / 2;
    for (size_t i = 0; i < bars.size(); i++)
    {
        // Halfway from 40 to 100 this gives 40 + 60 * 0.5 = 70.
        const int32_t width = widths[i].from + int32_t(float(widths[i].to - widths[i].from) * part);
        // Pleasure grows to the right of the middle, displeasure to the left. With the middle at
        // 300 and a width of 60 the first begins at 300, the second at 240.
        bars[i]->SetLocationAndSize(i ? middle - width : middle, bars[i]->GetY(), width, bars[i]->GetHeight());
    }
    if (part < 1)
        return;
    for (size_t i = 0; i < bars.size(); i++)
    {
        giving[i]->SetEnabled(true);
        faces[i]->SetAnimationSpeed(0);
    }
}

void FPersuasionDlg::SetCleared()
{
    cleared = true;
    clearedAt = pclClient->GetClock();
}

void FPersuasionDlg::Action()
{
    constexpr uint32_t moment = 300; // the last gift's bars may be on their way
    // Without a movement the farewell waits out this moment, in case AnimateTo is still to come.
    // If one is running, the farewell follows at its end instead.
    if (!movesSince && cleared && pclClient->GetClock() - clearedAt > moment)
        return Farewell();
    if (!movesSince)
        return;
    const uint32_t passed = pclClient->GetClock() - movesSince;
    // Capped because a call may come later than the last millisecond: 250 gives 0.25, 1040 gives
    // 1.
    DrawBars(std::min(float(passed) / kMoves, 1.f));
    if (passed < kMoves)
        return;
    movesSince = 0;
    // ShowPage catches up on what Refresh skipped during the movement.
    cleared ? Farewell() : ShowPage();
}

void FPersuasionDlg::Farewell()
{
    constexpr int32_t his = 4785, ours = 4786;
    // Reset first, so that Action does not start the farewell again.
    cleared = false;
    const cltCharClient* const self = FindOwnChar();
    pclClient->GetPersuasion().PlayOnNpc(u"EFT_PERSUASUIN_CLEAR_NPC", his);
    if (self)
        pclClient->GetEffectManager().PlayEffect(
            self->GetChar3DKey(), GetEffectIndex(u"EFT_PERSUASUIN_CLEAR_PLAYER"), true);
    pclClient->QueueEffectSound(ours);
    Hide();
}

// --- What the player does --------------------------------------------------------------------------------------------

void FPersuasionDlg::Start()
{
    if (kind)
        Send(GAMEMSG_REQUEST_PERSUASION_START, kind);
}

void FPersuasionDlg::Give(int32_t gift)
{
    // The request carries these codes, not the button's index: the first button sends 1, the
    // second 5.
    constexpr int32_t codes[] = { 1, 5 };
    // Gifts are refused here too while the bars move, besides the disabled buttons.
    if (kind && !movesSince)
        Send(GAMEMSG_REQUEST_PERSUASION_GIFT, PersuasionGift{ .kind = kind, .gift = codes[gift] });
}

void FPersuasionDlg::AskToStop()
{
    if (kind)
        AskToSend(InterfaceText(6706), InterfaceText(6708).Get(), GAMEMSG_REQUEST_PERSUASION_CANCLE, kind);
}

void FPersuasionDlg::HandIn()
{
    constexpr int32_t notYet = 3369;
    cltDailyMissionManagerClient& missions = pclClient->GetDailyMissions();
    const int32_t id = missions.FindMissionId(MissionStart::kPerson, kind);
    const MissionProgress* const mission = missions.Find(id);
    if (!mission)
        return;
    // A completed mission is handed in whatever its kind; the cases below deal with one that is
    // still open.
    if (mission->state == MissionProgress::kCompleted)
        return missions.RequestHandIn(id);
    switch (mission->kind)
    {
        case MissionProgress::kQuiz: missions.CheckAnswer(id, answer->GetText()); return answer->ClearText();
        case MissionProgress::kWill: return missions.CheckWill();
        // The window closes after the summon check, and through Hide the talk ends with it.
        case MissionProgress::kSummon: missions.CheckSummon(mission->target); return Hide();
        default: Tell(NotifyText(notYet));
    }
}
