// Somebody wants a duel.
#pragma once

#include "net/records/Combat.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFPKAcceptDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 196 };

    const DialogLayout& Layout() const override;
    void SetChallenge(const DuelChallenge& challenge);

private:
    void OnCreate() override;
    void Accept();

    CDUIColorStatic* message = nullptr;
    DuelAcceptance answer;
};
