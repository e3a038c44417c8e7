/*
 * Shows one squad member or the trainee: worn items, figure, values, and a column of portraits to
 * switch between members. Nearly everything depends on the field member, which SelectMember sets
 * before it redraws the parts. Action compares a fresh LookAt snapshot with known and calls
 * SelectMember again on a difference; otherwise it redraws just the gauges and values. The
 * portrait column comes from ListColumn, and clicks and drops translate their position through
 * that same list. The options panel is separate: it edits the hero's visibility bits and sends
 * them on commit.
 */
#include "dialogs/mercenary/CFSolEquipInven.h"

#include "core/WindowIds.h"
#include "dialogs/item/CFRepositoryDlg.h"
#include "dialogs/item/CFSolEquipItemPopupDlg.h"
#include "dialogs/mercenary/CFHeroSpecializationDlg.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/mercenary/CFSolSkinSetDlg.h"
#include "dialogs/mercenary/SolTexts.h"
#include "dialogs/mercenary/WornPlaces.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/TextRefill.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// Portraits take 4918 to 4926, one per member. Gauges take two ids each, life then mana: row 3 has
// 4963 and 4964. OnEvent and TakeDrop subtract kPortraitId to get the row back, so the portrait
// ids must stay consecutive.
static constexpr int32_t kPortraitId = 4918, kGaugeId = 4957;

static constexpr const char16_t* kShownNames[] = { u"Helmet", u"Dress", u"Decoration", u"Weapon", u"Cap", u"Equip",
    u"Ride" }; // in the order of their bits
// Box i stands for bit 0x4 << i: Helmet is 0x4 and Equip, at i = 5, is 0x80, the same bit as
// kShowEquip. Reordering the names would change what is sent.
static constexpr uint32_t kFirstShown = 0x4, kShowEquip = 0x80;

const DialogLayout& CFSolEquipInven::Layout() const
{
    using D = CFSolEquipInven;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(4901, u"imagestatic_entirebg", kNoMouse),
        Unnamed<CDUIImageStatic>(4901, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(4882, u"imagestatic_deck", kNoMouse),
        Bind<&D::title>(4843, u"statictext_title", kLineCentre),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
        Bind<&D::figure>(4903, u"colorstatic_modelbg"),
        Unnamed<CDUIImageStatic>(4909, u"imagestatic_battleinfo", kNoMouse),
        Unnamed<CDUIImageStatic>(4910, u"imagestatic_etcinfo", kNoMouse),
        Unnamed<CDUIImageStatic>(4911, u"imagestatic_magicinfo", kNoMouse),
        Bind<&D::specializationBack>(4912, u"imagestatic_herospecialization", kNoMouse),
        Bind<&D::skinBack>(4913, u"imagestatic_solskin", kNoMouse),
        Bind<&D::tabs>(4904, u"button_%sinfo", Each{ kMemberTabNames }, Click<&D::ShowTab>),
        Bind<&D::specialization>(
            4907, u"button_herospecialization", InterfaceText(5110), Click<&D::OpenSpecialization>),
        Bind<&D::skin>(4908, u"button_solskin", InterfaceText(6342), Click<&D::OpenSkins>),
        Bind<&D::dismiss>(4914, u"button_fire", Click<&D::OpenDismissal>),
        Bind<&D::grade>(4915, u"button_grade", Click<&D::OpenGrade>),
        Bind<&D::rental>(4916, u"button_solrentaltimeextension", kHidden, Click<&D::AskForRental>),
        Bind<&D::mileage>(4917, u"button_atmileage", Click<&D::OpenMileage>),
        Bind<&D::selection>(4976, u"imagestatic_solSelect", kNoMouse | kHidden),
        Bind<&D::frames>(4928, u"imagestatic_sol%d", From(1), kNoMouse),
        Bind<&D::lifeBacks>(4938, u"imagestatic_hp%d", From(1), kNoMouse),
        Bind<&D::manaBacks>(4947, u"imagestatic_mp%d", From(1), kNoMouse),
        Unnamed<CDUIImageStatic>(4860, u"imagestatic_%s", Each{ kWornPlaceNames }, kNoMouse),
        Bind<&D::places>(4844, u"listview_%s", Each{ kWornPlaceNames }),
        Bind<&D::disabledPlaces>(4876, u"imagestatic_disable%s", Each{ kDisabledPlaceNames }, kNoMouse | kHidden),
        Unnamed<CDUIImageStatic>(4977, u"imagestatic_explain", kNoMouse),
        Bind<&D::values>(4978, u"editbox_explain"),
        Bind<&D::options>(4979, u"button_Dropdown", InterfaceText(5854), Click<&D::ToggleOptions>),
        Bind<&D::strip>(4980, u"button_equipoff", InterfaceText(5656), Click<&D::TakeAllOff>),
        Bind<&D::rename>(4981, u"button_changeHeroName", InterfaceText(786), Click<&D::Rename>),
        Bind<&D::optionsBack>(4990, u"imagestatic_OptionBack", kNoMouse),
        Bind<&D::commit>(4982, u"button_Commit", Click<&D::SendOptions>),
        Bind<&D::shown>(4983, u"checkbox_Show%s", Each{ kShownNames }),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SolEquipInven/DLG_SolEquipInven.ddf",
        .dialog = u"dialog_SolEquipInven",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 50,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFSolEquipInven, CFSolEquipInven::kId);

// A member without kind info counts as none, so callers may use GetKindInfo() on the result
// without a test.
static cltSolInfo* FindMember(int32_t place)
{
    cltSolInfo* const sol = FindMemberOrTrainee(place);
    return sol && sol->GetKindInfo() ? sol : nullptr;
}

// Until the player has chosen, all of the hero is shown.
static uint32_t ShownParts()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    return self && self->GetShowFlags() ? self->GetShowFlags() : kShowChosen | kShowAll;
}

