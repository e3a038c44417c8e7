/*
 * Shows one party of trainees and lets the player exchange them, change and repair their equipment
 * and start the training. SetParty and SetMember store what they are given in party and members,
 * then Refresh redraws the controls from there; most clicks send a request or open another window
 * and leave members alone. Equipment goes another way: ShowEquipment builds shownMember as a
 * working copy of one trainee, and OnMemberItem writes a changed slot of it back. shownMember and
 * shownPlace belong together, and Hide clears both.
 */
#include "dialogs/housing/CFHouseSolHuntDlg.h"

#include "core/Format.h"
#include "dialogs/housing/CFHouseSolHuntChangeDlg.h"
#include "dialogs/housing/CFHouseSolHuntRemove.h"
#include "dialogs/housing/CFHouseSolTrainingDlg.h"
#include "dialogs/menu/HelpButton.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltRepairData.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

CFHouseSolHuntDlg::CFHouseSolHuntDlg() : party(std::make_unique<HouseParty>()) {}
// Defined here because the header merely forward-declares cltSolInfo, and unique_ptr needs the
// complete type to delete one.
CFHouseSolHuntDlg::~CFHouseSolHuntDlg() = default;

const DialogLayout& CFHouseSolHuntDlg::Layout() const
{
    using D = CFHouseSolHuntDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7438, u"imagestatic_bg0", kNoMouse),
        Unnamed<CDUIStatic>(7444, u"statictext_title"),
        Unnamed<CDUIButton>(7516, u"button_help", Help<412>),
        Unnamed<CDUIStatic>(7445, u"statictext_subtitle"),
        Unnamed<CDUIStatic>(7446, u"statictext_textsolparty"),
        Unnamed<CDUIStatic>(7447, u"statictext_textselectparty"),
        Bind<&D::start>(7511, u"button_startsolhunt", kDisabled, Click<&D::AskForTraining>,
            When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::AskForTraining>),
        Bind<&D::repair>(7563, u"button_repairall", kHidden, Tip{ ToolTipText(343) }, Click<&D::AskForRepair>),
        Bind<&D::limit>(7564, u"colorstatic_limit", kHidden),
        Bind<&D::portraits>(7520, u"imagestatic_solimg%d", From(0), kNoMouse),
        Bind<&D::wear>(7530, u"imagestatic_statusrepair%d", From(0), kNoMouse | kHidden),
        Bind<&D::changes>(7540, u"button_solchange%d", From(0), Click<&D::ChangeMember>,
            When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::ChangeMember>),
        Bind<&D::equipment>(7550, u"button_changeequip%d", From(0), Tip{ ToolTipText(318) }, Click<&D::ShowEquipment>),
        Bind<&D::parties>(7561, u"combobox_selectparty", Change<&D::ChooseParty>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSolHunt/DLG_HouseSolTraining.ddf",
        .dialog = u"dialog_housesolhunt",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSolHuntDlg, CFHouseSolHuntDlg::kId);

// With the bag, and with what the trainee wears.
void CFHouseSolHuntDlg::Hide()
{
    // This test has to come before the reset below. Without a shown trainee the equipment window
    // is left open, as it may be in use for somebody else.
    if (shownMember)
        pclClient->CloseDialog(CFSolEquipInven::kId);
    shownMember.reset();
    shownPlace = -1;
    pclClient->CloseDialog(CFSolInvenAllDlg::kId);
    CDialogInterface::Hide();
}

void CFHouseSolHuntDlg::OnDestroy()
{
    // Hide takes care of the bag and the equipment; the three windows below stay open when this
    // one is merely hidden.
    Hide();
    for (const WindowId part : { CFHouseSolHuntChangeDlg::kId, CFHouseSolHuntRemove::kId, CFHouseSolTrainingDlg::kId })
        pclClient->CloseDialog(part);
}

// Builds a separate, caller-owned cltSolInfo from the plain record and items of a trainee.
// CreateSolItemInfo has to run before the copy, because the worn items go into what GetItemInfo
// returns. Later changes to the result don't reach members by themselves.
static std::unique_ptr<cltSolInfo> MakeSol(const HouseTrainee& member)
{
    auto sol = std::make_unique<cltSolInfo>();
    sol->GetRecord() = member.sol;
    sol->CreateSolItemInfo();
    std::ranges::copy(member.items, sol->GetItemInfo()->GetWorn());
    return sol;
}

