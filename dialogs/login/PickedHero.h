// The hero of the account whom a question is about. The requests name his place in the list, which may be sent anew.
#pragma once

#include "core/WhoIds.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "net/records/CharList.h"
#include "ui/CDialogInterface.h"

class PickedHero
{
public:
    explicit PickedHero(const CharListEntry& entry)
        : place(size_t(&entry - pclClient->GetCharList().data())), personId(entry.personId), name(entry.name)
    {
    }

    bool IsThere() const { return pclClient->GetCharList()[place].personId == personId; }
    const std::u16string& GetName() const { return name; }

private:
    size_t place;
    PersonId personId;
    std::u16string name;
};

template <class T>
void AskAboutHero(CDialogInterface& dialog, const CharListEntry& hero, int32_t text, uint16_t type, const T& request)
{
    constexpr int32_t title = 250;
    dialog.AskToSend(MessageBoxText(title), std::u16string(hero.name) + u"\r\n" + GetText_MessageBox(text), type,
        PickedHero(hero), [request](const PickedHero&) { return request; });
}
