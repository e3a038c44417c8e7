/*
 * Shows a menu for another player and turns the chosen entry into a request, a chat or a dialog.
 * OpenForChar and OpenForHousingChar decide which entries are visible and pass a Target to
 * OpenFor, which stores it for the time the menu is open. On a click Choose looks the character up
 * again, runs the entry's method from a table, and closes the menu if the method answers true. The
 * methods test the state of both players again where it matters, because it may have changed since
 * the menu opened.
 */
#include "dialogs/menu/CFRightMouseMenuDlg.h"

#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/CFPartyModeDlg.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/Mentoring.h"
#include "net/records/PersonRequests.h"
#include "net/records/ServerInfo.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

namespace
{
    constexpr CharFlag kChief = cltCharStatus::Chief | cltCharStatus::SecondChief, kPeaceful = cltCharStatus::LeftAlone,
                       kLeagueMatch = cltCharStatus::BattlegroundApplied | cltCharStatus::Battleground;

    // Asked of either side: a character who is restricted or left alone neither fights nor is
    // fought. OfferFights uses it to hide entries, and the methods behind them ask again.
    bool KeepsOut(const cltCharClient& character)
    {
        return character.IsInRestrictedState() || character.GetStatus().Test(kPeaceful);
    }
    bool Fights(const cltCharClient& character) { return character.GetStatus().Test(CharState::InBattle); }
    // Needs both the rank and the feature switched on. It decides between the two attack entries
    // and is asked again before the request goes out.
    bool MayAttackAsChief(const cltCharClient& self)
    {
        return self.GetStatus().Test(kChief) && !IsSwitchedOff(LIMIT_KING_PK);
    }

    // Names for the answer that Choose gets from an entry's method.
    constexpr bool kCloses = true, kStays = false;

    // Returns kStays, which is false, so one return statement both tells the reason and leaves the
    // menu open. IsFree uses the same false for "not free".
    bool Refuse(TextId why, LineColour colour = kLineRed)
    {
        CDialogInterface::Tell(why, colour);
        return kStays;
    }

    // Why the player cannot go to others now; false: he was told.
    bool IsFree(const cltCharClient& self)
    {
        if (self.GetStatus().Test(kLeagueMatch))
            return Refuse(texts::MatchWaits);
        // Refuse runs only if the flag is set, since the left side has already settled the other
        // case.
        return !self.GetStatus().Test(cltCharStatus::PopStage) || Refuse(NotifyText(3257));
    }

}

