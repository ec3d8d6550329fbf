using System.Numerics;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>
/// A dialog that answers a prompt. It can be lowered to look at the table. Over a command it takes the clicks on the table, whose cards
/// would answer too; otherwise those work, and the menu can be opened. Cards can be read in either case.
/// </summary>
public abstract class PopupDuel : PopupBase
{
    /// <summary>An answer leaves when its popup has slid away.</summary>
    public const float AnswerDelay = 0.3f;

    /// <summary>The shadow above a lowered window, which is out of sight too.</summary>
    private const float ShadowHeight = 24;

    /// <summary>Where the phase plate on the table begins, over the lower edge of the screen.</summary>
    private const float PhasePlateFoot = 495;

    private bool isSuspended;

    /// <summary>Lowers it.</summary>
    public Button? btnHide { get; set; }

    /// <summary>Raises it again. It is there only meanwhile, and stands where it hides no card.</summary>
    public Button? btnRaise { get; set; }

    /// <summary>True if Back and a click beside the popup close it without an answer.</summary>
    [NotCopied]
    public bool exitable { get; set; }

    /// <summary>It is lowered.</summary>
    public bool hided { get; private set; }

    [NotCopied]
    public DuelSession Session { get; set; } = null!;

    /// <summary>The phase plate would stick out behind it, or offer the same as it.</summary>
    public virtual bool HidesPhasePlate => !hided && window is not null && TopOf(window) * Rect!.Scale.Y > PhasePlateFoot;

    protected override float ShadowAlpha => 0;

    /// <summary>While it is lowered, Back closes what is open on the table, then raises it: it never answers a question that is out of sight.</summary>
    protected override Action WayOut => () =>
    {
        if (!hided) GoBack();
        else if (!Session.Controls.GoBack()) SwitchView();
    };

    public override void Show()
    {
        base.Show();
        shadow?.CatchesPointer = exitable;
        shadow?.Node.Get<Button>()?.Clicked.Add(_ =>
        {
            if (!IsNew) GoBack();
        });
        btnHide?.Node.Active = !exitable;
        foreach (var button in (Button?[])[btnHide, btnRaise]) button?.Clicked.Add(_ => SwitchView());
    }

    public override void Hide()
    {
        shadow?.CatchesPointer = false;
        base.Hide();
    }

    public override void GoBack()
    {
        if (exitable) Answer(OnCancel);
        else SwitchView();
    }

    public override void OnConfirm()
    {
        Sounds.PlaySE("SE_DUEL_DECIDE");
        Hide();
    }

    public override void OnCancel()
    {
        Sounds.PlaySE("SE_DUEL_CANCEL");
        Hide();
    }

    /// <summary>Lowers it, or raises it again with the same answer marked. While it is lowered, keys and pad go over the table.</summary>
    public void FieldView()
    {
        hided = !hided;
        var focus = Node.Tree!.Events.Focus;
        if (hided)
        {
            if (focus.Selected is { } marked && marked != btnHide?.Node && marked.IsInside(Node)) defaultSelect = marked.Get<Control>();
            Ui.Holders.Close(this);
            focus.Select(null);
        }
        else
        {
            TakeInput();
            Select(forced: true);
        }
        Sounds.PlaySE(hided ? "SE_MENU_SLIDE_04" : "SE_MENU_SLIDE_03");
        btnRaise?.Node.Active = hided;
        TweenLifecycle.KillTarget(window);
        TakeWayBack(); // the window may not have risen yet
        window?.AnchoredYTo(hided ? -ShadowHeight - window.Height : showY, transitionTime).OnRealTime();
    }

    /// <summary>Makes the window higher if the question needs more lines than there is room for above the rest.</summary>
    /// <param name="rest">What fills the window below the question; null if that keeps its height.</param>
    protected void MakeRoomForTitle(RectTransform? rest = null)
    {
        var lacking = new Vector2(0, Math.Max(0, title!.Layout.Size.Y - title.Rect!.Height));
        window!.SizeDelta += lacking;
        title.Rect.SizeDelta += lacking;
        rest?.OffsetMax -= lacking;
    }

    protected static void SetCaption(Button? button, string text) => button?.Node.GetInChildren<Label>(inactive: true).First().Text = text;

    /// <summary>Unlike an answer, this may come while the window still rises.</summary>
    private void SwitchView()
    {
        if (!IsClosing) FieldView();
    }

    /// <summary>How far the window reaches up when it is shown.</summary>
    private float TopOf(RectTransform shown) => shown.AnchorMin.Y * Rect!.Height + showY + (1 - shown.Pivot.Y) * shown.Height;

    /// <summary>
    /// Suspends the popup while the settings are open over the duel, since they need the input. Whenever the popup has it, a button of its own is
    /// selected: a look at the table takes the selection away, and Enter would press nothing. A list that was scrolled with the mouse stays where it is.
    /// </summary>
    protected override void OnFrame()
    {
        if (IsClosing) return;
        if (isSuspended != Program.Current?.currentSubServant is not null)
        {
            isSuspended = !isSuspended;
            if (isSuspended) Ui.Holders.Close(this);
            else if (!hided) TakeInput();
        }
        if (((IInputHolder)this).TakesInput && Node.Tree!.Events.Focus.Selected is null && defaultSelect.Alive())
            defaultSelect.Select(UserInput.NeedDefaultSelect() ? SelectionCause.Code : SelectionCause.Pointer);
    }

    /// <summary>
    /// Takes the input, but stays below what is open over the duel: the Enter that ends a chat line or closes a large card must not answer the engine's
    /// question.
    /// </summary>
    protected override void TakeInput()
    {
        if (Ui.Holders.Top is { } busy and not PopupDuel) Ui.Holders.OpenBelow(busy, this);
        else base.TakeInput();
    }

    /// <summary>Takes a press on something in a list. Enter does not choose what the wheel has turned out of sight, but brings it back.</summary>
    protected void AnswerInList(Button choice, Action choose) => Answer(() =>
    {
        var list = choice.Node.GetInParents<ScrollArea>()!;
        var place = list.Position;
        if (UserInput.WasSubmitPressed && !CursorStops.IsInSight(choice.Node))
        {
            Node.Tree!.Events.Focus.Select(null);
            choice.Select(SelectionCause.Move);
        }
        if (list.Position == place) choose();
    });

    /// <summary>Closes the popup with this answer, unless it has given one.</summary>
    protected void SendReturn(int answer) => Answer(() =>
    {
        OnConfirm();
        Session.SendReturn(answer, AnswerDelay);
    });
}
