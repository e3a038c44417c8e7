/*
 * Shows the player's league team and lets him change its mercenaries, his mode or its members.
 * Three pages, for teams of one, two and three, differ in their layouts and in how many pictures
 * they hold. The shared Fill takes the player's own half from the local character and the other
 * members from the room record, and reaches the controls of a page through NameHero,
 * GetOwnMercenaries and GetOthers. The buttons of all pages lead to the same handlers in the base
 * class, which open another dialog or send a request.
 */
#include "dialogs/league/TeamRoomPanel.h"

#include "core/WindowIds.h"
#include "dialogs/league/CFBFTeamLeagueRoominfoBaseDlg.h"
#include "dialogs/league/CFBFTeamLeagueShowApplySolDlg.h"
#include "dialogs/league/CFBFTeamSelectUserMode.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

// --- Three sizes -----------------------------------------------------------------------------------------------------

const DialogLayout& CFBFTeamLeagueRoomInfoVSOneDlg::Layout() const
{
    using D = CFBFTeamLeagueRoomInfoVSOneDlg;
    // The length of the bound array decides how many numbered controls are taken: own has four
    // entries here, so the names run from imagestatic_mysol0 to imagestatic_mysol3.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13018, u"imagestatic_myherobg", kNoMouse),
        Bind<&D::hero>(13019, u"imagestatic_myhero", kNoMouse),
        Unnamed<CDUIButton>(13020, u"button_changeapply", Click<&D::ChangeMercenaries>),
        Bind<&D::heroName>(13021, u"colorstatic_myheroname"),
        Unnamed<CDUIButton>(13022, u"button_changeusermode", Click<&D::ChangeMode>),
        Bind<&D::own>(13023, u"imagestatic_mysol%d", From{ 0 }, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamLeagueRoomInfoVSOne.ddf",
        .dialog = u"dialog_bfteamroomvsone",
        .controls = controls };
    return layout;
}

const DialogLayout& CFBFTeamLeagueRoomInfoVSTwoDlg::Layout() const
{
    using D = CFBFTeamLeagueRoomInfoVSTwoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13036, u"imagestatic_myherobg", kNoMouse),
        Unnamed<CDUIImageStatic>(13037, u"imagestatic_memberherobg1", kNoMouse),
        Bind<&D::hero>(13028, u"imagestatic_myhero", kNoMouse),
        Bind<&D::memberHero>(13029, u"imagestatic_memberhero1", kNoMouse),
        Unnamed<CDUIButton>(13031, u"button_changeapply", Click<&D::ChangeMercenaries>),
        Unnamed<CDUIButton>(13032, u"button_leaveparty", Click<&D::Leave>),
        Bind<&D::heroName>(13033, u"statictext_myheroname"),
        Bind<&D::memberName>(13034, u"statictext_membername"),
        Bind<&D::invite>(13035, u"button_invitemember1", Click<&D::Invite>),
        Unnamed<CDUIButton>(13038, u"button_changeusermode", Click<&D::ChangeMode>),
        Bind<&D::own>(13039, u"imagestatic_mysol%d", From{ 0 }, kNoMouse),
        Bind<&D::others>(13042, u"imagestatic_member1sol%d", From{ 0 }, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamLeagueRoomInfoVSTwo.ddf",
        .dialog = u"dialog_bfteamroomvstwo",
        .controls = controls };
    return layout;
}

const DialogLayout& CFBFTeamLeagueRoomInfoVSThreeDlg::Layout() const
{
    using D = CFBFTeamLeagueRoomInfoVSThreeDlg;
    // Members are numbered from 1 in the layout file but from 0 in the arrays: memberHeroes[0] is
    // imagestatic_memberhero1 and goes with invites[0], button_invitemember1. GetOthers relies on
    // this pairing.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13051, u"imagestatic_myherobg", kNoMouse),
        Unnamed<CDUIImageStatic>(13052, u"imagestatic_memberherobg1", kNoMouse),
        Unnamed<CDUIImageStatic>(13053, u"imagestatic_memberherobg2", kNoMouse),
        Bind<&D::hero>(13045, u"imagestatic_myhero", kNoMouse),
        Bind<&D::memberHeroes>(13046, u"imagestatic_memberhero%d", From{ 1 }, kNoMouse),
        Unnamed<CDUIButton>(13048, u"button_changeapply", Click<&D::ChangeMercenaries>),
        Unnamed<CDUIButton>(13049, u"button_leaveparty", Click<&D::Leave>),
        Bind<&D::heroName>(13050, u"statictext_myheroname"),
        Unnamed<CDUIButton>(13054, u"button_changeusermode", Click<&D::ChangeMode>),
        Bind<&D::own>(13055, u"imagestatic_mysol%d", From{ 0 }, kNoMouse),
        Bind<&D::firstOthers>(13058, u"imagestatic_member1sol%d", From{ 0 }, kNoMouse),
        Bind<&D::secondOthers>(13061, u"imagestatic_member2sol%d", From{ 0 }, kNoMouse),
        Bind<&D::invites>(13064, u"button_invitemember%d", From{ 1 }, Click<&D::Invite>),
        Bind<&D::memberNames>(13067, u"statictext_membername%d", From{ 1 }),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamLeagueRoomInfoVSThree.ddf",
        .dialog = u"dialog_bfteamroomvsthree",
        .controls = controls };
    return layout;
}

// The three bodies look alike but cannot move to the base class as they stand: heroName is a
// CDUIColorStatic on this page and a CDUIStatic on the other two, so each page keeps its own
// field.
void CFBFTeamLeagueRoomInfoVSOneDlg::NameHero(const std::u16string& text) { heroName->SetText(text); }
void CFBFTeamLeagueRoomInfoVSTwoDlg::NameHero(const std::u16string& text) { heroName->SetText(text); }
void CFBFTeamLeagueRoomInfoVSThreeDlg::NameHero(const std::u16string& text) { heroName->SetText(text); }

