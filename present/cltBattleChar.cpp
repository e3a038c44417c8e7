/*
 * Ties one battle figure to the record it stands for and shows that record's state on a model. The
 * getters go through GetSol, which looks the record up afresh, so they fall back to 0 or null when
 * it is gone. Action drives a frame: it renews the computed values, takes an order, steps it, and
 * then hands place, movement, states and bars to the model. Both Init methods first release the
 * old figure, then set the identity, then call SetUp, which creates the model. Without a record or
 * a model handle, Action reports the figure as gone.
 */
#include "present/cltBattleChar.h"

#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/char3d/N3DCGEChar.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/world/N3DCCharManager.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltSmokeManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Texts.h"
#include "game/event/cltSpecialDropModel.h"
#include "game/item/DefenceGroupItemList.h"
#include "game/league/cltDAVCharInfo.h"
#include "game/league/cltDAVClient.h"
#include "game/world/cltEffectManager.h"
#include "present/CharAnimation.h"
#include "present/ScreenAnimation.h"
#include "present/ScreenSpace.h"
#include "present/cltBattleCharManager.h"
#include "present/cltCharHeadMark.h"
#include "present/cltShapeManager.h"

#include <algorithm>

// The movement a new figure starts with, and the motion for which its clothes are shaped.
static constexpr int32_t kBattleStand = 3;

cltBattleChar::cltBattleChar() : headMark(std::make_unique<cltCharHeadMark>()) {}
// Defined here because the unique_ptr members need the full types to delete them, and the header
// only declares those types.
cltBattleChar::~cltBattleChar() = default;

// --- Whom it stands for ----------------------------------------------------------------------------------------------

cltPersonInfoChild* cltBattleChar::GetPerson() const { return FindPerson(owner); }

// A record of its own always wins over the squad's, so InitForSquadMember has to drop it. The
// result may be null and is not to be kept: the person is searched for again on each call.
cltSolInfo* cltBattleChar::GetSol() const
{
    cltPersonInfoChild* const person = ownRecord ? nullptr : GetPerson();
    // With no person this gives ownRecord: the monster's record, or null for a squad member whose
    // person is not found.
    return person ? person->GetSol(squadSlot) : ownRecord.get();
}

const cltKindInfo* cltBattleChar::GetKindInfo() const { return GetSol() ? GetSol()->GetKindInfo() : nullptr; }
int32_t cltBattleChar::GetLife() const { return GetSol() ? GetSol()->GetLife() : 0; }
int32_t cltBattleChar::GetKind() const { return GetSol() ? GetSol()->GetKind() : 0; }
bool cltBattleChar::TestKindAttr(uint64_t mask) const { return GetKindInfo() && GetKindInfo()->HasAtbFlag(mask); }

const char16_t* cltBattleChar::GetName() const
{
    if (!GetKindInfo())
        return u"NONAME";
    // A kind was found above, so a figure that gets here without a person is one with its own
    // record. It bears its kind's name, a squad member the name the person has for that slot.
    return ownRecord || !GetPerson() ? FindKindName(GetKind()) : GetPerson()->GetSolName(squadSlot);
}

// Null as long as there is no battle world. A handle that is not empty came from these models, but
// the world may have gone since, so callers outside the frame test again.
NCharManager* cltBattleChar::Models() const
{
    NWorldManager* const world = GetWorldManager(kBattleWorld);
    return world ? &world->GetChars() : nullptr;
}

// --- Coming and going ------------------------------------------------------------------------------------------------

void cltBattleChar::InitForSquadMember(CharSlot newOwner, int32_t squad, int32_t newFormation, NiPoint2 start)
{
    // Must come before the new identity is set: the smokes are stopped under a key found through
    // the old owner and slot.
    Release();
    ownRecord.reset();
    owner = newOwner;
    squadSlot = squad;
    SetUp(newFormation, start);
}

