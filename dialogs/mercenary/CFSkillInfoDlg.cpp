/*
 * Shows a window with two tabs, the squad's magics and the player's crafts. Choosing a member
 * leads through FillMagics to the list of his magics and on to OnMagicChosen, which shows the
 * text, the icon and the battle switch. Switching a magic and changing the order are sent as
 * requests, while raising and the reset by stones open other dialogs. Action compares the squad
 * and the levels with what is shown and refills the lists when they differ, but leaves the magics
 * alone while their order is being changed.
 */
#include "dialogs/mercenary/CFSkillInfoDlg.h"

#include "core/Format.h"
#include "dialogs/mercenary/CFMagicSkillInitDlg.h"
#include "dialogs/mercenary/CFMagicSkillUpDlg.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "net/records/Mercenaries.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ListRefill.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <optional>

static constexpr Color kWhite = 0xFFFFFFFF, kMoved = 0xFF5EB5FF, kMayRise = 0xFFFFCA05;
static constexpr int32_t kResetItem = 56; // use kind
// Values of the rows, by column.
static constexpr int32_t kPlace = 1, kSkill = 2, kGroup = 2, kExp = 3, kLevel = 4;

// Needs a known kind without the CORPSSOL flag, and a member for whom IsSlot(1) is false.
// FillMagics enables the reset and raise buttons by it, and OpenStoneReset tests it again.
bool IsForStones(const cltSolInfo& member)
{
    const cltKindInfo* const kind = member.GetKindInfo();
    return kind && !kind->HasAtbFlag(KindFlag::CORPSSOL) && !member.IsSlot(1);
}

