/*
 * Lets the player put together a lesson, whose first member learns from those after him, and
 * previews what it brings. MayFollow rules who may be ticked next, and ShowPreview redraws the
 * portraits and, once the page is ready, the level, experience and price. Run sends nothing
 * itself: it hands the lesson to CFCorpsSolDirectingCompose, which asks for confirmation and makes
 * the request.
 */
#include "dialogs/corps/CFCorpsSolComposeCompose.h"

#include "dialogs/corps/CFCorpsSolDirectingCompose.h"
#include "game/char/LevelTables.h"
#include "game/char/cltKindInfo.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/community/cltCorpsManager.h"
#include "ui/ControlFillers.h"

#include <algorithm>

const DialogLayout& CFCorpsSolComposeCompose::Layout() const
{
    using D = CFCorpsSolComposeCompose;
    // The page's own controls are joined with those of the member rows; RowControls takes the
    // first id of each kind of row control.
    static constexpr auto controls = Join(
        {
            Unnamed<CDUIImageStatic>(15705, u"imagestatic_LeftMainBg", kNoMouse),
            Unnamed<CDUIImageStatic>(15706, u"imagestatic_TextFrame", kNoMouse),
            Unnamed<CDUIImageStatic>(15707, u"imagestatic_TextBg%d", Numbers{ 1, 3 }, kNoMouse),
            Unnamed<CDUIImageStatic>(15710, u"imagestatic_Symbol", kNoMouse),
            Unnamed<CDUIImageStatic>(15713, u"imagestatic_TargetSolBg", kNoMouse),
            Bind<&D::learner>(15712, u"imagestatic_TargetSol", kNoMouse | kHidden),
            Bind<&D::learnerLevel>(15845, u"statictext_TargetSolLevel", kLineCentre, kNoMouse),
            Unnamed<CDUIImageStatic>(15719, u"img_SolLBg1", kNoMouse),
            Unnamed<CDUIImageStatic>(15720, u"img_SolLBg2", kNoMouse),
            Unnamed<CDUIImageStatic>(15721, u"img_SolLBg3", kNoMouse),
            Unnamed<CDUIImageStatic>(15722, u"img_SolLBg4", kNoMouse),
            Unnamed<CDUIImageStatic>(15723, u"img_SolLBg5", kNoMouse),
            Bind<&D::teachers>(15714, u"imagestatic_SolL%d", From(1), kNoMouse | kHidden),
            Unnamed<CDUIStatic>(15724, u"statictext_Text1", kLineCentre, kNoMouse),
            Unnamed<CDUIStatic>(15725, u"statictext_Text2", kLineCentre, kNoMouse),
            Unnamed<CDUIStatic>(15726, u"statictext_Text3", kNoMouse),
            Unnamed<CDUIStatic>(15727, u"statictext_Text4", kNoMouse),
            Unnamed<CDUIStatic>(15728, u"statictext_Text5", kNoMouse),
            Unnamed<CDUIStatic>(15729, u"statictext_Text6", kNoMouse),
            Unnamed<CDUIColorStatic>(15730, u"colorstatic_Comment"),
            Bind<&D::levels>(15731, u"colorstatic_Result1"),
            Bind<&D::exp>(15732, u"colorstatic_Result2"),
            Bind<&D::cost>(15733, u"colorstatic_Result3"),
        },
        RowControls({ .portrait = 15735,
            .back = 15740,
            .frame = 15746,
            .name = 15751,
            .level = 15756,
            .tick = 15766,
            .cover = 15836,
            .page = 15771,
            .before = 15772,
            .after = 15773,
            .nobody = 15841,
            .order = 15734 }));
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Corps/CorpsSolComposeCompose.ddf", .dialog = u"dialog_child_CSCC", .controls = controls
    };
    return layout;
}

