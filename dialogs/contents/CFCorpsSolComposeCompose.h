// Joins soldiers; page of the corps' hall.
#pragma once

#include "ui/CDialogInterface.h"

class CFCorpsSolComposeCompose : public CDialogInterface
{
public:
    static constexpr int32_t kId = 870;

    void Rebuild();
};
