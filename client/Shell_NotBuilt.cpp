#include "client/Shell.h"
#include "core/NotBuilt.h"

std::u16string GetWindowTitle() { return NOT_BUILT("window title"); }
bool IsWorldViewOn() { return NOT_BUILT("world view"); }
void HandleDevHotKey(int32_t) { NOT_BUILT("developer's hot keys"); }
void ProcessPendingQuit() { NOT_BUILT("end of the program"); }
void RenderWorldStep() { NOT_BUILT("drawing the world"); }
