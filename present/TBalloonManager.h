// What figures say, find and use in a battle, shown over them for a moment.
#pragma once

#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "engine/Char3DKey.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

class cltItem;

class TBalloonManager
{
public:
    TBalloonManager();
    ~TBalloonManager();

    void Create();
    void Destroy();
    void ShowBalloon(CharSlot character, int32_t squad, const char16_t* text); // 1.5 s
    void ShowBalloon(Char3DKey figure, const char16_t* text);
    // By the server's number of the character: on a battlefield he may be from anywhere. Without an item: that nothing
    // was found.
    void ShowItemGain(CharId charId, int32_t squad, const cltItem* item, int32_t count, bool battlefieldOnly);
    void ShowGoldGain(CharId charId, int32_t squad, int32_t amount, bool battlefieldOnly);
    void ShowItemUseDialog(int32_t owner, int32_t squad, bool battlefield);
    void CloseItemUseDialogs();
    void ClearAll();
    void Action();
    void Draw();

private:
    struct Display;
    Display* Add(int32_t kind, CharId charId, int32_t squad, float seconds, bool battlefieldOnly);
    Display* Add(int32_t kind, Char3DKey figure, float seconds); // null: nobody is there

    std::vector<std::unique_ptr<Display>> displays;
    Lives ofPlace{ LivesFor::Place, displays };
};
