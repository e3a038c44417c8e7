// What the windows of the auction share: how lots, amounts and times read, and what a bid must be.
#pragma once

#include <cstdint>
#include <string>

class cltItem;
struct AuctionListing;
struct SalePeriod;

inline constexpr int64_t kAuctionLimit = 9'999'999'999'999'999; // prices are below it

cltItem ItemOf(const AuctionListing& lot);
std::u16string AuctionTitle(const cltItem& item); // "[+3 Sword]"
std::u16string GradedName(const cltItem& item);   // "[+3]Sword"
std::u16string AuctionTimeLeft(const SalePeriod& period);
bool IsAuctionOver(const SalePeriod& period);

int64_t NextAuctionBid(int64_t price);                  // the least that is more than it
int64_t AuctionRegistFee(int64_t price, int32_t hours); // for putting a thing up
