// One change of a squad member, as the server reports it: life, mana, states, level … The model takes it, and the
// figure in the battle shows it.
#include "client/battle/BattleGauge.h"
#include "core/WindowIds.h"
#include "dialogs/dungeon/CFWorldBossHP.h"
#include "dialogs/mercenary/CFHappyLevelupDlg.h"
#include "engine/world/WorldEngine.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/battle/BattleActions.h"
#include "game/battle/CMagicAttribute.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBuffPeriodTable.h"
#include "game/char/KnownKind.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltLetterUnit.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/AttackWords.h"
#include "game/common/CommonTexts.h"
#include "game/world/cltEffectManager.h"
#include "present/TBalloonManager.h"
#include "present/cltAbilityManager.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltDamageManager.h"
#include "present/cltItemHelpManager.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <utility>

namespace
{
    // What a handler gets: the message, the model objects it concerns and the first payload
    // numbers. It holds references, so it is valid just during the ApplyCharInfo call that builds
    // it.
    struct SolChange
    {
        template <class T>
        T Get(size_t offset) const
        {
            // Copied bytewise, since the payload need not be aligned for T. offset counts bytes,
            // and offset plus the size of T must stay inside the payload.
            T value;
            std::memcpy(&value, info.payload + offset, sizeof value);
            return value;
        }

        const cltBattleActionInfo& info;
        cltCharClient& character;
        cltPersonInfoChild& person;
        cltSolInfo& sol;
        FigureId figure; // in the battle
        // The first three 32-bit numbers of the payload. Handlers with another layout read the
        // same bytes through Get.
        int32_t value, second, third;
        // True when the fourth number is exactly 1.
        bool shown;
    };

    // Null when the member has no figure; then the model changes and nothing is shown on him.
    cltBattleChar* FigureOf(const SolChange& change)
    {
        return change.figure ? pclClient->GetBattleChars().GetBattleChar(change.figure) : nullptr;
    }

    void PlayEffect(const SolChange& change, const char16_t* effect)
    {
        if (cltBattleChar* const figure = FigureOf(change))
            figure->PlayEffect(effect);
    }

    void ShowNumber(const SolChange& change, int32_t style, int64_t number)
    {
        if (change.figure)
            pclClient->GetAbilityManager().AddAbility(
                style, number, FigureOf(change)->GetHandle(), change.figure.value, 0);
    }

    // Positive numbers are damage, so handlers of a life change turn the sign: a change of -30 is
    // shown as 30.
    void ShowDamage(const SolChange& change, int32_t damage, bool critical, bool immune, float seconds)
    {
        if (change.figure)
            pclClient->GetDamageManager().AddDamage(
                damage, FigureOf(change)->GetHandle(), critical, immune, seconds, 0, false);
    }

    void ChangeLife(const SolChange& change)
    {
        constexpr float seconds = 1.5f;
        const int32_t before = change.sol.GetLife();
        const auto* const bossBar = pclClient->GetDialog<CFWorldBossHP>(); // many fight him, and it tells when he falls
        // While the bar says the boss is alive the floor is 1, so a life change cannot bring him
        // down ahead of it.
        const int32_t least = bossBar && bossBar->IsAlive(change.sol.GetKind());
        // The sum is made in 64 bits so it cannot overflow. From 100 a change of -130 gives 0, or
        // 1 with the boss's floor; the number shown is still 130.
        const int32_t life = int32_t(std::clamp<int64_t>(int64_t(before) + change.value, least, INT32_MAX));
        change.sol.SetLife(life);
        if (change.shown)
            ShowDamage(change, -change.value, false, false, seconds);
        // Only the step from above 0 counts, so another hit on one already fallen does not queue
        // him again.
        if (life == 0 && before > 0)
        {
            if (const cltKindInfo* const kind = change.sol.GetKindInfo();
                kind && kind->GetWeaponType() != WeaponType::Whip)
                PlayEffect(change, u"EFT_MAGIC_RECALL_HIT");
            if (change.figure)
            {
                pclClient->GetBattleManager().AddDeadSol(change.figure);
                pclClient->GetBattleManager().QueueCloseUp(change.figure);
            }
            // Told even without a figure, unlike the two calls above.
            pclClient->GetCharManager().OnSolDeath(change.character.GetSlot(), change.info.sol);
        }
    }

