using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>
/// All panels open over the screens, in the order of opening. The last one has the input and handles Back; closing another one does not change that.
/// </summary>
/// <param name="front">The screen below them.</param>
public sealed class InputHolders(SceneTree tree, Func<Servant?> front)
{
    private readonly List<IInputHolder> open = [];

    /// <summary>Returns whether the user is in the middle of a line in this field, which goes on whatever opens.</summary>
    public Func<Node, bool> IsWritingIn { get; set; } = static _ => false;

    /// <summary>The keys belong to a line that is being written.</summary>
    public bool HasOpenLine => tree.Events.Focus.Selected is { } selected && IsWritingIn(selected);

    /// <summary>Grows with each <see cref="Interrupt"/>, for what is still on its way to the screen.</summary>
    public int Interruptions { get; private set; }

    /// <summary>The panel that has the input; null if the screen itself has it.</summary>
    public IInputHolder? Top => TopOf<IInputHolder>();

    /// <summary>The last of one kind, whatever was opened after it.</summary>
    public T? TopOf<T>() where T : class, IInputHolder
    {
        for (var i = open.Count - 1; i >= 0; i--)
            if (open[i] is T holder && holder.Node.Alive()) return holder;
        return null;
    }

    /// <summary>The one below another, or none.</summary>
    public T? Below<T>(T holder) where T : class, IInputHolder =>
        open.TakeWhile(other => other != holder).OfType<T>().LastOrDefault(other => other.Node.Alive());

    /// <summary>Takes the input. What was selected elsewhere is no longer, so that no key presses it from afar.</summary>
    public void Open(IInputHolder holder)
    {
        open.Remove(holder);
        open.Add(holder);
        LeaveOthers(holder);
    }

    /// <summary>Waits for the input until the user has closed what they are busy with.</summary>
    public void OpenBelow(IInputHolder busy, IInputHolder holder)
    {
        open.Remove(holder);
        open.Insert(open.IndexOf(busy), holder);
    }

    public void Close(IInputHolder holder) => open.Remove(holder);

    /// <summary>
    /// Something else than the user has ended what the screen was for. Closes what they had opened over it, as Back would. Messages stay until they are read.
    /// </summary>
    public void Interrupt()
    {
        Interruptions++;
        foreach (var holder in open.ToArray())
            if (holder is IInputBlocker or Popup.Popup and not ScrollingTextPopup) holder.GoBack();
    }

    /// <summary>Lets keys and pad go on where the input is now.</summary>
    public void Select(bool forced = false)
    {
        if (Top is { } panel) panel.Select(forced);
        else front()?.Select(forced: false);
    }

    /// <summary>Called once a frame: gives keys and pad a selection if there is none, and passes Back to the panel that it concerns.</summary>
    internal void Step()
    {
        var screen = front();
        open.RemoveAll(static holder => !holder.Node.Alive()); // or a popup of a duel would hold all its pictures
        var top = Top;
        if (top is not null) LeaveOthers(top);
        else if (tree.Events.Focus.Selected?.GetInParents<Servant>() is { } other && other != screen) tree.Events.Focus.Select(null);
        if (WentAnywhere() && tree.Events.Focus.Selected is null && !UserInput.InputFieldActivating)
        {
            if (top is { TakesInput: true }) top.Select(forced: true);
            else if (top is null) screen?.BeginSteps();
        }
        if (top is { TakesInput: true } && UserInput.TakeBack()) top.GoBack();
    }

    private static bool WentAnywhere() =>
        UserInput.WasLeftPressed || UserInput.WasRightPressed || UserInput.WasUpPressed || UserInput.WasDownPressed;

    private void LeaveOthers(IInputHolder holder)
    {
        if (tree.Events.Focus.Selected is { } selected && !selected.IsInside(holder.Node) && !HasOpenLine)
            tree.Events.Focus.Select(null, SelectionCause.Code);
    }
}
