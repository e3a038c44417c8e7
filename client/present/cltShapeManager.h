// Turns a character's kind, looks and motion into the parts of its 3D figure, and owns the figures in dialogs.
#pragma once

#include "client/present/ShapePartTables.h"
#include "client/present/ShapeRequest.h"
#include "core/Owned.h"

#include <cstdint>

class CDUIDialog;
class N3DCGESubSystem;
class NCharManager;
class cltCharCommon;
class cltUIModelViewer;
struct ShapeEffectCache;
struct ShapePartSlot;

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

    // --- Figures in the world ---
    void DeclareSlots(N3DCAppearanceInfo* info, int32_t kind, Char3DKey character); // first, for a new figure
    void ApplyShape(ShapeRequest& request, void* unused, bool refresh);
    void ApplyPart(ShapeRequest& request, const ShapePartSlot& part);
    void SetWeaponPlacement(ShapeRequest& request, int32_t attachNode, int32_t dummyNode, bool second);
    void ApplyAppearance(NCharManager* chars, ShapeRequest& request, ShapeEffectCache& effects);
    void ApplyViewerAppearance(N3DCGESubSystem* system, ShapeRequest& request);
    void AttachSymbol(NCharManager* chars, cltCharCommon* character, Char3DKey key, int32_t kind, int32_t index);

    const char* GetNodeName(int32_t node, int32_t kind) const;
    const char* GetDummyName(int32_t dummy, int32_t kind) const;
    bool HasPart(Char3DKey character, const char* slot, const char* part) const; // part null: anything
    bool HasNode(Char3DKey character, const char* name) const;
    const char* GetTexturePrefix(int32_t kind) const;
    const ShapePartTables& GetPartTables() const { return parts; }

private:
    ShapePartTables parts;
    Owned<cltUIModelViewer> viewer;
};
