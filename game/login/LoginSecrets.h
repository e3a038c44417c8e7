// What the login and game servers get in place of a typed password and of this machine's name.
#pragma once

#include "core/Format.h"
#include "net/TextField.h"

#include <span>

struct LoginRecord;

// The rule follows the account's provider. `scramble`: with the key row that such servers expect on top.
inline constexpr uint8_t kPlainPassword = 129; // the provider that wants it as it is typed
void TransformPassword(const LoginRecord& typed, bool scramble, char16_t (&out)[129]);

void WipeText(std::span<char16_t> text); // for good, where the compiler would drop a plain fill

// Twelve hex digits that stand for this installation; drawn once, at random, and kept.
void GetMachineText(char16_t (&out)[32]);
TextField<129> MakeDigest(const char16_t* text);

// Proves, when a character is chosen, that the list came from the server. Both know the rule's number.
int32_t MakeCharacterCheck(int32_t source); // 0..99
