// The lottery's board: three rows of four prizes. The player pays with things from his bag; lights run over the rows,
// then over one row's cells, and stay on what the server drew.
#pragma once

#include "dialogs/item/ItemView.h"
#include "game/event/PandoraBoxState.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIListView;
class CDUIStatic;

class CFPandoraBoxDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 878 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnDestroy() override;

    void OnBoardChanged(); // the server sent a new one: shown at once, or when the running challenge is over
    void OnTermsChanged(); // what a try costs, and until when these prizes are offered, may be told behind them
    void SetWonCell(int32_t cell) { won = cell; }
    void StartReveal();
    void RefreshSourceItems();
    void PlaceCellModels(); // behind the curtain
    void CloseBox();        // not while lights run
    void DeferNotice() { noticeDeferred = true; }

private:
    enum Way : int32_t
    {
        kChallenge,
        kHighChallenge,
        kShuffle,
        kWays,
    };
    enum class Reveal
    {
        Rows,
        RowBlinks,
        Cells,
        Shown,
    };
    struct Payment // what a way takes
    {
        int32_t kind = 0, cost = 0, affordable = 0;
        PickedItem stack; // that pays
    };
    static constexpr int32_t kCells = PandoraBoxState::kCells, kRow = 4, kRows = 3;

    void OnCreate() override;
    CDUIButton& ButtonOf(int32_t way) const;
    void PayByButton(int32_t button);
    void Pay(int32_t way);
    bool CanPay(int32_t way) const;
    void ShowBoard();
    void ShowFrame(int32_t cell, int32_t look);
    void ShowRow(int32_t row);
    void LightRow(int32_t row);
    void SetButtonsEnabled(bool on);
    void RevealStep();
    void RollRows(uint32_t now);
    void BlinkRow(uint32_t now);
    void RollCells(uint32_t now);
    void EndReveal();
    void TellNotice();
    void NextStep(Reveal next, uint32_t now);
    void ShowTime();
    const PandoraBoxState::Prize& GetWon() const;

    std::array<CDUIListView*, kCells> cells;
    std::array<CDUIImageStatic*, kCells> boards;
    std::array<CDUIImageStatic*, kRows> rowLights;
    std::array<CDUIImageStatic*, 4> digits;
    std::array<CDUIListView*, kWays> prices;
    std::array<CDUIStatic*, kWays> costs, counts;
    std::array<CDUIButton*, kWays> buttons;
    DialogModelSet effects;
    std::array<std::unique_ptr<ItemView>, kCells> models;

    std::array<Payment, kWays> payments;
    std::array<PandoraBoxState::Prize, kCells> prizes; // as shown
    int64_t periodStart = 0;
    int32_t paid = kChallenge; // the last way
    int32_t running = -1;      // … whose lights run
    bool ready = false, boardWaits = false, noticeDeferred = false;
    int32_t won = -1;
    Reveal reveal = Reveal::Rows;
    uint32_t stepStart = 0;
    int32_t cursor = 0, skipped = 0;
    bool lit = false;
};
