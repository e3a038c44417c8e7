// The portal that holds accounts of provider 78.
#pragma once

#include <cstdint>

int32_t AccountCenterCheckSession();
void AccountCenterLogout();
