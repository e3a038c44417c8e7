// The shops that players open: the own one, those of others, and deals in them.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "dialogs/trade/CFPersonalShopDlg.h"
#include "dialogs/trade/CFPersonalShopSearchSellDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "net/records/PersonalShop.h"

#include <cstring>

// Keeps the shops of players in step with the server and tells the player how opening, closing and
// dealing went. Handlers that concern one shop find its owner by character id and then part ways:
// the own shop is stored and its items locked, while of others only the sign, the mode and an open
// visit are kept up to date. The mode remembered when looking into a shop later decides the text
// shown when it closes.
static constexpr int16_t kFailed = 169, kDone = 4; // sounds

static PersonalShopInfo ShopOf(const ShopState& state)
{
    // The shop travels as raw bytes, which must be at least as many as the record has. The copy
    // gives callers an object they can use and keep.
    PersonalShopInfo shop;
    std::memcpy(static_cast<void*>(&shop), state.shop.bytes, sizeof shop);
    return shop;
}

// What is in the own shop cannot be used for anything else.
static void SetOwnShop(cltCharClient& self, const PersonalShopInfo& shop, bool isOpen)
{
    // The shop and the locks are set from the same data and must change together. Closing passes
    // an empty shop and false, which takes the locks off again.
    self.GetShop() = shop;
    self.GetItemLocks() = shop;
    self.SetItemLockOn(isOpen);
    self.SetShopChanged(true);
    if (auto* const frame = pclClient->GetDialog<CFPersonalShopBaseDlg>())
        frame->RefreshItemSlots();
}

static void SetBanner(cltCharClient& owner, const PersonalShopInfo& shop)
{
    char16_t text[256] = {};
    // The result says whether the shop counts as open, so the sign and the open state come from
    // one source and cannot disagree.
    const bool isOpen = shop.MakeBannerText(text);
    owner.SetShopOpen(isOpen);
    owner.SetBannerText(isOpen ? text : u"");
}

// --- A shop opens, changes, closes -----------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONALSHOPBANNER)
{
    const auto state = msg.Body<ShopState>();
    if (cltCharClient* const owner = state ? FindCharacterById(state->charId) : nullptr)
        SetBanner(*owner, ShopOf(*state));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STARTPERSONALSHOP)
{
    static constexpr struct
    {
        int16_t result;
        int32_t text;
        int16_t sound;
    } answers[] = { { 1, 188, 0 }, { 0, 189, 0 }, { -1, 190, 0 }, { -2, 191, 0 }, { -3, 192, 0 }, { -4, 193, kFailed },
        { -5, 193, kFailed }, { -6, 191, 0 } };
    const auto opened = msg.Body<ShopOpened>();
    cltCharClient* const owner = opened ? FindCharacterById(opened->charId) : nullptr;
    // Without a body the search is for 2, which has no row, so it ends like an unknown result. The
    // list of answers is thus also the list of accepted results.
    const auto answer = std::ranges::find(
        answers, opened ? opened->result : int16_t(2), &std::remove_cvref_t<decltype(answers[0])>::result);
    if (!owner || answer == std::end(answers))
        return;
    const bool isOwn = owner->GetSlot() == kOwnSlot;
    // On a refusal the own shop is emptied, unless the locks are on, which means that a shop is
    // already open and must be kept.
    if (opened->result == 1)
    {
        owner->SetShopOpen(true);
        if (!isOwn) // the server tells the signs of others
            return;
        SetBanner(*owner, owner->GetShop());
        // A copy is passed because the function assigns to the very shop that this reference
        // names.
        SetOwnShop(*owner, PersonalShopInfo(owner->GetShop()), true);
        auto* const menu = GetDialog<CFShortCutMenuDlg>();
        const CDialogInterface* const stones = GetDialog(FStarStoneDictionary::kId);
        // The star stone window does not stay beside the own shop: if it is meant to be visible, a
        // line is shown and its menu button is run with false.
        if (menu && stones && stones->IsMeantVisible())
        {
            ShowLine(NotifyText(3403), kLineRed);
            menu->RunButtonStep(kStarStoneButton, false);
        }
    }
    else if (isOwn && !owner->GetItemLockOn())
        owner->GetShop() = {};
    QueueEffectSound(answer->sound);
    ShowLine(NotifyText(answer->text), kLineRed);
}

