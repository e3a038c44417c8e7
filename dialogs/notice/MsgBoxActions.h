// Deeds of the message box that lead far into other rooms. True: the box closes.
#pragma once

#include <cstdint>

struct MsgBoxQuestion;

constexpr int32_t kOpenOfferedPage = 1000; // a box's deed with the number of a web page

bool TakeOutMount(const MsgBoxQuestion& question);   // of the house's list, into the stable
bool LeaveCommunity(const MsgBoxQuestion& question); // logs out of the messenger, and the client ends
