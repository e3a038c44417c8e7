// What the player's squad carries, as the server keeps it; the reason of a change says what the player hears of it.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/ItemGames.h"
#include "core/WindowIds.h"
#include "dialogs/community/CFEmoInfoDlg.h"
#include "dialogs/community/cltChatManager.h"
#include "dialogs/event/CFCardGachaDlg.h"
#include "dialogs/event/CFGachaChallenge.h"
#include "dialogs/event/CFHotTimeEventDlg.h"
#include "dialogs/event/CFPackageCashPackDlg.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/event/CFSocketExtractDlg.h"
#include "dialogs/event/FDailyBingoDlg.h"
#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/item/CFRideStrengthenDlg.h"
#include "dialogs/map/CFHuntMapInfoDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/mercenary/CFSolTalk.h"
#include "dialogs/town/CFMarketDlg.h"
#include "dialogs/trade/CFNotifyGetItemDlg.h"
#include "dialogs/trade/CFTradeNpcSellDlg.h"
#include "game/PlayerNews.h"
#include "game/char/TalismanMarks.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltMessage.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "game/item/ItemEntry.h"
#include "game/item/cltItemInfo.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "net/UnpackedBody.h"
#include "net/records/EventContents.h"
#include "net/records/ItemUpdate.h"
#include "present/TBalloonManager.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"

#include <array>
#include <cstring>

// Writes the server's view of items into the squad's bags and lets the player know. Two handlers
// fill whole lists, one changes a single item and one serves the extra bags. For a single item the
// old one is swapped out first, then looks and open windows are brought up to date, and at last
// the reason of the change picks a teller from a table. The tellers share one Gain, which holds
// the update with the item before and after, and they answer with windows, chat lines, balloons or
// sounds.
static constexpr int32_t kSquadPlaces = 12;

// The bytes are laid over a whole item, which works only while both have the same size; the
// assertion stops the build when they differ.
static cltItem ItemOf(const ItemBytes& source)
{
    cltItem item;
    static_assert(sizeof item == sizeof source);
    std::memcpy(static_cast<void*>(&item), source.bytes, sizeof item);
    return item;
}

// --- All at once ---

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_ALLITEM)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    cltPItemInfo* const items = self ? self->GetMaster().GetItemInfo() : nullptr;
    if (!items)
        return;
    int32_t position = 0;
    // One row of records covers both lists, the first list in front. If the first had 100 places,
    // record 99 would be its last and record 103 would go to place 3 of the second.
    for (const ItemBytes bytes : msg.Records<ItemBytes>(0, items->GetCount() + items->GetSecondCount()))
    {
        const cltItem item = ItemOf(bytes);
        cltItem* const place = position < items->GetCount() ? items->GetRecord(position)
                                                            : items->GetSecondRecord(position - items->GetCount());
        // Moves on for empty records too, because the place of an item is told only by its rank in
        // the message.
        ++position;
        // An empty record leaves the place as it was: this message fills places but clears none.
        if (place && !item.IsEmpty())
            *place = item;
    }
    MarkWornTalismans(self->GetTalismans());
}

