// A small bar beside an opened pack: how many were opened, and how many it takes for a bonus. When they suffice, an
// effect fills the screen.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class PackProgress : public CDialogInterface
{
public:
    void Hide() override;

protected:
    PackProgress() { effect.SetOwner(this); }
    void OnCreate() override;
    void ShowProgress(int32_t opened, int32_t needed); // hides when nothing is needed
    virtual void ShowBar(int32_t opened, int32_t needed) = 0;

    CDUIStatic* count;

private:
    DialogModelSet effect;
};
