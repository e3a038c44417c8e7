// The match as the player sees it: its windows, its news, the things on the map, and the result.
#pragma once

#include "core/Owned.h"
#include "engine/Char3DKey.h"
#include "game/battlefield/cltBattleGroundIndunCommon.h"
#include "scenegraph/NiAVObject.h"

#include <map>
#include <string>
#include <vector>

class Concealment;
class NiMaterialProperty;
class cltCharClient;
class cltMsg;

class cltBattleGroundIndunClient : public cltBattleGroundIndunCommon
{
public:
    using cltBattleGroundIndunCommon::cltBattleGroundIndunCommon;

    void OnState(int32_t newState);
    void OnInfo(const cltMsg& msg);
    void OnAction(int32_t object, int32_t character, int32_t action);
    void OnScore(int32_t first, int32_t second);
    void OnResult(const BattleGroundResult& result) const;
    void Action(float seconds); // once a frame
    void Finish();
    bool HasLostPlayer() const; // he was taken to another map, and nobody has said that it is over for him
    void Leave();

    void SendReady(); // once
    bool RequestAction(int32_t character, int32_t object, bool takes);
    int32_t FindObjectAt(Point tile) const; // wherever it covers the ground; -1: none

private:
    bool IsHere() const; // the player stands on the match's map
    void OpenDialogs();
    void CloseDialogs();
    void ShowCountdown();
    void TryToFight();
    struct Thing // on the map
    {
        struct Part
        {
            NiPointer<NiAVObject> object;
            NiPointer<NiMaterialProperty> material;
            float alpha = 1; // its usual one
        };
        bool isThere = false;
        uint32_t id = 0; // of the map's object
        float alpha = 0;
        std::vector<Part> materials; // of what fades
    };
    void ShowObjects(float seconds);
    static void Fade(Thing& thing);
    void ShowColours();
    void TakeColoursOff();
    void RefreshMembers() const;
    void TellAction(const cltCharClient& actor, const cltBattleGroundObjectCommon& object, int32_t action) const;
    void TellHolder(int32_t character) const;

    Owned<Concealment> ofTheRoad; // its windows, as long as the match lasts
    int32_t map = -1;
    int32_t timeLimit = 0;
    bool wasHere = false; // the player, on its map
    bool readySent = false, fightCalled = false;
    float resultDelay = 6;     // 0: it waits for nothing
    int32_t shownNumber = 0;   // of the countdown
    std::vector<Thing> things; // by object
    struct Colours             // what a player wears: his team's badge, and the flag that he carries
    {
        Char3DKey figure;
        NiPointer<NiAVObject> badge, flag;
        int32_t object = -1;
        int32_t effect = 0; // in the flag's stead
    };
    std::map<int32_t, Colours> colours;
    std::map<std::string, NiPointer<NiAVObject>> models;
    std::map<int32_t, uint32_t> asked; // when, by object: the server is asked once a second
};
