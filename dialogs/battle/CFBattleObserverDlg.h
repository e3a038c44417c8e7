// Who fights whom in the battle that is watched.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <string_view>

class CDUIColorStatic;
class CDUIImageStatic;
class cltBattleRoomInfo;
class cltMsg;

// SetBattle has to come first: names are accepted only for the ids that it stored.
class CFBattleObserverDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 506 };
    static constexpr int32_t kSides = 2;

    const DialogLayout& Layout() const override;
    void SetBattle(const cltBattleRoomInfo& battle);
    void SetPlayerName(const cltMsg& msg);
    void SetPlayerName(CharId player, std::u16string_view name); // of whichever side he is
    // Gives 0 or 1 for a match, which callers may use as an index.
    int32_t FindSide(CharId character) const;                    // -1 none

private:
    // In the order of the room's participants; the arrays of controls below share this index.
    std::array<CharId, kSides> characters;
    std::array<CDUIStatic*, kSides> points{};
    std::array<CDUIImageStatic*, kSides> classes{}, portraits{};
    std::array<CDUIColorStatic*, kSides> names{};
};
