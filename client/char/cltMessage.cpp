/*
 * Keeps a short list of message lines, a few countdowns and two numbers, and draws them over the
 * game. The setters only store; Show3D does the drawing and has to be called once a frame, because
 * it also ages the lines. Countdowns are kept as a start time and a duration, and TakeRemaining
 * works out what is left whenever one is drawn. Much of what is shown depends on whether there is
 * an own character and whether it is in a battle.
 */
#include "game/char/cltMessage.h"

#include "base/NProfiler.h"
#include "base/NamedText.h"
#include "dialogs/community/CFInfoDlg.h"
#include "dialogs/item/CFBootyExpGoldDlg.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "game/OddNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/cltMapManager.h"
#include "platform/Font.h"
#include "present/NScreenTextureDraw.h"
#include "present/cltD3DFontManager.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/cltDUIManager.h"

// Counted in calls of Show3D, not in milliseconds.
static constexpr int32_t kShownFrames = 200;
static constexpr int32_t kLineHeight = 20;
static constexpr uint32_t kWhite = 0xFFFFFFFF, kYellow = 0xFFFAFA00, kRed = 0xFFFF0000, kShadow = 0xFF808080;

// Draws nothing for a null or empty text, so callers pass looked-up texts on untested. The x is
// the middle of the text when centred, else its left edge.
static void Draw(const char16_t* text, int32_t x, int32_t y, uint32_t colour, bool centred = true)
{
    if (text && *text)
        pclClient->GetFontManager().DrawTextAt(text, int16_t(x), int16_t(y), true, -1, colour, centred ? 1 : 0,
            centred ? platform::kTextCentre : platform::kTextLeft, kShadow);
}

// --- Lines -----------------------------------------------------------------------------------------------------------

int32_t cltMessage::SetMsg(const char16_t* text, int32_t, uint32_t)
{
    if (!text)
        return 0;
    std::u16string line = text;
    // With a full list the oldest line goes and the new one is cut to kLineLength. While there is
    // room, a longer line is logged and refused instead.
    if (lines.size() >= kLines)
    {
        DropOldestLine();
        line.resize(std::min(line.size(), kLineLength));
    }
    else if (line.size() > kLineLength)
    {
        LogOddNews("line of this length:", int32_t(line.size()));
        return 0;
    }
    lines.push_back(std::move(line));
    // One timer serves the whole list, so a new line gives the older ones the full 200 frames
    // again.
    displayTimer = kShownFrames;
    return int32_t(lines.size()) - 1;
}

void cltMessage::DropOldestLine()
{
    if (!lines.empty())
        lines.erase(lines.begin());
}

// --- Countdowns and numbers ------------------------------------------------------------------------------------------

int32_t cltMessage::SetCountdown(int32_t slot, uint32_t milliseconds)
{
    if (slot >= 0 && slot < int32_t(countdowns.size()))
        countdowns[size_t(slot)] = { milliseconds, pclLogic->GetClock() };
    return slot;
}

// The slot must be valid, as it is not tested here. The unsigned difference stays right when the
// clock wraps: started at 0xFFFFFF00 and now at 0x100, 512 ms have passed. A finished countdown
// gets the duration 0, which keeps it off until SetCountdown fills the slot again.
bool cltMessage::TakeRemaining(int32_t slot, uint32_t& remaining)
{
    Countdown& countdown = countdowns[size_t(slot)];
    const uint32_t passed = pclLogic->GetClock() - countdown.start;
    if (passed >= countdown.duration)
        countdown.duration = 0;
    remaining = countdown.duration ? countdown.duration - passed : 0;
    return countdown.duration != 0;
}

// Either setter switches on both number lines in Show3D; the line that was not set shows what its
// number held before.
void cltMessage::SetFirstNumber(int32_t number)
{
    numbers[0] = number;
    hasNumbers = true;
}

void cltMessage::SetSecondNumber(int32_t number)
{
    numbers[1] = number;
    hasNumbers = true;
}

// --- Drawing ---------------------------------------------------------------------------------------------------------

