// The slot machine: one reel of prizes, paid with coins from the bag. The server says where it stops.
#pragma once

#include "base/ReelTable.h"
#include "net/records/CardGame.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

// Open and the On methods bring in what the server says, and the private methods turn it into
// flags and distances that Action moves on step by step. Three cells take turns showing a longer
// reel, so the number of controls does not depend on the number of prizes.
class CDUIListView;
class CDUIStatic;
class cltMsg;

class CFSlotMachineDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 919 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    static void Open(const cltMsg& info);
    void OnStart(int32_t result);
    void OnStop(const SlotMachineStop& stop);
    void OnResult(bool isJackpot);

private:
    struct Cell
    {
        CDUIListView* item = nullptr;
        CDUIStatic* name = nullptr;
    };
    static constexpr size_t kCells = 3;

    void OnCreate() override;
    void SetUp(const SlotMachineHead& head, const std::vector<ReelSymbol>& symbols);
    void FillReel();
    void ShowNextSymbol(Cell& cell);
    void LayoutReel();
    void ResetReel();
    void SetButtons(bool canStart, bool canStop);
    bool CanPay();
    void TellRefusal(int32_t code);
    void Start();
    void Stop();
    void StopAt(const SlotMachineSymbol& symbol);
    void Spin(float seconds);
    void ShowResult();
    void EndResult();
    static bool MayAsk(uint32_t& lastRequest);

    CDUIListView* icon;
    CDUIStatic* label;
    CDUIImageStatic* display;
    CDUIButton *start, *stop;
    std::array<Cell, kCells> cells; // from the top
    DialogModelSet models;

    SlotMachineHead machine;
    ReelTable reel;
    // Index of the next symbol to come in at the top; only FillReel sets it back to zero.
    int32_t nextSymbol = 0;
    int32_t iconTop = 0, cellHeight = 0;
    // Pixels per second for speed, pixels per second squared for braking, and pixels for offset
    // and remaining.
    float speed = 0, offset = 0, braking = 0, remaining = 0;
    bool isSpinning = false, isStopping = false, isResultDue = false, isJackpot = false, showsResult = false;
    // Clock times in milliseconds; zero in lastStart or lastStop means that nothing was asked yet.
    uint32_t lastStep = 0, resultStart = 0, lastStart = 0, lastStop = 0;
};
