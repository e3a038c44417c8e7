// One who stands for emperor and what he promises; also the form of who wants to.
#pragma once

#include "net/records/Election.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIStatic;

class CFCandidateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 656 };

    const DialogLayout& Layout() const override;

    void ShowCandidate(const EmperorCandidate& newCandidate, ElectionPhase phase);
    void ShowRegistration();
    void HideButtons();

private:
    void OnCreate() override;
    void ShowHead();
    void SetEditable(bool on);
    void Register();
    void Whisper();
    void Vote();
    void BeginChange();
    void Change();

    CDUIStatic *nation, *chief;
    CDUIEditBox *title, *pledge;
    CDUIButton *create, *whisper, *vote, *change, *changeOk, *changeCancel;
    EmperorCandidate candidate;
};
