/*
 * Keeps a column of buttons in step with what is offered, and opens or closes the dialog behind
 * each. SetMenuNotify marks a slot in shown; LaidOut takes away what the mode or the map refuses;
 * Relayout stores the result in laidOut, closes dialogs of buttons that went, and stacks the rest.
 * Clicks, automatic openings and the callbacks for closed dialogs all end in RunButtonStep, which
 * holds the special cases. Action repeats the comparison regularly, so changes of map or battle
 * take effect without a call.
 */
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"

#include "core/WindowIds.h"
#include "dialogs/battlefield/CFBGAffairResultDlg.h"
#include "dialogs/battlefield/CFBattleFieldPopUpDlg.h"
#include "dialogs/battlefield/CFBattleGroundChatDlg.h"
#include "dialogs/community/CFEmperorVoteDlg.h"
#include "dialogs/community/CFNationDungeonContributionDlg.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFPartyListDlg.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/community/NationWar.h"
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"
#include "dialogs/dungeon/FAvalonDungeonDlg.h"
#include "dialogs/event/CFEventMapDlg.h"
#include "dialogs/event/CFGMEventRankInfoDlg.h"
#include "dialogs/event/CFHistoryInvasionEventRankDlg.h"
#include "dialogs/event/CFQuizWaitRoomListDlg.h"
#include "dialogs/event/FEventContentsDashBoardDlg.h"
#include "dialogs/event/FMapBuffEventDlg.h"
#include "dialogs/event/FPopStageDashBoardDlg.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "dialogs/quest/FMissionShortCutDlg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/league/cltDAVClient.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/ShortCutCloseRegistry.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

namespace
{
    // One row for each slot. The release dialog is optional: when it is set, OnCreate registers a
    // callback under it that runs the button's closing step.
    struct LeftButton
    {
        const char16_t* name;
        int32_t control;
        TextId toolTip;
        int32_t limit;
        WindowId dialog, release;
    };
    // The row's index is the slot itself, since the code reads kButtons[slot] directly. The rows
    // of the include must therefore stand in the order of LeftMenuButton; the assertion below
    // checks their number, not their order.
    constexpr LeftButton kButtons[] = {
#define LEFT_MENU_BUTTON(name, controlName, control, toolTip, limit, dialog, release)                                  \
    { controlName, control, toolTip, limit, dialog, release },
#include "game/LeftMenuButtons.inc"
#undef LEFT_MENU_BUTTON
    };
    static_assert(std::size(kButtons) == CFShortCutLeftMenuDlg::kSlots);

    // Not offered where shortcuts are restricted.
    constexpr LeftMenuButton kRestricted[] = { kLeftRaidStatusButton, kLeftEventMapButton, kLeftGuildDungeonButton,
        kLeftNationWarButton, kLeftNationDungeonButton, kLeftAvalonButton, kLeftPersonDungeonButton,
        kLeftBattlefieldButton, kLeftEmperorVoteButton, kLeftRaidDungeonButton, kLeftRiderButton,
        kLeftContributionButton, kLeftBattlegroundButton, kLeftMapBuffButton, kLeftMissionButton };

    template <size_t count>
    bool IsOneOf(LeftMenuButton slot, const LeftMenuButton (&slots)[count])
    {
        return std::ranges::find(slots, slot) != std::end(slots);
    }

    bool IsOff(LeftMenuButton slot) { return IsSwitchedOff(kButtons[slot].limit); }

    bool IsOnRestrictedMap()
    {
        const cltCharClient* const self = FindOwnChar();
        return self && pclClient->GetMapManager().IsRestrictedMap(self->GetMapIndex());
    }

    // Opening creates the dialog if need be. Closing only looks for an existing one, so that
    // nothing is created just to be hidden.
    void SetShown(WindowId dialogId, bool on)
    {
        CDialogInterface* const dialog = on ? pclClient->GetOrOpenDialog(dialogId) : pclClient->GetDialog(dialogId);
        if (dialog)
            on ? dialog->Show() : dialog->Hide();
    }
}

const DialogLayout& CFShortCutLeftMenuDlg::Layout() const
{
    using D = CFShortCutLeftMenuDlg;
    // Builds one binding per table row at compile time. They all start hidden and share one
    // handler, which finds its slot again by the control's id.
    static constexpr auto controls = []
    {
        std::array<ControlBinding, kSlots> lines;
        for (size_t i = 0; i < lines.size(); i++)
            lines[i] = Unnamed<CDUIButton>(kButtons[i].control, kButtons[i].name, kHidden, Click<&D::ClickButton>);
        return lines;
    }();
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ShortCutLeftMenu/DLG_ShortCutLeftMenu.ddf",
        .dialog = u"dialog_shortcutleftmenu",
        .controls = controls,
        .actionMs = 800,
        .hidden = true,
        .away = Away::InLeagueMatches,
    };
    return layout;
}
REGISTER_DIALOG(CFShortCutLeftMenuDlg, CFShortCutLeftMenuDlg::kId, Made::WithFirstNews);

