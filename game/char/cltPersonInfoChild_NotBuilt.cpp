#include "game/char/cltPersonInfoChild.h"

#include "core/NotBuilt.h"

void cltPersonInfoChild::SetFormation(int32_t, int16_t) { NOT_BUILT("set formation"); }
bool cltPersonInfoChild::MakeMagicDesc(int32_t, int32_t, char16_t (&)[1024]) const
{
    return NOT_BUILT("make magic desc");
}
bool cltPersonInfoChild::MakeGaugeSkillDesc(int32_t, char16_t (&)[512]) const
{
    return NOT_BUILT("make gauge skill desc");
}
bool cltPersonInfoChild::ApplyPart1(std::span<const std::byte>) { return NOT_BUILT("apply part1"); }
