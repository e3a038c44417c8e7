// What most windows have in a corner:
//
//     Unnamed<CDUIButton>(7232, u"button_help", Help<188>), // the topic's number
#pragma once

#include "dialogs/menu/CFGameHelperDlg.h"
#include "ui/DialogForm.h"

template <int32_t topic>
inline constexpr Reaction Help = { kClick, [](CDialogInterface&, int32_t, CDUIControl*) { ShowGameHelper(topic); } };