void CFShortCutLeftMenuDlg::OnCreate()
{
    for (int32_t i = 0; i < kSlots; i++)
    {
        const auto slot = LeftMenuButton(i);
        const LeftButton& button = kButtons[slot];
        // The cast gives null when the control is absent or is no button, so later users of this
        // array test the pointer first.
        buttons[size_t(slot)] = dynamic_cast<CDUIButton*>(FindControl(button.control));
        if (buttons[size_t(slot)] && !button.toolTip.IsNone() && !IsOff(slot))
            buttons[size_t(slot)]->SetToolTipText(button.toolTip.Get());
        // The callback holds the slot and not this menu: it looks the menu up when it runs, and
        // does nothing if there is none by then.
        if (button.release)
            ShortCutCloseRegistry::Get().Register(button.release,
                [slot]
                {
                    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
                        menu->RunButtonStep(slot, false);
                });
    }
    SetPosition(0, GetY());
    PlaceUnderQuests();
}

// --- Showing ---

void CFShortCutLeftMenuDlg::Show()
{
    SetVisible(true);
    PlaceUnderQuests();
}

void CFShortCutLeftMenuDlg::Reset()
{
    // The marks are cleared even when the dialog has not been created, because SetMenuNotify can
    // record offers before that.
    shown.reset();
    laidOut.reset();
    modes.Clear();
    quizBlinks = false;
    if (Created())
        CloseDialog();
}

// Takes the first anchor that applies: the battleground chat, then the visible quest window, then
// the field contribution window. With none of them the menu stays where it is. A quest window at y
// 100 with its list folded puts the menu at 151.
void CFShortCutLeftMenuDlg::PlaceUnderQuests()
{
    constexpr int32_t folded = 51; // of the quests' window
    const cltCharClient* const self = FindOwnChar();
    const auto* const quests = pclClient->GetDialog<CFQuestConditionDlg>();
    const auto bottomOf = [](const CDialogInterface& dialog) { return dialog.GetY() + dialog.GetHeight(); };
    const CDialogInterface* const chat = self && self->GetStatus().Test(cltCharStatus::Battleground)
                                             ? pclClient->GetDialog(CFBattleGroundChatDlg::kId)
                                             : nullptr;
    if (chat)
        SetPosition(0, bottomOf(*chat));
    else if (quests && quests->IsVisible())
        SetPosition(0, quests->IsListVisible() ? quests->GetBottom() : quests->GetY() + folded);
    else if (const CDialogInterface* const contribution = pclClient->GetDialog(kFieldContributionWindow))
        SetPosition(0, bottomOf(*contribution));
}

// --- Offering a button ---

CFShortCutLeftMenuDlg::Slots CFShortCutLeftMenuDlg::LaidOut() const
{
    constexpr LeftMenuButton kept[] = { kLeftAvalonButton, kLeftBattlegroundButton }; // if they were there before
    // The mode masks the offers without changing them, so ending it brings back whatever is still
    // marked in shown.
    Slots wanted = modes.AreOn() ? shown & modes.GetStaying() : shown;
    if (IsOnRestrictedMap())
        for (const LeftMenuButton slot : kRestricted)
            if (!laidOut[size_t(slot)] || !IsOneOf(slot, kept))
                wanted.reset(size_t(slot));
    return wanted;
}

void CFShortCutLeftMenuDlg::SetMenuNotify(LeftMenuButton slot, bool on)
{
    if (!IsSlot(slot) || IsOff(slot))
        return;
    // Has to be read before the mark is overwritten; a repeated offer is not new and opens no
    // dialog by itself.
    const bool isNew = on && !shown[size_t(slot)];
    shown[size_t(slot)] = on;
    if (!pclClient->IsInGame())
        return;
    // Comes before the tests below, which need to know whether the button really got a place and
    // was not just offered.
    Relayout();
    if (on && slot == kLeftQuizButton && laidOut[kLeftPartyButton])
        ShowDialog(CFPartyListDlg::kId);
    constexpr LeftMenuButton opened[] = { kLeftGuildDungeonButton, kLeftNationDungeonButton, kLeftAvalonButton,
        kLeftPersonDungeonButton, kLeftRaidDungeonButton };
    // A newly offered dungeon opens its dialog at once, unless the map or mode refuses the button
    // or the dialog is already open.
    if (isNew && laidOut[size_t(slot)] && IsOneOf(slot, opened) && !IsDialogShown(kButtons[slot].dialog))
        RunButtonStep(slot, true);
}

