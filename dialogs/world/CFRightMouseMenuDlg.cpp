/*
 * Offers what the player can do with another character and carries out the entry he picks.
 * OpenForChar remembers the character's slot and id, decides which buttons show and opens the menu
 * at the given point. A click reaches Choose, which looks both characters up again and runs the
 * deed of that entry; the deed's answer decides whether the menu closes. Visibility is settled
 * once, at opening, so several deeds test the conditions again at the click.
 */
#include "dialogs/world/CFRightMouseMenuDlg.h"

#include "client/cltClient.h"
#include "client/present/cltTextMotion.h"
#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/CFPartyModeDlg.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/common/cltLimitManager.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "game/world/cltMapManager.h"
#include "net/GameMsg.h"
#include "net/records/PersonRequests.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

namespace
{
    // These 64-bit masks go to GetStatus().Test; the State masks below are for the separate 32-bit
    // state word, so the two sets cannot be exchanged.
    enum Flag : uint64_t // of a character's status
    {
        kChief = 0x100000 | 0x1000000,
        kPeaceful = 0x200000,
        kLeagueMatch = 0x40000000 | cltCharStatus::Battleground,
    };
    enum State : uint32_t
    {
        kProtected = 0x20,
        kWanted = 0x40,
    };
    constexpr int32_t kChallenge = 3, kMacroReport = 12; // boxes that act themselves

    bool KeepsOut(const cltCharClient& character)
    {
        return character.IsInRestrictedState() || character.GetStatus().Test(kPeaceful);
    }
    bool Fights(const cltCharClient& character) { return character.GetStatus().state & cltCharStatus::InBattle; }
    // Without a limit manager nothing counts as switched off.
    bool IsOff(SystemLimit limit)
    {
        const cltLimitManager* const limits = pclClient->GetLimitManager();
        return limits && limits->GetSystemLimit(limit);
    }
    bool MayAttackAsChief(const cltCharClient& self) { return self.GetStatus().Test(kChief) && !IsOff(LIMIT_KING_PK); }

    constexpr bool kCloses = true, kStays = false;

    // Returns kStays after telling the reason, so that a deed can refuse in a single return
    // statement.
    bool Refuse(TextId why, LineColour colour = kLineRed)
    {
        CDialogInterface::Tell(why, colour);
        return kStays;
    }

    // Why the player cannot go to others now; false: he was told.
    bool IsFree(const cltCharClient& self)
    {
        if (self.GetStatus().Test(kLeagueMatch))
            return Refuse(NotifyText(3142));
        // Refuse runs only when PopStage is set, and its kStays is false, so the player is told
        // exactly when the answer is false.
        return !self.GetStatus().Test(cltCharStatus::PopStage) || Refuse(NotifyText(3257));
    }

    // Only the low 16 bits of the character id go into this request.
    PersonInfoRequest About(const cltCharClient& other) { return { .charId = uint16_t(other.GetCharUnique()) }; }
}

