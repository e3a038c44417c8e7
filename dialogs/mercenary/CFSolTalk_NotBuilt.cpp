/*
 * Both methods do nothing but invoke NOT_BUILT with their own name.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolTalk.h"

void CFSolTalk::ShowSolState(const cltMsg&) { NOT_BUILT("CFSolTalk::ShowSolState"); }
void CFSolTalk::BeginClose() { NOT_BUILT("CFSolTalk::BeginClose"); }
