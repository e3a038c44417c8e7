/*
 * Shows which mercenaries are named for the team league and sends them to the server. The names
 * are kept in the character's slot list, not in the dialog: Change opens the list of choices,
 * which writes a slot there and calls SetMode to redraw. Action compares that list with shownKinds
 * and redraws as well when the squad has changed in the meantime. Confirm then sends the slots,
 * either as an application of his own or along with joining a team.
 */
#include "dialogs/league/CFBFTeamLeagueShowApplySolDlg.h"

#include "dialogs/league/CFBFTeamLeagueSelectSolDlg.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/TeamLeague.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

#include <algorithm>

// Every value other than the first two modes gives 2, also one that stands for no mode. The result
// bounds loops over the places, so it must not exceed kPlaces.
int32_t GetMercenariesOf(int32_t mode) { return mode == kOneAgainstOne ? 4 : mode == kTwoAgainstTwo ? 3 : 2; }

const DialogLayout& CFBFTeamLeagueShowApplySolDlg::Layout() const
{
    using D = CFBFTeamLeagueShowApplySolDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12987, u"statictext_title", kLineLeft),
        Unnamed<CDUIStatic>(12988, u"statictext_subtitle"),
        Bind<&D::explanation>(12989, u"colorstatic_explain"),
        Unnamed<CDUIButton>(12990, u"button_ok", Click<&D::Confirm>),
        Bind<&D::faces>(12996, u"imagestatic_solbg_%d", From{ 0 }, kNoMouse),
        Bind<&D::portraits>(12991, u"imagestatic_sol_%d", From{ 0 }, kNoMouse),
        Bind<&D::buttons>(13001, u"button_sol_%d", From{ 0 }, kHidden, Click<&D::Change>),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamShowApplySol.ddf",
        .dialog = u"dialog_bfteamshowapplysol",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200 };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueShowApplySolDlg, CFBFTeamLeagueShowApplySolDlg::kId);

void CFBFTeamLeagueShowApplySolDlg::OnCreate()
{
    constexpr int32_t above = 100;
    const Size screen = ui::ScreenSize();
    // The right edge lies on the middle of the screen: a dialog 278 wide on a screen of 1024
    // starts at 512 - 278 = 234.
    SetPosition(screen.width / 2 - GetWidth(), (screen.height - GetHeight()) / 2 - above);
}

// Null: nobody is named for that place.
const cltSolInfo* CFBFTeamLeagueShowApplySolDlg::FindNamed(int32_t place)
{
    cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    // Without character or person the slot becomes 0, which fails the range check below, so person
    // is not used when it is null.
    const uint8_t slot = self && person ? self->GetTeamLeagueSlots()[place] : uint8_t();
    const cltSolInfo* const sol = slot >= 1 && slot <= 8 ? person->GetSol(slot) : nullptr;
    return sol && sol->IsUsed() ? sol : nullptr;
}

void CFBFTeamLeagueShowApplySolDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || !IsVisible())
        return;
    // Kind 0 stands for an empty place, so somebody who comes or goes is noticed as well as a
    // change of kind. The first difference is enough, because SetMode redraws all places and
    // brings shownKinds up to date, which ends the redrawing.
    for (int32_t place = 0; place < GetMercenariesOf(self->GetTeamLeagueMode()); place++)
        if (const cltSolInfo* const sol = FindNamed(place); (sol ? sol->GetKind() : 0) != shownKinds[size_t(place)])
            return SetMode(self->GetTeamLeagueMode());
}

