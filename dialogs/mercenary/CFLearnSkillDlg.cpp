/*
 * Lets the player spread a rented mercenary's skill points anew over up to five skills. Action
 * notices that another squad member is selected and calls SelectSol, which empties the rows and
 * has FillRows offer what he knows and can learn. The rows share one list of skills, chosen keeps
 * the index that each row holds, and OnSkillChosen swaps rows so that no skill stands twice.
 * AskLearn has ReadSkills check the entries, locks the page during the question and sends the
 * request; OnLearnResult then shows the new state.
 */
#include "dialogs/mercenary/CFLearnSkillDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/mercenary/CFLeagueSolRentalDlg.h"
#include "game/battle/cltLeagueSolList.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/PickedMember.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <array>
#include <cstring>

const DialogLayout& CFLearnSkillDlg::Layout() const
{
    using D = CFLearnSkillDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7037, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(7038, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(7039, u"statictext_title"),
        Bind<&D::points>(7040, u"statictext_useskillbonus"),
        Unnamed<CDUIStatic>(7041, u"statictext_skillname"),
        Unnamed<CDUIStatic>(7042, u"statictext_skillpoint"),
        Bind<&D::keys>(7043, u"imagestatic_usekey_%d", From(1), kNoMouse),
        Bind<&D::icons>(7049, u"imagestatic_skillicon_%d", From(1)),
        Bind<&D::skills>(7055, u"combobox_skill_%d", From(1), Change<&D::OnSkillChosen>),
        Bind<&D::levels>(7061, u"statictext_curskilllevel_%d", From(1)),
        Bind<&D::wishes>(7073, u"editbox_skilllevel_%d", From(1), kDigits),
        Bind<&D::learn>(7079, u"button_learnskills", Click<&D::AskLearn>),
        Bind<&D::bagPlace>(7080, u"statictext_sollevel"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/LeagueSolRentalDlg/DLG_LearnSkill.ddf",
        .dialog = u"dialog_learnskill",
        .controls = controls,
        .actionMs = 100,
    };
    return layout;
}

void CFLearnSkillDlg::OnCreate()
{
    constexpr int32_t kDigitsOfLevel = 2;
    for (CDUIEditBox* const wish : wishes)
        wish->SetMaxLength(kDigitsOfLevel);
}

void CFLearnSkillDlg::SetBag(CFSolInven& newBag)
{
    constexpr int32_t below = 50;
    bag = &newBag;
    // The bag is placed relative to the office, so the office's own position is taken off. With
    // the page at y 131, the office at 81 and the label at 200, that is 131 - 81 + 200 + 50 = 300.
    bag->SetPosition(
        GetX() - GetParent()->GetX() + bagPlace->GetX(), GetY() - GetParent()->GetY() + bagPlace->GetY() + below);
}

void CFLearnSkillDlg::Action()
{
    const KZPannelManager& squad = pclClient->GetSquadSelection();
    bag->Action();
    // Only on a change of member, as SelectSol clears the rows: run at each call, it would wipe
    // the levels being typed.
    if (IsVisible() && squad.GetSelected() != member.GetPlace())
        SelectSol(squad.GetSelected());
}

void CFLearnSkillDlg::OnLearnResult(int32_t slot)
{
    constexpr int32_t kLearned = 1205;
    if (slot == member.GetPlace()) // else the player fills in what another one is to learn
        SelectSol(slot);
    if (slot > 0)
        Tell(NotifyText(kLearned), kLineWhite);
}

// An empty place counts as nobody, so callers need only test for null.
static const cltSolInfo* FindMember(int32_t place)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltSolInfo* const sol = self ? self->GetSol(place) : nullptr;
    return sol && sol->IsUsed() ? sol : nullptr;
}

// Points still free plus the levels already bought: 4 free and skills at 3 and 2 make 9.
// ReadSkills measures the whole new set against this sum, not against the free points alone.
int32_t SumSkillPoints(const cltSolInfo& sol)
{
    int32_t sum = sol.GetSkillPoints();
    for (const SolSkillSlot& slot : sol.GetRecord().skills)
        sum += slot.skill ? slot.level : 0;
    return sum;
}

void CFLearnSkillDlg::SelectSol(int32_t newPlace)
{
    constexpr int32_t kPoints = 1864;
    member = PickedMember::InSquad(newPlace);
    const cltSolInfo* const sol = FindMember(newPlace);
    const bool isRented = sol && IsRented(*sol) && sol->IsPeriodActive();
    learn->SetEnabled(isRented);
    // Filling the combo boxes may raise their change event. OnSkillChosen ignores it while this is
    // set, as chosen is not yet in step with the lists.
    filling = true;
    for (int32_t row = 0; row < kRows; row++)
    {
        skills[row]->RemoveAllItems();
        skills[row]->SetEnabled(isRented);
        wishes[row]->ClearText();
        wishes[row]->SetEnabled(isRented);
        levels[row]->ClearText();
        icons[row]->SetVisible(false);
        LightKey(row, false);
    }
    if (isRented && sol->GetKindInfo()->GetEtcFlag2()) // the server may have switched his kind off
        FillRows(*sol);
    filling = false;
    points->SetText(sol ? InterfaceText(kPoints).With(u"$skillbonus", SumSkillPoints(*sol)) : std::u16string());
}

