/*
 * Bodies for the invasion notices and lookups, each handing a text to NOT_BUILT. GetInfo and
 * FindByStage return its result as a pointer to Info, which is only declared in the header, so
 * callers here can't look inside it.
 */
#include "client/managers/cltHistoryInvasionInfo.h"

#include "core/NotBuilt.h"

const cltHistoryInvasionInfo::Info* cltHistoryInvasionInfo::GetInfo(int32_t) const { return NOT_BUILT("get info"); }

const cltHistoryInvasionInfo::Info* cltHistoryInvasionInfo::FindByStage(int32_t) const
{
    return NOT_BUILT("find by stage");
}

void cltHistoryInvasionInfo::UpdateState(const cltMsg&) { NOT_BUILT("update state"); }

void cltHistoryInvasionInfo::Warp(int32_t) { NOT_BUILT("warp"); }

void cltHistoryInvasionInfo::ShowNotice(const char16_t*, int32_t) { NOT_BUILT("show notice"); }

void cltHistoryInvasionInfo::NoticeUpside(const cltMsg&) { NOT_BUILT("notice upside"); }

void cltHistoryInvasionInfo::BossKillNotice(const cltMsg&) { NOT_BUILT("boss kill notice"); }

void cltHistoryInvasionInfo::CloseDialogs() { NOT_BUILT("close dialogs"); }
