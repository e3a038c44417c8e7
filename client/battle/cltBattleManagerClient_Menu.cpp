// What the player can order, and how the battle shows orders, falls and stuns.
#include "base/NamedText.h"
#include "dialogs/battle/BattleCommandMenu.h"
#include "dialogs/league/CFLOABattleMagicDlg.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/SkillTip.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Texts.h"
#include "game/league/cltDAVClient.h"
#include "present/NCameraControl.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltTextAniManager.h"

#include <algorithm>

// The player may do without.
static void Announce(const char16_t* name)
{
    cltTextAniManager& animations = pclClient->GetTextAni();
    const int32_t index = cltTextAniManager::GetAniIndex(name);
    // Nothing plays when the player has switched battle effects off, when the name is unknown, or
    // while the same animation still runs.
    if (!GetClientConfig().battleEffect || index < 0 || animations.IsPlaying(index))
        return;
    animations.PlayAni(index, true);
}

// --- The menu's entries ----------------------------------------------------------------------------------------------

void cltBattleManagerClient::AddMenuSkillEntry(const cltBattleMsgRecord& entry)
{
    // Without an open menu the entry is dropped, not kept for later; the other menu methods here
    // do the same.
    if (BattleCommandMenu* const menu = FindBattleMenu())
        menu->AddCommand(entry);
}

void cltBattleManagerClient::ClearMenuEntries(int32_t sol)
{
    if (BattleCommandMenu* const menu = FindBattleMenu())
        menu->ClearCommands(sol);
}

void cltBattleManagerClient::SetBattleMenuTurn(bool own)
{
    if (BattleCommandMenu* const menu = FindBattleMenu())
        menu->SetMenuEnabled(own);
}

// Follows the shown figure and rebuilds the list on each call, even for the same figure. The
// chosen magic survives only as long as the figure stays the same.
void cltBattleManagerClient::ShowSkillListFor(FigureId battleChar)
{
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    if (shownSkillsOf != battleChar)
        DropChosenMagic(); // another member has other skills
    // Remembered also for figures of others, so coming back from one to an own member counts as a
    // change and drops the chosen magic.
    shownSkillsOf = battleChar;
    // ShowSkillList reads the figure without a test of its own and relies on this one.
    if (figures.IsActive(battleChar) && figures.GetBattleChar(battleChar)->GetOwner() == kOwnSlot)
        ShowSkillList(battleChar);
}

