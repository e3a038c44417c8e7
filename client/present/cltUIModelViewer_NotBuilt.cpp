#include "client/present/cltUIModelViewer.h"

#include "core/NotBuilt.h"

NiNode* cltUIModelViewer::PlaceViewControl(int32_t, CDUIDialog*, NiNode*, int32_t)
{
    return NOT_BUILT("place view control");
}

bool cltUIModelViewer::ReleaseSlot(int32_t, CDUIDialog*) { return NOT_BUILT("release slot"); }

void cltUIModelViewer::ReleaseDialogSlots(CDUIDialog*, bool) { NOT_BUILT("release dialog slots"); }

void cltUIModelViewer::SetSlotOptions(int32_t, bool, bool, bool) { NOT_BUILT("set slot options"); }

void cltUIModelViewer::SetAppearance(int32_t, const cltCharAppearance*) { NOT_BUILT("set appearance"); }

void cltUIModelViewer::SetPartFlags(int32_t, int32_t, uint32_t) { NOT_BUILT("set part flags"); }

void cltUIModelViewer::PlayMotion(int32_t, int32_t, bool) { NOT_BUILT("play motion"); }

int32_t cltUIModelViewer::GetModelKind(int32_t) const { return NOT_BUILT("get model kind"); }

bool cltUIModelViewer::IsShowingModel(int32_t, int32_t, CDUIDialog*, int32_t, int32_t) const
{
    return NOT_BUILT("is showing model");
}

NiNode* cltUIModelViewer::GetViewNode(int32_t) const { return NOT_BUILT("get view node"); }

void cltUIModelViewer::TurnModel(int32_t, float, bool) { NOT_BUILT("turn model"); }

void cltUIModelViewer::TiltModel(int32_t, float, bool) { NOT_BUILT("tilt model"); }

void cltUIModelViewer::ZoomModel(int32_t, float, CDUIControl*, bool) { NOT_BUILT("zoom model"); }

float cltUIModelViewer::GetZoom(int32_t) const { return NOT_BUILT("get zoom"); }

void cltUIModelViewer::SetSpinning(int32_t, bool) { NOT_BUILT("set spinning"); }

void cltUIModelViewer::SetRotationSpeed(int32_t, float) { NOT_BUILT("set rotation speed"); }

void cltUIModelViewer::SetLiveDraw(int32_t, bool) { NOT_BUILT("set live draw"); }

void cltUIModelViewer::SetModelAlpha(int32_t, float) { NOT_BUILT("set model alpha"); }

void cltUIModelViewer::PlaceModelAt(int32_t, const char*, const NiPoint3&, bool) { NOT_BUILT("place model at"); }

void cltUIModelViewer::AimCamera(int32_t, const NiPoint3&) { NOT_BUILT("aim camera"); }

void cltUIModelViewer::MoveCamera(int32_t, const NiPoint3&) { NOT_BUILT("move camera"); }

void cltUIModelViewer::Update(int32_t) { NOT_BUILT("update"); }

void cltUIModelViewer::Draw() { NOT_BUILT("draw"); }
