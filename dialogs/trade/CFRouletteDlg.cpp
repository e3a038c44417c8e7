/*
 * Exchanges items from the player's bag for a fee. A pick in the embedded bag sets unique and
 * count in OnInventoryPick, LimitCount follows what is typed, and AskExchange makes a question of
 * both and sends the request when it is confirmed. Reset empties them after an unsuitable pick or
 * a sent request. The fees are requested once in OnCreate and looked up by GetFee.
 */
#include "dialogs/trade/CFRouletteDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

#include <algorithm>

const DialogLayout& CFRouletteDlg::Layout() const
{
    using D = CFRouletteDlg;
    static constexpr const char16_t* backs[] = { u"npcname", u"chat", u"inven" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(6, u"statictext_title", kLineCentre, NpcText(832)),
        Unnamed<CDUIImageStatic>(7, u"imagestatic_itemnum", kNoMouse),
        Unnamed<CDUIStatic>(5905, u"statictext_item_name_title"),
        Bind<&D::itemName>(5906, u"statictext_item_name", kLineRight),
        Unnamed<CDUIStatic>(5907, u"statictext_item_num_title", kLineRight),
        Bind<&D::bagPlace>(5908, u"statictext_item_inven"),
        Unnamed<CDUIStatic>(5909, u"statictext_num", kLineRight),
        Unnamed<CDUIEditBox>(5910, u"editbox_npcname", NpcText(833)),
        Bind<&D::chat>(5911, u"editbox_chat", NpcText(834)),
        Bind<&D::countBox>(5912, u"editbox_item_num", kDigits, Change<&D::LimitCount>),
        Bind<&D::icon>(5913, u"listview_inven"),
        Bind<&D::exchange>(5914, u"button_exchange", kDisabled, Click<&D::AskExchange>),
        Unnamed<CDUIImageStatic>(5915, u"imagestatic_%s", Each{ backs }, kNoMouse),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Roulette/DLG_Roulette.ddf",
        .dialog = u"dialog_Roulette",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFRouletteDlg, CFRouletteDlg::kId);

void CFRouletteDlg::OnCreate()
{
    chat->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    // The static control only marks the place where the bag goes.
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    PlaceAsTalk(*this);
    OpenNpcTalk(kId, KindIndexHash::FindIndex("KIND_DEMERE"));
    Send(GAMEMSG_REQUEST_ITEMBOXEXCHANGE_FEE, int32_t(0));
}

void CFRouletteDlg::Action() { bag->Action(); }

void CFRouletteDlg::Reset()
{
    // A unique of 0 means that nothing is chosen. It is set before the box is cleared, so that
    // LimitCount, if the clearing sets it off, returns at once.
    unique = count = 0;
    itemName->ClearText();
    countBox->ClearText();
    icon->RemoveAllItems();
    bag->SetBagPage(0);
    exchange->SetEnabled(false);
}

void CFRouletteDlg::OnInventoryPick()
{
    constexpr int32_t notWanted = 836, welcome = 834;
    const cltItem* const item = bag->GetPicked().Find();
    const cltItemInfo* const info = item ? FindItemInfo(*item) : nullptr;
    // No pick, an item without info and one without the flag all end here, and what was chosen
    // before is dropped as well.
    if (!info || !info->HasFlag(cltItemInfo::ItemBoxExchange))
    {
        Reset();
        return chat->SetText(NpcText(notWanted).Get());
    }
    unique = item->unique;
    // Starts with one piece, not with the whole stack.
    count = 1;
    itemName->SetText(info->GetName());
    SetEditNumber(countBox, count);
    SetItemInfoToListView(icon, item);
    // The item is the whole stack, so the number on its picture is set to the chosen count after
    // the picture is there.
    icon->SetItemCount(0, count);
    exchange->SetEnabled(true);
    chat->SetText(NpcText(welcome).Get());
}

void CFRouletteDlg::LimitCount()
{
    const cltItem* const item = bag->GetPicked().Find();
    if (!item || unique <= 0)
        return;
    // 30 typed for a stack of 12 becomes 12.
    LimitNumber(countBox, item->count);
    // An empty box or a 0 keeps the former count, so the player can erase the number before he
    // types a new one; the picture shows which count holds.
    if (const int32_t typed = GetControlNumber(countBox); typed > 0)
        count = typed;
    icon->SetItemCount(0, count);
}

int64_t CFRouletteDlg::GetFee() const
{
    // The fee is per piece: 3 pieces at 500 make 1500. An item without an entry gives 0. The count
    // is widened first, so that the product does not overflow 32 bits.
    const auto* const entry = std::ranges::find(fees.entries, unique, &BoxExchangeFees::Fee::item);
    return entry == std::end(fees.entries) ? 0 : int64_t(count) * entry->fee;
}

void CFRouletteDlg::AskExchange()
{
    constexpr int32_t minLevel = 20, tooYoung = 1200, onSale = 1114, title = 654, question = 917;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const std::u16string& name = ItemName({ unique });
    if (!self || name.empty() || count < 1)
        return;
    if (self->GetLevel() < minLevel)
        return Tell(NotifyText(tooYoung));
    // The pick is narrowed to the chosen count, and it is this copy that is checked, asked about
    // and sent.
    const PickedItem picked = bag->GetPicked().Take(count);
    if (IsItemHeld(picked.Where()))
        return Tell(NotifyText(onSale));
    // Pick, item and count are captured by value, because the bag and the fields can change while
    // the question is open. The request then matches what the player was asked.
    AskAbout(
        MessageBoxText(title),
        MessageBoxText(question).With(u"itemname", name, u"$itemnum", count, u"$TotalFee", GetFee()),
        [this, picked, what = unique, pieces = count]
        {
            Send(GAMEMSG_REQUEST_ITEMBOXEXCHANGE,
                BoxExchangeRequest{ .slot = picked, .unique = what, .count = pieces, .npc = GetCreateValue() });
            // Comes after the sending and forces a new pick before the next exchange.
            Reset();
        },
        picked);
    // Has to follow AskAbout, which puts up the question that is placed here.
    PlaceQuestionBeside(*this);
}

void CFRouletteDlg::ShowResult(uint8_t result)
{
    constexpr uint8_t done = 1;
    constexpr int32_t thanks = 837, sorry = 838;
    // Only a result of 1 counts as done; any other value shows the regret.
    chat->SetText(NpcText(result == done ? thanks : sorry).Get());
}
