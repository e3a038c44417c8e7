/*
 * Draws a prompt over the last picture of the program's window and runs a message loop of its own
 * until it is answered. UsePromptBox remembers the window and installs ShowBox as the drawer;
 * ShowBox saves the picture, then lays out, draws and presents a Box in each pass. The Box that
 * was drawn also judges the messages, so a click is tested against the places on the screen.
 * Messages that belong to the program are kept back and posted again after the answer.
 */
#include "platform/PromptBox.h"

#include "platform/Canvas.h"
#include "platform/Prompt.h"
#include "platform/Window.h"

#include <algorithm>
#include <optional>

namespace platform
{
    namespace
    {
        Window* shownIn = nullptr;

        struct Button
        {
            std::u16string_view text;
            bool answer;
            Rect place;
        };

        struct Box
        {
            const Prompt& prompt;
            const Font& font = *FindFont(u"돋움", 15);
            Rect area, text;
            std::vector<Button> buttons;

            Box(const Prompt& prompt, Size screen) : prompt(prompt)
            {
                constexpr int32_t kMargin = 16, kButtonWidth = 88, kButtonHeight = 28;
                if (prompt.question)
                    buttons = { { u"Yes", true, {} }, { u"No", false, {} } };
                else
                    buttons = { { u"OK", true, {} } };

                // The text may be 520 wide at most, and 100 at least on a tiny screen: a width of
                // 800 gives 520, one of 500 gives 500 - 64 = 436.
                const int32_t max = std::max(std::min(screen.width - 4 * kMargin, 520), 100);
                const Size size = [&]
                {
                    const auto& layout = font.Layout(prompt.text, kTextWrap, max);
                    // Besides the text the box needs font.Height() + 88 in height, so with 120 set
                    // aside it fits the screen while the font is no higher than 32.
                    return Size{ layout.width, std::min(layout.height, screen.height - 120) };
                }();
                const int32_t inner = std::max({ size.width, font.Width(prompt.caption), 220 });
                const int32_t width = inner + 2 * kMargin;
                const int32_t caption = font.Height() + 12;
                const int32_t height = caption + kMargin + size.height + kMargin + kButtonHeight + kMargin;
                area.left = (screen.width - width) / 2;
                area.top = (screen.height - height) / 2;
                area.right = area.left + width;
                area.bottom = area.top + height;
                text = { area.left + kMargin, area.top + caption + kMargin, area.right - kMargin,
                    area.top + caption + kMargin + size.height };

                // Placed from the right end, the last button first. With area.right at 526, No
                // gets 422 to 510 and Yes 326 to 414; together they need 184, less than the 220
                // that inner has at least.
                int32_t x = area.right - kMargin;
                for (size_t i = buttons.size(); i--; x -= kButtonWidth + 8)
                    buttons[i].place = { x - kButtonWidth, area.bottom - kMargin - kButtonHeight, x,
                        area.bottom - kMargin };
            }

            void Draw(Canvas& canvas, Point pointer) const
            {
                const RectF frame(area);
                canvas.FillRect({ frame.left - 1, frame.top - 1, frame.right + 1, frame.bottom + 1 }, 0xFF9A8A60);
                canvas.FillRect(frame, 0xFF23262E);
                // The same height as the constructor reserves above the text; change both
                // together.
                const Rect caption{ area.left, area.top, area.right, area.top + font.Height() + 12 };
                canvas.FillRect(caption, 0xFF3A3F4C);
                canvas.DrawText(font, prompt.caption, { caption.left + 10, caption.top, caption.right, caption.bottom },
                    { .color = 0xFFFFE9B0, .format = kTextMiddle | kTextOneLine });
                canvas.DrawText(font, prompt.text, text, { .color = 0xFFE8E8E8, .format = kTextWrap });
                for (const auto& button : buttons)
                {
                    canvas.FillRect(button.place, button.place.Contains(pointer) ? 0xFF5C6478 : 0xFF454B5A);
                    canvas.DrawText(font, button.text, button.place,
                        { .color = 0xFFFFFFFF, .format = kTextCentre | kTextMiddle | kTextOneLine });
                }
            }

            std::optional<bool> Answer(const WindowMessage& message) const
            {
                // A key still held from before the box opened sends repeated messages, which must
                // not answer it.
                if (message.id == WM_KEYDOWN && !message.repeated)
                {
                    if (message.code == VK_RETURN || (prompt.question && message.code == 'Y'))
                        return true;
                    // The value follows from the kind: N gives false for a question, Escape gives
                    // true for a notice. Escape at a question falls through to no answer.
                    if (message.code == (prompt.question ? 'N' : VK_ESCAPE))
                        return !prompt.question;
                }
                if (message.id == WM_LBUTTONUP)
                    for (const auto& button : buttons)
                        if (button.place.Contains(message.point))
                            return button.answer;
                // Closing counts as No for a question and as OK for a notice; ShowBox passes the
                // message on to the program as well.
                if (message.id == WM_CLOSE)
                    return !prompt.question;
                return std::nullopt;
            }
        };

        bool IsInput(uint32_t id)
        {
            return (id >= WM_KEYDOWN && id <= WM_SYSKEYUP) || (id >= WM_MOUSEMOVE && id <= WM_XBUTTONDBLCLK);
        }

        bool ShowBox(const Prompt& prompt)
        {
            auto& window = *shownIn;
            auto& canvas = GetCanvas();
            canvas.Flush();
            // A prompt can come up while something is being drawn into another target, which is
            // put back at the end.
            auto* const targetBefore = gpu::CurrentTarget();
            canvas.SetTarget(nullptr);
            canvas.SetClip(nullptr);

            // The picture so far stays visible behind the box, and stands there again afterwards.
            const auto takePicture = [](gpu::Target& from, gpu::Target& to) {
                gpu::CopyTarget(from, to, { 0, 0, from.Width(), from.Height() }, { 0, 0, to.Width(), to.Height() });
            };
            gpu::Target behind({ std::make_shared<gpu::Texture>(
                                   gpu::MainTarget().Width(), gpu::MainTarget().Height(), PixelFormat::Rgba8) },
                nullptr);
            takePicture(gpu::MainTarget(), behind);

            std::vector<WindowMessage> later;
            std::optional<bool> answer;
            while (!answer)
            {
                // Starts from the saved picture again, or the half-transparent black below would
                // darken it further with each pass: to a half, then to a quarter.
                takePicture(behind, gpu::MainTarget());
                const Size size = canvas.TargetSize();
                const Box box(prompt, size);
                canvas.FillRect({ 0, 0, float(size.width), float(size.height) }, 0x80000000);
                box.Draw(canvas, window.PointerPosition());
                gpu::Present();

                window.WaitForMessage(250);
                // Stops at the answer: what comes after it stays in the queue for the program.
                for (WindowMessage message; !answer && window.NextMessage(message);)
                {
                    answer = box.Answer(message);
                    if (!IsInput(message.id) && message.id != WM_CHAR && message.id != WM_TIMER)
                        later.push_back(message); // the program's own, closing among them
                }
            }
            // Not before the loop is over, for a message posted inside it would come straight back
            // from NextMessage.
            for (auto& message : later)
                window.Post(std::move(message));
            takePicture(behind, gpu::MainTarget());
            gpu::SetTarget(targetBefore);
            return *answer;
        }
    }

    void UsePromptBox(Window* window)
    {
        shownIn = window;
        SetPromptDrawer(window ? ShowBox : nullptr);
    }
}
