// The worlds to choose from.
#pragma once

#include "ui/CDialogInterface.h"

struct WorldRecord;

class CFSelectWorldListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 32;

    void SetCharCount(const char16_t* world, int32_t count);
    int32_t FindEntry(int32_t worldId) const;
    bool IsWorldChosen() const;
    void ClearChosen();
    bool CheckWorldState(const WorldRecord& world); // tells the player why a world cannot be entered
    void PrepareEntry();                            // hides the backdrop behind the loading picture
};
