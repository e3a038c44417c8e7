#include "core/NotBuilt.h"
#include "game/common/cltRepairData.h"

cltRepairData::cltRepairData() { NOT_BUILT("repair costs"); }

int32_t cltRepairData::GetRepairValue(int32_t) const { return NOT_BUILT("repair costs"); }

int32_t cltRepairData::GetFirstRepairValue() const { return NOT_BUILT("repair costs"); }

float cltRepairData::CalcRepairCost(int32_t, int32_t, int32_t) const { return NOT_BUILT("repair costs"); }

int32_t cltRepairData::CalcMemberRepairCost(int32_t, int32_t) const { return NOT_BUILT("repair costs"); }

int32_t cltRepairData::CalcContainerRepairCost(int32_t, int32_t, const cltPItemInfo*) const
{
    return NOT_BUILT("repair costs");
}

const cltRepairData::Entry* cltRepairData::Find(int32_t) const { return NOT_BUILT("repair costs"); }
