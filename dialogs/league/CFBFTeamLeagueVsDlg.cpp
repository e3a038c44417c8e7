/*
 * Shows two teams before their match: Fill writes a rank and up to three names for each side,
 * places the dialog, which is hidden until then, and lets ShowForAWhile reveal it.
 */
#include "dialogs/league/CFBFTeamLeagueVsDlg.h"

#include "net/records/TeamLeague.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

const DialogLayout& CFBFTeamLeagueVsDlg::Layout() const
{
    using D = CFBFTeamLeagueVsDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12925, u"statictext_left"),
        Unnamed<CDUIStatic>(12926, u"statictext_right"),
        Bind<&D::ranks>(12927, u"statictext_rank%d", From{ 1 }, kLineCentre),
        Bind<&D::first>(12929, u"statictext_name%d", From{ 10 }, kLineCentre),
        Bind<&D::second>(12932, u"statictext_name%d", From{ 20 }, kLineCentre),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/BFTeamLeague/DLG_BFTeamLeagueVS.ddf",
        .dialog = u"dialog_bfteamleaguevs",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueVsDlg, CFBFTeamLeagueVsDlg::kId);

void CFBFTeamLeagueVsDlg::Fill(const BFTeamMatchInfo& match)
{
    // The height 281 belongs to a screen 768 high and is scaled to the real one: at 1080 it
    // becomes 281 * 1080 / 768 = 395. Multiplying first keeps the integer division from losing the
    // fraction.
    const int32_t y = 281 * ui::ScreenSize().height / 768;
    for (size_t side = 0; side < 2; side++)
    {
        ranks[side]->SetText(Format(u"%d", match.ranks[side]));
        for (size_t i = 0; i < first.size(); i++)
        {
            const BFTeamMatchInfo::Player& player = match.players[side][i];
            // One negative value is enough to count the place as empty. Its text is still set, to
            // nothing, so that no name from an earlier match remains.
            const bool isThere = player.value52 >= 0 && player.value56 >= 0;
            (side == 0 ? first : second)[i]->SetText(isThere ? std::u16string(player.name) : u"");
        }
    }
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, y);
    ShowForAWhile();
}
