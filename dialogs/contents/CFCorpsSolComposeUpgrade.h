// Raises a soldier; page of the corps' hall.
#pragma once

#include "ui/CDialogInterface.h"

class CFCorpsSolComposeUpgrade : public CDialogInterface
{
public:
    static constexpr int32_t kId = 869;

    void Rebuild();
};
