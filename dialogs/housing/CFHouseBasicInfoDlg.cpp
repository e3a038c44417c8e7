/*
 * Shows a house on two pages that share one window: lists of facts, and a comparison with a house
 * to which the owner could move. Opening the window sends a request, and the lists are filled once
 * FillBasicInfo is called with the employee limit. showsMoving decides what Action refreshes and
 * what the proceed button does, so it changes in SetPage together with the visible controls. On
 * the moving page the selection in the combo box is the state from which FindTarget derives the
 * texts, the picture and the final request.
 */
#include "dialogs/housing/CFHouseBasicInfoDlg.h"

#include "core/Format.h"
#include "dialogs/housing/CFHouseChestListDlg.h"
#include "dialogs/menu/HelpButton.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/cltClient.h"
#include "game/housing/HouseGuestMessages.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingMovingInfo.h"
#include "net/GameRequest.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <iterator>

const DialogLayout& CFHouseBasicInfoDlg::Layout() const
{
    using D = CFHouseBasicInfoDlg;
    // Each pair of columns adds up to the same 270: 165 + 105 and 175 + 95.
    static constexpr ListColumn wide[] = { { 165 }, { 105 } }, others[] = { { 175 }, { 95 } };
    static constexpr const char16_t *kCaptions[] = { u"facility", u"cabinet" }, *kTurns[] = { u"prev", u"next" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7326, u"statictext_housename"),
        Unnamed<CDUIButton>(7343, u"button_help", Help<187>),
        Unnamed<CDUIStatic>(7327, u"statictext_intro"),
        Bind<&D::captions>(7328, u"statictext_%sstate", Each{ kCaptions }),
        Bind<&D::needs>(7330, u"colorstatic_movinginfo", kHidden),
        Bind<&D::picture>(7331, u"imagestatic_movinghouseimage", kHidden),
        Bind<&D::basics>(7332, u"listbox_basicexplain", Columns(wide)),
        Bind<&D::facilities>(7333, u"listbox_facilityexplain", Columns(others)),
        Bind<&D::chests>(7334, u"listbox_cabinetexplain", Columns(others)),
        Bind<&D::targetsBack>(7336, u"imagestatic_comboboxbg", kNoMouse, kHidden),
        Bind<&D::targets>(7335, u"combobox_movinglist", kHidden, Change<&D::ShowTarget>),
        Bind<&D::noFacilities>(7337, u"colorstatic_facilityexplain", kHidden),
        Bind<&D::facts>(7338, u"button_info1", Click<&D::ShowFacts>),
        Bind<&D::moving>(7339, u"button_info2", kHidden, Click<&D::ShowMoving>),
        Bind<&D::turns>(7340, u"button_%s", Each{ kTurns }, kHidden, Click<&D::TurnPicture>),
        Bind<&D::proceed>(7342, u"button_cabinetlist", Click<&D::Proceed>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseBasicInfo/DLG_HouseBasicInfoDlg.ddf",
        .dialog = u"dialog_housebasicinfodlg",
        .controls = controls,
        .hidden = true,
        .until = Moment::House,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFHouseBasicInfoDlg, CFHouseBasicInfoDlg::kId);

void CFHouseBasicInfoDlg::Show()
{
    // A window that is already open must not ask again: the answer goes through FillBasicInfo,
    // which would take the player off the moving page.
    if (!IsVisible())
        AskForLimit();
    CDialogInterface::Show();
}

// The answer fills the lists.
void CFHouseBasicInfoDlg::AskForLimit() { Send(GAMEMSG_REQUEST_HOUSING_EMLPOYLIMITCOUNT, int32_t(0)); }

void CFHouseBasicInfoDlg::SetPage(bool isMoving)
{
    constexpr Size kPage{ 314, 412 };
    showsMoving = isMoving;
    SetBackgroundTexture(
        isMoving ? u"dui/interface/housebasicinfo_314x412_2.tga" : u"dui/interface/housebasicinfo_314x412.tga");
    SetBackgroundTextureRect(0, 0, kPage.width, kPage.height);
    for (CDUIControl* const part :
        std::initializer_list<CDUIControl*>{ basics, facilities, chests, captions[0], captions[1] })
        part->SetVisible(!isMoving);
    for (CDUIControl* const part :
        std::initializer_list<CDUIControl*>{ needs, picture, targetsBack, targets, turns[0], turns[1] })
        part->SetVisible(isMoving);
    // Hidden on both pages at first. On the facts page FillLists chooses between this text and the
    // facilities list, so it has to run after SetPage.
    noFacilities->SetVisible(false);
    const bool isOwn = House().IsOwnedByPlayer();
    moving->SetVisible(isOwn);
    proceed->SetVisible(isOwn);
    // ShowTarget may have disabled the button because a requirement was not met; the chest list
    // needs it enabled again.
    proceed->SetEnabled(true);
    proceed->SetText(InterfaceText(isMoving ? 4489 : 4275).Get());
    SelectButton(std::array{ facts, moving }, isMoving);
}

void CFHouseBasicInfoDlg::Proceed()
{
    if (showsMoving)
        AskToMove();
    else
        ShowDialog<CFHouseChestListDlg>();
}

static void AddRow(CDUIListBox& list, const char16_t* label, const std::u16string& value)
{
    CDUIListBoxItem row;
    row.SetColumnText(0, label);
    row.SetColumnText(1, value.c_str());
    list.AddItem(row);
}

// Ends on the facts page whichever page was open, and this is how the player gets back from the
// moving page. The limit is stored first because FillLists prints it.
void CFHouseBasicInfoDlg::FillBasicInfo(int32_t maxEmployees)
{
    employeeLimit = maxEmployees;
    SetPage(false);
    FillLists();
}

// Guests praise the house, somebody is hired, a chest fills, while he looks at it.
void CFHouseBasicInfoDlg::Action()
{
    // On the moving page the requirements are compared anew, so the proceed button follows changes
    // in the house. While employeeLimit is still -1 the lists stay unfilled.
    if (showsMoving)
        ShowTarget();
    else if (employeeLimit >= 0)
        FillLists();
}

void CFHouseBasicInfoDlg::FillLists()
{
    const HouseInfo& info = House().GetInfo();
    const cltCharClient* const self = FindOwnChar();
    // Counts those who are active, while ShowTarget counts everyone with an id; the two numbers
    // can differ.
    const auto active = std::ranges::count_if(House().GetEmployees(),
        [](const HouseEmployee& employee) { return employee.id && employee.presence == HouseEmployee::kActive; });
    // Just the first entries of solHalls, up to this capacity, are looked at, so the capacity must
    // not exceed the array.
    const int32_t halls = House().GetHallCapacity();
    const auto living =
        std::count_if(info.solHalls, info.solHalls + halls, [](const HouseSolHall& hall) { return hall.solId != 0; });

    const ListRefill refills[] = { ListRefill(*basics), ListRefill(*facilities), ListRefill(*chests) };
    const auto add = [&](int32_t label, int32_t text, int64_t first, int64_t second)
    {
        AddRow(*basics, InterfaceText(label).Get(),
            InterfaceText(text).With(u"num1", int32_t(first), u"num2", int32_t(second)));
    };
    add(4259, 4265, active, employeeLimit);
    add(4260, 4266, House().CountFurniture(), info.furnitureLimit);
    AddRow(*basics, InterfaceText(4261).Get(), InterfaceText(4267).With(u"num", self ? self->GetLevel() : 0));
    // The two parts may add up to less than nothing: 3 and -5 make -2, which is shown as 0.
    AddRow(*basics, InterfaceText(4262).Get(),
        InterfaceText(4268).With(u"num", std::max(info.popularity[0] + info.popularity[1], 0)));
    add(4263, 4269, info.visit[0], info.visit[1]);
    add(4264, 4265, living, halls);

    // Indexed by the facility kind: kind 0 takes text 4289, kind 1 takes 4288. A new kind needs an
    // entry here, or the index runs past the end.
    static constexpr int32_t facilityNames[] = { 4289, 4288, 4291, 4290 };
    // A negative slot marks an entry without a facility, and its kind is not even looked up. The
    // condition is kept in hundredths of a percent: 8750 is printed as 87.5%, and a negative one
    // as 0.0%.
    for (const HouseFacility& facility : info.facilities)
        if (const int32_t kind = facility.slot >= 0 ? House().GetFacilityKind(facility) : -1; kind >= 0)
            AddRow(*facilities, Format(u"Lv. %d %s", facility.level, InterfaceText(facilityNames[kind]).Get()).c_str(),
                Format(u"%s%.1f%%", InterfaceText(3268).Get(), double(std::max(facility.condition, 0)) / 100));
    // Without a single facility the text takes the place of the empty list.
    const bool hasNone = std::ranges::none_of(info.facilities, [](const HouseFacility& one) { return one.slot >= 0; });
    noFacilities->SetVisible(hasNone);
    facilities->SetVisible(!hasNone);
    AddRow(*chests, InterfaceText(4274).Get(), Format(u"%d/%d", House().CountUsedChestSlots(), int32_t(info.capacity)));
}

// The page does not turn here but when the answer reaches FillBasicInfo, so the lists appear with
// a fresh limit.
void CFHouseBasicInfoDlg::ShowFacts()
{
    if (showsMoving)
        AskForLimit();
}

// --- To a larger house -----------------------------------------------------------------------------------------------

static const MovingInfo* FindTarget(CDUIComboBox& targets)
{
    // The data of an entry is the row that ShowMoving stored in it. The result is null while
    // nothing is chosen, so callers have to check it.
    const CDUIComboBoxItem* const chosen = targets.GetSelectedItem();
    return chosen ? pclClient->GetHousingMovingInfo().FindMovingInfo(int32_t(chosen->data)) : nullptr;
}

void CFHouseBasicInfoDlg::ShowMoving()
{
    if (showsMoving)
        return; // the house that he looks at stays chosen
    // The entries must be there before ShowTarget runs, since it reads the selection. A target
    // whose item is unknown gets no entry.
    targets->RemoveAllItems();
    const HouseType type = House().GetHouseType();
    for (const MovingInfo& target : pclClient->GetHousingMovingInfo().ListMovingTargets(type))
        if (const cltItemInfo* const house = FindItemInfo({ target.house }))
            targets->AddTextItem(house->GetName(), target.row);
    SetPage(true);
    ShowTarget();
}

void CFHouseBasicInfoDlg::ShowTarget()
{
    const HouseInfo& info = House().GetInfo();
    const cltCharClient* const self = FindOwnChar();
    const MovingInfo* const target = FindTarget(*targets);
    // With no target to compare, the text is emptied and the button disabled, so that the demands
    // of an earlier target do not remain.
    if (!target || !self)
    {
        needs->SetText(u"");
        return proceed->SetEnabled(false);
    }
    // The highest level among the facilities in use: levels 2 and 4 give 4, and a house without
    // facilities gives 0.
    int32_t workshop = 0;
    for (const HouseFacility& facility : info.facilities)
        workshop = std::max(workshop, facility.slot >= 0 ? facility.level : 0);
    const auto workers =
        std::ranges::count_if(House().GetEmployees(), [](const HouseEmployee& employee) { return employee.id != 0; });

    // The order is that of values[0] to values[3] in the target. A rule moved here would be
    // compared with the demand of another.
    const struct
    {
        int32_t text; // one more: it is too little
        const char16_t *wantedName, *hasName;
        int32_t has;
    } rules[] = { { 4473, u"reqemnum", u"curemnum", int32_t(workers) },
        { 4475, u"reqlooklevel", u"curlooklevel", self->GetLevel() },
        { 4477, u"reqfaclevel", u"curfaclevel", workshop },
        { 4479, u"reqworthynum", u"curworthynum", info.popularity[0] + info.popularity[1] } };
    const cltItemInfo* const current = FindItemInfo({ info.house });
    std::u16string text = InterfaceText(4481).With(u"curhouse", current ? current->GetName() : u"") + u"\r\n";
    bool canMove = true;
    for (size_t i = 0; i < std::size(rules); i++)
    {
        // With 3 workers where 5 are wanted, isShort is true, the text is 4473 + 1 = 4474 and
        // canMove stays false from then on. The loop still goes on, so that the player reads the
        // result of each rule.
        const int32_t wanted = target->values[i];
        const bool isShort = rules[i].has < wanted;
        canMove = canMove && !isShort;
        text +=
            InterfaceText(rules[i].text + isShort).With(rules[i].wantedName, wanted, rules[i].hasName, rules[i].has) +
            u"\r\n";
    }
    needs->SetText(text); // the same one changes nothing: who reads it stays where he is
    // values[4] picks the file, with 7 giving "_07.tga"; ShowPicture then cuts the visible part
    // out of it.
    picture->SetTexture(Format(u"DUI/Image/270x109_MovingHouse_Image_%02d.tga", target->values[4]).c_str());
    ShowPicture();
    proceed->SetEnabled(canMove);
}

// The pictures of a house stand side by side: prev, next.
void CFHouseBasicInfoDlg::TurnPicture(int32_t way)
{
    // The index of the button is the direction: 0 goes back, 1 goes forward. From view 2 a step
    // forward gives 3, which is clamped to 2 again.
    view = std::clamp(view + (way ? 1 : -1), 0, kLastView);
    ShowPicture();
}

void CFHouseBasicInfoDlg::ShowPicture()
{
    constexpr int32_t kWidth = 270, kHeight = 109;
    const MovingInfo* const target = FindTarget(*targets);
    if (!target)
        return;
    const int32_t top = target->values[5] * kHeight;
    picture->SetTextureRect({ view * kWidth, top, (view + 1) * kWidth, top + kHeight });
    turns[0]->SetEnabled(view > 0);
    turns[1]->SetEnabled(view < kLastView);
}

// Checks the price in steps, each with its own message, and sends the request only by way of the
// question. The demands on the house are not compared here; ShowTarget does that when it enables
// the button.
void CFHouseBasicInfoDlg::AskToMove()
{
    constexpr int32_t kTooFew = 1400, kSplitUp = 1122, kHeld = 1114, kQuestion = 1165;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const MovingInfo* const target = FindTarget(*targets);
    if (!target || !self)
        return;
    const auto stones = pclClient->GetHousingMovingInfo().FindMovingStones(House().GetHouseType(), target->type);
    const cltItemInfo* const stone = stones.value > 0 ? FindItemInfo({ stones.value }) : nullptr;
    if (!stone || stones.count < 1)
        return;
    if (self->CountMasterItems(int16_t(stones.value), 0) < stones.count)
        return Tell(NotifyText(kTooFew));
    // The whole price must be found in one place: if 3 are needed, stacks of 2 and 1 pass the
    // count above but end here with kSplitUp.
    cltItem price;
    price.SetNew(int16_t(stones.value));
    ClampToTenThousand(price, stones.count);
    const ItemSearchResult found = pclClient->GetPersonInfoManager().FindItemWithCountInSquad(kOwnSlot, price);
    if (!found.IsFound())
        return Tell(NotifyText(kSplitUp));
    if (IsItemHeld(ItemLocation::Make(0, uint8_t(found.place), int16_t(found.position), 0)))
        return Tell(NotifyText(kHeld));
    // The house is named by its owner and the target by its row, the same number that
    // FindMovingInfo looks up.
    AskToSend({}, MessageBoxText(kQuestion).With(u"itemnum", stones.count, u"itemname", stone->GetName()),
        HouseMoveRequest{ .owner = House().GetInfo().owner, .row = target->row });
}
