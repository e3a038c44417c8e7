#include <gtest/gtest.h>

#include <cstdlib>

// The graphics driver is unloaded at exit; the leak report would then name none of its frames, and no
// suppression would match. So nothing is unloaded while tests run.
extern "C" int dlclose(void*) { return 0; }

int main(int argc, char** argv)
{
    setenv("TZ", "UTC", 1); // local times in tests are the same everywhere
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
