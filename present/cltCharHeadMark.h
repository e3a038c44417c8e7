// What stands over a character's head: name, guild and title line with their marks, and for a while the picture of a
// monster. Each client character has one; the frame's last step shows or hides it.
#pragma once

#include "core/Geometry.h"
#include "engine/Char3DKey.h"
#include "engine/Forward.h"

#include <cstdint>
#include <memory>

struct HeadMarkInfo
{
    Char3DKey owner;
    Char3DKey mount; // that carries him; none: he stands
    const char16_t* name = nullptr;
    const char16_t* subText = nullptr; // when there is one, the rank stands higher
    NiAVObject* model = nullptr;       // the owner's own; null: asked of the character system
    Color colour = 0;                  // 0x00BBGGRR, with useColour or forceColour
    bool useColour = false;
    bool forceColour = false;
    bool largeFont = false;
    bool pink = false;
    bool red = false;
    bool highlight = false;
    bool raisable = false;
    int8_t side = -1;     // on a battlefield
    bool ownSide = false; // the player's own unit
    bool showTeamMark = false;
    bool defenceTeam = false;
    bool recommended = false;
    bool gameMaster = false;
    int32_t kind = 0;
    int16_t titleIcon = -1; // none
    uint8_t rank = 7;       // 0..6
};

class cltCharHeadMark
{
public:
    cltCharHeadMark();
    ~cltCharHeadMark();

    void Build(const HeadMarkInfo& info); // only what has changed
    void SetGuildLine(Char3DKey owner, const char16_t* guild, int32_t village, bool king, int32_t kind);
    void SetTitleLine(Char3DKey owner, const char16_t* title, int32_t kind);
    void ClearTexts();

    void SetVisible(bool on);
    bool IsShown() const;
    void SetRaised(bool on);
    void StepHeight();
    float GetRaiseOffset() const;
    float GetMarksHeight() const;
    void SetSize(float factor); // 1: as over any other

    void ShowMonsterInfo(int32_t mode, int32_t model);
    void UpdateMonsterInfo();
    void Release();
    void Reset();

private:
    struct Inner;
    std::unique_ptr<Inner> inner;
};
