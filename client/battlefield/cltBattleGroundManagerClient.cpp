/*
 * Follows the player through a battleground, from his application and the wait for it to the match
 * and the objects he takes there. Server messages come in through the On... methods, which set
 * status and create, feed or drop match. Action does from frame to frame what depends on time and
 * drops a match that is over. A flag takes a while to win: BeginAcquire sets selected and starts a
 * progress bar, FinishAcquire asks the server for the flag, and CancelSelection breaks off. Since
 * match is null between matches, code that uses it has to test it first.
 */
#include "game/battlefield/cltBattleGroundManagerClient.h"

#include "base/ReadTable.h"
#include "dialogs/battlefield/CFBGApplyDlg.h"
#include "dialogs/battlefield/CFBGApplyGSDlg.h"
#include "dialogs/battlefield/CFBGScoreDlg.h"
#include "dialogs/login/cltFProgressBarDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/cltBattleGroundIndunClient.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/common/Language.h"
#include "game/common/TextId.h"
#include "net/GameRequest.h"
#include "scenegraph/NiMaterialProperty.h"

#include <cmath>

cltBattleGroundManagerClient::cltBattleGroundManagerClient()
{
    // The object kinds are needed by the first match, which is built with them, and by OnUseItem,
    // which looks items up here even while there is no match.
    kinds.Load();
    LoadSettings();
}

cltBattleGroundManagerClient::~cltBattleGroundManagerClient() = default;

void cltBattleGroundManagerClient::LoadSettings()
{
    int32_t map, x, y;
    std::u16string asks;
    const auto take = [&]
    {
        // The columns are read as int32_t and narrowed here; minLevel needs no such step and is
        // filled directly.
        entrance = { int16_t(map), int16_t(x), int16_t(y) };
        // TRUE switches the question on and FALSE off; with other text the former value stays. If
        // asksForWarp is true, "FALSE" makes it false, but a misspelt word leaves it true.
        asksForWarp = asks == u"TRUE" || (asksForWarp && asks != u"FALSE");
    };
    ReadTable(LanguagePath(u"BattleGround/BattleGroundSetting.ndt"), nullptr, take, map, x, y, asks, minLevel);
}

void cltBattleGroundManagerClient::Reset()
{
    // The selection goes first, so that the progress bar does not outlive the match it works for.
    // Finish has to run before the pointer is dropped, and kNone then stops Action at its first
    // test.
    CancelSelection();
    if (match)
        match->Finish();
    match.reset();
    status = kNone;
}

// --- The application -------------------------------------------------------------------------------------------------

static WindowId GetApplyDialog(bool forAllServers) { return forAllServers ? CFBGApplyDlg::kId : CFBGApplyGSDlg::kId; }

void cltBattleGroundManagerClient::SetApplyNotify(bool on) const
{
    // The menu has one button for each sort of application, so forAllServers must already be right
    // when this is called.
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>())
        menu->SetMenuNotify(forAllServers ? kBattlegroundButton : kServerBattlegroundButton, on);
}

void cltBattleGroundManagerClient::OnStatus(const cltMsg& msg)
{
    constexpr int32_t kApplyText = 3148, kClosedTitle = 1378, kClosedText = 1383;
    const auto told = msg.Body<BattleGroundStatus>();
    // While a room value is set for his own server, the message is dropped whole and even status
    // keeps its old value.
    if (!told || pclClient->HasRoomValue(pclClient->GetOwnServer()))
        return;
    status = told->status;
    if (status == kApplied)
    {
        // The server sends a length of time, not an end; UpdateWaitTime counts it down from the
        // client's clock at this moment.
        waitTime = told->waitTime;
        waitStart = pclClient->GetClock();
        // Has to be set before the next lines, since it picks both the dialog and the menu button.
        // It is kept for kClosed, which hides the same dialog again.
        forAllServers = told->applyKind == 1;
        ShowDialog(GetApplyDialog(forAllServers));
        AddNews(NotifyText(kApplyText));
        SetApplyNotify(true);
    }
    else if (status == kClosed)
    {
        SetApplyNotify(false);
        if (CDialogInterface* const dialog = pclClient->GetDialog(GetApplyDialog(forAllServers)))
            dialog->Hide();
        // Closing is announced just to a player whose character still bears the applied status;
        // for others the dialog vanishes without a word.
        if (const cltCharClient* const self = FindOwnChar();
            self && self->GetStatus().Test(cltCharStatus::BattlegroundApplied))
            ShowNotice(MessageBoxText(kClosedTitle), MessageBoxText(kClosedText));
    }
}

