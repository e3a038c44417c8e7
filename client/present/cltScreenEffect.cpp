/*
 * Stages a talk with an NPC: dark bars, a camera on the speaker, the player's own figure hidden
 * and lines shown in turn. SetNpcTalkMode is the one switch for the mode and resets paused, window
 * and the line counters on each call, so callers write those fields after it. While the mode is
 * on, Action2 ends it when asked or when its window is gone, and otherwise turns the lines and
 * aims the camera. endRequested is how the mode is asked to end at the next Action2. Who the
 * speaker is comes from the client's talk target, not from an argument.
 */
#include "present/cltScreenEffect.h"

#include "dialogs/community/CFTalkBox.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "platform/Keys.h"
#include "present/NCameraControl.h"
#include "present/NScreenTextureDraw.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// Picture slots of the two bars; ShowBars fills them and SetNpcTalkMode hides them.
static constexpr int32_t kTopBar = 4, kBottomBar = 5;

static bool IsInHouse() { return FindOwnChar() && FindOwnChar()->GetInHouse(); }

// During a talk the camera is with the other one, and he himself out of sight.
static void ShowHero(bool on)
{
    const cltCharClient* const self = FindOwnChar();
    const cltHousingCharInfo* const guest = IsInHouse() ? pclClient->GetHousingChars().GetOwnChar() : nullptr;
    const Char3DKey onRoad = self ? self->GetChar3DKey() : Char3DKey();
    const Char3DKey model = guest ? guest->GetModel() : onRoad;
    // Showing covers both the house model and the figure on the road; hiding touches only the one
    // in use now.
    for (const Char3DKey figure : { model, on ? onRoad : model }) // the talk may have begun on the road
        if (NCharManager* const figures = FiguresOf(figure))
            figures->SetAlpha(figure, on ? 1.f : 0.f);
    // Outside a house both entries are the field world, and the flag is just set twice.
    for (const uint32_t place : { kFieldWorld, IsInHouse() ? kBattleWorld : kFieldWorld })
        if (NWorldManager* const each = GetWorldManager(place))
            each->GetChars().SetCharManagerFlag(on);
}

// The speaker and the third argument are not read; the camera follows the client's talk target.
// The record is copied, so the caller need not keep it.
void cltScreenEffect::SetNpcTalkMode(bool on, int32_t, int32_t, const NpcTalkRecord* record)
{
    // Stays true after the mode ends, which keeps Action from closing anything until a new talk
    // begins.
    endRequested = !on;
    paused = {};
    window = {};
    if (!on)
    {
        pclClient->GetCameraControl().RestoreCamera();
        ShowHero(true);
        // Forgets the partner, so whoever wants to go on later has to save the target first.
        pclClient->SetTalkTarget({});
        for (const int32_t bar : { kTopBar, kBottomBar })
            pclClient->GetScreenTexture().ShowAt(bar, false, 0, 0, 1, kScreenStill, false, false);
    }
    talkMode = on;
    line = lineMs = 0;
    lineStart = 0;
    talk = record && on ? *record : NpcTalkRecord();
    if (on)
        ShowBars();
    else if (CDialogInterface* const box = pclClient->GetDialog(CFTalkBox::kId))
        box->CloseDialog();
}

void cltScreenEffect::PauseNpcTalk()
{
    if (!talkMode)
        return;
    // Both are read before the mode ends, because ending it clears the target and window, and
    // written back afterwards, because it clears paused and window too.
    const CharSlot partner = pclClient->GetTalkTarget();
    const WindowId his = window;
    SetNpcTalkMode(false);
    paused = partner;
    window = his;
}

void cltScreenEffect::ResumeNpcTalk()
{
    if (!paused)
        return;
    pclClient->SetTalkTarget(paused);
    // window is passed by value, so it outlives the reset inside TalkIn. The same reset empties
    // paused, and a second resume does nothing.
    TalkIn(window);
}

void cltScreenEffect::TalkIn(WindowId dialog, int32_t speaker)
{
    SetNpcTalkMode(true, speaker);
    window = dialog;
}

// A dialog ends the mode only if the talk is its own, belongs to no window, or belongs to one that
// is no longer open. A talk held by another open dialog goes on.
void cltScreenEffect::EndTalkIn(WindowId dialog)
{
    if (!window || window == dialog || !pclClient->GetDialog(window))
        SetNpcTalkMode(false);
}

void cltScreenEffect::ShowBars()
{
    // 663 + 105 = 768, so the lower bar ends at the foot of a 1024 by 768 layout.
    constexpr int32_t width = 1024, height = 105, bottom = 663;
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    // The bars are shown and hidden together, so the upper one answers for both.
    if (pictures.IsShown(kTopBar))
        return;
    pictures.ShowRect(kTopBar, true, 0, 0, width, height, 0.8f, kScreenStill, false, false);
    pictures.ShowRect(kBottomBar, true, 0, bottom, width, height, 0.8f, kScreenStill, false, false);
}

