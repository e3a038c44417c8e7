// Applies for the yes-or-no quiz.
#pragma once

#include "dialogs/event/EventApplyForm.h"
#include "game/event/cltEventContentsManagerClient.h"

// Differs from the common apply form only in its window id and in the quiz's event kind, which it
// hands to the base.
class CFEventOXQuizApplyDlg : public EventApplyForm
{
public:
    static constexpr WindowId kId{ 810 };

    CFEventOXQuizApplyDlg() : EventApplyForm(cltEventContentsManagerClient::kQuiz) {}
};
