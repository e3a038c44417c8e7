/*
 * Runs the screen where the player picks a hero, makes or deletes one, or goes back to the worlds
 * or the login. The list and the index of the selected entry belong to pclClient; this dialog adds
 * flags such as keepsChars and creationLimited, from which the buttons' states are worked out.
 * Open prepares the screen and Hide clears it along with the windows that belong to it.
 * SelectCharacter makes the last checks and sends the request to enter. An entry's index in the
 * list and its position on the screen are two different numbers.
 */
#include "dialogs/login/CFSelectCharDlg.h"

#include "core/Random.h"
#include "core/WindowIds.h"
#include "dialogs/community/Recommendations.h"
#include "dialogs/event/CFNIFBackDlg.h"
#include "dialogs/login/CFChangeNameDlg.h"
#include "dialogs/login/CFCreateCharKindJobDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFNotifyMakeCharDlg.h"
#include "dialogs/login/OnTop.h"
#include "dialogs/login/PickedHero.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/quest/FMissionShortCutDlg.h"
#include "engine/render/ModelLoading.h"
#include "game/FrontScreens.h"
#include "game/char/KindIndexHash.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/login/LoginSecrets.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/GameRequest.h"
#include "net/records/GameEntry.h"
#include "platform/TextFile.h"
#include "present/CNLoading.h"
#include "present/NCameraworkManager.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

static constexpr const char16_t* kLastSelected = u"Config/SelectChar.dat"; // the entry's number

CFSelectCharDlg::CFSelectCharDlg() = default;
CFSelectCharDlg::~CFSelectCharDlg() = default;

const DialogLayout& CFSelectCharDlg::Layout() const
{
    using D = CFSelectCharDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(561, u"imagestatic_titleBack"),
        Unnamed<CDUIStatic>(534, u"statictext_Title"),
        Bind<&D::leftDecoration>(562, u"imagestatic_DecoL"),
        Bind<&D::rightDecoration>(563, u"imagestatic_DecoR"),
        Bind<&D::namePicture>(516, u"imagestatic_charname1"),
        Bind<&D::slotPicture>(519, u"imagestatic_charslot1", DoubleClick<&D::EnterFromPicture>,
            When<EVENT_DUI_IMAGESTATIC_RETURN, &D::EnterFromPicture>),
        Bind<&D::nameLabel>(522, u"statictext_charname1"),
        Bind<&D::deleteLabel>(525, u"statictext_delreserveinfo1"),
        Bind<&D::deleteOk>(528, u"button_deleteok1", kHidden, Click<&D::AskToConfirmDeletion>),
        Bind<&D::deleteCancel>(531, u"button_deletecancel1", kHidden, Click<&D::AskToKeep>),
        Bind<&D::slotButtons>(543, u"button_sol%d", From(0), Click<&D::ChooseSlot>, DoubleClick<&D::EnterSlot>),
        Bind<&D::slotNames>(555, u"statictext_solname%d", From(0)),
        Bind<&D::slotLevels>(564, u"statictext_sollevel%d", From(0)),
        Bind<&D::makeJumping>(548, u"button_sol5", kHidden, Click<&D::MakeJumping>),
        Bind<&D::enter>(535, u"button_select", Click<&D::EnterSelected>),
        Bind<&D::make>(536, u"button_make", Click<&D::Make>),
        Bind<&D::remove>(537, u"button_delete", Click<&D::AskToDelete>),
        Bind<&D::toWorlds>(538, u"button_selectserver", Click<&D::GoToWorlds>),
        Bind<&D::toLogin>(539, u"button_return", Click<&D::GoToLogin>),
        Bind<&D::keptChars>(542, u"button_keepchar", kDisabled, Click<&D::ToggleKeptChars>),
        Bind<&D::worldPicture>(540, u"imagestatic_servername"),
        Bind<&D::worldName>(541, u"statictext_servername"),
    };
    // Created hidden: OnCreate lays the controls out, and Open shows them when the list is to be
    // seen.
    static constexpr DialogLayout layout = {
        .file = u"LANG/%s/DUI/Data/SelectChar/DLG_SelectChar.ddf",
        .dialog = u"dialog_SelectChar",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
        .until = Moment::Entry,
    };
    return layout;
}
REGISTER_DIALOG(CFSelectCharDlg, CFSelectCharDlg::kId, Made::WithFirstNews);

