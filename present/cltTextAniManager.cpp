/*
 * Keeps the screen animations in a list by number and passes start, run, texture and draw calls on
 * to them. Names become numbers through one shared index, and LoadTextAniIndex must fill it before
 * a manager is constructed, because the constructor looks up each row's key there and skips
 * unknown ones. In each frame SetBackGroundTexture lets waiting units capture the view, and Draw
 * updates those that play.
 */
#include "present/cltTextAniManager.h"

#include "base/NProfiler.h"
#include "base/ReadTable.h"
#include "core/Format.h"
#include "core/Random.h"
#include "core/Utf.h"
#include "engine/world/FrameClock.h"
#include "game/common/Language.h"
#include "game/common/cltNameIndexTable.h"

static constexpr const char16_t* kTable = u"Order\\TextAniInfo.ndt";

static cltNameIndexTable& Names()
{
    static cltNameIndexTable names;
    return names;
}

bool cltTextAniManager::LoadTextAniIndex()
{
    // Emptied first, so that loading again doesn't mix old names with new ones.
    Names().Clear();
    return Names().LoadSection(kTable, u"TEXTANI_INDEX");
}

int32_t cltTextAniManager::GetAniIndex(const char16_t* name) { return name ? Names().FindIndex(name) : -1; }

int32_t cltTextAniManager::DrawBattleBegin()
{
    const int32_t first = GetAniIndex(u"FULL_ANI_BATTLEBEGIN_START") + 1,
                  last = GetAniIndex(u"FULL_ANI_BATTLEBEGIN_END") - 1;
    // The two names are markers around the real entries. At 10 and 14 the pick is one of 11, 12
    // and 13; with nothing between them the result is -1.
    return first > 0 && last >= first ? first + RandomBelow(last - first + 1) : -1;
}

cltTextAniManager::cltTextAniManager()
{
    constexpr int32_t kMost = 10'000;
    std::u16string_view key, file;
    int32_t ofLanguage, sound, loops, kind;
    ReadSection(
        kTable, nullptr, u"TEXTANI_INFO",
        [&]
        {
            const int32_t index = Names().FindIndex(key);
            // The upper limit keeps one stray number from making the list huge.
            if (index < 0 || index >= kMost)
                return;
            units.resize(std::max(units.size(), size_t(index) + 1)); // the numbers may have gaps
            // The first row for a number wins. If its kind was unknown the place is still null,
            // and a later row may fill it.
            if (units[size_t(index)])
                return;
            const std::string name = ToUtf8(file), language = ToUtf8(GetLanguageFolder());
            // A file "a" with ofLanguage above 0, under a folder "xx", becomes
            // LANG/xx/TexAni/a_xx; otherwise it is LANG/ALL/TexAni/a. The unit adds the ending
            // that fits its kind.
            units[size_t(index)] = MakeTexAniUnit(
                TexAniKind(kind), { .path = ofLanguage > 0 ? Format("LANG/%s/TexAni/%s_%s", language, name, language)
                                                           : Format("LANG/ALL/TexAni/%s", name),
                                      .sound = sound,
                                      .loops = loops > 0 });
        },
        key, ofLanguage, file, sound, loops, kind);
}

bool cltTextAniManager::PlayAni(int32_t index, bool start)
{
    cltTexAniMainUnit* const unit = Find(index);
    if (start)
    {
        // Start and Run in one go; for kinds other than full-screen the second call does nothing.
        HoldAni(index);
        EndAni(index);
    }
    else if (unit)
        unit->Start(false);
    // Tells whether there is a unit with this number, not whether its file loaded or it plays.
    return unit;
}

void cltTextAniManager::HoldAni(int32_t index)
{
    // A full-screen animation now stands on its first frame until EndAni; other kinds play right
    // away.
    if (cltTexAniMainUnit* const unit = Find(index))
        unit->Start(true);
}

void cltTextAniManager::EndAni(int32_t index)
{
    if (IsPlaying(index))
        Find(index)->Run();
}

bool cltTextAniManager::IsPlaying(int32_t index) const { return Find(index) && Find(index)->IsPlaying(); }

void cltTextAniManager::StopAll()
{
    for (const auto& unit : units)
        if (unit)
            unit->Start(false);
}

void cltTextAniManager::SetUnitTexture(int32_t index, const char* node, const char* file)
{
    if (cltTexAniMainUnit* const unit = Find(index))
        unit->SetTexture(node, file);
}

void cltTextAniManager::ShowCorpsCard(const char16_t* name)
{
    constexpr size_t kLongest = 31;
    const int32_t index = GetAniIndex(u"MAGIC_MGSET1");
    // A card already on the screen is left to finish, and the new name is dropped.
    if (!name || IsPlaying(index))
        return;
    // The texture must be set before playing, as the start clones the scene with whatever picture
    // it has then. The limit of 31 counts bytes of the UTF-8 name.
    SetUnitTexture(
        index, "#CARD01", Format("DUI//Image//SolNotify//Corps//%s.tga", ToUtf8(name).substr(0, kLongest)).c_str());
    PlayAni(index, true);
}

void cltTextAniManager::SetBackGroundTexture()
{
    PROFILE("cltTextAniManager::SetBackGroundTexture");
    for (const auto& unit : units)
        if (unit)
            unit->CaptureBackground();
}

void cltTextAniManager::Draw()
{
    PROFILE("cltTextAniManager::Draw");
    // Drawn in the order of their numbers, so a higher one lies over a lower one.
    for (const auto& unit : units)
        if (unit && unit->IsPlaying())
            unit->Update(float(GetFrameClock().GetTime()));
}
