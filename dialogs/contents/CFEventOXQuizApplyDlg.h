// Applies for the yes-or-no quiz.
#pragma once

#include "client/managers/cltEventContentsManagerClient.h"
#include "dialogs/contents/EventApplyForm.h"

class CFEventOXQuizApplyDlg : public EventApplyForm
{
public:
    static constexpr int32_t kId = 810;

    // Fixes the form to the quiz at construction; the class adds no field of its own for it.
    CFEventOXQuizApplyDlg() : EventApplyForm(cltEventContentsManagerClient::kQuiz) {}
};
