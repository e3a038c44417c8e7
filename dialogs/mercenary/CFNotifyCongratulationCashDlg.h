// Tells everyone what someone won.
#pragma once

#include "ui/CDialogInterface.h"

class cltItem;

void ShowItemGainNotice(const cltItem& item, const char16_t* owner, int32_t charId);
