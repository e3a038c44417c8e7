// Soldiers become one.
#pragma once

#include "ui/CDialogInterface.h"

class CFCorpsSolDirectingCompose : public CDialogInterface
{
public:
    static constexpr int32_t kId = 873;

    // An int32_t leaves room for more outcomes than the bool of CFCorpsSolDirectingUpgrade.
    void ShowResult(int32_t kind);
};