static const char16_t* NameOf(int32_t place, const cltSolInfo& sol)
{
    // Squad names come from the own person by place. The trainee has his own name, or that of his
    // kind when it is empty.
    if (place != CFSolEquipInven::kTrainee)
        return FindOwnPerson()->GetSolName(place);
    return *sol.GetName() ? sol.GetName() : FindKindName(sol.GetKind());
}

static void TellNotNow()
{
    constexpr int32_t inBattle = 121;
    CDialogInterface::Tell(NotifyText(inBattle));
}

static bool IsInBattle()
{
    const cltCharClient* const self = FindOwnChar();
    return self && self->IsInBattle();
}

// --- Opening ---------------------------------------------------------------------------------------------------------

// The portraits and gauges stand in the frames that the layout has.
static CDUIImageStatic* AddInside(
    CDUIDialog& dialog, const CDUIImageStatic& frame, int32_t id, Rect place, const char16_t* picture)
{
    // The rectangle is relative to the frame, while the control needs dialog coordinates, so the
    // frame's corner is added.
    ControlTemplate values;
    values.id = id;
    values.x = frame.GetX() + place.left;
    values.y = frame.GetY() + place.top;
    values.width = place.Width();
    values.height = place.Height();
    if (picture)
        values.texture = picture;
    return dialog.AddImageStatic(values);
}

void CFSolEquipInven::OnCreate()
{
    for (int32_t i = 0; i < kMembers; i++)
    {
        // In a frame 50 wide and 60 high the portrait is 40 by 49, the life gauge fills rows 50 to
        // 55 and the mana gauge rows 55 to 60, both 44 wide at most.
        constexpr const char16_t* gauge = u"DUI/Image/image_36x3_character_slot_gage_000.tga";
        const CDUIImageStatic& frame = *frames[size_t(i)];
        const int32_t width = frame.GetWidth(), height = frame.GetHeight();
        gaugeWidth = std::max(width - 6, 0);
        portraits.push_back(AddInside(*this, frame, kPortraitId + i, { 5, 3, width - 5, height - 8 }, nullptr));
        lifes.push_back(
            AddInside(*this, frame, kGaugeId + 2 * i, { 3, height - 10, 3 + gaugeWidth, height - 5 }, gauge));
        manas.push_back(
            AddInside(*this, frame, kGaugeId + 2 * i + 1, { 3, height - 5, 3 + gaugeWidth, height }, gauge));
    }
    for (int32_t i = 0; i < kTabs; i++)
        tabs[size_t(i)]->SetCaptionText(InterfaceText(kMemberTabTexts[i]).Get());
    values->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    slots.Attach(cltItemSlotController::kEquipment, places, 0, kPlaces);
    itemMenu = CreateChild<CFSolEquipItemPopupDlg>();
    ShowOptions(false);

    pclClient->CloseDialog(CFRepositoryDlg::kId); // it has the same place
    const Size screen = ui::ScreenSize();
    const auto* const bag = pclClient->GetDialog<CFSolInvenAllDlg>();
    // The right edge goes to the bag's left side or the middle of the screen, whichever is further
    // left. On a screen 1024 wide with the bag at 450, a window 400 wide starts at 50; the outer
    // max keeps it from starting left of the screen.
    const int32_t right = bag ? std::min(bag->GetX(), screen.width / 2) : screen.width / 2;
    SetPosition(std::max(0, right - GetWidth()), bag ? bag->GetY() : (screen.height - GetHeight()) / 2);
    // Comes last, because it fills the portraits, gauges and slots made above.
    Refresh();
}

