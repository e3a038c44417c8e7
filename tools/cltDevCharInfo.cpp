/*
 * Shows one character's debug text, last known place, squad list and the state of a chosen member.
 * Watch picks the character and gets the place, either from the player's own character or by
 * sending a request whose answer SetPosition stores. Action then rebuilds the texts from current
 * data; it can be called over and over, since unchanged texts are left alone and the list is
 * filled once per call of Watch.
 */
#include "tools/cltDevCharInfo.h"

#include "client/msg/ClientMsgMap.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/world/cltMapManager.h"
#include "net/GameMsg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

const PlannedLayout& cltDevCharInfo::Layout() const
{
    using D = cltDevCharInfo;
    static constexpr ControlBinding controls[] = {
        Bind<&D::unique>(1208, u"Char Unique", kDigits, Enter<&D::Watch>),
        Unnamed<CDUIButton>(1209, u"확인", Click<&D::Watch>),
        Bind<&D::description>(1128, u""),
        Bind<&D::members>(2202, u"", Change<&D::ShowMember>),
        Bind<&D::details>(1605, u""),
        Bind<&D::log>(1996, u""),
        Unnamed<CDUIButton>(1892, u"리스트 초기화", Click<&D::ClearLog>),
        Unnamed<CDUIButton>(2, u"Close", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 1208, 90, 34, 80 },
        { 1209, 176, 34, 60 },
        { 1128, 10, 62, 460, 230, true },
        { 2202, 10, 300, 150, 140 },
        { 1605, 168, 300, 302, 140, true },
        { 1996, 10, 448, 460, 50 },
        { 1892, 10, 506, 120 },
        { 2, 390, 506, 80 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"캐릭터정보", { 480, 536 }, controls, spots, 1000);
    return layout;
}
REGISTER_DIALOG(cltDevCharInfo, cltDevCharInfo::kId);

void cltDevCharInfo::Watch()
{
    const int32_t wanted = NumberIn(*unique);
    // Accepted numbers run from 1 to kUniques - 1; 0 is kept for "nobody is watched", which Action
    // tests.
    if (wanted < 1 || wanted >= cltCharManager::kUniques)
        return;
    character = wanted;
    listed = false;
    members->RemoveAllItems();
    details->ClearText();
    const cltCharClient* const self = FindOwnChar();
    // The own character's place is at hand, so no request is sent. Its points are not read here,
    // so the last value is kept.
    if (self && self->GetCharUnique().value == character)
        place = { self->GetMapIndex(), self->GetMapX(), self->GetMapY(), place.points };
    else
        Send(TourRequest{ character });
    Action();
}

void cltDevCharInfo::SetPosition(const cltMsg& msg)
{
    if (auto told = msg.Body<TourPlace>())
    {
        // Negative points leave the last known value standing: with 1200 stored and -1 received,
        // 1200 stays. The text isn't rebuilt here; the next Action shows the new place.
        if (told->points < 0)
            told->points = place.points;
        place = *told;
    }
}

void cltDevCharInfo::Action()
{
    if (!IsVisible() || !character)
        return;
    Describe();
    // The list comes before the details, because ShowMember reads the row chosen in it.
    ListMembers();
    ShowMember();
}

void cltDevCharInfo::Describe()
{
    char16_t text[1024] = u"";
    const cltCharClient* const watched = FindCharacterById({ character });
    if (watched)
        watched->DescribeForDebug(text);
    const char16_t* const map = pclLogic->GetMapManager().GetMapName(place.map);
    const std::u16string all =
        (watched ? std::u16string(text) : u"NO PROPER char\r\n") + u"\r\n" + GameMasterText(312).WithValues(0) +
        u"\r\n" + Format(u"Tour - %s, X : %d, Y : %d, RP : %d", map ? map : u"", place.x, place.y, place.points);
    if (all != description->GetText())
        description->SetText(all);
}

void cltDevCharInfo::ListMembers()
{
    const cltPersonInfoChild* const person = FindPersonById({ character });
    // listed is set only after the person was found, so until then each Action tries again.
    if (listed || !person)
        return;
    for (int32_t i = 0; i < cltPersonInfo::kPlaces; i++)
    {
        const cltSolInfo& member = *person->GetSol(i);
        // Place 0 bears the person's own name; the others use their own or, if it is empty, that
        // of their kind. The row's value is the place, so ShowMember finds the right member even
        // when unused places leave gaps.
        if (member.IsUsed())
            AddRow(*members,
                i == 0              ? person->GetName()
                : *member.GetName() ? member.GetName()
                                    : FindKindName(member.GetKind()),
                i);
    }
    listed = true;
}

void cltDevCharInfo::ShowMember()
{
    const cltPersonInfoChild* const person = FindPersonById({ character });
    const cltSolInfo* const member = person ? person->GetSol(int32_t(ChosenValue(*members))) : nullptr;
    // Without a member the details stay as they are; Watch has already cleared them for a new
    // character.
    if (!member)
        return;
    const SolRecord& record = member->GetRecord();
    std::u16string text = Format(
        u"체력:[%d], 마나:[%d]\r\nIncVit:[%d], IncStr:[%d]\r\nIncAC:[%d], IncMDEF:[%d]\r\nIncATT:[%d], IncHitRate:[%d]\r\nIncSeriesHitRate:[%d], EnchantLimit:[%d]\r\nIncCritical:[%d]\r\n",
        record.life, record.mana, record.statExtras[2], record.statExtras[0], record.defenceExtra,
        record.magicDefenceExtra, record.attackExtras[0], record.hitRate, record.seriesHitExtra, record.magicLevel,
        record.criticalExtra);
    const StatusFlags& states = person->GetSolStatus(int32_t(ChosenValue(*members)))->flags;
    for (int32_t bit = 0; bit < kStatusBits; bit++)
        if (states.Has(bit))
            text += std::u16string(GetStatusName(bit)) + u"\r\n";
    if (text != details->GetText())
        details->SetText(text);
}

void cltDevCharInfo::ClearLog() { log->RemoveAllItems(); }

DIALOG_READS(GAMEMSG_RESPONSE_TOUR, cltDevCharInfo, SetPosition);
