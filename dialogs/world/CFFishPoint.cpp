/*
 * Lets the player trade fish for points in a talk window. A fish comes in by a pick in the
 * embedded bag or by the automatic button; both go through Offer, which stores it, fills the
 * controls and enables the exchange button. Typing only raises a flag, and the periodic Action or
 * Exchange itself then turns the text into an amount and redraws the range of points. Exchange
 * asks the server and empties the window.
 */
#include "dialogs/world/CFFishPoint.h"

#include "base/TableCells.h"
#include "core/Format.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/CFishManager.h"
#include "net/GameRequest.h"
#include "net/records/Fishing.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

#include <algorithm>

static constexpr TextId kWelcome = NpcText(335);

const DialogLayout& CFFishPoint::Layout() const
{
    using D = CFFishPoint;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(5901, u"imagestatic_npcname"),
        Unnamed<CDUIImageStatic>(5902, u"imagestatic_chat"),
        Unnamed<CDUIImageStatic>(5903, u"imagestatic_inven"),
        Unnamed<CDUIStatic>(6, u"statictext_title", kLineCentre, NpcText(396)),
        Unnamed<CDUIEditBox>(5888, u"editbox_npcname", NpcText(326)),
        Bind<&D::chat>(5889, u"editbox_chat", kWelcome),
        Bind<&D::bagPlace>(5890, u"statictext_iteminven"),
        Bind<&D::icon>(5891, u"listview_inven"),
        Unnamed<CDUIStatic>(5892, u"statictext_fishnametitle", kLineRight),
        Bind<&D::fishName>(5893, u"statictext_fishname", kLineLeft),
        Bind<&D::exchange>(5894, u"button_exchange", kDisabled, Click<&D::Exchange>),
        Unnamed<CDUIImageStatic>(7, u"imagestatic_itemnum", kNoMouse),
        Bind<&D::amountBox>(5895, u"editbox_exchangenum", Change<&D::NoteEdit>),
        Unnamed<CDUIStatic>(5896, u"statictext_num", kLineRight),
        Unnamed<CDUIStatic>(5897, u"statictext_fishnumtitle", kLineRight),
        Unnamed<CDUIStatic>(5898, u"statictext_pointtitle", kLineRight),
        Bind<&D::points>(5899, u"statictext_fishpoint"),
        Unnamed<CDUIButton>(5900, u"button_autoinput", Click<&D::PickByItself>),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Fish/DLG_FishPoint.ddf",
        .dialog = u"dialog_fishpoint",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFFishPoint, CFFishPoint::kId);

void CFFishPoint::OnCreate()
{
    chat->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    // The bag is a child window laid at the position of bagPlace, so that control decides where it
    // appears.
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    PlaceAsTalk(*this);
    OpenNpcTalk(kId, KindIndexHash::FindIndex("KIND_ALBERT"));
}

void CFFishPoint::Say(TextId words) { chat->SetText(words.Get()); }

void CFFishPoint::ShowFishPoint(int32_t gained) { chat->SetText(NpcText(508).With(u"$fishpoint", gained)); }

// --- What he is offered ----------------------------------------------------------------------------------------------

bool CFFishPoint::Offer(const ItemEntry& entry)
{
    // All refusals come before the first assignment, so a refused item leaves the fish chosen
    // earlier, its amount and the button as they were.
    const CFishManager& fishing = pclLogic->GetFishManager();
    if (entry.item.count < 1 || !fishing.IsExchangeable(entry.item.unique) || fishing.IsOutOfSeason(entry.item.unique))
        return false;
    fish = entry;
    picked = PickedItem(entry);
    // The whole stack is proposed at first. ShowAmount reads both fish and amount, so they must be
    // set before it is called.
    amount = entry.item.count;
    const cltItemInfo* const info = FindItemInfo(entry.item);
    fishName->SetText(info ? info->GetName() : u"");
    SetItemInfoToListView(icon, &fish.item);
    exchange->SetEnabled(true);
    Say(kWelcome);
    ShowAmount();
    return true;
}

void CFFishPoint::OnInventoryPick()
{
    constexpr int16_t wanted = 82, unwanted = 83;
    constexpr TextId nothingChosen = NpcText(509);
    const ItemEntry entry = bag->GetPicked().GetEntry();
    if (entry.item.unique > 0)
    {
        const bool isTaken = Offer(entry);
        // A refused item sounds only when it is of no exchangeable kind; an exchangeable one that
        // Offer turns down stays silent.
        if (isTaken || !pclLogic->GetFishManager().IsExchangeable(entry.item.unique)) // silent out of its season
            pclClient->QueueEffectSound(isTaken ? wanted : unwanted);
        return;
    }
    Clear();
    Say(nothingChosen);
}

void CFFishPoint::PickByItself()
{
    constexpr ItemTypeFlag things = ItemTypeFlag::Usable | ItemTypeFlag::Craftable;
    // Offer is both test and action here: it returns false for what he does not want, and has
    // already filled the window when it returns true.
    PickNextItem(lastPick, things, 0, [this](const ItemEntry& found) { return Offer(found); });
}

// Disabling the button matters because picked and amount keep their old values; only the next
// successful Offer replaces them and enables it again.
void CFFishPoint::Clear()
{
    fish.Init();
    fishName->ClearText();
    amountBox->ClearText();
    points->ClearText();
    icon->RemoveAllItems();
    exchange->SetEnabled(false);
}

// --- How many --------------------------------------------------------------------------------------------------------

void CFFishPoint::ShowAmount()
{
    // Needs a fish that Offer has accepted, since the price is used without a null check. With a
    // price of 2 to 4, five fish show "10 ~ 20".
    const FishExchange* const price = pclLogic->GetFishManager().FindExchange(fish.item.unique);
    amountBox->SetText(Format(u"%d", amount).c_str());
    points->SetText(Format(u"%d ~ %d", amount * price->min, amount * price->max));
    // Lowered after the text is set, so that a change event raised by SetText itself would not
    // count as typing.
    edited = false;
}

void CFFishPoint::TakeAmount()
{
    const int32_t wanted = ParseInt(amountBox->GetText()), held = fish.item.count;
    edited = false;
    // Without a fish or with a number below 1, the previous amount stays in force and the typed
    // text is left alone.
    if (fish.item.unique <= 0 || wanted < 1)
        return;
    // Asking for more than is held gives all that is held: 50 typed with 30 in the stack becomes
    // 30.
    amount = wanted > std::min(held, cltItem::kMaxCount) ? held : wanted;
    ShowAmount();
}

void CFFishPoint::Action()
{
    bag->Action();
    if (edited)
        TakeAmount();
}

void CFFishPoint::Exchange()
{
    if (edited) // a moment ago: that counts, too
        TakeAmount();
    // The clamp keeps the request between one and a full stack, whatever amount holds.
    const PickedItem given = picked.Take(std::clamp(amount, 1, cltItem::kMaxCount));
    if (given.IsThere())
        Send(GAMEMSG_REQUEST_FISH, FishRequest{ .mode = FishRequest::Exchange, .rod = given });
    else
        Tell(texts::ItemGone);
    Clear();
}
