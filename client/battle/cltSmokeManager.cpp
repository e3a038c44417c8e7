/*
 * Shows smoke models in one world at a time, either at a fixed point or carried along by a body
 * node of a figure. The table read in the constructor gives each kind a file and flags; Create
 * loads the file at first need, keeps it as a template and hangs a clone under a common root node.
 * Action moves the smokes, replays them and removes those that are over, while UpdateAll and Draw
 * work on the root. LoadSmokeIndex has to run before the constructor, because the table rows are
 * matched to kinds through that index.
 */
#include "game/battle/cltSmokeManager.h"

#include "base/NProfiler.h"
#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "core/Case.h"
#include "engine/audio/SceneSound.h"
#include "engine/render/ModelLoading.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NModelBirthAndDeath.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/TerrainHeight.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/cltNameIndexTable.h"
#include "present/FightPictures.h"
#include "present/SceneHelpers.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"

#include <algorithm>

// Create and SetScale multiply the caller's scale by this, so callers count in plain sizes: the
// death puff's 1.3 becomes 0.0325.
static constexpr float kModelSize = 0.025f;

enum SmokeFlag : uint32_t
{
    kOnGround = 1,
    kLitAsCharacter = 2,
};

static cltNameIndexTable& Names()
{
    static cltNameIndexTable names;
    return names;
}

static float Now() { return float(GetFrameClock().GetTime()); }

void LoadSmokeIndex()
{
    Names().LoadSection(Format(u"LANG/%s/Smoke/SmokeIndex.ndt", GetLanguageFolder()).c_str(), u"SMOKE_INDEX");
}

// Null and "NULL" in either case give -1, which Create turns away, so callers can pass the result
// on unchecked.
int32_t FindSmokeKind(const char16_t* name)
{
    return !name || EqualNoCase(std::u16string_view(name), u"NULL") ? -1 : Names().FindIndex(name);
}

cltSmokeManager::cltSmokeManager() : root(new NiNode)
{
    static constexpr struct
    {
        std::u16string_view name;
        uint32_t flag;
    } kFlags[] = { { u"TERRAIN_Z", kOnGround }, { u"CHAR_LIGHTING", kLitAsCharacter } };
    std::u16string_view name, flags[2];
    char file[128];
    ReadTable(
        Format(u"LANG/%s/Smoke/Smoke.ndt", GetLanguageFolder()), nullptr,
        [&]
        {
            const int32_t kind = FindSmokeKind(std::u16string(name).c_str());
            // Kind 0 stands for nothing, and the upper bound protects the array index below.
            if (kind < 1 || kind >= kKinds)
                return ShowMessageBoxF(u"SmokeLoadDing Error", u"%s", name);
            kinds[size_t(kind)].file = file;
            kinds[size_t(kind)].flags = 0;
            // Both words are tested against both names and the bits are joined, so their order is
            // free: with both present the flags are 1 | 2 = 3. An unknown word adds nothing.
            for (const std::u16string_view word : flags)
                for (const auto& flag : kFlags)
                    kinds[size_t(kind)].flags |= EqualNoCase(word, flag.name) ? flag.flag : 0;
        },
        name, flags, file);
}

cltSmokeManager::~cltSmokeManager() = default;

// Fills the template once and tells whether there is one. A failed load leaves the model null, so
// the next Create of this kind tries the file again.
bool cltSmokeManager::Load(Kind& kind)
{
    if (kind.model || kind.file.empty())
        return kind.model != nullptr;
    // The min keeps the start of the substring from wrapping below zero when a file name is
    // shorter than four characters.
    if (EqualNoCase(
            std::string_view(kind.file).substr(kind.file.size() - std::min<size_t>(kind.file.size(), 4)), ".kfm"))
        kind.model = CreateKfmModel(LoadActorManager(kind.file.c_str()));
    else if (const NiPointer<NiAVObject> model = LoadNif(kind.file.c_str()))
    {
        // The sound file lies beside the model under the same name: a/b.nif is paired with a/b.ac.
        AttachSoundNif((kind.file.substr(0, kind.file.find_last_of('.')) + ".ac").c_str(), model);
        kind.model = CreateNifModel(model);
    }
    return kind.model != nullptr;
}

