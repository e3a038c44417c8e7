// Turns a character's kind, looks, equipment and motion into the parts of its 3D figure, and owns the figures in
// dialogs.
//
//     shapes->DeclareSlots(info, kind, character);  once for a new figure
//     shapes->ApplyShape(request, nullptr, true);   at each change
//     shapes->ApplyAppearance(chars, request, glow);
#pragma once

#include "core/Owned.h"
#include "present/ShapePartTables.h"
#include "present/ShapeRequest.h"
#include "present/ShapeSlots.h"
#include "present/cltItemEffectManager.h"
#include "scenegraph/NiPointer.h"

#include <array>
#include <cstdint>
#include <string>

class CDUIDialog;
class N3DCGESubSystem;
class NCharManager;
class NiAVObject;
class NiObject;
class cltCharCommon;
class cltItemInfo;
class cltKindInfo;
class cltUIModelViewer;

// Which glows a character has now, so that they are exchanged only when they change.
struct ShapeEffectCache
{
    int32_t weapon = 0;
    int32_t rankEffects[2] = { -1, -1 };
    int32_t setEffect = -1;
};

class cltShapeManager
{
public:
    cltShapeManager();
    ~cltShapeManager();

    // --- Figures in dialogs ---
    void CreateUIModelViewer();
    cltUIModelViewer* GetViewer() const { return viewer.get(); } // null before the first figure
    void ReleaseDialogModels(CDUIDialog* dialog, bool once);     // when a dialog closes
    void UpdateShapeModel(int32_t mode);
    void DrawShapeModel(uint8_t layer); // 1 before the dialogs, 0 after them
    // While set, characters are those of a dialog's view, and not those of the current world.
    void SetViewSystem(N3DCGESubSystem* system) { viewSystem = system; }

    // --- Figures in the world ---
    void DeclareSlots(N3DCAppearanceInfo* info, int32_t kind, Char3DKey character);
    void ApplyShape(ShapeRequest& request, void* unused, bool placeWeapons);
    void ApplyPart(ShapeRequest& request, const ShapePartSlot& part);
    // Into the hand in a fight, else on the back; false: the model has no such places, and it is a part as any other.
    bool SetWeaponPlacement(ShapeRequest& request, int32_t attachNode, int32_t dummyNode);
    void ApplyAppearance(NCharManager* chars, ShapeRequest& request, ShapeEffectCache& effects);
    void ApplyViewerAppearance(N3DCGESubSystem* system, ShapeRequest& request);
    // What stands for the character: kind 0 nothing, 1 one of the three symbols, which is answered, 2 the model.
    NiPointer<NiAVObject> AttachSymbol(
        NCharManager* chars, cltCharCommon* character, Char3DKey key, int32_t kind, int32_t index);

    std::string GetNodeName(int32_t node, int32_t kind = 0) const { return NodeName(ShapeTable::Attach, node, kind); }
    std::string GetDummyName(int32_t dummy, int32_t kind = 0) const { return NodeName(ShapeTable::Dummy, dummy, kind); }
    bool HasPart(Char3DKey character, const char* slot, const char* part = nullptr) const; // part null: anything
    bool HasNode(Char3DKey character, const char* name) const;
    std::string GetTexturePrefix(int32_t kind) const;
    const ShapePartTables& GetPartTables() const { return parts; }
    const cltItemEffectManager& GetItemEffects() const { return itemEffects; }

    // The model of an item or a choice, as the figure's data names it; empty when there is none. A digit takes the
    // place of the name's last letter.
    std::string BuildPartKey(ShapeTable table, int32_t slot, int32_t kind, int32_t value, int32_t digit = -1) const;

private:
    struct Choice // a part's model and its texture
    {
        std::string key;     // empty: the default
        std::string mapBase; // empty: as the key
        std::string map = "MAP00";
    };

    std::string NodeName(ShapeTable table, int32_t id, int32_t kind) const;
    std::string AttachedKey(int32_t slot, const cltKindInfo& kind, int32_t item) const;
    void ApplyScale(ShapeRequest& request);
    void ApplyAttached(ShapeRequest& request, const ShapePartSlot& part);
    void AttachAt(ShapeRequest& request, int32_t attachNode, const std::string& node, int32_t item);
    void ApplyBodyPart(ShapeRequest& request, const ShapePartSlot& part);
    Choice ChooseHead(const ShapeRequest& request, const ShapePartSlot& part) const;
    bool ChooseEquipment(ShapeRequest& request, const ShapePartSlot& part, Choice& choice) const;
    Choice DefaultChoice(const ShapeRequest& request, const ShapePartSlot& part, const std::string& current) const;
    void ApplyTexture(N3DCAppearanceInfo& info, int32_t kind, const char* slot, const Choice& choice) const;

    void ApplyRankEffect(NCharManager& chars, const ShapeRequest& request, ShapeEffectCache& effects, int32_t hand);
    void ApplySetEffect(NCharManager& chars, const ShapeRequest& request, ShapeEffectCache& effects);
    std::string WeaponEffectNode(const ShapeRequest& request, int32_t hand) const;

    ShapePartTables parts;
    cltItemEffectManager itemEffects;
    Owned<cltUIModelViewer> viewer;
    N3DCGESubSystem* viewSystem = nullptr;
    std::array<NiPointer<NiObject>, 3> symbols; // actors, or models that stand still
    bool symbolsLoaded = false;
};
