#include "core/NotBuilt.h"
#include "game/common/cltStructureMngBasic.h"

void cltStructureMngBasic::EnterStructure() { NOT_BUILT("town structures"); }

int32_t cltStructureMngBasic::ServerRtnValOperate() { return NOT_BUILT("town structures"); }

void cltStructureMngBasic::SetStrInfo(const cltStrInfo&) { NOT_BUILT("town structures"); }

bool cltStructureMngBasic::IsStructureOwner(int32_t) const { return NOT_BUILT("town structures"); }

bool cltStructureMngBasic::IsOwnGuildMaster(int32_t) const { return NOT_BUILT("town structures"); }

void cltStructureMngBasic::FillOwnerText(CDUIEditBox&) const { NOT_BUILT("town structures"); }

void cltStructureMngBasic::FillHistoryList(CDUIListBox&) { NOT_BUILT("town structures"); }

void cltStructureMngBasic::MakeTitle() { NOT_BUILT("town structures"); }

int32_t CalcStoreFee(const cltStrInfo&, const cltItem&) { return NOT_BUILT("town structures"); }

bool GetStructurePlaceText(uint8_t, uint8_t, char16_t (&)[128], bool) { return NOT_BUILT("town structures"); }

int64_t GetGuildTax(int32_t) { return NOT_BUILT("town structures"); }

bool IsWarehouseOpen(int32_t) { return NOT_BUILT("town structures"); }
