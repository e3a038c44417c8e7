/*
 * Raises one magic of a squad member by a chosen number of levels, paid for in stones and pieces.
 * SetSol picks the member and fills the magic list, and SelectMagic then leads through Action,
 * ReadLevels and ShowCosts, where each step works out what the next one needs: the level and its
 * limit, the levels to raise with their bands, and the costs. The timer runs Action too, so the
 * chain starts again while the window is open. AskRaise puts the question, and a yes leads to
 * Raise, which takes nothing from the window and checks the member afresh before it sends the
 * request.
 */
#include "dialogs/mercenary/CFMagicSkillUpDlg.h"

#include "core/Format.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/PickedMember.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/ResultCode.h"
#include "game/common/Texts.h"
#include "net/records/Mercenaries.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <numeric>
#include <set>

using Stones = CKZStoneUseManager;

const DialogLayout& CFMagicSkillUpDlg::Layout() const
{
    using D = CFMagicSkillUpDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13120, u"statictext_title", InterfaceText(4812)),
        Unnamed<CDUIColorStatic>(13122, u"colorstatic_explain", InterfaceText(4813)),
        Unnamed<CDUIStatic>(13123, u"statictext_Set", InterfaceText(4814)),
        Unnamed<CDUIStatic>(13124, u"statictext_magicselect", InterfaceText(4898)),
        Bind<&D::picture>(13125, u"imagestatic_skillImage"),
        Bind<&D::magics>(13126, u"combobox_skillList", Change<&D::OnMagicChosen>),
        Bind<&D::levelLine>(13127, u"statictext_skillLevel"),
        Unnamed<CDUIStatic>(13128, u"statictext_skillnum", InterfaceText(4816)),
        Bind<&D::count>(13129, u"editbox_skillnum", kDigits, Change<&D::ReadLevels>),
        Bind<&D::text>(13130, u"colorstatic_skillexplain"),
        Unnamed<CDUIStatic>(13131, u"statictext_stone", InterfaceText(4817), kLineRight),
        Unnamed<CDUIStatic>(13132, u"statictext_piece", InterfaceText(4818), kLineRight),
        Bind<&D::stones>(13133, u"editbox_stone", kLineRight),
        Bind<&D::pieces>(13134, u"editbox_piece", kLineRight),
        Unnamed<CDUIStatic>(13135, u"statictext_num1"),
        Unnamed<CDUIStatic>(13136, u"statictext_num2"),
        Unnamed<CDUIButton>(13137, u"button_ok", Click<&D::AskRaise>),
        Unnamed<CDUIButton>(13138, u"button_cancel", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/MagicSkillUp/DLG_MagicSkillUp.ddf",
        .dialog = u"dialog_MagicSkillUpDlg",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFMagicSkillUpDlg, CFMagicSkillUpDlg::kId);

void CFMagicSkillUpDlg::OnCreate()
{
    constexpr int32_t kTop = 135;
    // Both boxes are outputs that ShowCosts writes; the number of levels is what the player types.
    stones->SetMode(CDUIEditBox::kReadOnly, true);
    pieces->SetMode(CDUIEditBox::kReadOnly, true);
    SetPosition(ui::ScreenSize().width / 2, kTop); // beside the skills
}

// Gives null when the own person, the member at that place or his kind info is missing, so callers
// may use GetKindInfo() without a check of their own.
static cltSolInfo* FindMember(int32_t place)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    cltSolInfo* const sol = self ? self->GetSol(place) : nullptr;
    return sol && sol->GetKindInfo() ? sol : nullptr;
}

// An empty place or a corps soldier is turned away before anything changes. For a lent member the
// list, texts and levels are emptied and the window is neither shown nor hidden.
void CFMagicSkillUpDlg::SetSol(int32_t newPlace, SkillId newSkill)
{
    const cltSolInfo* const sol = FindMember(newPlace);
    if (!sol || sol->GetKindInfo()->HasAtbFlag(KindFlag::CORPSSOL))
        return;
    member = PickedMember::InSquad(newPlace);
    const bool learns = !IsLent(*sol);
    picture->SetVisible(learns);
    magics->RemoveAllItems();
    if (!learns)
    {
        // Without a skill Action returns before it works out any level, so the cleared texts stay
        // clear.
        skill = {};
        level = maxLevel = 0;
        text->ClearText();
        levelLine->ClearText();
        return;
    }
    // Must be set before FillMagics, which reads it as the wanted magic and may replace it with
    // one that the list can show.
    skill = newSkill;
    FillMagics(*sol);
    SelectMagic(skill);
    SetVisible(true);
}

// What the books teach that his kind may read.
static std::set<SkillId> FindLearnable(const cltSolInfo& sol)
{
    // A set, since several books may teach the same magic and the list should name it once. Its
    // first element is also what FillMagics takes when no magic was asked for.
    std::set<SkillId> skills;
    if (sol.GetKindInfo()->HasAtbFlag(KindFlag::SOL))
        for (int32_t slot = 1; slot < cltItemManagerCommon::kSlots; slot++)
            if (const cltItemInfo* const item = pclClient->GetItemManager().GetItemInfoAt(slot);
                item && item->HasFlag(cltItemInfo::Collection) && Stones::CanLearnFromItem(sol, item->GetUnique()))
                skills.insert(item->GetTaughtSkill());
    return skills;
}

