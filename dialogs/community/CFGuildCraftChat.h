// The lines of the guild's craft.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuildCraftChat : public CDialogInterface
{
public:
    static constexpr int32_t kId = 654;

    void AddCraftLine(const char16_t* text, int32_t kind);
};
