// What the messages of all competitions tell alike.
#pragma once

#include "dialogs/pvp/CFReservationObserveDlg.h"

struct TournamentMatch;
struct TournamentOffer;

inline constexpr std::u16string_view kNobody = u"NULL";

// In a window: whom the player meets, or who meets whom. False: there are no two fighters.
bool ShowMatch(const TournamentMatch& match);
// Asks the player whether he wants to watch a fight.
void OfferSeat(const TournamentOffer& offer, CFReservationObserveDlg::Competition competition);
void ShowReservation(const TournamentOffer& offer, CFReservationObserveDlg::Competition competition);