// A mercenary who is new in the squad gets a number key.
static void GiveShortKey(int32_t place)
{
    constexpr int32_t keys = 9, free = -1;
    // Who has a key already keeps it.
    if (pclClient->FindShortKeyOfSlot(place))
        return;
    // The lowest free key from 1 to 9 is taken; when all nine are in use the mercenary gets none.
    for (int32_t key = 1; key <= keys; ++key)
        if (pclClient->GetShortKeySlot(key) == free)
            return pclClient->SetShortKey(key, place);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_IP)
{
    using Member = std::array<std::byte, 976>;
    // Byte offsets in the unpacked body. Twelve members of 976 bytes from byte 4 on end at 11,716,
    // four bytes before the item lists begin.
    constexpr size_t squad = 4, lists = 11'720;
    const UnpackedBody body(msg);
    const CharId charId = body.Body<CharId>().value_or(CharId());
    cltPersonInfoChild* const person = charId ? FindPersonOf(charId) : nullptr;
    if (!person)
        return;
    int32_t place = 0;
    for (const Member member : body.Records<Member>(squad, kSquadPlaces))
    {
        cltSolInfo& sol = *person->GetSol(place);
        // Must be read before ReadWire overwrites it: a used place whose kind has changed is what
        // counts as a new mercenary.
        const int32_t before = sol.GetKind();
        sol.ReadWire(member);
        if (IsClientCharUnique(charId) && place < cltPersonInfo::kSquad && sol.IsUsed() && sol.GetKind() != before)
            GiveShortKey(place);
        ++place;
    }
    // The start is held to the body's size, because a subspan may not begin behind the end.
    person->CopyAllItemLists(body.GetBytes().subspan(std::min(lists, body.BodySize())));
    // Comes after the lists are copied, so that the marks are set on the items that have just
    // arrived.
    if (IsClientCharUnique(charId))
        MarkWornTalismans(person->GetTalismans());
}

// --- One item ---

namespace
{
    // What a teller gets to know of one change. The update and both items are only referred to and
    // belong to the handler, so a Gain must not be kept after the call; what is shown later needs
    // a copy.
    struct Gain
    {
        const ItemUpdate& update;
        const cltItem& item;
        const cltItem& before;
        CharSlot slot;
        std::u16string name; // of the new item

        bool WearsOut() const { return pclClient->GetItemManager().HasItemTypeFlag(item.unique, ItemTypeFlag::Graded); }
    };

    void SendNews(const std::u16string& text)
    {
        constexpr int16_t actions = 7;
        pclClient->GetChatManager().SendChat(actions, text.c_str(), 0, 0, false);
    }

    void ShowInWindow(const Gain& gain, int64_t money = 0)
    {
        // An amount of 0 opens no window.
        auto* const dialog = gain.update.amount ? pclClient->GetOrOpenDialog<CFNotifyGetItemDlg>() : nullptr;
        if (!dialog)
            return;
        cltCharClient* const self = FindOwnChar();
        // The window stands beside the event only for reasons below 1, and only while the player's
        // own part in it is kPlays.
        dialog->StandBesideEvent(
            gain.update.reason < 1 && self && self->GetEventContents().part == EventContentsPart::kPlays);
        constexpr int32_t asEquipment = 0, asTalisman = 6;
        CFNotifyGetItemDlg::Entries entries; // with what he could enchant it at once
        const auto canEnchant = [&](int32_t how)
        {
            // The item is named by its member and slot, not by its contents, so it must already
            // lie in the bag when this is asked. An answer of 0 means that it can be done.
            cltItemManagerClient::StrengthenRequest request{ .mode = how };
            request.entries[0].member = gain.update.place;
            request.entries[0].slot = gain.update.position;
            return pclClient->GetItemManager().CheckStrengthenByList(request, entries.items) == 0;
        };
        // Equipment is tried first. Only when that fails does the next line ask again as a
        // talisman, and when both fail the window gets no entries.
        entries.areTalismans = !canEnchant(asEquipment);
        dialog->ShowNotice(gain.item, money, !entries.areTalismans || canEnchant(asTalisman) ? &entries : nullptr);
    }
    void TellGain(const Gain& gain) { ShowInWindow(gain); }
    // The trader took back what was sold, and says so.
    void TellReturned(const Gain& gain)
    {
        // The trader speaks only if his window is open; the gain is told in either case.
        if (auto* const trader = FindOpenDialog<CFTradeNpcSellDlg>())
            trader->SetChatText(NpcText(334).Get());
        TellGain(gain);
    }
    void TellGainWithMoney(const Gain& gain) { ShowInWindow(gain, gain.update.money); }
    void TellGainAloud(const Gain& gain)
    {
        ShowInWindow(gain);
        pclClient->QueueEffectSound(246);
    }

