// The guilds that fight on one side.
#pragma once

#include "core/Lifetime.h"
#include "ui/CDialogInterface.h"

class CDUIListBox;
class CDUIStatic;
struct GuildFightTeam;

class CFGfTeam : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 286 };

    const DialogLayout& Layout() const override;
    // Replaces the whole list and makes the window visible.
    void SetTeamList(const GuildFightTeam& told);
    // Writes the title only; a hidden window stays hidden.
    void SetSide(int32_t side);

private:
    CDUIStatic* title = nullptr;
    CDUIListBox* guilds = nullptr;
    // The callback holds this, so it is bound to this very object.
    Lives ofGuild{ LivesFor::Guild, [this] { CloseDialog(); } };
};
