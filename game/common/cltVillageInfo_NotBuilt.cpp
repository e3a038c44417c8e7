#include "core/NotBuilt.h"
#include "game/common/cltVillageInfo.h"

int64_t TradingPostRow::GetBasePrice() const { return NOT_BUILT("villages"); }

int64_t TradingPostRow::GetPrice() const { return NOT_BUILT("villages"); }

int32_t cltVillageInfo::GetVillagePoint() const { return NOT_BUILT("villages"); }

bool cltVillageInfo::BuildDevelopmentText(char16_t*, size_t) const { return NOT_BUILT("villages"); }

bool cltVillageInfo::HasSiteKind(int32_t) const { return NOT_BUILT("villages"); }

bool cltVillageInfo::PlaceSite(int32_t, int32_t) { return NOT_BUILT("villages"); }

bool cltVillageInfo::RemoveSite(int32_t) { return NOT_BUILT("villages"); }

bool cltVillageInfo::IsBuilt(int32_t) const { return NOT_BUILT("villages"); }

bool cltVillageInfo::HasListedKind(int32_t) const { return NOT_BUILT("villages"); }

int32_t cltVillageInfo::CountListed() const { return NOT_BUILT("villages"); }

const cltVillageInfo::ListedStructure* cltVillageInfo::GetRandomListed() const { return NOT_BUILT("villages"); }

void cltVillageInfo::SumSites(int32_t (&)[5]) const { NOT_BUILT("villages"); }

void cltVillageInfo::SumSites(int32_t (&)[8]) const { NOT_BUILT("villages"); }

int32_t cltVillageInfo::FindTradingRow(int32_t) const { return NOT_BUILT("villages"); }