void CFMagicSkillUpDlg::FillMagics(const cltSolInfo& sol)
{
    const std::set<SkillId> learnable = FindLearnable(sol);
    if (!skill && !learnable.empty())
        skill = *learnable.begin();
    const SkillId wanted = skill; // adding the first one chooses it
    for (const SkillId one : learnable)
        if (const SkillRecord* const record = FindSkillRecord(one))
        {
            // The skill id goes along as the item's data, from which the end of this method and
            // OnMagicChosen read it back.
            magics->AddTextItem(record->name, one.value);
            if (one == wanted)
                magics->SetSelectedIndex(magics->GetCount() - 1);
        }
    const CDUIComboBoxItem* const shown = magics->GetSelectedItem();
    // If 30 is wanted but the books teach 10 and 20, the box still shows 10 from the first adding,
    // and skill becomes 10 to match it. With an empty list the wanted magic stays.
    skill = shown ? SkillId{ int32_t(shown->data) } : wanted; // no book may teach the wanted one
}

void CFMagicSkillUpDlg::OnMagicChosen()
{
    if (const CDUIComboBoxItem* const chosen = magics->GetSelectedItem())
        SelectMagic({ int32_t(chosen->data) });
}

// Both ways of choosing end here, from SetSol and from the combo box. A skill without a record
// gets an empty explanation, and the closing Action brings levels and costs in line with the new
// magic.
void CFMagicSkillUpDlg::SelectMagic(SkillId newSkill)
{
    constexpr int32_t kExplanation = 913;
    skill = newSkill;
    const SkillRecord* const record = FindSkillRecord(skill);
    SetSkillButtonIcon(picture, skill);
    text->SetText(
        record ? InterfaceText(kExplanation).With(u"skillname", record->name, u"skilldesc", GetSkillNameText(*record))
               : std::u16string());
    Action();
}

void CFMagicSkillUpDlg::Action()
{
    constexpr int32_t kHighest = 60, kMasterGrade = 4;
    if (!member.IsThere())
        return CloseDialog(); // what is chosen was for somebody else
    const cltSolInfo* const sol = FindMember(member.GetPlace());
    if (!sol || !skill)
        return;
    const int32_t grade = sol->GetGrade(), max = pclClient->GetSkillManager().GetMaxSkillLevel(skill, grade);
    // A magic that he has not learned gives a negative slot level, which counts as 0 here; Raise
    // uses that same sign to tell an unlearned magic.
    level = std::max(GetSkillSlotLevel(sol->GetRecord().skills, skill), 0);
    // A limit of zero or less from the skill manager means that none is set for this magic and
    // grade, so 60 applies.
    maxLevel = max > 0 ? max : kHighest;
    // From the fourth grade on, a level above the limit lifts the limit shown: level 65 with a
    // limit of 60 reads "Lv.65 / 65" rather than "Lv.65 / 60". Nothing can be raised in either
    // case.
    if (grade >= kMasterGrade)
        maxLevel = std::max(maxLevel, level);
    levelLine->SetText(Format(u"Lv.%d / %d", level, maxLevel));
    ReadLevels();
}

void CFMagicSkillUpDlg::ReadLevels()
{
    if (!FindMember(member.GetPlace()))
        return;
    // The box is held to what is left up to the limit: at level 55 of 60 it takes 5 at most. The
    // inner max keeps the bound at 0 when the level is already above the limit.
    levels = int32_t(LimitNumber(count, std::max(maxLevel - level, 0)));
    // The split starts from the present level, so the same number of levels can fall into other
    // bands, and cost something else, once the level has changed.
    bands = Stones::SplitLevelBands(level, levels);
    ShowCosts();
}

void CFMagicSkillUpDlg::ShowCosts()
{
    // The sums are kept in members as well as shown, because AskRaise decides from them whether
    // there is anything to ask and which wording fits.
    const Stones::Rows rows = pclClient->GetMagicStoneInfo().GetSkillUpRows(skill);
    stoneCount = Stones::SumMaterial(rows, Stones::kStone, bands);
    pieceCount = Stones::SumMaterial(rows, Stones::kPiece, bands);
    SetEditNumber(stones, stoneCount);
    SetEditNumber(pieces, pieceCount);
}

// --- Raising ---------------------------------------------------------------------------------------------------------