void cltBattleChar::InitForMonster(CharSlot newOwner, int32_t kind, NiPoint2 start)
{
    Release();
    // SetUp reads kind, skin and life through GetSol, so the record must exist and have its kind
    // by then.
    ownRecord = std::make_unique<cltSolInfo>();
    ownRecord->SetKind(kind);
    owner = newOwner;
    // No squad place. RefreshBars turns back on a negative slot, and GetSol does not need one
    // while ownRecord is set.
    squadSlot = -1;
    SetUp(0, start);
}

void cltBattleChar::SetUp(int32_t newFormation, NiPoint2 start)
{
    formation = newFormation;
    // With all three equal the figure stands at home and has nowhere to walk to.
    place = home = walkTarget = start;
    formationPlace = GetSol() ? GetSol()->GetPositionByte() : -1;
    stance = 0;
    walking = treasure = busy = false;
    selected = false;
    current.Init();
    queue.clear();
    step = Step::None;
    // 0 means that no movement has reached the model yet. UpdateModel uses this to scale a new
    // model exactly once.
    shownSequence = 0;
    animation = {};
    const cltKindInfo* const kind = GetKindInfo();
    // A skin above 0 lends the model and the movements of another kind. GetKind still gives the
    // figure's own kind, so attributes, sounds and hit effects do not change with it.
    const cltKindInfo* const skin = kind && GetSol()->GetSkin() > 0 ? FindKindInfo(GetSol()->GetSkin()) : nullptr;
    shownKind = skin ? skin : kind;
    NCharManager* const models = Models();
    values.Init();
    values.Set(GetSol());
    // The handle stays empty here, as Release has left it, and the first Action will return true.
    if (!kind || !models)
        return;
    values.Action();
    // This only chooses the movement. The model gets it in UpdateModel, once it is ready.
    Play(kBattleStand);
    handle = models->CreateChar(shownKind->GetModelName(), start.x, start.y, 0, true);
    const int32_t ownKind = GetSol()->GetKind();
    models->SetCharOption(handle, !IsKestroKind(ownKind) && !IsSuperHeroBowKind(ownKind)); // these in full detail
    models->SetCharPositionOnTerrain(handle, start.x, start.y);
    // Needs place and home, set above, and facingSide, which SetUp does not reset. A side set
    // after this turns the figure only when FaceEnemies runs again.
    FaceEnemies();
    models->SetCharYaw(handle, yaw, true);
}

// Can be called again without harm to the luck messages or the model: what is told is emptied, and
// an empty handle is not deleted twice.
void cltBattleChar::Release()
{
    TellLuck(); // the fight has ended before he lay there
    bars.Hide();
    ResetHeadMark();
    pclClient->GetBattleChars().DetachBar(bars.GetNode());
    if (NCharManager* const models = Models(); models && !handle.IsNone())
    {
        // This was collected from the model about to be deleted, so it goes first, and
        // ApplyAppearance will make a new one for the next model.
        appearance.reset();
        models->DeleteChar(handle);
    }
    // Wishing for no smoke stops those still running. They stand at his home under a key of their
    // own and are not part of the model.
    ShowSmokes({});
    handle = {};
    // These were played on the deleted model, so they are just forgotten. Left in the list, they
    // would not be started on the next one.
    shownEffects.clear();
}

// The row is chosen by the kind of the figure's owner, the outfit in it by the figure's own attack
// class. Weapons, head and hair stay as they were.
static void DressDefender(int32_t ownerKind, AttackClass attackClass, cltCharAppearance& look)
{
    // Built at the first call and then shared by all defenders.
    static const DefenceGroupItemList items;
    const DefenceOutfit& outfit = items.GetForKind(ownerKind)[size_t(attackClass)];
    look.helmet = int16_t(outfit.helmet);
    look.armour = int16_t(outfit.armour);
    look.trousers = int16_t(outfit.trousers);
    look.gloves = int16_t(outfit.gloves);
    look.boots = int16_t(outfit.boots);
}