// Rebuilds one member's menu: the five fixed commands first, then each learned skill that leads to
// an order, and last the menu turns to that member.
void cltBattleManagerClient::ShowSkillList(FigureId battleChar)
{
    // Each row pairs an order with the text numbers of its name and its tool tip.
    static constexpr struct
    {
        int16_t order;
        int32_t name, toolTip;
    } kCommands[] = { { kAttackOrder, 577, 43 }, { kTakeOrder, 578, 44 }, { kMoveOrder, 579, 42 },
        { kDefendOrder, 584, 45 }, { kFleeOrder, 989, 58 } };
    constexpr int32_t kSkills = 5;
    constexpr char16_t kKeys[] = u"QWERT";

    const int32_t slot = pclClient->GetBattleChars().GetBattleChar(battleChar)->GetSquadSlot();
    cltCharClient& own = *FindOwnChar();
    const cltPersonInfoChild& person = *own.GetPersonInfo();
    const cltSolInfo* const sol = person.GetSol(slot);
    if (slot < 0 || slot >= cltPersonInfo::kSquad || !sol->IsUsed())
        return;
    // Cleared first, since the entries below are added and would otherwise pile up with every
    // call.
    ClearMenuEntries(slot);
    // Fills in what commands and skills have in common, limits both texts to the size of the
    // record's arrays, and sends the entry to the menu.
    const auto add = [&](cltBattleMsgRecord& entry, std::u16string_view name, const std::u16string& text)
    {
        entry.used = 1;
        entry.squadSlot = uint8_t(slot);
        CopyText(entry.text, std::size(entry.text), name);
        CopyText(entry.explanation, std::size(entry.explanation), text);
        AddMenuSkillEntry(entry);
    };
    // Counts on through both loops: commands take places 0 to 4 and skills follow from 5.
    int32_t place = 0;
    for (const auto& command : kCommands)
    {
        cltBattleMsgRecord entry{ .order = command.order, .slot = place++, .usable = 1 };
        const char16_t* const name = GetText_Interface(command.name);
        add(entry, name, Format(u"%s\r\n%s", name, GetText_ToolTip(command.toolTip)));
    }

    for (int32_t i = 0; i < kSkills; i++)
    {
        const SolSkillSlot& learned = *sol->GetSkill(i);
        const SkillRecord* const skill = learned.skill ? pclLogic->GetSkillManager().GetSkill(learned.skill) : nullptr;
        const MagicAttribute* const magic =
            skill && skill->GetMagic() > 0
                ? pclLogic->GetMagicManager().GetAttribute(skill->GetMagic(), sol->GetGrade(), sol->GetMemberType())
                : nullptr;
        // Stays 0 without magic, so the test below leaves the loop before it touches a null magic.
        const int32_t order = magic ? pclLogic->GetOrderManager().FindOrderIndex(skill->GetMagic()) : 0;
        if (order < 1 || magic->IsEmpty())
            continue;
        // Activations 1 and 5 make an active skill; any other value is entered as passive.
        const bool active = magic->activation == 1 || magic->activation == 5;
        cltServerResponseValue reason;
        // On a refusal, reason is what the line of explanation further down is made from.
        const bool usable = own.CanMagicInBattle_Self(slot, magic->magic, learned.level, reason, false);
        // The turns left are value74 less the status count, never below 0: 3 and 1 leave 2, while
        // 3 and 5 leave 0.
        cltBattleMsgRecord entry{ .order = int16_t(order),
            .slot = place,
            .usable = usable,
            .turnsLeft = int16_t(std::max(magic->value74 - person.GetSolStatus(slot)->count, 0)),
            .passive = !active,
            .learned = int8_t(i) };

        // The key follows the place in the menu, not the skill slot. The first skill shown has
        // place 5 and gets Q, the third has place 7 and gets E, so skipped slots leave no gap in
        // the keys.
        const std::u16string name = Format(u"%s(%c)", skill->name, kKeys[place - int32_t(std::size(kCommands))]);
        place++;
        char16_t raw[1024] = {};
        person.MakeMagicDesc(slot, i, raw);
        const std::u16string description = WrapDescription(raw);
        // In a DAV battle the text is just name and description; elsewhere SkillTip adds level,
        // state and turns left.
        const std::u16string text = IsInDAVBattle() ? Format(u"%s\n%s", name, description)
                                                    : SkillTip{ .name = name,
                                                          .level = learned.level,
                                                          .isActive = active,
                                                          .isUsable = usable,
                                                          .isSwitchedOn = learned.useInBattle != 0,
                                                          .turnsLeft = entry.turnsLeft,
                                                          .description = description }
                                                          .GetText();
        // Only an unusable skill outside a DAV battle explains itself; otherwise this stays empty
        // and nothing is appended.
        const std::u16string why = usable || IsInDAVBattle() ? std::u16string() : DescribeMagicRefusal(reason);
        add(entry, name, why.empty() ? text : text + u"\r\n" + why);
    }
    if (BattleCommandMenu* const menu = FindBattleMenu())
        menu->SelectSquadSlot(slot);
}

// --- Announcements ---------------------------------------------------------------------------------------------------

void cltBattleManagerClient::ShowMagicAnimation(int32_t kind, int32_t magic)
{
    // The picture belongs to DAV battles only, and both numbers must be at least 1, though only
    // kind chooses what is shown.
    if (kind < 1 || magic < 1 || !IsInDAVBattle())
        return;
    if (auto* const picture = pclClient->GetOrOpenDialog<CFLOABattleMagicDlg>())
        picture->ShowMagic(kind);
}

