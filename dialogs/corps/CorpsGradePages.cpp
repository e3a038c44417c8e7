// The pages on which mercenaries of the corps rise to a higher grade.
#include "dialogs/corps/CFCorpsSolComposeGradeMove.h"
#include "dialogs/corps/CFCorpsSolComposeUpgrade.h"
#include "dialogs/corps/CFCorpsSolDirectingGradeMove.h"
#include "dialogs/corps/CFCorpsSolDirectingUpgrade.h"
#include "dialogs/corps/CorpsGrades.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/community/cltCorpsManager.h"
#include "ui/ControlFillers.h"

#include <algorithm>

static constexpr size_t kPair = 2; // who rises, and who leaves for it

// Fills one slot of a preview, or empties it if sol is null. The grade comes as its own argument
// because the result slot shows one mercenary with the grade of another.
static void ShowMember(
    const cltStoredSolInfo* sol, int32_t grade, CDUIImageStatic& portrait, CDUIStatic& level, CDUIImageStatic& bar)
{
    portrait.SetVisible(sol);
    bar.SetVisible(sol);
    level.SetText(sol ? Format(u"Lv%d", int32_t(sol->GetLevel())) : std::u16string());
    if (!sol)
        return;
    SetCharPortrait(&portrait, sol->GetKind(), true);
    ShowGradeBar(bar, grade);
}

// --- Rising ----------------------------------------------------------------------------------------------------------

const DialogLayout& CFCorpsSolComposeUpgrade::Layout() const
{
    using D = CFCorpsSolComposeUpgrade;
    // The order has to match the lesson: slot 0 shows its first member, who rises, and slot 1 the
    // second, who leaves for it.
    static constexpr const char16_t* names[] = { u"Target", u"Mtrl" };
    // Joins the controls of this page with those of the member list. The other page uses the same
    // list under different ids.
    static constexpr auto controls = Join(
        {
            Unnamed<CDUIImageStatic>(15774, u"imagestatic_LeftMainBg", kNoMouse),
            Unnamed<CDUIImageStatic>(15775, u"imagestatic_TextFrame", kNoMouse),
            Unnamed<CDUIImageStatic>(15779, u"imagestatic_Symbol", kNoMouse),
            Unnamed<CDUIImageStatic>(15781, u"imagestatic_TargetSolBg", kNoMouse),
            Unnamed<CDUIImageStatic>(15783, u"img_SolMtrlBg", kNoMouse),
            Bind<&D::portraits>(15780, u"imagestatic_%sSol", Each{ names }, kNoMouse | kHidden),
            Bind<&D::levels>(15784, u"statictext_%sSolLevel", Each{ names }, kLineCentre, kNoMouse),
            Bind<&D::grades>(15786, u"imagestatic_solGradeL%d", From(1), kNoMouse | kHidden),
            Unnamed<CDUIImageStatic>(15788, u"imagestatic_TextBg", kNoMouse),
            Unnamed<CDUIStatic>(15789, u"statictext_Text", kNoMouse),
            Unnamed<CDUIColorStatic>(15790, u"colorstatic_Comment"),
            Unnamed<CDUIStatic>(15793, u"statictext_UseGold", kNoMouse),
            Bind<&D::rowGrades>(15811, u"imagestatic_SolGrade%d", From(1), kNoMouse | kHidden),
            Bind<&D::cost>(15794, u"statictext_gold", kNoMouse),
        },
        RowControls({ .portrait = 15796,
            .back = 15801,
            .frame = 15806,
            .name = 15816,
            .level = 15821,
            .tick = 15831,
            .cover = 15836,
            .page = 15842,
            .before = 15843,
            .after = 15844,
            .nobody = 15841,
            .order = 15795 }));
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Corps/CorpsSolComposeUpgrade.ddf", .dialog = u"dialog_child_CSCU", .controls = controls
    };
    return layout;
}