    void ChangeMana(const SolChange& change)
    {
        constexpr int32_t style = 15;
        // Losing more than he has ends at 0, yet the number shown is the full change.
        change.sol.SetMana(int32_t(std::clamp<int64_t>(int64_t(change.sol.GetMana()) + change.value, 0, INT32_MAX)));
        ShowNumber(change, style, change.value);
        if (change.value > 0 && change.figure)
            FigureOf(change)->PlayGiveManaHit();
    }

    // How a blow went. What it costs follows as a change of life.
    void ShowHit(const SolChange& change)
    {
        constexpr float seconds = 1;
        cltBattleChar* const figure = FigureOf(change);
        // The flags lie at byte 4, where second begins; value in front of them is the damage.
        const auto flags = change.Get<int16_t>(4);
        if (!figure)
            return;
        if (flags & kHitImmune)
            ShowItemHelp(kHelpImmune, change.sol.GetKind());
        // 0 means that the blow did nothing: he was immune or evaded, and no number appears.
        if (change.value == 0)
            return figure->PlayEffect(flags & kHitImmune ? u"EFT_BATTLE_IMMUNE" : u"EFT_BATTLE_EVADE");
        ShowDamage(change, change.value, flags & kHitCritical, flags & kHitLabelled, seconds);
        // Below 0 the blow heals, which goes before the critical flag.
        if (change.value < 0)
            figure->PlayHealHit();
        else if (flags & kHitCritical)
            figure->PlayHitCritical();
        else
            figure->PlayHitNormal();
        // For a blow that did something in spite of it; a value of 0 has returned above.
        if (flags & kHitImmune)
            figure->PlayEffect(u"EFT_BATTLE_IMMUNE");
    }

    void SetExperience(const SolChange& change)
    {
        // Bytes 0 to 7 hold the new total, not a difference; bytes 8 to 15 hold what was won,
        // shown unless it is 0.
        change.sol.SetExp(change.Get<int64_t>(0));
        if (const auto won = change.Get<int64_t>(8))
            ShowNumber(change, 0, won);
    }

    // Beginners have some services for nothing. A letter names each that has ended; who is left without any learns
    // where they are sold.
    void EndLevelServices(const SolChange& change)
    {
        constexpr int16_t aboutService = 17;
        const cltBuffPeriodTable& periods = pclClient->GetBuffPeriodTable();
        // second is the number of levels gained. Reaching 11 with 2 gives before 9, so rows whose
        // to is 9 or 10 count as ended and one with 11 does not.
        const int32_t level = change.value, before = level - change.second;
        bool anyEnded = false, anyLeft = false;
        for (int32_t i = 0; i < periods.GetCount(); ++i)
        {
            const BuffPeriodRow& row = *periods.GetRow(i);
            // Counted before the skip below, so rows that did not end now are included.
            anyLeft |= periods.IsInPeriod(row.kind, level);
            if (row.to < before || row.to >= level)
                continue;
            anyEnded = true;
            cltLetterUnit letter;
            letter.SetKind(aboutService);
            letter.PutText(4, pclClient->GetCharManager().GetBuffKinds().GetNameText(row.kind));
            pclClient->AddLetter(&letter);
        }
        if (anyEnded && !anyLeft)
            pclClient->OpenDialog(kEventScrollNoticeWindow);
    }

