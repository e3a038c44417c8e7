// What comes of using special items: mostly one window shows it.
#include "client/msg/ClientMsgMap.h"
#include "core/Utf.h"
#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/event/CFEverdayGiveResultDlg.h"
#include "dialogs/event/CFGachaChallenge.h"
#include "dialogs/event/CFSocketExtractDlg.h"
#include "dialogs/item/CFGetPackItemDlg.h"
#include "dialogs/item/CFGetPackSelectDlg.h"
#include "dialogs/item/CFMassBoxOpenDlg.h"
#include "dialogs/item/CFMassBoxOpenResultDlg.h"
#include "dialogs/item/CFSocketSystemDlg.h"
#include "dialogs/item/ItemDictionaryDlg.h"
#include "dialogs/quest/CFDiaryMainDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltServerResponseValue.h"
#include "game/item/cltItemCombinationList.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltMapManager.h"
#include "net/records/ItemUse.h"
#include "net/records/PackItems.h"
#include "platform/File.h"
#include "present/managers/CutSceneManager.h"
#include "present/managers/LiteCutSceneManager.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/cltDUIManager.h"

#include <cstring>

// Turns messages about used items, packs, sockets and cards into changes of the player's records
// and into windows, lines and effects. Where a body is read as a record it is tested first, then
// the data is stored, and the windows are told after that. The function here is the shared way to
// an own item: it gives null unless the person exists, the member is 0 to 8 and present, and the
// slot lies within his items, so numbers from a message may be passed as they came. Both socket
// messages go on to SetSockets, which compares the item before it writes.
static cltItem* FindOwnItem(int32_t member, int32_t slot)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    cltSolInfo* const sol = self && member >= 0 && member <= 8 ? self->GetSol(member) : nullptr;
    cltPItemInfo* const items = sol ? sol->GetItemInfo() : nullptr;
    return items && slot >= 0 && slot < items->GetCount() ? items->GetRecord(slot) : nullptr;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PREMIUM_INFO)
{
    const auto premium = msg.Body<PremiumItem>();
    // The bytes replace the item as a whole, so cltItem must keep the layout that the message
    // uses. Only member 0 is looked at here.
    if (cltItem* const item = premium ? FindOwnItem(0, premium->slot) : nullptr)
        std::memcpy(static_cast<void*>(item), premium->item.bytes, sizeof *item);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMEFFECT)
{
    const auto news = msg.Body<ItemEffect>();
    // True ends it here: the effect has found its person among the housing characters. Otherwise
    // the same id is looked up among the ordinary ones.
    if (news && GetHousingChars().PlayEffectOnPerson(news->charId, news->effect))
        return;
    // Without a body the slot stays empty and the character null, so the return below also keeps
    // news from being read when it is not there.
    const CharSlot slot = news ? FindCharSlot(news->charId) : CharSlot();
    const cltCharClient* const character = slot ? GetCharManager().GetUserChar(slot) : nullptr;
    if (!character)
        return;
    // In a fight the effect goes to one member of the character's party, outside it to the figure
    // on the map.
    if (!character->IsInBattle())
        GetEffectManager().PlayEffect(character->GetChar3DKey(), news->effect, true);
    else
        character->PlayInFight(news->effect, news->member);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SHOWCUTSCENE)
{
    const auto id = msg.Body<uint16_t>();
    if (!id)
        return;
    // The message holds just a number and not which kind of scene it means, so both managers get
    // it.
    GetCutScenes().PlayById(*id);
    GetLiteCutScenes().PlayScript(*id);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEROOMEVENTCUTSCENECSTART)
{
    // The order of the fields is that of the message: first the scene, then the room.
    struct Scene
    {
        int32_t id, room;
    };
    const auto scene = msg.Body<Scene>();
    const cltCharClient* const self = scene ? FindOwnChar() : nullptr;
    // Who is in another room by now, or in none that matches, does not see the scene.
    if (!self || self->GetBattleRoomIndex() != scene->room)
        return;
    if (auto script = GetLiteCutScenes().GetScriptRows(scene->id); !script.empty())
        PlayLiteCutScene(std::move(script)); // at once: it belongs to the fight
}

