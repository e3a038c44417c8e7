// An effect model with a life of its own: it is born, stands for a while, dies, waits for its particles and leaves the
// scene. An actor plays its sequences "birth", "stand" and "death"; a plain model lets its controllers run.
#pragma once

#include "scenegraph/NiActorManager.h"
#include "scenegraph/NiNode.h"

class NModelBirthAndDeath final : public NiNode, private NiActorManager::CallbackObject
{
    NI_OBJECT(NModelBirthAndDeath, NiNode);

public:
    explicit NModelBirthAndDeath(NiActorManager* actor);
    explicit NModelBirthAndDeath(NiAVObject* model);

    bool Start(int32_t cycles); // of standing; 0: endless. False: there is nothing to play
    bool Die(bool deferred);    // deferred: when the present cycle is over
    void SetSpeed(float factor) { speed = factor; }
    bool IsDying() const { return dying; }

    NiActorManager* GetActor() const { return actor; } // null: a plain model
    NiAVObject* GetModel() const { return model; }

    void UpdateDownward(NiMeshUpdateProcess& process) override;

protected:
    void CloneParts(NiCloningProcess& cloning) override;

private:
    enum Role
    {
        kBirth,
        kStand,
        kDeath,
        kRoleCount,
    };

    NModelBirthAndDeath(const NModelBirthAndDeath&) = default;
    void EndOfSequence(NiActorManager*, int32_t sequence, float time, float eventTime) override;
    bool Play(Role role);
    void AdvancePlain(float time);
    void LeaveWhenFaded();

    NiPointer<NiActorManager> actor;
    NiPointer<NiAVObject> model;
    int32_t sequences[kRoleCount] = { NiActorManager::kNoSequence, NiActorManager::kNoSequence,
        NiActorManager::kNoSequence };
    int32_t cycles = 0;
    float speed = 1;
    bool dying = false, deferredDeath = false;
    bool isStill = false; // it stands in its last pose, and no further round will end

    // Of a plain model.
    bool started = false;
    float startTime = NiTimeController::kUnsetTime, lastTime = NiTimeController::kUnsetTime, elapsed = 0;
    float length = 0; // to the end of its latest controller
};

NiPointer<NModelBirthAndDeath> CreateKfmModel(NiActorManager* actor); // null for null
NiPointer<NModelBirthAndDeath> CreateNifModel(NiAVObject* model);

// What the scene is done with goes later, when nothing is updated.
void ReleaseModelToCollector(NiObject* model); // any thread
void UpdateModelCollector();                   // once a frame: lets them go
