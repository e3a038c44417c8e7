// Moves the camera by itself: close to an NPC, from one figure to another, along prepared paths. Afterwards it stands
// where it was.
#pragma once

#include "client/present/CameraRecord.h"
#include "engine/Char3DKey.h"

#include <cstdint>

class NiAVObject;

class NCameraControl
{
public:
    void Action();
    void EndCameraWork();
    void EndMode();
    bool SetCameraNpc(Char3DKey character, int32_t mode, bool useHCamera); // mode 0 from afar, 1 close
    void SaveCamera();
    void RestoreCamera();
    void SetBattleCameraPosition(uint32_t preset); // 0 … 12
    void ApplyCameraRecord(const CameraRecord& record);
    void SetDoodadCamera(int16_t x, int16_t y); // through the "QCAMERA" of the map object on the tile
    void SetEventCamera(const char* folder, Char3DKey character);
    void UseCameraNode(NiAVObject* node); // restores when it is no camera
    void UseOwnCamera();

    void StartFaceBetween(Char3DKey from, Char3DKey to, int32_t secondMs, int32_t ms, float distance);
    void StartTween(const CameraState& from, const CameraState& to, int32_t ms);
    void StartPresetMove(int32_t from, int32_t to, int32_t ms, Char3DKey character, bool reverse);
    void StartPresetTurn(int32_t preset, int32_t ms, int32_t secondMs, Char3DKey character, bool reverse);
    void StartOrbit(Char3DKey character, int32_t mode, int32_t ms, int32_t secondMs);
    void StartTargetMove(float x, float y, float z, int32_t ms, int32_t secondMs);
    void StartFullTurn();
    void StartSway();
    void StartProduction(Char3DKey character, int32_t type);                              // once in 10 s
    int32_t StartWorkOn(Char3DKey character, int32_t work, int32_t ms, int32_t secondMs); // 0 busy, -1 switched off

    bool IsRunning() const { return running; }
    bool IsCloseUp() const { return closeUp; }
    int32_t GetWorkId() const { return workId; }
    bool IsEnabled() const { return enabled; }
    void SetEnabled(bool on) { enabled = on; }
    void SetInterfaceHidden(bool on);

private:
    bool running = false, closeUp = false, enabled = true;
    int32_t workId = 0;
};
