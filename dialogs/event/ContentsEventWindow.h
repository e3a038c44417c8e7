// Windows of the events that lead through phases. Who is too young for the event does not see them.
#pragma once

#include "ui/CDialogInterface.h"

class ContentsEventWindow : public CDialogInterface
{
public:
    void Show() override;

private:
    virtual void Appear() = 0; // before it is seen: where it stands
    virtual int32_t GetLowestLevel() const;
};
