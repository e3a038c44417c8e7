#include "client/msg/CompetitionNews.h"

#include "game/PlayerNews.h"
#include "game/world/cltMapManager.h"
#include "net/records/Tournaments.h"
#include "ui/MsgBoxInfo.h"

bool ShowMatch(const TournamentMatch& match)
{
    const std::u16string first(match.first), second(match.second);
    if (first == kNobody && second == kNobody)
        return false;
    if (first == kNobody || second == kNobody)
    {
        ShowNotice(MessageBoxText(523), MessageBoxText(524));
        return false;
    }
    const cltMapManager* const places = pclClient->GetMapManager();
    const char16_t* const map = places ? places->GetMapName(match.map) : nullptr;
    ShowNotice(
        MessageBoxText(523), MessageBoxText(525).With(u"village", map ? map : u"", u"char1", first, u"char2", second));
    return true;
}

static std::u16string Name(const TournamentOffer& offer, TextId text)
{
    return text.With(u"name1", offer.first, u"name2", offer.second);
}

// The box answers by itself: its data say which fight of which competition.
void OfferSeat(const TournamentOffer& offer, CFReservationObserveDlg::Competition competition)
{
    constexpr int32_t reserves = 5;
    constexpr size_t matchAt[] = { 1, 2 }; // in the league's data it lies on an even place
    std::byte data[5] = { std::byte(competition) };
    std::memcpy(data + matchAt[competition == CFReservationObserveDlg::kLeague], &offer.match, sizeof offer.match);
    MsgBoxInfo info;
    info.Set(nullptr, MessageBoxText(586).Get(), Name(offer, MessageBoxText(594)).c_str(), MsgBoxInfo::kYesNo, 0);
    pclClient->ShowMsgBox(&info, data, sizeof data, reserves);
}

void ShowReservation(const TournamentOffer& offer, CFReservationObserveDlg::Competition competition)
{
    if (auto* const reservation = pclClient->GetOrOpenDialog<CFReservationObserveDlg>())
        reservation->SetReservation(Name(offer, InterfaceText(1231)).c_str(), competition, 0);
}
