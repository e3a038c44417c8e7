/*
 * Lets the player pick a work of art from the bag, have it judged, and then sell it or see it
 * burnt. OnInventoryPick shows the work and decides whether it may be judged; Appraise asks the
 * server, or goes straight on when the verdict is already known. OnAppraised takes the verdict and
 * ends in Burn, which sends a removal, or in Sell, which queues an order for TakeNextSale. The
 * work in question is kept in the static appraised, apart from the bag's selection, so that the
 * answer still finds it after another pick.
 */
#include "dialogs/trade/CFArtAppraiseDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "net/records/Appraisal.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

#include <cstring>

// The same kind is used to open the talk and to name the buyer in Sell.
static constexpr const char* kConnoisseur = "KIND_HARWARD";

const DialogLayout& CFArtAppraiseDlg::Layout() const
{
    using D = CFArtAppraiseDlg;
    static constexpr const char16_t* backs[] = { u"titleBack", u"imageBack", u"chatBack", u"nameBack", u"editBack",
        u"line" };
    // The six names in backs make six pictures, with ids running on from 3031.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3023, u"statictext_title", DT_CENTER),
        Bind<&D::bagPlace>(3024, u"statictext_solinven"),
        Unnamed<CDUIStatic>(3025, u"statictext_itemname"),
        Bind<&D::artName>(3026, u"statictext_artname"),
        Unnamed<CDUIStatic>(3027, u"statictext_npcname", DT_LEFT, NpcText(727)),
        Bind<&D::chat>(3028, u"editbox_chat", InterfaceText(1177)),
        Bind<&D::icon>(3029, u"listview_item"),
        Bind<&D::appraise>(3030, u"button_appraise_sell", InterfaceText(4500), kDisabled, Click<&D::Appraise>),
        Unnamed<CDUIImageStatic>(3031, u"imagestatic_%s", Each{ backs }, kNoMouse),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ArtAppraise/DLG_ArtAppraise.ddf",
        .dialog = u"dialog_artappraise",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFArtAppraiseDlg, CFArtAppraiseDlg::kId);

void CFArtAppraiseDlg::OnCreate()
{
    chat->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    // bagPlace only marks the spot where the bag is to sit.
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    PlaceAsTalk(*this);
    OpenNpcTalk(kId, KindIndexHash::FindIndex(kConnoisseur));
}

// Passes this window's ticks on to the embedded bag.
void CFArtAppraiseDlg::Action() { bag->Action(); }

void CFArtAppraiseDlg::Say(TextId words, int32_t value) { chat->SetText(words.WithValues(value)); }

void CFArtAppraiseDlg::ClearItem()
{
    artName->ClearText();
    icon->RemoveAllItems();
}

// --- What he thinks of it --------------------------------------------------------------------------------------------

static constexpr int32_t kWorth = 1;

// An item without info is worth 0.
static int32_t WorthOf(const cltItem& item)
{
    const cltItemInfo* const info = FindItemInfo(item);
    return info ? info->GetClassValue(kWorth) : 0;
}

void CFArtAppraiseDlg::OnInventoryPick()
{
    constexpr int32_t noArt = 1174, tooOld = 1170, unknown = 1171, precious = 1172, worthless = 1173;
    const cltItem* const item = bag->GetPicked().Find();
    const cltItemInfo* const info = item ? FindItemInfo(*item) : nullptr;
    if (!item)
        return;
    // Off before the checks, so that each return below leaves it off. Only a pick that finds no
    // item changes nothing.
    appraise->SetEnabled(false);
    ClearItem();
    if (!info || info->GetClass() != ItemClass::Art)
        return Say(InterfaceText(noArt));
    const PackedTime* const now = pclLogic->GetCurDateTime();
    // Without a clock the work counts as still in time.
    const bool isOver = now && IsHourPeriodOver(*now, item->period);
    artName->SetText(info->GetName());
    // A work past its time is still shown and named, but cannot be judged.
    appraise->SetEnabled(!isOver);
    // The first match wins, so a work past its time is called too old whatever its variant. After
    // that 0 is unknown, above 0 precious and below 0 worthless.
    Say(InterfaceText(isOver                      ? tooOld
                      : item->variant == kUnknown ? unknown
                      : item->variant > 0         ? precious
                                                  : worthless),
        WorthOf(*item));
    SetItemInfoToListView(icon, item);
}

void CFArtAppraiseDlg::Appraise()
{
    // Fixes the work for the whole exchange; Burn, Sell and SetItemState go by this and not by
    // what is picked later.
    appraised = bag->GetPicked();
    const ItemEntry entry = appraised.GetEntry();
    if (entry.item.unique < 1)
        return;
    // A work keeps its verdict as its variant, so one that was judged before needs no second
    // question to the server.
    if (entry.item.variant == kUnknown)
        Send(GAMEMSG_REQUEST_APPRAISEARTITEM, AppraisalRequest{ .member = appraised.GetOwner(),
                                                  .slot = appraised,
                                                  .unique = entry.item.unique,
                                                  .count = entry.item.count });
    else
        OnAppraised(entry.item.variant);
}

void CFArtAppraiseDlg::OnAppraised(int32_t result)
{
    constexpr int32_t burns = 4501, buys = 4502, earned = 1952;
    constexpr int16_t badNews = 3, goodNews = 4;
    const ItemEntry entry = appraised.GetEntry(); // the player may have picked another one meanwhile
    // Nothing happens if the work is gone, or if the result is neither -1 nor 1; kUnknown is no
    // verdict.
    if (entry.item.unique < 1 || (result != kWorthless && result != kPrecious))
        return;
    // Stays off until the next pick, so the same work is not handed over twice by a second click.
    appraise->SetEnabled(false);
    pclClient->QueueEffectSound(result == kPrecious ? goodNews : badNews);
    if (result == kWorthless)
    {
        Say(InterfaceText(burns));
        return Burn();
    }
    Say(InterfaceText(buys), WorthOf(entry.item));
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        pclClient->AddChatMessage(self->GetName(), NotifyText(earned).WithValues(WorthOf(entry.item)).c_str(), 0);
    Sell();
}

void CFArtAppraiseDlg::Burn()
{
    const cltItem art = appraised.GetEntry().item;
    // Unique and count go along with the place, so the request says what is to be removed and not
    // just where.
    Send(GAMEMSG_REQUEST_REMOVEITEM,
        ItemRemoval{ .location = appraised.GetLocation(), .unique = art.unique, .count = art.count });
}

void CFArtAppraiseDlg::Sell()
{
    // Nothing is sent from here: the order waits in sales until somebody calls TakeNextSale.
    sales.Push({ .code = TradeOrder::kSell, .sold = appraised, .npcKind = KindIndexHash::FindIndex(kConnoisseur) });
    ClearItem();
}

// Writes the verdict both into the hero's own record and into appraised, so that the two agree on
// the variant. Being static, it needs no open window. Without a hero, his items or a remembered
// work it does nothing.
void CFArtAppraiseDlg::SetItemState(int16_t state)
{
    ItemEntry work = appraised.GetEntry();
    cltPersonInfoChild* const self = FindOwnPerson();
    cltPItemInfo* const carried = self ? self->GetMaster().GetItemInfo() : nullptr;
    if (!carried || work.item.unique < 1)
        return;
    carried->GetRecord(work.slot)->variant = state;
    work.item.variant = state;
    appraised = PickedItem(work); // he still has it, though it is another sort now
}
