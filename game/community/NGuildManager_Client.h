// The guilds that the client has heard of, and the player's own.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "game/common/PackedTime.h"
#include "game/community/NGuildUnit.h"

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <unordered_map>

class CDUIListBox;

struct GuildBuffState
{
    int32_t level = 0;
    int32_t value = 0;
    GameHours left{};
    Idle<int32_t> clearingBuff; // buff kind that ends it; 0 none
};

class NGuildManager_Client
{
public:
    static constexpr int32_t kMaxGuilds = 20'000;

    NGuildManager_Client();
    ~NGuildManager_Client();

    NGuildUnit* GetMyGuildInfo() const { return myGuild.get(); } // null without a guild
    void SetMyGuildInfo(std::unique_ptr<NGuildUnit> guild) { myGuild = std::move(guild); }
    GuildMember* GetMyMemberInfo() const;

    NGuildUnit* FindGuild(GuildId id);
    bool AddGuild(const GuildRecord& record); // true when it is a new one
    bool RemoveGuild(GuildId id);
    void SetGuildBuff(GuildId id, const GuildBuff& buff);
    bool GetGuildBuff(GuildId id, int32_t slot, GuildBuff& out) const;

    static const char16_t* GetRankName(int32_t rank);
    static uint32_t GetMemberColour(int32_t rank, bool online);
    void FillMemberList(CDUIListBox& list, NGuildUnit& guild, uint32_t rankMask) const;
    // With both at 0, the guild's own days are counted.
    void MakeGuildInfoText(
        char16_t* out, size_t capacity, NGuildUnit& guild, int32_t recent = 0, int32_t today = 0) const;

    // What the server reports of the own guild: kept, and told in the chat.
    void OnPointChange(int32_t points, int32_t change, int32_t reason);
    void OnValueChange(int32_t value);
    void OnMoneyChange(int64_t money, int64_t amount, int32_t kind, const std::u16string& member);
    void OnMoneyNotice(int64_t money, const std::u16string& member);
    void RefreshDialogs();
    void RefreshCrafts(); // what is made, what waits for it, and who may begin it

private:
    std::unique_ptr<NGuildUnit> myGuild;
    std::unordered_map<GuildId, std::unique_ptr<NGuildUnit>> guilds;
    std::unordered_map<GuildId, GuildBuff> buffs;
    Lives ofGuild{ LivesFor::Guild, myGuild };
    Lives ofHero{ LivesFor::Hero, guilds, buffs };
};

GuildBuffState GetCharGuildBuff(CharSlot slot);

NGuildUnit* FindOwnGuild(); // the player's; null without one
