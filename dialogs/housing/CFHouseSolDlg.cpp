/*
 * Runs the talk with a mercenary living in the house as a walk through a fixed menu tree. OpenFor
 * picks the hall and shows the root; each answer leads through Choose to ChooseEntry, whose flags
 * send requests, open another menu or close the window. Results from outside enter through
 * RunMenuEntry and take the same path. Only the hall is remembered, and the mercenary and his wish
 * are looked up anew whenever they are needed.
 */
#include "dialogs/housing/CFHouseSolDlg.h"

#include "core/Format.h"
#include "core/Random.h"
#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/housing/HouseSolTexts.h"
#include "dialogs/housing/HouseTalkView.h"
#include "dialogs/menu/HelpButton.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"
#include "dialogs/mercenary/CFSolHallEquipInven.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "present/cltItemSlotController.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

// Bits that may be combined in one entry. ChooseEntry tests them in a fixed order: kGives ends the
// handling, and of kToRoot, kOpens and kCloses only the first one set takes effect.
enum MenuFlag : uint32_t
{
    kShowsDetails = 0x01,
    kGives = 0x02,
    kTakesAlong = 0x04,
    kToRoot = 0x08,
    kOpens = 0x10,
    kCloses = 0x20,
};
// Has a name because ShowMenu treats it specially: it is offered only while he has a wish.
static constexpr uint32_t kGiftMenu = 0x02000000;

// Each row holds the id, the text of the answer, the text he says when the menu opens, and the
// flags; -1 stands for no text. The ids nest by byte: 0x02010000 and 0x02020000 belong under
// kGiftMenu. Rows without an answer text, such as kLacksGift, are never offered and are reached
// only by id.
static constexpr HouseMenuEntry kMenu[] = {
    { 0, -1, -1, 0 },
    { 0x01000000, 4298, -1, kShowsDetails },
    { kGiftMenu, 4300, 4301, kOpens },
    { 0x02010000, 4302, -1, kGives },
    { 0x02020000, 4303, 4306, kOpens },
    { 0x02020100, 4308, 4306, kToRoot },
    { 0x03000000, 4299, -1, kTakesAlong | kCloses },
    { CFHouseSolDlg::kLacksGift, -1, 4307, kOpens },
    { 0x00010100, 4308, -1, kToRoot },
    { CFHouseSolDlg::kTookGift, -1, 4485, kOpens },
    { 0x00020100, 4305, -1, kToRoot },
};

const DialogLayout& CFHouseSolDlg::Layout() const
{
    using D = CFHouseSolDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11643, u"imagestatic_LeftBG", kNoMouse),
        Unnamed<CDUIImageStatic>(11644, u"imagestatic_RightBG", kNoMouse),
        Unnamed<CDUIStatic>(11642, u"statictext_Title", InterfaceText(4309)),
        Unnamed<CDUIButton>(11653, u"button_Help", Help<199>),
        Bind<&D::answers>(
            11645, u"button_UserChoice%d", From(0), Click<&D::Choose>, When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::Choose>),
        Unnamed<CDUIButton>(
            11652, u"button_ChangeEmployeeName", Click<&D::Rename>, When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::Rename>),
        Bind<&D::name>(11654, u"colorstatic_EmployeeName"),
        Bind<&D::talk>(11655, u"colorstatic_EmployeeTalk"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseEmployeeDLG/DLG_HouseEmployeeNew.ddf",
        .dialog = u"dialog_HouseEmployee",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSolDlg, CFHouseSolDlg::kId);

// Asked anew each time instead of keeping a pointer, so callers must expect null once the hall is
// empty.
const HouseSolHall* CFHouseSolDlg::Find() const { return House().GetSolHall(resident.GetPlace()); }

const HouseWish* CFHouseSolDlg::FindWish() const
{
    const HouseSolHall* const sol = Find();
    return sol && sol->wish.isThere ? &sol->wish : nullptr;
}

void CFHouseSolDlg::OpenFor(int32_t newHall)
{
    // Set before the check, since Find reads it. If nobody is there, the window is not opened, but
    // GetHall already gives the new hall.
    resident = PickedMember::At(PickedMember::House, newHall);
    if (!Find())
        return;
    ShowMenu(0, 0, 0);
    RefreshName();
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - 120, 50);
    // The fixed margin can push a wide window off the left side: 800 - 700 - 120 gives -20.
    KeepOnScreen();
    pclClient->CloseDialog(CFHouseSolHuntDlg::kId);
    // The hall number doubles as the offset from the first facility NPC, so hall 2 talks through
    // kFirstFacilityNpc + 2. Hide ends this talk.
    BeginHouseTalk(kId, cltHousingCharManager::kFirstFacilityNpc + newHall);
    Show();
}

void CFHouseSolDlg::Hide()
{
    pclClient->CloseDialog(CFSolHallEquipInven::kId);
    // OnDestroy calls Hide too, so this may run for a window that is not open; the check keeps it
    // from ending a talk then.
    if (IsMeantVisible())
        EndHouseTalk();
    CDialogInterface::Hide();
}

