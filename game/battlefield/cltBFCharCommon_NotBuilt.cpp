/*
 * Gives these members of cltBFCharCommon a body made of NOT_BUILT alone, handed the member's
 * qualified name, and returns what it yields as bool, int32_t or Point. No field is read, and the
 * reference given to CanRebirth is not written. The string repeats the name by hand, so a renamed
 * member needs both changed.
 */
#include "core/NotBuilt.h"
#include "game/battlefield/cltBFCharCommon.h"

bool cltBFCharCommon::CanRebirth(int32_t&) const { return NOT_BUILT("cltBFCharCommon::CanRebirth"); }
bool cltBFCharCommon::IsDead() const { return NOT_BUILT("cltBFCharCommon::IsDead"); }
bool cltBFCharCommon::IsMyTeam() const { return NOT_BUILT("cltBFCharCommon::IsMyTeam"); }
void cltBFCharCommon::ProcessRoomOut() { NOT_BUILT("cltBFCharCommon::ProcessRoomOut"); }
bool cltBFCharCommon::CanOutAllTransportShip() const { return NOT_BUILT("cltBFCharCommon::CanOutAllTransportShip"); }
int32_t cltBFCharCommon::GetUnique() const { return NOT_BUILT("cltBFCharCommon::GetUnique"); }
int32_t cltBFCharCommon::GetOwner() const { return NOT_BUILT("cltBFCharCommon::GetOwner"); }
int32_t cltBFCharCommon::GetTeam() const { return NOT_BUILT("cltBFCharCommon::GetTeam"); }
int32_t cltBFCharCommon::GetSquadSlot() const { return NOT_BUILT("cltBFCharCommon::GetSquadSlot"); }
int32_t cltBFCharCommon::GetLife() const { return NOT_BUILT("cltBFCharCommon::GetLife"); }
Point cltBFCharCommon::GetCell() const { return NOT_BUILT("cltBFCharCommon::GetCell"); }
int32_t cltBFCharCommon::GetShip() const { return NOT_BUILT("cltBFCharCommon::GetShip"); }
