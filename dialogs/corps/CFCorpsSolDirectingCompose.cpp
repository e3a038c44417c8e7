/*
 * Asks the player to confirm a lesson, sends it, and plays the scene of how it went. SetLesson
 * comes first: it stores the lesson, remembers the place of each member and shows the question.
 * Ask checks those places and the price again and sends the request. ShowResult then fills in the
 * result and sets ticks to 0, from where Action, called every 100 ms, leads from the start effect
 * to ShowOutcome and stops.
 */
#include "dialogs/corps/CFCorpsSolDirectingCompose.h"

#include "dialogs/mercenary/KindDetails.h"
#include "game/char/Lookups.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/Corps.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

// Slots in effects: 0 is the opening, and 1 to 3 are the degrees of success, so that result can be
// used as a slot directly.
static constexpr int32_t kStart = 0, kSuccesses = 3;

const DialogLayout& CFCorpsSolDirectingCompose::Layout() const
{
    using D = CFCorpsSolDirectingCompose;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(15963, u"statictext_title", kLineCentre, kNoMouse),
        Bind<&D::glory>(15969, u"static_GradeExpBg", kNoMouse | kHidden),
        Bind<&D::caption>(15964, u"statictext_Result", kLineCentre, kNoMouse | kHidden),
        Bind<&D::outcomeBack>(15966, u"img_ResultMainTextBg", kNoMouse | kHidden),
        Bind<&D::outcome>(15965, u"text_ResultMainText", kLineCentre, kNoMouse | kHidden),
        Bind<&D::ground>(15967, u"imagestatic_GradeBg2", kNoMouse),
        Unnamed<CDUIImageStatic>(15968, u"static_GradeResultBg", kNoMouse | kHidden),
        Bind<&D::frame>(15976, u"imagestatic_TargetSol", kNoMouse), // the layout has two of each
        Bind<&D::resultFrame>(15978, u"imagestatic_ResultSol", kNoMouse | kHidden),
        Bind<&D::picture>(15973, u"imagestatic_TargetSol", kNoMouse),
        Bind<&D::resultPicture>(15975, u"imagestatic_ResultSol", kNoMouse | kHidden),
        Bind<&D::name>(15979, u"text_TargetSolName", kLineCentre, kNoMouse),
        Bind<&D::level>(15980, u"text_TargetSolLevel", kLineCentre, kNoMouse),
        Bind<&D::resultName>(15985, u"text_ResultSolName", kLineCentre, kNoMouse | kHidden),
        Bind<&D::resultLevel>(15986, u"text_ResultSolLevel", kLineCentre, kNoMouse | kHidden),
        Bind<&D::resultWords>(15987, u"text_ResultSolAbil", kLineCentre, kNoMouse | kHidden),
        Bind<&D::teacherBacks>(15993, u"imagestatic_SolBg%d", From(1), kNoMouse),
        Bind<&D::teachers>(15988, u"imagestatic_Sol%d", From(1), kNoMouse),
        Bind<&D::ok>(15970, u"button_OK", Click<&D::Ask>),
        Bind<&D::cancel>(15971, u"button_Cancel", Click<&D::CloseDialog>),
        Bind<&D::close>(15972, u"button_ResultClose", kHidden, Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Corps/DirectingSolCompose.ddf",
        .dialog = u"dialog_SolCompose",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100 };
    return layout;
}
REGISTER_DIALOG(CFCorpsSolDirectingCompose, CFCorpsSolDirectingCompose::kId);

void CFCorpsSolDirectingCompose::OnCreate()
{
    constexpr int32_t above = 40;
    constexpr float startSize = 4.1f, successSize = 3.1f;
    CentreOnScreen();
    effects.SetOwner(this);
    effects.LoadModel(kStart, u"NGimg\\CorpsSolEffect_ComposeStart.nif", startSize);
    effects.PlaceModel(kStart, GetWidth() / 2, GetHeight() / 2 - above);
    // The slot number is also the number in the model's file name. The first model sits 4 pixels
    // lower than the other two.
    for (int32_t success = 1; success <= kSuccesses; success++)
    {
        effects.LoadModel(
            success, Format(u"NGimg\\CorpsSolEffect_UpgradeSuccess_LV%d.nif", success).c_str(), successSize);
        effects.PlaceModel(success, GetWidth() / 2 - 2, glory->GetY() + (success == 1 ? 20 : 16));
    }
}

// --- The question ----------------------------------------------------------------------------------------------------

void CFCorpsSolDirectingCompose::ShowQuestion(bool on)
{
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ ok, cancel, ground, frame, picture, name, level })
        control->SetVisible(on);
    // Even when the question is shown, only places with a teacher appear: a lesson of 3 shows
    // teachers 0 and 1, each with his background.
    for (size_t i = 0; i < teachers.size(); i++)
        for (CDUIImageStatic* const control : { teachers[i], teacherBacks[i] })
            control->SetVisible(on && i + 1 < lesson.size());
}

