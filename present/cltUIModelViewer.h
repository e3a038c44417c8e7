// Figures, items and trees shown inside dialogs: 25 views, each a small scene of its own with up to six models, which
// turns, tilts and zooms smoothly. A wrong slot, or one of another kind, does nothing.
//
// A view hangs in its dialog's own scene, or, when it is direct, is drawn by itself into a picture over the screen.
#pragma once

#include "core/Geometry.h"
#include "core/WindowId.h"
#include "game/char/cltCharAppearance.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPoint3.h"

#include <array>
#include <cstdint>
#include <memory>

class CDUIControl;
class CDUIDialog;
class ModelViewRenderer;
class N3DCAppearanceInfo;
class N3DCGESubSystem;
class NiAmbientLight;
class NiTexture;
class cltShapeManager;

enum ViewKind : int32_t
{
    kNoView = 0,
    kViewCharacter = 1,
    kViewItem = 2,
    kViewTree = 3,
    kViewGroup = 4, // of three characters, each with a companion
    kViewCluster = 5,
    kViewElement = 6,
};

class cltUIModelViewer
{
public:
    static constexpr int32_t kSlots = 25, kParts = 6, kCompanionOffset = 3; // model n's companion is model n + 3

    explicit cltUIModelViewer(cltShapeManager& shapes);
    ~cltUIModelViewer();

    // Answers the slot, -1 for none. Slot -1 asks for a free one; another model in a used slot replaces the old one,
    // and `keepView` keeps how it was turned. The companion is a mount or pet.
    int32_t SetModel(bool creation, int32_t slot, int32_t kind, CDUIDialog* dialog, int32_t left, int32_t top,
        int32_t right, int32_t bottom, int32_t modelId, bool direct = false, int32_t index = 0, bool keepView = false,
        int32_t companion = 0);
    // Shows the view in the dialog, in place of an earlier one. Null for a direct view.
    NiNode* PlaceViewControl(int32_t slot, CDUIDialog* dialog, NiNode* previous, int32_t value);
    bool ReleaseSlot(int32_t slot, CDUIDialog* dialog); // the current model; true while others remain
    void ReleaseDialogSlots(CDUIDialog* dialog, bool once);

    void SetSlotOptions(int32_t slot, bool shown, bool spinning, bool drawn);
    void SetLiveDraw(int32_t slot, bool on);  // each frame, else once into a texture
    int32_t GetModelKind(int32_t slot) const; // the model's id; 0 for a free slot
    bool IsShowingModel(int32_t slot, int32_t kind, CDUIDialog* dialog, int32_t modelId, int32_t companion) const;
    bool IsSlotInUse(int32_t slot, int32_t kind = kNoView) const; // any kind
    NiNode* GetViewNode(int32_t slot) const;
    NiTexture* GetPicture(int32_t slot) const; // of a direct view; null until it was drawn

    // --- Turning: not while it spins by itself ---
    void TurnModel(int32_t slot, float degrees, bool atOnce);
    void TiltModel(int32_t slot, float degrees, bool atOnce);
    void ZoomModel(int32_t slot, float percent, CDUIControl* control, bool smooth); // disables the control at the ends
    float GetZoom(int32_t slot) const;
    void SetRotationSpeed(int32_t slot, float degreesAStep);
    void AimCamera(int32_t slot, const NiPoint3& target); // direct views
    void MoveCamera(int32_t slot, const NiPoint3& by);
    void PlaceModelAt(int32_t slot, const char* node, const NiPoint3& offset, bool models);
    void MoveModel(int32_t slot, int32_t index, const NiPoint3& target, float step); // so far a step, on each axis

    // --- Characters ---
    void SetAppearance(int32_t slot, const cltCharAppearance* appearance); // null: bare
    void SetPartFlags(int32_t slot, int32_t index, uint32_t visibility);   // ShapeVisibility
    void PlayMotion(int32_t slot, int32_t action, bool loop);              // else he waits again afterwards
    void SetModelAlpha(int32_t slot, float alpha);
    void ShadeModel(int32_t slot, bool on); // it stands in little light
    bool AttachViewEffect(int32_t slot, int32_t effect, float scale, int32_t a = 0, int32_t b = 0);