const DialogLayout& CFSkillInfoDlg::Layout() const
{
    using D = CFSkillInfoDlg;
    static constexpr ListColumn craftColumns[] = { { 90 }, { 70 }, { 1 } };
    static constexpr ListColumn squadColumns[] = { { 130 }, { 31 } };
    static constexpr ListColumn magicColumns[] = { { 25 }, { 185 }, { 50 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(3162, u"imagestatic_subback", kNoMouse),
        Unnamed<CDUIButton>(3144, u"button_makeskilltab", kHidden),
        Bind<&D::magicTab>(3145, u"button_magictab", Click<&D::OpenMagics>),
        Bind<&D::craftTab>(3146, u"button_lifeskilltab", Click<&D::OpenCrafts>),
        Unnamed<CDUIButton>(3147, u"button_makestart", kHidden),
        Bind<&D::reset>(3148, u"button_initskill", Click<&D::AskForReset>),
        Bind<&D::raise>(3149, u"button_runmagic", Click<&D::ToggleRaising>),
        Bind<&D::warp>(3150, u"button_warp", InterfaceText(6788), Click<&D::GoToMaster>),
        Bind<&D::crafts>(3151, u"listbox_makeselect", Columns(craftColumns), Change<&D::OnCraftChosen>),
        Bind<&D::squad>(3152, u"listbox_magicselect", Columns(squadColumns), Change<&D::OnMemberChosen>),
        Bind<&D::magics>(3153, u"listbox_skillselect", Columns(magicColumns), Change<&D::OnMagicChosen>),
        Bind<&D::text>(3139, u"editbox_skilldesc"),
        Bind<&D::icon>(3156, u"statictext_skillicon"),
        Unnamed<CDUIImageStatic>(3157, u"imagestatic_itemicon", kHidden),
        Unnamed<CDUIStatic>(3158, u"statictext_itemback", kHidden),
        Unnamed<CDUIListView>(3159, u"listview_craftitemicon", kHidden),
        Unnamed<CDUIStatic>(3160, u"statictext_count", kHidden),
        Unnamed<CDUIEditBox>(3161, u"editbox_count", kHidden),
        Unnamed<CDUIStatic>(3140, u"statictext_title", DT_LEFT),
        Bind<&D::squadHeading>(3143, u"statictext_mainmenu", DT_LEFT),
        Bind<&D::magicHeading>(3155, u"statictext_submenu", DT_LEFT),
        Unnamed<CDUIStatic>(3142, u"statictext_skilldesc", DT_LEFT),
        Bind<&D::use>(3138, u"checkbox_usebattle", DT_LEFT, Change<&D::OnUseChanged>),
        Unnamed<CDUIButton>(3176, u"button_help", kHidden),
        Bind<&D::orderBacks>(3169, u"imagestatic_skillchange%d", From(1), kNoMouse | kHidden),
        Bind<&D::orders>(3163, u"combobox_skillchange%d", From(1), kHidden, Change<&D::OnOrderChosen>),
        Bind<&D::order>(3175, u"button_skillchange", Click<&D::ToggleOrder>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SkillInfo/DLG_SkillInfo.ddf",
        .dialog = u"dialog_SkillInfo",
        .controls = controls,
        .actionMs = 600,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFSkillInfoDlg, CFSkillInfoDlg::kId, Made::BeforeNeeded);

void CFSkillInfoDlg::OnCreate()
{
    constexpr int32_t kTop = 135, kRowHeight = 23, kHeight = 141; // the boxes of the order lie over the rows
    for (CDUIListBox* const list : { squad, magics })
        list->SetItemHeight(kRowHeight);
    magics->SetLocationAndSize(magics->GetX(), magics->GetY(), magics->GetWidth(), kHeight);
    craftTab->SetVisible(FindOwnChar() != nullptr);
    // Puts the right edge on the middle of the screen: with a screen 1024 wide and a window of
    // 400, x is 512 - 400 = 112.
    SetPosition(ui::ScreenSize().width / 2 - GetWidth(), kTop); // the windows of stones open on its right
    ShowTab(kMagics);
}

void CFSkillInfoDlg::ShowTab(int32_t newTab)
{
    // Set before the lists are filled, because FillCrafts ends in OnCraftChosen, which returns
    // unless the tab is kCrafts.
    tab = newTab;
    const bool isMagic = tab == kMagics;
    SelectButton(std::array{ magicTab, craftTab }, isMagic ? 0 : 1);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ reset, raise, squad, magics, order })
        control->SetVisible(isMagic);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ crafts, warp })
        control->SetVisible(!isMagic);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ use, icon })
        control->SetVisible(false);
    text->ClearText();
    squadHeading->SetText(GetText_Interface(isMagic ? 611 : 3206));
    magicHeading->SetText(isMagic ? GetText_Interface(208) : u"");
    if (isMagic)
    {
        // Emptied first so that no old selection is left; FillSquad then selects the first line,
        // which agrees with FillMagics(0).
        squad->RemoveAllItems();
        FillSquad();
        FillMagics(0);
    }
    else
    {
        // Ends a change of order that was left open. Otherwise ordering would stay set and
        // RefreshTab would turn every refresh away.
        ShowOrder(false);
        FillCrafts();
    }
}

void CFSkillInfoDlg::RefreshTab(int32_t which, bool keep)
{
    // During a change of order nothing is refilled, since FillMagics would close the boxes and
    // drop what the player has moved.
    if (which != tab || ordering)
        return;
    // With keep, the crafts are left alone and the magics are refilled only if a level has
    // changed; without it the open tab is filled anew.
    if (tab == kCrafts && !keep)
        FillCrafts();
    if (tab == kMagics && (!keep || HaveLevelsChanged()))
        FillMagics(place);
}

void CFSkillInfoDlg::Action()
{
    if (tab == kMagics && LookAtSquad() != shownSquad)
    {
        FillSquad();
        // The refill may have changed which line is selected, so the magics follow the line that
        // is selected now.
        if (const CDUIListBoxItem* const line = squad->GetSelectedItem(); line && !ordering)
            FillMagics(int32_t(line->columns[kPlace].userValue));
    }
    RefreshTab(tab, true);
}

// --- The squad and its magics ----------------------------------------------------------------------------------------

