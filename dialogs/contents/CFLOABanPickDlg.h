// Bans and picks; child of its frame.
#pragma once

#include "ui/CDialogInterface.h"

// Naming the class is enough, since cltMsg is used here by reference alone.
class cltMsg;

class CFLOABanPickDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 888;

    // Here and in the calls below that take it, mine tells the two sides apart.
    void SetHeroPick(bool mine, int32_t kind);
    void ApplyBan(const cltMsg& msg);
    void ApplyPick(bool mine, int32_t kind, int32_t slot, bool confirmed);
    void EnableSelect(bool on);
    void SetPhaseTabs(bool first, bool second, bool third, bool fourth);
    void ShowTurnSide(bool mine);
    // The slots are bounded by first and end, not by a count.
    void MarkPickSlots(bool mine, int32_t first, int32_t end);
    void MarkBanSlot(bool mine, int32_t slot);
    void HideSlotMarks();
    void ShowTurnMessage(bool mine, int32_t phase);
    void SetCurrentMessage(int32_t textId);
    void ShowMercenaryList();
    void EnterSwitchPhase();
    void CloseBanPick();
    void SetCloseTextId(int32_t textId);
};