// What his kind knows by nature, then what books teach him.
static std::vector<SkillId> FindLearnable(int32_t place, const cltSolInfo& sol, size_t max)
{
    std::vector<SkillId> found;
    const auto add = [&](SkillId skill)
    {
        // Empty skills, doubles and whatever goes beyond max are dropped here, so the order of the
        // calls decides what gets a place.
        if (skill && found.size() < max && std::ranges::find(found, skill) == found.end())
            found.push_back(skill);
    };
    add(pclClient->GetSkillManager().FindSkillIndexByMagic(sol.GetKindInfo()->GetMagic(0)));
    for (int32_t slot = 1; slot < cltItemManagerCommon::kSlots && found.size() < max; slot++)
        if (const cltItemInfo* const item = pclClient->GetItemManager().GetItemInfoAt(slot);
            item && CKZStoneUseManager::CanLearnFromItem(sol, item->GetUnique()) &&
            pclClient->GetItemManager().CheckUseCondition(item->GetUnique(), *FindOwnPerson(), place, nullptr, place))
            add(item->GetTaughtSkill());
    return found;
}

void CFLearnSkillDlg::FillRows(const cltSolInfo& sol)
{
    // Limited to kRows here, but skills that he knows are added below whatever the limit, so the
    // list can be longer than the rows.
    std::vector<SkillId> learnable = FindLearnable(member.GetPlace(), sol, kRows);
    // What he knows stands in the row of its place, which is also that of its key.
    SkillId shown[kRows];
    for (int32_t row = 0; row < kRows; row++)
        if (const SolSkillSlot& slot = sol.GetRecord().skills[row]; slot.skill && slot.level > 0)
        {
            shown[row] = slot.skill;
            if (std::ranges::find(learnable, SkillId(slot.skill)) == learnable.end())
                learnable.push_back(slot.skill);
        }
    // The rest fills free rows from the top. If he knows A in row 0 and B in row 3 and may learn C
    // and A, the list is C, A, B, the rows show A, C, none, B, none, and chosen becomes 1, 0, -1,
    // 2, -1.
    for (const SkillId skill : learnable)
        if (std::ranges::find(shown, skill) == std::end(shown))
            if (SkillId* const free = std::ranges::find(shown, SkillId()); free != std::end(shown))
                *free = skill;
    // The used rows get the same skills in the same order, so an index means the same skill in
    // each of them; the swap in OnSkillChosen rests on this.
    for (int32_t row = 0; row < kRows; row++)
    {
        const bool used = bool(shown[row]);
        skills[row]->SetEnabled(used);
        wishes[row]->SetEnabled(used);
        for (const SkillId skill : learnable)
            if (const SkillRecord* const record = used ? FindSkillRecord(skill) : nullptr)
                skills[row]->AddTextItem(record->name, skill.value);
        chosen[row] = used ? int32_t(std::ranges::find(learnable, shown[row]) - learnable.begin()) : -1;
        skills[row]->SetSelectedIndex(chosen[row]);
        if (used)
            ShowRow(row);
    }
}

void CFLearnSkillDlg::LightKey(int32_t row, bool on)
{
    constexpr int32_t width = 17, height = 17;
    // The lit and the unlit key lie side by side in the texture: lit is x 0 to 17, unlit 17 to 34.
    keys[row]->SetTextureRect({ on ? 0 : width, 0, on ? width : 2 * width, height });
}

static SkillId SkillOf(const CDUIComboBoxItem& choice) { return { int32_t(choice.data) }; }

void CFLearnSkillDlg::ShowRow(int32_t row)
{
    constexpr int32_t kLevel = 2745;
    const cltSolInfo* const sol = FindMember(member.GetPlace());
    const CDUIComboBoxItem* const skill = skills[row]->GetSelectedItem();
    if (!sol || !skill)
        return;
    const int32_t level = std::max(GetSkillSlotLevel(sol->GetRecord().skills, SkillOf(*skill)), 0);
    const int32_t max = pclClient->GetSkillManager().GetMaxSkillLevel(SkillOf(*skill), sol->GetGrade());
    SetSkillButtonIcon(icons[row], SkillOf(*skill));
    LightKey(row, true);
    levels[row]->SetText(InterfaceText(kLevel).With(u"$curskill", level, u"$maxskill", max));
    SetEditNumber(wishes[row], level);
}