void cltBattleGroundManagerClient::UpdateWaitTime() const
{
    // The passed time is capped at waitTime because the subtraction is unsigned. With waitTime
    // 60000 and 61000 passed, the cap gives 60000 - 60000 = 0, where the bare difference would
    // wrap to over four billion.
    const uint32_t left = waitTime - std::min(waitTime, pclClient->GetClock() - waitStart);
    if (auto* const dialog = pclClient->GetDialog<CFBGApplyDlg>(); dialog && forAllServers)
        dialog->UpdateRemainTime(left);
    if (auto* const dialog = pclClient->GetDialog<CFBGApplyGSDlg>(); dialog && !forAllServers)
        dialog->UpdateRemainTime(left);
}

void cltBattleGroundManagerClient::RequestCancelApply() const
{
    // Status stays kApplied after the request; it changes when the server's answer reaches
    // OnStatus.
    if (status == kApplied)
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_BG_CANCELAPPLY));
}

// --- The match -------------------------------------------------------------------------------------------------------

bool cltBattleGroundManagerClient::IsInBattleGround(int32_t state) const { return match && match->GetState() == state; }

int32_t cltBattleGroundManagerClient::GetTeam(int32_t character) const
{
    // -1 is the answer without a match, so callers must not use the result as an index unchecked.
    return match ? match->GetTeamOf(character) : -1;
}

bool cltBattleGroundManagerClient::IsHostile(int32_t character, int32_t other) const
{
    return match && match->IsHostile(character, other);
}

void cltBattleGroundManagerClient::OnInstanceStatus(const cltMsg& msg)
{
    const auto told = msg.Body<BattleGroundState>();
    if (!told)
        return;
    // States are compared by order: a match that has reached kEnded cannot go back, so an earlier
    // state must belong to a new one. Without the reset, the new match would inherit the old
    // number, members and score.
    if (match && match->GetState() >= cltBattleGroundIndunCommon::kEnded &&
        told->state < cltBattleGroundIndunCommon::kEnded)
        match.reset(); // the next one begins
    if (!match)
        match = std::make_unique<cltBattleGroundIndunClient>(told->match, kinds);
    match->OnState(told->state);
    // In these three states the player is busy with the match, so the menu stops pointing at his
    // application; in the others it does so again while he is still applied.
    const bool plays = told->state == cltBattleGroundIndunCommon::kReady ||
                       told->state == cltBattleGroundIndunCommon::kFighting ||
                       told->state == cltBattleGroundIndunCommon::kEnded;
    SetApplyNotify(status == kApplied && !plays);
}

void cltBattleGroundManagerClient::OnInstanceInfo(const cltMsg& msg)
{
    if (match)
        match->OnInfo(msg);
}

void cltBattleGroundManagerClient::OnMemberQuit(const cltMsg& msg)
{
    const auto character = msg.Body<int32_t>();
    if (!character || !match)
        return;
    if (auto* const score = pclClient->GetDialog<CFBGScoreDlg>())
        score->OnMemberQuit(*character); // while his team is known
    // For another player the work ends after this; if it is the player himself who quits, the
    // whole match is dropped below.
    match->RemoveMember(*character);
    if (!pclClient->IsClientCharUnique({ *character }))
        return;
    CancelSelection();
    match->Finish();
    match.reset();
    SetApplyNotify(status == kApplied); // nobody tells him any more how the match goes on
}

void cltBattleGroundManagerClient::OnObjectState(const cltMsg& msg)
{
    const auto told = msg.Body<BattleGroundAction>();
    // Object numbers count within one match, so a message that bears the number of another match
    // must not touch this one.
    if (!told || !match || told->match != match->GetNumber())
        return;
    match->OnAction(told->object, told->character, told->action);
    // If the player himself drops something, a taking in progress is broken off as well.
    if (told->action == kBGDrop && pclClient->IsClientCharUnique({ told->character }))
        CancelSelection();
}