ON_GAMEMSG(GAMEMSG_RESPONSE_USEATLASSTONE)
{
    const auto stone = msg.Body<StonePoint>();
    // The range is tested before the cast to a byte: 256 would otherwise become 0 and change the
    // points of the first stone.
    if (stone && FindOwnPerson() && stone->index >= 0 && stone->index <= UINT8_MAX)
        FindOwnPerson()->SetStonePoint(uint8_t(stone->index), stone->points);
    RefreshDialog<CFDiaryMainDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_INITATLASSTONEPOINT)
{
    // The message needs no body: indices 0 to 11 are set to 0 points one by one.
    constexpr uint8_t stones = 12;
    for (uint8_t i = 0; FindOwnPerson() && i < stones; i++)
        FindOwnPerson()->SetStonePoint(i, 0);
    RefreshDialog<CFDiaryMainDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_USEDICTIONARYITEM)
{
    constexpr int32_t keys = 6;
    const auto news = msg.Body<DictionaryNews>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!news || !self)
        return;
    // Every book is recorded; what follows is for book 6 alone.
    self->GetDictionary().SetWord(news->book, uint32_t(news->low), uint32_t(news->high), news->entry, news->count);
    if (news->book != keys)
        return;
    const DictionaryEntry* const entry = GetItemManager().FindDictionaryEntry(ItemClass::Key, news->entry, 0);
    // An entry that is not found gives an empty name, and then no line is shown.
    const std::u16string item = entry ? ItemName({ entry->unique }) : std::u16string();
    if (!item.empty())
        ShowLine(NotifyText(1956).With(u"itemname", item, u"itemnum", Format(u"%d", news->count)));
    // The window is looked up by its id, so its type has to be asked for. The cast gives null when
    // it is closed or is no collection book, and then nothing is turned to the new entry.
    if (auto* const book = entry ? dynamic_cast<CollectionBook*>(GetDialog(kKeyFamily.dictionaryDialog)) : nullptr)
        book->ShowItem(entry->unique);
}

