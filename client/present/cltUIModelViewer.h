// Figures, items and trees shown inside dialogs: 25 slots, each a small scene of its own. A wrong slot or kind does
// nothing.
#pragma once

#include <cstdint>

class CDUIControl;
class CDUIDialog;
class NiNode;
struct NiPoint3;
struct cltCharAppearance;

enum ViewKind : int32_t
{
    kViewCharacter = 1,
    kViewItem = 2,
    kViewTree = 3,
    kViewGroup = 4,
    kViewCluster = 5,
    kViewElement = 6,
};

class cltUIModelViewer
{
public:
    static constexpr int32_t kSlots = 25;

    // Answers the slot, -1 for none. Slot -1 asks for a free one.
    int32_t SetModel(bool creation, int32_t slot, int32_t kind, CDUIDialog* dialog, int32_t left, int32_t top,
        int32_t right, int32_t bottom, int32_t modelId, bool direct = false, int32_t index = 0, bool keepView = false,
        int32_t companion = 0);
    NiNode* PlaceViewControl(int32_t slot, CDUIDialog* dialog, NiNode* previous, int32_t value);
    bool ReleaseSlot(int32_t slot, CDUIDialog* dialog); // true while models remain
    void ReleaseDialogSlots(CDUIDialog* dialog, bool once);

    void SetSlotOptions(int32_t slot, bool shown, bool spinning, bool drawn);
    void SetAppearance(int32_t slot, const cltCharAppearance* appearance);
    void SetPartFlags(int32_t slot, int32_t index, uint32_t flags);
    void PlayMotion(int32_t slot, int32_t action, bool loop);
    int32_t GetModelKind(int32_t slot) const; // the model's id; 0 for a free slot
    bool IsShowingModel(int32_t slot, int32_t kind, CDUIDialog* dialog, int32_t modelId, int32_t companion) const;
    bool IsSlotInUse(int32_t slot, int32_t kind = 0) const;
    NiNode* GetViewNode(int32_t slot) const;

    void TurnModel(int32_t slot, float degrees, bool atOnce); // not while it spins
    void TiltModel(int32_t slot, float degrees, bool atOnce);
    void ZoomModel(int32_t slot, float percent, CDUIControl* control, bool smooth); // 14 … 200; the control ends there
    float GetZoom(int32_t slot) const;
    void SetSpinning(int32_t slot, bool on);
    void SetRotationSpeed(int32_t slot, float speed);
    void SetLiveDraw(int32_t slot, bool on); // each frame, else once into a texture
    void SetModelAlpha(int32_t slot, float alpha);
    void PlaceModelAt(int32_t slot, const char* node, const NiPoint3& offset, bool models);
    void AimCamera(int32_t slot, const NiPoint3& target);
    void MoveCamera(int32_t slot, const NiPoint3& position);
    bool AttachViewEffect(int32_t slot, int32_t effect, float scale, int32_t a = 0, int32_t b = 0);
    void SetDrawLayer(uint8_t layer) { drawLayer = layer; } // 1 while a dialog covers the screen
    uint8_t GetDrawLayer() const { return drawLayer; }

    void Update(int32_t mode);
    void Draw();

private:
    uint8_t drawLayer = 0;
};