// In the league's own battles all of one kind are alike.
static void DressForLeague(int32_t kind, bool isHero, cltCharAppearance& look)
{
    const cltDAVCharInfo::Equipment* const worn = pclClient->GetDAVChars().GetEquipment(kind);
    // A kind without league equipment keeps the look it came with.
    if (!worn)
        return;
    // Wipes the person's own look, so that nothing of it shows through. Heroes get a default
    // figure back below; others keep the cleared values.
    look = {};
    if (isHero)
    {
        const auto figure = cltDAVCharInfo::GetDefaultLook(kind);
        look.head = figure[0];
        look.hair = figure[1];
        look.hairMap = figure[2];
        look.skin = figure[3];
        look.size = figure[4];
    }
    // The order must match that of the equipment's items: the first is the weapon, the third the
    // helmet, the seventh the boots.
    int16_t* const places[] = { &look.weapon, &look.secondWeapon, &look.helmet, &look.armour, &look.trousers,
        &look.gloves, &look.boots };
    for (size_t i = 0; i < std::size(places); i++)
        *places[i] = int16_t(worn->items[i]);
    look.grades[0] = worn->marks[0];
    look.grades[1] = worn->marks[1];
}

// People wear what they wear on the road; a beast is as its model is.
void cltBattleChar::ApplyAppearance()
{
    // The look is built in layers, and a later one overwrites an earlier: the known look, the
    // defender's outfit, the league's equipment, the team's costume. Changing their order changes
    // who wins.
    cltShapeManager& shapes = pclClient->GetShapeManager();
    const cltCharClient* const character = FindCharacter(owner);
    const bool defends = IsDefenceKind(GetKind());
    if (!character || handle.IsNone() || (!defends && !TestKindAttr(uint64_t(KindFlag::HERO | KindFlag::SOL))))
        return;
    cltCharAppearance look;
    // The player's own people are looked up by squad slot in his character, those of others by
    // formation and slot in the battle manager.
    const bool isKnown = owner == kOwnSlot ? character->GetSolAppearance(look, squadSlot)
                                           : pclClient->GetBattleManager().GetMemberLook(formation, squadSlot, look);
    if (!isKnown && squadSlot == 0) // he wears what he wears on the road, a mercenary what his kind does
        look = const_cast<cltCharClient*>(character)->GetAppearance();
    const cltKindInfoSet& kinds = pclLogic->GetKindInfoSet();
    if (owner == kOwnSlot && GetKind() == kinds.FindKindIndexByCode("KVRWHIP2")) // his model has its own
        look.weapon = look.secondWeapon = 0;
    if (defends && GetKindInfo())
        DressDefender(character->GetKind(), GetKindInfo()->GetAttackClass(), look);
    if (IsInDAVBattle())
        DressForLeague(GetKind(), TestKindAttr(uint64_t(KindFlag::HERO)), look);
    if (character->GetStatus().Test(cltCharStatus::Battleground) && TestKindAttr(uint64_t(KindFlag::HERO)))
        character->ApplySkinLook(look); // as on the road, his team's costume
    // Made once for each model and kept for later calls; Release drops it together with the model.
    if (!appearance)
    {
        appearance.reset(CreateAppearanceInfo());
        shapes.DeclareSlots(appearance.get(), GetKind(), handle);
        Models()->CollectAppearanceInfo(handle, appearance.get());
    }
    // 0 means that nothing was chosen, and then everything is shown. With a choice, the weapons
    // are added to it, so they cannot be hidden in battle.
    const uint32_t chosen = character->GetPersonInfo() ? character->GetPersonInfo()->GetShowFlags() : 0;
    ShapeRequest request{ .character = handle,
        .info = appearance.get(),
        .appearance = &look,
        .kind = GetKind(),
        .motion = kBattleStand,
        .visibility = chosen ? chosen | kShowWeapons : kShowAll,
        .weaponInHand = 1 };
    ShapeEffectCache effects;
    shapes.ApplyShape(request, nullptr, true);
    shapes.ApplyAppearance(Models(), request, effects);
}

// --- One frame -------------------------------------------------------------------------------------------------------

