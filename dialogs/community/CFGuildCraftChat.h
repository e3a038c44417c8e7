// Above the chat: how far the guild's craft has come, and who worked on it. A click folds it to its title.
#pragma once

#include "core/Lifetime.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIStatic;

class CFGuildCraftChat : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 654 };
    enum News : int32_t
    {
        kStarted,
        kWorked,
        kDone,
    };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Refresh() override;

    void AddCraftLine(std::u16string_view member, int32_t news);
    void ClearLines();
    void FollowChat(); // which has another size now

private:
    bool Build(CDUIDialog* newParent) override;
    void OnCreate() override;
    void Fold();

    CDUIStatic* title;
    CDUIImageStatic* back;
    CDUIEditBox* lines;
    CDUIButton* rate;
    Size openSize;
    bool folded = false;
    Lives ofGuild{ LivesFor::Guild, [this]
        {
            ClearLines();
            Hide();
        } };
};

void UseLargeFont(CDUIDialog& chat); // where there is room for it
int32_t ExtraChatWidth();            // there, too
