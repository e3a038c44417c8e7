// How mercenaries in the corps' hall grow: the window around its page.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIImageStatic;
class CFCorpsSolComposeCompose;

class CFCorpsSolComposeBase : public CDialogInterface
{
public:
    static constexpr int32_t kId = 868;

    const DialogLayout& Layout() const override;
    void Refresh() override; // who waits in the hall has changed
    void AllowRun(bool on);

private:
    void OnCreate() override;
    void Run();
    void ClearLesson();
    void ShowHelp();

    CFCorpsSolComposeCompose* page;
    CDUIImageStatic* frame;
    CDUIButton* run;
};
