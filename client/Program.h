// The program from its first step to its last: start-up, main loop, end.
#pragma once

// eachPass, when given, is called after every pass of the main loop: the demo's tour plays by it.
// isSeen, when given, says whether this pass needs a picture.
int RunProgram(int argc, char** argv, void (*eachPass)() = nullptr, bool (*isSeen)() = nullptr);
