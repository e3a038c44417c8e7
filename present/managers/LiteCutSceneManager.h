// Short scenes without a script: lines that figures say when the player does what a scene waits for. They play in one
// of two windows, where he turns the lines himself, or as lines over the game, in a given time.
#pragma once

#include "core/Geometry.h"
#include "core/Lifetime.h"

#include <cstdint>
#include <map>
#include <span>
#include <string>
#include <string_view>
#include <vector>

struct LiteCutSceneRow
{
    int32_t script = -1;
    int32_t kind = -1;               // of the figure that speaks
    int32_t left = 50, top = 0;      // where it stands, in percent of the window
    int32_t scale = 0, height = 100; // percent
    int32_t textId = -1;

    std::u16string GetText() const; // with the player's name in its place
};

class cltKindInfo;

class LiteScriptSequence // over the game
{
public:
    bool Play(std::vector<LiteCutSceneRow> script, int32_t totalMs); // false: it has no time, or no lines
    bool IsRunning() const { return !lines.empty(); }
    void Step(); // each frame

private:
    void Say() const;

    std::vector<LiteCutSceneRow> lines;
    size_t line = 0;
    uint32_t lineStart = 0, lineMs = 0;
};

class LiteCutSceneManager
{
public:
    LiteCutSceneManager(); // reads the tables

    void OnQuestGreeting(int32_t quest);
    void OnQuestAccept(int32_t quest);
    void OnQuestClear(int32_t quest);
    void OnQuestEnd(int32_t quest);
    void OnNpcClick(int32_t kind);
    void OnEnterMap(int32_t map);
    void OnPosition(int32_t map, int32_t x, int32_t y);
    void OnUseItem(int32_t item);
    void OnNewMercenary(const cltKindInfo& kind);
    void PlayScript(int32_t script); // when the player has time for it; an unknown one: nothing

    std::vector<LiteCutSceneRow> GetScriptRows(int32_t script) const;
    void RequestRetry() { retry = true; } // of the scene that was held back
    void ResetTriggers();
    void Update(); // each frame

private:
    enum Trigger : int32_t
    {
        kNoTrigger = -1,
        kQuestGreeting,
        kQuestAccept,
        kQuestClear,
        kQuestEnd,
        kNpcClick,
        kEnterMap,
        kEnterPosition,
        kUseItem,
        kNewMercenary,
    };
    enum Presentation : int32_t
    {
        kWindow,
        kSmallWindow,
        kOverGame,
    };
    struct Scene
    {
        int32_t script = -1, presentation = -1;
        Trigger trigger = kNoTrigger;
        int32_t quest = -1;
        int32_t map = -1, mapAttribute = -1; // -1: any
        int32_t x = -1, y = -1, radius = 0;
        int32_t kind = -1, item = -1;
        uint64_t classMask = 0; // whom the player has won
        int32_t classVariant = 0;
        int32_t playMs = 0;
        bool enabled = true;
    };

    void LoadScenes();
    static Trigger FindTrigger(std::u16string_view name);
    static bool CanFire(const Scene& scene);
    static bool IsAttributeHere(const Scene& scene, int32_t map);
    bool IsShowing(int32_t presentation) const;
    template <class Test>
    void FireFirst(Trigger trigger, Test test); // that the test accepts
    void Fire(Scene& scene);
    bool Show(const Scene& scene); // false: the player is busy, and it waits

    std::vector<LiteCutSceneRow> rows;
    std::map<Trigger, std::vector<Scene>> scenes; // in the file's order
    LiteScriptSequence overGame;
    Scene pending; // without a script: none
    Point lastPosition{ -1, -1 };
    bool isInside = false; // the reach of a place
    bool retry = false;
    Lives ofHero{ LivesFor::Hero, overGame, lastPosition, isInside, retry, [this] { ResetTriggers(); } };
};

// False, and the window closes, when there is nothing to say.
bool PlayLiteCutScene(std::vector<LiteCutSceneRow> script);
bool PlaySmallLiteCutScene(std::vector<LiteCutSceneRow> script);
