/*
 * Adds what comes on top of a figure's parts: glows on weapons by rank, a glow for a complete set
 * of armour, and symbols that stand in for a character. ApplyAppearance hands the appearance info
 * to the character manager and then compares the wanted glows with the ShapeEffectCache, so the
 * same cache has to come back with the same character. ApplyViewerAppearance has no cache and sets
 * the weapon glows anew at each call. Symbols are loaded once, at the first AttachSymbol, and
 * cloned for each use.
 */
#include "core/Utf.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/render/ModelLoading.h"
#include "engine/world/NCharManager.h"
#include "game/char/CharActions.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/item/cltItemSetManager.h"
#include "platform/File.h"
#include "present/CharAnimation.h"
#include "present/cltShapeManager.h"
#include "scenegraph/NiActorManager.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiTimeController.h"

namespace
{
    constexpr const char* kSymbolFiles[] = {
        "NChar3D/Effect/SYMBOL/USER_SYMBOL1",
        "NChar3D/Effect/SYMBOL/MONSTER_SYMBOL1",
        "NChar3D/Effect/SYMBOL/MYHOME_SYMBOL1",
    };

    // Lets an actor go on with the scene in which he stands.
    class ActorStep : public NiTimeController
    {
        NI_OBJECT(ActorStep, NiTimeController);

    public:
        explicit ActorStep(NiActorManager* actor) : actor(actor) {}
        void Update(float time) override { actor->Update(time); }

    private:
        // CopySymbol returns only the node, so this reference is what keeps the copied actor
        // alive.
        NiPointer<NiActorManager> actor;
    };

    NiPointer<NiObject> LoadSymbol(const std::string& path)
    {
        // An actor file is preferred to a still model. If neither can be loaded the symbol is
        // null, and AttachSymbol shows the figure's model instead.
        if (platform::FileExists(ToUtf16(path + ".kfm")))
            return LoadActorManager((path + ".kfm").c_str());
        NiStream stream;
        return stream.Load(ToUtf16(path + ".nif")) ? stream.GetFirst<NiAVObject>() : nullptr;
    }

    NiPointer<NiAVObject> CopySymbol(const NiObject& symbol)
    {
        // The loaded symbol stays untouched as the master, since several characters may show it at
        // once.
        const NiPointer<NiObject> copy = symbol.Clone();
        NiActorManager* const actor = NiCast<NiActorManager>(copy.Get());
        if (!actor)
            return NiCast<NiAVObject>(copy.Get());
        // An actor is no scene object itself, so its root is hung below a new node. The step
        // controller on that node moves the actor on whenever the node is updated.
        const NiPointer<NiNode> stand = new NiNode;
        stand->AttachChild(actor->GetRoot(), true);
        actor->SetTargetAnimation(0);
        NiPointer<NiTimeController>(new ActorStep(actor))->SetTarget(stand);
        return stand;
    }

    int32_t WeaponOf(const cltCharAppearance& look, int32_t hand) { return hand ? look.secondWeapon : look.weapon; }

    int32_t RankEffectOf(const cltItemEffectManager& effects, const cltCharAppearance& look, int32_t hand)
    {
        // An empty hand or an unknown item gives -1, which stands for no glow.
        const auto* item = FindItemInfo({ WeaponOf(look, hand) });
        return item ? effects.GetEffectForRank(item->GetClass(), look.grades[hand]) : -1;
    }
}

std::string cltShapeManager::WeaponEffectNode(const ShapeRequest& request, int32_t hand) const
{
    const std::string back = GetDummyName(hand ? kSecondWeaponBack : kMainWeaponBack, request.kind);
    // The glow goes where the weapon is carried: on the back in a peaceful motion, if the model
    // has that node, else in the hand. The hand's number, 0 or 1, serves as the node's id, too.
    return IsPeaceAction(request.motion) && HasNode(request.character, back.c_str()) ? back
                                                                                     : GetNodeName(hand, request.kind);
}

// Players with a weak machine see none of them.
static bool ShowsGlows()
{
    constexpr int32_t enough = 2;
    return GetClientConfig().graphicLevel >= enough;
}

static int32_t LoadType() { return GetClientConfig().backgroundLoadingInUse ? kLoadAsSwitched : kLoadNow; }

void cltShapeManager::ApplyAppearance(NCharManager* chars, ShapeRequest& request, ShapeEffectCache& effects)
{
    if (!chars || !request.info || request.character.IsNone())
        return;
    chars->UpdateAppearanceInfo(request.character, request.info);
    // Without an appearance the info is still passed on, but glows and cache stay as they are.
    if (!request.appearance)
        return;
    for (const int32_t hand : { 0, 1 })
        ApplyRankEffect(*chars, request, effects, hand);
    // Only after both hands: ApplyRankEffect compares the cached weapon with the new one, and
    // would miss the change if this were stored earlier.
    effects.weapon = request.appearance->weapon;
    if (IsHeroKindIndex(request.kind))
        ApplySetEffect(*chars, request, effects);
}

