// Applies for fishing together.
#pragma once

#include "dialogs/event/EventApplyForm.h"
#include "game/event/cltEventContentsManagerClient.h"

// EventApplyForm does all the work, told to handle fishing; CFEventFishGaugeDlg reads its time
// text.
class CFEventFishApplyDlg : public EventApplyForm
{
public:
    static constexpr WindowId kId{ 811 };

    CFEventFishApplyDlg() : EventApplyForm(cltEventContentsManagerClient::kFishing) {}
};