void CFCorpsSolDirectingCompose::SetLesson(const Lesson& newLesson)
{
    // A copy, so the question keeps its members even if the page's own ticks change meanwhile.
    lesson = newLesson;
    picked.clear();
    // Notes for each one where he stands in the hall, learner first; Ask depends on this order
    // matching the lesson's.
    for (const auto& each : lesson)
        picked.push_back(PickedMember::At(PickedMember::CorpsHall, each.index));
    // It takes a learner and at least one teacher. With fewer the question is hidden and nothing
    // is filled in.
    ShowQuestion(lesson.size() > 1);
    if (lesson.size() < 2)
        return;
    const cltStoredSolInfo& sol = *lesson.front().sol;
    ShowKindPicture(*picture, *sol.GetKindInfo());
    name->SetText(FindKindName(sol.GetKind()));
    level->SetText(Format(u"LV %d", int32_t(sol.GetLevel())));
    for (size_t i = 1; i < lesson.size(); i++)
        SetCharPortrait(teachers[i - 1], lesson[i].sol->GetKind(), true);
}

void CFCorpsSolDirectingCompose::Ask()
{
    // The request names places in the hall, not the mercenaries themselves, so every place must
    // still hold the one who was picked.
    if (!std::ranges::all_of(picked, &PickedMember::IsInPlace))
        return CloseDialog(); // the hall has changed, and somebody else would be used up
    if (lesson.size() < 2 || !CanPay(GetLessonCost(lesson)))
        return;
    // Entry 0 is the learner; the cost sent along is worked out from the same lesson as the one
    // the player was just checked against.
    CorpsLessonRequest request{ .learner = { .container = HallMemberRef::kHall, .index = picked[0] },
        .cost = GetLessonCost(lesson) };
    // Teacher entries start at 0, hence i - 1; places without a teacher keep their default values.
    // The lesson must not hold more teachers than the request has room for, which the page sees to
    // with its limit of five.
    for (size_t i = 1; i < picked.size(); i++)
        request.teachers[i - 1] = { .container = HallMemberRef::kHall, .index = picked[i] };
    Send(GAMEMSG_REQUEST_CORPS_SOL_COMPOSE, request);
}

// --- How it went -----------------------------------------------------------------------------------------------------

void CFCorpsSolDirectingCompose::ShowResult(int32_t success, int32_t oldLevel)
{
    // Without a lesson there is nobody to show, so the scene does not start.
    if (lesson.empty())
        return;
    const cltStoredSolInfo& sol = *lesson.front().sol;
    // Held within 1 to 3, as it picks both an effect slot and a table row: 0 becomes 1 and 7
    // becomes 3.
    result = std::clamp(success, 1, kSuccesses);
    ShowKindPicture(*resultPicture, *sol.GetKindInfo());
    resultName->SetText(FindKindName(sol.GetKind()));
    // The old level has to be passed in, because the new one is read from the mercenary himself.
    resultLevel->SetText(Format(u"Lv %d -> Lv %d", oldLevel, int32_t(sol.GetLevel())));
    // Starts the scene; from here Action counts.
    ticks = 0;
    // Both buttons go at once, so that the lesson cannot be sent again or called off while the
    // scene runs.
    ok->SetVisible(false);
    cancel->SetVisible(false);
    effects.ShowModel(kStart);
}

// Relies on result, which ShowResult has set to 1, 2 or 3.
void CFCorpsSolDirectingCompose::ShowOutcome()
{
    constexpr const char16_t* glories[] = { u"dui/image/image_400x545_YS_06.tga", u"dui/image/image_399x539_YS_07.tga",
        u"dui/image/image_360x539_YS_08.tga" };
    constexpr int32_t outcomes = 6183, words = 6237, backHeight = 41;
    constexpr Point moves[] = { { 0, 0 }, { -1, -6 }, { -40, -6 } };
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ glory, caption, outcomeBack, outcome,
             resultFrame, resultPicture, resultName, resultLevel, resultWords, close })
        control->SetVisible(true);
    // From degree to table row: result 3 gives row 2, and with it the texts 6185 and 6239.
    const size_t at = size_t(result - 1);
    const Rect back = outcomeBack->GetTextureRect();
    // Only the height of the cut-out changes; left and right stay as the layout has them.
    outcomeBack->SetTextureRect({ back.left, 0, back.right, backHeight });
    outcome->SetText(InterfaceText(outcomes + int32_t(at)).Get());
    resultWords->SetText(InterfaceText(words + int32_t(at)).Get());
    glory->SetTexture(glories[at]);
    // The shift is relative and would add up, so this may run only once for each opened window.
    // The pictures differ in size, and each has its own shift.
    glory->MoveBy(moves[at].x, moves[at].y);
}

void CFCorpsSolDirectingCompose::Action()
{
    constexpr int32_t hides = 7, shows = 31, ends = 61; // tenths of a second
    // A negative count means that no scene is running.
    if (ticks < 0)
        return;
    // Counts up before it compares, so the first call after ShowResult is 1 and the question goes
    // at 0.7 seconds, while the start effect is playing. The outcome follows at 3.1 seconds. Each
    // step hangs on one exact count, so none runs twice in a scene.
    switch (++ticks)
    {
        case hides: return ShowQuestion(false);
        case shows:
            effects.HideModel(kStart);
            effects.ShowModel(result);
            return ShowOutcome();
        // At 6.1 seconds just the effect goes and the count stops; the result stays readable until
        // the player closes the window.
        case ends: effects.HideModel(result); ticks = -1;
    }
}