    // "The sword broke", "the potion is used up", …
    void TellUse(const Gain& gain, TextId durable, TextId other)
    {
        // When the last one is gone the new item has no name, so the name comes from the item that
        // lay there before.
        const std::u16string name = gain.name.empty() ? FullName(gain.before) : gain.name; // of the last one, too
        if (!gain.update.amount || name.empty())
            return;
        SendNews(gain.WearsOut() ? durable.With(u"itemname", name, u"$durability", 0) : other.WithValues(name));
    }
    void TellUsed(const Gain& gain)
    {
        pclClient->QueueEffectSound(8);
        TellUse(gain, NotifyText(237), NotifyText(238));
    }
    void TellDropped(const Gain& gain)
    {
        pclClient->QueueEffectSound(255);
        TellUse(gain, NotifyText(239), NotifyText(238));
    }

    void TellOnScreen(const std::u16string& text)
    {
        constexpr uint32_t grey = 0xDCDCDC;
        pclClient->GetMessage().SetMsg(text.c_str(), 0, grey);
    }
    void TellRepaired(const Gain& gain)
    {
        // The sound comes even when there is no name to tell, and the text on the screen does not
        // depend on the amount; only the chat line does.
        pclClient->QueueEffectSound(8);
        if (gain.name.empty())
            return;
        TellOnScreen(NotifyText(gain.WearsOut() ? 240 : 241).WithValues(gain.name));
        if (gain.update.amount)
            SendNews(NotifyText(243).WithValues(gain.name));
    }
    void TellMade(const Gain& gain)
    {
        pclClient->QueueEffectSound(7);
        if (gain.name.empty())
            return;
        TellOnScreen(NotifyText(243).WithValues(gain.name));
        SendNews(NotifyText(244).WithValues(gain.name));
    }

    void TellInBattle(const Gain& gain)
    {
        // Reasons 3 and 25 both come here, and the last argument tells the balloon which of them
        // it was. Without an amount only the sound is left.
        if (gain.update.amount)
            pclClient->GetBalloons().ShowItemGain(
                gain.update.charId, gain.update.place, &gain.item, gain.update.extra, gain.update.reason == 25);
        pclClient->QueueEffectSound(1917);
    }

    void TellInChat(const Gain& gain)
    {
        // While the box has its window, neither line nor sound comes from here; the same holds for
        // a gain without a name or amount.
        if (pclClient->GetDialog<CFPandoraBoxDlg>() || gain.name.empty() || gain.update.amount < 1)
            return;
        const std::u16string text = texts::ItemGained.With(u"itemname", gain.name, u"$itemnum", gain.update.amount);
        const cltPersonInfoChild* const self = FindOwnPerson();
        ShowLine(text);
        pclClient->AddChatMessage(self->GetSolName(gain.update.place), text.c_str(), 3);
        pclClient->QueueEffectSound(246);
    }

    void TellLost(const Gain& gain)
    {
        pclClient->QueueEffectSound(3);
        // Named after the old item, since the new one may be empty.
        ShowNotice(MessageBoxText(266), MessageBoxText(267).WithValues(FullName(gain.before)));
    }

    void TellTalkGift(const Gain& gain)
    {
        ShowInWindow(gain);
        if (auto* const talk = pclClient->GetDialog<CFSolTalk>())
            talk->BeginClose();
    }

    void TellAsNews(const Gain& gain)
    {
        // The news line needs a name and an amount above 0, while the window has its own condition
        // and is tried regardless.
        if (!gain.name.empty() && gain.update.amount > 0)
            AddNews(NotifyText(818).With(u"itemname", gain.name, u"$itemnum", gain.update.amount), 3);
        ShowInWindow(gain);
    }

    void TellCount(const Gain& gain)
    {
        // Of the two reasons that lead here, 22 takes text 1717 and 23 takes 1719.
        ShowLine(NotifyText(gain.update.reason == 22 ? 1717 : 1719).With(u"$itemnum", gain.update.amount));
    }

    void TellNamedCount(const Gain& gain)
    {
        if (!gain.name.empty())
            ShowLine(NotifyText(3032).With(u"ItemName", gain.name, u"$Num", gain.update.amount));
    }

