// The demo world's messenger: knows the player by his name, and who of his guild is on line.
#pragma once

#include "messenger/MessengerLibrary.h"

std::unique_ptr<MessengerLibrary> MakeDemoMessenger();