bool cltBattleChar::Action()
{
    if (handle.IsNone() || !GetSol())
        return true;
    // The two kinds are left out because life stays below 1 while he falls and lies; otherwise he
    // would begin to die anew in each frame.
    if (GetLife() < 1 && current.kind != OrderKind::Die && current.kind != OrderKind::Dead)
        Die();
    constexpr uint32_t pause = 500; // levels, kinds and magic change them
    // The unsigned difference stays right when the clock wraps: from 4294967200 to 404 it is 96 +
    // 404 = 500, and the values are renewed.
    if (const uint32_t now = pclLogic->GetClock(); now - valuesClock >= pause)
    {
        valuesClock = now;
        values.Set(GetSol());
        values.Action();
    }
    // Comes before the switch, so that an order taken now makes its first step in this same frame.
    TakeNextOrder();
    animation.Step(pclLogic->GetBattleManager().GetSpeedFactor());
    switch (current.kind)
    {
        case OrderKind::Wait: StepWaiting(); break;
        case OrderKind::Move:
        case OrderKind::Rush:
            StepWalk();
            if (!walking)
            {
                // A rush is a walk that ends in blows instead of waiting. The figure is then
                // reported as gone, and the rest of the frame is skipped.
                if (current.kind == OrderKind::Rush)
                {
                    BringBlows();
                    return true;
                }
                Finish();
            }
            break;
        case OrderKind::Attack:
        case OrderKind::Magic:
        case OrderKind::MagicAgain:
        case OrderKind::ActOnFallen: StepErrand(); break;
        case OrderKind::Order31:
            StepWalk();
            if (!walking)
                Finish();
            break;
        case OrderKind::BeHit:
        case OrderKind::Evade: StepReaction(idleAction); break;
        case OrderKind::Die: StepDying(); break;
        case OrderKind::Dead:
            // A figure with its own record goes once it is dead. A squad member lies there and
            // stays until he has life again, which ends the order.
            if (ownRecord)
                return true;
            LeaveTreasure();
            if (GetLife() > 0)
                Finish();
            break;
        // A kind without a step of its own is ended at once, so that it does not hold up the
        // queue.
        default: Finish();
    }
    UpdateModel();
    UpdateStates();
    ShowBars();
    return false;
}

// What fallen monsters leave is there to be taken.
void cltBattleChar::LeaveTreasure()
{
    constexpr uint16_t kTreasure = 0x100;
    constexpr int16_t kAppears = 45;
    const cltCharClient* const character = FindCharacter(owner);
    const CharId unique = character ? character->GetCharUnique() : CharId();
    // Only figures whose owner is an NPC leave something.
    if (!cltCharManager::IsNpc({ unique }))
        return;
    // This runs in each frame he lies there, so the flag lets the sound play only at the first.
    if (!std::exchange(treasure, true))
        pclClient->QueueEffectSound(kAppears);
    // Must come before TellLuck, which empties rareDrop.
    if (rareDrop)
        pclClient->GetSpecialDrop().Show(handle, rareDrop->kind, rareDrop->item);
    TellLuck();
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    figures.SetSituationFlag(figures.FindBattleChar(owner, squadSlot), kTreasure);
}

// Both messages are taken out as they are told. Whichever comes first, his lying there or his
// release, tells them, and the later call is silent.
void cltBattleChar::TellLuck()
{
    constexpr int32_t kRareThing = 3372;
    if (std::exchange(rareDrop, std::nullopt))
    {
        ShowLine(NotifyText(kRareThing));
        PlayOnScreen(u"SPECIALDROP_LUCKY");
    }
    if (std::exchange(givesExpBonus, false))
        PlayOnScreen(u"SPECIALDROP_EXPUP");
}

// One kind comes in all sizes.
void cltBattleChar::ScaleModel() const
{
    constexpr uint8_t smallest = 10;
    // Relies on the record that Action has tested in this frame.
    const uint8_t percent = GetSol()->GetRecord().sizePercent;
    N3DCChar* const model = Models()->GetCharSubSystem().GetCharManager().FindChar(handle.handle);
    if (model && percent >= smallest && GetKind() == KindIndexHash::FindIndex(u"KIND_VCLENERF1"))
        model->SetScale(model->GetScale() * float(percent) / 100);
}

