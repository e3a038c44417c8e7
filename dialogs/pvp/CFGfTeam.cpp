/*
 * Lists the guilds of one side with their values, next to the window of the running fight. SetSide
 * only writes the title, while SetTeamList rebuilds the list, places the window and makes it
 * visible.
 */
#include "dialogs/pvp/CFGfTeam.h"

#include "dialogs/pvp/CFGfPlayDlg.h"
#include "dialogs/pvp/GuildFightSteps.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NGuildManager_Client.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFGfTeam::Layout() const
{
    using D = CFGfTeam;
    static constexpr ListColumn guilds[] = { { 130, kLineLeft, texts::Guild }, { 76, kLineLeft, InterfaceText(667) } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(5214, u"statictext_title", kLineCentre),
        Bind<&D::guilds>(5215, u"listbox_teamlist", Columns(guilds)),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GFapply/DLG_GfTeam.ddf", .dialog = u"dialog_gfteam", .controls = controls, .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFGfTeam, CFGfTeam::kId, SwitchedBy{ LIMIT_GUILDFIGHT });

void CFGfTeam::SetSide(int32_t side) { title->SetText(GetSideName(side)); }

void CFGfTeam::SetTeamList(const GuildFightTeam& told)
{
    constexpr Color own = 0xFFFFCC37, others = 0xFFFFFFFF;
    constexpr int32_t gap = 2;
    // May be null for a player without a guild; then no row is set apart.
    const NGuildUnit* const guild = FindOwnGuild();
    guilds->RemoveAllItems();
    for (size_t i = 0; i < GuildFightTeam::kGuilds; i++)
    {
        const std::u16string name(told.names[i]);
        // The record has a fixed number of places, and those with no name or a value of 0 get no
        // row.
        if (name.empty() || told.values[i] == 0)
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(0, name);
        row.SetColumnText(1, Format(u"%d", told.values[i]));
        row.SetColor(guild && name == guild->GetName() ? own : others);
        guilds->AddItem(row);
    }
    // Stands to the left of the fight's window: with that at x 500 and a width of 220 here, x
    // becomes 278. Without that window the place stays as it was.
    if (const auto* const fight = pclClient->GetDialog<CFGfPlayDlg>())
        SetPosition(fight->GetX() - GetWidth() - gap, fight->GetY());
    SetVisible(true);
}
