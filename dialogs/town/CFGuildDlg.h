// The guild hall: the player's own guild, and all others.
#pragma once

#include "dialogs/town/CFStrBaseDlg.h"

struct GuildListPage;
struct GuildRankPage;

class CFGuildDlg : public CFStrBaseDlg
{
public:
    static constexpr WindowId kId{ 88 };

    const Facility& GetFacility() const override;
    void Refresh() override; // the own guild
    void ShowGuilds(const GuildListPage& page);
    void ShowRanks(const GuildRankPage& page); // on the page about the building

private:
    void OnCreate() override;
};

// The community's messages are for servers that use them themselves.
uint16_t GuildRequest(uint16_t community, uint16_t old);
