#include <gtest/gtest.h>

// The graphics driver is unloaded at exit; the leak report would then name none of its frames, and no
// suppression would match. So nothing is unloaded while tests run.
extern "C" int dlclose(void*) { return 0; }

int main(int argc, char** argv)
{
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