const DialogLayout& CFRightMouseMenuDlg::Layout() const
{
    using D = CFRightMouseMenuDlg;
    // The order is that of Entry, since the same index selects a button and its deed: u"housing"
    // is at 9, as is kHouse.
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
REGISTER_DIALOG(CFRightMouseMenuDlg, 56);

void CFRightMouseMenuDlg::OnCreate()
{
    constexpr Color gold = 0xFFFFD52E;
    // The controls must be bound before this runs, as the buttons and the name are used here
    // without a null check.
    entries.assign(std::begin(buttons), std::end(buttons));
    userName->SetTextColor(gold);
    NeedsDialog(*buttons[kParty], CFPartyModeDlg::kId);
    NeedsDialog(*buttons[kDetails], CFCharInfoDlg::kId);
    NeedsDialog(*buttons[kInstruct], CFInstructInfoDlg::kId);
}

// --- What it offers ---

void CFRightMouseMenuDlg::OpenForChar(int32_t slot, int32_t charId, int32_t x, int32_t y, bool shop)
{
    // Slot 1 is the player himself. Nothing is changed until all the lookups succeed, so a failed
    // call leaves the former target in place.
    const cltCharClient* const self = FindCharacter(1);
    const cltCharClient* const other = FindCharacter(slot);
    if (!self || !other || !FindPerson(1))
        return;
    target = slot;
    targetId = charId;
    buttons[kShop]->SetVisible(shop);
    buttons[kHouse]->SetVisible(!IsOff(LIMIT_HOUSING));
    // Level 99 still hides the entry; 100 is the first to show it.
    buttons[kCopyName]->SetVisible(self->GetGmLevel() > 99);
    OfferFights(*self, *other);
    userName->SetText(other->GetName());
    OpenAt({ x, y }, { .columns = 3, .step = { 84, 21 }, .border = 63 });
}

// Decides the joining entries first and the attacking ones after them. At most one of the two
// attack buttons shows.
void CFRightMouseMenuDlg::OfferFights(const cltCharClient& self, const cltCharClient& other)
{
    constexpr uint32_t fightMap = 1;
    const bool busy = Fights(other),
               closed = KeepsOut(other) || KeepsOut(self) || self.GetInHouse() || other.GetInHouse();
    const cltMapManager* const maps = pclClient->GetMapManager();
    // A missing map manager forbids nothing; the flag counts only if there is a manager to ask.
    const bool canJoin = !closed && !(maps && maps->HasMapFlag(self.GetMapIndex(), fightMap));
    buttons[kJoinBattle]->SetText(InterfaceText(busy ? 139 : 160).Get());
    // A character already fighting gets this entry even when canJoin is false, because JoinBattle
    // then sends the observer request. The squad entry needs a character who is not fighting.
    buttons[kJoinBattle]->SetVisible(busy || canJoin);
    buttons[kJoinWithSquad]->SetVisible(!busy && canJoin);

    const bool safe = other.GetStatus().state & kProtected || KeepsOut(other);
    // Each case rules out the next: safe beats challenge, and challenge beats open. An unprotected
    // character in battle gives challenge true and open false, so only kAttack shows, with text
    // 197.
    const bool challenge = !safe && (busy || other.GetStatus().state & cltCharStatus::TutorialToDo);
    const bool open = !safe && !challenge && pclClient->HasServerAttribute(kServerPlayerKilling);
    // A chief's attack replaces the ordinary one and is never offered beside it.
    const bool asChief = open && MayAttackAsChief(self);
    buttons[kAttack]->SetVisible(challenge || (open && !asChief));
    if (challenge)
        buttons[kAttack]->SetText(InterfaceText(197).Get());
    buttons[kChiefAttack]->SetVisible(asChief);
    buttons[kChiefAttack]->SetText(InterfaceText(1624).Get());
}

// Only the attack entry can differ from the base colours: for a wanted character in battle it is
// red, or orange while lit. For other entries the lookup is skipped and the base class decides.
Color CFRightMouseMenuDlg::GetEntryColor(const CDUIButton& entry, bool lit) const
{
    constexpr Color red = 0xFFFF0000, orange = 0xFFEC8E31;
    const cltCharClient* const other = &entry == buttons[kAttack] ? FindCharacter(target) : nullptr;
    const bool isWanted = other && Fights(*other) && other->GetStatus().state & kWanted;
    return !isWanted ? PopUpMenu::GetEntryColor(entry, lit) : lit ? orange : red;
}

// --- What its entries do ---

void CFRightMouseMenuDlg::Choose(int32_t entry)
{
    using D = CFRightMouseMenuDlg;
    // Indexed by Entry, so a new entry needs its place here, in the enum and in the names of
    // Layout. One left out at the end would be a null member pointer.
    static constexpr Deed deeds[kEntries] = { &D::Whisper, &D::Trade, &D::Invite, &D::AskDetails, &D::Instruct,
        &D::JoinBattle, &D::AskMentor, &D::OpenShop, &D::Follow, &D::VisitHouse, &D::CopyName, &D::JoinWithSquad,
        &D::Attack, &D::AttackAsChief, &D::Report };
    cltCharClient* const self = FindCharacter(1);
    cltCharClient* const other = FindCharacter(target);
    const bool isHere = self && other && other->GetCharUnique() == targetId; // his place may be somebody else's by now
    // If the character is gone or replaced, the deed is skipped and the menu closes. Otherwise it
    // closes only when the deed answers true.
    if (!isHere || (this->*deeds[entry])(*self, *other))
        CloseDialog();
}

bool CFRightMouseMenuDlg::Whisper(cltCharClient&, cltCharClient& other)
{
    pclClient->RequestSecretChatByCharId(other.GetCharUnique(), other.GetName());
    return kCloses;
}

bool CFRightMouseMenuDlg::Trade(cltCharClient& self, cltCharClient& other)
{
    constexpr int32_t ownShop = 46, starStones = 977, leastLevel = 3;
    if (self.IsInBattle())
        return Refuse(MessageBoxText(967));
    if (self.GetStatus().Test(kLeagueMatch))
        return Refuse(NotifyText(3142));
    // The mere existence of dialog 46 blocks a trade, while dialog 977 must also be visible to do
    // so.
    if (pclClient->GetDialog(ownShop))
        return Refuse(NotifyText(3683));
    const CDialogInterface* const stones = pclClient->GetDialog(starStones);
    // Both need level 3 or more. Too low a level shows a message and falls through to closing the
    // menu, unlike the refusals, which keep it open.
    if (self.GetLevel() < leastLevel || other.GetLevel() < leastLevel)
        pclClient->ShowNotifyMsg(MessageBoxText(358).Get(), MessageBoxText(403).Get());
    else if (stones && stones->IsVisible())
        return Refuse(NotifyText(3402), kLineWhite);
    else
        Send(TradeWithPersonRequest{ .charId = other.GetCharUnique() });
    return kCloses;
}

bool CFRightMouseMenuDlg::Invite(cltCharClient&, cltCharClient& other)
{
    InviteToParty(other.GetCharUnique(), 0);
    return kCloses;
}

bool CFRightMouseMenuDlg::AskDetails(cltCharClient&, cltCharClient& other)
{
    Send(GAMEMSG_REQUEST_PERSONPRIVATEINFO, About(other));
    return kCloses;
}

bool CFRightMouseMenuDlg::Instruct(cltCharClient&, cltCharClient& other)
{
    // The menu closes even if no dialog could be had.
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFInstructInfoDlg>())
        dialog->Open(other.GetCharUnique(), 0, 0);
    return kCloses;
}