// Shows an order either as a screen frame or as a text animation with sound, never both. An
// unknown order shows nothing.
void cltBattleManagerClient::ShowOrderAnimation(int32_t orderIndex, int32_t kind)
{
    constexpr int16_t kAnnounced = 4751;
    const OrderRow* const order = pclLogic->GetOrderManager().GetOrder(orderIndex);
    if (!order)
        return;
    // The frame is for orders without a text animation of their own. This comes before the gauge
    // test, so such an order gets its frame even if its magic is a gauge skill.
    if (order->textAnimation < 0 && order->d >= 0)
    {
        pclClient->ShowOrderScreenFrame(order->d);
        return;
    }
    // Gauge skills share one animation, which takes the place of the order's own.
    const int32_t animation = pclLogic->GetBattleGageSkillManager().IsGageSkill(order->magic)
                                  ? cltTextAniManager::GetAniIndex(u"TEXTANI_BATTLEGAGESKILL")
                                  : order->textAnimation;
    cltTextAniManager& animations = pclClient->GetTextAni();
    // If that animation still runs, the magic picture and the sound are left out as well.
    if (animation < 0 || animations.IsPlaying(animation))
        return;
    animations.PlayAni(animation, true);
    ShowMagicAnimation(kind, order->magic);
    pclClient->QueueEffectSound(kAnnounced);
}

void cltBattleManagerClient::ShowStunCount(int32_t a, int32_t b)
{
    constexpr int32_t kMax = 5;
    const cltCharClient* const own = FindOwnChar();
    const int32_t place = own ? GetRoom(0)->FindParticipant(own->GetCharUnique()) : -1;
    // Someone in team 0 sees a, someone in another team sees b, and whoever has no place in the
    // room gets 0 and so no announcement.
    const int32_t count = place < 0 ? 0 : GetRoom(0)->GetParticipantTeam(place) == 0 ? a : b;
    // The count picks the animation by name: 3 gives DAV_STUN_3, and 7 is held at 5 and gives
    // DAV_STUN_5.
    if (count >= 1)
        Announce(Format(u"DAV_STUN_%d", std::min(count, kMax)).c_str());
}

// Plays the result unless the battle is only watched, then announces a kill if the fallen one is
// not of the player's team. The announcement needs both characters to be found.
void cltBattleManagerClient::OnSolKilled(CharSlot charSlot, int32_t kind, bool isWatched)
{
    if (!isWatched)
        pclClient->GetDAV().PlayResult(charSlot, kind);
    const cltCharClient *const own = FindOwnChar(), *const fallen = FindCharacter(charSlot);
    if (own && fallen && !GetRoom(0)->IsSameTeam(own->GetCharUnique(), fallen->GetCharUnique()))
        Announce(u"DAV_TEXTANI_KILL");
}

// --- Falls and close-ups ---------------------------------------------------------------------------------------------

void cltBattleManagerClient::AddDeadSol(FigureId battleChar)
{
    constexpr size_t kMax = 50;
    // Once 50 falls wait, further ones are dropped.
    if (deadSols.size() < kMax)
        deadSols.push_back(battleChar);
}

void cltBattleManagerClient::ProcessDeadSols()
{
    // Falls wait until no action is left, so they are not shown ahead of the blows still queued.
    if (!actions.IsEmpty())
        return;
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    // The list is emptied before the loop, so a fall added while these are handled waits for the
    // next call instead of disturbing the iteration.
    for (const FigureId index : std::exchange(deadSols, {}))
    {
        if (!figures.IsActive(index))
            continue;
        const cltBattleChar& figure = *figures.GetBattleChar(index); // who was raised meanwhile lives
        OnSolKilled(figure.GetOwner(), figure.GetKind(), observer);
    }
}

void cltBattleManagerClient::QueueCloseUp(FigureId battleChar)
{
    constexpr size_t kMax = 10;
    if (closeUps.size() < kMax)
        closeUps.push_back(battleChar);
}

// Serves at most one close-up a call, from the front of the queue. An entry whose figure is no
// longer active is removed without camera or sound.
void cltBattleManagerClient::ServeCloseUps()
{
    constexpr int32_t kWork = 6, kTime = 3000;
    constexpr int16_t kFalls = 1; // heard also by who does without the camera
    if (closeUps.empty())
        return;
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    if (figures.IsActive(closeUps.front()))
    {
        // StartWorkOn is asked only if the player wants camera effects. A result of 0 leaves the
        // entry in front for the next call; otherwise the sound follows and the entry goes.
        if (GetClientConfig().cameraEffect &&
            pclClient->GetCameraControl().StartWorkOn(
                figures.GetBattleChar(closeUps.front())->GetHandle(), kWork, kTime, kTime) == 0)
            return; // another one runs: later
        pclClient->QueueEffectSound(kFalls);
    }
    closeUps.erase(closeUps.begin());
}
