/*
 * Keeps a fixed array of picture entries, each with a file name, a texture read when first shown,
 * and the rectangles it is drawn in. SetupTable has to fill in the names before pictures are
 * shown. Show sets place, alpha and state; the other setters adjust these afterwards, some of them
 * only while the picture is visible. The layer draws go through the visible entries in order of
 * number, and Draw also moves the fades on, so a picture that is not drawn stands still in its
 * fade.
 */
#include "present/NScreenTextureDraw.h"

#include "base/NProfiler.h"
#include "core/Format.h"
#include "game/common/Language.h"
#include "platform/Canvas.h"
#include "platform/File.h"
#include "present/NGameImageConverter.h"
#include "present/ScreenSpace.h"
#include "present/managers/cltLoadingImgManagerClient.h"

namespace
{
    // %s is the language's folder. Numbers 11 and 30 are named at start-up.
    constexpr const char16_t* kFiles[] = {
        u".\\LANG\\%s\\NGImg\\New_LoginBG_img_512X512.tga",
        u".\\LANG\\%s\\loading\\Logo.tga",
        u".\\NGImg\\Port\\joker-smile.dds",
        u".\\NGImg\\Port\\joker-normal.dds",
        u".\\NGImg\\Port\\topcurtain.dds",
        u".\\NGImg\\Port\\bottomcurtain.dds",
        u".\\LANG\\%s\\NGImg\\Port\\QNEX.tga",
        u".\\NGImg\\Dark_BG.dds",
        u".\\DUI\\Image\\image_1024x768_background_004.tga",
        u".\\LANG\\%s\\DUI\\Logo\\ConsiderationGrade.tga",
        u".\\LANG\\%s\\DUI\\Logo\\ConsiderationGradeTest.tga",
        u"",
        u".\\Loading\\loading_frame.bmp",
        u".\\Loading\\loading_bar.bmp",
        u".\\NGImg\\NeoUI\\MainBG_TopLeft.tga",
        u".\\NGImg\\NeoUI\\MainBG_TopRight.tga",
        u".\\NGImg\\NeoUI\\MainBG_Right.tga",
        u".\\NGImg\\NeoUI\\MainBG_Bottom.tga",
        u".\\LANG\\%s\\loading\\Title.tga",
        u".\\LANG\\%s\\loading\\loading.tga",
        u".\\NGImg\\Village\\textmback.tga",
        u".\\NGImg\\Village\\textmback.tga",
        u".\\NGImg\\Village\\villageNotice.tga",
        u".\\NGImg\\NeoUI\\PK_BG.tga",
        u".\\Logo\\white.tga",
        u".\\LANG\\%s\\DUI\\Logo\\QNEX.TGA",
        u".\\LANG\\%s\\DUI\\Logo\\Consideration00.tga",
        u".\\LANG\\%s\\DUI\\Logo\\Consideration01.tga",
        u".\\LANG\\%s\\DUI\\Logo\\Consideration02.tga",
        u".\\LANG\\%s\\DUI\\Logo\\Consideration03.tga",
        u"",
        u".\\NGImg\\NeoUI\\ChangeChar_512X384_TopLBG.tga",
        u".\\NGImg\\NeoUI\\ChangeChar_512X384_TopRBG.tga",
        u".\\NGImg\\NeoUI\\ChangeChar_512X384_BottomLBG.tga",
        u".\\NGImg\\NeoUI\\ChangeChar_512X384_BottomRBG.tga",
        u".\\NGImg\\NeoUI\\BFMainBG\\top_left.tga",
        u".\\NGImg\\NeoUI\\BFMainBG\\top_middle.tga",
        u".\\NGImg\\NeoUI\\BFMainBG\\top_right.tga",
        u".\\NGImg\\NeoUI\\BFMainBG\\middle_left.tga",
        u".\\NGImg\\NeoUI\\BFMainBG\\middle_Right.tga",
        u".\\NGImg\\NeoUI\\BFMainBG\\bottom_left.tga",
        u".\\NGImg\\NeoUI\\BFMainBG\\bottom_middle.tga",
        u".\\NGImg\\NeoUI\\BFMainBG\\bottom_right.tga",
        u".\\DUI\\Interface\\512X35_HousingMainBgleft.tga",
        u".\\DUI\\Interface\\512X70_HousingMainBgright.tga",
        u".\\DUI\\Interface\\512x180_suppernoticebg1.tga",
        u".\\DUI\\Interface\\512x180_suppernoticebg2.tga",
        u".\\DUI\\Interface\\image_108X158_00_000_SelectKindBottomRBG.tga",
        u".\\DUI\\Interface\\image_108X158_00_000_SelectKindBottomLBG.tga",
        u".\\DUI\\Interface\\image_522X15_00_000_SelectKindBottomPage.tga",
        u".\\DUI\\Interface\\image_376X71_00_000_SelectKindTopTiltle.tga",
        u".\\DUI\\Interface\\image_376X71_00_000_SelectKindTopTiltle_Base.tga",
        u".\\DUI\\Interface\\selectkind_buttonline_R.tga",
        u".\\DUI\\Interface\\selectkind_buttonline_L.tga",
        u".\\DUI\\Interface\\image_54X7_selectkindPageEffect.tga",
        u".\\DUI\\Interface\\image_376X71_TOPTITLESELECTSHAPE.tga",
        u".\\DUI\\Interface\\image_376X71_TOPTITLECRAETECHAR.tga",
        u".\\DUI\\Interface\\image_376X71_00_000_TOPTITLESELECTJOB.tga",
        u".\\DUI\\Image\\PcRoombi_256X68.tga",
        u".\\DUI\\Image\\PcRoombigold_256X68.tga",
    };
    // A picture's number is its place in the list, so adding or removing a line in the middle
    // would shift all later numbers.
    static_assert(std::size(kFiles) == NScreenTextureDraw::kPictures);

