/*
 * Answers each prompt call with a labelled NOT_BUILT; Add returns its result and keeps no text.
 */
#include "client/present/CPromptMgr.h"

#include "core/NotBuilt.h"

bool CPromptMgr::Add(const char16_t*, int32_t, uint32_t) { return NOT_BUILT("add"); }

void CPromptMgr::Clear() { NOT_BUILT("clear"); }

void CPromptMgr::Action() { NOT_BUILT("action"); }
