// Who fights whom in the battle that is watched.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class cltBattleRoomInfo;
class cltMsg;

class CFBattleObserverDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 506, kSides = 2;

    const DialogLayout& Layout() const override;
    void SetBattle(const cltBattleRoomInfo& battle);
    void SetPlayerName(const cltMsg& msg);
    // Check for -1 before using the result as an index.
    int32_t FindSide(int32_t character) const; // -1 none

private:
    void SetName(int32_t side, const char16_t* name);

    // The side, 0 or 1, is the index shared by these arrays: characters[1], points[1] and names[1]
    // belong to the same fighter.
    std::array<int32_t, kSides> characters{};
    std::array<CDUIStatic*, kSides> points{};
    std::array<CDUIImageStatic*, kSides> classes{}, portraits{};
    std::array<CDUIColorStatic*, kSides> names{};
};
