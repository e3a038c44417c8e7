/*
 * Shows pages of mercenary portraits and the details of the chosen one. chosen counts through the
 * whole list and not the page, so turning a page keeps the choice and at most hides the frame.
 * SetKinds starts again from the first kind, and Choose turns a place on the page into an index.
 * ShowDetails stores the skills that Note reads later, so it has to follow each change of chosen.
 */
#include "dialogs/mercenary/SolGallery.h"

#include "game/char/Lookups.h"
#include "present/SolNotifyTable.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>
#include <utility>

void SolGallery::SetKinds(std::vector<int32_t> newKinds)
{
    kinds = std::move(newKinds);
    chosen = 0;
    pager.SetCount(int32_t(kinds.size()), kPlaces);
    pager.SetPage(0);
    ShowPage();
    ShowDetails();
}

void SolGallery::ShowPage()
{
    for (int32_t place = 0; place < kPlaces; place++)
    {
        CDUIImageStatic& portrait = *portraits[size_t(place)];
        const size_t index = size_t(pager.First() + place);
        portrait.SetVisible(index < kinds.size());
        if (index < kinds.size())
            ShowKindPortrait(portrait, kinds[index], IsDark(kinds[index]));
    }
    PlaceFrame();
}

void SolGallery::PlaceFrame()
{
    constexpr int32_t border = 4;
    // With a page that starts at 10, a chosen 12 puts the frame at place 2; a chosen 3 gives -7
    // and hides it.
    const int32_t place = chosen - pager.First();
    const bool isHere = place >= 0 && place < kPlaces && chosen < int32_t(kinds.size());
    frame->SetVisible(isHere);
    if (isHere)
        frame->SetLocation(portraits[size_t(place)]->GetX() - border, portraits[size_t(place)]->GetY() - border);
}

void SolGallery::Choose(int32_t place)
{
    if (pager.First() + place >= int32_t(kinds.size()))
        return;
    chosen = pager.First() + place;
    PlaceFrame();
    ShowDetails();
}

void SolGallery::ShowDetails()
{
    constexpr int32_t full = 1000, gaugeWidth = 137, icon = 39;
    const cltKindInfo* const kind = FindKindInfo(GetChosen());
    if (!kind)
        return;
    const auto stats = GetKindStats(*kind);
    for (size_t i = 0; i < stats.size(); i++)
    {
        // Only the gauge is clamped. 500 is 500 * 137 / 1000 = 68 wide; 1200 fills all 137, while
        // the number beside it still says 1200.
        gauges[i]->SetWidth(std::clamp(stats[i], 0, full) * gaugeWidth / full);
        values[i]->SetText(Format(u"%d", stats[i]));
    }
    known = FindKindSkills(*kind);
    ShowSkills(skills, known.plain);

    constexpr const char16_t* unknown = u"DUI/Image/SolNotify/image_362x427_01_000.tga"; // nobody in particular
    const SolNotifyImage* const image = FindKindPicture(*kind);
    picture->SetTexture(image ? image->path.c_str() : unknown);
    picture->SetTextureRect({ 0, 0, picture->GetWidth(), picture->GetHeight() });
    weapon->SetVisible(image && image->icon > 0);
    if (!image)
    {
        const char16_t* const who = FindKindName(kind->GetKind());
        name->SetText(who);
        description->SetText(Words(u"%s의 설명이 들어가야 합니다.").WithValues(who));
        return;
    }
    name->SetText(TextId{ .table = 9, .id = image->titleText }.Get());
    description->SetText(NpcText(image->descriptionText).Get());
    if (image->icon > 0)
    {
        weapon->SetTexture(u"dui/image/solnotify/button_39x39_00_000.tga");
        // Icons count from 1 and lie side by side: icon 3 spans 78 to 117.
        weapon->SetTextureRect({ (image->icon - 1) * icon, 0, image->icon * icon, icon });
    }
}

void SolGallery::Note(bool isSpecial, int32_t place) const
{
    const std::vector<SkillId>& row = isSpecial ? known.special : known.plain;
    const cltKindInfo* const kind = FindKindInfo(GetChosen());
    // A negative place becomes a huge number in the cast, so this one comparison rejects it too.
    if (kind && size_t(place) < row.size())
        SkillNote{ noteFrame, noteText, noteArea }.Show(*kind, row[size_t(place)], isSpecial);
}
