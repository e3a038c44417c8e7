/*
 * Passes the lookups, the removal and the price table methods to NOT_BUILT; plain adding, clearing
 * and reading of the lists happens inline in the header.
 */
#include "client/managers/cltCashExchangeClient.h"

#include "core/NotBuilt.h"

void cltCashExchangeClient::RemoveOwnOrder(int64_t) { NOT_BUILT("remove own order"); }

// The const pointer lets callers read an entry but not change it.
const CashExchangeSellEntry* cltCashExchangeClient::GetSellEntry(int32_t) const { return NOT_BUILT("get sell entry"); }

const CashExchangeSellEntry* cltCashExchangeClient::FindSellEntry(int64_t, int64_t) const
{
    return NOT_BUILT("find sell entry");
}

int64_t cltCashExchangeClient::GetPreMarketValue() const { return NOT_BUILT("get pre market value"); }

void cltCashExchangeClient::SetPriceTables(const Uniques&, const Uniques&) { NOT_BUILT("set price tables"); }

bool cltCashExchangeClient::IsTradeable(int32_t) const { return NOT_BUILT("is tradeable"); }
