/*
 * Cuts a text into plain runs and emoticon icons, moves animated icons on by time and draws a
 * single icon. SplitEmoticons sets each icon's sheet, first frame and five delays; Animate then
 * changes the frame, and DrawEmoticon looks up the picture by sheet and frame. Tags and pictures
 * both come from the client's dialog resources, so pclClient must be set before splitting or
 * drawing.
 */
#include "present/TextSegment.h"

#include "game/cltClient.h"
#include "platform/Canvas.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/TextureRecord.h"
#include "ui/cltDUIManager.h"

#include <string>

namespace
{
    constexpr size_t kTagLength = 6; // {E105}

    bool IsDigit(char16_t c) { return c >= u'0' && c <= u'9'; }

    bool IsEmoticonTag(std::u16string_view tag)
    {
        return tag.size() == kTagLength && tag[0] == u'{' && tag[1] == u'E' && IsDigit(tag[2]) && IsDigit(tag[3]) &&
               IsDigit(tag[4]) && tag[5] == u'}';
    }

    CDUIDialogResourceManager& Resources() { return pclClient->GetDUIManager().GetResourceManager(); }
}

void TextSegment::Animate(uint32_t now)
{
    if (!isAnimated || frame < 0)
        return;
    const size_t step = size_t(frame % 5);
    // A zero start marks a step not yet begun, so the first call only stamps the time and a later
    // one ends the step.
    if (!frameStart[step])
        frameStart[step] = now;
    else if (now - frameStart[step] > frameDelay[step])
    {
        frameStart[step] = 0;
        // Step 4 goes back to the first of its five frames: 25 to 29, then 25 again.
        frame = int16_t(step == 4 ? frame - 4 : frame + 1);
    }
}

std::vector<TextSegment> SplitEmoticons(std::u16string_view text)
{
    std::vector<TextSegment> segments;
    size_t run = 0;
    const auto endRun = [&](size_t end)
    {
        if (end > run)
            segments.push_back({ .start = int32_t(run), .length = int32_t(end - run) });
    };
    for (size_t at = 0; at < text.size();)
    {
        // Near the end substr gives fewer than six characters, which the length test in
        // IsEmoticonTag rejects.
        const auto tag = text.substr(at, kTagLength);
        if (!IsEmoticonTag(tag))
        {
            at++;
            continue;
        }
        endRun(at);
        // A tag without a record yields no segment, yet it is still skipped below, so its
        // characters belong to no run.
        if (const auto* known = Resources().FindEmoticon(std::u16string(tag).c_str()))
        {
            TextSegment icon{ .start = int32_t(at), .isEmoticon = true };
            // {E105} gives sheet 1 and number 5, so its first frame is 25; {E012} gives sheet 0
            // and the still frame 12.
            const int number = (tag[3] - u'0') * 10 + tag[4] - u'0';
            icon.sheet = int8_t(tag[2] - u'0');
            icon.isAnimated = icon.sheet != 0;
            icon.frame = int16_t(icon.isAnimated ? number * 5 : number);
            for (size_t i = 0; i < 5; i++)
                icon.frameDelay[i] = uint32_t(known->durations[i]);
            segments.push_back(icon);
        }
        at += kTagLength;
        run = at;
    }
    endRun(text.size());
    return segments;
}

void DrawEmoticon(const TextSegment& segment, const Rect& target, uint32_t colour)
{
    int32_t texture = -1;
    Rect icon;
    if ((segment.sheet != 0 && segment.sheet != 1) ||
        !Resources().GetEmoticonIcon(segment.sheet, segment.frame, texture, icon))
        return;
    if (const auto* record = Resources().GetTexture(texture))
        platform::GetCanvas().DrawImage(record->texture.get(), icon, target, colour);
}