void CFSolEquipInven::Show()
{
    SetVisible(true);
    Refresh();
}

void CFSolEquipInven::Hide()
{
    // A drag that began in this window must not outlive it on the screen; drags from other dialogs
    // go on.
    cltDUIManager& dialogs = pclClient->GetDUIManager();
    if (dialogs.IsDragActive() && dialogs.GetDragSourceDialogId() == kId)
        dialogs.CancelDrag();
    SetVisible(false);
}

void CFSolEquipInven::OnDestroy()
{
    view.Clear();
    // These three dialogs work on the member shown here, so they close with the window.
    pclClient->CloseDialog(CFHeroSpecializationDlg::kId);
    pclClient->CloseDialog(CFSolSkinSetDlg::kId);
    pclClient->CloseDialog(CFSolChangeNameDlg::kId);
}

void CFSolEquipInven::Refresh()
{
    // The trainee is not part of the squad selection, so he is kept as long as he exists; without
    // this test every refresh would jump to the selected squad member.
    const bool staysWithTrainee = member == kTrainee && FindMember(kTrainee);
    SelectMember(staysWithTrainee ? int32_t(kTrainee) : pclClient->GetSquadSelection().GetSelected());
}

// What he wears changes how he looks and fights.
void CFSolEquipInven::Action()
{
    // SelectMember rebuilds the model and the buttons, so it runs just when the snapshot differs.
    // Life and mana are not in the snapshot; they change often and are covered by the lighter last
    // branch.
    slots.Refresh();
    if (!FindMember(member))
        Refresh(); // he has left
    else if (LookAt(member) != known)
        SelectMember(member);
    else
    {
        ShowColumn();
        ShowValues(); // he is wounded, healed, strengthened, or has learned something
    }
}

CFSolEquipInven::Seen CFSolEquipInven::LookAt(int32_t place)
{
    const cltSolInfo* const sol = FindMember(place);
    if (!sol)
        return {};
    // The name is copied into the snapshot, so a later comparison sees a changed text and not just
    // a changed pointer. Empty places keep the pair 0, 0.
    Seen now{ .kind = sol->GetKind(), .level = sol->GetLevel(), .exp = sol->GetExp(), .name = NameOf(place, *sol) };
    const cltPItemInfo* const items = sol->GetItemInfo();
    for (int32_t slot = 0; items && slot < kPlaces; slot++)
        if (const cltItem* const thing = items->GetRecord(slot))
            now.worn[size_t(slot)] = { thing->unique, thing->grade };
    for (size_t i = 0; i < now.skills.size(); i++)
        now.skills[i] = { sol->GetRecord().skills[i].skill, sol->GetRecord().skills[i].level };
    return now;
}

// --- The member ------------------------------------------------------------------------------------------------------

