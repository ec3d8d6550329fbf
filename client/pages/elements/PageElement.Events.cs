using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Jint.Native;

namespace Corvane3.Pages;

internal abstract partial class PageElement
{
    private readonly HashSet<string> listeners = [];

    /// <summary>Gets the selection when it comes in.</summary>
    public bool WantsFocus { get; private set; }

    /// <summary>Enter presses it while nothing is selected.</summary>
    public bool IsMain { get; private set; }

    public bool HasListener(string listener) => listeners.Contains(listener);

    public void Tell(string listener, JsValue value)
    {
        if (listeners.Contains(listener)) Stage.Tell(this, listener, value);
    }

    /// <summary>Tells what the pointer does, with its place in the element, counted from the upper left corner.</summary>
    public void Tell(string listener, PointerEvent e)
    {
        if (!listeners.Contains(listener)) return;
        var area = Node.Rect!.Area;
        var point = Node.Rect.FromScreen(e.Position) ?? area.Center;
        Stage.Tell(this, listener, Stage.Make(
            ("x", point.X - area.Left), ("y", area.Top - point.Y), ("button", e.Button.ToString().ToLowerInvariant()),
            ("clicks", e.Clicks), ("isCalledOff", e.IsCalledOff), ("wheel", e.Scroll.Y)));
    }

    /// <summary>Elements with a control of their own override this.</summary>
    protected virtual Control MakeControl() => Node.Add<PageControl>();

    protected Control BeControl()
    {
        if (Node.Get<Control>() is { } known) return known;
        ShowGround();
        Node.GetOrAdd<PageStates>().Element = this;
        var control = MakeControl();
        control.Look = ControlLook.Animation;
        control.Interactable = !isDisabled;
        control.Navigation.Mode = NavigationMode.None;
        return control;
    }

    private void Listen(string listener, bool listens)
    {
        if (listens) listeners.Add(listener);
        else listeners.Remove(listener);
        if (listener == "onBack") return;
        ShowGround();
        if (listener == "onWheel") Node.GetOrAdd<WheelListener>().Element = this;
        else if (listener == "onPointerMove") Node.GetOrAdd<MoveListener>().Element = this;
        else
        {
            var control = BeControl();
            // Keys and pad reach what can be clicked.
            if (listener == "onClick") control.Navigation.Mode = listens ? NavigationMode.Automatic : NavigationMode.None;
        }
    }
}
