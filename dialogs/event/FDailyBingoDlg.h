// The day's bingo: a mission opens one more of 25 gifts, and complete lines bring extra ones.
#pragma once

#include "dialogs/event/HeldGain.h"
#include "game/event/DailyBingoRecord.h"
#include "game/item/cltItem.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <optional>
#include <vector>

class CDUIColorStatic;
class CDUIListView;

class FDailyBingoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 969 };

    const DialogLayout& Layout() const override;
    void Action() override;
    // A gain still held back is told when the window goes, so that it is not lost.
    void OnDestroy() override { gain.Tell(); }
    // The record holds what they tell already.
    void OnCard();
    void OnCellReward(int32_t cell);
    void OnExtraReward() { ShowLines(); }
    void OnMission() { ShowMission(); }
    void DeferGainLine(const cltItem& item, int32_t count); // told when the new cell shows

private:
    // Still until a cell is won, Runs while the lights move, Shows while one stays on the new
    // cell.
    enum class Roulette
    {
        Still,
        Runs,
        Shows,
    };
    // A light on a closed cell, put out once more than duration has passed since start.
    struct LitCell
    {
        int32_t cell;
        uint32_t start, duration; // ms
    };

    void OnCreate() override;
    void ShowBoard();
    void ShowCell(int32_t cell, bool open);
    void ShowLines();
    void ShowMission();
    void ShowComplete(bool isComplete);
    void OpenNextCell();
    void ClaimExtra(int32_t extra);
    void LightACell(uint32_t now);
    void EndRoulette();

    std::array<CDUIListView*, BingoCard::kCells> items;
    std::array<CDUIImageStatic*, BingoCard::kCells> backs;
    std::array<CDUIButton*, DailyBingoRecord::kExtras> extras;
    std::array<CDUIImageStatic*, DailyBingoRecord::kExtras> claimedExtras;
    std::array<CDUIImageStatic*, DailyBingoRecord::kLines> lines;
    CDUIButton* reward;
    CDUIColorStatic *message, *completeText;
    CDUIImageStatic* complete;

    DialogModelSet effects;
    Roulette roulette = Roulette::Still;
    // pickLength is the time of the latest light; LightACell adds 100 before it uses it, so the
    // very first lasts 150 and not 50.
    uint32_t rouletteStart = 0, lastPick = 0, pickLength = 50; // ms
    // The cell that is open in the record but still closed in the window; -1 for none.
    int32_t newCell = -1;
    // Holds a cell at most once, as LightACell picks among those that are not in it.
    std::vector<LitCell> lit;
    HeldGain gain;
};
