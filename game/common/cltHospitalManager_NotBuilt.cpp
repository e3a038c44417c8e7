/*
 * Passes the hospital's own server answers to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/common/cltHospitalManager.h"

bool cltHospitalManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("hospital"); }
