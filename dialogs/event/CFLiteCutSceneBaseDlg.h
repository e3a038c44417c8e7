// A short scene: whoever speaks stands before the player, his words below him. A click turns to the next line.
#pragma once

#include "dialogs/quest/QuestModelView.h"
#include "present/managers/LiteCutSceneManager.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class LiteCutSceneLines
{
public:
    void Set(std::vector<LiteCutSceneRow> newLines)
    {
        lines = std::move(newLines);
        next = 0;
    }
    const LiteCutSceneRow* TakeNext() { return next < lines.size() ? &lines[next++] : nullptr; } // null: it is over

private:
    std::vector<LiteCutSceneRow> lines;
    size_t next = 0;
};

class CFLiteCutSceneCoreDlg : public CDialogInterface // the window's own part, without what lies behind it
{
public:
    static constexpr WindowId kId{ 859 };

    const DialogLayout& Layout() const override;
    void Hide() override;
    void FitTo(const CDUIDialog& window, float scale);
    void Start(std::vector<LiteCutSceneRow> script);

private:
    void OnCreate() override;
    void Turn();
    void ShowLine(const LiteCutSceneRow& line);

    CDUIStatic *modelUpper, *modelBase, *speaker;
    CDUIImageStatic* speechBack;
    CDUIColorStatic* speech;
    QuestModelView figure;
    LiteCutSceneLines lines;
    int32_t baseHeight = 0;
};

class CFLiteCutSceneBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 860 };

    const DialogLayout& Layout() const override;
    void Play(std::vector<LiteCutSceneRow> script);
    void End();

private:
    void OnCreate() override;
    void OnDestroy() override;
    void AskToSkip();

    CDUIImageStatic* background;
    CFLiteCutSceneCoreDlg* core = nullptr;
};