const DialogLayout& CFRightMouseMenuDlg::Layout() const
{
    using D = CFRightMouseMenuDlg;
    // The order must be that of Entry, because the position of a name decides which element of
    // buttons gets the control. "pk" at index 12 becomes kAttack and "macro" at index 14 becomes
    // kReport.
    static constexpr const char16_t* names[] = { u"whisper", u"trade", u"party", u"detailinfo", u"instruct",
        u"battlejoin", u"mento", u"privateshop", u"follow", u"housing", u"copyname", u"mtbattlejoin", u"pk", u"chiefpk",
        u"macro" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::highlight>(1651, u"imagestatic_selmenu", kHidden | kNoMouse),
        Unnamed<CDUIImageStatic>(1668, u"imagestatic_line", kNoMouse),
        Bind<&D::userName>(1667, u"statictext_username", DT_CENTER | DT_VCENTER),
        Bind<&D::buttons>(1652, u"button_%s", Each{ names }, Click<&D::Choose>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/RightMouseMenu/DLG_RightMouseMenu2.ddf",
        .dialog = u"dialog_rightmousemenu",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFRightMouseMenuDlg, CFRightMouseMenuDlg::kId);

void CFRightMouseMenuDlg::OnCreate()
{
    constexpr Color gold = 0xFFFFD52E;
    // Copies the button pointers in Entry order, so the controls must be bound by the time this
    // runs.
    entries.assign(std::begin(buttons), std::end(buttons));
    userName->SetTextColor(gold);
    NeedsDialog(*buttons[kParty], CFPartyModeDlg::kId);
    NeedsDialog(*buttons[kDetails], CFCharInfoDlg::kId);
    NeedsDialog(*buttons[kInstruct], CFInstructInfoDlg::kId);
}

// --- What it offers ---

void CFRightMouseMenuDlg::OpenForChar(CharSlot slot, CharId charId, int32_t x, int32_t y, bool shop)
{
    const cltCharClient* const self = FindOwnChar();
    const cltCharClient* const other = FindCharacter(slot);
    // If one of the three is missing no menu opens, and the target of the last opening stays
    // untouched.
    if (!self || !other || !FindOwnPerson())
        return;
    // One dialog serves both ways of opening, and OpenForHousingChar hides these two. They must be
    // shown again here; OfferFights sets the other four that it hides.
    buttons[kFollow]->SetVisible(true);
    buttons[kReport]->SetVisible(true);
    OfferFights(*self, *other);
    // personId is left out and so stays empty, which tells the methods that this is a character
    // outside a house. A null name becomes an empty one, since a string cannot be built from null.
    OpenFor({ .slot = slot,
                .charId = charId,
                .level = other->GetLevel(),
                .name = other->GetName() ? other->GetName() : u"" },
        { x, y }, shop);
}

void CFRightMouseMenuDlg::OpenForHousingChar(
    CharSlot slot, CharId charId, int32_t index, int32_t x, int32_t y, bool shop)
{
    // The figure is found by its index and the visitor by his charId. Both are needed: the name
    // comes from the one, level and person number from the other.
    const cltCharClient* const self = FindOwnChar();
    const cltHousingCharInfo* const figure = pclClient->GetHousingChars().GetChar(index);
    const HouseVisitor* const visitor = pclClient->GetHousingManager().FindVisitor(charId);
    if (!self || !self->GetInHouse() || !figure || !visitor)
        return;
    // These six need a character object, which a visitor in a house may lack. Choose would only
    // close the menu for them.
    for (const Entry entry : { kJoinBattle, kFollow, kJoinWithSquad, kAttack, kChiefAttack, kReport })
        buttons[entry]->SetVisible(false);
    // The person number lets Choose run the other entries even when no character stands in the
    // slot.
    OpenFor({ .slot = slot,
                .charId = charId,
                .personId = { visitor->figure.personValues[2] },
                .level = visitor->figure.level,
                .name = figure->GetName() },
        { x, y }, shop);
}

void CFRightMouseMenuDlg::OpenFor(Target newTarget, Point corner, bool shop)
{
    // newTarget is emptied by the move, so the lines below must read target.
    target = std::move(newTarget);
    buttons[kShop]->SetVisible(shop);
    buttons[kHouse]->SetVisible(!IsSwitchedOff(LIMIT_HOUSING));
    buttons[kCopyName]->SetVisible(IsGameMaster(FindOwnChar()));
    userName->SetText(target.name);
    OpenAt(corner, { .columns = 3, .step = { 84, 21 }, .border = 63 });
}

// Sets the four fighting entries from the state of both players. Joining and attacking are worked
// out separately, so either can be offered without the other.
void CFRightMouseMenuDlg::OfferFights(const cltCharClient& self, const cltCharClient& other)
{
    const bool busy = Fights(other),
               closed = KeepsOut(other) || KeepsOut(self) || self.GetInHouse() || other.GetInHouse();
    // Joining somebody idle needs both sides free and outside a house, and a map without the
    // Fights flag.
    const bool canJoin = !closed && !pclClient->GetMapManager().HasMapFlag(self.GetMapIndex(), MapFlag::Fights);
    buttons[kJoinBattle]->SetText(InterfaceText(busy ? 139 : 160).Get());
    // A busy player can be joined even when canJoin is false, because JoinBattle then asks to
    // observe. Joining with the squad has no such case and needs an idle player.
    buttons[kJoinBattle]->SetVisible(busy || canJoin);
    buttons[kJoinWithSquad]->SetVisible(!busy && canJoin);

    // Three cases that exclude each other. If the other is in a battle that is not open and is not
    // kept out, challenge is true and kAttack shows with text 197. If he is idle on a server with
    // player killing, open is true, and a chief gets kChiefAttack in place of kAttack. If the
    // first condition holds, neither attack entry shows.
    const bool safe = other.GetStatus().Test(CharState::BattleIsOpen) || KeepsOut(other);
    const bool challenge = !safe && (busy || other.GetStatus().Test(CharState::TutorialToDo));
    const bool open = !safe && !challenge && pclClient->HasServerAttribute(kServerPlayerKilling);
    const bool asChief = open && MayAttackAsChief(self);
    buttons[kAttack]->SetVisible(challenge || (open && !asChief));
    if (challenge)
        buttons[kAttack]->SetText(InterfaceText(197).Get());
    buttons[kChiefAttack]->SetVisible(asChief);
    buttons[kChiefAttack]->SetText(InterfaceText(1624).Get());
}

Color CFRightMouseMenuDlg::GetEntryColor(const CDUIButton& entry, bool lit) const
{
    constexpr Color red = 0xFFFF0000, orange = 0xFFEC8E31;
    // Only the attack entry looks anybody up; the others fall through to the colours of PopUpMenu.
    // The state is read at each call, so the colour follows a ranked battle that starts or ends
    // while the menu is open.
    const cltCharClient* const other = &entry == buttons[kAttack] ? FindCharacter(target.slot) : nullptr;
    const bool isWanted = other && Fights(*other) && other->GetStatus().Test(CharState::RankedBattle);
    return !isWanted ? PopUpMenu::GetEntryColor(entry, lit) : lit ? orange : red;
}

// --- What its entries do ---

void CFRightMouseMenuDlg::Choose(int32_t entry)
{
    using D = CFRightMouseMenuDlg;
    // Indexed by Entry, so the order must match it. Each row sets exactly one of the two pointers,
    // and the null default of the other tells Choose which kind it is.
    static constexpr struct
    {
        Deed deed = nullptr;
        Feat feat = nullptr;
    } entries[kEntries] = { { &D::Whisper }, { &D::Trade }, { &D::Invite }, { &D::AskDetails }, { &D::Instruct },
        { .feat = &D::JoinBattle }, { &D::AskMentor }, { &D::OpenShop }, { .feat = &D::Follow }, { &D::VisitHouse },
        { &D::CopyName }, { .feat = &D::JoinWithSquad }, { .feat = &D::Attack }, { .feat = &D::AttackAsChief },
        { .feat = &D::Report } };
    // Not checked: entry must lie between 0 and kEntries - 1.
    const auto& chosen = entries[entry];
    const cltCharClient* const self = FindOwnChar();
    const cltCharClient* const other = FindCharacter(target.slot);
    const bool isThere = other && other->GetCharUnique() == target.charId; // his place may be somebody else's by now
    // The order of the tests matters. Without the own character, or with a target who has left and
    // has no person number, nothing runs. A deed then needs only self, while a feat needs the
    // character to be there still. For a visitor with a person number but no character, Whisper
    // runs and Follow merely closes the menu.
    const bool closes = !self || (!isThere && !target.personId) ? kCloses
                        : chosen.deed                           ? (this->*chosen.deed)(*self)
                        : isThere                               ? (this->*chosen.feat)(*self, *other)
                                                                : kCloses;
    if (closes)
        CloseDialog();
}

bool CFRightMouseMenuDlg::Whisper(const cltCharClient&)
{
    // Somebody in a house is addressed by his person number, others by their character number.
    if (target.personId)
        pclClient->RequestSecretChat(target.personId, target.name.c_str());
    else
        pclClient->RequestSecretChat(target.charId, target.name.c_str());
    return kCloses;
}

bool CFRightMouseMenuDlg::Trade(const cltCharClient& self)
{
    // The lowest level for both sides. The other's level is the one noted when the menu opened.
    constexpr int32_t minLevel = 3;
    if (self.IsInBattle())
        return Refuse(MessageBoxText(967));
    if (self.GetStatus().Test(kLeagueMatch))
        return Refuse(texts::MatchWaits);
    // The mere existence of the shop dialog forbids trading, whether it is visible or not; the
    // star stone dialog below must also be visible.
    if (pclClient->GetDialog(CFPersonalShopBaseDlg::kId))
        return Refuse(NotifyText(3683));
    const CDialogInterface* const stones = pclClient->GetDialog(FStarStoneDictionary::kId);
    // Unlike the refusals, this notice closes the menu.
    if (self.GetLevel() < minLevel || target.level < minLevel)
        pclClient->ShowNotifyMsg(MessageBoxText(358).Get(), MessageBoxText(403).Get());
    else if (stones && stones->IsVisible())
        return Refuse(NotifyText(3402), kLineWhite);
    else
        Send(TradeWithPersonRequest{ .charId = target.charId, .personId = target.personId });
    return kCloses;
}

bool CFRightMouseMenuDlg::Invite(const cltCharClient&)
{
    InviteToParty(target.charId, target.personId);
    return kCloses;
}

bool CFRightMouseMenuDlg::AskDetails(const cltCharClient&)
{
    Send(GAMEMSG_REQUEST_PERSONPRIVATEINFO, PersonInfoRequest{ .charId = target.charId, .personId = target.personId });
    return kCloses;
}

bool CFRightMouseMenuDlg::Instruct(const cltCharClient&)
{
    // The menu closes even if no dialog could be had.
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFInstructInfoDlg>())
        dialog->Open(target.charId, FullPersonId(target.personId));
    return kCloses;
}

bool CFRightMouseMenuDlg::AskMentor(const cltCharClient&)
{
    // Stays open without a word, since no reason is told here.
    if (IsSwitchedOff(LIMIT_MENTOR))
        return kStays;
    Send(MentoringRequest{ .charId = target.charId });
    return kCloses;
}

bool CFRightMouseMenuDlg::OpenShop(const cltCharClient&)
{
    Send(GAMEMSG_REQUEST_PERSONALSHOPDATA, PersonInfoRequest{ .charId = target.charId, .personId = target.personId });
    return kCloses;
}

bool CFRightMouseMenuDlg::VisitHouse(const cltCharClient& self)
{
    if (!IsFree(self))
        return kStays;
    const cltPersonInfoChild* const other = FindPersonById(target.charId);
    // Outside a house the target has no person number, so it is looked up by charId. If that fails
    // too, person is empty and the menu closes without a request.
    const PersonId person = target.personId ? target.personId : other ? other->GetPersonId() : PersonId();
    if (person)
        pclClient->GetHousingManager().RunHousingMenuAction(person, 0, 0, 0);
    return kCloses;
}

bool CFRightMouseMenuDlg::CopyName(const cltCharClient&)
{
    CopyNameToClipboard(target.name.c_str());
    return kCloses;
}

bool CFRightMouseMenuDlg::JoinBattle(const cltCharClient& self, const cltCharClient& other)
{
    if (self.IsInBattle())
        return Refuse(NotifyText(1833));
    if (!IsFree(self))
        return kStays;
    // Comes before KeepsOut, so a player who is kept out of fights himself can still ask to
    // observe one.
    if (Fights(other))
        Send(GAMEMSG_REQUEST_BATTLEJOINOBSERVER, other.GetCharUnique());
    else if (KeepsOut(self))
        return kStays;
    else
        Send(JoinBattleRequest{ .charId = other.GetCharUnique() });
    return kCloses;
}

bool CFRightMouseMenuDlg::Follow(const cltCharClient&, const cltCharClient&)
{
    // Works by slot alone, which is enough because Choose has just confirmed that the same
    // character still holds it.
    ToggleFollow(target.slot);
    return kCloses;
}

bool CFRightMouseMenuDlg::JoinWithSquad(const cltCharClient& self, const cltCharClient& other)
{
    if (self.IsInBattle())
        return Refuse(NotifyText(1833));
    // Whether the other has begun to fight meanwhile is not tested here; the request differs from
    // JoinBattle's only in withSquad.
    if (!IsFree(self) || KeepsOut(self) || KeepsOut(other))
        return kStays;
    Send(JoinBattleRequest{ .charId = other.GetCharUnique(), .withSquad = 1 });
    return kCloses;
}

bool CFRightMouseMenuDlg::Attack(const cltCharClient& self, const cltCharClient& other)
{
    if (!IsFree(self))
        return kStays;
    if (other.GetStatus().Test(cltCharStatus::PopStage))
        return Refuse(texts::NotOnStage);
    // Closes without a message, whereas the two tests above leave the menu open.
    if (KeepsOut(self) || KeepsOut(other))
        return kCloses;
    // A running battle or a pending tutorial goes through AskToFight, with text 416 for a ranked
    // battle and 277 otherwise. An idle player gets the request directly.
    if (other.GetStatus().Test(CharState::InBattle | CharState::TutorialToDo))
        AskToFight(
            other, InterfaceText(197), MessageBoxText(other.GetStatus().Test(CharState::RankedBattle) ? 416 : 277));
    else
        Send(GAMEMSG_REQUEST_HEAVYPK, other.GetCharUnique());
    return kCloses;
}

bool CFRightMouseMenuDlg::AttackAsChief(const cltCharClient& self, const cltCharClient& other)
{
    if (!IsFree(self))
        return kStays;
    // The same conditions that offered the entry, apart from the server's attribute. If one no
    // longer holds, the menu closes and nothing is sent.
    if (MayAttackAsChief(self) && !KeepsOut(self) && !KeepsOut(other) && !Fights(other))
        Send(GAMEMSG_REQUEST_HEAVYPK, other.GetCharUnique());
    return kCloses;
}

bool CFRightMouseMenuDlg::Report(const cltCharClient&, const cltCharClient& other)
{
    AskToReport(other);
    return kCloses;
}
