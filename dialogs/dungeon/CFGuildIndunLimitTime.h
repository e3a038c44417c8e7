// When the dungeons of the guild (290) or the nation (291) can be entered again.
#pragma once

#include "core/Lifetime.h"
#include "net/records/IndunNews.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIListBox;

class CFGuildIndunLimitTime : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 290 }, kNationId{ 291 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void SetLimits(const GuildIndunLimitTimes& limits);

private:
    enum ResetKind : int32_t
    {
        kResetGuild = 2,
        kResetNation = 4,
    };

    void OnCreate() override;
    // One class serves both windows, so the id it was opened under, 290 or 291, tells which of the
    // two this one is.
    bool IsOfNation() const { return GetDialogId() == kNationId; }
    void Select();
    void AskReset();
    const struct GuildIndunGroup* GetSelectedGroup(int32_t& number) const; // null

    CDUIStatic* title = nullptr;
    CDUIListBox* list = nullptr;
    CDUIButton* reset = nullptr;
    std::vector<IndunTimeRecord> times;
    IndunTimeRecord ownTime; // of the guild's own people
    bool isLoaded = false;
    // The callback closes the dialog under either id, because it asks for none first.
    Lives ofGuild{ LivesFor::Guild, [this] { CloseDialog(); } };
    // Unlike the guild's callback this one looks at the id: under 290 the dialog stays open, under
    // 291 it closes.
    Lives ofNation{ LivesFor::Nation, [this]
        {
            if (IsOfNation())
                CloseDialog();
        } };
};
