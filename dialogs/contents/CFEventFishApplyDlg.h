// Applies for fishing together.
#pragma once

#include "client/managers/cltEventContentsManagerClient.h"
#include "dialogs/contents/EventApplyForm.h"

class CFEventFishApplyDlg : public EventApplyForm
{
public:
    static constexpr int32_t kId = 811;

    // The contest's kind goes to the base once, at construction, so whoever creates the dialog
    // passes nothing.
    CFEventFishApplyDlg() : EventApplyForm(cltEventContentsManagerClient::kFishing) {}
};