    constexpr int32_t kStartupPicture = 11, kShortKeyPicture = 30, kMapBound[] = { 14, 15, 16, 17 };
    // Counted by draws, not by time: a full fade takes about 20 of them, whatever the frame rate.
    constexpr float kFadeStep = 0.05f; // a frame
}

NScreenTextureDraw::NScreenTextureDraw() = default;
NScreenTextureDraw::~NScreenTextureDraw() = default;

// Gives null for a number outside the table; the methods that take a number rely on this as their
// range check.
NScreenTextureDraw::Entry* NScreenTextureDraw::Find(int32_t number)
{
    return number >= 0 && number < kPictures ? &entries[size_t(number)] : nullptr;
}

void NScreenTextureDraw::SetupEntry(int32_t number, std::u16string_view file)
{
    // The whole entry starts afresh: texture, copies and visibility go too. The name is stored
    // after that, so file must not point into the entry's own old name.
    if (auto* entry = Find(number))
    {
        *entry = {};
        entry->file = file;
    }
}

void NScreenTextureDraw::SetupTable()
{
    const char16_t* folder = GetLanguageFolder();
    // Names without %s come out unchanged, and empty ones stay empty.
    for (int32_t number = 0; number < kPictures; number++)
        SetupEntry(number, Format(std::u16string_view(kFiles[number]), folder));

    // Only needed for the name of the start-up picture, which is copied into the entry before this
    // object goes.
    cltLoadingImgManagerClient startup;
    startup.LoadData();
    SetupEntry(kStartupPicture, Format(u".\\LANG\\%s\\loading\\%s", folder, startup.GetImage()));
    // The language's folder is tried first, then that of the service area; the first file that
    // exists is taken. If neither does, the name stays empty and the picture draws nothing.
    for (const char16_t* code : { folder, GetServiceAreaFolder() })
        if (const auto file = Format(u"./LANG/%s/NGImg/ShortKeyHudImg_%s.tga", code, code); platform::FileExists(file))
        {
            SetupEntry(kShortKeyPicture, file);
            break;
        }
}

void NScreenTextureDraw::Load(Entry& entry)
{
    // A failed read also counts as loaded, so a missing file is not looked for again each time the
    // picture is shown. Unload clears the mark.
    if (!entry.loaded && !entry.file.empty())
        entry.texture = LoadScreenPicture(entry.file);
    entry.loaded = true;
}

void NScreenTextureDraw::ShowAt(
    int32_t number, bool show, int32_t x, int32_t y, float alpha, int32_t state, bool flip, bool append)
{
    auto* entry = Find(number);
    if (!entry)
        return;
    // Loaded before Show would do it, because the size is taken from the texture. A missing file
    // gives a size of zero.
    if (show)
        Load(*entry);
    const Size size = entry->texture ? Size{ entry->texture->Width(), entry->texture->Height() } : Size();
    Show(number, show, { x, y }, size, alpha, state, flip, append);
}

