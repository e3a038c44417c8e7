// What the player has ordered for his squad, as the server confirms it: who rests, who fights by himself, names,
// skills.
#include "client/msg/ClientMsgMap.h"
#include "core/Format.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/CFHouseSolDlg.h"
#include "dialogs/mercenary/CFBattleArrayChangeDlg.h"
#include "dialogs/mercenary/CFHeroSpecializationDlg.h"
#include "dialogs/mercenary/CFLeagueSolRentalDlg.h"
#include "dialogs/mercenary/CFMagicSkillUpDlg.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"
#include "dialogs/mercenary/CFSolRentalTimeExtensionDlg.h"
#include "dialogs/mercenary/CFSolTalk.h"
#include "game/PlayerNews.h"
#include "game/battle/cltLeagueSolList.h"
#include "game/char/CharCommand.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/records/Mercenaries.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

// Applies orders for the squad once the server has confirmed them, then tells the player and
// updates the dialogs. FindOwnMember guards most changes to a member: it gives null unless the
// place lies between first and the size of the squad and holds a mercenary whose kind is known.
// New names may also belong to someone in the player's house and then take a path of their own.
// The other handlers deal with the mood of a mercenary whom the player met, with lent mercenaries
// and with skills.
static cltSolInfo* FindOwnMember(int32_t place, int32_t first = 0)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    cltSolInfo* const sol = self && place >= first && place < cltPersonInfo::kSquad ? self->GetSol(place) : nullptr;
    return sol && sol->GetKindInfo() ? sol : nullptr;
}

static void ShowFormation()
{
    if (auto* const formation = pclClient->GetOrOpenDialog<CFBattleArrayChangeDlg>())
        formation->Refresh();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLPOSCHECKBOX)
{
    constexpr int32_t kRests = 2083, kTakesPart = 2084;
    const auto news = msg.Body<RestSwitch>();
    const cltCharClient* const self = FindOwnChar();
    // Starts at place 1, so the first place of the squad cannot be told to rest.
    cltSolInfo* const sol = news && self ? FindOwnMember(news->member.place, 1) : nullptr;
    if (!sol)
        return;
    sol->SetTakePart(news->member.value);
    // The formation comes up only if the news is not quiet and neither the battle lock nor a
    // standing formation forbids it. The change itself and the line below do not depend on this.
    if (!news->quiet && !self->GetBattleLock() && !self->GetStatus().Test(CharState::FormationStands))
        ShowFormation();
    ShowLine(NotifyText(news->member.value == 1 ? kRests : kTakesPart)
                 .With(u"name", FindOwnPerson()->GetSolName(news->member.place)));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLSEMIAUTOBATTLE)
{
    constexpr int32_t kByHimself = 2061, kByOrder = 2062;
    const auto news = msg.Body<MemberSwitch>();
    const cltCharClient* const self = FindOwnChar();
    // Unlike resting, this is open to place 0 too.
    cltSolInfo* const sol = news && self ? FindOwnMember(news->place) : nullptr;
    if (!sol)
        return;
    sol->SetSemiAuto(news->value);
    RefreshDialog<CFBattleFieldCommandMenuDlg>();
    // Opening the formation would get in the way of a battle, so there only the command menu is
    // refreshed.
    if (!self->IsInBattle() && !self->GetBattleLock())
        ShowFormation();
    ShowLine(
        NotifyText(news->value == 1 ? kByHimself : kByOrder).With(u"Name", FindOwnPerson()->GetSolName(news->place)));
}

static void RenameInHouse(const NewSolName& news)
{
    cltHousingManagerClient& house = pclClient->GetHousingManager();
    // The target decides which list the key belongs to; the same key may stand for an employee or
    // for a mercenary in the house. If neither is found, nothing changes.
    HouseEmployee* const employee =
        news.target == CFSolChangeNameDlg::kWorksInHouse ? house.FindEmployee(news.key) : nullptr;
    HouseSolHall* const sol = news.target == CFSolChangeNameDlg::kLivesInHouse ? house.FindSolHall(news.key) : nullptr;
    if (!employee && !sol)
        return;
    (employee ? employee->name : sol->name) = news.name;
    const std::u16string kind = KindName(employee ? employee->shownKind : sol->kind);
    // An empty name stays empty in the record; only for the line and the figure does the name of
    // the kind stand in.
    const std::u16string name = news.name.empty() ? kind : std::u16string(news.name);
    ShowLine(NotifyText(1838).With(u"name", kind, u"changename", name));
    // Employees use their own number, mercenaries the slots from kFirstFacilityNpc on: the third
    // entry of solHalls gets that number plus 2. The subtraction holds only if sol points into
    // this very array.
    const int32_t slot = employee ? employee->number
                                  : cltHousingCharManager::kFirstFacilityNpc + int32_t(sol - house.GetInfo().solHalls);
    // The figure may not be there; the new name is stored all the same.
    if (cltHousingCharInfo* const figure = pclClient->GetHousingChars().GetChar(slot))
        figure->Rename(name);
    RefreshDialog<CFHouseEmployeeDlg>();
    if (auto* const talk = pclClient->GetDialog<CFHouseSolDlg>())
        talk->RefreshName();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETSOLNAME)
{
    constexpr int32_t kRenamed = 474;
    constexpr CharCommand kDone = { .type = 30, .subtype = 4, .size = 4 };
    const auto news = msg.Body<NewSolName>();
    // Names for anyone outside the squad leave here, before place is read as a place in the squad.
    if (news && news->target != CFSolChangeNameDlg::kOfSquad)
        return RenameInHouse(*news);
    cltSolInfo* const sol = news ? FindOwnMember(news->place, 1) : nullptr;
    if (!sol)
        return;
    sol->SetName(news->name);
    const std::u16string kind = KindName(sol->GetKind());
    // Players count places from 1, so place 2 is shown as 3. A mercenary without a name of his own
    // is called by his kind.
    ShowLine(NotifyText(kRenamed).With(u"$slot", news->place + 1, u"kindname", kind.c_str(), u"solname",
        *sol->GetName() ? sol->GetName() : kind.c_str()));
    if (cltCharClient* const self = FindOwnChar())
        self->QueueCommand(kDone);
}

