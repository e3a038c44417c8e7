// What becomes of the fighters, shown when its cause is seen.
#include "base/NProfiler.h"
#include "client/battle/BattleGauge.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "engine/world/NModelBirthAndDeath.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battlefield/BFCellEffects.h"
#include "game/battlefield/BFMapMagic.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnitClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/cltEffectManager.h"
#include "present/TBalloonManager.h"
#include "present/cltAbilityManager.h"
#include "present/cltDamageManager.h"

static uint32_t Now() { return pclLogic->GetClock(); }

// Of some the first number is no fighter's, or that of who did it.
static bool ConcernsFighter(const BFCharInfo& info)
{
    // In these kinds charId holds something else: the owner of an experience gain, the one who
    // struck an object, the index of a ground effect. PlaySideHitResults asks here first, since
    // such a number could equal the index of an unrelated fighter and be sorted to his side.
    constexpr int16_t kOthers[] = { kBFExperience, kBFObjectHit, kBFAreaDeath, kBFObjectChange, kBFCellEffects };
    return !std::ranges::count(kOthers, info.kind);
}

// As with the life of fighters: what has been lost on the way is added.
void cltBFCharManagerClient::CorrectObject(const BFCharInfo& info) const
{
    constexpr int32_t kRepair = 11;
    cltBFOBJUnit* const object = room->GetObject(info.second, info.third);
    if (!object)
        return;
    // The change in values[0] gets its sign from values[3], and values[1] is the life that the
    // object has once it is done. The estimate starts from the life shown now, counts this record,
    // and then the queued ones for the same object, which second and third name together.
    int32_t life = object->GetHp() + (info.values[3] ? info.values[0] : -info.values[0]);
    infos.ForEach(
        [&](const BFCharInfo& other)
        {
            if (other.kind == kBFObjectChange && other.second == info.second && other.third == info.third)
                life += other.values[3] == kRepair ? other.values[0] : -other.values[0];
        });
    // Only the gap is set at once; the queued changes still follow. With 100 shown, a queued loss
    // of 30 and a new loss of 20 that should end at 40, the estimate is 50, so the life drops to
    // 90 now and reaches 40 after both losses. The estimate stops at 0, so a blow larger than the
    // life left causes no correction.
    if (const int32_t difference = info.values[1] - std::max(life, 0))
        object->SetHp(object->GetHp() + difference);
}

// Queues a record until its cause is seen, and first squares the shown life with what the server
// says. The corrections have to run before Push: they count the new record by hand, and would
// count it twice if it already stood in the queue.
bool cltBFCharManagerClient::PushCharInfo(BFCharInfo info)
{
    // What Take returns is not used, so these overdue records are dropped without being applied.
    // This comes before the sum below, which would otherwise count them as still to come; as it
    // is, their loss becomes part of the difference.
    if (info.kind == kBFLife) // it says what has become of them
        infos.Take(
            [](const BFCharInfo& old) {
                return (old.kind == kBFLife || old.kind == kBFHit) && Now() - old.queued >= BFCharInfoQueue::kPatience;
            });
    // After all that waits, the life will be what the server says: what is missing comes at once.
    if (cltBFCharCommon* const character = info.kind == kBFLife ? GetChar(info.charId) : nullptr)
    {
        // The changes are signed here, so they are simply added. With life 100, a queued -30 and a
        // new -20 whose values[1] is 40, the sum is 50 and the difference -10: he shows 90 now,
        // and 40 once both records have been applied.
        int32_t life = character->GetLife() + info.values[0];
        infos.ForEach(
            [&](const BFCharInfo& other)
            {
                if (other.kind == kBFLife && other.charId == info.charId)
                    life += other.values[0];
            });
        if (const int32_t difference = info.values[1] - std::max(life, 0))
            character->SetLife(character->GetLife() + difference);
    }
    if (info.kind == kBFObjectChange)
        CorrectObject(info);
    return infos.Push(info, Now());
}

// Applies what has no blow to wait for: records without a key, those whose key was remembered
// because its blow has already been played, and those that have waited for kPatience. The last
// case keeps a record from being stuck when its animation is not played.
void cltBFCharManagerClient::ApplyUnkeyedInfos()
{
    for (const BFCharInfo& info : infos.Take(
             [this](const BFCharInfo& one)
             {
                 const ActionKey key = KeyOf(one);
                 return key.IsNone() || infos.IsRemembered(key) || Now() - one.queued >= BFCharInfoQueue::kPatience;
             }))
        ApplyCharInfo(info);
}

