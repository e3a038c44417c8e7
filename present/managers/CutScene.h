// One scripted scene of CutScenes.ndt. Scripts know the class by this name.
#pragma once

#include "platform/Script.h"

#include <climits>
#include <cstdint>
#include <string>

class CutSceneDlg;
class CutSceneManager;

class CutScene
{
public:
    // The values count on from 0, so kUseItem is 7; one put in between shifts those after it.
    enum Trigger : int32_t
    {
        kNoTrigger = -1,
        kQuestGreeting = 0,
        kQuestAccept,
        kQuestClear,
        kQuestEnd,
        kQuestClick,
        kEnterMap,
        kEnterPosition,
        kUseItem,
    };

    void Start(CutSceneDlg* sceneDialog);
    void End();
    void MsgCallback(int32_t event, int32_t control);
    // The top bit is set and the id fills the low 32 bits: id 5 gives 0x8000000000000005. The cast
    // to uint32_t keeps an id of -1 out of the upper half. CutSceneManager::FindPlaying compares
    // this value with the playing scene's.
    uint64_t GetScriptHandle() const { return uint64_t(1) << 63 | uint32_t(id); } // none of a dialog's

    CutSceneManager* manager = nullptr;
    CutSceneDlg* dialog = nullptr; // while it plays
    int32_t id = -1;
    std::u16string name;
    Trigger trigger = kNoTrigger;
    int32_t extraValue = -1;
    int32_t map = -1;          // -1: any
    int32_t mapAttribute = -1; // -1: any
    int32_t target = -1;
    int32_t questStep = -1;
    int32_t x = INT_MIN, y = INT_MIN, radius = 0;
    int32_t item = -1;
    int32_t dialogValue = -1;
    bool played = false;
    std::u16string script;

private:
    platform::script::Value ToScript() const;
};
