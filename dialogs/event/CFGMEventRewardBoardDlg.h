// How a hunt ended, and what it brought the player.
#pragma once

#include "net/records/GmEvents.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListView;
class CDUIStatic;

// SetResult and SetRewardData write to different controls and may come in either order. Neither of
// them shows the window.
class CFGMEventRewardBoardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 758 };
    // Sizes both item arrays and bounds the loop that fills them from the rewards.
    static constexpr int32_t kRewards = 7;

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnDestroy() override;
    void SetResult(bool isWon, std::u16string_view eventName, bool isInvasion); // of an invasion: its key
    void SetRewardData(const GmEventRewards& rewards);

private:
    void OnCreate() override;
    void StopWords() const;

    std::array<CDUIImageStatic*, 4> backs;
    CDUIImageStatic *picture, *invasionPicture;
    std::array<CDUIListView*, kRewards> items;
    std::array<CDUIStatic*, kRewards> itemTexts;
    CDUIStatic *title, *experience;
    CDUIColorStatic *points, *explanation, *rank;
    // Negative means that there are no words; Action and StopWords then do nothing.
    int32_t animation = -1;
    // Picks the sounds that Action queues with the words.
    bool hasWon = false;
};