// Applies what is left of a whole action: only the number of the key is compared, so the records
// of its single hits come too. Remembering the key afterwards lets ApplyUnkeyedInfos apply
// latecomers at once instead of holding them for kPatience.
void cltBFCharManagerClient::ApplyInfosOf(ActionKey key)
{
    if (key.IsNone())
        return;
    for (const BFCharInfo& info : infos.Take([&](const BFCharInfo& one) { return one.key.number == key.number; }))
        ApplyCharInfo(info);
    infos.Remember(key);
}

// Applies one side's share of an action, whichever hit a record belongs to. The key is not
// remembered here, because the records of the other side and those that concern no fighter stay
// queued for a later call.
void cltBFCharManagerClient::PlaySideHitResults(ActionKey key, int32_t team)
{
    if (key.IsNone())
        return;
    const auto isOfSide = [&](const BFCharInfo& one)
    {
        const cltBFCharClient* const character = ConcernsFighter(one) ? GetFighter(one.charId) : nullptr;
        return one.key.number == key.number && character && character->GetTeam() == team;
    };
    for (const BFCharInfo& info : infos.Take(isOfSide))
        ApplyCharInfo(info);
}

// Empties the queue in one go, whatever the keys and waiting times. No key is remembered, so a
// record that arrives later for one of these actions waits as usual.
void cltBFCharManagerClient::ApplyAllInfos()
{
    for (const BFCharInfo& info : infos.Take([](const BFCharInfo&) { return true; }))
        ApplyCharInfo(info);
}

// A blow that somebody still has to strike; nobody waits for one of whom he cannot see.
bool cltBFCharManagerClient::HasPendingHit(int32_t index) const
{
    bool found = false;
    infos.ForEach(
        [&](const BFCharInfo& info)
        {
            // In a hit record charId is the one who is struck and second the one who strikes. The
            // hit counts as pending only while the attacker can be found and is at the order with
            // this number.
            const cltBFCharClient* const attacker =
                info.kind == kBFHit && info.charId == index ? GetFighter(info.second) : nullptr;
            found = found || (attacker && attacker->IsAtOrder(info.key.number));
        });
    return found;
}

// A number of 0 stands for no order and gives false, even if records without a number are waiting.
bool cltBFCharManagerClient::HasQueuedOrderUnique(int32_t number) const
{
    bool found = false;
    infos.ForEach([&](const BFCharInfo& info) { found = found || (number && info.key.number == number); });
    return found;
}

// Discards what waits for this fighter without applying it. Two things survive: changes of life,
// on which the estimate in PushCharInfo relies, and the rebirth, which is the kBFRevivalOrFire
// record whose third is 2.
void cltBFCharManagerClient::RemoveCharInfoOf(int32_t index)
{
    infos.Take([index](const BFCharInfo& one)
        { return one.charId == index && one.kind != kBFLife && !(one.kind == kBFRevivalOrFire && one.third == 2); });
}

// One blow's damage becomes that of several, each with its number.
void cltBFCharManagerClient::SplitMultiHitInfo(ActionKey key, int32_t hits, int32_t first)
{
    // Take has already removed the records, and the loop runs over its result, so pushing the
    // parts inside it does not disturb the walk. Each record is a copy because its damage and key
    // are changed.
    for (BFCharInfo info : infos.Take([&](const BFCharInfo& one)
             { return (one.kind == kBFHit || one.kind == kBFObjectHit) && KeyOf(one) == key; }))
    {
        // The division drops the remainder: 100 over 3 hits gives three numbers of 33. That
        // touches only what is displayed, because hits show numbers and the life itself changes
        // through other records. The max guards against a division by zero; with hits at 0 the
        // loop pushes nothing back.
        info.values[0] /= std::max(hits, 1);
        for (int32_t hit = 0; hit < hits; hit++)
        {
            // With first 1 and 3 hits the parts get 1, 2 and 3, so that PlayHitResults, which
            // compares the full key, releases one part for each blow.
            info.key.b = int16_t(first + hit);
            infos.Push(info, Now());
        }
    }
}