bool CFRightMouseMenuDlg::JoinBattle(cltCharClient& self, cltCharClient& other)
{
    if (self.IsInBattle())
        return Refuse(NotifyText(1833));
    // IsFree has already told the reason, so nothing more is said here.
    if (!IsFree(self))
        return kStays;
    // Tested before KeepsOut, so a restricted player can still ask to observe a running battle;
    // only starting a new one is barred to him, and without a notice.
    if (Fights(other))
        Send(GAMEMSG_REQUEST_BATTLEJOINOBSERVER, other.GetCharUnique());
    else if (KeepsOut(self))
        return kStays;
    else
        Send(JoinBattleRequest{ .charId = other.GetCharUnique() });
    return kCloses;
}

bool CFRightMouseMenuDlg::AskMentor(cltCharClient&, cltCharClient& other)
{
    if (IsOff(LIMIT_MENTOR))
        return kStays;
    Send(MentoringRequest{ .charId = other.GetCharUnique() });
    return kCloses;
}

bool CFRightMouseMenuDlg::OpenShop(cltCharClient&, cltCharClient& other)
{
    Send(GAMEMSG_REQUEST_PERSONALSHOPDATA, About(other));
    return kCloses;
}

bool CFRightMouseMenuDlg::Follow(cltCharClient&, cltCharClient&)
{
    // Takes the slot, not the unique id that the requests carry.
    ToggleFollow(target);
    return kCloses;
}

bool CFRightMouseMenuDlg::VisitHouse(cltCharClient& self, cltCharClient& other)
{
    if (!IsFree(self))
        return kStays;
    // Without a housing manager no action runs, but the menu still closes.
    if (cltHousingManagerClient* const houses = pclClient->GetHousingManager())
        houses->RunHousingMenuAction(other.GetCharUnique(), 0, 0, 0);
    return kCloses;
}

bool CFRightMouseMenuDlg::CopyName(cltCharClient&, cltCharClient& other)
{
    CopyNameToClipboard(other.GetName());
    return kCloses;
}

bool CFRightMouseMenuDlg::JoinWithSquad(cltCharClient& self, cltCharClient& other)
{
    if (self.IsInBattle())
        return Refuse(NotifyText(1833));
    // Unlike JoinBattle, this also checks the other character. IsFree gives its own notice; the
    // two KeepsOut cases keep the menu open silently.
    if (!IsFree(self) || KeepsOut(self) || KeepsOut(other))
        return kStays;
    Send(JoinBattleRequest{ .charId = other.GetCharUnique(), .withSquad = 1 });
    return kCloses;
}

bool CFRightMouseMenuDlg::Attack(cltCharClient& self, cltCharClient& other)
{
    if (!IsFree(self))
        return kStays;
    // Here the target's PopStage is tested; IsFree has covered only the player's own.
    if (other.GetStatus().Test(cltCharStatus::PopStage))
        return Refuse(NotifyText(3234));
    if (KeepsOut(self) || KeepsOut(other))
        return kCloses;
    const uint32_t state = other.GetStatus().state;
    // The same two states that make a challenge in OfferFights lead to a question instead of a
    // request sent at once. A wanted character gets text 416, others 277.
    if (state & (cltCharStatus::InBattle | cltCharStatus::TutorialToDo))
        AskAbout(other, kChallenge, InterfaceText(197), MessageBoxText(state & kWanted ? 416 : 277));
    else
        Send(GAMEMSG_REQUEST_HEAVYPK, other.GetCharUnique());
    return kCloses;
}

bool CFRightMouseMenuDlg::AttackAsChief(cltCharClient& self, cltCharClient& other)
{
    if (!IsFree(self))
        return kStays;
    // All conditions are tested again, since they may have changed while the menu was open. If one
    // fails, nothing is sent and the menu closes without a notice.
    if (MayAttackAsChief(self) && !KeepsOut(self) && !KeepsOut(other) && !Fights(other))
        Send(GAMEMSG_REQUEST_HEAVYPK, other.GetCharUnique());
    return kCloses;
}

bool CFRightMouseMenuDlg::Report(cltCharClient&, cltCharClient& other)
{
    AskAbout(other, kMacroReport, InterfaceText(2894), MessageBoxText(1092));
    return kCloses;
}
