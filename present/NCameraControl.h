// Moves the camera by itself: close to an NPC, from one figure to another, round the player, through cameras that stand
// in models. Afterwards it is where it was.
#pragma once

#include "engine/Char3DKey.h"
#include "present/CameraRecord.h"
#include "scenegraph/NiPointer.h"

#include <array>
#include <cstdint>

class NBaseCamera;
class NiAVObject;

class NCameraControl
{
public:
    static constexpr size_t kBattlePositions = 13;

    NCameraControl(); // reads the battle camera's places
    ~NCameraControl();

    void Action();        // once a frame
    void EndCameraWork(); // cuts a move short and brings camera and interface back
    void EndMode();

    void SaveCamera(); // of the current world; sets the field of view for it
    void RestoreCamera();
    void SetBattleCameraPosition(uint32_t preset); // 0 … 12
    void ApplyCameraRecord(const CameraRecord& record);
    const CameraRecord& GetBattlePosition(size_t preset) const { return battlePositions[preset]; }

    // --- Close-ups and cameras of models ---
    enum NpcView : int32_t
    {
        kFromAfar,
        kFromNear,
    };
    bool SetCameraNpc(Char3DKey character, int32_t view, bool useHCamera);
    void SetDoodadCamera(int16_t x, int16_t y); // through the "QCAMERA" of the map object on the path cell
    void SetEventCamera(const char* folder, Char3DKey character);
    void UseCameraNode(NiAVObject* node); // restores when it is no camera
    void UseOwnCamera();

    // --- Moves; times in milliseconds ---
    void StartTween(const CameraState& from, const CameraState& to, int32_t ms);
    void StartFaceBetween(Char3DKey from, Char3DKey to, int32_t turnMs, int32_t ms, float distance);
    void StartPresetMove(int32_t from, int32_t to, int32_t ms, Char3DKey character, bool reverse);
    void StartPresetTurn(int32_t preset, int32_t ms, int32_t turnMs, Char3DKey character, bool reverse);
    void StartOrbit(Char3DKey character, int32_t mode, int32_t ms, int32_t moveMs); // 12 nearer, 13 farther
    void StartTargetMove(float x, float y, float z, int32_t ms, int32_t moveMs);
    // Modes as of StartOrbit; degrees
    void StartAreaView(const NiPoint3& place, int32_t mode, float yaw, float pitch, int32_t ms, int32_t moveMs);
    void StartFullTurn();
    void StartSway();
    void StartProduction(Char3DKey character, int32_t type); // once in 10 s
    // 0: another move runs, -1: camera effects are off
    int32_t StartWorkOn(Char3DKey character, int32_t work, int32_t ms, int32_t secondMs);

    bool IsRunning() const { return move.kind != Kind::None; }
    bool IsCloseUp() const { return closeUp; }
    int32_t GetWorkId() const { return workId; }
    bool IsEnabled() const { return enabled; }
    void SetEnabled(bool on) { enabled = on; }
    void SetInterfaceHidden(bool on);

private:
    enum class Kind
    {
        None,
        Tween,
        Turn, // yaw alone goes on for ever round
        Sway,
        Model,      // through a camera of a model, until its animation ends
        Production, // by the camera's own offsets
    };

    struct Move
    {
        Kind kind = Kind::None;
        CameraState from, to;
        uint32_t start = 0;
        int32_t ms = 0, moveMs = 0; // the picture stands still between the end of the movement and that of the whole
        Char3DKey around;           // goes with this character,
        bool turnsAlong = false;    // and turns as he does,
        float facing = 0;           // who looked there when it began
        bool movesTarget = false;
    };

    struct Saved
    {
        CameraState state;
        float fieldOfView = 0;
        uint32_t world = 0;
    };

    NBaseCamera* Camera() const;
    CameraState CurrentState() const;
    void Apply(const CameraState& state);
    void Start(Kind kind, const CameraState& from, const CameraState& to, int32_t ms, int32_t moveMs = 0,
        Char3DKey around = {}, bool movesTarget = false);
    void TurnAlong(); // with the character that the move is about
    CameraState PresetAround(int32_t preset, Char3DKey character) const;
    bool LookThrough(NiAVObject* node); // its first camera
    void ReadBattlePositions();
    void StepSway(uint32_t now);

    std::array<CameraRecord, kBattlePositions> battlePositions{};
    Move move;
    Saved saved;
    bool isSaved = false, closeUp = false, enabled = true, throughNode = false, interfaceHidden = false;
    int32_t workId = 0;
    NiPointer<NiAVObject> eventModel;
    Char3DKey eventCharacter;
    float swayPhase = 0, swayDirection = 1;
    uint32_t lastStep = 0, lastProduction = 0;
};
