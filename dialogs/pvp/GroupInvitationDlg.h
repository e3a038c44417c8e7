// Somebody asks the player into his group: he has some minutes to answer, and cannot accept while he has entered for
// something else.
#pragma once

#include "ui/CDialogInterface.h"

class GroupInvitationDlg : public CDialogInterface
{
public:
    void Action() override;

protected:
    void OnCreate() override;
    void AskPlayer(); // shows it; from now on he has time
    void Accept();
    void Refuse();

private:
    virtual void Answer(bool accepts) = 0;

    uint32_t since = 0;
};