std::array<TeamRoomPanel::Member, 2> CFBFTeamLeagueRoomInfoVSTwoDlg::GetOthers() const
{
    // Only the first of the two entries is given. The second keeps its null pointers, and Fill
    // passes over it because its hero is null.
    return { Member{ memberHero, memberName, invite, others } };
}

std::array<TeamRoomPanel::Member, 2> CFBFTeamLeagueRoomInfoVSThreeDlg::GetOthers() const
{
    // This page has room for two mercenaries per member, so the third pointer of each Member stays
    // null, which ShowPortrait accepts.
    return { Member{ memberHeroes[0], memberNames[0], invites[0], { firstOthers[0], firstOthers[1] } },
        Member{ memberHeroes[1], memberNames[1], invites[1], { secondOthers[0], secondOthers[1] } } };
}

// --- What they show --------------------------------------------------------------------------------------------------

static bool ShowPortrait(CDUIImageStatic* picture, int32_t kind, bool isAlive = true)
{
    // With a kind of 0 the portrait is not even looked up and the picture is hidden; it is hidden
    // as well when SetCharPortrait fails. A null picture is allowed, because smaller pages leave
    // some places empty.
    if (picture)
        picture->SetVisible(kind > 0 && SetCharPortrait(picture, kind, isAlive));
    return kind > 0;
}

void TeamRoomPanel::Fill(const BFTeamRoomInfo& room)
{
    cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    // Without an own character or person the page keeps whatever it showed before.
    if (!self || !person)
        return;
    ShowPortrait(hero, person->GetMaster().GetKind());
    NameHero(InterfaceText(4949).With(
        u"name", person->GetName(), u"$level", int32_t(self->GetLevel()), u"$point", room.ownPoint));
    // The number of pictures on the page sets how many slots are read: four, three or two for
    // teams of one, two or three. GetTeamLeagueSlots must therefore offer at least four entries.
    size_t place = 0;
    for (CDUIImageStatic* const picture : GetOwnMercenaries())
    {
        const uint8_t slot = self->GetTeamLeagueSlots()[place++];
        // Only 1 to 8 count as places in the squad. A slot of 0 or 9 gives no mercenary, hence
        // kind 0 and a hidden picture.
        const cltSolInfo* const sol = slot >= 1 && slot <= 8 ? person->GetSol(slot) : nullptr;
        // A mercenary with no life left still gets his portrait, but drawn as not alive.
        ShowPortrait(picture, sol ? sol->GetKind() : 0, sol && sol->GetLife() > 0);
    }
    size_t number = 0;
    for (const Member& other : GetOthers())
    {
        const BFTeamRoomInfo::Member& told = room.members[number];
        // The count moves on before the test below can skip an entry, so members, mercenaries and
        // GetOthers stay in step. On the page for one, both entries are empty and nothing is
        // written.
        const auto& mercenaries = room.mercenaries[number++];
        if (!other.hero)
            continue;
        const std::u16string name(told.name);
        // A place counts as taken only if name, level and kind are all filled in; if one is
        // missing, the portrait and name are cleared and the invite button appears.
        const bool isThere = !name.empty() && told.level > 0 && told.kind > 0;
        ShowPortrait(other.hero, isThere ? told.kind : 0);
        other.name->SetText(
            isThere ? InterfaceText(4950).With(u"name", name, u"$level", int32_t(told.level)) : std::u16string());
        other.invite->SetVisible(!isThere);
        // Visibility tells whether the place is free, while enabling tells whether this player may
        // invite. Someone without that right sees the button on a free place but cannot press it.
        other.invite->SetEnabled(room.mayInvite == 1);
        // Runs over three entries on every page, even where the third picture is null, so the room
        // record needs three mercenaries per member. Each picture follows its own kind and not
        // isThere.
        for (size_t i = 0; i < other.mercenaries.size(); i++)
            ShowPortrait(other.mercenaries[i], mercenaries[i].kind);
    }
}

void TeamRoomPanel::ChangeMercenaries()
{
    const cltCharClient* const self = FindOwnChar();
    auto* const named = self ? pclClient->GetOrOpenDialog<CFBFTeamLeagueShowApplySolDlg>() : nullptr;
    if (!named)
        return;
    named->SetJoinedTeam(-1); // an invitation may have opened it
    named->SetMode(self->GetTeamLeagueMode());
    // The room page closes only after the other dialog has been obtained; if that fails, the early
    // return above leaves this one open.
    pclClient->CloseDialog(CFBFTeamLeagueRoominfoBaseDlg::kId);
}

void TeamRoomPanel::ChangeMode()
{
    const cltCharClient* const self = FindOwnChar();
    if (auto* const choice = self ? pclClient->GetOrOpenDialog<CFBFTeamSelectUserMode>() : nullptr)
    {
        // The present mode is set before the dialog is shown, so that it opens with the player's
        // current choice.
        choice->SetMode(self->GetTeamLeagueMode());
        choice->Show();
    }
}

void TeamRoomPanel::Leave()
{
    const cltCharClient* const self = FindOwnChar();
    // In battle the player is only told that he cannot leave, and no request goes out.
    if (self && self->IsInBattle())
        Tell(texts::NotInBattle);
    else
        Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_PARTYLEAVE, int32_t(1));
}

// Both invite buttons of the largest page end here. Which one was pressed is not passed on, so the
// invitation is not tied to a place.
void TeamRoomPanel::Invite() { ShowDialog(kBFTeamPartyInviteWindow); }