// The layout is made for a full window of 1024 x 768; what belongs to the window's edges stays there.
void CFSelectCharDlg::OnCreate()
{
    const Size screen = ui::ScreenSize();
    // Centres the dialog: 1024 x 768 on a screen of 1280 x 1024 gives x = 128 and y = 128. If the
    // heights are equal, y is -5 instead of 0.
    const int32_t x = (screen.width - GetWidth()) / 2;
    const int32_t y = screen.height == GetHeight() ? -5 : (screen.height - GetHeight()) / 2;
    SetPosition(x, y);
    PlaceInCorners(*leftDecoration, *rightDecoration);
    // Scales the height from 768 to the screen's: 300 becomes 300 * 1024 / 768 = 400. Multiplying
    // first keeps the integer division from losing the fraction.
    slotPicture->SetLocation(slotPicture->GetX(), slotPicture->GetY() * screen.height / 768);
    // The dialog has already moved down by y. Moving these by y once more brings them as near to
    // the screen's bottom as they were to the layout's.
    for (CDUIControl* const button : { enter, make, remove, toWorlds, toLogin })
        button->MoveBy(0, y);
    // Controls move with the dialog, so -x and -y take its shift back and lead to the left and top
    // edges; +x leads to the right edge.
    worldPicture->MoveBy(-x, -y);
    worldName->MoveBy(-x, -y);
    keptChars->MoveBy(x, -y);
    deleteLabel->MoveBy(0, -y);
    namePicture->MoveBy(0, -y);
    for (int32_t i = 0; i < kSlots; ++i)
        for (CDUIControl* const control : { static_cast<CDUIControl*>(slotButtons[i]),
                 static_cast<CDUIControl*>(slotNames[i]), static_cast<CDUIControl*>(slotLevels[i]) })
            control->MoveBy(x, 0);
    makeJumping->MoveBy(x, 0);
    nameLabel->SetTextEffect(2);

    const uint8_t provider = pclClient->GetLoginMgr().GetProviderCode();
    toLogin->SetEnabled(!(provider >= 1 && provider <= 3) && provider != 78);
    toWorlds->SetEnabled(provider != 129);
    enter->SetEnabled(!IsClosedForPlayers());

    // Stays 0 if the file is missing. A number outside the player's own slots also becomes 0,
    // since the index is later used on the list.
    int32_t last = 0;
    if (platform::TextFile file(kLastSelected, platform::TextMode::Read); file.IsOpen())
        file.ReadNumbers({ &last });
    pclClient->SetSelectedEntry(last >= 0 && last < kSlots ? last : 0);
}

// --- Showing ---

static bool HasKeptChars()
{
    // Kept characters stand in the list behind the first kServerCharCount entries; a personId
    // above 0 marks a place that is taken.
    return std::ranges::any_of(pclClient->GetCharList().subspan<kServerCharCount>(),
        [](const CharListEntry& entry) { return entry.personId.value > 0; });
}

// The order matters: keepsChars is needed by SetCreationLimited, and creationLimited is read
// before Reset and set again after it, so that the limit holds whatever Reset does.
void CFSelectCharDlg::Open(bool offerCreation)
{
    if (auto* const missions = pclClient->GetDialog<FMissionShortCutDlg>())
        missions->ResetAll();
    if (auto* const backdrop = pclClient->GetDialog<CFNIFBackDlg>())
        backdrop->DetachBackground();
    entered = false;
    const bool limited = creationLimited; // the server may have said so before
    keepsChars = HasKeptChars();
    Show();
    Reset();
    SetCreationLimited(limited);
    Refresh();
    enter->SetEnabled(!IsClosedForPlayers());
    keptChars->SetEnabled(keepsChars);
    worldName->SetText(std::u16string(pclClient->GetLoginMgr().GetChosenWorld().name));
    ShowPictures(true);
    ShowJumpingGlow(makeJumping->GetVisible());

    // The invitation comes last, because its OnCreate blocks the buttons here; enabling enter or
    // keptChars after it would undo that. It appears only if the caller offers it, no slot holds a
    // hero and making one is allowed.
    const auto list = pclClient->GetCharList().first<kSlots>();
    const bool hasNone = std::ranges::none_of(list, [](const CharListEntry& entry) { return entry.kind > 0; });
    if (offerCreation && hasNone && !creationLimited)
        if (auto* const invitation = pclClient->GetOrOpenDialog<CFNotifyMakeCharDlg>())
            invitation->SetTexts(keepsChars);
}

