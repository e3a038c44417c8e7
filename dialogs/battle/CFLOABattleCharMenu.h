// The command menu of the league's matches: a wide bar with the keys of commands and skills.
#pragma once

#include "dialogs/battle/BattleCommandMenu.h"
#include "ui/DialogModelSet.h"

#include <array>

// Extends the battle command menu with a league layout, overriding how it is shown, ticked,
// enabled and filled. Controls are held in parallel arrays, so one slot number finds a command's
// button, key label and frame, and one skill number finds its overlay, turn picture and wide key.
class CFLOABattleCharMenu : public BattleCommandMenu
{
public:
    static constexpr WindowId kId{ 893 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void SetMenuEnabled(bool on) override;

private:
    void OnCreate() override;
    void RefreshCommands() override;
    void ShowSkill(int32_t skill, const cltBattleMsgRecord& command);
    bool IsOffered(int32_t slot) const;
    void AskToExit();

    std::array<CDUIButton*, kSlots> buttons{};
    std::array<CDUIStatic*, kSlots> keys{};
    std::array<CDUIImageStatic*, kSlots> frames{};
    std::array<CDUIImageStatic*, kSkills> overlays{}, turns{}, wideKeys{};
    CDUIButton *skipTurn = nullptr, *exitBattle = nullptr;
    DialogModelSet glows;
    // -1 is no valid array index, so it stands apart from real positions.
    int32_t lastShown = -1;
};
