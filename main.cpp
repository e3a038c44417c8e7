#include "client/Program.h"
#include "core/Random.h"

#include <random>

int main(int argc, char** argv)
{
    SeedRandom(std::random_device()());
    return RunProgram(argc, argv);
}
