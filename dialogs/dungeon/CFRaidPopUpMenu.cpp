/*
 * The menu for one place of the raid group. OpenFor remembers the place and the person standing
 * there and enables the entries that the player's role allows. Choose checks that the same person
 * is still there, then sends the request or has the raid list ask first. Questions belong to the
 * list because this menu closes after nearly every choice. What the answers need is therefore
 * copied into them.
 */
#include "dialogs/dungeon/CFRaidPopUpMenu.h"

#include "core/WindowIds.h"
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFRaidPopUpMenu::Layout() const
{
    using D = CFRaidPopUpMenu;
    // The position here is the index into buttons and the number that Choose turns into an Entry,
    // so this order and that of Entry have to be changed together.
    static constexpr const char16_t* names[] = { u"delmember", u"makemaster", u"memberpromotion", u"makesubmaster",
        u"cancle", u"gooutmember", u"setsearchmode", u"settargeticon" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(11486, u"button_%s", Each{ names }, Click<&D::Choose>),
        Bind<&D::highlight>(11494, u"imagestatic_selmenu", kHidden | kNoMouse),
        Bind<&D::mark>(11495, u"imagestatic_targeticon", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RaidGroup/DLG_RaidPopUpMenu.ddf",
        .dialog = u"dialog_raidpopupmenu",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1'000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFRaidPopUpMenu, CFRaidPopUpMenu::kId);

void CFRaidPopUpMenu::OnCreate() { entries.assign(buttons.begin(), buttons.end()); }

void CFRaidPopUpMenu::OpenFor(int32_t party, int32_t member, int32_t x, int32_t y)
{
    using M = RaidGroupMember;
    RaidGroupMemberTable& raid = pclClient->GetRaidGroup();
    const cltCharClient* const self = FindOwnChar();
    place = { party, member };
    // Taken at opening, so that Choose can tell whether the place has passed to somebody else.
    picked = PickRaider(place);
    const M* const chosen = raid.FindThere(place);
    const int32_t role = raid.GetOwnRole();
    // The menu stays hidden if the place is empty, the own character is missing or the player has
    // no role in the group.
    if (!chosen || !self || role < M::kMember)
        return;
    const bool leads = role == M::kLeader, isSelf = pclClient->IsClientCharUnique({ chosen->id });
    buttons[kLeave]->SetEnabled(isSelf);
    buttons[kMakeLeader]->SetEnabled(leads && !isSelf);
    // A demotion makes an ordinary member, so it is closed for someone who is one already. The
    // entry for officers below follows the same idea.
    buttons[kDemote]->SetEnabled(leads && !isSelf && chosen->role != M::kMember);
    buttons[kMakeOfficer]->SetEnabled(leads && !isSelf && chosen->role != M::kOfficer);
    buttons[kDisband]->SetEnabled(leads);
    // A leader may expel anyone but himself. An officer may expel ordinary members, but no other
    // officer and not the leader.
    buttons[kExpel]->SetEnabled(
        !isSelf && chosen->role != M::kLeader && (leads || (role == M::kOfficer && chosen->role != M::kOfficer)));
    // Marks are for the leader, and only while his character is in battle.
    buttons[kTargetMark]->SetEnabled(leads && self->IsInBattle());
    OpenAt({ x, y }, { .step = { 0, 20 }, .border = 60 });
}

void CFRaidPopUpMenu::Choose(int32_t entry)
{
    const RaidGroupMember* const chosen = pclClient->GetRaidGroup().FindThere(place);
    auto* const list = pclClient->GetDialog<CFRaidGroupInfoDlg>(); // asks: this menu goes when the question comes
    if (!chosen || !list || !picked.IsThere())                     // somebody else stands there by now
        return CloseDialog();
    const std::u16string name(chosen->name);
    // Runs when the question is declined. Leaving and handing over the lead do without it.
    const auto stay = [] { Tell(NotifyText(1475), kLineWhite); };
    // Holds a copy of the place, since the answer may come after the menu has closed or been
    // opened for somebody else.
    const auto promoteTo = [who = place](int32_t role) { Send(RaidPromotion{ .who = who, .role = role }); };
    switch (Entry(entry))
    {
        case kLeave:
            list->Ask(QuestionAbout(InterfaceText(3222), MessageBoxText(178).Get(), { picked }),
                [who = place] { Send(RaidLeaving{ who }); });
            break;
        case kMakeLeader:
            list->Ask(QuestionAbout(InterfaceText(307), MessageBoxText(1005).With(u"charname", name), { picked }),
                [=] { promoteTo(RaidGroupMember::kLeader); });
            break;
        // This change and the one to officer are sent at once; the others that concern membership
        // or the lead ask first.
        case kDemote: promoteTo(RaidGroupMember::kMember); break;
        case kMakeOfficer: promoteTo(RaidGroupMember::kOfficer); break;
        case kDisband:
            list->Ask(
                texts::RaidGroup, MessageBoxText(179), [] { Send(GAMEMSG_REQUEST_RAIDGROUPDELETE, int32_t(1)); }, stay);
            break;
        case kExpel:
            list->Ask(
                QuestionAbout(InterfaceText(3213), MessageBoxText(1004).With(u"charname", name), { picked }),
                [who = place] { Send(RaidExpulsion{ who }); }, stay);
            break;
        case kGiveMoney:
            // Works as a switch: if the window was open, closing it was all there was to do.
            if (!pclClient->CloseDialog(kRaidGroupGiveMoneyWindow))
                pclClient->GetOrOpenDialog(kRaidGroupGiveMoneyWindow);
            break;
        case kTargetMark:
            // Placed at the right edge of its button and shown or hidden in turn. The return skips
            // the closing below, so the menu stays open beside the mark.
            mark->SetLocation(
                buttons[kTargetMark]->GetX() + buttons[kTargetMark]->GetWidth(), buttons[kTargetMark]->GetY());
            return mark->SetVisible(!mark->GetVisible());
        case kEntries: break;
    }
    CloseDialog();
}
