/*
 * Keeps one spoken text on a plate over a character or housing unit for three seconds. A show call
 * drops the old balloon, filters and wraps the words and tries at once to hang them on the figure.
 * If that figure cannot be measured yet, the words stay behind without a root, and the per-frame
 * update tries again until their time is over. The same update drops the balloon when the figure
 * changes, follows the setting that hides it, and moves it with the name lines below.
 */
#include "present/cltCharChatBalloon.h"

#include "game/char/KindIndexHash.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/ColourMarks.h"
#include "present/HeadAnchor.h"
#include "present/KZ3DFontString.h"
#include "present/NkBillUnit.h"
#include "present/ScreenSpace.h"
#include "present/cltCharHeadMark.h"
#include "present/cltFreeTypeCharSetManager.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiColor.h"

#include <cmath>
#include <cstdlib>

namespace
{
    constexpr uint32_t kShownFor = 3000;
    constexpr uint32_t kTextSize = 7;
    constexpr float kMargin = 3.5f, kGap = 3, kHeroRaise = 10;
    constexpr size_t kLineLength = 30;
    constexpr int32_t kStyles = 5, kHighStyle = 4;
    // A plate is a quarter of the picture high (the 0.25 in Write), so style 4 covers 0.5 to 0.75.
    // Styles 0 and 2 share the top quarter.
    constexpr float kPlateOfStyle[kStyles] = { 0, 0.75f, 0, 0.25f, 0.5f }; // down the picture

    // "{E105}" is a picture, no wider than a letter.
    size_t LengthOfLetter(std::u16string_view text)
    {
        constexpr size_t kCode = 6;
        return text.starts_with(u"{E") && text.size() >= kCode && text[kCode - 1] == u'}' ? kCode : 1;
    }

    // Long talk stands in several lines, broken at blanks.
    std::u16string InLines(std::u16string_view text)
    {
        // `blank` is an index into this output, not into the input. The output grows only at its
        // end and a blank is swapped one for one, so the index stays right with colour marks in
        // between.
        std::u16string lines;
        size_t letters = 0, sinceBlank = 0, blank = std::u16string::npos;
        while (!text.empty())
        {
            if (text[0] == u'\r' || text[0] == u'\n') // a shop's sign has lines of its own
            {
                lines += text[0];
                letters = sinceBlank = 0;
                blank = std::u16string::npos;
                text.remove_prefix(1);
                continue;
            }
            if (const ColourMark mark = ReadColourMark(text); mark.length) // takes no room
            {
                lines += text.substr(0, mark.length);
                text.remove_prefix(mark.length);
                continue;
            }
            const bool isBlank = text[0] == u' ', isFull = letters == kLineLength;
            // After 20 letters, a blank and 9 letters the line is full at 30. The next letter
            // turns that blank into a line break, and the count goes on from the 9 already moved
            // down.
            if (isFull && !isBlank && blank != std::u16string::npos)
            {
                lines[blank] = u'\n';
                letters = sinceBlank;
            }
            else if (isFull)
            {
                // There is no blank to break at, or the blank is itself the 31st letter; it is
                // then left out, so that the new line does not begin with it.
                lines += u'\n';
                letters = 0;
            }
            if (isFull)
                blank = std::u16string::npos;
            const size_t length = LengthOfLetter(text);
            if (!isFull || !isBlank)
            {
                if (isBlank && letters > 0)
                    blank = lines.size();
                sinceBlank = isBlank ? 0 : sinceBlank + 1;
                lines += text.substr(0, length);
                letters++;
            }
            text.remove_prefix(length);
        }
        return lines;
    }
}

struct cltCharChatBalloon::Inner
{
    const cltCharClient* speaker = nullptr;
    int32_t unit = 0; // … or who speaks in a house; 0: nobody
    NiPointer<NiNode> root;
    NiPointer<KZ3DFontString> text;
    std::unique_ptr<NkBillUnit> plate;
    std::u16string words; // they wait for the figure of whoever has only just come
    Char3DKey holder;
    bool shown = false, keepOpen = false;
    int32_t style = 0;
    uint32_t start = 0;
    float height = 0, anchorScale = 1; // of the name over the feet; of the speaker

    const cltHousingCharInfo* FindUnit() const { return unit ? pclClient->GetHousingChars().GetChar(unit) : nullptr; }
    // The unit is looked up afresh each time: once it is gone the key is empty, and Update sees
    // that the holder has changed.
    Char3DKey FindHolder() const
    {
        return speaker ? speaker->GetChar3DKey() : FindUnit() ? FindUnit()->GetModel() : Char3DKey();
    }
    void Say(std::u16string_view said, bool staysOpen, int32_t type);
    void Open();
    // Reading the unsigned difference as signed survives the clock's wrap: from 0xFFFFFF00 to
    // 0x100 is 512. At exactly 3000 the balloon still stands.
    bool IsOver() const { return uint32_t(std::abs(int32_t(pclClient->GetClock() - start))) > kShownFor; }
    void Write(const std::u16string& lines);
    void Place() const;
};

cltCharChatBalloon::cltCharChatBalloon() : inner(std::make_unique<Inner>()) {}
cltCharChatBalloon::~cltCharChatBalloon() { Release(); }

void cltCharChatBalloon::Release()
{
    if (inner->root)
        TakeFromHead(*inner->root);
    *inner = {};
}

// Speaker, words and start are kept, so Update can open them on the next figure. Call it before
// the figure's key changes, or Update finds another holder and drops the words too.
void cltCharChatBalloon::LeaveFigure()
{
    if (inner->root)
        TakeFromHead(*inner->root);
    inner->root = nullptr;
    inner->text = nullptr;
    inner->plate.reset();
    inner->shown = false;
}