// --- Packs and boxes -------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_PACKITEMINFO)
{
    // Done before the pack window is fetched, as in the other two pack answers, so its pointer is
    // taken only when the closing is over.
    GetDUIManager().CloseQueuedDialogs();
    if (auto* const dialog = GetOrOpenDialog<CFGetPackItemDlg>())
        dialog->Start(msg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PACKITEMCONFIRM)
{
    const auto result = msg.Body<PackResult>();
    if (!result)
        return;
    GetDUIManager().CloseQueuedDialogs();
    cltItem item;
    item.unique = result->unique;
    item.variant = result->variant;
    item.grade = result->grade;
    // An item number of 0 means that there is no item, and count then carries the server's
    // response code. With any other number it is the amount. The window gets the result in both
    // cases, so it has to cope with an empty item.
    if (result->unique == 0)
        ServerRtnValOperate({ .code = result->count });
    else
        ClampToTenThousand(item, result->count);
    if (auto* const dialog = GetOrOpenDialog<CFGetPackItemDlg>())
        dialog->ShowResult(item);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PACKSELECTINFO)
{
    GetDUIManager().CloseQueuedDialogs();
    if (auto* const dialog = GetOrOpenDialog<CFGetPackSelectDlg>())
        dialog->Start(msg);
}

template <void (CFMassBoxOpenResultDlg::*show)(const cltMsg&)>
static void ShowBoxes(const cltMsg& msg)
{
    // The opened boxes are cleared only where their window is still there, while the result window
    // is opened if need be. Opening and breaking differ just in the method given as the template
    // argument.
    if (auto* const source = pclClient->GetDialog<CFMassBoxOpenDlg>())
        source->ClearBox();
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFMassBoxOpenResultDlg>())
        (dialog->*show)(msg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MASSBOXOPEN) { ShowBoxes<&CFMassBoxOpenResultDlg::ShowOpenResult>(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_MASSBOXBREAK) { ShowBoxes<&CFMassBoxOpenResultDlg::ShowBreakResult>(msg); }

// --- Treasures -------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_TREASUREMSG)
{
    const auto news = msg.Body<TreasureNews>();
    // Started minutes count in full: 61 seconds give 1 + 1 = 2, 60 give 1. A time of 0 or less
    // gives no more than 0.
    const int64_t minutes = news ? news->seconds / 60 + (news->seconds % 60 > 0) : 0;
    char16_t title[128] = {}, village[128] = {};
    // The minutes are tested first: they are 0 when there is no body, so news is not touched then.
    // MakeMapTitle also fills the title, which the text below needs.
    if (minutes <= 0 || news->kind != 0 || !GetMapManager().MakeMapTitle(news->map, title, false, false))
        return;
    GetMapPositionText(news->map, news->x, news->y, village);
    // From 60 minutes on the time is split: 135 become 2 hours and 15 minutes. Below that the
    // minutes stand alone.
    const std::u16string time = minutes >= 60 ? NotifyText(622).With(u"$hour", minutes / 60, u"$min", minutes % 60)
                                              : texts::MinutesLeft.With(u"$min", minutes);
    const std::u16string text = NotifyText(626).With(
        u"time", time, u"mapname", title, u"villname", village, u"$posx", news->x, u"$posy", news->y);
    AddNews(text);
    ShowLine(text);
}

// --- Sockets ---------------------------------------------------------------------------------------------------------

static constexpr int16_t kSocketsDone = 10;

// An item whose sockets hold something else now; null when it is another one than the server knows.
static cltItem* SetSockets(
    const SocketPiece& piece, const uint8_t (&kinds)[3], int16_t levels, const int16_t (&values)[3])
{
    // Member and slot come from the message; FindOwnItem gives null for those out of range.
    cltItem* const item = FindOwnItem(piece.member, piece.slot);
    cltItem before;
    // The server sends the item as it was before the change. Its bytes are copied into a real
    // cltItem, so that IsSameItem can compare the two.
    std::memcpy(static_cast<void*>(&before), piece.before.bytes, sizeof before);
    // This has to come before the first write: the slot may hold something else by now, and that
    // must not get these sockets.
    if (!item || !item->IsSameItem(&before, true, false))
        return nullptr;
    item->subValue = levels;
    std::ranges::copy(kinds, item->slotKind);
    std::ranges::copy(values, item->slotValue);
    return item;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEM_SOCKET)
{
    const auto sockets = msg.Body<ItemSockets>();
    const cltItem* const item =
        sockets ? SetSockets(sockets->piece, sockets->kinds, sockets->levels, sockets->values) : nullptr;
    if (!item)
        return;
    ShowLine(NotifyText(2936), kLineGold);
    QueueEffectSound(kSocketsDone);
    if (auto* const dialog = GetDialog<CFSocketSystemDlg>())
        dialog->Revalidate();

    // A kind of 0 is an empty socket: the kinds 5, 0, 7 count as 2 filled ones.
    const auto filled = std::ranges::count_if(item->slotKind, [](uint8_t kind) { return kind != 0; });
    // Must start as an empty string, because the option lines are appended to what is there.
    char16_t options[1024] = {};
    cltItem::AppendOptionLines(options, *item);
    ShowNotice(MessageBoxText(1250), MessageBoxText(1251).With(u"$Num", int32_t(filled)) + u"<C04>\r\n\r\n" +
                                         texts::SocketsTitle.Get() + u"</C>" + options);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEM_SOCKET_EXTRACT)
{
    constexpr int32_t success = 1;
    const auto moved = msg.Body<MovedSockets>();
    if (!moved)
        return;
    uint8_t kinds[3];
    // The first item has one kind more than it has sockets, and a leading 0 is skipped: 0, 4, 5, 6
    // gives 4, 5, 6, and 4, 5, 6, 0 gives the same. The copy can reach index 3, so the field needs
    // four entries.
    std::copy_n(moved->firstKinds + (moved->firstKinds[0] ? 0 : 1), std::size(kinds), kinds);
    // Both items are brought up to date before the result is looked at. The result decides only
    // whether the player is told.
    const cltItem* from = SetSockets(moved->first, kinds, moved->firstLevels, moved->firstValues);
    const cltItem* to = SetSockets(moved->second, moved->secondKinds, moved->secondLevels, moved->secondValues);
    if (moved->result != success || !from || !to)
        return;
    // The notice has to name the item that now holds the sockets as the receiver. If the second is
    // empty and the first is not, the move went the other way, and the roles are exchanged.
    if (to->slotKind[0] == 0 && from->slotKind[0] != 0)
        std::swap(from, to);
    ShowLine(NotifyText(3064), kLineGold);
    QueueEffectSound(kSocketsDone);
    if (auto* const dialog = GetDialog<CFSocketExtractDlg>())
        dialog->Revalidate();
    char16_t options[1024] = {};
    cltItem::AppendOptionLines(options, *to);
    ShowNotice(MessageBoxText(1359), MessageBoxText(1357).With(u"SocketExtractItem", ItemName(*from), u"SocketSetItem",
                                         ItemName(*to), u"ExtractOption", options));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMVALIDCHECK)
{
    const auto values = msg.Records<int32_t>(4, 1);
    // A message without the value changes nothing in the window.
    if (auto* const dialog = GetDialog<CFSocketSystemDlg>(); dialog && values.size() == 1)
        dialog->SetCheckResult(values[0]);
}

// --- Books, cards, recipes -------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_ANALYSIS_ITEM)
{
    constexpr int32_t cards = 5;
    // Five first values, then five second ones, not pairs: card 2 takes the numbers at 2 and 7.
    const auto values = msg.Body<std::array<int32_t, 2 * cards>>();
    auto* const dialog = values ? GetDialog<CFCardRouletteDlg>() : nullptr;
    if (!dialog || !dialog->IsWaiting()) // after so long a time he has put his cards away
        return;
    for (int32_t i = 0; i < cards; i++)
        dialog->SetCard((*values)[size_t(i)], (*values)[size_t(cards + i)], i);
    if (!dialog->IsVisible())
        dialog->Show();
    dialog->ShowResult();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ANALYSIS_ITEMEXP)
{
    // The unused field keeps its place, so that low and high are read from the right bytes.
    struct Gain
    {
        int32_t skill, unused;
        uint32_t low, high;
    };
    const auto gain = msg.Body<Gain>();
    if (!gain)
        return;
    // The amount comes in two halves: high 1 and low 5 make 4294967301. High is widened before the
    // shift, since shifting a 32-bit value by 32 is undefined.
    if (auto* const dialog = GetDialog<CFCardRouletteDlg>())
        dialog->ShowSkillExp(gain->skill, int64_t(uint64_t(gain->high) << 32 | gain->low));
    AddNews(NotifyText(1355).With(u"$gainmakeexp", int64_t(uint64_t(gain->high) << 32 | gain->low)), 1);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GACHACHALLENGE)
{
    const auto draw = msg.Body<GachaDraw>();
    // The body is asked first, so an unreadable message does not open an empty window.
    if (auto* const dialog = draw ? GetOrOpenDialog<CFGachaChallenge>() : nullptr)
        dialog->StartRoulette(*draw);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GACHACHALLENGEITEMSET)
{
    const auto state = msg.Body<GachaState>();
    if (auto* const dialog = state ? GetOrOpenDialog<CFGachaChallenge>() : nullptr)
        dialog->RestoreChallenge(*state);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GACHACHALLENGEITEMGET)
{
    if (auto* const dialog = GetOrOpenDialog<CFGachaChallenge>())
        dialog->ResetChallenge();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVERYDAYGIVE)
{
    const auto gift = msg.Body<DailyGift>();
    if (auto* const dialog = gift ? GetOrOpenDialog<CFEverdayGiveResultDlg>() : nullptr)
        dialog->AddResult(*gift);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TICKET_MAKE)
{
    const auto result = msg.Body<int32_t>();
    // Title and text are counted on from the result: 1 gives 6546 and 1476, 2 gives 6547 and 1477.
    // Other results show nothing.
    if (result && (*result == 1 || *result == 2))
        ShowBox(InterfaceText(6545 + *result), MessageBoxText(1475 + *result));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMCOMBINATION_INFOSERVER) { GetItemCombinations().OnInfo(msg); }

// What a pack can hold, for game masters.
ON_GAMEMSG(GAMEMSG_RESPONSE_GMCOMMAND_PACKITEMINFO)
{
    platform::File list(u"PackItemInfo.txt", platform::OpenMode::Create);
    // The columns follow the order of the values written below; change both together.
    list.Write("PackItemInfo\r\nItemUnique\titemParam\tItemName\tItemRank\tMinNum\tMaxNum\tRatio\tCashMsg\r\n");
    // Entries without a positive item number are left out. The item names need the conversion to
    // UTF-8, the plain heading does not.
    for (const PackContent item : msg.Records<PackContent>(0))
        if (item.unique > 0)
            list.Write(ToUtf8(Format(u"%d\t%d\t%s\t%d\t%d\t%d\t%d\t%d\r\n", item.unique, item.variant,
                ItemName({ item.unique, item.variant }), item.grade, item.min, item.max, item.ratio, item.isTold)));
}
