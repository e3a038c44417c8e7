// Gives a list other columns than its dialog's table did.
#pragma once

#include "ui/DialogForm.h"

class CDUIListBox;

void SetColumns(CDUIListBox& list, Columns columns);
