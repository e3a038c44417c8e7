/*
 * Turns an emoticon code into a sheet and a cell, and picks the frame to show from the clock. Set
 * comes first, as SetSpeed changes the durations that it copies.
 */
#include "ui/EmoticonFrames.h"

#include "ui/CDUIDialogResourceManager.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <numeric>

bool EmoticonFrames::IsCode(std::u16string_view text)
{
    return text.size() >= kCodeLength && text[0] == u'{' && text[1] == u'E' && text[5] == u'}';
}

bool EmoticonFrames::Set(const CDUIDialogResourceManager* manager, std::u16string_view code)
{
    const std::u16string key(code.substr(0, kCodeLength));
    const Emoticon* const emoticon = manager ? manager->FindEmoticon(key.c_str()) : nullptr;
    if (!emoticon)
        return false;
    sheet = key[2] - u'0';
    // "{E105}" gives sheet 1 and number 5; with five frames each, its first cell is 25. Sheet 0
    // has one cell for each number.
    cell = (key[3] - u'0') * 10 + key[4] - u'0';
    if (sheet > 0)
    {
        cell *= int32_t(kFrames);
        std::copy(std::begin(emoticon->durations), std::end(emoticon->durations), durations);
    }
    return true;
}

void EmoticonFrames::SetSpeed(float factor)
{
    if (factor > 0)
        for (int32_t& duration : durations)
            duration = int32_t(float(duration) / factor);
}

int32_t EmoticonFrames::FrameOfNow() const
{
    const int32_t round = std::accumulate(std::begin(durations), std::end(durations), 0);
    if (round <= 0)
        return 0;
    int32_t frame = 0;
    // With five durations of 100 and the clock at 1250, 250 is left, which falls in frame 2.
    for (int32_t left = int32_t(ui::Clock() % uint32_t(round)); left >= durations[frame]; frame++)
        left -= durations[frame];
    return frame;
}

bool EmoticonFrames::Show(CDUIDialogResourceManager& manager, CDUIElement& element) const
{
    return sheet >= 0 && manager.SetEmoticonIcon(element, sheet, cell + FrameOfNow());
}
