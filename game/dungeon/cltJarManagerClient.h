// The jar: a game of stages in areas that the player chooses, for training or for a rank.
#pragma once

#include "core/Lifetime.h"
#include "net/records/Jar.h"

#include <cstddef>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

struct JarArea
{
    int32_t id = 0;
    int32_t mode = 0;
    int32_t titleText = 0, explainText = 0; // Interface
    std::u16string image;                   // of its button
    int32_t x = 0, y = 0;                   // likewise
};

class cltJarManagerClient
{
public:
    enum Mode : int32_t
    {
        kTraining = 0,
        kTactics = 1, // has ranks
        kNoMode = 2,
    };

    cltJarManagerClient(); // reads the tables

    int32_t GetMode() const { return mode; }
    void SetMode(int32_t chosen) { mode = chosen; }
    int32_t GetModeText(int32_t of) const; // 0 when it has none
    const JarArea* FindArea(int32_t id) const;
    std::vector<const JarArea*> CollectAreas(int32_t ofMode) const;

    void SelectArea(int32_t id);                     // asks for its state
    int32_t GetAreaId() const { return state.area; } // -1: none
    bool IsAreaTold() const { return isAreaTold; }   // what it costs, and what can be won there
    void RequestAreaInfo();
    void RequestAreaRank();
    bool CanStart() const; // tells the player why not
    void RequestStart();
    bool FormatMission(char16_t* out, size_t capacity, const JarReward& reward) const;

    // What the server tells. Of another area than the chosen one nothing is kept.
    void SetAreaInfo(const JarAreaState& told);
    void SetRanks(const JarRanks& told);
    void SetStageInfo(const JarStage& told);
    void SetTurnCount(int32_t count) { usedTurns = count; }
    void SetStageResult(const JarResult& told) { result = told; }
    void EnterBattleRoom();
    void LeaveBattleRoom();

    const JarAreaState& GetAreaInfo() const { return state; }
    const JarRanks& GetRanks() const { return ranks; }
    const JarStage& GetStageInfo() const { return stage; }
    int32_t GetUsedTurns() const { return usedTurns; }
    const JarResult& GetStageResult() const { return result; }
    bool IsInBattleRoom() const { return inBattleRoom; }
    void Reset(); // the player leaves the world

private:
    void LoadData();

    std::vector<JarArea> areas;
    std::map<int32_t, int32_t> modeTexts, missionTexts;

    int32_t mode = kNoMode;
    JarAreaState state;
    bool isAreaTold = false;
    JarRanks ranks;
    JarStage stage;
    int32_t usedTurns = 0;
    JarResult result;
    bool inBattleRoom = false;
    bool hasStage = false; // there: its way in may lead over another map
    Lives ofPlace{ LivesFor::Place, [this]
        {
            if (hasStage) // he was called away, and nobody has said that it is over
                LeaveBattleRoom();
        } };
    Lives ofHero{ LivesFor::Hero, mode, state, isAreaTold, ranks, stage, usedTurns, result, inBattleRoom, hasStage };
};