// No two rows hold the same one.
void CFLearnSkillDlg::OnSkillChosen(int32_t row)
{
    const int32_t wanted = skills[row]->GetSelectedIndex();
    if (filling || wanted < 0 || wanted == chosen[row])
        return;
    const auto other = std::ranges::find(chosen, wanted);
    if (other != std::end(chosen))
    {
        const int32_t otherRow = int32_t(other - std::begin(chosen));
        *other = chosen[row];
        // The other row's entry in chosen is already changed, so a change event raised here finds
        // nothing to do. With chosen at 0, 1, 2, picking 2 in row 0 leaves 2, 1, 0.
        skills[otherRow]->SetSelectedIndex(chosen[row]);
        ShowRow(otherRow);
    }
    chosen[row] = wanted;
    ShowRow(row);
}

// --- Learning --------------------------------------------------------------------------------------------------------

void CFLearnSkillDlg::EnableAll(bool on)
{
    if (auto* const window = dynamic_cast<CFLeagueSolRentalDlg*>(GetParent()))
        window->EnableTabs(on);
    // Rows without a skill stay disabled even when the rest comes back.
    for (int32_t row = 0; row < kRows; row++)
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ skills[row], wishes[row] })
            control->SetEnabled(on && chosen[row] >= 0);
    learn->SetEnabled(on);
    bag->SetOptionFlag(DLG_OPTION_MSG_OFF, !on);
}

void CFLearnSkillDlg::AskLearn()
{
    constexpr int32_t kTitle = 899, kQuestion = 861, kTooPoor = 486, kRefused = 169;
    const cltSolInfo* const sol = FindMember(member.GetPlace());
    const int64_t price = sol ? pclClient->GetLeagueSolRental().GetLearnPrice(sol->GetKind()) : 0;
    SolSkillSlot slots[kRows];
    // The price is tested first: it is 0 when nobody stands there, and ReadSkills dereferences the
    // member without a test.
    if (price <= 0 || !ReadSkills(slots))
        return;
    MsgBoxInfo question;
    question.Set(this, InterfaceText(kTitle).Get(),
        MessageBoxText(kQuestion).With(u"gold", GroupedNumber(price).c_str()).c_str(), MsgBoxInfo::kYesNo, 0);
    question.IsAbout(member);
    EnableAll(false);
    // The answer may come after this function has returned, so member, price and skills are copied
    // into the handler. Both answers must call EnableAll(true), or the page stays locked.
    Ask(
        std::move(question),
        [this, who = member, price, skillsWanted = std::to_array(slots)]
        {
            EnableAll(true);
            SolSkillsRequest request{ .place = who };
            std::memcpy(request.skills, skillsWanted.data(), sizeof request.skills);
            // Money is compared at the answer, not at the question, since it may have changed
            // meanwhile; exactly the price is enough.
            if (FindOwnPerson()->GetMoney() >= price)
                return void(Send(request));
            pclClient->QueueEffectSound(kRefused);
            Tell(NotifyText(kTooPoor), kLineWhite);
        },
        [this] { EnableAll(true); });
}

// Packs the filled rows to the front of slots, so wishes of 3, 0 and 2 use slots 0 and 1. After a
// refusal slots may be partly written and is not to be used.
bool CFLearnSkillDlg::ReadSkills(SolSkillSlot (&slots)[kRows]) const
{
    constexpr int32_t kTooHigh = 1193, kOnlyOne = 779, kTooFewPoints = 217, kNothing = 1189, kSame = 1204;
    const cltSolInfo& sol = *FindMember(member.GetPlace());
    const cltSkillManager& all = pclClient->GetSkillManager();
    const auto refuse = [](int32_t notice)
    {
        Tell(NotifyText(notice));
        return false;
    };
    int32_t count = 0, total = 0, unique = 0;
    for (int32_t row = 0; row < kRows; row++)
    {
        const CDUIComboBoxItem* const skill = skills[row]->GetSelectedItem();
        const int32_t level = skill ? GetControlNumber(wishes[row]) : 0;
        if (level <= 0)
            continue;
        if (level > all.GetMaxSkillLevel(SkillOf(*skill), sol.GetGrade()))
            return refuse(kTooHigh);
        unique += all.IsUniqueSkill(SkillOf(*skill));
        if (unique > 1)
            return refuse(kOnlyOne);
        total += level;
        slots[count++] = { SkillOf(*skill), uint8_t(level), 1 };
    }
    // Spending everything is allowed: with a sum of 9, a total of 9 passes and 10 is refused.
    if (total == 0 || total > SumSkillPoints(sol))
        return refuse(total ? kTooFewPoints : kNothing);
    // Compared place by place, by skill and level alone; the third value of a slot plays no part.
    const bool same = std::ranges::equal(slots, sol.GetRecord().skills,
        [](const SolSkillSlot& a, const SolSkillSlot& b) { return a.skill == b.skill && a.level == b.level; });
    return !same || refuse(kSame);
}