void cltBattleChar::UpdateModel()
{
    NCharManager& models = *Models();
    // The model may come some frames after it was asked for. Until then the order goes on, and the
    // movement is shown from whatever point it has reached.
    if (!models.IsCharReady(handle))
        return;
    models.SetCharYaw(handle, yaw, false);
    // Taken before the branches, so that the start of a new sequence is used up here and does not
    // rewind it in the next frame.
    const bool begins = animation.TakeBegin();
    if (const int32_t sequence = animation.GetNumber(); sequence >= 1 && sequence != shownSequence)
    {
        if (!shownSequence) // the model has just come
            ScaleModel();
        PlayCharAnimation(models, handle, GetKind(), sequence, animation.HasTrails());
        shownSequence = sequence;
    }
    else if (begins) // the same movement once more
        models.SetCharAnimationFrame(handle, 0);
    models.SetCharPositionOnTerrain(handle, place.x, place.y);
}

// The movement is sought in the kind whose model is shown, which for a skin is not the figure's
// own.
void cltBattleChar::Play(int32_t action, int32_t instead)
{
    if (shownKind)
        animation.PlayNearest(*shownKind, action, instead);
}

void cltBattleChar::FaceTo(float x, float y)
{
    if (const NCharManager* const models = Models())
    {
        const NiPoint2 way{ x - place.x, y - place.y };
        // Yaw 0 looks along negative y: a way of (0, -100) gives 0, one of (-100, 0) a quarter
        // turn. On a way of almost no length the old yaw stays, as there is no direction to take.
        if (models && way.Length() > 0.01f)
            yaw = WrapAngle(std::atan2(-way.x, -way.y));
    }
}

void cltBattleChar::FaceEnemies()
{
    constexpr int32_t kNorth = 16;
    constexpr float kFar = 100;
    // Aims at a point 100 straight up or down from home. It is measured from home, so a figure
    // standing elsewhere turns a little aslant.
    FaceTo(home.x, home.y + (facingSide == kNorth ? kFar : -kFar));
}

// --- What it shows ---------------------------------------------------------------------------------------------------

// Both sides' turns are counted. The first whole round still has the state's own icon.
static int32_t CountGrowth(int32_t since, int32_t turn) { return std::max((turn - since) / 2 - 1, 0); }

void cltBattleChar::UpdateStates()
{
    constexpr uint32_t kNoBehaviour = UINT32_MAX;
    cltPersonInfoChild* const person = ownRecord ? nullptr : GetPerson();
    std::vector<int32_t> wanted, icons, smokes;
    showsBars = false;
    const int32_t turn = pclLogic->GetBattleManager().GetRoom(0)->GetTurnNumber();
    // Emptied first and set again below only if the growing state is still there. When it has
    // ended, the count thus starts anew the next time.
    const int32_t grewSince = std::exchange(growingSince, 0);
    // Monsters with their own record and the fallen have no states here. The lists then stay
    // empty, and what was running is stopped below.
    if (const cltSolStatus* const status = person && GetLife() > 0 ? person->GetSolStatus(squadSlot) : nullptr;
        status && !status->flags.IsEmpty())
    {
        const StatusPicture* pictures[365];
        const int32_t count = pclLogic->GetCharManager().GetStatusPictures().FindStatusEntriesByFlags(
            status->flags, pictures, int32_t(std::size(pictures)));
        for (int32_t i = 0; i < count; i++)
        {
            if (pictures[i]->effect > 0)
                wanted.push_back(pictures[i]->effect);
            if (pictures[i]->smoke > 0)
                smokes.push_back(pictures[i]->smoke);
            // Such a picture still gives its effect and smoke, but no icon and no bars.
            if (pictures[i]->behaviour == kNoBehaviour)
                continue;
            const bool grows = pictures[i]->number == STATUS_BREMEN1;
            if (grows)
                growingSince = grewSince > 0 ? grewSince : turn;
            // Growth picks one of the icons that follow the state's own. Begun in turn 3, it adds
            // 0 up to turn 6, 1 in turns 7 and 8, and 2 from turn 9.
            if (pictures[i]->value >= 0)
                icons.push_back(pictures[i]->value + (grows ? CountGrowth(growingSince, turn) : 0));
            showsBars |= (pictures[i]->behaviour & StatusPicture::DrawHealthBar) != 0;
        }
    }
    // Not a state, but kept in the same list, so the dust stops by itself once he stands.
    if (walking && TestKindAttr(uint64_t(KindFlag::DUSTWHENRUN)))
        wanted.push_back(GetEffectIndex(u"EFT_STATUS_DUST"));
    ShowSmokes(std::move(smokes));
    // Only the differences are played, so an effect that goes on is not started again from its
    // beginning.
    if (wanted != shownEffects)
    {
        cltEffectManager& effects = pclLogic->GetEffectManager();
        for (const int32_t effect : shownEffects)
            if (!std::ranges::count(wanted, effect))
                effects.PlayEffect(handle, effect, false);
        for (const int32_t effect : wanted)
            if (!std::ranges::count(shownEffects, effect))
                effects.PlayEffect(handle, effect, true);
        shownEffects = wanted;
    }
    bars.ShowIcons(icons);
}

