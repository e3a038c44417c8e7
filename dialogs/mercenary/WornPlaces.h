// Controls that both windows of equipment take from their layout.
#pragma once

// Names by which equipment windows find their controls for worn places and member tabs, with text
// numbers for the three tabs.
inline constexpr const char16_t* kWornPlaceNames[] = { u"wpndm1", u"wpndm2", u"helmet", u"armor", u"pants", u"glove",
    u"boots", u"cap", u"decoration", u"dress", u"neck", u"ring1", u"ring2", u"charm", u"ride" };
// Has an order of its own and includes facemask, which the list above lacks.
inline constexpr const char16_t* kDisabledPlaceNames[] = { u"wpndm2", u"pants", u"ride", u"cap", u"facemask",
    u"dress" };
inline constexpr const char16_t* kMemberTabNames[] = { u"battle", u"etc", u"magic" };
inline constexpr int kMemberTabTexts[] = { 5865, 5855, 5856 };
