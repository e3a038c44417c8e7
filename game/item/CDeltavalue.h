// The engine's camera moves by it, too.
#pragma once

#include "base/CDeltavalue.h"