// Fills the visible screen again after a change in the list, carrying the limit across Reset as
// Open does.
void CFSelectCharDlg::ShowAnew()
{
    const bool limited = creationLimited;
    Reset();
    SetCreationLimited(limited);
    Refresh();
}

// The window of kept characters, the invitation and the glow belong to this screen and must go
// with it. The pictures are taken away only if the dialog was visible, so Hide can be called
// twice.
void CFSelectCharDlg::Hide()
{
    Reset();
    pclClient->SetDialogVisible(kCharKeepWindow, false);
    pclClient->CloseDialog(CFNotifyMakeCharDlg::kId);
    ShowJumpingGlow(false);
    if (IsVisible())
        ShowPictures(false);
    CDialogInterface::Hide();
}

// Also called with the unchanged value, just to work out the make button again after keepsChars or
// the jumping button has changed.
void CFSelectCharDlg::SetCreationLimited(bool on)
{
    creationLimited = on;
    make->SetEnabled(!on && !keepsChars && !makeJumping->GetVisible());
}

// Unblocking does not simply enable everything: make, enter and keptChars each get back the state
// that their own conditions allow. The ways to the worlds and to the login are left alone, so the
// player can still leave.
void CFSelectCharDlg::SetBlocked(bool on)
{
    for (CDUIButton* const button : { deleteOk, deleteCancel, remove })
        button->SetEnabled(!on);
    make->SetEnabled(!on && !creationLimited && !keepsChars && !makeJumping->GetVisible());
    enter->SetEnabled(!on && !IsClosedForPlayers());
    for (CDUIButton* const button : slotButtons)
        button->SetEnabled(!on);
    keptChars->SetEnabled(!on && keepsChars);
}

// The visible jumping button is what tells that the mode is on.
void CFSelectCharDlg::PressMake() { makeJumping->GetVisible() ? MakeJumping() : Make(); }

void CFSelectCharDlg::DisableKeepCharButton()
{
    // Must be cleared first, as SetCreationLimited reads it.
    keepsChars = false;
    keptChars->SetEnabled(false);
    SetCreationLimited(creationLimited); // a new one may be made again
}

void CFSelectCharDlg::UpdateKeptChars()
{
    keepsChars = HasKeptChars();
    // With the invitation up, only its texts change. When it ends, SetBlocked(false) sets the
    // buttons from the new keepsChars.
    if (auto* const invitation = pclClient->GetDialog<CFNotifyMakeCharDlg>())
        return invitation->SetTexts(keepsChars); // the buttons wait for its end
    keptChars->SetEnabled(keepsChars);
    SetCreationLimited(creationLimited);
}

// In this mode only slots with a hero can be pressed, and the jumping button takes the place of
// make. Entries are matched by position, and one outside the slots is passed over, as it would
// index beyond slotButtons.
void CFSelectCharDlg::SetJumpingMode(bool on)
{
    for (CDUIButton* const button : slotButtons)
        button->SetEnabled(!on);
    for (const CharListEntry& entry : pclClient->GetCharList().first<kSlots>())
        if (on && entry.kind && entry.position < kSlots)
            slotButtons[entry.position]->SetEnabled(true);
    makeJumping->SetVisible(on);
    make->SetEnabled(!on && !creationLimited && !keepsChars);
    ShowJumpingGlow(on);
}

// The old glow is detached in any case, so calling this twice with true does not leave two. If the
// model does not load, the button simply has none. The glow sits 3 below the button's centre: y
// 200 and height 40 give 223.
void CFSelectCharDlg::ShowJumpingGlow(bool on)
{
    constexpr float size = 2.9f;
    constexpr int32_t below = 3;
    Detach3DObject(jumpingGlow);
    jumpingGlow = on ? LoadNif("NGimg\\MakeJumpingChar_Fx.nif") : nullptr;
    if (!jumpingGlow)
        return;
    jumpingGlow->SetScale(size);
    Attach3DObject(jumpingGlow);
    SetNodePosition(jumpingGlow, makeJumping->GetX() + makeJumping->GetWidth() / 2,
        makeJumping->GetY() + makeJumping->GetHeight() / 2 + below);
}

