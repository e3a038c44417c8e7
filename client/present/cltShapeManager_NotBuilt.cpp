/*
 * Gives the shape manager's methods bodies that only pass a label to NOT_BUILT, and defaults the
 * constructor and destructor. The lookups return what the macro yields, as text or bool. No body
 * writes parts or viewer, so GetPartTables and GetViewer keep giving what construction left there.
 */
#include "client/present/cltShapeManager.h"

#include "client/present/cltUIModelViewer.h"
#include "core/NotBuilt.h"

void cltShapeManager::CreateUIModelViewer() { NOT_BUILT("create uimodel viewer"); }

void cltShapeManager::ReleaseDialogModels(CDUIDialog*, bool) { NOT_BUILT("release dialog models"); }

void cltShapeManager::UpdateShapeModel(int32_t) { NOT_BUILT("update shape model"); }

void cltShapeManager::DrawShapeModel(uint8_t) { NOT_BUILT("draw shape model"); }

void cltShapeManager::DeclareSlots(N3DCAppearanceInfo*, int32_t, Char3DKey) { NOT_BUILT("declare slots"); }

void cltShapeManager::ApplyShape(ShapeRequest&, void*, bool) { NOT_BUILT("apply shape"); }

void cltShapeManager::ApplyPart(ShapeRequest&, const ShapePartSlot&) { NOT_BUILT("apply part"); }

void cltShapeManager::SetWeaponPlacement(ShapeRequest&, int32_t, int32_t, bool) { NOT_BUILT("set weapon placement"); }

void cltShapeManager::ApplyAppearance(NCharManager*, ShapeRequest&, ShapeEffectCache&)
{
    NOT_BUILT("apply appearance");
}

void cltShapeManager::ApplyViewerAppearance(N3DCGESubSystem*, ShapeRequest&) { NOT_BUILT("apply viewer appearance"); }

void cltShapeManager::AttachSymbol(NCharManager*, cltCharCommon*, Char3DKey, int32_t, int32_t)
{
    NOT_BUILT("attach symbol");
}

const char* cltShapeManager::GetNodeName(int32_t, int32_t) const { return NOT_BUILT("get node name"); }

const char* cltShapeManager::GetDummyName(int32_t, int32_t) const { return NOT_BUILT("get dummy name"); }

bool cltShapeManager::HasPart(Char3DKey, const char*, const char*) const { return NOT_BUILT("has part"); }

bool cltShapeManager::HasNode(Char3DKey, const char*) const { return NOT_BUILT("has node"); }

const char* cltShapeManager::GetTexturePrefix(int32_t) const { return NOT_BUILT("get texture prefix"); }

// Defaulted here and not in the class, because its header only declares cltUIModelViewer, while
// this file includes the full type that the viewer member owns.
cltShapeManager::cltShapeManager() = default;
cltShapeManager::~cltShapeManager() = default;
