// Before a guest leaves, he can thank the owner of the house.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;

class CFHouseSendHeartDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 583 };

    // What he wanted to do, and does after that.
    struct Errand
    {
        int32_t person = 0; // whom to visit; 0: leave
        int32_t house = 0, value = 0, mode = 0;
        void Run() const;
    };

    const DialogLayout& Layout() const override;
    void OpenFor(Errand next);
    void Wait(bool on); // while he writes

private:
    void OnCreate() override;
    void Write();
    void Stay();
    void Skip();

    CDUIImageStatic* film;
    CDUIColorStatic* notice;
    Errand errand;
    bool isWaiting = false;
};