// Returns the new id, or 0 if nothing was made. When the model can't be loaded, the smoke still
// gets an entry and an id, and the later steps have to allow for a null model.
int32_t cltSmokeManager::Create(int32_t kind, float x, float y, float z, int32_t owner, const char* nodeName,
    int32_t repeat, float spin, float scale, int32_t mode, int32_t key)
{
    if (kind < 1 || kind >= kKinds)
        return 0;
    // All smokes share one world number, so those left from another world must go before it is
    // overwritten.
    if (!smokes.empty() && world != int32_t(GetCurrentWorldIndex()))
        RemoveAll();
    // A keyed smoke that runs until stopped is not started twice, so callers may ask for it
    // repeatedly.
    if (mode == kUntilStopped && key >= 0 && Find(kind, key))
        return 0;
    // Takes the lowest free number: with 1 and 3 in use the new smoke gets 2. Numbers are reused,
    // so an id kept after its smoke has ended may name a different one.
    int32_t id = 1;
    while (smokes.contains(id))
        id++;
    if (id > kMax)
        return 0;

    world = int32_t(GetCurrentWorldIndex());
    const bool onGround = kinds[size_t(kind)].flags & kOnGround;
    Smoke& smoke = smokes[id];
    // A ground smoke loses its owner, so Place leaves it at this point, and its height comes from
    // the path grid instead of z. The key is kept just for the mode in which Find compares it.
    smoke = { .kind = kind,
        .owner = onGround ? 0 : owner,
        .place = { x, y, onGround ? GetPathGridHeight(x, y) : z },
        .node = nodeName ? nodeName : "",
        .scale = scale * kModelSize,
        .spin = spin,
        .repeat = std::max(repeat, 1),
        .mode = mode,
        .key = mode == kUntilStopped ? key : -1,
        .start = Now(),
        .restart = Now(),
        .model = {} };
    if (Load(kinds[size_t(kind)]))
    {
        smoke.model = NiClone(kinds[size_t(kind)].model.Get());
        if (NWorldManager* const lit = kinds[size_t(kind)].flags & kLitAsCharacter ? GetWorldManager(world) : nullptr)
            lit->AttachLights(smoke.model);
        const bool isActor = smoke.model->GetActor() != nullptr;
        ControllerRange range;
        CollectControllerRange(smoke.model, range);
        // Length of one pass, taken from the model's controllers. It stays 0 for actors, which end
        // by leaving the scene, and for models without controllers.
        smoke.length = range.first && !isActor ? std::abs(range.end - range.begin) : 0;
        root->AttachChild(smoke.model, true);
        smoke.model->UpdateProperties();
        smoke.model->UpdateEffects();
        if (!smoke.model->Start(isActor && mode == kExpires ? smoke.repeat : 0))
            smoke.model->GetActor()->SetTargetAnimation(0); // its maker did not name the parts of its life
        Place(smoke);
    }
    return id;
}

// In the field world the owner is a character id; elsewhere it is looked up as a fighter of that
// world. The key is empty if nobody is found.
static Char3DKey FigureOf(int32_t owner, int32_t world)
{
    if (world != kFieldWorld)
        return FindFighter(uint32_t(world), owner);
    const cltCharClient* const character = FindCharacter({ owner });
    return character ? character->GetChar3DKey() : Char3DKey();
}

void cltSmokeManager::Place(Smoke& smoke) const
{
    if (!smoke.model)
        return;
    // Starts from the stored point, which remains the answer when there is no owner, no node name
    // or no figure. Otherwise the named node is tried first, then the two centre nodes.
    NiPoint3 place = smoke.place;
    if (const Char3DKey figure = smoke.owner && !smoke.node.empty() ? FigureOf(smoke.owner, world) : Char3DKey();
        !figure.IsNone())
        for (const char* const node : { smoke.node.c_str(), "CENTERDM1", "CENTERDM" })
            if (FiguresOf(figure)->GetCharNodePosition(figure, node, place))
                break;
    smoke.model->SetTranslate(place);
    smoke.model->SetScale(std::abs(smoke.scale));
    if (smoke.spin != 0)
        smoke.model->SetRotate(NiMatrix3::FromAngles(0, 0, smoke.spin));
}

// An actor leaves the scene when it has played. What stands still stays until the fight is over.
bool cltSmokeManager::IsOver(const Smoke& smoke)
{
    if (smoke.model && smoke.model->GetActor())
        return !smoke.model->GetParent();
    // With start 10, length 2 and repeat 3 the smoke is over once the clock passes 16. A smoke
    // without a model needs no length to end, so a failed load does not hold its id for long.
    return smoke.mode == kExpires && (!smoke.model || smoke.length > 0) &&
           Now() > smoke.start + float(smoke.repeat) * smoke.length;
}