// It rises where he has his place, as long as the state lasts.
void cltBattleChar::ShowSmokes(std::vector<int32_t> wanted)
{
    cltSmokeManager& manager = pclLogic->GetSmokeManager();
    if (wanted == shownSmokes)
        return;
    // The key is kept from the last time he was found; stopping needs the same key under which the
    // smoke was created.
    if (const FigureId self = pclClient->GetBattleChars().FindBattleChar(owner, squadSlot))
        smokeKey = self.value; // who is being removed is not found any more
    for (const int32_t smoke : shownSmokes)
        if (!std::ranges::count(wanted, smoke))
            manager.StopByKey(smoke, smokeKey);
    NiPoint3 ground;
    // Only the height comes from the model; x and y are those of his home, even while he is away.
    GetWorldPosition(ground);
    for (const int32_t smoke : wanted)
        if (!std::ranges::count(shownSmokes, smoke))
            manager.Create(
                smoke, home.x, home.y, ground.z, smokeKey, nullptr, 1, 0, 1, cltSmokeManager::kUntilStopped, smokeKey);
    shownSmokes = std::move(wanted);
}

// Who is about to heal sees how his people are.
static bool IsHealingChosen(int32_t formation)
{
    constexpr int32_t blessOfLife = 75, sacrifice = 79; // and the three between them
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    // True when the current order's magic is one of 75 to 79 and the selected figure is on this
    // one's side. Formations 0, 2 and 4 are one side, 1, 3 and 5 the other.
    const OrderRow* const order = pclLogic->GetOrderManager().GetOrder(pclLogic->GetBattleManager().GetCurrentOrder());
    return order && order->magic >= blessOfLife && order->magic <= sacrifice &&
           figures.IsActive(figures.GetSelected()) &&
           figures.GetBattleChar(figures.GetSelected())->GetFormation() % 2 == formation % 2;
}

void cltBattleChar::ShowBars()
{
    // One of the four reasons in the first line is enough, but each condition after them can
    // forbid the bars.
    const bool wanted =
        (GetClientConfig().showHealthBar || pclClient->IsHealthBars() || showsBars || IsHealingChosen(formation)) &&
        GetLife() > 0 && !ownRecord && !IsCameraCloseUp() && !TestKindAttr(uint64_t(KindFlag::NOHEALTHBAR)) &&
        !pclClient->GetBattleChars().IsFaded(pclClient->GetBattleChars().FindBattleChar(owner, squadSlot));
    if (!wanted)
    {
        if (bars.IsShown())
            bars.Hide();
        return;
    }
    if (!bars.IsShown())
        pclClient->GetBattleChars().AttachBar(bars.GetNode());
    RefreshBars();
}