void NScreenTextureDraw::ShowRect(int32_t number, bool show, int32_t x, int32_t y, int32_t width, int32_t height,
    float alpha, int32_t state, bool flip, bool append)
{
    Show(number, show, { x, y }, { width, height }, alpha, state, flip, append);
}

void NScreenTextureDraw::Show(
    int32_t number, bool show, Point corner, Size size, float alpha, int32_t state, bool flip, bool append)
{
    auto* entry = Find(number);
    // Hiding what is hidden already ends here, which keeps HideAll cheap.
    if (!entry || (!show && !entry->visible))
        return;
    if (!show)
    {
        // The copies go but the main place stays, since other code uses places[0] without asking.
        entry->places.resize(1);
        entry->visible = entry->firstLayer = false;
        return;
    }
    Load(*entry);
    const auto left = float(ScaleToScreenX(corner.x)), top = float(ScaleToScreenY(corner.y));
    const auto width = float(ScaleToScreenX(size.width)), height = float(ScaleToScreenY(size.height));
    // Turned over, the right side lies to the left of the corner: with left at 300 and a width of
    // 100 it is 200, and the picture covers 200 to 300 mirrored.
    const RectF rect{ left, top, flip ? left - width : left + width, top + height };
    // A copy has only its own rectangle and shares texture, alpha and state with the main place.
    // If the picture is not visible yet, append is ignored and the main place is set as usual.
    if (entry->visible && append)
    {
        entry->places.push_back({ rect });
        return;
    }
    entry->places[0].rect = rect;
    entry->state = state;
    // A fade sets its own starting alpha and ignores the one passed in. kScreenHold leaves the
    // alpha as it was.
    if (state == kScreenFadeIn)
        entry->alpha = 0;
    else if (state == kScreenFadeOut)
        entry->alpha = 1;
    else if (state == kScreenStill || state == kScreenTimed)
        entry->alpha = alpha;
    entry->visible = true;
    // Each new showing puts the picture back in the later layer, so SetFirstLayer has to be called
    // after it.
    entry->firstLayer = false;
}

void NScreenTextureDraw::SetScreenRect(
    int32_t number, int32_t x, int32_t y, int32_t width, int32_t height, bool flip, int32_t polygon)
{
    auto* entry = Find(number);
    // Polygon 0 is the main place, 1 the first appended copy. A number without a copy changes
    // nothing.
    if (!entry || polygon < 0 || size_t(polygon) >= entry->places.size())
        return;
    // A negative size needs the texture; if none is loaded, it becomes 0.
    if (width < 0)
        width = entry->texture ? entry->texture->Width() : 0;
    if (height < 0)
        height = entry->texture ? entry->texture->Height() : 0;
    entry->places[size_t(polygon)].rect = { float(x), float(y), float(flip ? x - width : x + width),
        float(y + height) };
}

// Fractions of the texture, for the main place alone: 0, 0, 0.5, 1 shows the left half. They
// outlast hiding and showing, until Unload or SetupEntry resets the place.
void NScreenTextureDraw::SetTextureCoords(int32_t number, float left, float top, float right, float bottom)
{
    if (auto* entry = Find(number))
        entry->places[0].part = { left, top, right, bottom };
}

void NScreenTextureDraw::GetImageSize(int32_t number, int32_t* width, int32_t* height)
{
    const auto* entry = Find(number);
    // With a wrong number or a null pointer, neither output is written.
    if (!entry || !width || !height)
        return;
    const auto info = entry->texture ? platform::ImageInfo{ entry->texture->Width(), entry->texture->Height() }
                                     : NGameImageConverter::ReadImageInfo(entry->file);
    *width = info.width;
    *height = info.height;
}

void NScreenTextureDraw::SetAlpha(int32_t number, float alpha)
{
    if (auto* entry = Find(number); entry && entry->visible)
        entry->alpha = alpha;
}

float NScreenTextureDraw::GetAlpha(int32_t number) const
{
    const auto* entry = Find(number);
    // A picture that was never loaded answers 0, although its alpha field starts at 1.
    return entry && entry->loaded ? entry->alpha : 0;
}