void CFShortCutLeftMenuDlg::ShowOfferedOnly(MenuMode mode, std::initializer_list<LeftMenuButton> slots)
{
    Slots staying;
    for (const LeftMenuButton slot : slots)
        staying.set(size_t(slot));
    modes.Begin(mode, staying);
    Relayout();
}

void CFShortCutLeftMenuDlg::RestoreButtons(MenuMode mode)
{
    if (modes.End(mode))
        Relayout();
}

void CFShortCutLeftMenuDlg::Relayout()
{
    if (!Created())
        return;
    constexpr LeftMenuButton outliving[] = { kLeftRaidStatusButton,
        kLeftNationWarButton }; // their dialogs outlive the button
    // Slots that had a place and lose it now, whether withdrawn or refused. Their dialogs are
    // closed with them, since the player would have no button left to do it.
    const Slots gone = laidOut & ~LaidOut();
    laidOut = LaidOut();
    for (int32_t slot = 0; slot < kSlots; slot++)
        if (gone[size_t(slot)] && !IsOneOf(LeftMenuButton(slot), outliving))
            RunButtonStep(LeftMenuButton(slot), false);
    constexpr int32_t top = 2, badgeX = 10, badgeOverlap = 17;
    int32_t y = top;
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        CDUIButton* const button = buttons[size_t(slot)];
        if (!button)
            continue;
        button->SetVisible(laidOut[size_t(slot)]);
        if (!laidOut[size_t(slot)])
            continue;
        // Such a badge takes no room of its own: y is not moved on. With y at 53 and a badge 30
        // high it is placed at 40, and the next full button still goes to 53.
        if (slot == kLeftRaidStatusButton || slot == kLeftContributionButton) // over the foot of the button above
            button->SetLocation(badgeX, y - button->GetHeight() + badgeOverlap);
        else
        {
            button->SetLocation(button->GetX(), y);
            y += button->GetHeight();
        }
    }
    // After the loop y is the foot of the last full button, which makes it the height of the
    // window.
    SetLocationAndSize(GetX(), GetY(), GetWidth(), y);
    // Show and Hide are called only when the wish differs from the present state. During a league
    // battle the menu stays hidden even with buttons laid out.
    if (const bool wanted = laidOut.any() && !IsInDAVBattle(); wanted != IsMeantVisible())
        wanted ? Show() : Hide();
}

// Adds the window's position to the button's own. A hidden button also gives true, with the place
// it had last; without a control x and y are left untouched.
bool CFShortCutLeftMenuDlg::GetButtonPos(LeftMenuButton slot, int32_t& x, int32_t& y) const
{
    const CDUIButton* const button = IsSlot(slot) ? buttons[size_t(slot)] : nullptr;
    if (!button)
        return false;
    x = GetX() + button->GetX();
    y = GetY() + button->GetY();
    return true;
}

void CFShortCutLeftMenuDlg::SetQuizWaitCount(int32_t count) { SetMenuNotify(kLeftQuizButton, count > 0); }

void CFShortCutLeftMenuDlg::SetQuizBlink(bool on)
{
    const CDialogInterface* const rooms = pclClient->GetDialog(kButtons[kLeftQuizButton].dialog);
    // While the room list is open the player sees the news already, so the mark is left alone.
    if (!rooms || !rooms->IsVisible())
        quizBlinks = on;
}

// --- Each moment ---

void CFShortCutLeftMenuDlg::Action()
{
    if (!FindOwnPerson())
        return;
    PlaceUnderQuests();
    // The texture itself remembers the phase: a left edge of 0 means normal, and the next step
    // moves it to 204 to 408, then back to 0 to 204. One step follows another at the layout's
    // interval of 800 ms.
    if (CDUIButton* const quiz = quizBlinks ? buttons[kLeftQuizButton] : nullptr)
    {
        constexpr int32_t column = 204; // the lit looks lie beside the normal ones
        const Rect rect = quiz->GetTextureRect();
        const bool lit = rect.left == 0;
        quiz->SetTextureRect({ lit ? column : 0, rect.top, lit ? 2 * column : column, rect.bottom });
    }
    // Catches what is not announced by a call, such as arriving on a restricted map or the start
    // and end of a league battle.
    if (laidOut != LaidOut() || laidOut.any() != IsMeantVisible())
        Relayout();
}

// --- Clicks ---

void CFShortCutLeftMenuDlg::ClickButton(CDUIControl* control)
{
    // The distance of the found row from the start of the table is the slot. Only controls bound
    // from this table come here, so a row is found.
    const auto slot = LeftMenuButton(std::ranges::find(kButtons, control->GetId(), &LeftButton::control) - kButtons);
    if (IsOff(slot))
        return;
    constexpr LeftMenuButton audible[] = { kLeftQuizButton, kLeftGuildDungeonButton, kLeftNationWarButton,
        kLeftNationDungeonButton, kLeftPersonDungeonButton, kLeftRaidDungeonButton };
    constexpr int16_t openSound = 35, closeSound = 36;
    // Read before the step changes it, because both the sound and the direction of the step depend
    // on it.
    const bool isOpen = IsDialogShown(kButtons[slot].dialog);
    if (IsOneOf(slot, audible))
        pclClient->QueueEffectSound(isOpen ? closeSound : openSound);
    RunButtonStep(slot, !isOpen);
}

