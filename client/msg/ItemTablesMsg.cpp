// The server's tables around items: prices, drops, rates of strengthening.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/CFRideStrengthenDlg.h"
#include "dialogs/trade/CFItemInfoDlg.h"
#include "dialogs/trade/CFTradeNpcSellDlg.h"
#include "dialogs/world/CFMonsterInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltKindInfoSet.h"
#include "game/common/cltCharItemInfo.h"
#include "game/item/MarketPriceTable.h"
#include "game/item/MonsterItemGroup.h"
#include "game/item/RideTable.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltNPCItemInfo.h"
#include "game/item/cltRandomCapabilityInfo.h"
#include "net/MsgBody.h"
#include "net/UnpackedBody.h"
#include "net/records/ItemTables.h"

#include <vector>

// Takes over the tables that the server sends and puts them into the item manager, the price list
// of the traders and the kinds' drop sets. A handler reads a fixed layout, by offset and row
// count, stores the rows and then refreshes the windows that show them, where there are such
// windows. Drops arrive packed and share one unpacking helper, which numbers the records for the
// caller.
ON_GAMEMSG(GAMEMSG_RESPONSE_RANDOMCABILITY_INFO)
{
    if (const auto option = msg.Body<ExtraOptionRate>())
        GetRandomCapabilities().Add(option->key, option->option, option->rate);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRODUCTPRICE)
{
    const auto told = msg.Body<ProductPrice>();
    if (!told)
        return;
    GetNPCItemInfo().SetCachedPrice(told->unique, told->value, told->price);
    const cltItemInfo* const info = GetItemManager().GetItemInfo({ told->unique, told->value });
    // The flag needs all three: a known item, a market price above zero and an item made by hand.
    // The price itself is passed on in either case.
    const bool isAsked = info && told->marketPrice > 0 && IsMadeByHand(*info); // no trade tells the price of these
    GetItemManager().UpdateMarketPrice(told->unique, told->marketPrice, 0, isAsked, told->value);
    // Comes last, so that the trader's window finds both prices already stored.
    if (auto* const trader = GetDialog<CFTradeNpcSellDlg>())
        trader->OnPriceTold({ told->unique, told->value });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SPECIALSTRENTHEN_INFO)
{
    // Ordinary rows begin at byte 84 and safe ones at 10,484; the 10,400 bytes between them leave
    // 52 for each of the 200 rows.
    constexpr int32_t kRows = 200, kOrdinary = 84, kSafe = 10'484;
    using Row = SpecialStrengthenInfo::Row;
    const auto head = msg.Body<SpecialStrengthenHead>();
    if (!head)
        return;
    SpecialStrengthenInfo& info = GetItemManager().GetSpecialStrengthen();
    info.SetValues10(head->materials);
    info.SetValues11(head->values);
    for (const bool safe : { false, true })
    {
        std::vector<Row> rows;
        for (const Row row : msg.Records<Row>(safe ? kSafe : kOrdinary, kRows))
            rows.push_back(row);
        info.SetRows(safe, rows);
    }
    // Marked only when both sets of rows are stored; without a head nothing is changed at all.
    info.SetReceived();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RIDESTRENTHEN_INFO)
{
    constexpr int32_t kRows = 200;
    const auto head = msg.Body<RideStrengthenHead>();
    if (!head)
        return;
    std::vector<RideTable::StrengthenRow> rows;
    for (const auto row : msg.Records<RideTable::StrengthenRow>(sizeof *head, kRows))
        rows.push_back(row);
    RideTable& table = GetItemManager().GetRideTable();
    table.SetTableNumbers(head->tables);
    table.SetStrengthenRows(rows);
    table.SetLoaded();
    // The window looks at its slots again only after the rows are in and the table is marked as
    // loaded.
    if (auto* const dialog = FindOpenDialog<CFRideStrengthenDlg>())
        dialog->RecheckSlots();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AVARTARBREAK_INFO)
{
    constexpr int32_t kRecords = 200;
    std::vector<RideTable::BreakRecord> records;
    for (const auto record : msg.Records<RideTable::BreakRecord>(0, kRecords))
        records.push_back(record);
    GetItemManager().GetRideTable().SetBreakRecords(records);
}

// Drops come packed: the first of the records' numbers, then the records.
template <class Record, class Store>
static void UnpackRecords(const cltMsg& msg, int32_t count, Store store)
{
    const UnpackedBody body(msg);
    // The numbers run on from the first: with 501 in front, the records become 501, 502, 503. A
    // body without a number starts at 0. In 64 bits the count can't overflow near the end of the
    // 32-bit range.
    int64_t number = body.Body<int32_t>().value_or(0);
    for (const Record record : body.Records<Record>(sizeof(int32_t), count))
        store(number++, record);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_KINDITEMPROBABILITYSET)
{
    UnpackRecords<cltCharItemInfo>(msg, 250,
        [&](int64_t kind, const cltCharItemInfo& drops)
        {
            // Kind 0 and kinds beyond the last are skipped, and the check comes before the number
            // is narrowed to 32 bits.
            if (kind > 0 && kind <= cltKindInfoSet::kMaxKind)
                GetKindInfoSet().SetItemProbabilitySet(int32_t(kind), drops);
        });
    RefreshDialog<CFItemInfoDlg>();
    RefreshDialog<CFMonsterInfoDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GROUPITEMPROBABILITY)
{
    UnpackRecords<MonsterItemGroup>(msg, 75,
        [&](int64_t group, const MonsterItemGroup& drops) { GetItemManager().SetGroupItemProbability(group, drops); });
    RefreshDialog<CFItemInfoDlg>();
    RefreshDialog<CFMonsterInfoDlg>();
}

// What else can be sealed, and what it takes.
ON_GAMEMSG(GAMEMSG_RESPONSE_SEALINFODATA)
{
    constexpr size_t size = sizeof(cltItemUniqueList::Entry) * cltItemUniqueList::kEntries;
    const auto body = BodyOf(msg);
    // The flag is the one byte behind the entries, so the body must be longer than the list; one
    // of exactly that size is dropped.
    if (body.size() > size)
        GetItemManager().GetSealList().Set(body.first(size), body[size] != std::byte());
}
