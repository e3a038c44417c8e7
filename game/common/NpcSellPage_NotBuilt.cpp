/*
 * Checks no goods and makes no items: the item references passed in are left unchanged.
 */
#include "core/NotBuilt.h"
#include "game/common/NpcSellPage.h"

bool NpcSellRow::IsValid() const { return NOT_BUILT("merchants' goods"); }

void NpcSellRow::MakeItem(cltItem&, bool) const { NOT_BUILT("merchants' goods"); }

bool NpcSellPage::IsValid() const { return NOT_BUILT("merchants' goods"); }

bool NpcSellPage::MakeRowItem(int32_t, cltItem&) const { return NOT_BUILT("merchants' goods"); }
