/*
 * Puts a last question about two members of the corps' hall, sends the request when the player
 * agrees, and plays a timed scene once the outcome is known. SetLesson has to come first, because
 * Confirm, Play and the drawing all read the lesson it stores. Confirm only sends; the scene
 * starts when Play is called with the outcome. From then on Action counts ticks, first clearing
 * the question away and later bringing the answer. The two windows defined here share all of this
 * and bring their own layout file and first control id.
 */
#include "dialogs/corps/CorpsGradeScene.h"

#include "dialogs/corps/CFCorpsSolDirectingGradeMove.h"
#include "dialogs/corps/CFCorpsSolDirectingUpgrade.h"
#include "dialogs/corps/CorpsGrades.h"
#include "dialogs/mercenary/KindDetails.h"
#include "game/char/Lookups.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/Corps.h"

#include <algorithm>

static constexpr size_t kPair = 2;

// --- The two of them -------------------------------------------------------------------------------------------------

const DialogLayout& CFCorpsSolDirectingUpgrade::Layout() const
{
    static constexpr auto controls = Controls(15923);
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Corps/DirectingSolUpgrade.ddf",
        .dialog = u"dialog_SolUpgrade",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100 };
    return layout;
}
REGISTER_DIALOG(CFCorpsSolDirectingUpgrade, CFCorpsSolDirectingUpgrade::kId);

int64_t CFCorpsSolDirectingUpgrade::GetCost() const { return GetUpgradeCost(lesson); }

const DialogLayout& CFCorpsSolDirectingGradeMove::Layout() const
{
    static constexpr auto controls = Controls(15998);
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Corps/DirectingSolGradeMove.ddf",
        .dialog = u"dialog_SolGradeMove",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100 };
    return layout;
}
REGISTER_DIALOG(CFCorpsSolDirectingGradeMove, CFCorpsSolDirectingGradeMove::kId);

// --- The question ----------------------------------------------------------------------------------------------------

void CorpsGradeScene::OnCreate()
{
    constexpr int32_t above = 40;
    constexpr float size = 4.1f;
    const std::pair<Model, const char16_t*> models[] = { { kStart, GetStartModel() },
        { kSuccess, u"NGimg\\CorpsSolEffect_UpgradeSuccess.nif" },
        { kFailure, u"NGimg\\CorpsSolEffect_UpgradeFail.nif" } };
    CentreOnScreen();
    effects.SetOwner(this);
    // A model that fails to load is left unplaced, and the others go on without it.
    for (const auto& [id, path] : models)
        if (effects.LoadModel(id, path, size))
            effects.PlaceModel(id, GetWidth() / 2, GetHeight() / 2 - above);
    // These are not placed yet, since their spots depend on the grade; LightSigns does that. Their
    // ids run from 3 to 7, one for each sign of the result.
    for (size_t i = 0; i < kSigns; i++)
        effects.LoadModel(kFirstSign + int32_t(i), u"NGimg\\CorpsSolEffect_GradeSymbol.nif", size);
    ShowAnswer(false);
}

// Fills one column of controls: 0 is the learner, 1 the one who leaves for him, 2 the result. The
// record's kind must be known, since its info is dereferenced.
void CorpsGradeScene::ShowMember(size_t who, const cltStoredSolInfo& sol)
{
    ShowKindPicture(*pictures[who], *sol.GetKindInfo());
    names[who]->SetText(FindKindName(sol.GetKind()));
    levels[who]->SetText(Format(u"LV %d", int32_t(sol.GetLevel())));
    // Emptied first, so that a window that shows no power leaves no text here.
    powers[who]->SetText(u"");
    if (!ShowsPower())
        return;
    cltSolInfo copy; // what it takes to know his power is worked out on the record
    copy.CopyWithItems(sol);
    powers[who]->SetText(InterfaceText(6164).With(u"$Power", copy.GetBattlePower()));
}

void CorpsGradeScene::SetLesson(const Lesson& newLesson)
{
    lesson = newLesson;
    picked.clear();
    for (const auto& each : lesson)
        picked.push_back(PickedMember::At(PickedMember::CorpsHall, each.index));
    // A shorter lesson is kept but not drawn, and Confirm refuses it by the same test. Of a longer
    // one the first two are drawn and sent, yet all its members go into picked and must stay in
    // place.
    if (lesson.size() < kPair)
        return;
    for (size_t who = 0; who < kPair; who++)
    {
        ShowMember(who, *lesson[who].sol);
        ShowGradeSigns(SignsOf(who), *grounds[who], lesson[who].sol->GetGrade());
    }
}

