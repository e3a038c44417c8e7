// How a war of nations stands.
#pragma once

#include "ui/CDialogInterface.h"

struct NationWarState;

class CFNationWarStatusBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 460;

    void SetWarState(const NationWarState& state);
};
