/*
 * The method and the free functions ignore their arguments, hand a label to NOT_BUILT and return
 * nothing. They keep no value between calls.
 */
#include "game/world/cltSpecialDropModel.h"

#include "core/NotBuilt.h"

void cltSpecialDropModel::ShowDropModel(int32_t) { NOT_BUILT("show Drop Model"); }
void SetLuckyDrop(int32_t) { NOT_BUILT("set Lucky Drop"); }
void SetExpBonusDrop(int32_t) { NOT_BUILT("set Exp Bonus Drop"); }
void ShowLuckyDropNotice() { NOT_BUILT("show Lucky Drop Notice"); }
void ShowExpBonusDrop() { NOT_BUILT("show Exp Bonus Drop"); }
void ShowDropNotice(int32_t) { NOT_BUILT("show Drop Notice"); }
