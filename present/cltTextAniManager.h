// Animated pictures over the screen, by name from their table. Callers ask for the index, then play.
#pragma once

#include "present/cltTexAniMainUnit.h"

#include <vector>

class cltTextAniManager
{
public:
    static bool LoadTextAniIndex(); // before the first object is made

    cltTextAniManager();

    static int32_t GetAniIndex(const char16_t* name); // -1 unknown
    static int32_t DrawBattleBegin();                 // one of those that a fight can begin with; -1: there is none
    bool PlayAni(int32_t index, bool start);          // to its end, or until false stops it when it loops
    void HoldAni(int32_t index);                      // one that fills the screen stands on its first picture…
    void EndAni(int32_t index);                       // …and runs from here
    bool IsPlaying(int32_t index) const;
    void StopAll();
    void SetUnitTexture(int32_t index, const char* node, const char* file);
    void ShowCorpsCard(const char16_t* name);

    void SetBackGroundTexture(); // before the world is drawn
    void Draw();                 // after it

private:
    cltTexAniMainUnit* Find(int32_t index) const
    {
        return index >= 0 && size_t(index) < units.size() ? units[size_t(index)].get() : nullptr;
    }

    std::vector<std::unique_ptr<cltTexAniMainUnit>> units; // by their numbers; null: the table says nothing of it
};
