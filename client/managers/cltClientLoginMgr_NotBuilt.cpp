/*
 * Forwards the login steps and the handling of server messages to NOT_BUILT, while the simple
 * setters and getters stay inline in the class.
 */
#include "client/managers/cltClientLoginMgr.h"

#include "core/NotBuilt.h"

// The member initializers have run by now, so state is 0 and all flags are false.
cltClientLoginMgr::cltClientLoginMgr() { NOT_BUILT("making clt client login mgr"); }

cltClientLoginMgr::~cltClientLoginMgr() = default;

void cltClientLoginMgr::Reset() { NOT_BUILT("reset"); }

int32_t cltClientLoginMgr::LoginAction() { return NOT_BUILT("login action"); }

int32_t cltClientLoginMgr::WorldEnterAction() { return NOT_BUILT("world enter action"); }

int32_t cltClientLoginMgr::CharEnterAction() { return NOT_BUILT("char enter action"); }

// IsProvider, GetProviderGroup and IsProviderGroup all build on this value; the group is its upper
// four bits, so 0x23 belongs to group 2.
uint8_t cltClientLoginMgr::GetProviderCode() const { return NOT_BUILT("get provider code"); }

void cltClientLoginMgr::SelectWorldById(int32_t) { NOT_BUILT("select world by id"); }

void cltClientLoginMgr::SetServerList(std::span<const std::byte>) { NOT_BUILT("set server list"); }

void cltClientLoginMgr::UpdateServerStatus(std::span<const std::byte>) { NOT_BUILT("update server status"); }

void cltClientLoginMgr::FillLoginRequest(std::span<std::byte>) { NOT_BUILT("fill login request"); }

bool cltClientLoginMgr::IsReloginFailing() { return NOT_BUILT("is relogin failing"); }

bool cltClientLoginMgr::IsDataComplete() const { return NOT_BUILT("is data complete"); }