void CFHouseSolHuntDlg::SetParty(const HouseParty& newParty)
{
    // The numbers are compared before party is overwritten. News about the same party leaves these
    // windows open.
    if (newParty.number != party->number) // they were opened for a trainee of the other one
        for (const WindowId part : { CFHouseSolHuntChangeDlg::kId, CFHouseSolHuntRemove::kId })
            pclClient->CloseDialog(part);
    *party = newParty;
    for (size_t place = 0; place < members.size(); place++)
        members[place] = HouseTrainee(newParty.members[place]);
    if (shownMember)
    {
        // This destroys the old copy, so a pointer taken from GetShownMember earlier is no longer
        // valid; the equipment window is refreshed afterwards. If the place is now empty,
        // shownMember becomes null while shownPlace keeps its number.
        shownMember = members[size_t(shownPlace)].sol.kind > 0 ? MakeSol(members[size_t(shownPlace)]) : nullptr;
        if (CDialogInterface* const open = pclClient->GetDialog(CFSolEquipInven::kId))
            open->Refresh();
    }
    // A negative value leaves the limit text as it was, which at first means hidden.
    if (party->left >= 0)
        SetLimitText(party->left);
    Refresh();
    Show();
}

void CFHouseSolHuntDlg::SetMember(int32_t place, const HouseTrainee& member)
{
    // Checked before the cast to size_t, which would turn -1 into a huge index. With nine places,
    // 0 to 8 pass.
    if (place < 0 || place >= kHouseTrainees)
        return;
    members[size_t(place)] = member;
    if (place == shownPlace && shownMember) // his things are not the other's
        shownMember = member.sol.kind > 0 ? MakeSol(members[size_t(place)]) : nullptr;
    if (CDialogInterface* const open = place == shownPlace ? pclClient->GetDialog(CFSolEquipInven::kId) : nullptr)
        open->Refresh();
    Refresh();
}

void CFHouseSolHuntDlg::SetLimitText(int32_t value)
{
    limit->SetText(InterfaceText(6277).WithValues(value));
    limit->SetVisible(true);
}

void CFHouseSolHuntDlg::Refresh()
{
    parties->RemoveAllItems();
    // The entry's data is the party number counted from 0, its text counts from 1: party 0 reads
    // as 1. List index and number agree, so the number can be selected directly.
    for (int32_t i = 0; i < House().GetMaxParties(); i++)
        parties->AddTextItem(Format(u"%d %s", i + 1, InterfaceText(6279).Get()), i);
    parties->SetSelectedIndex(party->number);
    for (int32_t place = 0; place < kHouseTrainees; place++)
        ShowMember(place);
    repair->SetVisible(CountRepair(false) > 0);
    // In this state the start and change buttons keep the setting they had. In the others they are
    // on just for kReady.
    if (party->state == HouseParty::kKept)
        return;
    const bool isReady = party->state == HouseParty::kReady;
    start->SetEnabled(isReady);
    for (CDUIButton* const change : changes)
        change->SetEnabled(isReady);
}

void CFHouseSolHuntDlg::ShowMember(int32_t place)
{
    constexpr int32_t kFree = 4512, kTaken = 4516, kBroken = 0, kSoonBroken = 10;
    static constexpr Rect kBrokenMark = { 17, 34, 34, 51 }, kWornMark = { 0, 17, 17, 34 };
    const auto at = size_t(place);
    const HouseTrainee& member = members[size_t(place)];
    const bool isThere = member.sol.kind > 0;
    portraits[at]->SetVisible(isThere && SetCharPortrait(portraits[at], member.sol.kind, true));
    changes[at]->SetText(InterfaceText(isThere ? kTaken : kFree).Get());
    // Strictly between the two states: kReady and kKept themselves don't count as busy.
    const bool isBusy = party->state > HouseParty::kReady && party->state < HouseParty::kKept;
    // EnablePartyControls also switches these buttons off for the training window, but a Refresh
    // in the meantime comes through here and would switch them on again without this test.
    equipment[at]->SetEnabled(isThere && !isBusy && !pclClient->GetDialog<CFHouseSolTrainingDlg>());
    // True if one item or more has durability at or below the given value. Items without a
    // positive unique or maxDurability are passed over, so an empty entry with durability 0
    // doesn't count as broken.
    const auto isWornTo = [&](int32_t durability)
    {
        return std::ranges::any_of(member.items, [=](const cltItem& item)
            { return item.unique > 0 && item.maxDurability > 0 && item.durability <= durability; });
    };
    wear[at]->SetVisible(isThere && isWornTo(kSoonBroken));
    // The worst item decides: with durabilities 7 and 40 the worn mark shows, since 7 is within 10
    // but above 0; with 0 and 40 it is the broken mark.
    wear[at]->SetTextureRect(isWornTo(kBroken) ? kBrokenMark : kWornMark);
}

// --- What the player does --------------------------------------------------------------------------------------------

void CFHouseSolHuntDlg::ChooseParty()
{
    // Choosing the party already shown sends nothing, so the selection that Refresh makes can't
    // cause a request either. The list does not change party itself; that is left to SetParty.
    if (const CDUIComboBoxItem* const chosen = parties->GetSelectedItem(); chosen && chosen->data != party->number)
        Send(HouseParty::kRequest, HousePartyRequest{ .party = int16_t(chosen->data), .refreshes = 1 });
}