void CorpsGradeScene::ShowQuestion(bool on)
{
    for (CDUIButton* const button : { ok, cancel })
        button->SetVisible(on);
    for (size_t who = 0; who < kPair; who++)
    {
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{
                 frames[who], pictures[who], names[who], levels[who], powers[who], grounds[who] })
            control->SetVisible(on);
        // With on set, a sign that the grade left hidden stays hidden; without it, every sign
        // goes.
        for (CDUIImageStatic* const sign : SignsOf(who))
            sign->SetVisible(on && sign->GetVisible());
    }
}

void CorpsGradeScene::Confirm()
{
    if (!std::ranges::all_of(picked, &PickedMember::IsInPlace))
        return CloseDialog(); // the hall has changed, and somebody else would be used up
    // The test above passes for an empty list, so it is the size test here that guards picked[0]
    // and picked[1]. CanPay comes last because it tells the player when it fails.
    if (lesson.size() < kPair || !CanPay(GetCost()))
        return;
    Send(GAMEMSG_REQUEST_CORPS_SOL_COMPOSE,
        CorpsLessonRequest{ .operation = operation,
            .learner = { .container = HallMemberRef::kHall, .index = picked[0] },
            .teachers = { { .container = HallMemberRef::kHall, .index = picked[1] } },
            .cost = GetCost() });
}

// --- How it went -----------------------------------------------------------------------------------------------------

void CorpsGradeScene::Play(bool isGood)
{
    if (lesson.empty())
        return;
    hasSucceeded = isGood;
    // The result's column is filled while it is still hidden; ShowOutcome reveals it later.
    ShowMember(kResult, *lesson.front().sol);
    // Zero starts the count in Action. The two buttons go at once, so the question can't be
    // answered again during the scene; the rest of it stays until the seventh tick.
    ticks = 0;
    ok->SetVisible(false);
    cancel->SetVisible(false);
    effects.ShowModel(kStart);
}

void CorpsGradeScene::ShowAnswer(bool on)
{
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ caption, outcome, outcomeBack,
             frames[kResult], pictures[kResult], names[kResult], levels[kResult], powers[kResult], close })
        control->SetVisible(on);
    // Depends on hasSucceeded, which Play sets before the answer appears. After a success the lit
    // signs stand here without their ground.
    resultGround->SetVisible(on && !hasSucceeded);
}

void CorpsGradeScene::ShowOutcome()
{
    constexpr int32_t backHeight = 41, gone = 6179, failed = 6180;
    constexpr Color white = 0xFFFFFFFF, grey = 0xFF969696;
    ShowAnswer(true);
    const Rect back = outcomeBack->GetTextureRect();
    // Both looks lie one above the other in the texture: success begins at row 0, failure at row
    // 42. Left and right stay as they were.
    outcomeBack->SetTextureRect(hasSucceeded ? Rect{ back.left, 0, back.right, backHeight }
                                             : Rect{ back.left, backHeight + 1, back.right, 2 * backHeight });
    outcome->SetText(InterfaceText(hasSucceeded ? gone : failed).Get());
    for (CDUIStatic* const text : { outcome, names[kResult], levels[kResult], powers[kResult] })
        text->SetTextColor(hasSucceeded ? white : grey);
    if (hasSucceeded)
        LightSigns();
    effects.HideModel(kStart);
    effects.ShowModel(hasSucceeded ? kSuccess : kFailure);
}

void CorpsGradeScene::LightSigns()
{
    constexpr int32_t above = 40;
    // The grade is read from the record now, not when Play was called. The ground is hidden after
    // a success but still gives the middle to line the signs up on.
    ShowGradeSigns(SignsOf(kResult), *resultGround, lesson.front().sol->GetGrade());
    for (int32_t id = kFirstSign; const CDUIImageStatic* const sign : SignsOf(kResult))
    {
        if (sign->GetVisible())
        {
            effects.PlaceModel(id, sign->GetX(), sign->GetY() - above);
            effects.ShowModel(id);
        }
        // Hidden signs count too, so that each sign keeps its own model: with two signs visible,
        // models 3 and 4 light up.
        id++;
    }
}

void CorpsGradeScene::Action()
{
    constexpr int32_t hides = 7, shows = 31; // tenths of a second
    if (ticks < 0)
        return;
    ++ticks;
    // The count goes up before it is compared, so the seventh call after Play hides the question
    // and the thirty-first shows the outcome. At 100 ms a call that is about 0.7 and 3.1 seconds.
    if (ticks == hides)
        ShowQuestion(false);
    else if (ticks == shows)
    {
        ShowOutcome();
        ticks = -1;
    }
}
