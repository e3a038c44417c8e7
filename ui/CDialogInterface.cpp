#include "ui/CDialogInterface.h"

#include "core/WindowIds.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "present/cltScreenEffect.h"
#include "present/cltTextMotion.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/DdfLoader.h"
#include "ui/LateAnswer.h"
#include "ui/RequestPause.h"
#include "ui/ShortCutCloseRegistry.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <cstdlib>

namespace
{
    constexpr int32_t kBackground = 16082; // the control that covers the screen behind a dialog
}

CDialogInterface::CDialogInterface() = default;
CDialogInterface::~CDialogInterface() = default;

cltClient* CDialogInterface::GetClient() const { return pclClient; }

// --- Showing ---

void CDialogInterface::Show() { SetVisible(true); }

void CDialogInterface::Hide() { SetVisible(false); }

void CDialogInterface::HideAndStopAction()
{
    SetAction(false);
    Hide();
}

void CDialogInterface::SetVisible(bool on)
{
    if (on == visible)
        return;
    visible = on;
    if (!on)
    {
        others = {};
        LateAnswer::OnGone(*this);
        return LetGo();
    }
    EndPauses();
    TakeScreen();
    if (concealed)
        return;
    // A new dialog takes the focus from one that yields it.
    const auto* const focused =
        resourceManager ? dynamic_cast<const CDialogInterface*>(resourceManager->GetFocusDialog()) : nullptr;
    if (focused && focused != this && focused->yieldsFocus)
        Activate(true);
}

void CDialogInterface::TakeScreen()
{
    const Beside beside = Layout().beside;
    if (beside == Beside::Others)
        return;
    others = pclClient->GetDUIManager().ConcealAllBut(dialogId, beside == Beside::Nobody);
    if (beside == Beside::Nobody)
        SetStaysActive(true);
}

static void EndWithParts(CDUIDialog& dialog)
{
    dialog.OnDestroy();
    for (int32_t i = 0; i < dialog.GetChildCount(); i++)
        EndWithParts(*dialog.GetChildDialog(i));
}

void CDialogInterface::CloseDialog()
{
    cltDUIManager& manager = pclClient->GetDUIManager();
    if (!manager.IsClosing())
        ShortCutCloseRegistry::Get().Notify(dialogId);
    if (manager.IsDragActive() && manager.GetDragSourceDialogId() == kSolInvenWindow)
        manager.CancelDrag();
    LateAnswer::OnGone(*this);
    manager.QueueClose(dialogId);
    others = {};
    EndWithParts(*this);
}

void CDialogInterface::CloseNpcTalkDialog()
{
    pclClient->GetScreenEffect().EndTalkIn(dialogId);
    CloseDialog();
}

// --- Place ---

void CDialogInterface::SetPosition(int32_t newX, int32_t newY)
{
    if (IsAttachedChild())
    {
        newX += parent->GetX();
        newY += parent->GetY();
    }
    const int32_t oldX = x, oldY = y;
    SetLocation(newX, newY);
    if (!IsAttachedChild() && parent == this)
        for (const auto& child : children)
            if (auto* const dialog = dynamic_cast<CDialogInterface*>(child.get()))
                dialog->SetPosition(dialog->x - oldX, dialog->y - oldY);
    if (CDUIControl* const background = FindControl(kBackground))
        background->SetLocation(-x, -y);
}

void CDialogInterface::CentreOnScreen()
{
    const Size screen = ui::ScreenSize();
    SetPosition((screen.width - width) / 2, (screen.height - height) / 2);
}

void CDialogInterface::PlaceBeside(const CDUIDialog& other, int32_t gap)
{
    const int32_t right = other.GetX() + other.GetWidth() + gap;
    const bool hasRoom = right + width <= ui::ScreenSize().width;
    SetPosition(hasRoom ? right : other.GetX() - gap - width, other.GetY());
    KeepOnScreen();
}

void CDialogInterface::KeepOnScreen()
{
    const Size screen = ui::ScreenSize();
    const Point origin = IsAttachedChild() ? Point{ parent->GetX(), parent->GetY() } : Point{};
    SetPosition(std::max(std::min(x, screen.width - width), 0) - origin.x,
        std::max(std::min(y, screen.height - height), 0) - origin.y);
}