void CFHouseSolDlg::RefreshName()
{
    if (const HouseSolHall* const sol = Find())
        name->SetText(Format(u"%s %s", texts::LevelOf.WithValues(sol->GetLevel()), NameOf(*sol)));
}

// --- The menu --------------------------------------------------------------------------------------------------------

void CFHouseSolDlg::RunMenuEntry(uint32_t id, int64_t exp, int32_t bonus)
{
    // An unknown id is ignored. The two numbers only fill in the text he says.
    if (const HouseMenuEntry* const entry = FindMenuEntry(kMenu, id))
        ChooseEntry(*entry, exp, bonus);
}

void CFHouseSolDlg::Choose(int32_t answer)
{
    // The cast turns -1 into a huge number, so one comparison rejects negative answers as well as
    // those past the end.
    if (size_t(answer) < shown.size())
        ChooseEntry(HouseMenuEntry(shown[size_t(answer)]), 0, 0);
}

void CFHouseSolDlg::ChooseEntry(const HouseMenuEntry& entry, int64_t exp, int32_t bonus)
{
    if (entry.flags & kShowsDetails)
        Send(HouseHallDetails::kRequest, HallPlace8(resident));
    // Returns at once, since Give itself decides whether to send a request or open another menu.
    if (entry.flags & kGives)
        return Give();
    // Does not return: the entry that takes him along also carries kCloses, so the request goes
    // out and then the window closes.
    if (entry.flags & kTakesAlong)
        House().RequestHallOut(resident);
    if (entry.flags & kToRoot)
        ShowMenu(0, 0, 0);
    else if (entry.flags & kOpens)
        ShowMenu(entry.id, exp, bonus);
    else if (entry.flags & kCloses)
        CloseDialog();
}

void CFHouseSolDlg::ShowMenu(uint32_t id, int64_t exp, int32_t bonus)
{
    const HouseMenuEntry* const menu = FindMenuEntry(kMenu, id);
    // Leaves the present text and answers as they are.
    if (!menu)
        return;
    talk->SetText(SayFor(*menu, exp, bonus));
    shown.clear();
    for (const HouseMenuEntry& entry : kMenu)
        if (entry.label > 0 && IsBelowMenu(entry.id, id) && (entry.id != kGiftMenu || FindWish()))
            shown.push_back(entry);
    ShowMenuAnswers(answers, shown);
}

std::u16string CFHouseSolDlg::SayFor(const HouseMenuEntry& menu, int64_t exp, int32_t bonus) const
{
    constexpr int32_t kGreetings[] = { 4295, 4296, 4297 };
    const cltCharClient* const self = FindOwnChar();
    const HouseSolHall* const sol = Find();
    const HouseWish* const wish = FindWish();
    // The root has no text of its own in the table; one of three greetings is drawn each time it
    // opens.
    if (menu.id == 0)
        return InterfaceText(kGreetings[RandomBelow(3)]).With(u"username", self ? self->GetName() : u"");
    const cltItemInfo* const item = wish ? FindItemInfo({ wish->item }) : nullptr;
    // Every placeholder gets a value, empty or 0 if the mercenary, wish or item is missing, so one
    // call serves all texts.
    return menu.talk < 1 ? std::u16string()
                         : InterfaceText(menu.talk).With(u"sol_giftitemname", item ? item->GetName() : u"",
                               u"$sol_giftitemnum", wish ? wish->count : 0, u"solname", sol ? NameOf(*sol) : u"",
                               u"$get_exp", exp, u"$bonus_exp", bonus);
}

// --- What he wishes for ----------------------------------------------------------------------------------------------

void CFHouseSolDlg::Give()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const HouseWish* const wish = FindWish();
    uint8_t place;
    int16_t position;
    if (!self || !wish)
        return;
    // The count is taken only from the member in whom the item was found. If he wishes for 5 and
    // two members carry 3 and 2, that is not enough. The place is read only after a successful
    // search.
    const bool isCarried = self->FindItemInSquad(int16_t(wish->item), place, position) &&
                           self->GetSol(place)->GetItemInfo()->CountItems(wish->item) >= wish->count;
    // He has the gift but the item is being held, so nothing is sent and the menu stays as it is.
    if (isCarried && IsItemHeld(ItemLocation::Make(0, place, position, 0)))
        return;
    if (isCarried)
        Send(HouseGift::kRequest, HallPlace8(resident));
    else
        RunMenuEntry(kLacksGift, 0, 0);
}

void CFHouseSolDlg::Rename()
{
    const HouseSolHall* const sol = Find();
    // Without a mercenary the rename window is not even opened.
    if (auto* const rename = sol ? pclClient->GetOrOpenDialog<CFSolChangeNameDlg>() : nullptr)
        rename->SetHouseTarget(sol->solId, CFSolChangeNameDlg::kLivesInHouse);
}