void cltCharChatBalloon::Reset() { Release(); }
void cltCharChatBalloon::Clear() { Release(); }

void cltCharChatBalloon::ShowForChar(cltCharClient* character, const char16_t* text, bool keepOpen, int32_t type)
{
    Release();
    if (!character || !text || type < 0 || type >= kStyles || character->GetInHouse())
        return;
    // Update reads this bare pointer each frame, so the balloon must be released before the
    // character is destroyed.
    inner->speaker = character;
    inner->Say(text, keepOpen, type);
}

void cltCharChatBalloon::ShowForUnit(int32_t housingSlot, const char16_t* text, bool keepOpen, int32_t type)
{
    constexpr int32_t plain = 0; // whatever is said there
    Release();
    if (!text || type < 0 || type >= kStyles)
        return;
    inner->unit = housingSlot;
    inner->Say(text, keepOpen, plain);
}

void cltCharChatBalloon::Inner::Say(std::u16string_view said, bool staysOpen, int32_t type)
{
    if (GetClientConfig().notifyHeadChat)
    {
        *this = {};
        return;
    }
    constexpr size_t kLongest = 127;
    char16_t filtered[256]; // codes of pictures are longer than what was typed
    // The cut slice has no terminating zero of its own, hence the temporary string.
    CopyText(filtered, std::size(filtered), std::u16string(said.substr(0, kLongest)).c_str());
    pclClient->ReplaceFilteredWords(filtered, int32_t(std::size(filtered)));
    words = InLines(filtered);
    keepOpen = staysOpen;
    style = type;
    start = pclClient->GetClock();
    Open();
}

void cltCharChatBalloon::Inner::Open()
{
    holder = FindHolder();
    const HeadAnchor anchor = MeasureHead(holder, speaker ? speaker->GetMount() : Char3DKey());
    // With root still null and the words kept, Update will try again.
    if (anchor.scale == 0)
        return;
    // Counts anew from here: a figure that comes after two seconds still shows its words for the
    // full three.
    start = pclClient->GetClock();
    height = anchor.height;
    anchorScale = anchor.scale;
    Write(words);
    Place();
    shown = HangOverHead(holder, anchor, *root);
    root->UpdateProperties();
    root->UpdateEffects();
    root->Update(0);
}

void cltCharChatBalloon::Inner::Write(const std::u16string& lines)
{
    const NiColorA white(1, 1, 1);
    text = new KZ3DFontString(
        cltFreeTypeCharSetManager::GetInstance(), 0, lines.c_str(), kTextSize, &white, KZ3DFontString::kCentred);
    plate = std::make_unique<NkBillUnit>();
    plate->CreateRow((text->GetWidth() + kMargin) * kTextUnits, (text->GetHeight() + kMargin) * kTextUnits, 1, 1, 0.25f,
        int32_t(NiBillboardNode::Mode::FaceCameraRigid));
    NiTexture* const picture = pclClient->GetCharManager().FindTexture(".\\DUI\\ChatInterface\\CHAT_Back.tga");
    plate->SetTexture(picture);
    plate->SetTextureOffset(0, kPlateOfStyle[style]);
    plate->SetAlpha(picture ? 1 : 0);
    NiNode* const words3D = text->GetNode();
    words3D->SetTranslate(words3D->GetTranslate().x, words3D->GetTranslate().y, 1); // before the plate
    plate->GetNode()->AttachChild(words3D);
    root = new NiNode;
    root->AttachChild(plate->GetNode());
}

// Over the lines that are there.
void cltCharChatBalloon::Inner::Place() const
{
    // The root marks the plate's middle, so half its height is added: a text 10.5 high gives (10.5
    // + 3.5) / 2 = 7.
    float z = height + (text->GetHeight() + kMargin) / 2;
    const cltCharHeadMark* const lines = speaker      ? speaker->GetHeadMark()
                                         : FindUnit() ? FindUnit()->GetHeadMark()
                                                      : nullptr;
    if (lines && lines->IsShown())
        z += lines->GetMarksHeight() + kGap + lines->GetRaiseOffset();
    if (speaker && (IsKestroSwordKind(speaker->GetKind()) || IsKestroStaffKind(speaker->GetKind())))
        z += kHeroRaise;
    if (style == kHighStyle)
        z += text->GetLineHeight();
    root->SetTranslate(0, 0, z);
    // Cancels the speaker's own scale, 2 becoming 0.5. The divisor is not 0 here, because Open
    // returns early on that.
    if (speaker)
        root->SetScale(std::abs(1 / anchorScale) * SizeOverHead(speaker->GetWorldPos()));
    root->Update(0);
}

bool cltCharChatBalloon::IsOpen() const { return inner->root; }

void cltCharChatBalloon::Update()
{
    if (!inner->root && inner->words.empty())
        return;
    // While words wait, a new key is just what they need, so the holder is compared only once a
    // root exists.
    if (inner->IsOver() || (inner->root && inner->FindHolder() != inner->holder))
        return Release();
    if (!inner->root)
        inner->Open();
    if (!inner->root)
        return;
    const bool wanted = !GetClientConfig().notifyHeadChat;
    // Without keepOpen, hiding is final: `shown` stays false, though the root lives on until the
    // time is over.
    if (wanted != inner->shown && (!wanted || inner->keepOpen))
    {
        inner->shown = wanted;
        inner->root->SetCulled(!wanted);
    }
    if (!inner->shown)
        return;
    // Leaves `shown` alone, so the balloon returns when the camera draws back.
    inner->root->SetCulled(IsCameraCloseUp()); // it would fill the view
    inner->Place();
}
