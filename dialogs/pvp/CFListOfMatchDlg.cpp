/*
 * Draws a knockout bracket of fifteen places and lets the player ask about a fighter or watch a
 * match. OnCreate lines up the rows of pictures and buttons by place number, and Refresh then
 * reaches each fighter's controls through his position. Show draws what is already known before it
 * asks for the fighters again. Reload, AskFor and Watch share one pause between requests, kept by
 * IsTooSoon; the request made by Show neither obeys nor starts it.
 */
#include "dialogs/pvp/CFListOfMatchDlg.h"

#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "net/GameRequest.h"
#include "present/cltFightGameManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <cstdlib>

const DialogLayout& CFListOfMatchDlg::Layout() const
{
    using D = CFListOfMatchDlg;
    // The order is that of the places: 0 the winner, 1 and 2 the finalists. The button names below
    // must keep the same order.
    static constexpr const char16_t* top[] = { u"Winner", u"Final_left", u"Final_right" };
    static constexpr const char16_t* topButtons[] = { u"Winner", u"FInalLeft", u"FInalRight" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5539, u"imagestatic_Listofmatch_Frame"),
        Bind<&D::top>(5540, u"imagestatic_%s", Each{ top }),
        Bind<&D::semiFinal>(5543, u"imagestatic_SemiFinal_%d", From{ 1 }),
        Bind<&D::quarterFinal>(5547, u"imagestatic_QuarterFinal_%d", From{ 1 }),
        Unnamed<CDUIStatic>(5555, u"statictext_MatchTitle", kLineCentre),
        Unnamed<CDUIStatic>(5556, u"statictext_Final", kLineCentre),
        Unnamed<CDUIStatic>(5557, u"statictext_SemiFinalLeft", kLineCentre),
        Unnamed<CDUIStatic>(5558, u"statictext_SemiFinalRight", kLineCentre),
        Unnamed<CDUIButton>(5559, u"button_refresh", Click<&D::Reload>),
        Bind<&D::topButtons>(5560, u"button_%s", Each{ topButtons }, Click<&D::AskForTop>),
        Bind<&D::semiFinalButtons>(5563, u"button_SemiFinal_%d", From{ 1 }, Click<&D::AskForSemiFinalist>),
        Bind<&D::quarterFinalButtons>(5567, u"button_QuarterFinal_%d", From{ 1 }, Click<&D::AskForQuarterFinalist>),
        Bind<&D::matches>(5575, u"button_battleview%d", From{ 1 }, Click<&D::Watch>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ListOfMatch/DLG_ListOfMatch.ddf",
        .dialog = u"dialog_Listofmatch",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFListOfMatchDlg, CFListOfMatchDlg::kId, SwitchedBy{ LIMIT_FIGHTGAME });

static const cltFightGameManagerClient& Game() { return pclClient->GetFightGame(); }

void CFListOfMatchDlg::OnCreate()
{
    const auto join = [](auto& all, const auto&... rows)
    {
        // Copies the rows end to end, each starting where the last one stopped. 3 + 4 + 8 fill the
        // 15 places exactly, so the semi-finals begin at 3 and the quarter-finals at 7, the
        // offsets the header adds.
        auto* next = all.data();
        ((next = std::ranges::copy(rows, next).out), ...);
    };
    join(portraits, top, semiFinal, quarterFinal);
    join(buttons, topButtons, semiFinalButtons, quarterFinalButtons);
}

void CFListOfMatchDlg::Show()
{
    SetVisible(true);
    Refresh();
    Game().RequestFighters();
}

void CFListOfMatchDlg::Refresh()
{
    // Everything is emptied and switched off first, because the loop over the fighters touches
    // only places that are taken.
    for (CDUIImageStatic* const portrait : portraits)
        portrait->SetTexture(u"");
    for (CDUIButton* const button : buttons)
        button->SetEnabled(false);
    for (CDUIButton* const match : matches)
        match->SetEnabled(false);
    for (int32_t i = 0; i < FightGameData::kFighters; i++)
    {
        const FightGameFighterInfo& fighter = *Game().GetData().GetFighter(i);
        // Passes over empty entries, and keeps the position within 0 to 14 before it is used as an
        // index.
        if (fighter.kind < 1 || fighter.position < 0 || fighter.position >= kPositions)
            continue;
        SetCharPortrait(portraits[size_t(fighter.position)], fighter.kind, fighter.isShown);
        CDUIButton& button = *buttons[size_t(fighter.position)];
        button.SetTipText(FindKindName(fighter.kind));
        button.SetEnabled(true);
        // Two neighbours share a match: positions 5 and 6 both give (5 - 1) / 2 = (6 - 1) / 2 = 2.
        // The winner at 0 has no further match and is left out.
        if (fighter.isFighting && fighter.position > 0)
            matches[size_t((fighter.position - 1) / 2)]->SetEnabled(true);
    }
}

bool CFListOfMatchDlg::IsTooSoon()
{
    constexpr uint32_t pause = 1000;
    const uint32_t now = pclClient->GetClock();
    // A zero lastRequest means nothing was asked yet. With the last request at 5000, a click at
    // 5600 is refused and one at 6000 goes through. The absolute value lets a clock that has
    // started over count as long ago, where a negative difference would pass for too soon.
    if (lastRequest && std::abs(int64_t(now) - lastRequest) < pause)
    {
        Tell(NotifyText(841));
        return true;
    }
    // Noted only when the request may go out, so clicking on during the pause doesn't lengthen it.
    lastRequest = now;
    return false;
}

void CFListOfMatchDlg::Reload()
{
    if (!IsTooSoon())
        Game().RequestFighters();
}

void CFListOfMatchDlg::AskFor(int32_t position)
{
    const FightGameData& game = Game().GetData();
    const FightGameFighterInfo* const fighter = game.GetFighter(game.FindFighterPos(position));
    // The pause is asked about last, since IsTooSoon notes the time: a click on an empty place
    // must not use it up.
    if (fighter && !IsTooSoon())
        Send(GAMEMSG_REQUEST_FIGHTGAME_FIGHTERINFO, fighter->kind);
}

void CFListOfMatchDlg::Watch(int32_t match)
{
    // The first of the match's two places stands for the match: match 0 gives position 1, match 6
    // gives 13.
    const int32_t position = 2 * match + 1;
    const FightGameData& game = Game().GetData();
    if (pclClient->GetBattleManager().IsRunning())
        return Tell(texts::NotDuringBattle);
    const FightGameFighterInfo* const fighter = game.GetFighter(game.FindFighterPos(position));
    // Sends the position, where AskFor sends the fighter's kind.
    if (fighter && fighter->isFighting && !IsTooSoon())
        Send(GAMEMSG_REQUEST_FIGHTGAME_OBSERVER, position);
}
