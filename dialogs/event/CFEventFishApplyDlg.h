// Applies for fishing together.
#pragma once

#include "dialogs/event/EventApplyForm.h"
#include "game/event/cltEventContentsManagerClient.h"

class CFEventFishApplyDlg : public EventApplyForm
{
public:
    static constexpr int32_t kId = 811;

    CFEventFishApplyDlg() : EventApplyForm(cltEventContentsManagerClient::kFishing) {}
};