static TextId ClosingText(int16_t result, int16_t mode)
{
    // Only result 1 depends on the mode, and it gives no text if the shop neither sold nor bought.
    // The caller lets through 0 to 3, so the default stands for 3.
    switch (result)
    {
        case 0: return NotifyText(205);
        case 1:
            return mode == PersonalShopInfo::Sells  ? NotifyText(206)
                   : mode == PersonalShopInfo::Buys ? NotifyText(207)
                                                    : TextId();
        case 2: return NotifyText(208);
        default: return NotifyText(209);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STOPPERSONALSHOP)
{
    const auto closed = msg.Body<ShopClosed>();
    if (!closed || closed->result < 0 || closed->result > 3)
        return;
    cltCharClient* const owner = FindCharacterById(closed->charId); // he may have gone already
    const bool isOwn = owner && owner->GetSlot() == kOwnSlot;
    // The mode must be read before the steps below clear it. The own one comes from the shop
    // itself, that of others from what was last remembered.
    const int32_t mode = isOwn ? owner->GetShop().mode : owner ? owner->GetShopMode() : 0;
    const TextId text = ClosingText(closed->result, int16_t(mode));
    if (owner && closed->result == 2)
        QueueEffectSound(kFailed);
    // The line is shown only if the shop was the player's own or the one he is looking into.
    bool concerns = isOwn;
    if (owner)
    {
        owner->SetShopOpen(false);
        owner->SetBannerText(nullptr);
        owner->SetShopMode(0);
    }
    if (isOwn)
        SetOwnShop(*owner, {}, false); // the player may be looking into another one
    // Compared by the owner's id and not by his character, so the dialog closes even if he has
    // already left.
    if (auto* const visit = GetDialog<CFPersonalShopDlg>(); visit && visit->GetOwnerId() == closed->owner)
    {
        visit->CloseDialog();
        concerns = true;
    }
    if (concerns && !text.IsNone())
        ShowLine(text, kLineRed);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATEPERSONALSHOPDATA)
{
    const auto state = msg.Body<ShopState>();
    cltCharClient* const owner = state ? FindCharacterById(state->charId) : nullptr;
    if (!owner)
        return;
    const PersonalShopInfo shop = ShopOf(*state);
    // Any mode but closed keeps the items locked.
    if (owner->GetSlot() == kOwnSlot)
        return SetOwnShop(*owner, shop, shop.mode != PersonalShopInfo::Closed);
    // Data of another shop is of use only to a dialog visiting that same shop, so otherwise it is
    // dropped.
    if (auto* const visit = GetDialog<CFPersonalShopDlg>(); visit && visit->IsVisiting(state->charId))
        visit->LoadShop(shop);
}

// The player looks into it.
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONALSHOPDATA)
{
    constexpr CharState visited = CharState::Runs; // the same bit
    const auto state = msg.Body<ShopState>();
    cltCharClient* const owner = state ? FindCharacterById(state->charId) : nullptr;
    if (!owner)
        return;
    const PersonalShopInfo shop = ShopOf(*state);
    // Kept even if the shop turns out to be closed; the closing text relies on it.
    owner->SetShopMode(shop.mode);
    const bool isOpen = shop.mode == PersonalShopInfo::Buys || shop.mode == PersonalShopInfo::Sells;
    if (auto* const visit = isOpen ? GetOrOpenDialog<CFPersonalShopDlg>() : nullptr)
        visit->Visit(state->charId, shop);
    // Added to the other state bits, and also when no dialog was opened.
    owner->GetStatus().state |= visited;
}

// --- Deals -----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BUYPERSONALSHOP)
{
    // A refusal's text is the base plus 1 minus the result: a purchase refused with 0 shows 260
    // and with -6 shows 266, a sale 251 to 257.
    constexpr int32_t bought = 259, sold = 250, refused = 1; // texts; those of refusals follow
    constexpr int16_t lastRefusal = -6;
    const auto deal = msg.Body<ShopDeal>();
    auto* const frame = GetDialog<CFPersonalShopBaseDlg>();
    // The limits on the result keep the computed text inside its block. With neither shop dialog
    // open the answer is ignored.
    if (!deal || deal->result > 1 || deal->result < lastRefusal || !FindOwnChar() ||
        (!frame && !GetDialog<CFPersonalShopDlg>()))
        return;
    const bool isPurchase = msg.GetType() == GAMEMSG_RESPONSE_BUYPERSONALSHOP;
    const int32_t text = isPurchase ? bought : sold;
    if (deal->result == 1)
        ShowLine(
            NotifyText(text).With(u"item", ItemName({ deal->unique, deal->variant }).c_str(), u"$num", deal->count));
    else
        ShowLine(NotifyText(text + refused - deal->result));
    // Only a purchase brings an item into the bags, so only then is its page shown. The sound does
    // not need the frame.
    if (deal->result == 1 && isPurchase)
    {
        if (frame)
            frame->ShowInventoryPageOf(deal->position);
        QueueEffectSound(kDone);
    }
    // The search is repeated after a refusal too, as the list may be out of date. A buyer looks
    // for shops that sell, a seller for shops that buy.
    if (frame && frame->GetSearch()->IsVisible())
        frame->GetSearch()->SendSearch(
            isPurchase ? PersonalShopInfo::Sells : PersonalShopInfo::Buys, deal->unique, deal->variant);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_SELLPERSONALSHOP, GAMEMSG_RESPONSE_BUYPERSONALSHOP);

ON_GAMEMSG(GAMEMSG_RESPONSE_SEARCHPERSONALSHOPITEM)
{
    const auto result = msg.Body<ShopSearchResult>();
    auto* const frame = GetDialog<CFPersonalShopBaseDlg>();
    // An answer that arrives after the search was hidden is dropped.
    if (result && frame && frame->GetSearch()->IsVisible())
        frame->GetSearch()->SetResult(*result);
}
