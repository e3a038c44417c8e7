// What is to be seen of a character's state besides his figure: marks of fights and rulers, blessings, who has
// something for the player or is wanted by him; and how much of others the player wants to see.
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltEffectManager.h"
#include "scenegraph/NiAVObject.h"

#include <algorithm>

namespace
{
    bool Fights(const cltCharClient& who) { return who.GetStatus().Test(CharState::InBattle); }
    bool CanBeJoined(const cltCharClient& who) { return who.GetStatus().Test(CharState::BattleIsOpen); }
    bool Learns(const cltCharClient& who) { return who.GetStatus().Test(CharState::TutorialToDo); }
    bool IsKing(const cltCharClient& who) { return who.GetStatus().Test(cltCharStatus::Chief); }
    // The server tells it of others.
    bool RulesNation(const cltCharClient& who)
    {
        return who.GetSlot() == kOwnSlot ? IsKing(who) : who.GetNationByte() == 1;
    }

    struct Sign
    {
        const char16_t* effect;
        bool (*isShown)(const cltCharClient& who);
        bool fromAfar = false; // even when the figure itself is not shown
    };
    // The two battle marks exclude each other: an open fight shows the first, a closed one or a
    // tutorial the second, and neither is shown on the hero. A ruler gets the centre mark and, by
    // his kind, a hero mark as well.
    constexpr Sign kSigns[] = {
        { u"EFT_BATTLE_OBJ",
            [](const cltCharClient& who) { return who.GetSlot() != kOwnSlot && Fights(who) && CanBeJoined(who); },
            true },
        { u"EFT_BATTLE_ING",
            [](const cltCharClient& who)
            { return who.GetSlot() != kOwnSlot && (Fights(who) ? !CanBeJoined(who) : Learns(who)); },
            true },
        { u"EFT_BLESSSCROLL",
            [](const cltCharClient& who) { return who.GetStatus().Test(CharState::Blessed) && !IsKing(who); } },
        { u"EFT_BLESSSCROLL2",
            [](const cltCharClient& who) { return who.GetStatus().Test(CharState::ChiefBlessed) && IsKing(who); } },
        { u"EFT_H_PARTY_BUFF", [](const cltCharClient& who) { return who.GetStatus().Test(CharState::PartyBlessed); } },
        { u"EFT_MARK_KING_CENTER", RulesNation },
        { u"EFT_MARK_HERO1", [](const cltCharClient& who)
            { return RulesNation(who) && !IsSuperHeroBowKind(who.GetKind()) && !IsKestroKind(who.GetKind()); } },
        { u"EFT_MARK_HERO2", [](const cltCharClient& who) { return RulesNation(who) && IsKestroKind(who.GetKind()); } },
        { u"EFT_MARK_HERO3",
            [](const cltCharClient& who) { return RulesNation(who) && IsSuperHeroBowKind(who.GetKind()); } },
        { u"EFT_QUESTMONSTER",
            [](const cltCharClient& who) { return who.GetQuestTarget() == 1 && GetClientConfig().showQuestMonster; } },
    };

    // On a battleground, while what he picked up lasts; the first is the flag itself.
    constexpr const char16_t* kTimerSigns[] = { u"EFT_BF_FLAGRING", u"EFT_BF_TARGET_FLAG", u"EFT_BF_BUFF_ATTACK",
        u"EFT_BF_BUFF_DEFENCE", u"EFT_MAGIC_HEAL_CENTER", u"EFT_BF_BUFF_ATTDEF" };

    // The order is that of eventWeather, which is used as the index.
    constexpr const char16_t* kEventWeather[] = { u"EFT_EVENT_RAIN", u"EFT_EVENT_FIREWORKS_L", u"EFT_EVENT_FIREWORKS_M",
        u"EFT_EVENT_FIREWORKS_S", u"EFT_EVENT_SNOW" };

    int32_t QuestSignOf(const cltCharClient& who)
    {
        // 0 stands for no mark and is dropped when the effects are started.
        return who.HasKindFlag(KindFlag::QUESTNPC) ? Quests().GetNPCQuestMark(who.GetKind()) : 0;
    }
}

// The hero's own signs vanish during a battle; those of others depend on how much of them is
// displayed.
bool cltCharClient::AreSignsSeen() const { return IsOwn() ? !IsInBattle() : displayLevel == kFullDisplay; }

// Gathers the effects that his state calls for now, then compares them with those in signs: what
// is no longer wanted is stopped, what is missing is started. Effects that stay are not touched,
// so they do not begin anew at each pass.
void cltCharClient::StepSigns()
{
    constexpr uint32_t pause = 400;
    const uint32_t now = pclLogic->GetClock();
    // The state is looked at every 400 milliseconds at most, not in each frame.
    if (now - signClock < pause)
        return;
    signClock = now;
    const bool seen = AreSignsSeen();
    std::vector<int32_t> wanted;
    for (const Sign& sign : kSigns)
        if ((seen || sign.fromAfar) && sign.isShown(*this))
            wanted.push_back(GetEffectIndex(sign.effect));
    if (seen)
    {
        wanted.push_back(QuestSignOf(*this));
        for (const int32_t place : { 0, 2, 3 }) // the server names these by their number
            if (const uint8_t effect = status.bytes18[place]; effect < 0x80)
                wanted.push_back(effect);
        for (int32_t timer = 0; timer < int32_t(std::size(kTimerSigns)); timer++)
            if (GetEffectTimer(timer)->running)
                wanted.push_back(GetEffectIndex(kTimerSigns[timer]));
    }
    // The cast turns a negative number into a huge one, so one comparison shuts out both ends; the
    // initial 5 shows nothing. Weather does not depend on seen and goes on during a battle.
    if (IsOwn() && size_t(eventWeather) < std::size(kEventWeather))
        wanted.push_back(GetEffectIndex(kEventWeather[eventWeather]));

    const auto isWanted = [&](int32_t effect) { return std::ranges::find(wanted, effect) != wanted.end(); };
    cltEffectManager& effects = pclClient->GetEffectManager();
    // The comma makes the result true whatever PlayEffect returns, so an effect that was told to
    // stop always leaves the list.
    std::erase_if(signs,
        [&](int32_t effect) { return !isWanted(effect) && (effects.PlayEffect(GetCarrier(), effect, false), true); });
    // Only an effect that really started is noted; one that failed is tried again at the next
    // pass. One that is wanted twice is found in signs the second time and starts once.
    for (const int32_t effect : wanted)
        if (effect > 0 && std::ranges::find(signs, effect) == signs.end() &&
            effects.PlayEffect(GetCarrier(), effect, true))
            signs.push_back(effect);
}

// Effects are stopped on the carrier of this moment. When he mounts or dismounts, this must run
// before the carrier changes, else the stop goes to a model on which they were not started.
void cltCharClient::ClearSigns()
{
    // The list is emptied before the effects are stopped, so none is taken for running afterwards.
    for (const int32_t effect : std::exchange(signs, {}))
        pclClient->GetEffectManager().PlayEffect(GetCarrier(), effect, false);
    // Lets the next StepSigns start the signs again without waiting out its pause.
    signClock = 0;
}
