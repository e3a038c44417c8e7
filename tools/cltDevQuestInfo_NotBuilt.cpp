/*
 * Defines cltDevQuestInfo's two message handlers with bodies that just invoke NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "tools/cltDevQuestInfo.h"

void cltDevQuestInfo::ApplyQuestInfo(const cltMsg&) { NOT_BUILT("cltDevQuestInfo::ApplyQuestInfo"); }
void cltDevQuestInfo::ApplyQuestTypeInfo(const cltMsg&) { NOT_BUILT("cltDevQuestInfo::ApplyQuestTypeInfo"); }