CFSkillInfoDlg::Squad CFSkillInfoDlg::LookAtSquad()
{
    static_assert(std::tuple_size_v<Squad> == cltPersonInfo::kSquad);
    // A place that is not used keeps its default row, so a member's leaving shows as a difference
    // too.
    Squad rows;
    if (cltPersonInfoChild* const self = FindOwnPerson())
        for (int32_t i = 0; i < cltPersonInfo::kSquad; i++)
            if (const cltSolInfo& sol = *self->GetSol(i); sol.IsUsed())
                rows[size_t(i)] = { sol.GetSolId(), sol.GetKind(), sol.GetLevel() };
    return rows;
}

void CFSkillInfoDlg::FillSquad()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    shownSquad = LookAtSquad();
    // An optional, so that its end can be chosen: reset() finishes the refill before the selection
    // is looked at, which a plain local would do only at the closing brace.
    std::optional<ListRefill> refill(std::in_place, *squad, kPlace);
    for (int32_t i = 0; self && i < cltPersonInfo::kSquad; i++)
    {
        const cltSolInfo& sol = *self->GetSol(i);
        if (!sol.IsUsed())
            continue;
        CDUIListBoxItem line;
        line.SetColumnText(0, i == 0 ? self->GetName() : FindKindName(sol.GetKind()));
        // The value holds the squad place because unused places get no line: with places 0 and 2
        // in use, the second line stands for place 2.
        line.SetColumnTextAndValue(1, Format(u"%d", sol.GetLevel()), i);
        squad->AddItem(line);
    }
    refill.reset();
    if (!squad->GetSelectedItem())
        squad->SetSelectedIndex(0);
}

static cltSolInfo* FindMember(int32_t place)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    // Only the upper end is checked, so callers must pass a place of 0 or more. The result is null
    // without an own person.
    return self && place < cltPersonInfo::kSquad ? self->GetSol(place) : nullptr;
}

// SkillsOf applies the same bound of 1200 but does not ask for a level.
static bool IsKnown(const SolSkillSlot& slot) { return slot.skill && slot.skill.value < 1200 && slot.level > 0; }

void CFSkillInfoDlg::FillMagics(int32_t newPlace)
{
    static constexpr char16_t keys[] = u"QWERT";
    place = newPlace;
    // place says where to look and shownMember who is meant; the requests carry the latter.
    shownMember = PickedMember::InSquad(place);
    ShowOrder(false);
    const int32_t row = magics->GetSelectedIndex();
    magics->RemoveAllItems();
    const cltSolInfo* const sol = FindMember(place);
    const cltSkillManager& skills = pclClient->GetSkillManager();
    for (int32_t i = 0; sol && i < kSlots; i++)
    {
        const SolSkillSlot& slot = *sol->GetSkill(i);
        // Written for slots that get no line as well, since HaveLevelsChanged compares them all.
        levels[i] = IsKnown(slot) ? slot.level : 0;
        const int32_t max = levels[i] ? skills.GetMaxSkillLevel(slot.skill, sol->GetGrade()) : 0;
        const std::u16string name = skills.GetSkillName(slot.skill);
        if (max < 1 || name.empty())
            continue;
        CDUIListBoxItem line;
        // The key goes by the line and not by the slot: if the second slot is empty, the magic of
        // the third gets [W].
        line.SetColumnText(0, Format(u"[%c]", keys[magics->GetCount()]));
        // GetChoice reads the place and the skill back from the values of these two columns.
        line.SetColumnTextAndValue(kPlace, name, place);
        line.SetColumnTextAndValue(kSkill, Format(u"[%d/%d]", int32_t(slot.level), max), slot.skill.value);
        magics->AddItem(line);
    }
    // Keeps the old row within the new list: row 4 becomes 2 when three lines are left. The inner
    // max holds the upper bound at 0 for an empty list, as std::clamp needs bounds in order.
    magics->SetSelectedIndex(std::clamp(row, 0, std::max(magics->GetCount() - 1, 0)));
    const bool isForStones = sol && IsForStones(*sol);
    reset->SetEnabled(isForStones);
    raise->SetEnabled(isForStones);
    OnMagicChosen();
}

