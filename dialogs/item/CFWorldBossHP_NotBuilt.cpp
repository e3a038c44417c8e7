/*
 * SetHp drops its four values and only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFWorldBossHP.h"

void CFWorldBossHP::SetHp(int32_t, int64_t, int64_t, int32_t) { NOT_BUILT("CFWorldBossHP::SetHp"); }
