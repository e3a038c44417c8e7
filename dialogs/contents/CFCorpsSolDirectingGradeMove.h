// A grade moves over.
#pragma once

#include "ui/CDialogInterface.h"

class CFCorpsSolDirectingGradeMove : public CDialogInterface
{
public:
    static constexpr int32_t kId = 874;

    void ShowResult();
};