bool CFSkillInfoDlg::HaveLevelsChanged() const
{
    // Must judge a slot as FillMagics does, with 0 for an unknown one; any difference between the
    // two would refill the list on every Action.
    const cltSolInfo* const sol = FindMember(place);
    for (int32_t i = 0; sol && i < kSlots; i++)
        if (const SolSkillSlot& slot = *sol->GetSkill(i); levels[i] != (IsKnown(slot) ? slot.level : 0))
            return true;
    return false;
}

void CFSkillInfoDlg::SelectSquadRow(int32_t member)
{
    // member is a squad place, so FindRow has to look for the line that carries it.
    squad->SetSelectedIndex(FindRow(*squad, member, kPlace));
    if (const CDUIListBoxItem* const line = squad->GetSelectedItem())
        FillMagics(int32_t(line->columns[kPlace].userValue));
}

void CFSkillInfoDlg::OnMemberChosen()
{
    const CDUIListBoxItem* const line = squad->GetSelectedItem();
    if (!line)
        return;
    // Makes the new member's list start at its first line instead of the row chosen for the last
    // one.
    magics->ClearSelection();
    FillMagics(int32_t(line->columns[kPlace].userValue));
    auto* const raising = pclClient->GetDialog<CFMagicSkillUpDlg>();
    const cltSolInfo* const sol = FindMember(place);
    // An open raising dialog follows the chosen member, but closes if he is lent or not there, or
    // if FillMagics has just disabled the raise button for him.
    if (raising && (!raise->GetEnabled() || !sol || IsLent(*sol)))
        raising->CloseDialog();
    else if (raising)
        raising->SetSol(place, GetChoice().skill);
}

CFSkillInfoDlg::Choice CFSkillInfoDlg::GetChoice() const
{
    const CDUIListBoxItem* const line = magics->GetSelectedItem();
    // Without a selected line the choice has a null sol, which callers must test before using it.
    if (!line)
        return {};
    const int32_t member = int32_t(line->columns[kPlace].userValue);
    return { FindMember(member), member, { int32_t(line->columns[kSkill].userValue) } };
}

static int32_t FindSlot(const cltSolInfo& sol, SkillId skill) // -1 none
{
    const auto& slots = sol.GetRecord().skills;
    const auto found = std::ranges::find(slots, ShortSkillId(skill), &SolSkillSlot::skill);
    return found == std::end(slots) ? -1 : int32_t(found - std::begin(slots));
}

void CFSkillInfoDlg::OnMagicChosen()
{
    const Choice choice = GetChoice();
    // -1 also when the member no longer has the skill that the line names; then the switch is
    // hidden and the text stays empty.
    const int32_t slot = choice.sol ? FindSlot(*choice.sol, choice.skill) : -1;
    const SkillRecord* const skill = FindSkillRecord(choice.skill);
    text->ClearText();
    use->SetVisible(slot >= 0);
    icon->SetVisible(false);
    if (slot < 0 || !skill)
        return;
    use->SetChecked(choice.sol->GetSkill(slot)->useInBattle);
    SetSkillButtonIcon(icon, choice.skill);
    char16_t words[1024];
    if (FindOwnPerson()->MakeMagicDesc(choice.place, slot, words))
        text->SetText(words);
}

// --- In battle -------------------------------------------------------------------------------------------------------

