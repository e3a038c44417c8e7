// What the own guild has reserved to be made, beside the lists of acquaintances.
#pragma once

#include "core/Lifetime.h"
#include "dialogs/town/GuildCraftSlots.h"

class CFCommunityGuildCraft : public GuildCraftSlots
{
public:
    static constexpr WindowId kId{ 166 };

    const DialogLayout& Layout() const override;
    void Refresh() override { FillReservations(); }

private:
    void OnCreate() override;

    Lives ofGuild{ LivesFor::Guild, [this] { CloseDialog(); } };
};
