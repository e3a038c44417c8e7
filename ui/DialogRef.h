// A dialog that somebody must find again later, by number and serial: another one of its number that stands there by
// then is not the one that was meant.
#pragma once

#include "core/WindowId.h"

#include <cstdint>

class CDialogInterface;

class DialogRef
{
public:
    DialogRef() = default;
    DialogRef(const CDialogInterface* dialog); // also a part of one

    CDialogInterface* Find() const; // null once it is closed
    explicit operator bool() const { return serial != 0; }
    WindowId GetWindow() const { return window; }

private:
    WindowId window; // the dialog, or that which it is a part of
    uint32_t serial = 0;
};
