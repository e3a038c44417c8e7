/*
 * Lays out, lights and closes a right-click menu, and holds the deeds that several menus share.
 * OpenAt packs the visible entries into a grid and notes the time, which Action later checks to
 * close a menu left alone; losing activation closes it sooner. The questions about fighting and
 * reporting both run through AskAbout, which looks the two characters up again once the player
 * agrees and asks anew while the deed returns false. Copying a name, following and inviting act at
 * once, without a question.
 */
#include "dialogs/menu/PopUpMenu.h"

#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFPartyModeDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "net/GameRequest.h"
#include "net/records/PersonRequests.h"
#include "platform/Clipboard.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

void PopUpMenu::NeedsDialog(CDUIButton& entry, WindowId dialog) { entry.SetEnabled(cltDUIManager::HasDialog(dialog)); }

// Needs at least one entry, with visibility already settled by the caller. Hidden entries take no
// cell, so the ones behind them move up.
void PopUpMenu::OpenAt(Point corner, const Grid& grid)
{
    constexpr int32_t margin = 10, pictureWidth = 80, maxRows = 8, rowHeight = 20, pictureBorder = 45;
    // The first entry's own place is the grid's origin and does not drift from one opening to the
    // next: if shown, it gets cell 0, which is that same place, and if hidden, it is not moved.
    const Point first{ entries[0]->GetX(), entries[0]->GetY() };
    int32_t count = 0;
    for (CDUIButton* const entry : entries)
        if (entry->GetVisible())
        {
            entry->SetLocation(
                first.x + count % grid.columns * grid.step.x, first.y + count / grid.columns * grid.step.y);
            count++;
        }
    // Rounded up, so 5 visible entries in 2 columns need 3 rows.
    const int32_t rows = (count + grid.columns - 1) / grid.columns;
    // The picture grows with the number of entries, not of rows, and stops at 8: 3 entries give 45
    // + 60 = 105.
    SetBackgroundTextureRect(0, 0, pictureWidth, pictureBorder + rowHeight * std::min(count, maxRows));

    const Size screen = ui::ScreenSize();
    const int32_t height = rows * grid.step.y + grid.border;
    // A dialog that would stick out is pushed back inside with the margin: at 1000 with a width of
    // 100 on a screen of 1024 it goes to 1024 - 100 - 10 = 914. One larger than the screen starts
    // at 0.
    const auto fit = [](int32_t place, int32_t size, int32_t room)
    { return std::max(place + size > room ? room - size - margin : place, 0); };
    SetLocationAndSize(
        fit(corner.x, GetWidth(), screen.width), fit(corner.y, height, screen.height), GetWidth(), height);
    openedAt = ui::Clock();
    SetVisible(true);
    pclClient->GetDUIManager().ActivateDialog(this, false);
}

void PopUpMenu::Action()
{
    constexpr uint32_t patience = 14'000;
    if (IsVisible() && ui::Clock() - openedAt > patience)
        CloseDialog();
}

void PopUpMenu::Activate(bool on)
{
    CDialogInterface::Activate(on);
    if (!on)
        CloseDialog();
}

Color PopUpMenu::GetEntryColor(const CDUIButton& entry, bool lit) const
{
    return !entry.GetEnabled() ? 0xFF969696 : lit ? 0xFFFFFFFF : 0xFFC9C8CA;
}

void PopUpMenu::DrawHookBefore(int32_t, int32_t)
{
    constexpr int32_t aside = 2;
    // One highlight serves the whole menu, so it is hidden first and comes back only if an entry
    // turns out lit in this pass.
    highlight->SetVisible(false);
    for (CDUIButton* const entry : entries)
    {
        const bool lit = entry->GetVisible() && entry->GetEnabled() && entry->IsMouseOver();
        entry->SetTextColor(GetEntryColor(*entry, lit));
        if (!lit)
            continue;
        highlight->SetLocation(entry->GetX() + aside, entry->GetY());
        highlight->SetVisible(true);
    }
}

// --- What several menus offer ---

static bool Refuse(int32_t notice)
{
    CDialogInterface::Tell(NotifyText(notice));
    return false;
}