// Called for a single blow: the struck fighters play their reaction and the records with exactly
// this key are applied. Without a key there is nothing to look up, so the target just flinches.
// The key is remembered at the end, so that records of the same blow which come late need not
// wait.
void cltBFCharManagerClient::PlayHitResults(ActionKey key, int32_t target)
{
    const auto react = [this](int32_t index, OrderKind kind)
    {
        cltOrderData order;
        order.Set(kind, 0);
        // The dead get no reaction, which would otherwise be played over their fall.
        if (const cltBFCharCommon* const character = GetChar(index); character && !character->IsDead())
            PushOrderTo(index, order);
    };
    if (key.IsNone())
        return react(target, OrderKind::BeHit);
    const std::vector<BFCharInfo> due = infos.Take([&](const BFCharInfo& one) { return KeyOf(one) == key; });
    for (const BFCharInfo& info : due)
    {
        // Damage of 120 makes him flinch, 0 makes him evade, and a negative value is healing and
        // moves nobody. The reaction is ordered before the record is applied, and so before a
        // death that follows it in the same batch.
        if (info.kind == kBFHit && info.values[0] >= 0)
            react(info.charId, info.values[0] ? OrderKind::BeHit : OrderKind::Evade);
        ApplyCharInfo(info);
    }
    infos.Remember(key);
}

// --- One record ------------------------------------------------------------------------------------------------------

void cltBFCharManagerClient::ShowHit(const BFCharInfo& info, cltBFCharClient& character)
{
    constexpr float kSeconds = 1.5f;
    const int32_t damage = info.values[0];
    const auto flags = info.Get<int16_t>(28), effect = info.Get<int16_t>(30);
    const bool critical = flags & kBFCriticalHit, immune = flags & kBFImmuneHit;
    // The fourth argument has two sources: for healing, which is negative damage, it is the heal
    // label flag, otherwise whether he was immune.
    pclClient->GetDamageManager().AddDamage(
        damage, character.GetHandle(), critical, damage < 0 ? flags & kBFHealLabel : immune, kSeconds, 0, false);
    if (damage < 0)
    {
        character.PlayEffect(u"EFT_MAGIC_HEAL_HIT");
        character.PlayEffect(u"EFT_MAGIC_HEAL_CENTER");
        return;
    }
    if (immune)
        return character.PlayEffect(u"EFT_BATTLE_IMMUNE");
    // A positive effect is played as it is, 0 asks for the usual one, and a negative one leaves
    // only the number, without effect or sound. For 0 with damage 50 the fighter's kind may have a
    // hit effect of its own, looked up at 0 for a normal and 1 for a critical blow; failing that,
    // the common effect is played.
    if (effect > 0)
        character.PlayEffect(effect);
    else if (effect == 0 && damage == 0)
        character.PlayEffect(u"EFT_BATTLE_EVADE");
    else if (effect == 0)
    {
        const int32_t own = character.GetKindInfo()->GetHitEffects()[critical];
        own > 0 ? character.PlayEffect(own)
                : character.PlayEffect(critical ? u"EFT_BF_HITCRITICAL" : u"EFT_BF_HITNORMAL");
    }
    if (damage > 0 && effect >= 0 && !critical)
        character.PlayKindSound(kindvoice::kIsHit);
}

void cltBFCharManagerClient::OnFallen(const cltBFCharClient& character)
{
    GetClientRoom()->ShowCharOnMainMap(character);
    GetClientRoom()->OnGone(character);
    // The selection must not stay on the fallen one. It moves to the next of the team, and is
    // cleared only if there is none.
    if (GetSelectedChar() == &character && !SelectNextTeamChar())
        Deselect();
    refresh = true;
}

void cltBFCharManagerClient::RefreshSkills(const cltBFCharCommon& character) const
{
    if (auto* const menu =
            GetSelectedChar() == &character ? pclClient->GetDialog<CFBattleFieldCommandMenuDlg>() : nullptr)
        menu->Refresh();
}

void cltBFCharManagerClient::EndOrGiveTurn(const BFCharInfo& info, cltBFCharClient& character)
{
    const auto end = [](cltBFCharClient& one)
    {
        one.SetTurnState(kBFTurnOver);
        one.ShowCellMark(cltBFCharClient::kDoneMark);
    };
    // Three cases follow: the record ends this fighter's turn, the room lets nobody act any more,
    // or he is given his turn. The record's own word goes first, so in the first case the others
    // keep their state.
    const bool endsHis = info.Get<int16_t>(24) != 0, ends = endsHis || !room->MayAct();
    if (endsHis)
    {
        // Asked before end() sets the state, so a repeated record does not play the effect a
        // second time.
        if (character.IsOwn() && character.GetTurnState() != kBFTurnOver)
            character.PlayEffect(u"EFT_BF_CHARTURNOFF");
        end(character);
    }
    else if (ends) // nobody may act now
    {
        ForEach([&](cltBFCharCommon& one) { end(static_cast<cltBFCharClient&>(one)); });
        grid.HideAll();
    }
    else
    {
        character.SetTurnState(kBFReady);
        character.ShowCellMark(cltBFCharClient::kActiveMark);
    }
    if (!character.IsOwn())
        return;
    refresh = true;
    if (GetSelectedChar() == &character)
    {
        character.SetSelected(true);
        // Whoever has just got his turn gets a fresh menu. When turns end the selection moves on,
        // and the menu opens for him only if there is nobody to move on to.
        if (!ends || !SelectNextTeamChar()) // what he can do now has changed
            GetClientRoom()->OpenCommandMenuForChar(character);
    }
}