void CFSolEquipInven::SelectMember(int32_t place)
{
    // An empty place leaves the window and member untouched.
    const cltSolInfo* const sol = FindMember(place);
    if (!sol)
        return;
    // Set before the calls below, since they read member. A previewed skin belongs to the former
    // member and is dropped on a switch, but survives a redraw of the same one.
    if (std::exchange(member, place) != place)
        previewed = 0;
    // An open skin window follows the switch; for the hero it gets null, as skins are offered to
    // mercenaries alone.
    if (auto* const clothes = pclClient->GetDialog<CFSolSkinSetDlg>())
        clothes->SetTarget(sol->GetKindInfo()->HasAtbFlag(KindFlag::USERCHAR) ? nullptr : sol, place);
    if (!sol->GetKindInfo()->HasAtbFlag(KindFlag::USERCHAR))
        pclClient->CloseDialog(CFHeroSpecializationDlg::kId);
    title->SetText(NameOf(place, *sol));
    slots.SetPage(place);
    ShowButtons(*sol);
    options->SetVisible(place == 0);
    if (place != 0)
        ShowOptions(false);
    ShowColumn();
    UpdateModel();
    ShowTab(tab);

    constexpr int32_t armourPlace = 3, robe = 3;
    // Taken on every selection, or Action would find a difference each time and select again.
    known = LookAt(place);
    const cltPItemInfo* const items = sol->GetItemInfo();
    // An item in place 0 with the TwoHanded flag marks the first disabled place; armour in place 3
    // whose ValueB is 3 marks the second.
    disabledPlaces[0]->SetVisible(
        items && pclClient->GetItemManager().HasItemInfoFlag2(items->GetRecord(0)->unique, UseFlag::TwoHanded));
    const cltItemInfo* const armour = items ? FindItemInfo(*items->GetRecord(armourPlace)) : nullptr;
    disabledPlaces[1]->SetVisible(armour && armour->GetClassValue(cltItemInfo::ValueB) == robe);
}

void CFSolEquipInven::ShowButtons(const cltSolInfo& sol)
{
    const bool isHero = sol.GetKindInfo()->HasAtbFlag(KindFlag::USERCHAR);
    const bool isInSquad = member != kTrainee;
    for (CDUIButton* const button : { dismiss, grade, skin, rename })
        button->SetVisible(!isHero && isInSquad);
    // Grade 5 still hides the specialization button; grade 6 shows it.
    constexpr int32_t lastPlainGrade = 5;
    mileage->SetVisible(isHero);
    specialization->SetVisible(isHero && sol.GetKindInfo()->GetGradeInfo().grade > lastPlainGrade);
    // The backgrounds copy the state of their buttons, so they must come after them.
    skinBack->SetVisible(skin->GetVisible());
    specializationBack->SetVisible(specialization->GetVisible());
    rental->SetVisible(!isHero && isInSquad && IsRented(sol));
    strip->SetVisible(isInSquad);
}

void CFSolEquipInven::ShowColumn()
{
    const std::vector<int32_t> column = ListColumn();
    for (int32_t i = 0; i < kMembers; i++)
    {
        // Rows beyond the list and places without a member are hidden whole, frame and gauges
        // together.
        cltSolInfo* const sol = size_t(i) < column.size() ? FindMember(column[size_t(i)]) : nullptr;
        const size_t at = size_t(i);
        for (CDUIImageStatic* const part :
            { frames[at], lifeBacks[at], manaBacks[at], portraits[at], lifes[at], manas[at] })
            part->SetVisible(sol != nullptr);
        if (!sol)
            continue;
        SetCharPortrait(portraits[at], sol->GetKind(), sol->GetLife() > 0 && sol->IsPeriodActive());
        cltParametaBox box;
        box.Set(sol);
        box.Action();
        const auto fill = [&](CDUIImageStatic& gauge, int64_t now, int64_t max)
        {
            // With gaugeWidth 40 and 50 of 200 life the bar is 10 wide. Negative values count as
            // 0, a maximum of 0 as 1, and a value above the maximum fills the bar without leaving
            // the frame. 64 bits keep the product from overflowing.
            const int64_t width = gaugeWidth * std::max<int64_t>(now, 0) / std::max<int64_t>(max, 1);
            gauge.SetLocationAndSize(
                gauge.GetX(), gauge.GetY(), int32_t(std::min<int64_t>(width, gaugeWidth)), gauge.GetHeight());
        };
        fill(*lifes[at], sol->GetLife(), box.maxLife);
        fill(*manas[at], sol->GetMana(), box.maxMana);
    }
    constexpr int32_t wider = 4;
    const auto chosen = std::ranges::find(column, member);
    selection->SetVisible(chosen != column.end());
    if (chosen == column.end())
        return;
    // The selection picture takes the place of the chosen frame, starting 4 further left. The loop
    // above shows the frame again on the next call, so an earlier choice needs no undoing.
    CDUIImageStatic& frame = *frames[size_t(chosen - column.begin())];
    selection->SetLocation(frame.GetX() - wider, frame.GetY());
    frame.SetVisible(false);
}