// Kind has one order, grade and level have two each, told apart by adding 1 to the key. The array
// is static because the span only points at it.
std::span<const CorpsGrowthPage::OrderEntry> CFCorpsSolComposeUpgrade::GetOrders() const
{
    static constexpr OrderEntry orders[] = { { 6194, kByKind }, { 6157, kByGrade }, { 6158, kByGrade + 1 },
        { 6160, kByLevel }, { 6159, kByLevel + 1 } };
    return orders;
}

// Only someone at his level cap may be picked, and grade 9 ends the climb. With a cap of 50, level
// 49 is left out, and so is level 50 at grade 9.
bool CFCorpsSolComposeUpgrade::IsCandidate(const cltStoredSolInfo& sol) const
{
    constexpr int32_t highest = 9;
    return sol.GetLevel() == GetLevelCap({ .sol = &sol }) && sol.GetGrade() != highest;
}

// The first pick is free, the second must share its kind and level, and a third is refused. The
// test for an empty lesson comes first because front() needs a member.
bool CFCorpsSolComposeUpgrade::MayFollow(const HallMember& member) const
{
    return lesson.empty() || (lesson.size() < kPair && member.sol->GetKind() == lesson.front().sol->GetKind() &&
                                 member.sol->GetLevel() == lesson.front().sol->GetLevel());
}

// Rebuilds both slots from the lesson on each call, so taking a member out empties his slot as
// well.
void CFCorpsSolComposeUpgrade::ShowPreview()
{
    for (size_t i = 0; i < kPair; i++)
    {
        const cltStoredSolInfo* const sol = i < lesson.size() ? lesson[i].sol : nullptr;
        ShowMember(sol, sol ? sol->GetGrade() : 0, *portraits[i], *levels[i], *grades[i]);
    }
    // Cleared first, so that the price of a former pair does not remain when the pair is no longer
    // complete.
    cost->SetText(u"");
    AllowRun();
    // The price is asked for only when the lesson is ready; otherwise 0 stands in and the text
    // stays empty.
    if (const int64_t price = IsReady() ? GetUpgradeCost(lesson) : 0; price > 0)
        SetMoney(cost, price);
}

// Checks the money against the same price the preview shows, then hands the lesson to the scene.
// No request is sent from here, and if the scene cannot be opened nothing happens.
void CFCorpsSolComposeUpgrade::Run()
{
    if (!CanPay(GetUpgradeCost(lesson)))
        return;
    pclClient->CloseDialog(CFCorpsSolDirectingUpgrade::kId); // it may still show the last result
    if (auto* const scene = pclClient->GetOrOpenDialog<CFCorpsSolDirectingUpgrade>())
        scene->SetLesson(lesson);
}

// --- Taking over a grade ---------------------------------------------------------------------------------------------

