using Corvane3.Engine.Events;
using Corvane3.Engine.Input;

namespace Corvane3.Engine.Elements;

/// <summary>Does something when it is clicked or confirmed.</summary>
public class Button : Control, IPointerClick, ISubmit
{
    public Signal<Button> Clicked { get; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) Press();
    }

    public virtual void OnSubmit(SelectionEvent e) => Press();

    /// <summary>Acts as if the user had clicked. Does nothing if the button cannot be used.</summary>
    public void Press()
    {
        if (CanBeUsed) Clicked.Raise(this);
    }
}