    void ToCards(const Gain& gain)
    {
        // If the game's window exists it gets the line to show later, so that the chat doesn't
        // give the result away; otherwise the gain is told in the chat at once. The package and
        // the bingo choose in the same way.
        if (auto* const dialog = pclClient->GetDialog<CFCardGachaDlg>())
            dialog->DeferGainLine(gain.item, gain.update.amount);
        else
            TellInChat(gain);
    }
    void ToPackage(const Gain& gain)
    {
        if (auto* const dialog = pclClient->GetDialog<CFPackageCashPackDlg>())
            dialog->SetGainedItem(gain.item, gain.update.amount);
        else
            TellInChat(gain);
    }
    void ToBingo(const Gain& gain)
    {
        if (auto* const dialog = pclClient->GetDialog<FDailyBingoDlg>())
            dialog->DeferGainLine(gain.item, gain.update.amount);
        else
            TellInChat(gain);
    }
    void ToChallenge(const Gain& gain)
    {
        ShowInWindow(gain);
        // Opens the window if need be, unlike the card, package and bingo tellers, which only use
        // one that is there.
        if (auto* const dialog = pclClient->GetOrOpenDialog<CFGachaChallenge>())
            dialog->ResetChallenge();
    }
    void ToHotTime(const Gain& gain)
    {
        // An update without an item must not open the window, so the item is checked first.
        if (auto* const dialog = gain.item.unique > 0 ? pclClient->GetOrOpenDialog<CFHotTimeEventDlg>() : nullptr)
            dialog->ShowRewardNotice(gain.item.unique, InterfaceText(6017), InterfaceText(6018), 0, true);
    }
    void ToMarket(const Gain&) { RefreshDialog<CFMarketDlg>(); }
    void ToPandoraBox(const Gain&)
    {
        if (auto* const dialog = pclClient->GetDialog<CFPandoraBoxDlg>())
            dialog->RefreshSourceItems();
    }

    // With this reason the item is still stored and the open windows are recounted, but no teller
    // is called.
    constexpr int16_t kSilently = -19;

    // Which teller serves which reason. The table is searched from the top and the first match
    // wins, so a second row for the same reason would never be reached. A new reason needs a row
    // here if it is above 0, or nothing is told.
    constexpr struct
    {
        int16_t reason;
        void (*tell)(const Gain& gain);
    } kReasons[] = {
        { -17, TellReturned },
        { 1, TellGain },
        { 2, TellUsed },
        { 3, TellInBattle },
        { 4, TellInChat },
        { 5, TellGain },
        { 6, TellLost },
        { 7, TellGain },
        { 8, TellRepaired },
        { 9, TellMade },
        { 10, TellDropped },
        { 11, TellGainWithMoney },
        { 12, TellGainWithMoney },
        { 14, TellGain },
        { 15, TellTalkGift },
        { 17, TellAsNews },
        { 20, TellGainAloud },
        { 21, TellGainAloud },
        { 22, TellCount },
        { 23, TellCount },
        { 25, TellInBattle },
        { 26, ToMarket },
        { 27, ToCards },
        { 28, TellNamedCount },
        { 30, ToPackage },
        { 31, ToChallenge },
        { 34, ToBingo },
        { 35, ToHotTime },
        { 36, ToPandoraBox },
    };

    void Tell(const Gain& gain)
    {
        for (const auto& entry : kReasons)
            if (entry.reason == gain.update.reason)
                return entry.tell(gain);
        // Reasons of 0 and below that have no row count as a plain gain: -5 is told by TellGain,
        // while 13, which has no row either, passes in silence.
        if (gain.update.reason < 1)
            TellGain(gain);
    }

    // The first time, the player reads what such an item is for.
    CharCommand ItemChanged(const ItemUpdate& update)
    {
        constexpr size_t head = 4; // of the command's own
        CharCommand command{ .type = 2, .size = 96 };
        // The whole update travels inside the command, four bytes into its body, so it has to fit
        // behind them if either type is changed.
        std::memcpy(command.body + head, &update, sizeof update);
        return command;
    }

