// The rise of a soldier.
#pragma once

#include "ui/CDialogInterface.h"

class CFCorpsSolDirectingUpgrade : public CDialogInterface
{
public:
    static constexpr int32_t kId = 872;

    void ShowResult(bool good);
};