void NScreenTextureDraw::SetAnimState(int32_t number, int32_t state)
{
    auto* entry = Find(number);
    // Setting the same state again is ignored, so a caller may repeat it every frame without
    // restarting the fade.
    if (!entry || state < kScreenStill || state > kScreenHold || state == entry->state)
        return;
    entry->state = state;
    if (state != kScreenHold)
        entry->alpha = state == kScreenFadeIn ? 0.0f : 1.0f;
}

// The picture must be visible by now, and the time only has an effect in state kScreenTimed, which
// this does not set.
void NScreenTextureDraw::SetTimer(int32_t number, uint32_t ms)
{
    if (auto* entry = Find(number); entry && entry->visible)
    {
        entry->duration = ms;
        entry->start = GetPresentClock();
    }
}

void NScreenTextureDraw::SetFirstLayer(int32_t number, bool on)
{
    if (auto* entry = Find(number); entry && entry->visible)
        entry->firstLayer = on;
}

void NScreenTextureDraw::Unload(int32_t number)
{
    if (auto* entry = Find(number))
    {
        // A visible picture keeps its mark but draws nothing until it is shown again, as only
        // showing loads.
        entry->texture = nullptr;
        entry->loaded = false;
        entry->places.assign(1, {});
    }
}

void NScreenTextureDraw::UnloadHidden()
{
    for (Entry& entry : entries)
        if (!entry.visible && entry.texture)
        {
            entry.texture = nullptr;
            entry.loaded = false;
        }
}

void NScreenTextureDraw::HideAll()
{
    for (int32_t number = 0; number < kPictures; number++)
        Show(number, false, {}, {}, 0, 0, false, false);
}

void NScreenTextureDraw::HideMapBound()
{
    for (const int32_t number : kMapBound)
        Show(number, false, {}, {}, 0, 0, false, false);
}

bool NScreenTextureDraw::IsShown(int32_t number) const
{
    const auto* entry = Find(number);
    return entry && entry->visible;
}

void NScreenTextureDraw::DrawScreenTextureFirst()
{
    PROFILE("NScreenTextureDraw::DrawScreenTextureFirst");
    DrawLayer(true);
}

void NScreenTextureDraw::DrawScreenTexture()
{
    PROFILE("NScreenTextureDraw::DrawScreenTexture");
    DrawLayer(false);
}

void NScreenTextureDraw::DrawLayer(bool first)
{
    constexpr size_t kTopBar = 4, kBottomBar = 5; // of a talk, which has the camera close up
    // Behind the loading screen nothing is drawn, and fades and timers do not move on either.
    if (IsLoadingScreenShown())
        return;
    const bool isCloseUp = IsCameraCloseUp();
    for (size_t i = 0; i < entries.size(); i++)
        if (entries[i].visible && entries[i].firstLayer == first && (!isCloseUp || i == kTopBar || i == kBottomBar))
            Draw(entries[i]);
}

// Takes no notice of layer, loading screen or close-up. The picture is hidden afterwards, so it
// has to be shown again for the next frame.
void NScreenTextureDraw::DrawOne(int32_t number)
{
    if (auto* entry = Find(number); entry && entry->visible)
    {
        Draw(*entry);
        entry->visible = false;
    }
}

void NScreenTextureDraw::Draw(Entry& entry)
{
    // The state moves on before the texture is checked, so that even a picture whose file is
    // missing finishes its fade and gets hidden. A fade-in is first seen at 0.05, a fade-out from
    // 1 at 0.95.
    if (entry.state == kScreenFadeIn)
    {
        entry.alpha += kFadeStep;
        if (entry.alpha > 1)
            entry.state = kScreenStill;
    }
    else if (entry.state == kScreenFadeOut)
    {
        entry.alpha -= kFadeStep;
        if (entry.alpha < 0)
        {
            entry.state = kScreenStill;
            entry.visible = false;
            return;
        }
    }
    else if (entry.state == kScreenTimed && GetPresentClock() - entry.start > entry.duration)
        entry.state = kScreenFadeOut;

    if (!entry.texture)
        return;
    const Color color = AlphaWhite(entry.alpha);
    for (const auto& [rect, part] : entry.places)
        platform::GetCanvas().DrawQuad(
            entry.texture.get(), {
                                     { rect.left, rect.top, part.left, part.top, color },
                                     { rect.right, rect.top, part.right, part.top, color },
                                     { rect.right, rect.bottom, part.right, part.bottom, color },
                                     { rect.left, rect.bottom, part.left, part.bottom, color },
                                 });
}
