/*
 * Provides the methods of a guild and the guild level functions without touching any member data.
 * Members added are not kept, and the finders do not look through a list, so adding and then
 * finding has no connection here.
 */
#include "core/NotBuilt.h"
#include "game/common/NGuildUnit.h"

int32_t NGuildUnit::GetMaxMembers() const { return NOT_BUILT("guilds"); }

int32_t NGuildUnit::GetLevelClass() const { return NOT_BUILT("guilds"); }

const char16_t* NGuildUnit::GetPostedText(int32_t) const { return NOT_BUILT("guilds"); }

void NGuildUnit::SetPostedText(int32_t, const char16_t*) { NOT_BUILT("guilds"); }

// The two overloads differ only by parameter type: a number or a name.
GuildMember* NGuildUnit::FindMember(int32_t) { return NOT_BUILT("guilds"); }

GuildMember* NGuildUnit::FindMember(const char16_t*) { return NOT_BUILT("guilds"); }

GuildMember* NGuildUnit::FindMemberByRank(int32_t) { return NOT_BUILT("guilds"); }

const char16_t* NGuildUnit::GetMasterName() const { return NOT_BUILT("guilds"); }

bool NGuildUnit::AddMember(const GuildMember&) { return NOT_BUILT("guilds"); }

bool NGuildUnit::RemoveMember(int32_t) { return NOT_BUILT("guilds"); }

void NGuildUnit::ClearMemberAmounts() { NOT_BUILT("guilds"); }

void NGuildUnit::AddActivity(int32_t, int32_t) { NOT_BUILT("guilds"); }

void NGuildUnit::UpdateActivity(int32_t, int32_t) { NOT_BUILT("guilds"); }

int32_t NGuildUnit::GetActivity(int32_t) const { return NOT_BUILT("guilds"); }

int32_t NGuildUnit::GetRecentPoints(int32_t) const { return NOT_BUILT("guilds"); }

// The array reference and the count are left as the caller had them, so they need values
// beforehand.
void NGuildUnit::GetRecentActivity(Activity (&)[kRecentDays], int32_t&, int32_t) const { NOT_BUILT("guilds"); }

bool NGuildUnit::IsCraftRunning() const { return NOT_BUILT("guilds"); }

// Reads no level table; the three functions below do not depend on it.
void LoadGuildLevels() { NOT_BUILT("guilds"); }

int64_t GetGuildLevelExp(int32_t) { return NOT_BUILT("guilds"); }

int32_t GetGuildLevelPoints(int32_t) { return NOT_BUILT("guilds"); }

int32_t GetGuildMemberLimit(int32_t) { return NOT_BUILT("guilds"); }
