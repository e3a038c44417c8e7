/*
 * Keeps the score line, the remaining time and one flag carrier per team on display. Others push
 * the values in through the setters; the dialog itself remembers only the carriers' ids, so that
 * OnMemberQuit can tell whether a leaving player held a flag.
 */
#include "dialogs/battlefield/CFBGScoreDlg.h"

#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

// The order is the team index: 0 is red, 1 is blue. The words also complete the control names in
// Layout, such as statictext_redcharname.
static constexpr const char16_t* kTeams[] = { u"red", u"blue" };

const DialogLayout& CFBGScoreDlg::Layout() const
{
    using D = CFBGScoreDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::time>(14292, u"colorstatic_timelimit"),
        Bind<&D::score>(14293, u"statictext_score", kLineCentre),
        Bind<&D::holders>(14294, u"statictext_%scharname", Each{ kTeams }, kLineCentre, kHidden),
        Bind<&D::flags>(14296, u"imagestatic_%sflag", Each{ kTeams }, kHidden),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/BattleGround/DLG_BattleGroundScore.ddf", .dialog = u"dialog_BGScore", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFBGScoreDlg, CFBGScoreDlg::kId);

void CFBGScoreDlg::OnCreate()
{
    // Centres the window across the screen and keeps its height: 1024 wide with a window of 224
    // gives x = 400.
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, GetY());
    constexpr Color gold = 0xFFE4B200;
    time->SetTextColor(gold);
    SetScores(0, 0);
    pclClient->SetFlashWindow(true);
}

void CFBGScoreDlg::SetScores(int32_t first, int32_t second) { score->SetText(Format(u"%d : %d", first, second)); }

void CFBGScoreDlg::SetHolderChange(int32_t character, bool none)
{
    const cltCharClient* const holder = FindCharacterById({ character });
    const int32_t team = pclClient->GetBattleGround().GetTeam(character);
    // The team serves as an array index below, so a character in neither team changes nothing.
    if (team != 0 && team != 1)
        return;
    holderIds[size_t(team)] = none ? 0 : character;
    // A carrier unknown to this client gets an empty name, but his flag is still shown.
    holders[size_t(team)]->SetText(holder && !none ? holder->GetName() : u"");
    holders[size_t(team)]->SetVisible(!none);
    flags[size_t(team)]->SetVisible(!none);
}

void CFBGScoreDlg::OnMemberQuit(int32_t character)
{
    // SetHolderChange finds the slot through the manager's GetTeam, so this has to be called while
    // the manager still gives the leaving character his team; otherwise the flag stays.
    if (std::ranges::find(holderIds, character) != std::end(holderIds))
        SetHolderChange(character, true);
}

void CFBGScoreDlg::SetRemainTime(int32_t seconds)
{
    // 125 seconds become 2 minutes and 5 seconds.
    time->SetText(InterfaceText(5662).With(u"$min", seconds / 60, u"$sec", seconds % 60));
}