// On a battlefield only those who fight, without gaps.
std::vector<int32_t> CFSolEquipInven::ListColumn() const
{
    if (member == kTrainee)
        return { kTrainee };
    // Off the battlefield row and squad place are equal. On it they can differ: fighters at team
    // places 0 and 2 with squad slots 0 and 4 give { 0, 4 }, so row 1 means member 4. Go through
    // this list to turn a row into a member.
    std::vector<int32_t> places;
    for (int32_t i = 0; i < kMembers; i++)
        if (!pclClient->IsInBattleField())
            places.push_back(i);
        else if (const cltBFCharClient* const fighter = FieldFighters().GetTeamChar(i))
            places.push_back(fighter->GetSquadSlot());
    return places;
}

void CFSolEquipInven::UpdateModel()
{
    const cltSolInfo* const sol = FindMember(member);
    const cltCharClient* const self = FindOwnChar();
    cltCharAppearance look;
    // The trainee is dressed from his own items; a squad member's look comes from the own
    // character. If neither can be had, the old figure stays.
    if (sol && member == kTrainee)
        sol->GetItemInfo()->Dress(look, sol->GetKind());
    else if (!sol || !self || !self->GetSolAppearance(look, member))
        return;
    const uint32_t seen = member == 0 ? ShownParts() : uint32_t(kShowAll);
    // A preview goes before the skin he has, and without either his own kind is shown.
    const int32_t dress = previewed ? previewed : sol->GetSkin();
    view.Show(*figure, dress ? dress : sol->GetKind(), &look, seen);
}

void CFSolEquipInven::PreviewSkin(int32_t newSkin)
{
    // The same skin again does not rebuild the model.
    if (std::exchange(previewed, newSkin) != newSkin)
        UpdateModel();
}

void CFSolEquipInven::ShowTab(int32_t newTab)
{
    tab = newTab;
    ChooseTab(tabs, tab);
    ShowValues();
}

void CFSolEquipInven::ShowValues()
{
    cltSolInfo* const sol = FindMember(member);
    if (!sol)
        return;
    const std::u16string text = tab == 0   ? MakeBattleText(*sol, member == 0)
                                : tab == 1 ? MakeGeneralText(*sol, NameOf(member, *sol))
                                           : MakeSkillText(*sol);
    // Action comes here repeatedly, so an unchanged text leaves the box alone.
    if (std::exchange(shownValues, text) == text)
        return;
    // New values for the same member and tab refill the box; another member or tab sets the text
    // afresh.
    const std::pair whose(member, tab);
    if (std::exchange(shownFor, whose) == whose)
        RefillText(*values, text);
    else
        SetTaggedText(*values, text);
}

// --- Clicks ----------------------------------------------------------------------------------------------------------

bool CFSolEquipInven::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    if (event == EVENT_DUI_LISTVIEW_LBUTTONDOWN || event == EVENT_DUI_LISTVIEW_RBUTTONDOWN ||
        event == EVENT_DUI_IMAGESTATIC_LBUTTONUP)
        itemMenu->SetVisible(false); // it was for another thing
    // Ids outside the nine portraits fall through to the base class.
    const int32_t place = controlId - kPortraitId;
    if (event == EVENT_DUI_IMAGESTATIC_LBUTTONUP && place >= 0 && place < kMembers)
    {
        const std::vector<int32_t> column = ListColumn();
        // With the trainee shown the click is used up but switches nobody.
        if (size_t(place) >= column.size() || member == kTrainee)
            return true;
        // The window changes first, then the squad selection follows, so a later Refresh finds the
        // same member.
        SelectMember(column[size_t(place)]);
        return pclClient->GetSquadSelection().Select(uint8_t(column[size_t(place)]));
    }
    return ItemSlotDialog::OnEvent(event, controlId, control);
}

