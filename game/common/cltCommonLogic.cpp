#include "game/common/cltCommonLogic.h"

#include <algorithm>

cltCommonLogic* pclLogic = nullptr;
std::atomic<uint32_t> cltCommonLogic::exitMark = 0;

cltCommonLogic::cltCommonLogic(std::u16string_view title, RunMode runMode, int32_t serviceArea)
    : title(title), runMode(runMode), serviceArea(serviceArea)
{
    pclLogic = this;
}

cltCommonLogic::~cltCommonLogic()
{
    // In this order, not the members': later ones are used by the destructors of earlier ones.
#define MANAGER(type, name) pcl##name.reset();
#include "game/common/CommonManagers.inc"
#undef MANAGER
    for (auto& tool : devTools)
        tool.reset();
    if (pclLogic == this)
        pclLogic = nullptr;
}

void cltCommonLogic::RequestExit(bool now) { exitMark = now || !pclLogic ? 1 : std::max(pclLogic->GetClock(), 1u); }

bool cltCommonLogic::HasRoomValue(int32_t value) const
{
    return std::ranges::find(roomValues, value) != roomValues.end();
}

int32_t GetLevelGrade(int32_t level) { return std::clamp(level / 10 + 4, 12, 16); }
