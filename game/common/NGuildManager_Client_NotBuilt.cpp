/*
 * Lets code that uses the guild manager link while no guild is kept or shown. The methods ignore
 * their arguments, so records, buffs and money changes passed in are not stored, and output
 * parameters are not filled.
 */
#include "core/NotBuilt.h"
#include "game/common/NGuildManager_Client.h"

// Reaches NOT_BUILT as soon as a manager is created, before any method is called.
NGuildManager_Client::NGuildManager_Client() { NOT_BUILT("guilds"); }

// Must not call NOT_BUILT's label path; destruction simply has nothing to do.
NGuildManager_Client::~NGuildManager_Client() {}

GuildMember* NGuildManager_Client::GetMyMemberInfo() const { return NOT_BUILT("guilds"); }

NGuildUnit* NGuildManager_Client::FindGuild(int32_t) { return NOT_BUILT("guilds"); }

bool NGuildManager_Client::AddGuild(const GuildRecord&) { return NOT_BUILT("guilds"); }

bool NGuildManager_Client::RemoveGuild(int32_t) { return NOT_BUILT("guilds"); }

void NGuildManager_Client::SetGuildBuff(int32_t, const GuildBuff&) { NOT_BUILT("guilds"); }

bool NGuildManager_Client::GetGuildBuff(int32_t, int32_t, GuildBuff&) const { return NOT_BUILT("guilds"); }

const char16_t* NGuildManager_Client::GetRankName(int32_t) { return NOT_BUILT("guilds"); }

uint32_t NGuildManager_Client::GetMemberColour(int32_t, bool) { return NOT_BUILT("guilds"); }

void NGuildManager_Client::FillMemberList(CDUIListBox&, NGuildUnit&, uint32_t) const { NOT_BUILT("guilds"); }

void NGuildManager_Client::MakeGuildInfoText(char16_t*, size_t, NGuildUnit&, int32_t, int32_t) const
{
    NOT_BUILT("guilds");
}

void NGuildManager_Client::OnPointChange(int32_t, int32_t, int32_t) { NOT_BUILT("guilds"); }

void NGuildManager_Client::OnValueChange(int32_t) { NOT_BUILT("guilds"); }

void NGuildManager_Client::OnMoneyChange(int64_t, int64_t, int32_t, const char16_t*) { NOT_BUILT("guilds"); }

void NGuildManager_Client::OnMoneyNotice(int64_t, const char16_t*) { NOT_BUILT("guilds"); }

void NGuildManager_Client::RefreshDialogs() { NOT_BUILT("guilds"); }

// A free function that returns a structure by value, so NOT_BUILT's result has to convert to it.
GuildBuffState GetCharGuildBuff(int32_t) { return NOT_BUILT("guilds"); }
