/*
 * Shows what a character says on a plate over his head for about three seconds. ShowForChar builds
 * the text and plate under one root node and hangs it on the head. Update then has to run
 * regularly: it moves the root as the marks over the head change, follows the chat option and ends
 * the balloon. Everything about one balloon lives in Inner, so Release can end it by taking the
 * root off the head and resetting Inner.
 */
#include "client/cltCharChatBalloon.h"

#include "client/HeadAnchor.h"
#include "client/cltCharHeadMark.h"
#include "client/cltClient.h"
#include "client/cltClientConfig.h"
#include "client/present/KZ3DFontString.h"
#include "client/present/NkBillUnit.h"
#include "client/present/cltFreeTypeCharSetManager.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/common/KindIndexHash.h"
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
    // Styles 0 and 2 share the top plate. ShowForChar checks the type against kStyles, which keeps
    // the index into this table in range.
    constexpr float kPlateOfStyle[kStyles] = { 0, 0.75f, 0, 0.25f, 0.5f }; // down the picture

    // Long talk stands in several lines, broken at blanks.
    std::u16string InLines(std::u16string text)
    {
        for (size_t line = 0; text.size() - line > kLineLength;)
        {
            const size_t blank = text.rfind(u' ', line + kLineLength);
            // A blank at or before the start of the line is no use: breaking there would give an
            // empty line or go back into an earlier one.
            if (blank == text.npos || blank <= line)
                text.insert(line += kLineLength, 1, u'\n');
            else
                text[line = blank] = u'\n';
            line++;
        }
        return text;
    }
}

struct cltCharChatBalloon::Inner
{
    // Not owned. Update reads it as long as the root exists, so the balloon must be released
    // before the character is destroyed.
    const cltCharClient* speaker = nullptr;
    NiPointer<NiNode> root;
    NiPointer<KZ3DFontString> text;
    std::unique_ptr<NkBillUnit> plate;
    Char3DKey holder;
    bool shown = false, keepOpen = false;
    int32_t style = 0;
    uint32_t start = 0;
    float height = 0; // of the name over the feet

    void Write(const std::u16string& words);
    void Place() const;
};

cltCharChatBalloon::cltCharChatBalloon() : inner(std::make_unique<Inner>()) {}
cltCharChatBalloon::~cltCharChatBalloon() { Release(); }

void cltCharChatBalloon::Release()
{
    // Must come before the reset, which drops the root that the head still holds.
    if (inner->root)
        TakeFromHead(*inner->root);
    *inner = {};
}

void cltCharChatBalloon::Reset() { Release(); }
void cltCharChatBalloon::Clear() { Release(); }

void cltCharChatBalloon::ShowForChar(cltCharClient* character, const char16_t* text, bool keepOpen, int32_t type)
{
    // Comes before the tests, so a call that is then refused still removes the old balloon.
    Release();
    if (!character || !text || type < 0 || type >= kStyles || character->GetInHouse() ||
        GetClientConfig().notifyHeadChat)
        return;
    const HeadAnchor anchor = MeasureHead(character->GetChar3DKey());
    // Without a measured head there is nothing to hang the balloon on.
    if (anchor.scale == 0)
        return;
    char16_t words[128];
    CopyText(words, std::size(words), text);
    // Done before the lines are broken, so that a break can't split a word the filter looks for.
    pclClient->ReplaceFilteredWords(words, int32_t(std::size(words)));
    inner->speaker = character;
    inner->holder = character->GetChar3DKey();
    inner->keepOpen = keepOpen;
    inner->style = type;
    inner->start = pclClient->GetClock();
    inner->height = anchor.height;
    // Write makes the text and the root that Place needs, so this order must stay.
    inner->Write(InLines(words));
    inner->Place();
    inner->shown = HangOverHead(inner->holder, anchor, *inner->root);
    // In this scene graph, properties and effects reach newly attached nodes only through these
    // calls, so they follow the hanging.
    inner->root->UpdateProperties();
    inner->root->UpdateEffects();
    inner->root->Update(0);
}

void cltCharChatBalloon::Inner::Write(const std::u16string& words)
{
    const NiColorA white(1, 1, 1);
    text = new KZ3DFontString(
        cltFreeTypeCharSetManager::GetInstance(), 0, words.c_str(), kTextSize, &white, KZ3DFontString::kCentred);
    plate = std::make_unique<NkBillUnit>();
    plate->CreateRowNoDepth((text->GetWidth() + kMargin) * kTextUnits, (text->GetHeight() + kMargin) * kTextUnits, 1, 1,
        0.25f, int32_t(NiBillboardNode::Mode::FaceCameraRigid));
    NiTexture* const picture = pclClient->GetCharManager()->FindTexture(".\\DUI\\ChatInterface\\CHAT_Back.tga");
    plate->SetTexture(picture);
    plate->SetTextureOffset(0, kPlateOfStyle[style]);
    // If the picture is missing the plate is made invisible, so no blank board is drawn.
    plate->SetAlpha(picture ? 1 : 0);
    NiNode* const words3D = text->GetNode();
    words3D->SetTranslate(words3D->GetTranslate().x, words3D->GetTranslate().y, 1); // before the plate
    // As a child of the plate's node the text turns to the camera together with it.
    plate->GetNode()->AttachChild(words3D);
    root = new NiNode;
    root->AttachChild(plate->GetNode());
}

// Over the lines that are there.
void cltCharChatBalloon::Inner::Place() const
{
    float z = height + (text->GetHeight() + kMargin) / 2;
    if (const cltCharHeadMark* const lines = speaker->GetHeadMark(); lines && lines->IsShown())
        z += lines->GetMarksHeight() + kGap + lines->GetRaiseOffset();
    if (IsKestroSwordKind(speaker->GetKind()) || IsKestroStaffKind(speaker->GetKind()))
        z += kHeroRaise;
    if (style == kHighStyle)
        z += text->GetLineHeight();
    root->SetTranslate(0, 0, z);
    root->Update(0);
}

void cltCharChatBalloon::Update()
{
    if (!inner->root)
        return;
    // The signed difference stays right when the clock wraps round, and abs also ends a balloon
    // whose start lies far ahead of the clock. At 3000 it still stands, at 3001 it goes, even with
    // keepOpen. A changed 3D key means the body it hangs on was replaced.
    if (uint32_t(std::abs(int32_t(pclClient->GetClock() - inner->start))) > kShownFor ||
        inner->speaker->GetChar3DKey() != inner->holder)
        return Release();
    const bool wanted = !GetClientConfig().notifyHeadChat;
    // Switching the option on hides any balloon. Switching it off brings back only one with
    // keepOpen; the others stay hidden until their time is up.
    if (wanted != inner->shown && (!wanted || inner->keepOpen))
    {
        inner->shown = wanted;
        inner->root->SetCulled(!wanted);
    }
    if (inner->shown)
        inner->Place();
}
