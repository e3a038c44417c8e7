/*
 * SetDamage ignores its message; both methods only hand their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFWorldBossDamageMeter.h"

void CFWorldBossDamageMeter::SetDamage(const cltMsg&) { NOT_BUILT("CFWorldBossDamageMeter::SetDamage"); }
void CFWorldBossDamageMeter::ToggleVisible() { NOT_BUILT("CFWorldBossDamageMeter::ToggleVisible"); }