    void ChangeLevel(const SolChange& change)
    {
        change.sol.SetLevel(int16_t(change.value));
        if (!change.second)
            return;
        if (change.figure && pclClient->GetBattleManager().IsRunning())
            pclClient->GetBattleChars().GetBattleChar(change.figure)->PlayLevelUp();
        else
            change.character.ShowLevelUp(change.info.sol);
        if (change.character.GetSlot() == kOwnSlot && !pclClient->IsInputLocked())
            ShowItemHelp(change.info.sol == 0 ? kHelpHeroLevel : kHelpLevel, change.value);
        // Member 0 is the hero; his level alone opens the dialog and ends the beginners' services.
        if (change.character.GetSlot() == kOwnSlot && change.info.sol == 0)
        {
            if (auto* const dialog = pclClient->GetOrOpenDialog<CFHappyLevelupDlg>())
                dialog->Arm();
            EndLevelServices(change);
        }
    }

    // A byte of 0 means that he may act, as in OnBattleTurnChange; another value marks him as done
    // and moves the selection on for the own squad.
    void SetActed(const SolChange& change)
    {
        change.person.SetSolStatusByte(change.info.sol, uint8_t(change.value));
        if (!change.value)
            return pclClient->GetBattleManager().AllowTurnEndQuestion();
        PlayEffect(change, u"EFT_TURN_RECHARGE");
        if (change.character.GetSlot() != kOwnSlot || change.info.sol >= cltPersonInfo::kSquad)
            return;
        // Whom the player has chosen meanwhile stays chosen.
        cltBattleCharManager& figures = pclClient->GetBattleChars();
        const bool hasChosenOther = figures.GetSelected() != change.figure;
        // If the selection does not move on, the skill list still has to be renewed for the
        // current member.
        if (!figures.SelectNextSquadMember(hasChosenOther))
            pclClient->GetBattleManager().ShowSkillListFor(figures.GetSelected());
    }

    void SetKind(const SolChange& change)
    {
        const int32_t before = change.sol.GetKind();
        change.sol.SetKind(KnownKind(change.value));
        if (!change.figure)
            return;
        cltBattleCharManager& figures = pclClient->GetBattleChars();
        // Asked after SetKind, since the new kind may leave the place empty; then the figure goes.
        if (change.sol.IsUsed())
        {
            if (change.sol.GetKind() != before) // he is seen as what he has become
                pclClient->GetBattleManager().CreateBattleChar(
                    change.character.GetSlot(), change.info.sol, figures.GetBattleChar(change.figure)->GetFormation());
            return;
        }
        // Read before the removal, which could lose the answer.
        const bool wasSelected = figures.GetSelected() == change.figure;
        figures.RemoveBattleChar(change.figure);
        if (wasSelected) // the menu still has his commands
            figures.SelectNextSquadMember(false);
    }

    void SetStatus(const SolChange& change)
    {
        change.person.SetSolStatus(change.info.sol, change.info.mask, true);
        if (change.character.GetSlot() != kOwnSlot)
            return;
        if (change.info.mask.Has(STATUS_SYNCOPE))
            ShowItemHelp(kHelpSwoon, 0);
        else if (change.info.mask.Has(STATUS_MPOISON) || change.info.mask.Has(STATUS_ACIDFOAM))
            ShowItemHelp(kHelpLastingMagic, change.info.mask.Has(STATUS_MPOISON) ? 0 : 1);
    }
    void ClearStatus(const SolChange& change) { change.person.ClearSolStatus(change.info.sol, change.info.mask, true); }
    // Overwrites the whole set of flags, where the two above go through the person with a mask.
    void ReplaceStatus(const SolChange& change)
    {
        if (cltSolStatus* const status = change.person.GetSolStatus(change.info.sol))
            status->flags = change.info.mask;
    }

    // Eight 16-bit numbers for eight members in a row, starting at info.sol: the fourth lies at
    // byte 6. Places without a status are passed over.
    void SetMembersValues(const SolChange& change)
    {
        constexpr int32_t values = 8;
        for (int32_t i = 0; i < values; ++i)
            if (cltSolStatus* const status = change.person.GetSolStatus(change.info.sol + i))
                status->magicGauge = change.Get<int16_t>(size_t(i) * 2);
    }