void CFMagicSkillUpDlg::AskRaise()
{
    constexpr int32_t kTitle = 4811, kForOne = 1213, kForBoth = 1214, kNotByStones = 3367;
    if (!FindMember(member.GetPlace()))
        return;
    // Must come before the test of the costs: without rows both counts are 0, and the player would
    // get no answer instead of the notice.
    if (pclClient->GetMagicStoneInfo().GetSkillUpRows(skill).empty())
        return Tell(NotifyText(kNotByStones));
    const CDUIComboBoxItem* const magic = magics->GetSelectedItem();
    if (!magic || stoneCount + pieceCount == 0)
        return;
    const std::u16string& stone = ItemName({ Stones::kStone });
    const std::u16string& piece = ItemName({ Stones::kPiece });
    // With one material the other count is 0, so the sum is the number wanted: 0 stones and 12
    // pieces ask for 12 pieces.
    const std::u16string question =
        stoneCount && pieceCount
            ? MessageBoxText(kForBoth).With(u"itemname1", stone, u"$itemnum1", stoneCount, u"itemname2", piece,
                  u"$itemnum2", pieceCount, u"magicname", magic->text.c_str(), u"$magiclevel", levels)
            : MessageBoxText(kForOne).With(u"itemname1", stoneCount ? stone : piece, u"$itemnum1",
                  stoneCount + pieceCount, u"magicname", magic->text.c_str(), u"$magiclevel", levels);
    // The answer comes later, so member, magic, level and number are copied now. Another choice in
    // the window meanwhile cannot change what the player agreed to.
    AskAbout(
        InterfaceText(kTitle), question,
        [who = member, what = skill, from = level, by = std::accumulate(bands.begin(), bands.end(), 0)]
        { Raise(who, what, from, by); },
        member);
    // The place is given for a screen of 1024 by 768 and scaled. Multiplying first keeps the
    // fraction until the end: a width of 1280 gives 109 * 1280 / 1024 = 136.
    if (auto* const box = pclClient->GetDialog<CFMsgBoxDlg>())
        box->SetPosition(109 * pclClient->GetScreenWidth() / 1024, 96 * pclClient->GetScreenHeight() / 768);
}

// Of the magics that are for masters he learns one, and from the fifth grade on.
static bool MayMasterLearn(const cltSolInfo& sol, SkillId skill)
{
    constexpr int32_t kTooLow = 2908, kHasOne = 2907, kGrade = 5;
    // A magic counts as one for masters if some book with the MasterMagic flag teaches it. An
    // empty skill slot ends the loop at once and gives false.
    const auto isForMasters = [](SkillId one)
    {
        for (int32_t slot = 1; one && slot < cltItemManagerCommon::kSlots; slot++)
            if (const cltItemInfo* const item = pclClient->GetItemManager().GetItemInfoAt(slot);
                item && item->HasFlag(cltItemInfo::MasterMagic) && item->GetClass() == ItemClass::Book &&
                item->GetTaughtSkill() == one)
                return true;
        return false;
    };
    if (!isForMasters(skill))
        return true;
    // The magic in question is left out, so a master may go on raising the one he already has.
    const bool hasOne = std::ranges::any_of(sol.GetRecord().skills,
        [&](const SolSkillSlot& slot) { return SkillId(slot.skill) != skill && isForMasters(slot.skill); });
    if (sol.GetGrade() >= kGrade && !hasOne)
        return true;
    // The grade is named first: a member below the fifth grade reads kTooLow even if he has such a
    // magic already.
    CFMagicSkillUpDlg::Tell(NotifyText(sol.GetGrade() < kGrade ? kTooLow : kHasOne));
    return false;
}

// Runs once the question is answered, when the member may have left or changed, so it looks him up
// again by place and goes by the copies it was given. The checks run from the magic itself over
// points and general rules to the required books.
void CFMagicSkillUpDlg::Raise(const PickedMember& who, SkillId skill, int32_t level, int32_t levels)
{
    constexpr int32_t kTooFewPoints = 2072;
    const int32_t place = who.GetPlace();
    const cltSolInfo* const sol = FindMember(place);
    if (!sol)
        return;
    const Stones& table = pclClient->GetMagicStoneInfo();
    cltServerResponseValue refusal;
    if (table.GetSkillUpKindValue(skill) == -1 && GetSkillSlotLevel(sol->GetRecord().skills, skill) < 0)
        return pclClient->ServerRtnValOperate({ .code = result::UnknownMagic }, place);
    if (sol->GetSkillPoints() < levels)
        return Tell(NotifyText(kTooFewPoints));
    // The own person needs no check here, since FindMember found the member through it.
    // CanRaiseMagic writes its reason into refusal, which is then shown.
    if (!FindOwnPerson()->CanRaiseMagic(kOwnSlot, place, skill, refusal))
        return pclClient->ServerRtnValOperate(refusal, place);
    // One required book that he cannot learn from is enough to stop the raise, without a notice.
    for (const StoneSkillEntry* const row : table.GetSkillUpRows(skill))
        if (row->required && !Stones::CanLearnFromItem(*sol, row->required))
            return;
    // The rule for masters, with its notice, is applied to place 0 alone; for other places the
    // left side is true and MayMasterLearn is not called.
    if (place != 0 || MayMasterLearn(*sol, skill))
        Send(SkillRaise{ .place = who, .skill = skill, .level = level & 0xFF, .levels = levels });
}
