/*
 * Puts a prepared ShapeRequest onto a figure and hangs effects on it. ApplyAppearance updates the
 * engine's figure first and then lets ApplyRankEffect exchange the glow of each hand's weapon.
 * ShapeEffectCache remembers the weapon and the glows between calls, so it must stay with the same
 * figure. ApplyViewerAppearance does the update alone, without glows, and AttachSymbol adds a copy
 * of a symbol model.
 */
#include "client/present/cltShapeManager.h"

#include "client/cltClient.h"
#include "core/Utf.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/world/NCharManager.h"
#include "game/char/cltCharAppearance.h"
#include "game/common/CharActions.h"
#include "game/item/cltItemManagerClient.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStream.h"

namespace
{
    constexpr const char* kSymbolFiles[] = {
        "NChar3D/Effect/SYMBOL/USER_SYMBOL1",
        "NChar3D/Effect/SYMBOL/MONSTER_SYMBOL1",
        "NChar3D/Effect/SYMBOL/MYHOME_SYMBOL1",
    };

    int32_t WeaponOf(const cltCharAppearance& look, int32_t hand) { return hand ? look.secondWeapon : look.weapon; }

    // -1 when the item manager or the item itself is not found, which ApplyRankEffect takes as no
    // glow to remove later.
    int32_t RankEffectOf(const cltItemEffectManager& effects, const cltCharAppearance& look, int32_t hand)
    {
        const auto* items = pclLogic ? pclLogic->GetItemManager() : nullptr;
        const auto* item = items ? items->GetItemInfo(WeaponOf(look, hand)) : nullptr;
        return item ? effects.GetEffectForRank(item->GetClass(), look.grades[hand]) : -1;
    }
}

// In a peaceful motion the glow sits at the weapon's place on the back, if the figure has that
// node; otherwise at the hand. hand itself serves as the node number, so 0 and 1 must remain the
// nodes of the two hands.
std::string cltShapeManager::WeaponEffectNode(const ShapeRequest& request, int32_t hand) const
{
    const std::string back = GetDummyName(hand ? kSecondWeaponBack : kMainWeaponBack, request.kind);
    return IsPeaceAction(request.motion) && HasNode(request.character, back.c_str()) ? back
                                                                                     : GetNodeName(hand, request.kind);
}

void cltShapeManager::ApplyAppearance(NCharManager* chars, ShapeRequest& request, ShapeEffectCache& effects)
{
    if (!chars || !request.info || request.character.IsNone())
        return;
    chars->UpdateAppearanceInfo(request.character, request.info);
    if (!request.appearance)
        return;
    for (const int32_t hand : { 0, 1 })
        ApplyRankEffect(*chars, request, effects, hand);
    // Stored after both hands are done: set earlier, it would make a changed weapon look unchanged
    // to them.
    effects.weapon = request.appearance->weapon;
}

void cltShapeManager::ApplyRankEffect(
    NCharManager& chars, const ShapeRequest& request, ShapeEffectCache& effects, int32_t hand)
{
    const int32_t effect = RankEffectOf(itemEffects, *request.appearance, hand);
    // Between peaceful and other motions the weapon changes its place, so the glow is attached
    // anew even if its number is the same.
    const bool samePlace = IsPeaceAction(request.motion) == IsPeaceAction(request.previousMotion);
    if (samePlace && effects.weapon == request.appearance->weapon && effects.rankEffects[hand] == effect)
        return;
    const std::string node = WeaponEffectNode(request, hand);
    // The exchange stores the new number and hands back the old one; below 0 there was nothing to
    // detach.
    if (const int32_t before = std::exchange(effects.rankEffects[hand], effect); before >= 0)
        chars.DetachIndexedEffect(request.character, node.c_str(), before);
    constexpr int32_t kInBackground = 2;
    if (itemEffects.GetEffect(effect))
        chars.AttachIndexedEffect(request.character, node.c_str(), effect, kInBackground);
}

void cltShapeManager::ApplyViewerAppearance(N3DCGESubSystem* system, ShapeRequest& request)
{
    if (system && request.info)
        system->UpdateAppearanceInfo(request.character.handle, request.info);
}

NiPointer<NiAVObject> cltShapeManager::AttachSymbol(
    NCharManager* chars, cltCharCommon*, Char3DKey key, int32_t kind, int32_t index)
{
    if (!symbolsLoaded)
    {
        // Set before loading, so a file that fails is not tried again at each call; its symbol
        // stays empty and asking for it gives null.
        symbolsLoaded = true;
        for (size_t i = 0; i < symbols.size(); i++)
            if (NiStream stream; stream.Load(ToUtf16(std::string(kSymbolFiles[i]) + ".nif")))
                symbols[i] = stream.GetFirst<NiAVObject>();
    }
    if (!chars || kind != 1 || index < 0 || size_t(index) >= symbols.size() || !symbols[size_t(index)])
        return nullptr;
    // A copy leaves the loaded model unchanged for later callers, since scale and parent are set
    // on the copy.
    const NiPointer<NiAVObject> clone = NiCast<NiAVObject>(symbols[size_t(index)]->Clone());
    const auto* root = chars->GetCharRootNode(key);
    // Undoes the figure's own scale: a root scaled by 2 gives the symbol 0.5, so it looks the same
    // size on all figures.
    if (root && root->GetScale() != 0)
        clone->SetScale(1 / root->GetScale());
    clone->Update(0);
    chars->AttachToIcon(key, clone);
    return clone;
}
