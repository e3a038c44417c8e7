/*
 * Turns what the client knows of the player's own nation into list rows, a summary and a text, and
 * answers questions about his standing. ListOwnGuilds fills the list and adds up the same guilds
 * in a NationEntry, which is the form DescribeNation takes.
 */
#include "dialogs/community/NationLists.h"

#include "game/char/LevelTables.h"
#include "game/cltClient.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "game/town/cltVillageManager.h"
#include "ui/ListRefill.h"

#include <string_view>

const char16_t* VillageNameOrNone(int32_t village)
{
    // Village numbers start at 1; 0 or less passes null to OrNone without asking the manager.
    return OrNone(village > 0 ? pclClient->GetVillageManager().GetVillageName(village) : nullptr);
}

void SetUpNationList(CDUIListBox& list)
{
    constexpr Color kText = 0xFFD7B0EC;
    list.SetTextColor(kText);
    list.ShowHeader(true);
}

NationEntry ListOwnGuilds(CDUIListBox& list)
{
    constexpr int64_t kAmountOfGuild = 100'000;
    const MyNationInfo& nation = OwnNation();
    NationEntry sum{
        .capital = nation.capital, .level = nation.level, .id = nation.id, .experience = nation.experience
    };
    sum.name = nation.name;
    const ListRefill refill(list);
    for (const MyNationInfo::Guild& member : nation.guilds)
    {
        NGuildUnit* const guild = pclClient->GetGuildManager().FindGuild(member.id);
        // A guild the manager does not know gets no row and is not counted either, so the sums
        // match the rows.
        if (!guild)
            continue;
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, guild->GetName(), guild->GetId().value);
        // The temporary string lasts until the end of this statement, which keeps the pointer
        // valid for the call.
        row.SetColumnText(1, OrNone(std::u16string(guild->GetMasterName()).c_str()));
        row.SetColumnText(2, Format(u"%d", guild->GetLevel()));
        row.SetColumnText(3, Format(u"%d/%d", guild->GetMemberCount(), guild->GetMaxMembers()));
        row.SetColumnText(4, VillageNameOrNone(guild->GetVillage(0)));
        list.AddItem(row);
        sum.guilds++;
        sum.members = int16_t(sum.members + guild->GetMemberCount());
        // Every listed guild adds the same amount, so three guilds make 300,000.
        sum.amount += kAmountOfGuild;
        // Name and chief come from the guild in the emperor's role; if it was not found above,
        // both stay empty.
        if (member.role == MyNationInfo::kEmperor)
        {
            sum.emperorGuild = guild->GetName();
            sum.chief = guild->GetMasterName();
        }
    }
    return sum;
}

std::u16string DescribeNation(const NationEntry& nation)
{
    constexpr int32_t kLevels = 6;
    // The last value is the experience for the level after the present one.
    return InterfaceText(2730).WithValues(nation.name, VillageNameOrNone(nation.capital), nation.emperorGuild,
        nation.chief, nation.guilds, MyNationInfo::kGuilds, nation.members, nation.amount, nation.level,
        nation.experience, GetLevelUpExp(kLevels, nation.level + 1));
}

const MyNationInfo& OwnNation() { return pclClient->GetNationTable().GetOwn(); }

bool IsGuildMaster()
{
    // The member record is asked for only if there is a guild; without one the answer is false.
    const GuildMember* const self = FindOwnGuild() ? pclClient->GetGuildManager().GetMyMemberInfo() : nullptr;
    return self && self->rank >= kGuildMaster;
}

bool LeadsOwnNation() { return FindOwnGuild() && OwnNation().IsLedBy(FindOwnGuild()->GetId()); }

// An asterisk anywhere in the name marks it as still to be chosen.
bool NeedsNationName() { return std::u16string_view(OwnNation().name).find(u'*') != std::u16string_view::npos; }