// --- A mercenary whom the player met ---------------------------------------------------------------------------------

static void ShowMood(SolMood mood, bool withValues)
{
    const CharSlot slot = FindCharSlot(mood.charId);
    if (!slot)
        return;
    // Mood is a copy, so it can be changed here. An id of 0 or more is replaced by that of the
    // character met; a negative one is kept as it is.
    if (mood.id >= 0)
        mood.id = mood.charId.value;
    // Set before the dialog opens, so that the talk already has its target by then.
    pclClient->SetTalkTarget(slot);
    if (auto* const talk = pclClient->GetOrOpenDialog<CFSolTalk>())
        talk->ShowSolState(mood, withValues);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLBIOONLYSTATEINFO)
{
    const auto news = msg.Body<SolMoodState>();
    // Tested before the open talk is closed, so news of a character who is not here leaves the
    // talk alone.
    if (!news || !FindCharSlot(news->charId))
        return;
    if (auto* const talk = GetDialog<CFSolTalk>())
        return talk->CloseNpcTalkDialog(); // told again, the talk is over
    // This message has only part of a SolMood; the fields not named keep their defaults, and false
    // tells the dialog to do without the values.
    ShowMood({ .state = news->state, .charId = news->charId, .kind = news->kind, .id = news->id, .style = news->style },
        false);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLBIOSTATEINFO_ABOUT_ME)
{
    if (const auto mood = msg.Body<SolMood>())
        ShowMood(*mood, true);
}

// --- Lent mercenaries ------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_LEAGUESOLALLINFO)
{
    constexpr int32_t kNotNow = 2983;
    const auto list = msg.Body<SolRentalList>();
    if (!list)
        return;
    // Stored before a dialog opens, and also when prolonging is refused below.
    GetLeagueSolRental().SetEntries(*list);
    // One list serves two purposes: without prolongs it opens the rental office, with it the
    // extension for one place, or a red line if that is not possible now.
    if (!list->prolongs)
    {
        auto* const office = GetOrOpenDialog<CFLeagueSolRentalDlg>();
        if (office)
            office->SetNpc(list->npcKind);
        if (office && list->endsTalk)
            office->SetNpcTalk(false);
    }
    else if (!list->canProlong)
        ShowLine(NotifyText(kNotNow), kLineRed);
    else if (auto* const extension = GetOrOpenDialog<CFSolRentalTimeExtensionDlg>())
        extension->Open(list->place);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LEAGUESOLRENTALTIMEEXTENSION)
{
    constexpr int32_t kProlonged = 1384;
    const auto place = msg.Body<int32_t>();
    // Place 0 is accepted. The member must exist, since his name is needed for the line.
    if (!place || !FindOwnMember(*place))
        return;
    ShowLine(NotifyText(kProlonged).With(u"solname", FindOwnPerson()->GetSolName(*place)));
    CloseDialog(CFSolRentalTimeExtensionDlg::kId);
}

// --- Skills ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_SKILLUP)
{
    constexpr int32_t kRaised = 2068;
    // Only the line is given here, and only while the dialog exists; the message is not read and
    // no skill changes.
    if (GetDialog<CFMagicSkillUpDlg>())
        ShowLine(NotifyText(kRaised));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HERO_SPEC_SKILLUP)
{
    const auto skill = msg.Body<int32_t>();
    if (cltPersonInfoChild* const self = skill ? FindOwnPerson() : nullptr)
        self->LearnHeroSpec(*skill);
    // Also runs when nothing was learned, so the dialog falls back on what is stored.
    RefreshDialog<CFHeroSpecializationDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HERO_SPEC_SKILLINIT)
{
    const auto points = msg.Body<int16_t>();
    if (cltPersonInfoChild* const self = points ? FindOwnPerson() : nullptr)
    {
        // All that was learned is wiped first. The points must be set afterwards, as the reset
        // clears them too.
        self->GetHeroSpecs() = {};
        self->GetHeroSpecs().points = *points;
    }
    RefreshDialog<CFHeroSpecializationDlg>();
}