// What he uses, and how far he is with it.
static void ShowItemUse(const BFCharInfo& info, cltBFCharClient& character)
{
    cltSolStatus& status = character.GetStatus();
    // Has to be worked out before itemUse is overwritten, since it compares the old state with the
    // new one. The mark is then touched when a use begins or ends, but not at each step in
    // between.
    const bool goesOn = uint16_t(status.itemUse) > 0 && info.Get<int16_t>(24) > 0;
    // Packed as a 16-bit number with one byte in bits 16 to 23 and another in bits 24 to 31: 5, 2
    // and 1 become 0x01020005.
    status.itemUse = uint32_t(info.Get<uint16_t>(24)) | uint32_t(info.Get<uint8_t>(26)) << 16 |
                     uint32_t(info.Get<uint8_t>(27)) << 24;
    status.fails = info.Get<uint8_t>(28);
    if (!goesOn)
        character.MarkItemUse(info.Get<int16_t>(24) > 0);
    pclClient->GetBalloons().ShowItemUseDialog(character.GetCharId(), character.GetSquadSlot(), true);
}

void cltBFCharManagerClient::ShowObjectHit(const BFCharInfo& info)
{
    constexpr float kHigh = 3, kSeconds = 1.5f, kLarge = 1.5f;
    auto* const object = static_cast<cltBFOBJUnitClient*>(room->GetObject(info.second, info.third));
    if (!object)
        return;
    const NiPoint3 place = object->GetCentre();
    const cltBFCharClient* const actor = GetFighter(info.charId);
    // The spark and the object's own effect appear at the one who struck, and at the object's
    // centre if he cannot be found. The tower's effect and the number stay with the object.
    const NiPoint3 hit = actor ? actor->GetWorldPosition() : place;
    cltEffectManager& effects = pclLogic->GetEffectManager();
    const NiPoint3 above = hit + NiPoint3{ 0, 0, 1 };
    if (NModelBirthAndDeath* const spark =
            effects.CreateEffect(kBattlefieldWorld, above, GetEffectIndex(u"EFT_HITCRITICAL")))
        spark->SetScale(spark->GetScale() * kLarge);
    if (object->GetInfo()->effect > 0)
        effects.CreateEffect(kBattlefieldWorld, above, object->GetInfo()->effect);
    if (object->HasFlag(bf::MagicTower))
        effects.CreateEffect(kBattlefieldWorld, place, GetEffectIndex(u"EFT_MAGICTOWER_HIT"));
    object->Shake();
    pclClient->GetDamageManager().AddNumberAt(info.values[0], place.x, place.y, place.z + kHigh, 0, 0, kSeconds);
}

void cltBFCharManagerClient::ChangeCellEffects(const BFCharInfo& info)
{
    // The record names the last column and row inclusively, while the loops below stop before the
    // right and bottom edge, hence the + 1: columns 2 to 4 become 2 and 5, and x runs over 2, 3
    // and 4.
    const Rect area{ info.Get<int16_t>(24), info.Get<int16_t>(26), info.Get<int16_t>(28) + 1,
        info.Get<int16_t>(30) + 1 };
    const bool begins = info.second != 0;
    // In this record charId is the index of the effect and second tells whether it begins or ends.
    // Ending removes only entries with the same effect inside the area, so other effects on these
    // cells remain.
    if (!begins)
        std::erase_if(cellEffects,
            [&](const CellEffect& effect) { return effect.effect == info.charId && area.Contains(effect.cell); });
    // The area is cut to the map, so one that reaches over the edge fills only cells that exist. A
    // cell for which no model could be made gets no entry.
    for (int32_t y = std::max(area.top, 0); begins && y < std::min(area.bottom, GetCellMap()->GetHeight()); y++)
        for (int32_t x = std::max(area.left, 0); x < std::min(area.right, GetCellMap()->GetWidth()); x++)
            if (GroundEffect model = StandOnCell({ x, y }, info.charId))
                cellEffects.push_back({ { x, y }, info.charId, std::move(model) });
}