void CFSkillInfoDlg::OnUseChanged()
{
    constexpr int32_t kAlwaysOn = 2010, kRefused = 3, kQuestion = 241, kOn = 242, kOff = 243;
    const Choice choice = GetChoice();
    const int32_t slot = choice.sol ? FindSlot(*choice.sol, choice.skill) : -1;
    const bool on = use->IsChecked();
    const bool isOn = slot >= 0 && choice.sol->GetSkill(slot)->useInBattle;
    // Goes on only if the box differs from the slot. A change raised by OnMagicChosen setting the
    // box would end here too, as it copies the slot's state.
    if (slot < 0 || on == isOn)
        return;
    // Holds the member and the skill by value, since the answer may come after another magic has
    // been chosen.
    const auto request = [who = shownMember, skill = choice.skill](bool value)
    { Send(OneSkillSwitch{ .place = who, .skill = skill, .on = value }); };
    // Magics of these kinds cannot be switched off: the box is ticked again with a notice, and if
    // the slot is not on yet, the request to turn it on goes out without a question.
    if (pclClient->GetSkillManager().IsSkillMagicKind3to5(choice.skill))
    {
        use->SetChecked(true);
        Tell(NotifyText(kAlwaysOn));
        pclClient->QueueEffectSound(kRefused);
        if (!isOn)
            request(true);
        return;
    }
    const SkillRecord* const skill = FindSkillRecord(choice.skill);
    MsgBoxInfo question;
    question.Set(this, GetText_MessageBox(kQuestion), MessageBoxText(on ? kOn : kOff).WithValues(skill->name).c_str(),
        MsgBoxInfo::kYesNo, 0);
    question.IsAbout(shownMember);
    // The first function sends the request; the second runs OnMagicChosen, which puts the box back
    // to the state of the slot.
    Ask(
        std::move(question), [=] { request(on); }, [this] { OnMagicChosen(); });
}

// --- Their order -----------------------------------------------------------------------------------------------------

void CFSkillInfoDlg::ToggleOrder()
{
    if (!ordering)
        return ShowOrder(true);
    // Must come before FillMagics, which calls ShowOrder(false) and so empties chosen and learned.
    SendOrder();
    FillMagics(place); // in the old order until the server has answered
}

// In the order of their slots, without gaps.
static std::array<SkillId, 5> SkillsOf(const cltSolInfo* sol)
{
    std::array<SkillId, 5> skills;
    size_t count = 0;
    // Slots with A, nothing and B give A, B and then default ids, for which ShowOrder hides the
    // boxes.
    for (int32_t i = 0; sol && i < int32_t(skills.size()); i++)
        if (const SkillId skill = sol->GetSkill(i)->skill; skill && skill.value < 1200)
            skills[count++] = skill;
    return skills;
}

void CFSkillInfoDlg::ShowOrder(bool on)
{
    constexpr int32_t kChange = 3063, kDone = 3064;
    ordering = false; // filling the boxes is no choice of the player's
    // When switched off, both arrays hold only default ids, so the loop below empties and hides
    // all the boxes.
    learned = chosen = SkillsOf(on ? FindMember(place) : nullptr);
    for (int32_t i = 0; i < kSlots; i++)
    {
        CDUIComboBox& box = *orders[i];
        box.RemoveAllItems();
        box.SetAllTextColors(kWhite);
        box.SetVisible(bool(learned[i]));
        orderBacks[i]->SetVisible(bool(learned[i]));
        // Every box offers the same magics in learned order, so the entry at index i is the one
        // that box i starts with.
        for (const SkillId skill : learned)
            if (const SkillRecord* const record = FindSkillRecord(skill))
                box.AddTextItem(record->name, skill.value);
        box.SetSelectedIndex(i);
    }
    ordering = on;
    order->SetText(GetText_Interface(on ? kDone : kChange));
}

void CFSkillInfoDlg::OnOrderChosen(int32_t position)
{
    const CDUIComboBoxItem* const wanted = orders[position]->GetSelectedItem();
    if (!ordering || !wanted || wanted->data == chosen[position].value)
        return;
    // chosen is always a rearrangement of learned, so the wanted magic sits at another position
    // and a swap keeps each magic there once. With A, B, C and C wanted in the first box, the
    // result is C, B, A.
    const auto other = int32_t(std::ranges::find(chosen, SkillId{ int32_t(wanted->data) }) - std::begin(chosen));
    if (other == kSlots)
        return;
    std::swap(chosen[position], chosen[other]);
    // The entries of a box lie in learned order, so the index is searched there. chosen is swapped
    // beforehand, so if this raises a change event, the box already agrees with chosen and the
    // handler returns.
    orders[other]->SetSelectedIndex(int32_t(std::ranges::find(learned, chosen[other]) - std::begin(learned)));
    for (const int32_t moved : { position, other })
        orders[moved]->SetAllTextColors(chosen[moved] == learned[moved] ? kWhite : kMoved);
    // The list shows the new order at once, though nothing is sent until SendOrder.
    if (CDUIListBoxItem* const one = magics->GetItem(position), * const two = magics->GetItem(other); one && two)
    {
        std::swap(*one, *two);
        std::swap(one->columns[0], two->columns[0]); // the keys stay
    }
}