const DialogLayout& CFCorpsSolComposeGradeMove::Layout() const
{
    using D = CFCorpsSolComposeGradeMove;
    // The third slot has no member in the lesson; ShowPreview puts it together from the other two.
    static constexpr const char16_t* names[] = { u"Target", u"Mtrl", u"Result" };
    static constexpr auto controls = Join(
        {
            Unnamed<CDUIImageStatic>(15846, u"imagestatic_LeftMainBg", kNoMouse),
            Unnamed<CDUIImageStatic>(15847, u"imagestatic_TextFrame", kNoMouse),
            Unnamed<CDUIImageStatic>(15848, u"imagestatic_TextBg%d", Numbers{ 1, 3 }, kNoMouse),
            Unnamed<CDUIImageStatic>(15868, u"imagestatic_TextBg", kNoMouse),
            Unnamed<CDUIStatic>(15851, u"statictext_Text1", kLineCentre, kNoMouse),
            Unnamed<CDUIStatic>(15852, u"statictext_Text2", kLineCentre, kNoMouse),
            Unnamed<CDUIStatic>(15853, u"statictext_Text3", kLineCentre, kNoMouse),
            Unnamed<CDUIImageStatic>(15854, u"imagestatic_Symbol1", kNoMouse),
            Unnamed<CDUIImageStatic>(15855, u"imagestatic_Symbol2", kNoMouse),
            Unnamed<CDUIImageStatic>(15857, u"imagestatic_TargetSolBg", kNoMouse),
            Unnamed<CDUIImageStatic>(15859, u"img_SolMtrlBg", kNoMouse),
            Unnamed<CDUIImageStatic>(15861, u"imagestatic_ResultSolBg", kNoMouse),
            Bind<&D::portraits>(15856, u"imagestatic_%sSol", Each{ names }, kNoMouse | kHidden),
            Bind<&D::levels>(15862, u"statictext_%sSolLevel", Each{ names }, kLineCentre, kNoMouse),
            Bind<&D::grades>(15865, u"imagestatic_solGradeL%d", From(1), kNoMouse | kHidden),
            Unnamed<CDUIStatic>(15869, u"statictext_Text", kNoMouse),
            Unnamed<CDUIColorStatic>(15870, u"colorstatic_Comment"),
            Bind<&D::rowGrades>(15889, u"imagestatic_SolGrade%d", From(1), kNoMouse | kHidden),
        },
        RowControls({ .portrait = 15874,
            .back = 15879,
            .frame = 15884,
            .name = 15894,
            .level = 15899,
            .tick = 15909,
            .cover = 15914,
            .page = 15920,
            .before = 15921,
            .after = 15922,
            .nobody = 15919,
            .order = 15873 }));
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Corps/CorpsSolComposeGradeMove.ddf", .dialog = u"dialog_child_CSCGM", .controls = controls
    };
    return layout;
}

// The same keys as on the page for rising, but without the order by kind, which plays no part in
// MayFollow here.
std::span<const CorpsGrowthPage::OrderEntry> CFCorpsSolComposeGradeMove::GetOrders() const
{
    static constexpr OrderEntry orders[] = { { 6157, kByGrade }, { 6158, kByGrade + 1 }, { 6160, kByLevel },
        { 6159, kByLevel + 1 } };
    return orders;
}

// A target at grade 0 accepts anyone as the second; above that the second must have a higher
// grade. For a target at grade 3, grade 4 passes and grade 3 does not. Kind and level are not
// compared here, unlike on the page for rising.
bool CFCorpsSolComposeGradeMove::MayFollow(const HallMember& member) const
{
    return lesson.empty() || (lesson.size() < kPair && (lesson.front().sol->GetGrade() == 0 ||
                                                           member.sol->GetGrade() > lesson.front().sol->GetGrade()));
}

void CFCorpsSolComposeGradeMove::ShowPreview()
{
    const cltStoredSolInfo* const target = lesson.empty() ? nullptr : lesson.front().sol;
    // The second member is read only once the lesson is ready, so a lone target never leads to an
    // index past the end.
    const cltStoredSolInfo* const other = IsReady() ? lesson[1].sol : nullptr;
    const int32_t before = target ? target->GetGrade() : 0, after = other ? other->GetGrade() : 0;
    ShowMember(target, before, *portraits[0], *levels[0], *grades[0]);
    ShowMember(other, after, *portraits[1], *levels[1], *grades[1]);
    // The result is the target's portrait and level with the grade of the other. A target at 2 and
    // another at 5 show the grades 2, 5 and 5. Until the second is picked, this slot stays empty.
    ShowMember(other ? target : nullptr, after, *portraits[2], *levels[2], *grades[2]);
    AllowRun();
}

// Hands the lesson to the scene without a check of the money; this page shows no price.
void CFCorpsSolComposeGradeMove::Run()
{
    pclClient->CloseDialog(CFCorpsSolDirectingGradeMove::kId); // it may still show the last result
    if (auto* const scene = pclClient->GetOrOpenDialog<CFCorpsSolDirectingGradeMove>())
        scene->SetLesson(lesson);
}
