#include "core/NotBuilt.h"
#include "ui/CDUI_Behavior.h"

struct CDUI_Behavior::Channels
{
};
CDUI_Behavior::CDUI_Behavior() = default;
CDUI_Behavior::~CDUI_Behavior() = default;

const bool* CDUI_Behavior::AddKey(int32_t, uint32_t, double, int32_t)
{
    return NOT_BUILT("add key of c d u i_ behavior");
}
void CDUI_Behavior::AddKeys(uint32_t, const double[kChannels], int32_t) { NOT_BUILT("add keys of c d u i_ behavior"); }
const double* CDUI_Behavior::Update() { return NOT_BUILT("update of c d u i_ behavior"); }
void CDUI_Behavior::Reset() { NOT_BUILT("reset of c d u i_ behavior"); }
void CDUI_Behavior::SetQueueLimit(int32_t) { NOT_BUILT("set queue limit of c d u i_ behavior"); }