void CFShortCutLeftMenuDlg::RunButtonStep(LeftMenuButton slot, bool on)
{
    if (!IsSlot(slot) || IsOff(slot))
        return;
    // The result has to be asked from the server first, so opening goes its own way and not
    // through SetShown.
    if (slot == kLeftBattlegroundButton)
        return on ? AskBattlegroundResult() : SetShown(kButtons[slot].dialog, false);
    if (slot == kLeftContributionButton)
        return OpenContribution(on);
    // Only opening needs the map window; closing goes on, so a dialog can still be put away after
    // the room has lost it.
    if (slot == kLeftBattlefieldButton && on && !FieldRoom().HasMapWindow())
        return;
    if (slot == kLeftQuizButton)
        quizBlinks = false;
    SetShown(kButtons[slot].dialog, on);
    // The two nation windows follow the main one if they exist; they are not created here.
    if (slot == kLeftNationWarButton)
        for (const WindowId part : { CFNationWarStatusMyNationDlg::kId, CFNationWarStatusEnemyNationDlg::kId })
            if (CDialogInterface* const dialog = pclClient->GetDialog(part))
                on ? dialog->Show() : dialog->Hide();
    // Refreshed on every opening, as this dialog is not closed when its button goes and may hold
    // older contents.
    if (slot == kLeftRaidStatusButton && on)
        if (CDialogInterface* const raid = pclClient->GetDialog(kButtons[slot].dialog))
            raid->Refresh();
    if (slot == kLeftEmperorVoteButton && on)
        Send(GAMEMSG_REQUEST_EMPERORVOTE_CANDIDATE_GETLIST, int32_t(0));
}

// Of the dungeon that the player's nation or guild is in; where several guilds fight, they are compared.
void CFShortCutLeftMenuDlg::OpenContribution(bool on)
{
    using Dungeons = cltGuildIndunMangerClient;
    if (!on) // he may have left the guild
        return SetShown(CFNationDungeonContributionDlg::kId, false);
    auto* const window = pclClient->GetOrOpenDialog<CFNationDungeonContributionDlg>();
    Dungeons& dungeons = pclClient->GetGuildIndunManager();
    const NGuildUnit* const guild = FindOwnGuild();
    // A guild is needed here even when the dungeon turns out to be the nation's.
    if (!window || !guild)
        return;
    const int32_t newest = dungeons.GetNewestSide();
    // The newest side is tried first, then the other. If the nation's is newest but its
    // reservation leads to no known group, the guild's dungeon is shown; if neither has one,
    // nothing opens.
    for (const int32_t side :
        { newest, int32_t(newest == Dungeons::OfNation ? Dungeons::OfGuild : Dungeons::OfNation) })
    {
        const int32_t dungeon = dungeons.GetReservation(side)->key;
        const GuildIndunGroup* const group = dungeons.GetIndunGroup(dungeons.FindGroup(dungeon));
        if (!group)
            continue;
        window->Show();
        window->SetDungeon(side == Dungeons::OfNation ? DungeonOfOwner(OwnNation().id, dungeon)
                                                      : DungeonOfOwner(guild->GetId(), dungeon));
        window->SetTitle(GetText_Map(group->nameText));
        return;
    }
}

void CFShortCutLeftMenuDlg::AskBattlegroundResult()
{
    constexpr uint32_t pause = 3000;
    // Static, so the pause also holds after the menu has been reset or made anew. 0 means that
    // nothing has been asked yet.
    static uint32_t lastAsked = 0; // client clock, for the whole run
    CDialogInterface* const result = pclClient->GetOrOpenDialog(kButtons[kLeftBattlegroundButton].dialog);
    const cltCharClient* const self = FindOwnChar();
    if (!result || !self)
        return;
    if (result->IsVisible())
        return result->Hide();
    // Within the pause the dialog shows what it already has. After a request at 10000 a click at
    // 12000 shows it at once, and one at 13000 asks again. The unsigned difference stays right
    // when the clock wraps.
    if (lastAsked && ui::Clock() - lastAsked < pause)
    {
        result->Refresh();
        return result->Show();
    }
    lastAsked = ui::Clock();
    const struct
    {
        CharId charUnique;
        int32_t instance;
    } request{ self->GetCharUnique(), self->GetBattlegroundInstance() };
    // The dialog is created by now but not shown here; this path ends with the request.
    Send(GAMEMSG_REQUEST_BGRESULT, request);
}
