// The main menu: buttons that features offer and withdraw, by slot 0 to 62.
#pragma once

#include "ui/CDialogInterface.h"

// Holds the game's menu buttons by slot: features offer or withdraw one with SetMenuNotify, and
// the other methods query, mark or press it.
class CFShortCutMenuDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 317;

    void SetMenuNotify(int32_t slot, bool on);
    bool GetButtonPos(int32_t slot, int32_t& x, int32_t& y) const;
    int32_t GetButtonWidth() const;
    int32_t GetButtonHeight() const;
    bool IsButtonShown(int32_t slot) const;
    bool IsButtonVisible(int32_t slot) const;
    bool IsButtonPressed(int32_t slot) const;
    void SetButtonBlink(int32_t slot, bool on);
    void SetButtonToolTip(int32_t slot, const char16_t* text);
    void ShowItemMessage(int32_t unique, int32_t count);
    void UpdateBattleCount();
    void SetServerMissionPercent(int32_t percent);
    void SetAuctionPressed(bool on);
    void RunButtonStep(int32_t slot, bool on);
    // The three reduced modes remember the shown set first, so each should be followed by
    // RestoreButtons before another is entered.
    void ShowBasicButtons();
    void ShowBasicButtonsWithStage();
    void ShowFriendButtonOnly();
    void RestoreButtons();
};
