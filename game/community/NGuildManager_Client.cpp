/*
 * Keeps the guilds by id, with the buff of each in a second map, and works out what a character
 * has from the player's own guild. The own guild is a separate object from the entries in the map,
 * so a change to one does not reach the other. A buff is accepted only for a guild in the map, so
 * the guild has to be added first.
 */
#include "game/community/NGuildManager_Client.h"

#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/common/DateTexts.h"

// The level tables are shared by all guild units and stay empty until they are loaded here.
NGuildManager_Client::NGuildManager_Client() { LoadGuildLevels(); }

NGuildManager_Client::~NGuildManager_Client() = default;

static const char16_t* GetCharName(CharSlot slot)
{
    const cltCharClient* const character = FindCharacter(slot);
    return character ? character->GetName() : nullptr;
}

GuildMember* NGuildManager_Client::GetMyMemberInfo() const
{
    const char16_t* const name = GetCharName(kOwnSlot);
    if (!myGuild || !name)
        return nullptr;
    // Number and name must both fit. If no member has both, the name alone decides below.
    for (const auto& [key, member] : myGuild->GetMembers()) // one of another server may have his name
        if (member.who.NumberThere() == pclLogic->GetPersonInfoManager().GetPersonId(kOwnSlot) && member.name == name)
            return myGuild->FindMember(key);
    return myGuild->FindMember(name);
}

NGuildUnit* NGuildManager_Client::FindGuild(GuildId id)
{
    const auto guild = guilds.find(id);
    return guild != guilds.end() ? guild->second.get() : nullptr;
}

// False can mean three things: no id, a known guild whose record has now been replaced, or no room
// for a new one.
bool NGuildManager_Client::AddGuild(const GuildRecord& record)
{
    if (!record.id)
        return false;
    if (NGuildUnit* const known = FindGuild(record.id))
    {
        known->SetRecord(record);
        return false;
    }
    return guilds.size() < kMaxGuilds && guilds.emplace(record.id, std::make_unique<NGuildUnit>(record)).second;
}

bool NGuildManager_Client::RemoveGuild(GuildId id)
{
    // The buff goes with the guild, or it would be there again if a guild with this id were added
    // later.
    buffs.erase(id);
    return guilds.erase(id) > 0;
}

// --- What a guild gives its members ----------------------------------------------------------------------------------

void NGuildManager_Client::SetGuildBuff(GuildId id, const GuildBuff& buff)
{
    if (buff.slot == 0 && FindGuild(id))
        buffs[id] = buff;
}

bool NGuildManager_Client::GetGuildBuff(GuildId id, int32_t slot, GuildBuff& out) const
{
    const auto buff = buffs.find(id);
    if (slot != 0 || buff == buffs.end())
        return false;
    out = buff->second;
    return true;
}

GuildBuffState GetCharGuildBuff(CharSlot slot)
{
    const auto& manager = pclLogic->GetGuildManager();
    NGuildUnit* const guild = manager.GetMyGuildInfo();
    const PackedTime* const now = pclLogic->GetCurDateTime();
    GuildBuff buff;
    // A character without a name gets null here, and FindMember finds nobody for that, so the
    // state stays empty.
    if (!guild || !now || !guild->FindMember(GetCharName(slot)) || !manager.GetGuildBuff(guild->GetId(), 0, buff))
        return {};
    const HourPeriod period{ PackedDateToHours({ buff.start }).count(), buff.hours };
    if (IsHourPeriodOver(*now, period))
        return {};
    GuildBuffState state{ buff.level, buff.buffValue, GetRemain(*now, period), 0 };
    if (buff.level > 0)
    {
        // The kind is looked up by a name built from the level, such as CLEAR_BUFF3 for level 3; a
        // kind that is not valid becomes 0.
        const int32_t kind =
            pclLogic->GetCharManager().GetBuffKinds().FindKindByName(Format(u"CLEAR_BUFF%d", buff.level).c_str());
        state.clearingBuff = cltBuffKindTable::IsKindValid(kind) ? kind : 0;
    }
    return state;
}

NGuildUnit* FindOwnGuild()
{
    NGuildUnit* const own = pclLogic->GetGuildManager().GetMyGuildInfo();
    return own && own->GetId() ? own : nullptr;
}