void cltSmokeManager::Action()
{
    PROFILE("cltSmokeManager::Action");
    // Ids are gathered first because erasing inside the loop would invalidate its iterator.
    std::vector<int32_t> over;
    for (auto& [id, smoke] : smokes)
    {
        // Starts the next pass when one has run its length. Passes are not counted here; IsOver
        // ends the smoke by total time.
        if (IsOver(smoke))
            over.push_back(id);
        else if (smoke.length > 0 && smoke.repeat > 1 && Now() - smoke.restart > smoke.length)
        {
            smoke.restart = Now();
            smoke.model->Start(0);
        }
        // Repeated on each call so that the smoke follows its figure and takes up a scale changed
        // by SetScale.
        Place(smoke);
    }
    for (const int32_t id : over)
        Remove(id);
}

void cltSmokeManager::UpdateAll()
{
    if (!smokes.empty())
        root->Update(Now());
}

void cltSmokeManager::Draw()
{
    PROFILE("cltSmokeManager::Draw");
    if (!smokes.empty())
        DrawInWorld(uint32_t(world), root);
}

// A smoke that runs until stopped matches by kind and a key of at least 0; the other modes match
// by kind alone. The result 0 is no valid id, so Stop can take it and do nothing.
int32_t cltSmokeManager::Find(int32_t kind, int32_t key) const
{
    const auto found = std::ranges::find_if(smokes,
        [&](const auto& entry)
        {
            const Smoke& smoke = entry.second;
            return smoke.kind == kind && (smoke.mode != kUntilStopped || (key >= 0 && smoke.key == key));
        });
    return found == smokes.end() ? 0 : found->first;
}

void cltSmokeManager::SetScale(int32_t id, float scale)
{
    if (const auto found = smokes.find(id); found != smokes.end())
        found->second.scale = scale * kModelSize;
}

// An actor plays its end first and leaves the scene by itself.
void cltSmokeManager::Stop(int32_t id)
{
    const auto found = smokes.find(id);
    if (found == smokes.end())
        return;
    NModelBirthAndDeath* const model = found->second.model;
    // Without an actor there is no end to play, and one already out of the scene has finished, so
    // both go at once. Otherwise the entry stays until Action sees that the actor has left.
    if (!model || !model->GetActor() || !model->GetParent())
        return Remove(id);
    if (!model->IsDying())
        model->Die(false);
}

void cltSmokeManager::StopByKey(int32_t kind, int32_t key)
{
    if (kind > 0)
        Stop(Find(kind, key));
}

void cltSmokeManager::Remove(int32_t id)
{
    const auto found = smokes.find(id);
    if (found == smokes.end())
        return;
    // The root holds its own reference, so erasing the entry alone would leave the model in the
    // scene.
    if (found->second.model)
        root->DetachChild(found->second.model);
    smokes.erase(found);
}

void cltSmokeManager::RemoveAll()
{
    while (!smokes.empty())
        Remove(smokes.begin()->first);
    world = -1;
}

void cltSmokeManager::SpawnDeathSmokes(int32_t owner, int32_t inWorld)
{
    // The shoulders puff twice.
    static constexpr const char* kNodes[] = { "R_HANDDM1", "L_HANDDM1", "HEADDM1", "CENTERDM1", "R_SHOULDM1",
        "L_SHOULDM1", "R_ARMDM1", "L_ARMDM1", "R_KNEEDM1", "L_KNEEDM1", "R_FOOTDM1", "L_FOOTDM1", "TAILDM1", "SHOTDM1",
        "BACKDM1", "BACKDM2", "R_SHOULDM1", "L_SHOULDM1" };
    constexpr float kPuff = 1.3f;
    if (owner < 1 || (inWorld == kFieldWorld && pclLogic->GetBattleManager().IsRunning()))
        return;
    const Char3DKey figure = FigureOf(owner, inWorld);
    // Create reads its world from the current world index, so this scope must last through the
    // loop.
    const WorldScope scope{ uint32_t(inWorld) };
    NWorldManager* const there = GetCurrentWorldManager();
    for (const char* const node : kNodes)
        if (NiPoint3 place; there && !figure.IsNone() && there->GetChars().HasCharNode(figure, node) &&
                            there->GetChars().GetCharNodePosition(figure, node, place))
            Create(FindSmokeKind(u"SMOKE_DEATH_FX"), place.x, place.y, GetPathGridHeight(place.x, place.y), owner,
                nullptr, 1, 0, kPuff, kExpires, -1);
}
