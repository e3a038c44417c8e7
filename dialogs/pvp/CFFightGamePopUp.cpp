/*
 * Shows the time to the next match and the state of each place of the fight game, and takes the
 * player there or to the bets. Show fills the list once through Refresh, while Action renews the
 * time line every 300 ms. Both read the fight game manager, and nothing is stored here but the
 * controls. Travel checks the player first and then asks him before the request goes out.
 */
#include "dialogs/pvp/CFFightGamePopUp.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "dialogs/pvp/CFFightGameDlg.h"
#include "dialogs/pvp/CompetitionSteps.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "net/GameRequest.h"
#include "present/cltFightGameManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"

const DialogLayout& CFFightGamePopUp::Layout() const
{
    using D = CFFightGamePopUp;
    static constexpr ListColumn places[] = { { 238, kLineLeft, InterfaceText(1470) } };
    static constexpr SelectionBar bar{ u"DUI/Image/FightGamePopUp_236X18.TGA", { 0, 0, 236, 18 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5799, u"statictext_fightgametitle", InterfaceText(1468), kNoMouse),
        Bind<&D::time>(5800, u"statictext_fgpopuptime"),
        Unnamed<CDUIStatic>(5803, u"editbox_fightgamelist"),
        Bind<&D::places>(5804, u"listbox_fglocpc", Columns(places), HeaderColour{ 0xFFD5ACEE }, bar),
        Unnamed<CDUIButton>(5805, u"button_selectwarp", Click<&D::Travel>),
        Unnamed<CDUIButton>(5806, u"buttonhelp_fightgamehelp", Click<&D::Help>),
        Unnamed<CDUIButton>(5807, u"button_remotebatting", Click<&D::BetFromAfar>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FightGameShortCut/DLG_FightGameShortCut.ddf",
        .dialog = u"dialog_popupfightgame",
        .controls = controls,
        .actionMs = 300,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFightGamePopUp, CFFightGamePopUp::kId, SwitchedBy{ LIMIT_FIGHTGAME });

void CFFightGamePopUp::Show()
{
    PlaceBesideMenuButton(*this, kFightGameButton);
    SetVisible(true);
    Refresh();
    // Called by hand so that the time is right at once and not only after the first interval.
    Action();
}

void CFFightGamePopUp::Refresh()
{
    constexpr int32_t states[] = { 517, 516, 515 }; // to come, they fight, over
    const ListRefill refill(*places);
    // The entries end at the first null. Each gets a row, so row and entry share an index; Travel
    // relies on this when it looks up the name.
    for (uint32_t i = 0; const FightGameMapEntry* const place = pclClient->GetFightGame().GetMapEntry(i); i++)
    {
        // A state outside 0 to 2 would read past the array; such a place is listed with nothing
        // after the colon.
        const bool isKnown = place->state >= 0 && place->state < int32_t(std::size(states));
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0,
            Format(u"%s : %s", place->name, isKnown ? InterfaceText(states[place->state]).Get() : u"").c_str(),
            place->id);
        places->AddItem(row);
    }
}

void CFFightGamePopUp::Action()
{
    const cltFightGameManagerClient& game = pclClient->GetFightGame();
    // Whole seconds, cut off: 125'900 ms is shown as 2 and 5. With less than a second left this is
    // 0, and the text of the round takes over.
    const int32_t seconds = game.GetTimeLeft() / 1000, round = game.GetRound();
    // Only the rounds of 8, 4 and 2 have a text; any other leaves the line empty.
    const int32_t text = round == 2 ? 1474 : round == 4 ? 1473 : round == 8 ? 1472 : 0;
    if (seconds > 0)
        time->SetText(InterfaceText(1469).WithValues(seconds / 60, seconds % 60));
    else
        time->SetText(text ? InterfaceText(text).Get() : u"");
}

void CFFightGamePopUp::Travel()
{
    constexpr int32_t warpsByMenu = 1;
    constexpr int16_t scold = 4731;
    const cltCharClient* const self = FindOwnChar();
    const CDUIListBoxItem* const place = places->GetItem(places->GetSelectedIndex());
    if (!self || !place)
        return;
    // From here on each refusal tells its reason and stops, so the player hears one at a time.
    if (self->IsOnMapWithFlag())
        return Tell(texts::NotFromHere);
    if (self->GetLevel() < kLowestCompetitionLevel)
    {
        pclClient->QueueEffectSound(scold);
        return Tell(texts::FromLevel20);
    }
    if (const int32_t will = self->GetTypeValue(warpsByMenu); !self->HasElapsedPercent(will))
        return Tell(texts::TakesStrength.WithValues(will));
    const auto id = int32_t(place->columns[0].userValue);
    // The id to send comes from the row, while the name is fetched anew by the row's index. If the
    // manager no longer has that entry, the question is asked with an empty name.
    const FightGameMapEntry* const map = pclClient->GetFightGame().GetMapEntry(places->GetSelectedIndex());
    AskToSend(MessageBoxText(656),
        MessageBoxText(963).With(u"mapname", map ? std::u16string(map->name) : std::u16string()),
        GAMEMSG_REQUEST_FIGHTGAME_WARP, id);
}

void CFFightGamePopUp::BetFromAfar()
{
    // A betting dialog that is already open stays as it is, so one opened with the keeper does not
    // turn into a remote one.
    if (pclClient->GetDialog<CFFightGameDlg>())
        return;
    if (auto* const bets = pclClient->GetOrOpenDialog<CFFightGameDlg>())
    {
        bets->SetRemoteMode(true);
        bets->Show();
    }
}

void CFFightGamePopUp::Help()
{
    constexpr int32_t topic = 60;
    ShowGameHelper(topic);
}