CDUIButton* CDialogInterface::GetTitleButton(int32_t which) const
{
    return which == 1 || which == 2 ? static_cast<CDUIButton*>(FindControlOfKind(which, DUI_TYPE_BUTTON)) : nullptr;
}

CDUIControl* CDialogInterface::FindEscapeButton() const
{
    const auto& lines = Layout().controls;
    const bool always = std::ranges::any_of(
        lines, [](const ControlBinding& line) { return line.id == kCloseButton && line.flags & kForEscape; });
    return always ? FindControl(kCloseButton) : CDUIDialog::FindEscapeButton();
}

CDUIImageStatic* CDialogInterface::AddFullScreenBackground(const char16_t* texture, const int16_t rect[4])
{
    const Size screen = ui::ScreenSize();
    ControlTemplate values;
    values.id = kBackground;
    values.x = -x;
    values.y = -y;
    values.width = screen.width;
    values.height = screen.height;
    values.texture = texture ? texture : u"";
    values.textureRect = { rect[0], rect[2], rect[1], rect[3] };
    CDUIImageStatic* const background = AddImageStatic(values);
    if (background)
    {
        background->SetName(u"imagetatic_fullscreenBackBG");
        background->SetOptionFlag(OBJ_OPTION_FOCUS_OFF, true);
        SendControlBackward(background, -1);
    }
    return background;
}

void CDialogInterface::StartSlide(
    int32_t fromX, int32_t toX, int32_t fromY, int32_t toY, uint32_t milliseconds, uint32_t startTime)
{
    slide = { float(milliseconds), float(milliseconds), startTime, toX - fromX, toY - fromY };
    MoveBy(fromX - x, fromY - y);
}

bool CDialogInterface::SlideStep(uint32_t elapsed)
{
    if (slide.remaining == 0 || int32_t(ui::Clock() - slide.start) < 0 || !elapsed)
        return false;
    if (slide.remaining < 0)
    {
        slide = {};
        return false;
    }
    const float steps = slide.total / float(elapsed);
    MoveBy(int32_t(float(slide.dx) / steps), int32_t(float(slide.dy) / steps));
    slide.remaining -= float(elapsed);
    return slide.remaining > 0;
}

// --- Timed work ---

void CDialogInterface::SetAction(bool on, int32_t interval)
{
    actionOn = on;
    actionInterval = interval;
    lastAction = ui::Clock();
}

void CDialogInterface::RunAction(uint32_t now)
{
    if (!actionOn || std::abs(int64_t(int32_t(now - lastAction))) <= actionInterval)
        return;
    lastAction = now;
    Action();
}

// --- Questions ---

void CDialogInterface::Ask(TextId title, const char16_t* text, Answer yes, Answer no)
{
    MsgBoxInfo info;
    info.Set(this, title.Get(), text, MsgBoxInfo::kYesNo, 0);
    Ask(std::move(info), std::move(yes), std::move(no));
}

void CDialogInterface::Ask(MsgBoxInfo info, Answer yes, Answer no)
{
    info.yes = RequestPause::Continue(std::move(yes));
    info.no = RequestPause::Continue(std::move(no));
    if (!info.owner)
        info.owner = this;
    pclClient->ShowMsgBox(info);
}

// --- Telling and sending ---

bool CDialogInterface::SendBytes(uint16_t type, int32_t length, const void* body)
{
    return pclClient->SendMsg(cltMsg(type, length, body)) != 0;
}

void CDialogInterface::Tell(const char16_t* text) { Tell(text, kLineRed); }

void CDialogInterface::Tell(const char16_t* text, LineColour colour)
{
    pclClient->GetTextMotion().SetLineforText(text, colour);
}

// --- For scripts ---

bool CDialogInterface::LoadDDFStart(const char16_t* path)
{
    loader = std::make_unique<DdfLoader>();
    if (loader->Load(path))
        return true;
    loader.reset();
    return false;
}

void CDialogInterface::LoadDDFEnd() { loader.reset(); }

bool CDialogInterface::CreatePopupDialog(WindowId id, const char16_t* name)
{
    return loader && loader->CreateDialog(this, id, name, &CDialogInterface::React);
}

CDUIControl* CDialogInterface::CreateControl(int32_t id, const char16_t* name)
{
    return loader ? loader->MakeControl(id, name) : nullptr;
}
