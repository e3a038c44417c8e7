/*
 * Each method here only calls NOT_BUILT, and those with a result return its value.
 */
#include "client/managers/cltHousingTalkTable.h"

#include "core/NotBuilt.h"

bool cltHousingTalkTable::LoadData() { return NOT_BUILT("load data"); }

int32_t cltHousingTalkTable::BuildTalkList(
    int32_t, uint8_t, uint8_t, uint8_t, bool, std::vector<HousingTalkEntry>&) const
{
    return NOT_BUILT("build talk list");
}

int32_t cltHousingTalkTable::FindNextCode(int32_t, uint8_t, uint8_t, uint8_t, uint8_t) const
{
    return NOT_BUILT("find next code");
}

// The reference to an array accepts a buffer of exactly 2048 units; any other size fails to
// compile.
void cltHousingTalkTable::ExpandText(const char16_t*, char16_t (&)[2048]) const { NOT_BUILT("expand text"); }

int32_t cltHousingTalkTable::GetJobGroup(int32_t) const { return NOT_BUILT("get job group"); }