void cltBattleGroundManagerClient::OnUseItem(const cltMsg& msg)
{
    struct Use
    {
        int32_t character, info;
    };
    const auto use = msg.Body<Use>();
    cltCharClient* const character = use ? pclClient->FindCharacterById({ use->character }) : nullptr;
    // The item is looked up among the loaded kinds, not in the match, so the effect also starts
    // when match is null. An unknown character or item is passed over.
    const cltBattleGroundObjectInfo* const info = use ? kinds.FindInfo(use->info) : nullptr;
    if (character && info)
        character->StartEffectTimer({ info->kind, info->effectValue, info->effectTime });
}

void cltBattleGroundManagerClient::OnScore(const cltMsg& msg)
{
    struct Scores
    {
        int32_t first, second;
    };
    if (const auto scores = msg.Body<Scores>(); scores && match)
        match->OnScore(scores->first, scores->second);
}

void cltBattleGroundManagerClient::OnResult(const cltMsg& msg)
{
    if (const auto result = msg.Body<BattleGroundResult>(); result && match)
        match->OnResult(*result);
}

void cltBattleGroundManagerClient::RequestQuit() const
{
    // Quitting can be asked for just while the fight is on. The match is kept until OnMemberQuit
    // names the player himself.
    if (IsInBattleGround(cltBattleGroundIndunCommon::kFighting))
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_BGQUIT));
}

// --- From frame to frame ---------------------------------------------------------------------------------------------

void cltBattleGroundManagerClient::Action()
{
    // lastAction is renewed before the early returns below. Otherwise the first frame of a match
    // would pass on all the time spent without one.
    const uint32_t now = pclClient->GetClock(), passed = now - std::exchange(lastAction, now);
    if (status == kNone)
        return;
    if (status == kApplied)
        UpdateWaitTime();
    if (!match)
        return;
    const cltCharClient* const self = FindOwnChar();
    if (self && self->GetStatus().Test(cltCharStatus::Battleground))
        match->SendReady();
    else if (self && match->HasLostPlayer())
    {
        match->Leave();
        SetApplyNotify(status == kApplied);
    }
    // A missing character counts as dead, which makes the selection fall below.
    const OrderKind does = self ? self->GetCurrentOrder().kind : OrderKind::Dead;
    constexpr uint32_t kStops = 500; // in which the way there ends
    // BeginAcquire orders a stop, but the old order may still run for a moment. A Move seen 300 ms
    // after takeStart is therefore forgiven, while one at 501 ms breaks the taking off.
    const bool walks =
        (does == OrderKind::Move || does == OrderKind::Attack) && pclClient->GetClock() - takeStart > kStops;
    const bool leaves = walks || does == OrderKind::Rush || does == OrderKind::Follow || does == OrderKind::Die ||
                        does == OrderKind::Dead || (self && self->IsInBattle());
    // IsAcquiring also turns false when somebody else has come to hold the object, so the bar does
    // not run on for a flag that is gone.
    if (selected != -1 && (leaves || !IsAcquiring()))
        CancelSelection();
    // Comes after the cancelling above, so that the server hears of it in the same frame.
    UpdateAcquiring();
    UseWhatLiesHere();
    // The clock counts milliseconds and the match wants seconds: 16 becomes 0.016.
    match->Action(float(passed) / 1000);
    if (match->GetState() == cltBattleGroundIndunCommon::kOver)
        match.reset();
}

// Zones and items need no more than that one walks there.
void cltBattleGroundManagerClient::UseWhatLiesHere()
{
    const cltCharClient* const self = FindOwnChar();
    // Without a character the tile equals lastTile, so the test below fails and self is not
    // dereferenced.
    const Point tile = self ? self->GetTile() : lastTile;
    // Asks once on entering a tile, not again while he stands there. The caller must have made
    // sure of match, and the last argument is false here but true for a deliberate taking.
    if (std::exchange(lastTile, tile) != tile)
        match->RequestAction(self->GetCharUnique().value, match->FindObjectAt(tile), false);
}