    void SetPosition(const SolChange& change) { change.sol.SetPositionByte(uint8_t(change.value)); }
    // The gauge belongs to the own player, so the others' changes are ignored; the same holds in
    // EmptyGauge.
    void AddGauge(const SolChange& change)
    {
        if (change.character.GetSlot() == kOwnSlot)
            FillBattleGauge(change.value);
    }
    void EmptyGauge(const SolChange& change)
    {
        if (change.character.GetSlot() == kOwnSlot)
            EmptyBattleGauge(change.value);
    }
    void ShowReturnedDamage(const SolChange& change)
    {
        constexpr float seconds = 1;
        ShowDamage(change, -change.value, false, false, seconds);
    }

    // The style is a template argument so that one body serves several rows of kChanges as a plain
    // function pointer. A value of 0 shows nothing.
    template <int32_t style>
    void ShowAbility(const SolChange& change)
    {
        if (change.value)
            ShowNumber(change, style, change.value);
    }

    // How often he can act, and what keeps him from it.
    void SetCount(const SolChange& change)
    {
        // Stored as a byte, while the number shown is the whole value.
        if (cltSolStatus* const status = change.person.GetSolStatus(change.info.sol))
            status->count = uint8_t(change.value);
        ShowAbility<16>(change);
    }
    void SetStun(const SolChange& change)
    {
        if (cltSolStatus* const status = change.person.GetSolStatus(change.info.sol))
        {
            status->stunCounts[0] = uint8_t(change.value);
            status->stunCounts[1] = uint8_t(change.second);
        }
        ShowAbility<21>(change);
    }

    void ShowGainOrLoss(const SolChange& change)
    {
        constexpr int32_t gain = 22, loss = 24;
        if (change.value)
            ShowNumber(change, change.value < 0 ? loss : gain, std::abs(change.value));
    }

    // One's magic is seen on another.
    void ShowMagicOnOther(const SolChange& change)
    {
        // The payload names the other one: his character at byte 0 and the member at byte 2. It
        // takes a figure on both sides for the effect to play.
        const auto charId = change.Get<ShortCharId>(0);
        const auto member = change.Get<int16_t>(2);
        cltBattleChar* const other =
            charId ? pclClient->GetBattleChars().FindFigure(FindCharSlot(charId), member) : nullptr;
        if (change.figure && other)
            other->PlayEffect(u"EFT_MAGIC_HEAL_HIT");
    }

    // What he uses, and how far he is with it: it is told once.
    void ShowItemUse(const SolChange& change)
    {
        cltSolStatus* const status = change.person.GetSolStatus(change.info.sol);
        if (!status)
            return;
        const auto item = change.Get<uint16_t>(0);
        // The low 16 bits are the item; the high ones can change while it stays the same. exchange
        // stores the new value and hands back the old: 0x10005 followed by 0x20005 is item 5
        // twice, so no second line appears in the chat.
        const uint32_t before = std::exchange(status->itemUse, uint32_t(change.value)) & 0xFFFF;
        status->fails = change.Get<uint8_t>(4);
        if (item && item != before)
            pclClient->AddChatMessage(texts::Help.Get(),
                NotifyText(1852)
                    .With(u"ScrollName", ItemName({ item }), u"CharName", change.person.GetSolName(change.info.sol))
                    .c_str(),
                0);
        pclClient->GetBalloons().ShowItemUseDialog(change.character.GetSlot().value, change.info.sol, false);
    }

    // Somebody's magic has made a blow heavier or lighter.
    void ShowDamageChange(const SolChange& change)
    {
        // Shown as it comes, without a change of sign; the life itself is not touched.
        if (change.value && change.shown)
            ShowDamage(change, change.value, false, false, 1);
    }

    void TellLimit(const SolChange&) { ShowLine(NotifyText(587)); }
    void TellValue(const SolChange& change) { ShowLine(NotifyText(797).WithValues(change.value)); }