std::span<const CorpsGrowthPage::OrderEntry> CFCorpsSolComposeCompose::GetOrders() const
{
    static constexpr OrderEntry orders[] = { { 6160, kByLevel }, { 6159, kByLevel + 1 }, { 6157, kByGrade },
        { 6158, kByGrade + 1 } };
    return orders;
}

// Who knows everything already can only teach.
bool CFCorpsSolComposeCompose::MayFollow(const HallMember& member) const
{
    // The first one ticked becomes the learner and must not stand at his level cap. After him the
    // cap no longer matters, only the number: with 1 to 5 in the lesson another may follow, with 6
    // (a learner and five teachers) nobody may.
    return lesson.empty() ? member.sol->GetLevel() != GetLevelCap(member) : lesson.size() <= kTeachers;
}

// Needs a lesson with at least a learner in it; ShowPreview calls it only after IsReady.
int32_t CFCorpsSolComposeCompose::GetReachedLevel() const
{
    const cltStoredSolInfo& sol = *lesson.front().sol;
    const int32_t cap = GetLevelCap(lesson.front());
    // Experience beyond what the level cap takes is cut off, so the sum cannot point past the end
    // of the learner's growth.
    const int64_t all =
        std::min(sol.GetExp() + GetLessonExp(lesson), pclClient->GetCorpsManager().GetLevelCapExp(sol.GetKind()));
    const int32_t reached = GetLevelFromExp(sol.GetKindInfo()->GetExpTable(), all);
    // A 0 from the table lookup is read as the cap, and the result never falls below the present
    // level. At level 30 with a cap of 50, a lookup of 53 or 0 gives 50, one of 42 gives 42 and
    // one of 28 gives 30.
    return std::max<int32_t>(sol.GetLevel(), reached == 0 ? cap : std::min(reached, cap));
}

void CFCorpsSolComposeCompose::ShowPreview()
{
    learner->SetVisible(!lesson.empty());
    learnerLevel->SetText(lesson.empty() ? std::u16string() : Format(u"Lv%d", int32_t(lesson.front().sol->GetLevel())));
    if (!lesson.empty())
        SetCharPortrait(learner, lesson.front().sol->GetKind(), true);
    for (size_t i = 0; i < teachers.size(); i++)
    {
        // Teacher i is lesson entry i + 1, because entry 0 is the learner. With three in the
        // lesson, places 0 and 1 are shown and the other three hidden.
        teachers[i]->SetVisible(i + 1 < lesson.size());
        if (i + 1 < lesson.size())
            SetCharPortrait(teachers[i], lesson[i + 1].sol->GetKind(), true);
    }
    // Emptied before the test for readiness, or the figures of the former lesson would stay when a
    // member is unticked.
    for (CDUIColorStatic* const result : { levels, exp, cost })
        result->SetText(u"");
    AllowRun();
    if (!IsReady())
        return;
    const int32_t level = lesson.front().sol->GetLevel(), reached = GetReachedLevel();
    // The new level is coloured only if the lesson really raises it.
    levels->SetText(Format(reached > level ? u"Lv %d -> <C07>Lv %d" : u"Lv %d -> Lv %d", level, reached));
    exp->SetText(GroupedNumber(GetLessonExp(lesson)));
    // A price of zero leaves the field empty.
    if (const int64_t price = GetLessonCost(lesson); price > 0)
        SetMoney(cost, price);
}

void CFCorpsSolComposeCompose::Run()
{
    // Asked here so that the scene does not open for a lesson the player cannot pay; the scene
    // asks again before it sends.
    if (!CanPay(GetLessonCost(lesson)))
        return;
    // Has to come before GetOrOpenDialog, which would otherwise hand back the open window with its
    // result controls showing.
    pclClient->CloseDialog(CFCorpsSolDirectingCompose::kId); // it may still show the last result
    if (auto* const scene = pclClient->GetOrOpenDialog<CFCorpsSolDirectingCompose>())
        scene->SetLesson(lesson);
}
