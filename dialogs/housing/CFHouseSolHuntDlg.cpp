#include "dialogs/housing/CFHouseSolHuntDlg.h"

#include "core/Format.h"
#include "core/OrEmpty.h"
#include "dialogs/housing/CFHouseSolHuntChangeDlg.h"
#include "dialogs/housing/CFHouseSolHuntRemove.h"
#include "dialogs/housing/CFHouseSolTrainingDlg.h"
#include "dialogs/mercenary/CFSolHallEquipInven.h"
#include "dialogs/world/HelpButton.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

CFHouseSolHuntDlg::CFHouseSolHuntDlg() : party(std::make_unique<HouseParty>()) {}
CFHouseSolHuntDlg::~CFHouseSolHuntDlg() = default;

const DialogLayout& CFHouseSolHuntDlg::Layout() const
{
    using D = CFHouseSolHuntDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7444, u"statictext_title"),
        Unnamed<CDUIButton>(7516, u"button_help", Help<412>),
        Unnamed<CDUIStatic>(7445, u"statictext_subtitle"),
        Unnamed<CDUIStatic>(7446, u"statictext_textsolparty"),
        Unnamed<CDUIStatic>(7447, u"statictext_textselectparty"),
        Bind<&D::start>(7511, u"button_startsolhunt", kDisabled, Click<&D::AskForTraining>),
        Bind<&D::limit>(7564, u"colorstatic_limit", kHidden),
        Bind<&D::portraits>(7520, u"imagestatic_solimg%d", From(0), kNoMouse),
        Bind<&D::wear>(7530, u"imagestatic_statusrepair%d", From(0), kNoMouse | kHidden),
        Bind<&D::changes>(7540, u"button_solchange%d", From(0), Click<&D::ChangeMember>),
        Bind<&D::equipment>(7550, u"button_changeequip%d", From(0), Tip{ ToolTipText(318) }, Click<&D::ShowEquipment>),
        Bind<&D::parties>(7561, u"combobox_selectparty", Change<&D::ChooseParty>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSolHunt/DLG_HouseSolTraining.ddf",
        .dialog = u"dialog_housesolhunt",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFHouseSolHuntDlg, CFHouseSolHuntDlg::kId);

void CFHouseSolHuntDlg::Hide()
{
    pclClient->CloseDialog(CFSolHallEquipInven::kId);
    CDialogInterface::Hide();
}

void CFHouseSolHuntDlg::OnDestroy()
{
    for (const int32_t part : { CFSolHallEquipInven::kId, CFHouseSolHuntChangeDlg::kId, CFHouseSolHuntRemove::kId,
             CFHouseSolTrainingDlg::kId })
        pclClient->CloseDialog(part);
}

void CFHouseSolHuntDlg::SetParty(const HouseParty& newParty)
{
    *party = newParty;
    for (HouseTrainee& member : party->members)
        EndText(member.sol.name);
    if (party->left >= 0)
        SetLimitText(party->left);
    Refresh();
    Show();
}

void CFHouseSolHuntDlg::SetMember(int32_t place, const HouseTrainee& member)
{
    if (place < 0 || place >= kHouseTrainees)
        return;
    party->members[place] = member;
    EndText(party->members[place].sol.name);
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
    for (int32_t i = 0; i < OrEmpty(pclClient->GetHousingManager()).GetMaxParties(); i++)
        parties->AddTextItem(Format(u"%d %s", i + 1, InterfaceText(6279).Get()), i);
    parties->SetSelectedIndex(party->number);
    for (int32_t place = 0; place < kHouseTrainees; place++)
        ShowMember(place);
    if (party->state == HouseParty::kKept)
        return;
    const bool isReady = party->state == HouseParty::kReady;
    start->SetEnabled(isReady);
    for (CDUIButton* const change : changes)
        change->SetEnabled(isReady);
}

void CFHouseSolHuntDlg::ShowMember(int32_t place)
{
    constexpr int32_t kFree = 4512, kTaken = 4516, kSoonBroken = 10;
    static constexpr Rect kBrokenMark = { 17, 34, 34, 51 }, kWornMark = { 0, 17, 17, 34 };
    const auto at = size_t(place);
    const HouseTrainee& member = party->members[place];
    const bool isThere = member.sol.kind > 0;
    portraits[at]->SetVisible(isThere && SetCharPortrait(portraits[at], member.sol.kind, true));
    changes[at]->SetText(InterfaceText(isThere ? kTaken : kFree).Get());
    equipment[at]->SetEnabled(isThere);
    const auto isWornBelow = [&](int32_t durability)
    {
        return std::ranges::any_of(member.items, [=](const cltItem& item)
            { return item.unique > 0 && item.maxDurability > 0 && item.durability < durability; });
    };
    wear[at]->SetVisible(isThere && isWornBelow(kSoonBroken));
    wear[at]->SetTextureRect(isWornBelow(1) ? kBrokenMark : kWornMark);
}

// --- What the player does --------------------------------------------------------------------------------------------

void CFHouseSolHuntDlg::ChooseParty()
{
    if (const CDUIComboBoxItem* const chosen = parties->GetSelectedItem(); chosen && chosen->data != party->number)
        Send(HouseParty::kRequest, HousePartyRequest{ .party = int16_t(chosen->data), .refreshes = 1 });
}

void CFHouseSolHuntDlg::ChangeMember(int32_t place)
{
    if (party->members[place].sol.kind > 0)
    {
        if (auto* const remove = pclClient->GetOrOpenDialog<CFHouseSolHuntRemove>())
            remove->SetPlace(place);
    }
    else if (auto* const change = pclClient->GetOrOpenDialog<CFHouseSolHuntChangeDlg>())
        change->SetPlace(place);
}

void CFHouseSolHuntDlg::ShowEquipment(int32_t place)
{
    const HouseTrainee& member = party->members[place];
    auto* const details = member.sol.kind > 0 ? pclClient->GetOrOpenDialog<CFSolHallEquipInven>() : nullptr;
    if (!details)
        return;
    cltSolInfo sol;
    sol.GetRecord() = member.sol;
    sol.CreateSolItemInfo();
    std::ranges::copy(member.items, sol.GetItemInfo()->GetWorn());
    details->ShowHallSolRecord(sol);
    details->PlaceBeside(*this);
}

void CFHouseSolHuntDlg::EnablePartyControls(bool on)
{
    parties->SetEnabled(on);
    for (size_t place = 0; place < equipment.size(); place++)
        equipment[place]->SetEnabled(on && party->members[place].sol.kind > 0);
}

// The answer opens the window with what it takes.
void CFHouseSolHuntDlg::AskForTraining() { Send(TrainingNeed::kRequest, int16_t(party->number)); }
