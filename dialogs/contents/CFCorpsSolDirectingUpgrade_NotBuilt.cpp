/*
 * Good or bad, ShowResult makes the same call to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsSolDirectingUpgrade.h"

void CFCorpsSolDirectingUpgrade::ShowResult(bool) { NOT_BUILT("CFCorpsSolDirectingUpgrade::ShowResult"); }
