/*
 * Defines four cltSolMagicList methods that hand a label to NOT_BUILT and leave the entries
 * untouched; all but RemoveOldest return its result.
 */
#include "game/char/cltSolMagicList.h"

#include "core/NotBuilt.h"

int32_t cltSolMagicList::AddOrUpdate(const AppliedMagic&, const MagicAttribute&) { return NOT_BUILT("add or update"); }
int32_t cltSolMagicList::Find(int32_t, int32_t) const { return NOT_BUILT("find"); }
bool cltSolMagicList::Remove(int32_t) { return NOT_BUILT("remove"); }
void cltSolMagicList::RemoveOldest() { NOT_BUILT("remove oldest"); }