void CFHouseSolHuntDlg::ChangeMember(int32_t place)
{
    // The same button serves both cases: a taken place leads to the window that sends him away, a
    // free one to the choice of a newcomer.
    if (members[size_t(place)].sol.kind > 0)
    {
        if (auto* const remove = pclClient->GetOrOpenDialog<CFHouseSolHuntRemove>())
            remove->SetPlace(place);
    }
    else if (auto* const change = pclClient->GetOrOpenDialog<CFHouseSolHuntChangeDlg>())
        change->SetPlace(place);
}

// Beside the bag, so that he can be given something else.
void CFHouseSolHuntDlg::ShowEquipment(int32_t place)
{
    if (members[size_t(place)].sol.kind <= 0)
        return;
    // Copy and place are set before the windows open, so that GetShownMember already returns this
    // trainee when the equipment window is told to select him.
    shownMember = MakeSol(members[size_t(place)]);
    shownPlace = place;
    ShowDialog(CFSolInvenAllDlg::kId);
    if (auto* const equipment = pclClient->GetOrOpenDialog<CFSolEquipInven>())
    {
        equipment->Show();
        equipment->SelectMember(CFSolEquipInven::kTrainee);
    }
}

void CFHouseSolHuntDlg::OnMemberItem(int32_t position)
{
    if (!shownMember || shownPlace < 0 || position < 0 || position >= cltPItemInfo::kWornSlots)
        return;
    // Refresh and CountRepair work from members, not from shownMember. Without this copy the wear
    // mark and the repair price would stay old, and the next MakeSol would bring back the former
    // item.
    members[size_t(shownPlace)].items[position] = *shownMember->GetItemInfo()->GetRecord(position);
    Refresh();
    if (auto* const equipment = pclClient->GetDialog<CFSolEquipInven>())
        equipment->Refresh();
}

// --- Repair ----------------------------------------------------------------------------------------------------------

int32_t CFHouseSolHuntDlg::CountRepair(bool tell) const
{
    constexpr int32_t kAnyMember = 1;
    const cltRepairData& prices = pclClient->GetRepairData();
    int32_t total = 0;
    for (const HouseTrainee& member : members)
    {
        if (member.sol.kind <= 0)
            continue;
        const std::unique_ptr<cltSolInfo> sol = MakeSol(member);
        // One trainee without life refuses the repair for the whole party, but just when tell is
        // set. The silent count from Refresh still includes him, so the repair button can be
        // visible and a click on it then explains the refusal.
        if (tell && sol->GetLife() < 1)
        {
            Tell(NotifyText(2939));
            return 0;
        }
        // A negative cost counts as 0 and can't lower the sum: 300 and -1 give 300, not 299.
        total += std::max(prices.CalcContainerRepairCost(kOwnSlot, kAnyMember, sol->GetItemInfo()), 0);
    }
    if (tell && !total)
        Tell(NotifyText(1660), kLineWhite);
    return total;
}

void CFHouseSolHuntDlg::AskForRepair()
{
    // Two bytes of party number and ten zero bytes, 12 in all, handed to Send as a whole.
    struct Request
    {
        int16_t party = 0;
        uint8_t unused2[10] = {};
    };
    constexpr uint16_t kRepair = 4334;
    const int32_t total = CountRepair(true);
    if (!total)
        return;
    // The answer comes later, so party number and total are captured by value: what is checked and
    // sent matches the price the player was shown, even if another party has been chosen since.
    // The own person is looked up anew, and his money is counted at that moment.
    Ask({}, MessageBoxText(1242).With(u"$Num", total).c_str(),
        [request = Request{ .party = int16_t(party->number) }, total]
        {
            const cltPersonInfoChild* const self = FindOwnPerson();
            if (!self || self->CountMasterItems(pclClient->GetRepairData().GetFirstRepairValue(), 0) < total)
                return Tell(NotifyText(1658));
            Send(kRepair, request);
        });
}

void CFHouseSolHuntDlg::EnablePartyControls(bool on)
{
    parties->SetEnabled(on);
    // Switching on still leaves the equipment buttons of empty places off.
    for (size_t place = 0; place < equipment.size(); place++)
        equipment[place]->SetEnabled(on && members[size_t(place)].sol.kind > 0);
}

// The answer opens the window with what it takes.
void CFHouseSolHuntDlg::AskForTraining()
{
    // While the training window is asking or the scene is running, a further click sends nothing;
    // once it has ended, the next training can be asked for.
    if (const auto* const open = pclClient->GetDialog<CFHouseSolTrainingDlg>(); !open || open->HasEnded())
        Send(TrainingNeed::kRequest, int16_t(party->number));
}
