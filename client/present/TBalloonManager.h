// What figures say, find and use, shown over them for a moment.
#pragma once

#include <cstdint>

class cltItem;

class TBalloonManager
{
public:
    void Create();
    void Destroy();
    void ShowBalloon(int32_t character, int32_t squad, const char16_t* text); // 1.5 s
    void ShowItemGain(int32_t character, int32_t squad, const cltItem* item, int32_t count, bool battlefieldOnly);
    void ShowGoldGain(int32_t character, int32_t squad, int32_t amount, bool battlefieldOnly);
    void ShowItemUseDialog(int32_t owner, int32_t squad, bool battlefield);
    void CloseItemUseDialogs();
    void ClearAll();
    void Action();
    void Draw();
};