    void SetDrawLayer(uint8_t layer) { drawLayer = layer; } // 1 while a dialog covers the screen
    uint8_t GetDrawLayer() const { return drawLayer; }

    void Update(int32_t mode); // 1: only when something was changed
    void Draw();               // the direct views that no dialog draws: on layer 1 all of them
    bool HasViewsOf(WindowId dialog) const;
    void DrawViewsOf(WindowId dialog); // so that windows in front of it cover them

private:
    struct Part // one model of a view
    {
        int32_t modelId = 0;
        bool isCompanion = false, isPaired = false;
        float fitScale = 1, sizeFactor = 1;
        NiPointer<NiAVObject> object; // its child of the view's node
        // Characters
        int32_t handle = -1;
        bool dressed = false;
        cltCharAppearance appearance;
        std::unique_ptr<N3DCAppearanceInfo> info;
        int32_t motion = 0;
        uint32_t visibility = 0; // 0: not given
        int32_t nextMotion = 0;  // after the present one; 0: it goes on
        float motionEnd = 0;
        // Where it is on its way to
        NiPoint3 target;
        float step = 0; // 0: it stands
    };

    struct Turn // towards its target, a step a frame
    {
        float target = 0, current = 0;
        void Step(float max);
    };

    struct Slot
    {
        int32_t kind = kNoView, userValue = 0;
        WindowId dialogId;
        Rect rect;
        NiPointer<NiNode> node;
        std::unique_ptr<ModelViewRenderer> renderer; // of direct views
        bool shown = false, drawn = false, live = false, spinning = false, smoothZoom = true;
        float rotationSpeed = 10;
        Turn turn, tilt, zoom{ 100, 100 };
        float lastTime = 0;
        int32_t current = 0;
        std::array<std::unique_ptr<Part>, kParts> parts;

        Slot();
        ~Slot();
        Slot(Slot&&) noexcept;
        Slot& operator=(Slot&&) noexcept;
        Part* Current() const { return parts[size_t(current)].get(); }
        Part* Mount() const // that the current one sits on; null: it stands
        {
            return Current() && Current()->isPaired ? parts[size_t(current + kCompanionOffset)].get() : nullptr;
        }
        bool IsCharacters() const { return kind == kViewCharacter || kind == kViewGroup; }
    };

    Slot* Find(int32_t slot);
    const Slot* Find(int32_t slot) const { return const_cast<cltUIModelViewer*>(this)->Find(slot); }
    int32_t FindFreeSlot() const;
    bool LoadPart(Slot& slot, int32_t index, int32_t modelId, int32_t companion);
    bool LoadCharacter(Part& part, int32_t kind, bool companion);
    static NiPointer<NiAVObject> LoadModelFile(int32_t kind, int32_t modelId);
    void RemovePart(Slot& slot, int32_t index);
    void Frame(Slot& slot);
    bool MakeRenderer(Slot& slot);

    bool IsDrawnBy(const Slot& slot, WindowId dialog) const;
    static void Draw(Slot& slot);
    float Animate(Slot& slot, float now); // the steps that are due
    void EndMotions(Slot& slot, float now);
    static void MoveParts(Slot& slot, float steps);
    void StartMotion(Slot& slot, Part& part, int32_t action);
    void DressWhenLoaded(Slot& slot);
    void SeatRider(Slot& slot);
    void ApplyShape(Slot& slot, Part& part);

    cltShapeManager& shapes;
    std::array<Slot, kSlots> slots;
    std::unique_ptr<N3DCGESubSystem> characters; // made for the first one
    NiPointer<NiAmbientLight> light, shade;
    uint8_t drawLayer = 0;
    bool changed = false;
};

cltUIModelViewer& GetModelViewer(); // made for the first figure
