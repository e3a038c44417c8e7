/*
 * Gives the text-motion methods bodies that hand a fixed label to NOT_BUILT and do nothing more
 * here. No parameter has a name, so no text, colour or flag passed in is read, and no member is
 * stored or changed. Calls therefore need no order among themselves.
 */
#include "client/present/cltTextMotion.h"

#include "core/NotBuilt.h"

void cltTextMotion::SetLineforText(const char16_t*, int32_t, bool) { NOT_BUILT("set linefor text"); }

void cltTextMotion::SetLineforTextDirect(const char16_t*, int32_t, bool) { NOT_BUILT("set linefor text direct"); }

void cltTextMotion::SetLineStyle(uint8_t, uint32_t) { NOT_BUILT("set line style"); }

void cltTextMotion::SetVillageGuild(const char16_t*, int32_t) { NOT_BUILT("set village guild"); }

void cltTextMotion::SetStatusLine(const char16_t*) { NOT_BUILT("set status line"); }

void cltTextMotion::ClearStatusLine() { NOT_BUILT("clear status line"); }

// The macro's result has to convert to bool here, while the void methods drop it; the answer does
// not depend on an earlier SetStatusLine or ClearStatusLine.
bool cltTextMotion::IsStatusLineSet() const { return NOT_BUILT("is status line set"); }

void cltTextMotion::SetTimeLine(const char16_t*) { NOT_BUILT("set time line"); }

void cltTextMotion::ClearTimeLine() { NOT_BUILT("clear time line"); }

bool cltTextMotion::IsTimeLineSet() const { return NOT_BUILT("is time line set"); }

void cltTextMotion::Action() { NOT_BUILT("action"); }

void cltTextMotion::ShowVillageGuild() { NOT_BUILT("show village guild"); }

void cltTextMotion::ShowLineforText() { NOT_BUILT("show linefor text"); }

void cltTextMotion::ShowMovePosLineforText() { NOT_BUILT("show move pos linefor text"); }

void cltTextMotion::DrawStatusLine() { NOT_BUILT("draw status line"); }

void cltTextMotion::DrawTimeLine() { NOT_BUILT("draw time line"); }

void cltTextMotion::ShowGuildFightText() { NOT_BUILT("show guild fight text"); }
