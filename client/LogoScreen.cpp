/*
 * Fades the logo in and out, then shows the notices for four seconds. Step is called again and
 * again with the current time, moves at most one phase on, and answers false once it is over or
 * has no pictures.
 */
#include "client/LogoScreen.h"

#include "present/NScreenTextureDraw.h"

static constexpr int32_t kLogo = 24; // white ground and the logo on it
static constexpr int32_t kLogoPictures = 2;
static constexpr int32_t kNotices = 26;
static constexpr int32_t kNoticePictures = 4;
static constexpr uint32_t kStepTime = 20; // milliseconds
static constexpr uint32_t kNoticeTime = 4000;

void LogoScreen::ShowAll(NScreenTextureDraw& pictures, int32_t first, int32_t count, bool on, float opacity)
{
    for (int32_t picture = first; picture < first + count; ++picture)
        pictures.ShowRect(picture, on, 0, 0, 1024, 768, opacity, kScreenStill, false, false);
}

bool LogoScreen::Step(NScreenTextureDraw* pictures, uint32_t now)
{
    if (phase == Phase::Over || !pictures)
        return false;
    if (phase == Phase::Notices)
    {
        // The unsigned difference stays right when the millisecond counter wraps round to 0.
        if (now - noticesSince < kNoticeTime)
            return true;
        ShowAll(*pictures, kNotices, kNoticePictures, false, 0);
        phase = Phase::Over;
        return false;
    }
    if (now - lastStep <= kStepTime)
        return true;
    lastStep = now;
    // Fading in takes about 50 steps of over 20 ms, at least a second; fading out goes twice as
    // fast.
    alpha += phase == Phase::FadeIn ? 0.02f : -0.04f;
    if (alpha >= 1)
        phase = Phase::FadeOut;
    // At 0 or below this hides the logo, just before the notices appear.
    ShowAll(*pictures, kLogo, kLogoPictures, alpha > 0, alpha);
    if (alpha <= 0)
    {
        phase = Phase::Notices;
        noticesSince = now;
        ShowAll(*pictures, kNotices, kNoticePictures, true, 1);
    }
    return true;
}
