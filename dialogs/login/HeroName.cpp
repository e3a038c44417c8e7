/*
 * Checks a hero's name for its length, then for its letters, and tells the player about the first
 * thing that fails. The length limit depends on the service area.
 */
#include "dialogs/login/HeroName.h"

#include "game/cltClient.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDialogInterface.h"

#include <string>

int32_t GetMaxNameLetters()
{
    const int32_t area = pclClient->GetServiceArea();
    return area == 4 ? 8 : area == 5 ? 9 : 12;
}

bool CheckHeroName(const char16_t* name, bool& hasWrongLetters)
{
    // Counts UTF-16 units, so a character stored as a surrogate pair counts as two.
    const auto length = int32_t(std::char_traits<char16_t>::length(name));
    // Cleared before the first return, so a name of the wrong length never reports wrong letters.
    hasWrongLetters = false;
    if (length < 1 || length > GetMaxNameLetters())
    {
        CDialogInterface::Tell(NotifyText(814).WithValues(GetMaxNameLetters()));
        return false;
    }
    if (IsValidNameText(name))
        return true;
    constexpr int16_t refused = 3;
    hasWrongLetters = true;
    CDialogInterface::Tell(Format(u"%s\r\n%s", NotifyText(227).Get(), NotifyText(226).Get()));
    pclClient->QueueEffectSound(refused);
    return false;
}
