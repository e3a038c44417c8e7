// What the guild has reserved to be made: who can starts it, and an officer or who ordered it takes it back.
#pragma once

#include "game/community/GuildRecord.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
class cltItemInfo;

class GuildCraftSlots : public CDialogInterface
{
public:
    void FillReservations();
    void ForgetReservation();

protected:
    static constexpr int32_t kSlots = 5;

    static int32_t CraftUnitOf(const cltItemInfo& info);
    void OpenSlots();
    void ShowReservation(int32_t slot);
    void ExplainLock(int32_t slot);
    void Start();
    void Cancel();

    CDUIColorStatic *reservedText, *reservedPoints;
    CDUIButton *start, *cancel;
    std::array<CDUIListView*, kSlots> slots;
    std::array<CDUIImageStatic*, kSlots> covers;

private:
    void UpdateSlots();

    int32_t selected = -1;
    std::array<GuildReservation, kSlots> reservations;
};
