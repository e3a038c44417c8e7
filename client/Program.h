// The program from its first step to its last: start-up, main loop, end.
#pragma once

int RunProgram(int argc, char** argv);