// The mode ends here only if no dialog was to be kept and at least one was closed.
void cltScreenEffect::CloseNpcTalkDialogs(WindowId keepId)
{
    const bool closed = pclClient->GetDUIManager().EndOf(Moment::Talk, keepId);
    if (!keepId && closed)
        SetNpcTalkMode(false);
}

void cltScreenEffect::CloseNpcTalkDialogs()
{
    CloseNpcTalkDialogs({});
    // Ends the mode even when there was no dialog to close.
    SetNpcTalkMode(false);
}

void cltScreenEffect::ShowNpcTalkText(int32_t speaker, const char16_t* text, int32_t, int32_t)
{
    constexpr int32_t kMs = 4000;
    // A running talk is not interrupted; the new text is dropped.
    if (talkMode)
        return;
    NpcTalkRecord record;
    record.AddLine(speaker, 0, kMs, text);
    SetNpcTalkMode(true, speaker, 0, &record);
}

void cltScreenEffect::Action()
{
    const cltCharClient* const self = FindOwnChar();
    if (endRequested || !pclClient->IsInGame() || !self || !self->IsInBattle())
        return;
    // Battle ends a talk. With the mode off, the call with an empty id still closes talk dialogs
    // that are open.
    talkMode ? CloseNpcTalkDialogs() : CloseNpcTalkDialogs({});
}

void cltScreenEffect::Action2()
{
    if (!talkMode)
        return;
    if (endRequested || (window && !pclClient->GetDialog(window)))
        return SetNpcTalkMode(false);
    // A request to end made in here is carried out at the next call; the camera is still set once
    // more in this one.
    if (talk.count > 0)
        TurnLines();
    LookAtSpeaker();
}

void cltScreenEffect::TurnLines()
{
    if (pclClient->WasKeyPressed(platform::kKeyEscape))
    {
        endRequested = true;
        return;
    }
    const uint32_t now = pclClient->GetClock();
    // The first line starts at once. A line of 4000 ms begun at 1000 gives way at 5001.
    if (line > 0 && now - lineStart <= uint32_t(lineMs))
        return;
    // Reached only once the last line's time is over, as line already moved past it when it was
    // shown.
    if (line == talk.count)
    {
        endRequested = true;
        return;
    }
    // The counter and clock move on before the box is opened, so a line without a box still takes
    // its time and is passed.
    const NpcTalkRecord::Line& next = talk.lines[line++];
    lineMs = next.ms;
    lineStart = now;
    auto* const box = pclClient->GetOrOpenDialog<CFTalkBox>();
    if (!box)
        return;
    box->SetDuration(next.side, next.ms);
    box->SetText(next.side, next.text);
    box->Start(next.side);
    box->Show();
}

// Those who are no larger than a child, or whose head is all there is to see.
static bool IsSeenClosely(const cltCharClient& speaker)
{
    static constexpr const char16_t* kinds[] = { u"KIND_WANDERSWORDMAN", u"KIND_WANDERGUNNER", u"KIND_HALPUMPKIN1",
        u"KIND_MOLEBEAR13" };
    return speaker.HasKindFlag(KindFlag::QUESTNPC) ||
           std::ranges::any_of(
               kinds, [&](const char16_t* key) { return KindIndexHash::FindIndex(key) == speaker.GetKind(); });
}

// Those who live in a house stand there in places of their own.
static bool LookAtHousemate()
{
    const int32_t slot = pclClient->GetTalkTarget().value;
    const cltHousingCharInfo* const speaker = slot > 0 ? pclClient->GetHousingChars().GetChar(slot) : nullptr;
    const bool livesThere = cltHousingCharManager::IsMercenary(slot);
    NWorldManager* const world = GetCurrentWorldManager();
    if (speaker && world && !speaker->GetModel().IsNone())
    {
        // The node to look for differs by housemate: HCAMERA for a mercenary, QCAMERA for others.
        const bool hasCamera = world->GetChars().HasCharNode(speaker->GetModel(), livesThere ? "HCAMERA" : "QCAMERA");
        pclClient->GetCameraControl().SetCameraNpc(speaker->GetModel(), hasCamera, livesThere);
        ShowHero(false);
    }
    // True as soon as the speaker exists, even if his model is not there yet; the caller then
    // keeps the talk and tries again at the next Action2.
    return speaker;
}

void cltScreenEffect::LookAtSpeaker()
{
    if (IsInHouse())
    {
        if (!LookAtHousemate())
            CloseNpcTalkDialogs();
        return;
    }
    const CharSlot target = pclClient->GetTalkTarget();
    cltCharManager& people = pclClient->GetCharManager();
    const cltCharClient* const speaker = people.IsCharSlotUsed(target) ? people.GetChar(target) : nullptr;
    if (!speaker) // he has left
        return CloseNpcTalkDialogs();
    // The talk goes on and the hero stays in sight until the model can be filmed.
    if (!speaker->IsModelReady())
        return;
    // Any closeUpType but 0 brings the camera close, whatever the speaker's kind.
    const bool isClose = closeUpType || IsSeenClosely(*speaker);
    pclClient->GetCameraControl().SetCameraNpc(speaker->GetChar3DKey(), isClose, false);
    ShowHero(false);
}