void CFSkillInfoDlg::SendOrder()
{
    if (chosen == learned || !shownMember.IsThere())
        return;
    if (SkillsOf(FindMember(shownMember.GetPlace())) != learned)
        return; // what he has learned meanwhile would be lost
    SkillOrder request{ .place = shownMember };
    std::ranges::copy(chosen, request.skills);
    Send(request);
}

// --- Taking points back, and raising ---------------------------------------------------------------------------------

static bool HasResetItem()
{
    int16_t unique, position;
    cltPersonInfoChild* const self = FindOwnPerson();
    return self && self->FindCarriedItemOfKind(kOwnSlot, kResetItem, unique, position);
}

// Turns away lent members, kinds flagged CORPSSOL and lightning magic, then picks the way. With a
// reset item carried it asks and sends the request; without one it asks whether to go on by
// stones, provided the stone's item info is found. With neither, nothing happens.
void CFSkillInfoDlg::AskForReset()
{
    constexpr int32_t kTitle = 1089, kByItem = 599, kByStones = 1246, kNotHis = 3178, kNeverReset = 3110, kNoItem = 694;
    const Choice choice = GetChoice();
    const SkillRecord* const skill = FindSkillRecord(choice.skill);
    if (!choice.sol || !skill)
        return;
    if (IsLent(*choice.sol))
        return Tell(NotifyText(kNotHis));
    if (choice.sol->GetKindInfo()->HasAtbFlag(KindFlag::CORPSSOL))
        return;
    if (skill->GetMagic() == kLightningMagic)
        return Tell(NotifyText(kNeverReset));
    const cltItemInfo* const stone = FindItemInfo({ pclClient->GetMagicStoneInfo().GetInitItem() });
    // Copied so that the answer concerns the member asked about, even if another one is shown by
    // then.
    const PickedMember member = shownMember;
    if (HasResetItem())
        AskAbout(
            InterfaceText(kTitle), MessageBoxText(kByItem).WithValues(FindOwnPerson()->GetSolName(choice.place)),
            [member, skill = choice.skill]
            {
                // Looked for once more, since the item may have gone while the question was open.
                if (HasResetItem())
                    Send(SkillReset{ .place = member, .skill = skill });
                else
                    Tell(NotifyText(kNoItem));
            },
            member);
    else if (stone)
        AskAbout(
            InterfaceText(kTitle), MessageBoxText(kByStones).With(u"Itemname", stone->GetName()),
            [member, skill = choice.skill] { OpenStoneReset(member.GetPlace(), skill); }, member);
}

void CFSkillInfoDlg::OpenStoneReset(int32_t member, SkillId skill)
{
    constexpr int32_t kNotForHim = 3650;
    // Looked up and tested anew, because this runs after a question during which the squad may
    // have changed.
    const cltSolInfo* const sol = FindMember(member);
    if (!sol || !sol->IsUsed())
        return;
    if (!IsForStones(*sol))
        return Tell(NotifyText(kNotForHim));
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFMagicSkillInitDlg>())
    {
        dialog->SetSkill(member, skill);
        dialog->Show();
    }
}

void CFSkillInfoDlg::ToggleRaising()
{
    constexpr int32_t kNotHis = 3178;
    const cltSolInfo* const sol = FindMember(place);
    // Comes first, so an open raising dialog can be closed whoever is chosen.
    if (pclClient->GetDialog<CFMagicSkillUpDlg>())
        pclClient->CloseDialog(CFMagicSkillUpDlg::kId);
    else if (sol && IsLent(*sol))
        Tell(NotifyText(kNotHis));
    else if (auto* const dialog = pclClient->GetOrOpenDialog<CFMagicSkillUpDlg>())
        dialog->SetSol(place, {});
}

