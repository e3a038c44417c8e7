/*
 * Asks the server for the greetings of people in a list and keeps the answers by row number.
 * OnMouseOver sends the request for a row, Set stores the text that comes back for it, and a later
 * OnMouseOver puts that text on the line.
 */
#include "dialogs/community/RowGreetings.h"

#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/records/Greeting.h"
#include "ui/CDUIListBox.h"
#include "ui/CDialogInterface.h"

static bool Ask(PersonId person, int16_t kind, int16_t row)
{
    // Newbies are asked about with character -1, all other kinds with 0.
    const int32_t character = kind == Greeting::kForNewbies ? -1 : 0;
    return CDialogInterface::Send(
        GreetingRequest{ .personId = person, .charId = { character }, .kind = kind, .value = row });
}

void RowGreetings::AskOwn() const
{
    // Set drops negative rows, so -1 can never land on a line of the list.
    constexpr int16_t none = -1;
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        Ask(self->GetPersonId(), kind, none);
}

void RowGreetings::OnMouseOver(CDUIListBox& list)
{
    const int32_t at = list.GetMouseOverIndex();
    CDUIListBoxItem* const line = list.GetItem(at);
    if (!line)
        return;
    // Rows grow only as far as the mouse has been: resting on row 7 first makes eight entries, the
    // new ones not asked for.
    if (size_t(at) >= rows.size())
        rows.resize(size_t(at) + 1);
    Row& row = rows[size_t(at)];
    const PersonId person = NumberHere(FullPersonId::FromValue(line->columns[size_t(personColumn)].userValue));
    if (!row.text.empty())
        for (int32_t column = 0; column < 2; column++)
            line->SetColumnLongText(column, row.text.c_str());
    else if (!row.isAsked && person)
        row.isAsked = Ask(person, kind, int16_t(at));
}

void RowGreetings::Set(int32_t row, const char16_t* name, const char16_t* words)
{
    // A late answer to a row of the list before would stay with whom nobody has asked about yet.
    if (row >= 0 && size_t(row) < rows.size() && rows[size_t(row)].isAsked)
        rows[size_t(row)].text = texts::Greeting.With(u"name", name, u"greeting", words);
}
