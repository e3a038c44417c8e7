// The pictures of the penalties: shots on a row, and the places that one aims at.
#include "demo/interface/PenaltyArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Palette.h"

using platform::Image;

namespace demo
{
    // The window is clear above, so that goal and keeper show. Who keeps sees the net before the posts.
    static Image PaintGoal(bool fromBehind)
    {
        // The frame is 324 wide and 114 high, in pixels of the whole window. The panel behind it
        // leaves 18 on either side, and both the posts and the net are measured from this one
        // rectangle.
        constexpr Rect goal{ 100, 418, 424, 532 };
        constexpr Color post = 0xFFF0F2F6;
        const Color net = Fade(0xFFE4E8F0, 0.35f);
        Image window(kPenaltyArt.width, kPenaltyArt.height);
        const Rect all{ 0, 0, kPenaltyArt.width, kPenaltyArt.height };
        DrawBox(window, { 82, 350, 442, 538 }, { 8, Fade(kNight, 0.8f), Fade(kNight, 0.8f), kBrass, 1 });
        const auto drawPosts = [&]
        {
            for (const auto& [from, to] : { std::pair(Point{ goal.left, goal.bottom }, Point{ goal.left, goal.top }),
                     { { goal.left, goal.top }, { goal.right, goal.top } },
                     { { goal.right, goal.top }, { goal.right, goal.bottom } } })
                DrawLine(window, all, from, to, 4, post);
        };
        // Later strokes cover earlier ones, so the posts are drawn at just one of two moments:
        // here, under the net, or after it.
        if (fromBehind)
            drawPosts();
        // Strands begin one mesh inside the frame and stop before the far post: x runs from 112 to
        // 412. Downwards 114 is no multiple of 12, so y ends at 526 and the lowest mesh is only 6
        // high.
        for (int32_t x = goal.left + 12; x < goal.right; x += 12)
            DrawLine(window, all, { x, goal.top }, { x, goal.bottom }, fromBehind ? 2 : 1, net);
        for (int32_t y = goal.top + 12; y < goal.bottom; y += 12)
            DrawLine(window, all, { goal.left, y }, { goal.right, y }, fromBehind ? 2 : 1, net);
        if (!fromBehind)
            drawPosts();
        return window;
    }

    static bool WritePenaltyArt()
    {
        Image shots(kShotsArt.width, kShotsArt.height), aims(kAimArt.width, kAimArt.height);
        constexpr Color looks[] = { 0xFF7FE07F, 0xFFD9483B, 0xFF3A4354 }; // a goal, a miss, still to come
        // Each look has a cell of 26 with a disc of 20 in it, so the last one spans 55 to 75 of
        // the sheet's 78.
        for (int32_t i = 0; i < 3; i++)
            DrawDisc(shots, { i * 26 + 3, 3, i * 26 + 23, 23 }, looks[i], kNight);
        for (int32_t i = 0; i < 2; i++)
        {
            const Color color = i ? kGold : 0xFFB9BDC8;
            DrawDisc(aims, { i * 76 + 4, 4, i * 76 + 72, 72 }, Fade(i ? 0xFF8A6428 : kNight, i ? 0.75f : 0.4f), color);
            // A cross from 26 to 50 through the middle, 38. Both cells get the same ends, and only
            // the rectangle moves on by 76.
            for (const Point& arm : { Point{ 12, 0 }, Point{ 0, 12 } })
                DrawLine(aims, { i * 76, 0, i * 76 + 76, 76 }, { 38 - arm.x, 38 - arm.y }, { 38 + arm.x, 38 + arm.y },
                    2, color);
        }
        return SaveTga(kShotsArt.file, shots) && SaveTga(kAimArt.file, aims) &&
               SaveTga(kPenaltyArt.file, PaintGoal(false)) &&
               SaveTga(u"DUI/Image/image_524X348_Worldcup_07_01.tga", PaintGoal(true));
    }
    DEMO_PART(PenaltyArt, WritePenaltyArt);
}
