// A package's board of prizes: each package that is used opens one more cell. Lights run over those that are closed,
// and stay on what the server drew.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/event/HeldGain.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <vector>

class CDUIListView;
class cltMsg;

class CFPackageCashPackDlg : public CDialogInterface // created with its number of cells
{
public:
    static constexpr WindowId kId{ 807 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnDestroy() override { gain.Tell(); }

    void SetPackage(int32_t unique);
    void OnGetItem(int32_t prize, int32_t cell);
    void OnOpenBoard(const cltMsg& msg);
    void OnReset();
    void RefreshSourceItem();
    void SetGainedItem(const cltItem& item, int32_t count) { gain.Hold(item, count); }
    void SetGainNotice(const cltItem& item, const char16_t* owner, CharId charId)
    {
        gain.HoldNotice(item, owner, charId);
    }

private:
    enum class State
    {
        Idle,
        Spins,
        Shows,
    };
    struct Light
    {
        int32_t cell;
        uint32_t start, duration; // ms
    };

    void OnCreate() override;
    void Go();
    void AskToReset();
    void ClearBoard();
    void ShowCell(int32_t cell);
    void EnableButtons(bool on);
    void LightACell(uint32_t now);
    void EndLights();

    CDUIListView *source, *hidden;
    CDUIButton *reset, *go, *close;
    std::vector<CDUIListView*> cells;
    DialogModelSet effects;

    int32_t package = 0;
    std::vector<int32_t> opened;
    int32_t picked = -1;
    State state = State::Idle;
    uint32_t spinStart = 0, lastPick = 0;
    float lightSeconds = 0;
    std::vector<Light> lights;
    HeldGain gain;
};
