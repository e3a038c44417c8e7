// Draws cards.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFCardGachaDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 794;

    void SetDrawResult(const cltMsg& msg);
    void ClearDrawResult();
    void SetRetryState(int32_t state);
    void ShowTicketArrows(bool on);
    void SendUseTicket();
    void StartReveal();
    void SetStage(int32_t stage);
    void StartNextStage();
    void ClearProcessing();
    void RefreshTitle();
    void RefreshTicket(int32_t kind);
    void DeferGainLine(int32_t item, int32_t count);
    void DeferRareNotice(int32_t item, const char16_t* text, int32_t value);
    void StartAutoDraw(int32_t count);
};