void cltMessage::DrawCountdowns(bool inBattle)
{
    const cltCharClient* const own = FindOwnChar();
    const int32_t map = own ? own->GetMapIndex() : -1;
    const int32_t kind = pclLogic->GetMapManager().GetAccessKind(map);
    const bool onSpecialMap = kind == 5 || kind == 6 || kind == 8;
    const int32_t centre = pclClient->GetScreenWidth() / 2;

    // What a battle has brought is shown there for a moment.
    constexpr int32_t top = 110, gap = 4;
    const CDialogInterface* const gain = pclClient->GetDialog(CFBootyExpGoldDlg::kId);
    uint32_t remaining;
    int32_t y = gain && gain->IsVisible() ? gain->GetY() + gain->GetHeight() + gap : top;
    // These three need an own character and, in a battle, a special map as well. Skipping them
    // loses nothing, since the time left is worked out afresh from the start time.
    for (int32_t slot = 0; slot < 3 && own && (onSpecialMap || !inBattle); slot++)
    {
        if (!TakeRemaining(slot, remaining))
            continue;
        // 125,400 ms gives 2 minutes, 5 seconds and, for slots 0 and 1, 4 tenths.
        const int32_t minutes = int32_t(remaining / 60'000), seconds = int32_t(remaining % 60'000 / 1000);
        if (slot == 2)
        {
            char16_t text[256];
            FormatNamedText(text, GetText_Notify(919), u"$min", minutes, u"$sec", seconds);
            Draw(text, centre, y, kYellow);
        }
        else
            Draw(Format(u"%s : %d : %d : %d", GetText_Notify(slot == 0 ? 269 : 271), minutes, seconds,
                     int32_t(remaining % 1000 / 100))
                     .c_str(),
                centre, y, kYellow);
        if (slot == 0)
            DrawExitHint(map, onSpecialMap, inBattle, centre, y + kLineHeight);
        y += kLineHeight;
    }
    // Slots 3 and 4 are shown in a battle too, and without an own character, at a fixed height.
    for (int32_t slot = 3; slot < 5; slot++)
        if (TakeRemaining(slot, remaining))
        {
            char16_t text[256];
            FormatNamedText(text, GetText_Notify(slot == 3 ? 3159 : 3160), u"$min", int32_t(remaining / 60'000),
                u"$sec", int32_t(remaining % 60'000 / 1000));
            Draw(text, centre, 35, kYellow);
        }
}

// Where the player comes to when the time is over.
void cltMessage::DrawExitHint(int32_t map, bool onSpecialMap, bool inBattle, int32_t x, int32_t y)
{
    const cltMapManager& maps = pclLogic->GetMapManager();
    // On a special map the parent counts as none, so the general hint is used, or no hint at all
    // in a battle.
    const int32_t parent = onSpecialMap ? 0 : maps.GetParentMap(map);
    char16_t title[101];
    if (parent > 0 && maps.MakeMapTitle(parent, title, false, false))
        Draw(Format(GetText_Notify(504), title).c_str(), x, y, kYellow);
    else if (!inBattle)
        Draw(GetText_Notify(270), x, y, kYellow);
}

static void DrawAutoMove(int32_t centre)
{
    constexpr int32_t top = 81;
    Draw(GetText_MessageBox(40), centre, top, kWhite);
    const auto* const quests = pclClient->GetDialog<CFQuestConditionDlg>();
    if (quests && quests->CanTalkFromAfar())
        Draw(GetText_Notify(3087), centre, top + kLineHeight, kWhite);
}

// A battle runs on the screen in which the player has no part.
static void ShowWatching(bool watching, int32_t centre)
{
    constexpr int32_t picture = 23, top = 81;
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    // The picture serves as its own memory: it is switched only when its state differs from
    // watching. The text has to be drawn anew each frame and so begins one frame after the
    // picture.
    if (watching == pictures.IsShown(picture))
    {
        if (watching)
            Draw(GetText_Notify(278), centre, top + 4, kRed);
        return;
    }
    pictures.ShowAt(picture, watching, 0, 0, 1, kScreenStill, false, false);
    if (!watching)
        return;
    int32_t width = 0, height = 0;
    pictures.GetImageSize(picture, &width, &height);
    pictures.SetScreenRect(picture, centre - width / 2, top, -1, -1, false, 0);
}

void cltMessage::Show3D(int32_t x, int32_t y)
{
    PROFILE("cltMessage::Show3D");

    // When the timer runs out just the oldest line goes and the count starts again, so three lines
    // are gone after 200, 400 and 600 calls if no new one comes.
    if (displayTimer > 0 && --displayTimer == 0)
    {
        DropOldestLine();
        displayTimer = kShownFrames;
    }
    for (size_t i = 0; i < lines.size(); i++)
        Draw(lines[i].c_str(), x, y + int32_t(i) * kLineHeight, kWhite, false);

    CFInfoDlg::FollowTyping();
    const cltCharClient* const own = FindOwnChar();
    const bool inBattle = own && own->IsInBattle();
    DrawCountdowns(inBattle);
    const int32_t centre = pclClient->GetScreenWidth() / 2;
    if (hasNumbers && !inBattle)
    {
        Draw(Format(GetText_Notify(273), numbers[0]).c_str(), centre, 85, kYellow);
        Draw(Format(GetText_Notify(274), numbers[1]).c_str(), centre, 100, kYellow);
    }
    if (own && !inBattle && own->IsAutoMoving())
        DrawAutoMove(centre);
    if (own && !pclClient->GetDUIManager().GetResourceManager().IsUIVisible()) // else the menu stands there
        Draw(GetText_Notify(268), 10, 10, kWhite, false);
    // Called with false as well, because that is what takes the picture away when the battle ends
    // or the player enters one.
    if (pclClient->GetGameState() == kStatePlaying)
        ShowWatching(own && !inBattle && pclClient->GetBattleManager().IsRunning(), centre);
    if (IsGameMaster(own) && pclClient->IsDeveloperView())
        DrawDeveloperView();
}
