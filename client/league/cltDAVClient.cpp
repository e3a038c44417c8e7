/*
 * Holds the client's side of the DAV battle: whether one is running, which keys it allows, the
 * balloon over a hovered figure, and the victory or defeat animation. OnHover keeps its state
 * between calls and relies on being called again while the pointer rests on a figure. Apart from
 * the battle it stores the opening time and the room keys it is told.
 */
#include "game/league/cltDAVClient.h"

#include "dialogs/league/CFLOABattleUseMagicListDlg.h"
#include "dialogs/league/CFLOALeagueInfoDlg.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/ServerSeconds.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "platform/Window.h"
#include "present/TBalloonManager.h"
#include "present/cltBattleCharManager.h"
#include "present/cltTextAniManager.h"

#include <algorithm>
#include <string_view>

bool cltDAVClient::IsInDAVBattle() const
{
    // The room index must be set and the battlefield index must not be, and only then is the kind
    // of room 0 looked at.
    const cltCharClient* const own = FindOwnChar();
    return own && own->GetBattleRoomIndex() >= 0 && own->GetBattlefieldIndex() < 0 &&
           pclClient->GetBattleManager().GetRoom(0)->GetBattleKind() == kBattleKind;
}

bool IsInDAVBattle() { return pclClient->GetDAV().IsInDAVBattle(); }

bool cltDAVClient::IsAllowedInput(uint32_t key)
{
    constexpr uint32_t kBackQuote = 192;
    constexpr std::string_view kLetters = "ZDFGQWERT";
    // The bound of 128 comes before the cast to char, which would otherwise cut off high bits: key
    // 346 would turn into 90 and pass as 'Z'.
    return key == kBackQuote || key == platform::VK_ESCAPE || key == platform::VK_RETURN || key == platform::VK_TAB ||
           (key >= '0' && key <= '9') || (key < 128 && kLetters.find(char(key)) != std::string_view::npos);
}

void cltDAVClient::OpenMagicList() { pclClient->GetOrOpenDialog<CFLOABattleUseMagicListDlg>(); }

void cltDAVClient::CloseMagicList() { pclClient->CloseDialog(CFLOABattleUseMagicListDlg::kId); }

// --- The battle ------------------------------------------------------------------------------------------------------

// Who is pointed at for a while says what holds him.
void cltDAVClient::OnHover(FigureId figure)
{
    constexpr uint32_t kPatience = 500;
    constexpr int32_t kMaxStates = 365;
    constexpr struct
    {
        uint32_t behaviour;
        int32_t text;
    } kHeld[] = { { StatusPicture::NoAttack, 6474 }, { StatusPicture::NoMagic, 6475 },
        { StatusPicture::NoUserControl, 6476 } };

    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    // Through the cast to unsigned a negative figure number becomes a huge one, so a single
    // comparison rejects both ends.
    if (!IsInDAVBattle() || uint32_t(figure.value) >= cltBattleCharManager::kChars)
        return;
    // A new figure only starts the wait; the balloon can come with a later call. Leaving a figure
    // and returning to it starts the wait anew and allows it to speak again. A dead or inactive
    // figure is stored as none.
    if (figure != hovered)
    {
        const bool isAlive = figures.IsActive(figure) && figures.GetBattleChar(figure)->GetLife() > 0;
        hovered = isAlive ? figure : FigureId();
        hoveredSince = pclClient->GetClock();
        hasSpoken = false;
        return;
    }
    if (!hovered || hasSpoken || pclClient->GetClock() - hoveredSince < kPatience || !figures.IsActive(hovered))
        return;
    const cltBattleChar& body = *figures.GetBattleChar(hovered);
    cltPersonInfoChild* const person = FindPerson(body.GetOwner());
    // Figures without a known owner or a squad slot have no status to look up.
    if (!person || body.GetSquadSlot() < 0)
        return;
    const StatusPicture* states[kMaxStates];
    const int32_t count = pclClient->GetCharManager().GetStatusPictures().FindStatusEntriesByFlags(
        person->GetSolStatus(body.GetSquadSlot())->flags, states, kMaxStates);
    // The behaviours of all states are merged first, so two states that both forbid attacking
    // still give a single line.
    uint32_t behaviour = 0;
    for (int32_t i = 0; i < count; i++)
        behaviour |= states[i]->behaviour;
    std::u16string text;
    for (const auto& held : kHeld)
        if (behaviour & held.behaviour)
            text += (text.empty() ? u"" : u"\n") + std::u16string(GetText_Interface(held.text));
    if (text.empty())
        return;
    pclClient->GetBalloons().ShowBalloon(body.GetOwner(), body.GetSquadSlot(), text.c_str());
    // Set only after a balloon was shown. A figure that nothing holds is therefore examined again
    // at each call and speaks as soon as a state takes hold of it.
    hasSpoken = true;
}

// The match is over when a hero falls.
void cltDAVClient::PlayResult(CharSlot charSlot, int32_t kind)
{
    constexpr int16_t kVictory = 127, kDefeat = 128;
    if (!IsInDAVBattle() || !IsHeroKindIndex(kind))
        return;
    // The slot is that of the fallen hero, so the own slot means defeat and any other means
    // victory.
    const bool isOwn = charSlot == kOwnSlot;
    cltTextAniManager& animations = pclClient->GetTextAni();
    const int32_t result = cltTextAniManager::GetAniIndex(isOwn ? u"TEXTANI_TBS_DEFEAT" : u"TEXTANI_TBS_VICTORY");
    // A second call while the result is still playing neither restarts the animation nor repeats
    // the sound.
    if (animations.IsPlaying(result))
        return;
    animations.PlayAni(result, true);
    pclClient->QueueEffectSound(isOwn ? kDefeat : kVictory);
}

// --- When it is open -------------------------------------------------------------------------------------------------

void cltDAVClient::OnLeagueOpenTime(const DAVOpenTime& told)
{
    if (IsSwitchedOff(LIMIT_LQX))
        return;
    openTime = told;
    // The time is stored even when the page is closed; only an existing page is refreshed.
    if (auto* const page = pclClient->GetDialog<CFLOALeagueInfoDlg>())
        page->RefreshOpenTime(true);
}

// Turns negative once the told time has passed and no newer one has come.
int32_t cltDAVClient::SecondsUntilLeagueTime() const { return int32_t(openTime.nextChange - GetServerSeconds()); }

void cltDAVClient::EnterRoom(const DAVRoomKeys& keys)
{
    room = keys;
    // Taking new room keys ends the free state in any case.
    isFree = false;
}