// The result tells AskAbout whether it is done: true ends the matter, false brings the question
// back.
static bool Challenge(const cltCharClient& self, const cltCharClient& target)
{
    constexpr CharState targetBusy = CharState::BattleIsOpen | CharState::Untouchable;
    constexpr CharFlag targetFlags = entered::First | cltCharStatus::ThirdLeague | entered::Second | entered::Fourth;
    if (self.GetStatus().Test(CharState::Weakened))
        return Refuse(557);
    // No notice here, unlike for the player's own weakness; the question simply returns.
    if (target.GetStatus().Test(targetFlags) || target.GetStatus().Test(targetBusy))
        return false;
    CDialogInterface::Send(GAMEMSG_REQUEST_INTOBATTLE, target.GetCharUnique());
    return true;
}

static bool ReportMacro(const cltCharClient& self, const cltCharClient& target)
{
    constexpr int32_t waitPercent = 25;
    if (!self.HasElapsedPercent(waitPercent))
        return Refuse(1689);
    CDialogInterface::Send(GAMEMSG_REQUEST_MACRO_REPORT, target.GetCharUnique());
    return true;
}

// Who was meant may have gone, and somebody else have his slot.
static void AskAbout(CharSlot slot, CharId charId, TextId title, const std::u16string& question,
    bool (*deed)(const cltCharClient& self, const cltCharClient& target))
{
    AskPlayer(title, question,
        [=]
        {
            // Pointers from the time of asking may be stale by now, so slot and id are kept
            // instead and both must still match. If they don't, the matter is dropped without a
            // word.
            const cltCharClient* const self = FindOwnChar();
            const cltCharClient* const target = pclClient->GetCharManager().GetChar(slot);
            if (self && target && target->GetCharUnique() == charId && !deed(*self, *target))
                AskAbout(slot, charId, title, question, deed);
        });
}

void AskToFight(const cltCharClient& target, TextId title, TextId question)
{
    AskAbout(target.GetSlot(), target.GetCharUnique(), title, question.WithValues(target.GetName()), Challenge);
}

void AskToReport(const cltCharClient& target)
{
    AskAbout(target.GetSlot(), target.GetCharUnique(), InterfaceText(2894),
        MessageBoxText(1092).WithValues(target.GetName()), ReportMacro);
}

bool CopyNameToClipboard(const char16_t* name)
{
    if (!name || !*name)
        return false;
    platform::SetClipboardText(name);
    CDialogInterface::Tell(Format(u"%s %s", name, GetText_Notify(1633)).c_str(), kLineWhite);
    return true;
}

void ToggleFollow(CharSlot slot)
{
    constexpr int32_t refuses = 3;
    cltCharClient* const self = FindOwnChar();
    const cltCharClient* const target = FindCharacter(slot);
    if (!self || !target)
        return;
    if (self->GetMoveState() == refuses)
        return CDialogInterface::Tell(texts::WantsNoCompany);
    // Choosing the entry again for somebody already followed sends an empty id in place of his.
    const bool follows = self->GetFollowTarget() == target->GetCharUnique();
    self->RequestMoveToChar(follows ? CharId() : target->GetCharUnique());
}

void InviteToParty(CharId charId, PersonId personId)
{
    constexpr int32_t leader = 2, deputy = 1;
    const auto* const party = pclClient->GetDialog<CFPartyDlg>();
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    if (personId)
        charId = {};                   // may be somebody else's by now
    if (!party || !party->IsInParty()) // the window comes with the first party
    {
        auto* const mode = pclClient->GetOrOpenDialog<CFPartyModeDlg>();
        if (mode)
            personId ? mode->InviteByPersonId(personId) : mode->InviteByCharId(charId);
        return;
    }
    // In a raid group the role there decides, and the party's own flag is not looked at.
    if (self->GetRaidGroupId() >= 0)
    {
        const int32_t role = pclClient->GetRaidGroup().GetOwnRole();
        if (role != leader && role != deputy)
            return CDialogInterface::Tell(texts::LeaderOnly, kLineWhite);
    }
    else if (party->GetOwnMemberFlag() != 1)
        return CDialogInterface::Tell(texts::LeaderOnly, kLineWhite);
    CDialogInterface::Send(PartyInviteRequest{ charId, personId, party->GetPartyId() });
}