void cltShapeManager::ApplyRankEffect(
    NCharManager& chars, const ShapeRequest& request, ShapeEffectCache& effects, int32_t hand)
{
    // With glows switched off the effect is -1, so a glow from before differs from it and is
    // removed below.
    const int32_t effect = ShowsGlows() ? RankEffectOf(itemEffects, *request.appearance, hand) : -1;
    // Between a peaceful motion and a fight the glow must move to another node, even though weapon
    // and effect are the same.
    const bool samePlace = IsPeaceAction(request.motion) == IsPeaceAction(request.previousMotion);
    if (samePlace && effects.weapon == request.appearance->weapon && effects.rankEffects[hand] == effect)
        return;
    effects.rankEffects[hand] = effect;
    for (const std::string& place : // also an older weapon's, and where this one was carried before
        { GetNodeName(hand, request.kind), GetDummyName(hand ? kSecondWeaponBack : kMainWeaponBack, request.kind) })
        chars.DetachIndexedEffect(request.character, place.c_str(), N3DCIndexedEffectManager::kAll);
    if (itemEffects.GetEffect(effect))
        chars.AttachIndexedEffect(request.character, WeaponEffectNode(request, hand).c_str(), effect, LoadType());
}

// Armour that belongs together shines.
void cltShapeManager::ApplySetEffect(NCharManager& chars, const ShapeRequest& request, ShapeEffectCache& effects)
{
    const cltCharAppearance& look = *request.appearance;
    const int32_t worn[] = { look.helmet, look.armour, look.trousers, look.gloves, look.boots };
    const char16_t* const name =
        ShowsGlows() ? pclLogic->GetItemSetManager().GetNewSets().GetActiveDescription(worn) : nullptr;
    const int32_t effect = name ? itemEffects.FindEffectIndex(ToUtf8(name).c_str()) : -1;
    // The cache takes the new effect at once and yields the old one, which is needed to detach it.
    // Both are -1 for a new character without a set, and nothing happens.
    const int32_t before = std::exchange(effects.setEffect, effect);
    if (before == effect)
        return;
    // Detached by its own index and not with kAll, so other effects on the same node stay.
    if (const ItemEffectEntry* const old = itemEffects.GetEffect(before))
        chars.DetachIndexedEffect(request.character, old->node.c_str(), before);
    if (const ItemEffectEntry* const entry = itemEffects.GetEffect(effect))
        chars.AttachIndexedEffect(request.character, entry->node.c_str(), effect, LoadType());
}

void cltShapeManager::ApplyViewerAppearance(N3DCGESubSystem* system, ShapeRequest& request)
{
    if (!system || !request.info)
        return;
    const int32_t character = request.character.handle;
    system->UpdateAppearanceInfo(character, request.info);
    for (const int32_t hand : { 0, 1 })
    {
        // Unlike in ApplyAppearance, a request without an appearance takes the glows away.
        const int32_t effect =
            ShowsGlows() && request.appearance ? RankEffectOf(itemEffects, *request.appearance, hand) : -1;
        const std::string node = WeaponEffectNode(request, hand);
        for (const std::string& place :
            { GetNodeName(hand, request.kind), GetDummyName(hand ? kSecondWeaponBack : kMainWeaponBack, request.kind) })
            if (place != node || !itemEffects.GetEffect(effect))
                system->GetItemEffects().DetachIndexedEffect(character, place.c_str(), N3DCIndexedEffectManager::kAll);
        if (itemEffects.GetEffect(effect))
            system->GetItemEffects().AttachIndexedEffect(character, node.c_str(), effect, LoadType());
    }
}

void PlayCharAnimation(NCharManager& chars, Char3DKey model, int32_t kind, int32_t sequence, bool hasTrails)
{
    chars.SetTargetAnimation(model, sequence, 1);
    // Set for both hands at every start, also to false, so that the value from the sequence before
    // does not stay.
    for (const int32_t hand : { kMainWeaponNode, kSecondWeaponNode })
        chars.SetNamedPartValue(model, pclClient->GetShapeManager().GetNodeName(hand, kind).c_str(), hasTrails, 0);
}

NiPointer<NiAVObject> cltShapeManager::AttachSymbol(
    NCharManager* chars, cltCharCommon*, Char3DKey key, int32_t kind, int32_t index)
{
    enum Display : int32_t
    {
        kNothing,
        kSymbol,
        kModel,
    };
    if (!symbolsLoaded)
    {
        // Set before loading, so that a missing file is not looked for again with each character.
        // A call without a manager still loads the symbols.
        symbolsLoaded = true;
        for (size_t i = 0; i < symbols.size(); i++)
            symbols[i] = LoadSymbol(kSymbolFiles[i]);
    }
    if (!chars)
        return nullptr;
    NiPointer<NiAVObject> clone;
    // An index outside the symbols, or a symbol that failed to load, leaves the clone null; the
    // switch below then falls back to the model.
    if (kind == kSymbol && index >= 0 && size_t(index) < symbols.size() && symbols[size_t(index)])
    {
        clone = CopySymbol(*symbols[size_t(index)]);
        const auto* root = chars->GetCharRootNode(key);
        // Cancels the figure's own scale, so that symbols have the same size on all: a root scaled
        // by 2 gives the clone 0.5. A scale of 0 cannot be inverted and is left out.
        if (root && root->GetScale() != 0)
            clone->SetScale(1 / root->GetScale());
        clone->Update(0);
        // Makes room for the new symbol. When the display changes to the model or to nothing, the
        // old icon stays attached and is merely switched away from.
        chars->ClearIcon(key);
        chars->AttachToIcon(key, clone);
    }
    // Without a symbol the figure stands for itself.
    chars->SetCharSwitchIndex(key, clone              ? NCharManager::kIconPart
                                   : kind == kNothing ? NCharManager::kNoPart
                                                      : NCharManager::kModelPart);
    return clone;
}