void CFSelectCharDlg::Action()
{
    if (!IsVisible())
        return;
    constexpr float step = 0.05f;
    // Fades the picture in for an empty slot and out for a taken one, in 20 calls from one end to
    // the other; the clamp holds it at 0 and 1.
    pictureAlpha = std::clamp(pictureAlpha + (emptySlotShown ? step : -step), 0.0f, 1.0f);
    slotPicture->SetAlpha(pictureAlpha);

    // What lies over this dialog keeps the keyboard.
    KeepOnTop(*this, CFRecommendPersonDlg::kId) || (renamePending && KeepOnTop(*this, CFChangeNameDlg::kId)) ||
        (keepsChars && KeepOnTop(*this, kCharKeepWindow));

    // Repeated on each call, so that the time shown for a reserved deletion keeps up with the
    // clock.
    for (const CharListEntry& entry : pclClient->GetCharList().first<kSlots>())
        if (entry.deleteTime > 0 && entry.position == selectedSlot)
            ShowDeleteTime(entry);
}

// --- What the player does ---

bool CFSelectCharDlg::OnEvent(int32_t event, int32_t, CDUIControl*)
{
    const bool click = event == EVENT_DUI_BUTTON_CLICKED || event == EVENT_DUI_IMAGESTATIC_LBUTTONDOWN;
    if (click && pclClient->GetDialog(kExitWindow))
        pclClient->ToggleExitDialog();
    return false;
}

// Null means that the index lies outside the slots or that its entry is empty. The latter is a
// normal state: a new hero is made in the selected empty entry.
CharListEntry* CFSelectCharDlg::GetSelected()
{
    const int32_t selected = pclClient->GetSelectedEntry();
    CharListEntry* const entry =
        selected >= 0 && selected < kSlots ? &pclClient->GetCharList()[size_t(selected)] : nullptr;
    return entry && entry->kind > 0 ? entry : nullptr;
}

bool CFSelectCharDlg::IsClosedForPlayers() const
{
    return pclClient->HasServerAttribute(kServerMastersOnly) && !pclClient->IsGameMaster();
}

// On false the player has already been told and sent to the login screen, and this dialog is
// hidden, so callers must stop there.
bool CFSelectCharDlg::RequireConnection()
{
    constexpr int32_t idle = 0, closing = 3;
    const int32_t state = pclClient->GetGameConnState();
    if (state != idle && state != closing)
        return true;
    Tell(texts::ConnectionLost);
    pclClient->ReturnToFront(kLoginScreen);
    Hide();
    return false;
}

// Turns the position into an index. If entry 0 stands at position 2 and entry 1 at position 0, a
// double click on slot 0 selects entry 1. A slot without a hero leads to making one.
void CFSelectCharDlg::EnterSlot(int32_t position)
{
    const auto list = pclClient->GetCharList().first<kSlots>();
    const auto found = std::ranges::find_if(
        list, [&](const CharListEntry& entry) { return entry.kind && entry.position == position; });
    if (found == list.end())
        return Make();
    pclClient->SetSelectedEntry(int32_t(found - list.begin()));
    EnterSelected();
}

void CFSelectCharDlg::EnterFromPicture()
{
    // Stays set until SelectCharacter puts it into its request.
    fromPicture = true;
    pclClient->GetCameraWork().SetFlags(NCameraworkManager::kDropMessages);
    GetSelected() ? EnterSelected() : Make();
}

void CFSelectCharDlg::GoToWorlds()
{
    pclClient->ReturnToFront(kWorldsScreen);
    Hide();
}

void CFSelectCharDlg::GoToLogin()
{
    pclClient->ReturnToFront(kLoginScreen);
    if (auto* const login = pclClient->GetDialog<CFLoginDlg>())
        login->ClearAutoLogin();
    Hide();
}

void CFSelectCharDlg::ToggleKeptChars()
{
    CDialogInterface* const dialog = pclClient->GetOrOpenDialog(kCharKeepWindow);
    if (dialog)
        dialog->IsVisible() ? dialog->Hide() : dialog->Show();
}

// --- Making and deleting ---

