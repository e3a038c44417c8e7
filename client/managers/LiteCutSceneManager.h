// Short scenes without a script: lines that a figure says when the player does what they wait for.
#pragma once

#include <cstdint>
#include <vector>

struct LiteCutSceneRow
{
    int32_t script = -1;
    int32_t kind = 0; // of the figure that speaks
    int32_t values[4] = { 50, 0, 0, 100 };
    int32_t textId = 0;
};

class LiteCutSceneManager
{
public:
    LiteCutSceneManager();
    ~LiteCutSceneManager();

    void OnQuestGreeting(int32_t quest);
    void OnQuestAccept(int32_t quest);
    void OnQuestClear(int32_t quest);
    void OnQuestEnd(int32_t quest);
    void OnNpcClick(int32_t kind);
    void OnEnterMap(int32_t map);
    void OnPosition(int32_t map, int32_t x, int32_t y);
    void OnUseItem(int32_t item);
    void OnNewMercenary(int64_t key, int32_t variant);

    bool GetScriptRows(int32_t script, std::vector<LiteCutSceneRow>& rows) const;
    void RequestRetry() { retry = true; }
    void ResetTriggers();
    void Update();

private:
    std::vector<LiteCutSceneRow> rows;
    bool retry = false;
};

void PlayLiteCutScene(const char16_t* script); // an empty script closes the dialog
void PlaySmallLiteCutScene(const char16_t* script);
