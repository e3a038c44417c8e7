/*
 * ShowResult leaves its kind unread and passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsSolDirectingCompose.h"

void CFCorpsSolDirectingCompose::ShowResult(int32_t) { NOT_BUILT("CFCorpsSolDirectingCompose::ShowResult"); }
