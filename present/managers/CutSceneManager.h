// Starts a scripted scene when the player does what it waits for. The own character stands still while one plays.
#pragma once

#include "core/Geometry.h"
#include "core/Lifetime.h"
#include "present/managers/CutScene.h"

#include <cstdint>
#include <map>
#include <vector>

class CutSceneManager
{
public:
    CutSceneManager();
    ~CutSceneManager();

    void OnQuestGreeting(int32_t quest);
    void OnQuestAccept(int32_t quest);
    void OnQuestClear(int32_t quest);
    void OnQuestEnd(int32_t quest);
    void OnEnterMap(int32_t map);
    void OnPosition(int32_t map, int32_t x, int32_t y);
    void OnUseItem(int32_t item);

    bool PlayById(int32_t id);
    bool Play(CutScene* scene, bool force); // held back while the loading screen shows
    void ProcessPending();                  // starts the one held back
    void StopCurrent();
    bool IsPlaying() const { return playing != nullptr; }
    void PlayTestCutScene();
    void Forget(const CutScene* scene); // it has ended
    CutScene* FindPlaying(uint64_t scriptHandle) const
    {
        return playing && playing->GetScriptHandle() == scriptHandle ? playing : nullptr;
    }

private:
    template <class Test>
    void PlayFirst(CutScene::Trigger trigger, Test test); // that the test accepts

    std::map<CutScene::Trigger, std::vector<CutScene>> scenes; // in the file's order
    CutScene* playing = nullptr;
    CutScene* pending = nullptr;
    Point lastPosition{ -1, -1 };
    Lives ofHero{ LivesFor::Hero, [this]
        {
            StopCurrent();
            pending = nullptr;
            lastPosition = { -1, -1 };
        } };
};
