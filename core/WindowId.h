// Which window it is, from 1 to 1024. Its class says so, CFLetterDlg::kId, or core/WindowIds.h; the windows of a family
// follow each other: CFPrivateChatDlg::kId + room.
#pragma once

#include "core/NumberOf.h"

using WindowId = NumberOf<struct WindowIdTag>;

constexpr WindowId operator+(WindowId first, int32_t place) { return { first.value + place }; }
constexpr int32_t operator-(WindowId one, WindowId first) { return one.value - first.value; }
