// Applies for the game of the flowers.
#pragma once

#include "dialogs/event/EventApplyForm.h"
#include "game/event/cltEventContentsManagerClient.h"

class CFEventFlowerActionApplyDlg : public EventApplyForm
{
public:
    static constexpr WindowId kId{ 808 };

    CFEventFlowerActionApplyDlg() : EventApplyForm(cltEventContentsManagerClient::kFlowers) {}
};
