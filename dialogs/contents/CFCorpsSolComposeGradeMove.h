// Moves a soldier's grade; page of the corps' hall.
#pragma once

#include "ui/CDialogInterface.h"

class CFCorpsSolComposeGradeMove : public CDialogInterface
{
public:
    static constexpr int32_t kId = 871;

    void Rebuild();
};
