// Buildings of the colosseum are like a town's, but nobody owns them: they have layouts of their own, and take no fee
// for anybody. A building derives from this as well.
#pragma once

#include "dialogs/town/CFStrBaseDlg.h"

class ColosseumBuilding
{
public:
    virtual ~ColosseumBuilding() = default;
};

inline bool IsInColosseum(const CFStrBaseDlg& building) { return dynamic_cast<const ColosseumBuilding*>(&building); }

// A town's page with another layout file.
inline DialogLayout InColosseum(DialogLayout layout, const char16_t* file, const char16_t* dialog)
{
    layout.file = file;
    layout.dialog = dialog;
    return layout;
}
