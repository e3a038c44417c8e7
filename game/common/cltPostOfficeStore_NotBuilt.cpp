#include "core/NotBuilt.h"
#include "game/common/cltPostOfficeStore.h"

PostLetter* cltPostOfficeStore::FindPostLetter(int32_t, int32_t) { return NOT_BUILT("post office"); }

cltItem* cltPostOfficeStore::FindMailItem(int32_t, int32_t) { return NOT_BUILT("post office"); }

void cltPostOfficeStore::AddPostLetter(const PostLetter&, int32_t) { NOT_BUILT("post office"); }

void cltPostOfficeStore::RemovePostLetter(int32_t, int32_t) { NOT_BUILT("post office"); }

void cltPostOfficeStore::ClearPostBox(int32_t) { NOT_BUILT("post office"); }

void OpenPostOfficeSendTo(const char16_t*, const char16_t*) { NOT_BUILT("post office"); }

bool OpenPostOfficeSendToAmount(const char16_t*, int32_t) { return NOT_BUILT("post office"); }
