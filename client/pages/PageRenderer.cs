using Corvane3.Engine;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Jint.Native;

namespace Corvane3.Pages;

/// <summary>
/// Shows a page of content/pages over its rectangle. The page is mounted in the first frame and lives as long as the node;
/// while it is not shown it keeps its state and costs nothing.
/// </summary>
public sealed class PageRenderer : Component, IFlat
{
    private static readonly Lazy<Theme> Looks = new(() => new Theme(Content.PathOf("theme.xml")));

    private readonly List<IDisposable> hooks = [];
    private readonly List<Node> reached = [];
    private SelectionCause lastCause;

    /// <summary>The dialog in which an element was selected last, or the whole page.</summary>
    private Node? focusedPlace;

    private bool isMobile;
    private PageStage? stage;
    private PageScript? script;

    /// <summary>The file in content/pages, without its ending.</summary>
    public string Page { get; set; } = "";

    public PageGlobals Globals { get; } = new();

    /// <summary>Whether the page is visible. A hidden one holds no pictures, and renders its changes when it is shown again.</summary>
    public bool IsShown
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var picture in PictureElements) picture.Load(value);
        }
    } = true;

    /// <summary>The seconds that rendering may take in one frame. What is left over comes in the next.</summary>
    [NotCopied]
    public double Budget { get; set; } = 0.004;

    /// <summary>Returns a picture by its key, or null until it is there.</summary>
    public Func<string, Texture?>? Pictures { get; set; }

    /// <summary>Called before Back closes a dialog of the page. False prevents it.</summary>
    public Func<bool>? MayTakeBack { get; set; }

    /// <summary>When a page was last written, for those who work on them.</summary>
    public static DateTime LastChange => PageFiles.Own.LastChange;

    [NotCopied]
    internal PageFiles Files { get; set; } = PageFiles.Own;

    /// <summary>Where keys and pad go on, or begin, on this page: in its dialog, while one is open.</summary>
    public Control? FocusTarget
    {
        get
        {
            var place = Front;
            return reached.FindLast(node => node.Alive() && node.IsInside(place) && IsReachable(node.Get<Control>()))?.Get<Control>()
                ?? stage?.Elements.FirstOrDefault(element => element.WantsFocus && element.Node.IsInside(place)
                    && IsReachable(element.Node.Get<Control>()))?.Node.Get<Control>()
                ?? place.GetInChildren<Control>().FirstOrDefault(IsReachable);
        }
    }

    /// <summary>A dialog of the page is open, which Back closes.</summary>
    public bool HasDialog => DialogInFront is not null;

    /// <summary>The golden button that the page names as its next step.</summary>
    public Control? MainControl => stage?.Elements.Where(element => element.IsMain && element.Node.IsInside(Front))
        .Select(element => element.Node.Get<Control>()).LastOrDefault(IsReachable);

    /// <summary>The open dialog, or else the whole page.</summary>
    private Node Front => Node.GetInChildren<ModalScope>().LastOrDefault()?.Node ?? Node;

    private PageElement? DialogInFront => stage?.Elements.LastOrDefault(element => element.HasListener("onBack"));

    private IEnumerable<PictureElement> PictureElements => stage?.Elements.OfType<PictureElement>() ?? [];

    /// <summary>Lets keys and pad begin where the page says. Whoever comes anew would not expect to stand on the last button of another visit.</summary>
    public void ForgetFocus() => reached.Clear();

    /// <summary>Brings pictures that have come meanwhile to the elements that miss them; with reload, to all elements.</summary>
    public void RefreshPictures(bool reload = false)
    {
        if (!IsShown) return;
        foreach (var picture in PictureElements) picture.Refresh(reload);
    }

    protected override void OnEnabled()
    {
        Node.Tree!.Events.Focus.Changed.Add(TellFocus);
        hooks.Add(Node.Tree.Loop.On(FramePhase.InterfaceEvents, TakeBack));
    }

    protected override void OnDisabled()
    {
        Node.Tree?.Events.Focus.Changed.Remove(TellFocus);
        foreach (var hook in hooks) hook.Dispose();
        hooks.Clear();
    }

    protected override void OnFirstFrame()
    {
        isMobile = Node.Tree!.HasMobileLayout;
        Globals["mobile"] = isMobile;
        stage = new PageStage(Page, Node, Looks.Value, isMobile) { Pictures = Pictures };
        script = new PageScript(stage, Globals, () => Node.Tree!.Loop.Clock.RealTime);
        stage.Script = script;
        script.Run(Files.Read(Page));
    }

    protected override void OnLateFrame()
    {
        if (script is null || stage is null || !IsShown) return;
        if (Node.Tree!.HasMobileLayout != isMobile) ChangeLayout(stage);
        if (script.WantsTick) script.Tick(Budget);
        if (stage.HasLostFocus || stage.Newcomer is not null) MoveFocus();
    }

    private void ChangeLayout(PageStage shown)
    {
        isMobile = !isMobile;
        Globals["mobile"] = isMobile;
        shown.ChangeLayout(isMobile);
    }

    private static bool IsReachable(Control? control) => control.Alive() && control is { CanBeUsed: true, Navigation.Mode: not NavigationMode.None };

    private void TellFocus(SelectionEvent change)
    {
        if (change.Now is not null) lastCause = change.Cause;
        ElementOf(change.Before)?.Tell("onBlur", JsValue.Undefined);
        if (ElementOf(change.Now) is not { } element) return;
        reached.RemoveAll(node => !node.Alive() || node == element.Node);
        reached.Add(element.Node);
        focusedPlace = element.Node.GetInParents<ModalScope>()?.Node ?? Node;
        element.Tell("onFocus", JsValue.Undefined);
    }

    private PageElement? ElementOf(Node? node) =>
        node.Alive() && node.IsInside(Node) && node.Get<PageStates>()?.Element is { } element && element.Stage == stage ? element : null;

    /// <summary>
    /// Moves the focus, if the page has it, to a new element that asks for it. If the selected element has left the page, the focus returns to where it was
    /// before. Who has closed a dialog by mouse sees no focus there, and Enter presses the golden button again.
    /// </summary>
    private void MoveFocus()
    {
        var focus = Node.Tree!.Events.Focus;
        var newcomer = stage!.Newcomer;
        var hadFocus = stage.HasLostFocus || ElementOf(focus.Selected) is not null;
        (stage.HasLostFocus, stage.Newcomer) = (false, null);
        if (!hadFocus) return;
        var next = newcomer is not null && IsReachable(newcomer.Node.Get<Control>()) ? newcomer.Node
            : focus.Selected ?? (lastCause == SelectionCause.Pointer && !focusedPlace.Alive() ? null : FocusTarget?.Node);
        focus.Select(next, lastCause == SelectionCause.Pointer ? SelectionCause.Pointer : SelectionCause.Move);
    }

    /// <summary>Lets Back close a dialog of the page before it leaves the screen.</summary>
    private void TakeBack()
    {
        var back = Node.Tree!.Events.Back;
        if (!IsShown || !(back.IsOpen || UserInput.MouseRightDown) || DialogInFront is not { } dialog) return;
        if (MayTakeBack?.Invoke() != false && (back.Take() || UserInput.TakeBack())) dialog.Tell("onBack", JsValue.Undefined);
    }
}