bool CFSelectCharDlg::ChooseFreeEntry()
{
    // A character still in keeping forbids making a new one. Otherwise a selected empty entry is
    // used as it is; if a hero is selected, the first entry with kind 0 is taken. With heroes in
    // entries 0 and 1 and entry 0 selected, that is entry 2.
    const auto list = pclClient->GetCharList();
    const auto kept = list.subspan<kSlots>();
    if (std::ranges::any_of(kept, [](const CharListEntry& entry) { return entry.personId.value > 0; }))
    {
        Tell(NotifyText(1525));
        return false;
    }
    if (!GetSelected())
        return true;
    const auto own = list.first<kSlots>();
    const auto free = std::ranges::find(own, 0, &CharListEntry::kind);
    if (free == own.end())
    {
        Tell(NotifyText(3172));
        return false;
    }
    pclClient->SetSelectedEntry(int32_t(free - own.begin()));
    return true;
}

// The limit does not count for jumping. ChooseFreeEntry stands last in the test because it can
// move the selection, which must not happen when one of the other conditions already refuses.
void CFSelectCharDlg::OpenCreation(bool jumping)
{
    pclClient->CloseDialog(CFMsgBoxDlg::kId);
    if ((!jumping && creationLimited) || !RequireConnection() || !ChooseFreeEntry())
        return;
    constexpr int32_t newCharEvent = 11, anyLevel = 100;
    const bool event = !jumping && pclClient->GetEventSwitches().IsEventOn(newCharEvent, anyLevel);
    CDialogInterface* dialog = event ? pclClient->GetOrOpenDialog(kNewCharEventWindow) : nullptr;
    if (!dialog) // not every edition has the event's window
        dialog = pclClient->GetOrOpenDialog(CFCreateCharKindJobDlg::kId);
    if (!dialog)
        return;
    // Only now that there is a window to go to; hidden earlier, a failed opening would leave the
    // player with an empty screen.
    Hide();
    dialog->Show();
    if (auto* const creation = dynamic_cast<CFCreateCharKindJobDlg*>(dialog))
        creation->SetJumping(jumping);
}

// Shared by reserving and cancelling, which differ in text and action. The request is built now,
// with the index of the entry selected at this moment, and goes to AskAboutHero along with the
// question.
void CFSelectCharDlg::AskDeletion(int32_t text, uint8_t action)
{
    const CharListEntry* const selected = GetSelected();
    if (RequireConnection() && selected)
        AskAboutHero(*this, *selected, text, GAMEMSG_REQUEST_RESERVEDELCHAR,
            ReserveDeleteCharRequest{ action, uint8_t(pclClient->GetSelectedEntry()) });
}

// Deleting takes two steps: this one reserves it, and AskToConfirmDeletion asks for the final one.
// A hero whose deletion is already reserved gets only notice 697.
void CFSelectCharDlg::AskToDelete()
{
    const CharListEntry* const selected = GetSelected();
    if (selected && selected->deleteTime > 0 && RequireConnection())
        Tell(NotifyText(697));
    else
        AskDeletion(249, ReserveDeleteCharRequest::kReserve);
}

void CFSelectCharDlg::AskToKeep() { AskDeletion(601, ReserveDeleteCharRequest::kCancel); }

void CFSelectCharDlg::AskToConfirmDeletion()
{
    const CharListEntry* const selected = GetSelected();
    if (RequireConnection() && selected)
        AskAboutHero(*this, *selected, 600, GAMEMSG_REQUEST_DELUSERCHAR,
            DeleteCharRequest{ uint8_t(pclClient->GetSelectedEntry()) });
}

// --- Into the world ---

// Known to server and client alone: one of the five values is made from what the list said.
static void FillCheckValues(int32_t source, int32_t (&values)[5])
{
    // The other four values must differ from the check, so a random one that equals it is raised
    // by 1. With check 42, a drawn 42 becomes 43, and 42 itself goes to place 42 % 5 = 2. The
    // check must not be negative, as its remainder is the index.
    const int32_t check = MakeCharacterCheck(source);
    for (int32_t& value : values)
    {
        value = RandomBelow(100);
        value += value == check;
    }
    values[check % 5] = check;
}

