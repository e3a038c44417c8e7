#include "core/NotBuilt.h"
#include "game/common/CMagicMgr.h"

CMagicMgr::CMagicMgr() { NOT_BUILT("magic"); }

CMagicMgr::~CMagicMgr() {}

void CMagicMgr::LoadMagicData(bool) { NOT_BUILT("magic"); }

bool CMagicMgr::HasMagicMapArea(int32_t) const { return NOT_BUILT("magic"); }

const ThunderInfo* CMagicMgr::FindThunderInfo(int32_t) const { return NOT_BUILT("magic"); }

const FireBallInfo* CMagicMgr::FindFireBallInfo(int32_t) const { return NOT_BUILT("magic"); }

int32_t CMagicMgr::CreateMagic(const MagicStartInfo&, bool, bool) { return NOT_BUILT("magic"); }

void CMagicMgr::SetMagicParams(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("magic"); }

void CMagicMgr::Action() { NOT_BUILT("magic"); }

void CMagicMgr::ClearMagicObjects() { NOT_BUILT("magic"); }