// --- Crafts ----------------------------------------------------------------------------------------------------------

static int64_t NextExp(int32_t group, int32_t level) { return GetLifeArtExp(group, level + 1); }

void CFSkillInfoDlg::FillCrafts()
{
    constexpr int32_t kHighest = 100;
    const cltPersonInfoChild* const self = FindOwnPerson();
    std::optional<ListRefill> refill(std::in_place, *crafts, kGroup);
    int32_t groups[] = { 1, 2, 3, 4, 5 };
    // Highest level first, and stable, so equal levels keep the order of their groups: levels 3,
    // 7, 3, 0, 7 give the groups 2, 5, 1, 3, 4.
    if (self)
        std::ranges::stable_sort(
            groups, std::greater(), [&](int32_t group) { return self->GetLifeSkill(group)->level; });
    for (const int32_t group : groups)
    {
        // Without an own person the name is null for each group, so the list stays empty and self
        // is not used below.
        const char16_t* const name = self ? cltSkillManager::GetMakeSkillGroupName(group) : nullptr;
        if (!name)
            continue;
        const SkillLevel& skill = *self->GetLifeSkill(group);
        CDUIListBoxItem line;
        line.SetColumnText(0, name);
        line.SetColumnText(1, Format(u"[%d/%d]", int32_t(skill.level), kHighest));
        line.SetUserValue(kGroup, group);
        line.SetUserValue(kExp, skill.exp);
        line.SetUserValue(kLevel, skill.level);
        // True from level 1 to 99 once the experience reaches what the next level needs; crafts at
        // level 0 or 100 stay white.
        const bool isRipe = skill.level > 0 && skill.level < kHighest && skill.exp >= NextExp(group, skill.level);
        line.SetColor(isRipe ? kMayRise : kWhite);
        crafts->AddItem(line);
    }
    refill.reset();
    if (!crafts->GetSelectedItem())
        crafts->SetSelectedIndex(0);
    OnCraftChosen();
}

void CFSkillInfoDlg::OnCraftChosen()
{
    constexpr int32_t kLetterText = 1;
    const CDUIListBoxItem* const line = crafts->GetSelectedItem();
    if (tab != kCrafts || !line)
        return;
    const int32_t group = int32_t(line->columns[kGroup].userValue), level = int32_t(line->columns[kLevel].userValue);
    const cltKindInfoSet& kinds = pclClient->GetKindInfoSet();
    char16_t exp[64], next[64], masters[24] = {}, words[512];
    FormatGroupedNumber(line->columns[kExp].userValue, exp, std::size(exp));
    FormatGroupedNumber(NextExp(group, level), next, std::size(next));
    text->ClearText();
    // Set before the names are built, so GoToMaster has its target even when the method returns
    // without a text.
    master = kinds.FindCraftGroupMaster(group, uint8_t(level));
    if (!kinds.BuildMakerNames2(group, uint8_t(level), masters))
        return;
    FormatNamedText(words, GetText_Letter(kLetterText), u"skillname", line->columns[0].text.c_str(), u"curexp", exp,
        u"maxexp", next, u"heroname", masters);
    text->SetText(words);
}

void CFSkillInfoDlg::GoToMaster()
{
    const cltKindInfo* const kind = FindKindInfo(master);
    cltCharClient* const self = FindOwnChar();
    int32_t map, x, y;
    // FindNPCLocation is tested last and fills map, x and y, so they are used only after it has
    // succeeded. A master whose kind has the MOVE flag is not walked to.
    if (self && kind && !kind->HasAtbFlag(KindFlag::MOVE) &&
        pclClient->GetNPCManager().FindNPCLocation(master, map, x, y))
        self->MoveToNear(map, x, y);
}