// An ability number over him; signed values have a look of their own.
static void ShowNumber(const cltBFCharClient& character, int32_t kind, int64_t value)
{
    pclClient->GetAbilityManager().AddAbility(kind, value, character.GetHandle(), character.GetCharId(), 3);
}

// The skill has fired: the gauge begins anew.
bool cltBFCharManagerClient::ApplyCharInfo(const BFCharInfo& info)
{
    constexpr int32_t kExperienceNumber = 13, kManaNumber = 15, kCounterNumber = 16, kFellText = 1535;
    // These kinds are handled before the search for a fighter, because their charId need not name
    // one and the search would turn them away. The result is false when the one concerned cannot
    // be found or the slot is out of range.
    switch (info.kind)
    {
        case kBFObjectHit: ShowObjectHit(info); return true;
        case kBFAreaDeath:
            KillCharsInArea({ info.values[0], info.values[1] }, { info.values[2], info.values[3] });
            return true;
        case kBFObjectChange: GetClientRoom()->ApplyObjectChange(info); return true;
        case kBFCellEffects: ChangeCellEffects(info); return true;
        default: break;
    }
    if (info.kind == kBFExperience)
    {
        // Two 32-bit halves make one 64-bit gain. The casts to unsigned keep a low half with its
        // top bit set from spilling into the high one: 1 and -1 give 0x1FFFFFFFF, which is
        // 8589934591.
        const int64_t gain = int64_t(uint64_t(uint32_t(info.values[3])) << 32 | uint32_t(info.values[2]));
        const int32_t slot = info.Get<int32_t>(40);
        if (slot < 0 || slot >= kTeam)
            return false;
        // Here charId is the unique number of an owner, and slot picks one of his team. The
        // experience is booked only for the player's own soldier; the number appears over any
        // fighter found for that owner and slot.
        if (pclClient->IsClientCharUnique({ info.charId }))
        {
            cltSolInfo* const sol = FindOwnPerson() ? FindOwnPerson()->GetSol(slot) : nullptr;
            if (!sol || !sol->IsUsed())
                return false;
            sol->AddExp(gain);
        }
        if (const auto* const fighter = static_cast<cltBFCharClient*>(FindCharByOwner(info.charId, slot));
            fighter && gain)
            ShowNumber(*fighter, kExperienceNumber, gain);
        return true;
    }

    cltBFCharClient* const character = GetFighter(info.charId);
    if (!character)
        return false;
    const int32_t value = info.values[0];
    switch (info.kind)
    {
        case kBFLife:
            // Late changes of life do not touch one who is marked dead, unless values[3] is set.
            if (!character->IsMarkedDead() || info.values[3])
                character->SetLife(character->GetLife() + value);
            break;
        case kBFMana:
            character->SetMana(character->GetMana() + value);
            ShowNumber(*character, kManaNumber, value);
            break;
        case kBFHit: ShowHit(info, *character); break;
        case kBFTurnAction: EndOrGiveTurn(info, *character); break;
        case kBFStatusAdded:
        case kBFStatusRemoved:
        {
            const auto mask = info.Get<StatusFlags>(24);
            StatusFlags& flags = character->GetStatus().flags;
            info.kind == kBFStatusAdded ? void(flags |= mask) : flags.Remove(mask);
            // Computed after the flags have changed, since the parameters follow from them.
            character->RecalcParameters();
            if (info.kind == kBFStatusAdded)
                character->OnStatesAdded(mask);
            if (info.kind == kBFStatusRemoved && mask.Has(STATUS_PROTECT))
                character->SetGuarding(false);
            break;
        }
        case kBFEffects:
            for (const size_t place : { 28, 30, 32 })
                if (const auto effect = info.Get<int16_t>(place); effect > 0)
                    character->PlayEffect(effect);
            break;
        case kBFStatusCounter:
            ShowItemUse(info, *character);
            if (GetSelectedChar() == character)
                SelectNextTeamChar();
            break;
        case kBFCounter:
            character->GetStatus().count = uint8_t(value);
            // Without a key the counter is only set; the number is shown when the change belongs
            // to an action.
            if (!KeyOf(info).IsNone())
                ShowNumber(*character, kCounterNumber, value);
            break;
        case kBFLifeLoss:
            if (value)
                ShowNumber(*character, 2, -value);
            break;
        case kBFDeath:
            character->SetLife(0);
            // From here on, changes of life without values[3] are ignored for him. OnFallen comes
            // last, so that the choice of the next fighter already finds him dead.
            character->MarkDead(true);
            character->ProcessDead(info.second, info.third);
            character->ShowCellMark(cltBFCharClient::kNoMark);
            if (character->IsMyTeam() && character->IsUserControlled() && room->GetMode() != 1)
                AddNews(NotifyText(kFellText).With(u"name", character->GetName()));
            OnFallen(*character);
            break;
        case kBFRevival:
            character->ProcessRebirth({ info.Get<int16_t>(24), info.Get<int16_t>(26), info.Get<int16_t>(28) });
            break;
        case kBFRevivalOrFire:
            // One kind carries two things: third 0 is a shot to be shown by the room, 2 brings him
            // back on the given cell in the layer he is in already. Other values do nothing.
            if (info.third == 0)
                GetClientRoom()->OnFire({ uint8_t(info.values[2]), 0, info.Get<int16_t>(24), info.Get<int16_t>(28) });
            else if (info.third == 2)
                character->ProcessRebirth(
                    { info.Get<int16_t>(24), info.Get<int16_t>(28), character->GetPosition().layer });
            break;
        case kBFDamage:
            pclClient->GetDamageManager().AddDamage(value, character->GetHandle(), false, false, 1.5f, 0, false);
            // A loss is positive here and is subtracted, unlike kBFLife, whose values carry their
            // sign.
            character->SetLife(character->GetLife() - value);
            break;
        case kBFSkillNotice:
        {
            constexpr int32_t kOwnCaster = 855, kOther = 856;
            const auto* const other = GetFighter(info.second);
            const auto name = [](int32_t magic)
            {
                const SkillRecord* const skill = FindSkillRecord(FindSkillOfMagic(magic));
                return skill ? skill->name : u"";
            };
            const bool own = character->IsOwn();
            // Only the player's own fighters are worth a line: one of the two has to be his, and
            // the text names the other one.
            if (!other || (!own && !other->IsOwn()))
                break;
            const std::u16string text = Format(std::u16string_view(GetText_Notify(own ? kOwnCaster : kOther)),
                own ? other->GetName() : character->GetName(), name(info.values[1]), name(value), name(info.values[2]));
            ShowLine(text);
            AddNews(text);
            break;
        }
        case kBFLifeLossNumber: ShowNumber(*character, 20, -value); break;
        case kBFMarkerNumber: ShowNumber(*character, 22, value); break;
        case kBFMemberByte:
            character->GetStatus().stunCounts[0] = uint8_t(value);
            character->GetStatus().stunCounts[1] = uint8_t(info.values[1]);
            ShowNumber(*character, 21, value);
            break;
        case kBFMagicShown: character->ShowMagic(info.Get<int16_t>(26), info.Get<int16_t>(24)); break;
        case kBFPointNumber: ShowNumber(*character, 23, value); break;
        case kBFSignedNumber: ShowNumber(*character, value < 0 ? 24 : 22, std::abs(value)); break;
        case kBFMapMagic: GetClientRoom()->GetMapMagic().ApplyPending(info.charId); break;
        case kBFGaugePoints:
            if (character->IsOwn())
                FillBattleGauge(value);
            break;
        case kBFGaugeSkillUsed:
            if (character->IsOwn())
                EmptyBattleGauge(value);
            break;
        case kBFReaction: character->PlayEffect(u"EFT_MAGIC_REACTION"); break;
        case kBFParameter: // he has come back weak, until he gathers himself
            character->GetSol()->GetRecord().battlefieldGhost = uint8_t(value);
            character->RecalcParameters();
            character->PlayEffect(u"EFT_BF_INJURY", value != 0);
            break;
        case kBFTransform:
        {
            struct Request
            {
                int32_t room, character;
                uint8_t team, unused[3];
                int32_t value;
            };
            // Nothing changes locally; this only asks the server for the transformation.
            pclClient->SendMsg(cltMsg(kRequestBFTransform,
                Request{ room->GetRoomId(), info.charId, uint8_t(character->GetTeam()), {}, value }));
            break;
        }
        default: break;
    }
    // These kinds can change which skills he may use, so the open menu is refreshed once the new
    // values are in place.
    constexpr int16_t kForSkills[] = { kBFMana, kBFCounter, kBFStatusAdded, kBFStatusRemoved };
    if (std::ranges::count(kForSkills, info.kind))
        RefreshSkills(*character);
    return true;
}