// Onto the figure, or a portrait: that member takes it.
bool CFSolEquipInven::TakeDrop(const CDUIControl& control, const PickedItem& thing)
{
    const int32_t place = control.GetId() - kPortraitId;
    const std::vector<int32_t> column = ListColumn();
    // The figure stands for the shown member, whatever its id; other controls count only when
    // their id falls on a filled row.
    if (&control != figure && (place < 0 || size_t(place) >= column.size()))
        return false;
    slots.GiveTo(thing, &control == figure ? member : column[size_t(place)]);
    return true;
}

void CFSolEquipInven::ShowItemMenu(const PickedItem& thing) { itemMenu->ShowFor(thing, pclClient->GetMousePos()); }

void CFSolEquipInven::TakeAllOff()
{
    constexpr int32_t notNow = 3097, notHis = 3175;
    const cltSolInfo* const sol = FindMember(member);
    const cltCharClient* const self = FindOwnChar();
    if (!sol || !self)
        return;
    // The battleground is tested first, so its message wins when the member is also lent.
    if (self->GetStatus().Test(cltCharStatus::Battleground))
        Tell(NotifyText(notNow));
    else if (IsLent(*sol))
        Tell(NotifyText(notHis));
    else
        Send(GAMEMSG_REQUEST_SOL_EQUIPMENT_OFF, SquadPlace32(PickedMember::InSquad(member)));
}

void CFSolEquipInven::OpenSkins()
{
    // In battle the button neither opens nor closes the skin window.
    if (IsInBattle())
        return TellNotNow();
    if (pclClient->GetDialog<CFSolSkinSetDlg>())
        pclClient->CloseDialog(CFSolSkinSetDlg::kId);
    else if (auto* const dialog = pclClient->GetOrOpenDialog<CFSolSkinSetDlg>())
    {
        // The target is handed over here, as SelectMember reaches just a skin window that is
        // already open.
        dialog->PlaceBeside(*this);
        dialog->SetTarget(FindMember(member), member);
    }
}

void CFSolEquipInven::OpenSpecialization() { ToggleBeside(*this, CFHeroSpecializationDlg::kId); }
void CFSolEquipInven::OpenMileage() { ToggleBeside(*this, kKZMileageUseWindow); }

void CFSolEquipInven::AskForRental()
{
    // Unlike OpenSkins, this gives no message in battle.
    if (!IsInBattle())
        AskForMoreTime(member);
}

// --- What others see -------------------------------------------------------------------------------------------------

void CFSolEquipInven::ShowOptions(bool on)
{
    optionsOpen = on;
    commit->SetVisible(on);
    optionsBack->SetVisible(on);
    // The boxes are reset from the hero's flags on each call, so choices that were not committed
    // are lost.
    const uint32_t seen = ShownParts();
    for (int32_t i = 0; i < kShown; i++)
    {
        shown[size_t(i)]->SetVisible(on);
        shown[size_t(i)]->SetChecked(seen & kFirstShown << i);
    }
    // The Helmet box can be changed only while the Equip bit is set.
    shown[0]->SetEnabled(seen & kShowEquip);
}

void CFSolEquipInven::SendOptions()
{
    // Either sign of battle is enough to refuse: the character's own test or the InBattle status.
    if (const cltCharClient* const self = FindOwnChar();
        IsInBattle() || (self && self->GetStatus().Test(CharState::InBattle)))
        return TellNotNow();
    // Starts from the present flags, so bits without a box keep their value until kShowAll masks
    // the result. An unticked Ride box, i = 6, clears 0x100 alone.
    uint32_t seen = ShownParts();
    for (int32_t i = 0; i < kShown; i++)
    {
        const uint32_t bit = kFirstShown << i;
        seen = shown[size_t(i)]->IsChecked() ? seen | bit : seen & ~bit;
    }
    Send(GAMEMSG_REQUEST_SETSHOWSHAPE, seen & kShowAll);
    ShowOptions(false);
}