    // What is worn in the first ten places and the last shows on the figure.
    void RefreshLook(const ItemUpdate& update, const cltItem& item, cltCharClient& character)
    {
        const bool shows = (update.position >= 0 && update.position <= 9) || update.position == 14;
        // The flag is asked of the new item, not of the one it replaces.
        if (!shows || pclClient->GetItemManager().HasItemTypeFlag(item.unique, ItemTypeFlag::NotOnFigure))
            return;
        // The character himself is redrawn only for member 0. In battle there is a figure to look
        // up for each place, so the others are dressed there, and member 0 once more.
        if (update.place == 0)
            character.RefreshAppearance(true);
        if (!character.IsInBattle())
            return;
        if (cltBattleChar* const figure = pclClient->GetBattleChars().FindFigure(character.GetSlot(), update.place))
            figure->ApplyAppearance();
    }

    // Open windows that say how many of a thing he has.
    void Recount(const cltItem& before, const cltItem& item)
    {
        RefreshDialog<CFEmoInfoDlg>(); // what gestures take
        // Both sides are checked, because using up the last key leaves something else in its
        // place, and that must change the count as well.
        if (before.GetTypeIndex() != ItemClass::Key && item.GetTypeIndex() != ItemClass::Key)
            return;
        // The same class serves two windows, and the cast passes over an id whose window is
        // missing or of another class.
        for (const WindowId id : { CFHuntMapInfoDlg::kId, kKeyDictionaryWindow })
            if (auto* const grounds = dynamic_cast<CFHuntMapInfoDlg*>(pclClient->GetDialog(id)))
                grounds->ShowKey();
    }
}

// A window is told when either the old or the new item is of its kind, so that using up the last
// one is noticed too. None is opened here; only those that already exist hear of it.
void TellItemGames(const cltItem& before, const cltItem& item)
{
    constexpr int32_t cardTicket = 229, package = 238, socketTool = 306;
    const auto isOf = [](const cltItem& one, int32_t kind)
    {
        const cltItemInfo* const info = pclClient->GetItemManager().GetItemInfo(one);
        return info && info->GetKind() == kind;
    };
    const auto concerns = [&](int32_t kind) { return isOf(before, kind) || isOf(item, kind); };
    // With -1 the window learns that the ticket has gone: the old item was of kind 229 and the new
    // one is not.
    if (auto* const cards = concerns(cardTicket) ? pclClient->GetDialog<CFCardGachaDlg>() : nullptr)
        cards->RefreshTicket(isOf(item, cardTicket) ? item.unique : -1);
    if (auto* const dialog = concerns(package) ? pclClient->GetDialog<CFPackageCashPackDlg>() : nullptr)
        dialog->RefreshSourceItem();
    if (auto* const sockets = concerns(socketTool) ? pclClient->GetDialog<CFSocketExtractDlg>() : nullptr)
        sockets->SelectMaterial(item.unique);
}

