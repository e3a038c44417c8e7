/*
 * Answers what a character's 3D model has, such as parts, nodes and the names they go by, and
 * passes calls for figures in dialogs on to one viewer. While a view system is set, part and node
 * lookups go to it by the key's bare handle; otherwise FiguresOf finds the manager for the key,
 * and finding none means the model has nothing. DeclareSlots builds on these lookups: it registers
 * only what the model really has, so the character must exist by then.
 */
#include "present/cltShapeManager.h"

#include "base/NProfiler.h"
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/common/AttackWords.h"
#include "game/common/cltCommonLogic.h"
#include "present/cltUIModelViewer.h"
#include "scenegraph/NiAVObject.h"

namespace
{
    constexpr KindFlag kPerson = KindFlag::HERO | KindFlag::SOL;
    constexpr KindFlag kCreature = KindFlag::MONSTER | KindFlag::SYSTEMNPC;
    constexpr int32_t kFirstHeroLook = 3660, kLastHeroLook = 3669;

    // Its body is put together from parts that the player chooses and wears.
    bool IsDressed(const cltKindInfo& kind)
    {
        return kind.HasAtbFlag(KindFlag::USERCHAR) || IsDefenceKind(kind.GetKind());
    }
}

cltShapeManager::cltShapeManager() = default;
cltShapeManager::~cltShapeManager() = default;

// --- Figures in dialogs ----------------------------------------------------------------------------------------------

void cltShapeManager::CreateUIModelViewer()
{
    // Later calls keep the viewer and the figures in it.
    if (!viewer)
        viewer = MakeOwned<cltUIModelViewer>(*this);
}

void cltShapeManager::ReleaseDialogModels(CDUIDialog* dialog, bool once)
{
    if (viewer)
        viewer->ReleaseDialogSlots(dialog, once);
}

void cltShapeManager::UpdateShapeModel(int32_t mode)
{
    PROFILE("cltShapeManager::UpdateShapeModel");
    if (viewer)
        viewer->Update(mode);
}

void cltShapeManager::DrawShapeModel(uint8_t layer)
{
    PROFILE("cltShapeManager::DrawShapeModel");
    // The viewer's own layer decides which of the calls draws, so its figures are drawn for one
    // layer and not for both.
    if (viewer && viewer->GetDrawLayer() == layer)
        viewer->Draw();
}

// --- Looking into models ---------------------------------------------------------------------------------------------

bool cltShapeManager::HasPart(Char3DKey character, const char* slot, const char* part) const
{
    if (character.IsNone() || !slot)
        return false;
    if (viewSystem)
        return viewSystem->HasCharPart(character.handle, slot, part);
    auto* chars = FiguresOf(character);
    return chars && chars->HasCharPart(character, slot, part);
}

bool cltShapeManager::HasNode(Char3DKey character, const char* name) const
{
    if (character.IsNone() || !name)
        return false;
    if (viewSystem)
        return viewSystem->HasCharNode(character.handle, name);
    auto* chars = FiguresOf(character);
    return chars && chars->HasCharNode(character, name);
}

std::string cltShapeManager::GetTexturePrefix(int32_t kind) const
{
    const auto* info = FindKindInfo(kind);
    const NWorldManager* const world = GetCurrentWorldManager(); // all have the same models
    // With neither a view nor a world the prefix is empty, and ApplyTexture then leaves the
    // textures alone.
    auto* system = viewSystem ? viewSystem : world ? &world->GetChars().GetCharSubSystem() : nullptr;
    return info && system ? system->ResolveModelName(info->GetModelName()) : std::string();
}

std::string cltShapeManager::NodeName(ShapeTable table, int32_t id, int32_t kind) const
{
    const auto* slot = FindShapeSlot(table, id);
    if (!slot)
        return {};
    // For a slot that does not depend on the weapon class, info stays null and the plain name is
    // the answer.
    const auto* info = slot->byWeaponClass ? FindKindInfo(kind) : nullptr;
    // Kinds 3660 to 3669, both included, get the suffix whatever their flags; others must be
    // dressed and have a hero's kind index. A slot named X then becomes X_SWD for weapon type 1.
    const bool byClass =
        info && ((kind >= kFirstHeroLook && kind <= kLastHeroLook) || (IsDressed(*info) && IsHeroKindIndex(kind)));
    // Indexed by weapon type, so the order matters. Types 6 and 13 share the BOW nodes.
    static constexpr const char* weapons[kWeaponTypes] = { "NBS", "SWD", "STF", "AXE", "SPR", "GUN", "BOW", "CAN",
        "GTR", "SAW", "DBLSWD", "LTNSTF", "WHI", "BOW", "KNU" };
    return byClass ? std::string(slot->name) + "_" + weapons[size_t(info->GetWeaponType())] : slot->name;
}

// --- Declaring what a model has --------------------------------------------------------------------------------------

void cltShapeManager::DeclareSlots(N3DCAppearanceInfo* info, int32_t kind, Char3DKey character)
{
    const auto* kindInfo = FindKindInfo(kind);
    if (!info || !kindInfo || character.IsNone())
        return;
    const bool dressed = IsDressed(*kindInfo);

    const auto declarePart = [&](ShapeTable table, int32_t id)
    {
        const auto* slot = FindShapeSlot(table, id);
        if (slot->kind == ShapeSlotKind::Part && HasPart(character, slot->name))
            info->RegisterPart(slot->name);
    };
    if (dressed)
    {
        // These ids must be in the tables, as declarePart uses the slot it finds without a check.
        for (const int32_t id : { 0, 1 })
            declarePart(ShapeTable::Appearance, id);
        for (const int32_t id : { kArmourSlot, kTrousersSlot, kGlovesSlot, kBootsSlot })
            declarePart(ShapeTable::Equipment, id);
    }

    const auto declareNode = [&](const std::string& name)
    {
        if (HasNode(character, name.c_str()))
            info->RegisterSlot(name.c_str());
    };
    // Creatures carry nothing on these nodes. Undressed persons get the two weapon nodes only,
    // which works because those are numbered below kHatNode.
    if (!kindInfo->HasAtbFlag(kCreature))
        for (const int32_t node : { kMainWeaponNode, kSecondWeaponNode, kHatNode, kBodyNode })
            if (node < kHatNode || dressed)
                declareNode(GetNodeName(node, kind));
    // The table's end is the first id without a slot, so the dummy ids must run from 0 without a
    // gap.
    for (int32_t dummy = 0; FindShapeSlot(ShapeTable::Dummy, dummy); dummy++)
    {
        // Dummies 4 to 9 and those from kMainWeaponBack on are for persons, the tail for monsters;
        // the rest are tried on every kind.
        const bool ofPersons = (dummy >= 4 && dummy <= 9) || dummy >= kMainWeaponBack;
        if ((ofPersons && !kindInfo->HasAtbFlag(kPerson)) ||
            (dummy == kTailDummy && !kindInfo->HasAtbFlag(KindFlag::MONSTER)))
            continue;
        declareNode(GetDummyName(dummy, kind));
    }
}
