// Whom a raid group's question is about. The requests know places only, and another officer may move people meanwhile.
#pragma once

#include "game/cltClient.h"
#include "game/common/TextId.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "ui/MsgBoxInfo.h"

struct PickedRaider
{
    bool IsThere() const
    {
        const RaidGroupMember* const now = pclClient->GetRaidGroup().FindThere(place);
        return id ? now && now->id == id : !now;
    }
    const std::u16string& GetName() const { return name; }

    RaidPlace place;
    int32_t id = 0; // of his character; 0: nobody stands there
    std::u16string name;
};

inline PickedRaider PickRaider(RaidPlace place)
{
    const RaidGroupMember* const there = pclClient->GetRaidGroup().FindThere(place);
    return there ? PickedRaider{ place, int32_t(there->id), std::u16string(there->name) }
                 : PickedRaider{ place, 0, {} };
}

inline MsgBoxInfo QuestionAbout(TextId title, const std::u16string& text, std::initializer_list<PickedRaider> people)
{
    MsgBoxInfo question;
    question.Set(nullptr, title.Get(), text.c_str(), MsgBoxInfo::kYesNo, 0);
    for (const PickedRaider& each : people)
        question.IsAbout(each);
    return question;
}
