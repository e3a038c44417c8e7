// The barter post, where items are given for items.
#pragma once

#include "core/Lasting.h"
#include "game/item/cltItem.h"
#include "game/town/cltStructureMngBasic.h"
#include "net/MsgRecords.h"

#include <vector>

struct BarterEntry
{
    cltItem item;
    int64_t amount = 0;
    int64_t unused = 0;
};
static_assert(sizeof(BarterEntry) == 72);

class cltBaterPostManager : public cltStructureMngBasic
{
public:
    static constexpr int32_t kMaxEntries = 200;

    cltBaterPostManager(); // reads both lists

    const BarterEntry* GetSellEntry(int32_t position) const; // null when there is none
    const BarterEntry* GetBuyEntry(int32_t position) const;
    void SetSellEntry(const BarterEntry& entry, int32_t position);
    void SetBuyEntry(const BarterEntry& entry, int32_t position);
    void SetServerEntries(const MsgRecords<BarterEntry>& entries); // what the server tells of the village's post

    static int32_t CalcExchangeCount(int64_t wanted, int64_t offered, int32_t count); // -1 refused

protected:
    Answered OperateOwn(const cltServerResponseValue& value) override;

private:
    std::vector<BarterEntry> sells, buys; // of the files
    OfHero<std::vector<BarterEntry>> told;
};