void CFBFTeamLeagueShowApplySolDlg::SetMode(int32_t mode)
{
    struct Look
    {
        int32_t text;
        const char16_t* back;
        Point faces[kPlaces], buttons[kPlaces];
    };
    // The mode itself is the index for the first three looks. The last one serves every mode out
    // of range and has two places, as many as GetMercenariesOf gives for such a mode. Points not
    // listed are not read, because the loop below skips places that are not offered.
    static constexpr Look looks[] = {
        { 4941, u"dui/interface/BFTeamLeagueShowApplySolBG1_278x476.tga",
            { { 47, 82 }, { 150, 82 }, { 47, 226 }, { 150, 226 } },
            { { 47, 183 }, { 150, 183 }, { 47, 327 }, { 150, 327 } } },
        { 4942, u"dui/interface/BFTeamLeagueShowApplySolBG_278x476.tga", { { 101, 79 }, { 51, 224 }, { 152, 224 } },
            { { 101, 178 }, { 51, 323 }, { 152, 323 } } },
        { 4943, u"dui/interface/BFTeamLeagueShowApplySolBG_278x476.tga", { { 47, 154 }, { 150, 154 } },
            { { 47, 255 }, { 148, 255 } } },
        { 4943, u"dui/interface/BFTeamLeagueShowApplySolBG_284x460.tga", { { 51, 79 }, { 152, 79 } },
            { { 51, 178 }, { 152, 178 } } }, // no mode is chosen yet
    };
    if (!FindOwnChar() || !FindOwnPerson())
        return;
    const Look& look = looks[mode < kOneAgainstOne || mode > kThreeAgainstThree ? std::size(looks) - 1 : size_t(mode)];
    explanation->SetText(InterfaceText(look.text).Get());
    SetBackgroundTexture(look.back);
    for (int32_t i = 0; i < int32_t(kPlaces); i++)
    {
        const bool isOffered = i < GetMercenariesOf(mode);
        const cltSolInfo* const sol = isOffered ? FindNamed(i) : nullptr;
        // Set before the skip below, so that a place the new mode no longer offers is forgotten
        // too.
        shownKinds[size_t(i)] = sol ? sol->GetKind() : 0;
        faces[size_t(i)]->SetVisible(isOffered);
        buttons[size_t(i)]->SetVisible(isOffered);
        portraits[size_t(i)]->SetVisible(sol);
        if (!isOffered)
            continue;
        // Face and portrait share one point, and the button has its own below them.
        const Point at = look.faces[i], below = look.buttons[i];
        faces[size_t(i)]->SetLocation(at.x, at.y);
        portraits[size_t(i)]->SetLocation(at.x, at.y);
        buttons[size_t(i)]->SetLocation(below.x, below.y);
        if (sol)
            SetCharPortrait(portraits[size_t(i)], sol->GetKind(), sol->GetLife() > 0);
    }
    SetVisible(true);
}

void CFBFTeamLeagueShowApplySolDlg::Change(int32_t place)
{
    constexpr int32_t width = 83, height = 99;
    // The texture holds two faces side by side, each 83 wide: the chosen place takes the part from
    // 83 to 166, the others the part from 0 to 83. All four are set, which clears the earlier
    // mark.
    for (int32_t i = 0; i < int32_t(kPlaces); i++)
        faces[size_t(i)]->SetTextureRect(
            i == place ? Rect{ width, 1, 2 * width, height } : Rect{ 0, 0, width, height });
    // The list of choices is closed and opened again for each place. SetTarget must follow, since
    // a new list starts out with place 0.
    pclClient->CloseDialog(CFBFTeamLeagueSelectSolDlg::kId);
    if (auto* const choice = pclClient->GetOrOpenDialog<CFBFTeamLeagueSelectSolDlg>())
        choice->SetTarget(place);
}

void CFBFTeamLeagueShowApplySolDlg::Confirm()
{
    cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // Goes through the character's whole slot list, including places that the present mode does
    // not offer, so the list must not be longer than kPlaces.
    const auto name = [self](std::span<SquadPlace8, kPlaces> slots)
    { std::ranges::transform(self->GetTeamLeagueSlots(), slots.begin(), &PickedMember::InSquad); };
    // A team number of 0 or more means that he joins that team: the slots then travel with his
    // consent in one request instead of in an application with his mode.
    if (team < 0)
    {
        TeamLeagueSlotsRequest request{ .mode = self->GetTeamLeagueMode() };
        name(request.slots);
        Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_SETAPPLYSOL, request);
    }
    else
    {
        BFTeamJoinPartyRecord request{ .team = team, .hasSlots = 1, .accepts = 1 };
        name(request.slots);
        Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_JOINPARTY, request);
    }
    CloseWindow();
}

// The list of choices goes too, as it writes to a place shown here. Closing without Confirm sends
// nothing, but the names stay in the character's list.
void CFBFTeamLeagueShowApplySolDlg::CloseWindow()
{
    pclClient->CloseDialog(CFBFTeamLeagueSelectSolDlg::kId);
    CloseDialog();
}
