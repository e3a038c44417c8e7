// A character in the 3D world: a model with its movements, exchangeable parts, carried items and effects, built from a
// preset or a bare actor once their files are loaded. What is asked of it before that is done as soon as it can be, in
// order.
//
//     TransformNode              place and turn
//       AdjustmentNode           shows one of the two
//         AttachmentNode         the model
//         IconNode               stands in for it
#pragma once

#include "core/Idle.h"
#include "engine/char3d/N3DCPresetData.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiPlane.h"
#include "scenegraph/NiSwitchNode.h"

#include <deque>
#include <optional>

class N3DCAppearanceInfo;
class N3DCCharManager;
class NiCollisionGroup;

class N3DCChar : public NiRefObject, private NiActorManager::CallbackObject
{
public:
    N3DCChar(N3DCCharManager& manager, int32_t handle);
    ~N3DCChar() override;

    N3DCCharManager& GetManager() const { return manager; }
    int32_t GetHandle() const { return handle; }
    int32_t GetLoadState() const { return loadState; } // LoadState
    bool IsReady() const { return loadState == kLoaded; }
    const N3DCPresetData* GetPreset() const { return preset.Get(); } // null: it has none
    N3DCActorData* GetActorData() const;
    N3DCActorInstance* GetActor() const { return IsReady() ? actor.Get() : nullptr; }

    // --- Scene ---
    NiNode* GetTransformNode() const { return transformNode; }
    NiSwitchNode* GetAdjustmentNode() const { return adjustmentNode; }
    NiNode* GetAttachmentNode() const { return attachmentNode; }
    NiNode* GetIconNode() const { return iconNode; }
    bool IsShowingModel() const { return adjustmentNode->GetIndex() == 0; }
    bool IsStopped() const { return touches; }                   // its last step was undone: something stands there
    NiAVObject* FindNode(const char* name) const;                // of the model; null: none
    bool GetNodePosition(const char* name, NiPoint3& out) const; // false: the character's own
    bool AttachNode(const char* parent, NiAVObject* node);
    bool DetachNodeFrom(const char* parent, NiAVObject* node);
    virtual void OnNodeAttached(NiAVObject* node); // brings a new branch up to date

    // --- Place. A rider that leads its mount passes these on to it; another one keeps its seat. ---
    void SetPosition(const NiPoint3& position);
    void SetRotation(float angle, const NiPoint3& axis);
    void SetScale(float scale);
    const NiPoint3& GetPosition() const { return GetPlacedNode().GetTranslate(); }
    const NiMatrix3& GetRotation() const { return GetPlacedNode().GetRotate(); }
    float GetScale() const { return transformNode->GetScale(); }
    void SetLocks(uint8_t value) { locks = value; } // bit 0 position, 1 scale, 2 rotation

    void RideOn(N3DCChar& mount, const char* mountNode, const char* ownNode, bool leads);
    void GetOff();
    bool IsRiding() const { return mount != nullptr; }
    N3DCChar* GetMount() const { return mount; }
    const std::vector<N3DCChar*>& GetRiders() const { return riders; }

    // --- Movements ---
    bool SetAnimation(int32_t sequence, float rate); // false: it has none of that name or has failed to load
    bool SetAnimationByName(const char* sequence, float rate);
    void SetAnimationSpeed(float rate);   // of the present movement
    void SetAnimationTime(float seconds); // from its begin
    bool RegisterAnimCallback(NiActorManager::Event event, int32_t sequence, const char* textKey = nullptr);

    // --- What it wears and carries ---
    void AttachItem(N3DCItemData* item, const char* node, const char* itemNode);
    void DetachItem(const char* node);
    N3DCItemInstance* FindItem(const char* node) const;
    void SetItemScale(const char* node, float scale);
    void SetItemScaleFactor(float factor) { itemScaleFactor = factor; }
    void ApplyPartTexture(N3DCTexturingData* texturing, const char* part);
    void RemovePartTexture(const char* part) { partTextures.erase(part); }
    void ApplyNodeTexture(N3DCTexturingData* texturing, const char* node);
    void RemoveNodeTexture(const char* node) { nodeTextures.erase(node); }
    void ChangePartModel(const char* part, const char* variant);
    bool AttachEffect(N3DCEffectData* effect, const char* node, const char* key, int32_t cycles, float size = 1);
    void DetachEffect(const char* key, bool endsCycle = true); // else it dies at once
    bool HasEffect(const char* key) const { return effects.find(key) != effects.end(); }

    void UpdateAppearanceInfo(N3DCAppearanceInfo* info); // once all that it names is loaded
    void ForgetAppearanceInfo(const N3DCAppearanceInfo* info);
    bool IsAppearancePending() const { return appearancePending; }

    // --- Requests ---
    // Now, when the character is ready; else later, with the time at which it was first tried. A failed character does
    // nothing.
    template <class F>
    bool Request(bool needsModel, F action, int32_t sign = 0)
    {
        if (commands.empty() && loadState != kLoading && (!needsModel || IsShowingModel()))
            return loadState != kLoadFailed && action(NiTimeController::kUnsetTime);
        commands.push_back({ needsModel, NiTimeController::kUnsetTime, action, sign });
        return true;
    }
    void ForgetRequests(int32_t sign) // there is a newer one
    {
        std::erase_if(commands, [=](const Command& command) { return command.sign == sign; });
    }