    // What a magic looks like on whom it has reached.
    void ShowMagic(const SolChange& change)
    {
        constexpr int16_t onCharacter = 1;
        const auto magic = change.Get<MagicAnimationSet>(0);
        if (!change.figure)
            return;
        // An entry plays if its effect is above 0 and its place is the character; the others are
        // passed over here.
        for (size_t i = 0; i < std::size(magic.effects); ++i)
            if (magic.effects[i] > 0 && magic.places[i] == onCharacter)
                pclClient->GetEffectManager().PlayEffect(FigureOf(change)->GetHandle(), magic.effects[i], true);
    }

    void ShowReaction(const SolChange& change) { PlayEffect(change, u"EFT_MAGIC_REACTION"); }
    void ShowRecallHit(const SolChange& change) { PlayEffect(change, u"EFT_MAGIC_RECALL_HIT"); }
    void RefreshFigure(const SolChange& change)
    {
        if (change.figure)
            pclClient->GetBattleChars().GetBattleChar(change.figure)->RefreshBars();
    }

    // The highest kind that ApplyCharInfo lets through. It must grow together with kChanges, as
    // the search there counts on finding a row for each kind from 1 up to this.
    constexpr int32_t kKinds = 33;
    struct SolChangeRule
    {
        int32_t kind;
        void (*apply)(const SolChange& change);
    };
    // Searched by kind, so the order of rows is free, and kinds may share a handler, as 29 and 31
    // do.
    constexpr SolChangeRule kChanges[] = {
        { kLifeChange, ChangeLife },
        { 2, ChangeMana },
        { 3, ShowAbility<1> },
        { 4, SetPosition },
        { kHit, ShowHit },
        { 6, SetExperience },
        { 7, ChangeLevel },
        { 8, SetActed },
        { 9, SetKind },
        { 10, ReplaceStatus },
        { 11, SetStatus },
        { 12, ClearStatus },
        { 13, ShowMagic },
        { 14, ShowItemUse },
        { 15, ShowDamageChange },
        { 16, TellLimit },
        { 17, TellValue },
        { 18, ShowAbility<2> },
        { 19, SetCount },
        { 20, SetMembersValues },
        { 21, ShowAbility<20> },
        { 22, ShowAbility<22> },
        { 23, SetStun },
        { 24, ShowMagicOnOther },
        { 25, ShowReturnedDamage },
        { 26, ShowAbility<23> },
        { 27, AddGauge },
        { 28, EmptyGauge },
        { 29, ShowGainOrLoss },
        { 30, ShowReaction },
        { 31, ShowGainOrLoss },
        { 32, ShowRecallHit },
        { 33, RefreshFigure },
    };
}

// Finds whom the message is about, from character to person to member, and hands the change to the
// handler of its kind. If one of them is unknown here, the message is dropped.
void cltClient::ApplyCharInfo(const cltBattleActionInfo& info)
{
    const CharSlot slot = info.charId ? FindCharSlot(info.charId) : CharSlot();
    cltCharClient* const character = slot ? GetCharManager().GetChar(slot) : nullptr;
    cltPersonInfoChild* const person = character ? character->GetPersonInfo() : nullptr;
    cltSolInfo* const sol = person ? person->GetSol(info.sol) : nullptr;
    if (!sol)
        return;
    if (info.kind < 1 || info.kind > kKinds)
        return LogOddNews("character change", info.kind);
    int32_t values[4];
    // Sixteen bytes, read as four numbers whatever the kind; for some kinds they mean something
    // else and the handler reads them anew.
    std::memcpy(values, info.payload, sizeof values);
    const FigureId figure = GetBattleChars().FindBattleChar(slot, info.sol);
    const SolChange change{ info, *character, *person, *sol, figure, values[0], values[1], values[2], values[3] == 1 };
    std::ranges::find(kChanges, info.kind, &SolChangeRule::kind)->apply(change);
    // Life, mana, whether he has acted, states, gauges: what a skill may ask for.
    constexpr int32_t ofSkills[] = { kLifeChange, 2, 8, 10, 11, 12, 19, 20, 27 };
    // After the handler, so that the model is up to date when the skills are looked at again.
    if (change.character.GetSlot() == kOwnSlot && std::ranges::count(ofSkills, info.kind))
        GetBattleManager().NoteSkillsChange();
}