// Kept apart from RefreshBars, since the bars must follow the model even when their numbers have
// not changed.
void cltBattleChar::PlaceBars()
{
    if (!bars.IsShown() || !Models())
        return;
    NiPoint3 over;
    // A model without this node has its bars placed at its own position.
    if (!Models()->GetCharNodePosition(handle, "ROOT", over))
        over = Models()->GetCharPosition(handle);
    bars.Place(over);
}

void cltBattleChar::RefreshBars()
{
    const cltSolInfo* const sol = GetSol();
    cltPersonInfoChild* const person = GetPerson();
    if (!sol || !person || squadSlot < 0)
        return;
    // Life and mana are read now, while their limits come from the computed values, which Action
    // renews every 500 of the clock's units.
    bars.Show({ owner == kOwnSlot, sol->GetLife(), values.maxLife, sol->GetMana(), values.maxMana,
        person->GetSolStatus(squadSlot)->magicGauge });
}

Rect cltBattleChar::GetScreenRect() const
{
    if (!Models() || handle.IsNone())
        return {};
    const ScreenRect rect = Models()->GetCharScreenRect(handle);
    return { rect.left, rect.top, rect.right, rect.bottom };
}

void cltBattleChar::GetSidePoint(Point& point) const
{
    constexpr float kAhead = 30;
    // Odd formations look towards smaller y, even ones towards larger: for formation 1 at (200,
    // 400) this is (200, 370), for formation 2 it is (200, 430).
    point = { int32_t(place.x), int32_t(place.y + (formation % 2 ? -kAhead : kAhead)) };
}

// Without a battle world the position is left as the caller passed it.
void cltBattleChar::GetWorldPosition(NiPoint3& position) const
{
    if (Models())
        position = Models()->GetCharPosition(handle);
}

void cltBattleChar::SetSelected(bool on)
{
    constexpr uint32_t kPause = 2000;
    // Shared, so that choosing several figures in quick succession gives one voice and not a
    // chorus. 0 means that none has spoken yet.
    static uint32_t lastSound = 0; // of them all
    selected = on;
    if (!on || !Models())
        return;
    Models()->SetCharBrightening(handle, true, 1);
    const uint32_t now = pclClient->GetClock();
    if (lastSound && now - lastSound < kPause)
        return;
    // Never 0, as that would mean no sound yet and let the next one through without a pause.
    lastSound = std::max(now, 1u);
    PlayKindSound(kindvoice::kIsSelected);
}

void cltBattleChar::PlayKindSound(int32_t event)
{
    if (const int32_t sound = GetKindInfo() ? GetKindInfo()->GetSoundEvent(event) : 0; sound > 0)
        pclClient->QueueEffectSound(int16_t(sound));
}

void cltBattleChar::PlayEffect(const char16_t* key, bool on)
{
    pclLogic->GetEffectManager().PlayEffect(handle, GetEffectIndex(key), on);
}

static void PlayHit(cltBattleChar& figure, const cltKindInfo* kind, int32_t critical, const char16_t* usual)
{
    // Index 0 is the normal hit, 1 the critical one. A kind without an effect of its own there, or
    // no kind at all, gets the usual one.
    const int32_t own = kind ? kind->GetHitEffects()[critical] : 0;
    pclLogic->GetEffectManager().PlayEffect(figure.GetHandle(), own > 0 ? own : GetEffectIndex(usual), true);
}

void cltBattleChar::PlayHitNormal() { PlayHit(*this, GetKindInfo(), 0, u"EFT_HITNORMAL"); }
void cltBattleChar::PlayHitCritical() { PlayHit(*this, GetKindInfo(), 1, u"EFT_HITCRITICAL"); }

void cltBattleChar::PlayHealHit()
{
    PlayEffect(u"EFT_MAGIC_HEAL_HIT");
    PlayEffect(u"EFT_MAGIC_HEAL_CENTER");
}

void cltBattleChar::PlayGiveManaHit()
{
    PlayEffect(u"EFT_MAGIC_GIVEMP_HIT");
    PlayEffect(u"EFT_MAGIC_GIVEMP_CENTER");
}

void cltBattleChar::PlayLevelUp() { PlayEffect(u"EFT_LEVELUP"); }