// --- Taking ----------------------------------------------------------------------------------------------------------

bool cltBattleGroundManagerClient::CanPickObjectOnTile(Point tile) const
{
    constexpr float kReach = 6;
    const cltCharClient* const self = FindOwnChar();
    // While one object is being taken, no other can be picked, so selected is not overwritten
    // under a running bar.
    if (!match || !self || IsAcquiring())
        return false;
    const Point own = self->GetTile();
    const int32_t object = match->FindObjectAt(tile);
    // Reach is measured in a straight line: 3 and 5 tiles away gives about 5.8 and will do, 4 and
    // 5 gives about 6.4 and will not. GetObject is dereferenced last, after an offered action has
    // shown that there is something on the tile.
    return std::hypot(float(tile.x - own.x), float(tile.y - own.y)) <= kReach &&
           match->GetOfferedAction(self->GetCharUnique().value, object, true) != kBGNoAction &&
           match->GetObject(object)->GetInfo().use != kBGZone;
}

static void OnProgress(int32_t, int32_t result, int32_t)
{
    // Other results are ignored here, since breaking off is the work of CancelSelection. As a
    // plain function it has no manager at hand and fetches it from the client.
    if (result == cltFProgressBarDlg::kDone)
        pclClient->GetBattleGround().FinishAcquire();
}

void cltBattleGroundManagerClient::BeginAcquire(Point tile)
{
    constexpr int32_t kWork = 1, kText = 5746, kSound = 4757;
    if (!CanPickObjectOnTile(tile))
        return;
    const int32_t object = match->FindObjectAt(tile);
    const cltBattleGroundObjectInfo& info = match->GetObject(object)->GetInfo();
    // A thing is asked for at once and needs no bar; a flag has to be worked at for its
    // acquireTime. Other kinds fall through to the return.
    if (info.kind == kBGThing)
        match->RequestAction(pclClient->GetClientCharUnique().value, object, true);
    auto* const bar = info.kind == kBGFlag ? pclClient->GetOrOpenDialog<cltFProgressBarDlg>() : nullptr;
    if (!bar)
        return;
    // Set only once the bar exists, since nothing else would bring the taking to its end.
    // takeStart opens the time of grace that Action allows for the stop.
    selected = object;
    takeStart = pclClient->GetClock();
    IssueStop(kOwnSlot, 0);
    // The slot passed last is the one CancelSelection gives to CancelFor, so the two must stay the
    // same.
    bar->Start(kWork, info.acquireTime, OnProgress, kOwnSlot.value);
    bar->SetText(InterfaceText(kText).Get());
    bar->Begin();
    pclClient->QueueEffectSound(kSound);
}

void cltBattleGroundManagerClient::FinishAcquire()
{
    // Tested again because the flag may have found a holder while the bar ran; then nothing is
    // asked. Either way the selection ends, and UpdateAcquiring reports that in the next frame.
    if (IsAcquiring())
        match->RequestAction(pclClient->GetClientCharUnique().value, selected, true);
    selected = -1;
}

bool cltBattleGroundManagerClient::IsAcquiring() const
{
    // selected may be -1 here; the lookup has to give null for it.
    const cltBattleGroundObjectCommon* const object = match ? match->GetObject(selected) : nullptr;
    return object && object->GetHolder() == -1;
}

void cltBattleGroundManagerClient::CancelSelection()
{
    // With nothing selected the bar is left alone, as it may be at work for something else. This
    // also makes repeated calls harmless.
    if (std::exchange(selected, -1) == -1)
        return;
    if (auto* const bar = pclClient->GetDialog<cltFProgressBarDlg>())
    {
        bar->CancelFor(kOwnSlot.value);
        bar->Hide();
    }
}

void cltBattleGroundManagerClient::UpdateAcquiring()
{
    const uint8_t acquires = selected != -1;
    // Sends just the changes: one message when a taking begins and one when it ends, however many
    // frames lie between. The value is a uint8_t so that exactly one byte goes out.
    if (std::exchange(toldAcquiring, acquires) != bool(acquires))
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_BG_ACQUIRING, sizeof(acquires), &acquires));
}
