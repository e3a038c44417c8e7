// A window without a display and the graphics device on it, made once for all tests that draw.
#pragma once

#include "platform/Canvas.h"
#include "platform/Gpu.h"
#include "platform/Window.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <fstream>

struct GraphicsTest : testing::Test
{
    static void SetUpTestSuite()
    {
        window = platform::Window::Create(u"tests", { 640, 480 });
        ASSERT_TRUE(window);
        ASSERT_TRUE(platform::gpu::Start(*window));
    }
    static void TearDownTestSuite() { window.reset(); }

    // Sets KESTROVIA_PICTURES to a folder to look at what the tests drew.
    static void Keep(const char* name, const platform::Image& picture)
    {
        if (const char* folder = std::getenv("KESTROVIA_PICTURES"))
        {
            const auto png = platform::EncodePng(picture);
            std::ofstream(std::string(folder) + "/" + name + ".png", std::ios::binary)
                .write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
        }
    }

    static inline std::unique_ptr<platform::Window> window;
};
