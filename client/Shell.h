// What other rooms ask of the program around the client: its window, its start-up keys, its end.
#pragma once

#include <cstdint>
#include <string>

std::u16string GetWindowTitle();
void HandleDevHotKey(int32_t command); // 40112 and 40113 tools, 40114 game master
void ProcessPendingQuit();             // ends the main loop when RequestExit's time has come
void RenderWorldStep();
