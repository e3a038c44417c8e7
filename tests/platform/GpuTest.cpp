#include "tests/platform/GraphicsFixture.h"

#include <cstring>
#include <thread>

using namespace platform;

namespace
{
    struct GpuTest : GraphicsTest
    {
        static constexpr gpu::ProgramText kPlain = {
            "layout(location = 0) in vec4 place; layout(location = 1) in vec4 color; uniform mat4 move; out vec4 tint;"
            "void main() { gl_Position = move * place; tint = color; }",
            "in vec4 tint; void main() { outColor = tint; }",
        };
        static constexpr float kStay[16] = { 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1 };

        gpu::Buffer vertices{ gpu::BufferKind::Vertex };
        gpu::VertexInput input;

        struct Vertex
        {
            float x, y, z, w, r, g, b, a;
        };

        void SetUp() override
        {
            gpu::SetTarget(nullptr);
            gpu::Clear(gpu::kClearAll, 0xFF000000);
        }

        // One triangle a depth: over the left top quarter, counter-clockwise.
        void Triangle(gpu::Program& program, float depth, float red, float alpha = 1, const float (&move)[16] = kStay)
        {
            const Vertex corners[] = { { -1, 1, depth, 1, red, 0, 1, alpha }, { -1, -1, depth, 1, red, 0, 1, alpha },
                { 1, 1, depth, 1, red, 0, 1, alpha } };
            vertices.Fill(corners, sizeof corners);
            const gpu::VertexAttribute attributes[] = { { 0, gpu::VertexFormat::Float4, &vertices, 0, sizeof(Vertex) },
                { 1, gpu::VertexFormat::Float4, &vertices, 16, sizeof(Vertex) } };
            input.Set(attributes);
            program.Set("move", move);
            gpu::SetProgram(program);
            gpu::Draw(input, gpu::Primitive::Triangles, 0, 3);
        }

        Color At(int32_t x, int32_t y) { return gpu::ReadTarget(gpu::MainTarget()).At(x, y); }
    };
}

TEST_F(GpuTest, TopIsUpNearIsInFrontAndFrontsAreCounterClockwise)
{
    gpu::Program program(kPlain);
    ASSERT_TRUE(program.IsValid()) << program.Error();
    gpu::SetState({});
    Triangle(program, 0.25f, 1);
    Triangle(program, 0.75f, 0); // behind
    EXPECT_EQ(At(10, 10), 0xFFFF00FFu);
    EXPECT_EQ(At(630, 470), 0xFF000000u);

    gpu::Clear(gpu::kClearAll);
    Triangle(program, -0.25f, 1); // before the nearest place
    EXPECT_EQ(At(10, 10), 0xFF000000u);

    gpu::SetState({ .cull = gpu::Cull::Front });
    Triangle(program, 0.5f, 1);
    EXPECT_EQ(At(10, 10), 0xFF000000u);

    // A row-vector matrix with its move in the last row: one half right.
    const float right[16] = { 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 1, 0, 0, 1 };
    gpu::SetState({});
    Triangle(program, 0.5f, 1, 1, right);
    EXPECT_EQ(At(310, 10), 0xFF000000u);
    EXPECT_EQ(At(330, 10), 0xFFFF00FFu);
}

TEST_F(GpuTest, AlphaTestAndClipPlane)
{
    auto text = kPlain;
    text.alphaTest = text.clipPlane = true;
    gpu::Program program(text);
    ASSERT_TRUE(program.IsValid()) << program.Error();
    gpu::SetClipPlane({ 1, 0, 0, 0.5f }); // x from -0.5 on
    const struct
    {
        gpu::Compare compare;
        uint8_t reference;
        bool drawn;
    } cases[] = {
        { gpu::Compare::Greater, 127, true },
        { gpu::Compare::Greater, 128, false },
        { gpu::Compare::GreaterEqual, 128, true },
        { gpu::Compare::Less, 128, false },
        { gpu::Compare::Equal, 128, true },
        { gpu::Compare::Always, 255, true },
        { gpu::Compare::Never, 0, false },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(testing::Message() << int(c.compare) << " " << int(c.reference));
        gpu::Clear(gpu::kClearAll);
        gpu::SetState({ .alphaCompare = c.compare, .alphaReference = c.reference });
        Triangle(program, 0.5f, 1, 128 / 255.0f);
        EXPECT_EQ(At(170, 10), c.drawn ? 0xFFFF00FFu : 0xFF000000u);
        EXPECT_EQ(At(150, 10), 0xFF000000u);
    }
}

TEST_F(GpuTest, TexturesAreMadeAndReleasedOnAnyThread)
{
    std::vector<std::unique_ptr<gpu::Texture>> textures;
    std::thread(
        [&]
        {
            for (int i = 0; i < 8; i++)
            {
                Image image(4, 4);
                image.Set(0, 0, 0xFF000000u + uint32_t(i));
                textures.push_back(std::make_unique<gpu::Texture>(std::move(image), true));
            }
        })
        .join();
    for (uint32_t i = 0; i < 8; i++)
        EXPECT_EQ(textures[i]->Read().At(0, 0), 0xFF000000u + i);
    std::thread([&] { textures.clear(); }).join();
    gpu::Present();

    gpu::Texture floats(2, 1, PixelFormat::R32F);
    const float values[] = { -1.5f, 1e6f };
    floats.Write({ 0, 0, 2, 1 }, values);
    EXPECT_EQ(std::memcmp(floats.Read().pixels.data(), values, sizeof values), 0);
}

TEST_F(GpuTest, ABrokenProgramSaysWhy)
{
    gpu::Program program({ "void main() { gl_Position = vec4(missing); }", "void main() { outColor = vec4(1); }" });
    EXPECT_FALSE(program.IsValid());
    EXPECT_NE(program.Error().find("missing"), std::string::npos);
    gpu::SetProgram(program);
    gpu::Draw(input, gpu::Primitive::Triangles, 0, 3); // draws nothing
}

TEST_F(GpuTest, TheDeviceOutlivesAWindow)
{
    gpu::Texture kept(Image(2, 2));
    kept.Handle();
    window = Window::Create(u"second", { 100, 50 });
    ASSERT_TRUE(gpu::Start(*window));
    EXPECT_EQ(gpu::MainTarget().Width(), 100);
    EXPECT_EQ(kept.Read().width, 2);
    gpu::GammaRamp ramp{};
    gpu::SetGamma(&ramp);
    gpu::Present();
    gpu::SetGamma(nullptr);
    gpu::Present();
}