// A personId asks for that character, fromButton for the selected one; with neither, the character
// enters by itself and is looked for here. Then come the checks on name, connection and reserved
// deletion, and each that fails ends the call before a request is sent.
void CFSelectCharDlg::SelectCharacter(bool fromButton, PersonId personId)
{
    if (IsClosedForPlayers())
    {
        if (fromButton)
            pclClient->ShowNotifyMsg(texts::WorldList.Get(), MessageBoxText(1193).Get());
        return;
    }
    const auto list = pclClient->GetCharList().first<kSlots>();
    // Selects the first entry that matches and tells whether there was one; without a match the
    // selection stays as it was.
    const auto select = [&](auto matches)
    {
        const auto found = std::ranges::find_if(list, matches);
        if (found != list.end())
            pclClient->SetSelectedEntry(int32_t(found - list.begin()));
        return found != list.end();
    };
    // After a move to another server the same character goes on.
    if (const int32_t moved = personId || fromButton ? 0 : pclClient->GetLoginMgr().GetMovingPerson())
        select([&](const CharListEntry& entry) { return entry.personId.value == moved; });
    // Without a wish or a selection, the first entry with a person is taken. A wanted person who
    // is not in the list leads back to the worlds. With kServerSeveralServers the search is
    // skipped and the present selection stands.
    if (!personId && !fromButton && !GetSelected())
        select([](const CharListEntry& entry) { return entry.personId.value > 0; });
    else if (personId && !pclClient->HasServerAttribute(kServerSeveralServers) &&
             !select([&](const CharListEntry& entry) { return entry.personId == personId; }))
        return pclClient->ReturnToFront(kWorldsScreen);

    // Read only after the searches above, which may have changed the selection.
    const CharListEntry* const selected = GetSelected();
    auto* const rename = pclClient->GetDialog<CFChangeNameDlg>();
    // A hero with an unusable name cannot enter until he is renamed. Action reads this flag to
    // keep the window for the name on top.
    renamePending = selected && !IsNameUsable(selected->name);
    if (renamePending)
    {
        constexpr int32_t forEntry = 2;
        pclClient->GetLoginMgr().LetPlayerChoose(); // when the character was to enter by itself
        // When the character was to enter by itself, this screen may never have been shown. False:
        // no invitation, as there is something else to settle.
        if (!IsVisible())
            Open(false);
        if (auto* const dialog = pclClient->GetOrOpenDialog<CFChangeNameDlg>())
            dialog->Open(forEntry, pclClient->GetSelectedEntry());
        return;
    }
    if (rename)
        rename->Hide();

    if (!pclClient->IsGameConnected())
    {
        pclClient->ShowNotifyMsg(texts::WorldList.Get(), MessageBoxText(1193).Get());
        RequireConnection();
        return;
    }
    // An empty entry and a hero reserved for deletion are both refused, with different messages;
    // in either case the player gets the screen to choose again.
    if (!selected || selected->deleteTime > 0)
    {
        if (selected)
            Tell(NotifyText(698));
        else
            pclClient->ShowNotifyMsg(MessageBoxText(254).Get(), MessageBoxText(253).Get());
        pclClient->GetLoginMgr().LetPlayerChoose(); // when the character was to enter by itself
        if (!IsVisible())
            Open(false);
        return;
    }

    SelectCharRequest request;
    request.entry = pclClient->GetSelectedEntry();
    request.sessionText = pclClient->GetSessionRecord().sessionText;
    FillCheckValues(selected->checkSource, request.checkValues);
    // Read and cleared in one step, so that a later entry by the button does not count as one from
    // the picture.
    request.fromPicture = std::exchange(fromPicture, false);
    if (!Send(kRequestSelectChar, request))
        return; // too soon after another request: the player can press again
    // OnCreate reads this number the next time. It is written only after Send has accepted the
    // request, and not for the relogin kinds from kIntoGame on.
    if (pclClient->GetLoginMgr().GetReloginKind() < cltClientLoginMgr::kIntoGame)
        platform::TextFile(kLastSelected, platform::TextMode::Write).Print(u"%d", request.entry);
    pclClient->GetLoginMgr().RememberPerson(selected->personId.value, std::u16string(selected->name));
    pclClient->SetKestroHero(IsKestroKind(selected->kind));
    pclClient->SetBowHero(IsSuperHeroBowKind(selected->kind));
    Hide();
    entered = true;
    // A loading screen that is already up is left as it is and not started again.
    if (!pclClient->GetLoading().IsShown())
        pclClient->GetLoading().ShowLoadingScreen(1);
}