    NiNode* GetCollisionRoot() const { return collisionRoot; } // null before it is built
    void MoveOut(const NiPoint3& way, float time);             // of an obstacle

    // --- Switches ---
    bool frustumTest = true;  // out of sight it rests
    bool autoSequence = true; // a movement that ends is followed by one the preset names
    bool distanceLod = true;
    bool collides = true; // when the manager's collisions are on

    // --- A frame ---
    void CheckLoading(); // builds it as soon as its files are there
    // The three stages, with riders; and all of them, as far as somebody can see it.
    void RunUpdate(NiMeshUpdateProcess& process);
    void RunTransforms(NiMeshUpdateProcess& process);
    void RunPostUpdate(NiMeshUpdateProcess& process);
    void FullUpdate(NiMeshUpdateProcess& process, std::span<const NiPlane> frustum); // empty: all is in sight
    bool ProcessCommands(float time);                                                // true when any ran

protected:
    friend class N3DCCharManager;

    virtual void OnBuilt() {}               // the model is there
    void OnEvent(const std::string& event); // runs the preset's script for "OnCreated", "OnEndOfSequence:12" …
    virtual void Update(NiMeshUpdateProcess& process);
    virtual void UpdateTransforms(NiMeshUpdateProcess& process);
    virtual void PostUpdate(NiMeshUpdateProcess& process);

private:
    struct Command
    {
        bool needsModel;
        float firstTried;
        std::function<bool(float)> action;
        int32_t sign = 0;
    };
    // Other textures on some meshes; they get their own back when this goes.
    class Painted
    {
    public:
        Painted() = default;
        Painted(N3DCTexturingData* texturing, std::span<NiAVObject* const> roots);
        Painted(Painted&&) = default;
        Painted& operator=(Painted&& other) noexcept;
        ~Painted() { Restore(); }
        N3DCTexturingData* GetData() const { return data; }

    private:
        void Restore();
        NiPointer<N3DCTexturingData> data;
        std::vector<std::pair<NiPointer<NiMesh>, NiPointer<NiProperty>>> before;
    };
    struct Effect
    {
        std::vector<NiPointer<NModelBirthAndDeath>> models;
    };

    NiNode& GetPlacedNode() const { return mount ? *mount->transformNode : *transformNode; }
    void Build();
    void CollectLodNodes();
    void BuildCollisionRoot();
    void SelectLod();
    void PlaceOnMount();
    void HangItem(N3DCItemInstance& item, size_t piece, const std::string& itemNode, const std::string& node);
    void ApplyAppearance();
    bool PlayAnimation(int32_t sequence, float rate, float asked);

    void AnimActivated(NiActorManager*, int32_t sequence, float time, float eventTime) override;
    void AnimDeactivated(NiActorManager*, int32_t sequence, float time, float eventTime) override;
    void TextKeyEvent(NiActorManager*, int32_t sequence, const NiFixedString& textKey, const NiTextKeyMatch*,
        float time, float eventTime) override;
    void EndOfSequence(NiActorManager*, int32_t sequence, float time, float eventTime) override;

    N3DCCharManager& manager;
    const int32_t handle;
    int32_t loadState = kNotLoaded;
    N3DCUse<N3DCPresetData> preset;
    N3DCUse<N3DCActorData> actorData; // without a preset
    NiPointer<N3DCActorInstance> actor;

    const NiPointer<NiNode> transformNode, attachmentNode, iconNode;
    const NiPointer<NiSwitchNode> adjustmentNode;
    NiPointer<NiSwitchNode> lodRoot;
    std::vector<NiNode*> lodNodes; // by level; null where there is none
    int32_t lodLevel = -1;
    uint8_t locks = 0;

    N3DCChar* mount = nullptr;
    NiPointer<NiAVObject> mountNode, ridingNode;
    bool leadsMount = true;
    std::vector<N3DCChar*> riders;

    int32_t targetSequence = NiActorManager::kNoSequence; // until it plays
    float playRate = 1, now = 0;
    int32_t awaitedSequence = NiActorManager::kNoSequence; // asked for, but its file is still on its way
    float awaitedRate = 1;
    std::deque<Command> commands;
    N3DCAppearanceInfo* appearance = nullptr;
    bool appearancePending = false; // its files are still loading

    std::map<std::string, NiPointer<N3DCItemInstance>, std::less<>> items; // by the character's node
    std::map<std::string, float, std::less<>> itemScales;
    float itemScaleFactor = 1;
    std::map<std::string, Painted, std::less<>> partTextures, nodeTextures;
    std::map<std::string, Effect, std::less<>> effects;

    NiPointer<NiNode> collisionRoot;
    std::optional<NiPoint3> lastPosition; // none before it was put anywhere
    bool touches = false;
    Idle<bool> moved;
    bool isInside = false; // of something that was put over it: it may walk out
    bool visible = true;
};

// Less detail far from the reference: for all characters. Distances rise with the level.
void SetCharLodEnabled(bool on);
void SetCharLodDistance(int32_t level, float distance);
void SetCharLodReference(NiAVObject* reference);