// Stores one changed item and then spreads the news. The order matters: the bag is written first,
// because looks, counts and the enchanting check in the notice all start from what lies there.
// Then come the windows, the teller for the reason, the item games and the mark for new items.
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONITEMINFO)
{
    const auto update = msg.Body<ItemUpdate>();
    const CharSlot slot = update ? FindCharSlot(update->charId) : CharSlot();
    cltPersonInfoChild* const person = slot ? FindPersonOf(update->charId) : nullptr;
    auto* const training =
        update && update->place == CFSolEquipInven::kTrainee ? GetDialog<CFHouseSolHuntDlg>() : nullptr;
    cltSolInfo* const sol = training                                          ? training->GetShownMember()
                            : person && update->place < cltPersonInfo::kSquad ? person->GetSol(update->place)
                                                                              : nullptr;
    cltPItemInfo* const items = sol ? sol->GetItemInfo() : nullptr;
    constexpr int16_t wonOnBattlefield = 25; // also by those of whose things nothing is known
    // Without a bag to write to, the update ends here, except for another player's battlefield
    // gain: that one goes on without a place, just to be told.
    if (!items && (!update || slot == kOwnSlot || update->reason != wonOnBattlefield))
        return;
    const cltItem item = ItemOf(update->item);
    const bool isBooty = slot != kOwnSlot && update->reason == wonOnBattlefield; // it lies beside what he wears
    const bool inSecondList = update->secondList || isBooty;
    cltItem* const place = !items         ? nullptr
                           : inSecondList ? items->GetSecondRecord(update->position)
                                          : items->GetRecord(update->position);
    // The old item is needed further down, for the name of a lost thing and for the comparisons.
    // Without a place a default item stands for it.
    const cltItem before = place ? std::exchange(*place, item) : cltItem();
    // An equal serial means that the same item came back changed. The write above has replaced its
    // marks with the server's bytes, so they are set again.
    if (slot == kOwnSlot && before.serial == item.serial) // the server knows nothing of their marks
        MarkWornTalismans(person->GetTalismans());
    // The training window looks after its own member. For others only the first list can change
    // the look, since the second holds nothing worn.
    if (training)
        training->OnMemberItem(update->position);
    else if (place && !inSecondList)
        RefreshLook(*update, item, *GetCharManager().GetChar(slot));
    if (cltCharClient* const self = slot == kOwnSlot ? FindOwnChar() : nullptr)
        self->QueueCommand(ItemChanged(*update));
    auto* const smith = slot == kOwnSlot ? FindOpenDialog<CFRideStrengthenDlg>() : nullptr;
    if (smith && item.GetTypeIndex() == ItemClass::Ride)
        smith->RecheckSlots(); // with what its next level takes, also when nothing is told of it
    if (slot == kOwnSlot)
        Recount(before, item);
    // A silent change stops here: the bag, the look and the counts are up to date, but the item
    // games and the mark for new items are left alone.
    if (update->reason == kSilently)
        return;
    ::Tell(Gain{ *update, item, before, slot, FullName(item) });
    if (slot == kOwnSlot)
        TellItemGames(before, item);
    // Only the first list of member 0 has such marks. A new item sets the mark of its position,
    // and an emptied place clears it.
    if (slot == kOwnSlot && update->place == 0 && !update->secondList && (update->isNew || item.IsEmpty()))
        CFSolInvenAllDlg::SetNew(update->position, !item.IsEmpty());
    // Has to follow the teller, which may have opened the notice a moment ago.
    if (const auto* const cards = GetDialog<CFCardGachaDlg>(); cards && cards->IsVisible())
        SetDialogVisible(CFNotifyGetItemDlg::kId, false); // the game shows it
}

// Bags beside the squad's own.
ON_GAMEMSG(GAMEMSG_RESPONSE_EXTRAITEMINFO)
{
    constexpr uint8_t told = 2;
    const auto update = msg.Body<ExtraItemUpdate>();
    cltPersonInfoChild* const person = update ? FindPersonOf(update->charId) : nullptr;
    // Lists 0 to 3 exist; a higher number is turned away before it can choose a bag.
    if (!person || update->list > 3)
        return;
    ItemBytes bytes;
    // The message brings only the identity, which is laid at the front of an item's bytes;
    // CopyIdentity then takes it over into a fresh item, and that one is stored.
    std::ranges::copy(update->identity, bytes.bytes);
    cltItem item;
    item.CopyIdentity(ItemOf(bytes));
    (*person->GetExtraItems(update->list))[update->entry] = item;
    // The item is stored by now in any case; only the value 2 also puts it into the chat, with the
    // sound.
    if (update->announce != told)
        return;
    const std::u16string text = texts::ItemGained.With(u"itemname", FullName(item), u"$itemnum", item.count);
    ShowLine(text);
    AddChatMessage(person->GetSolName(0), text.c_str(), 3);
    QueueEffectSound(246);
}
