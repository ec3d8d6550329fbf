using System.Diagnostics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Pages;

namespace Corvane3.UI;

/// <summary>
/// The view of a screen that is a page in JavaScript. The page is mounted once and stays: a hidden one is only transparent and gets no input, and is as it was
/// when it is shown again.
/// </summary>
public abstract partial class ReactServantUI : ServantUI
{
    private const double ReadyLimit = 5;
    private const double RevealSeconds = 0.3;
    private const double BumpSeconds = 0.08;

    private readonly Stopwatch bootWatch = new();
    private PageRenderer? react;
    private CanvasGroup? veil;
    private ScriptPictures? pictures;
    private ReactScrollTracker? scrollTracker;
    private int dataVersion;
    private int texVersion;
    private bool pageReady;
    private bool revealed;
    private bool texBumpQueued;

    /// <summary>The page has said that it is there, or has had its time.</summary>
    public override bool IsPageReady => pageReady;

    public override Control? MainControl => React.MainControl;

    public override bool HasDialog => React.HasDialog;

    /// <summary>What the page knows the screen by.</summary>
    protected virtual string ScreenName => GetType().Name.Replace("ReactUI", "", StringComparison.Ordinal);

    /// <summary>The pictures of the pages. Kept as long as the view lives, also if the program has ended before it.</summary>
    private ScriptPictures Pictures => pictures ??= Program.instance.ScriptPictures;

    protected PageRenderer React => react.Alive() ? react : react = Node.GetInChildren<PageRenderer>(inactive: true).First();

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        React.MayTakeBack = servant.NeedResponseInput;
        SystemEvent.OnResolutionChange += PublishWidth;
        SystemEvent.OnLanguageChange += PublishLanguage;
        UserInput.OnControlDeviceChange += PublishDevice;
        PublishWidth();
        PublishDevice(UserInput.SchemeName);
        Node.Active = true; // the page starts, unseen
        PutAway();
    }

    /// <summary>Called when the page reports that it is mounted.</summary>
    public void OnPageReady()
    {
        if (!pageReady) Log.Info($"[KSTR react] {ScreenName}: JS context ready in {bootWatch.ElapsedMilliseconds}ms");
        bootWatch.Stop();
        pageReady = true;
    }

    /// <summary>Lets keys and pad begin where the page says when it is shown next, and not where they left it.</summary>
    public void ForgetFocus() => React.ForgetFocus();

    public void SetGlobal(string key, object? value) => React.Globals[key] = value;

    /// <summary>Makes the page read everything anew.</summary>
    public virtual void BumpData()
    {
        Pictures.Shared.ForgetMissing();
        textures.ForgetMissing();
        SetGlobal("dataVersion", ++dataVersion);
        React.RefreshPictures();
    }

    /// <summary>Tells the page which rows of a long list are in sight, from now on.</summary>
    public void TrackScroll(string className, float rowPitch) => (scrollTracker ??= new ReactScrollTracker(React)).Track(className, rowPitch);

    public override void ShowEvent()
    {
        Wake();
        if (Program.instance.lastServant is { } opener && opener == parentServant?.returnServant)
        {
            ForgetFocus();
            parentServant.lastSelectable = null;
        }
        base.ShowEvent();
        BumpData();
    }

    public override void ResetUI()
    {
        base.ResetUI();
        Wake();
    }

    public override void SelectDefaultSelectable() => React.FocusTarget?.Select(SelectionCause.Move);

    /// <summary>The object whose public methods the page may call.</summary>
    protected abstract CommonBridge CreateBridge();

    /// <summary>Makes the page invisible. Unlike native views it stays where it is.</summary>
    protected override void PutAway()
    {
        if (CG is { } group) (group.Opacity, group.CatchesPointer, group.Interactable) = (0, false, false);
        React.IsShown = false;
        if (Node.Tree?.Events.Focus is { Selected: { } selected } focus && selected.IsInside(Node)) focus.Select(null);
    }

    private void Wake()
    {
        React.IsShown = true;
        if (CG is { } group) group.Interactable = true;
    }

    protected override void OnCreated()
    {
        veil = React.Node.GetOrAdd<CanvasGroup>();
        (veil.Opacity, veil.CatchesPointer) = (0, false);
        Pictures.Arrived += BumpTexDebounced;
        Pictures.CardsRedrawn += ReloadPictures;
        Node.Tree!.Events.Focus.Changed.Add(LeaveToPage);
        bootWatch.Start();
        React.Pictures = GetTexture;
        SetGlobal("screen", ScreenName);
        SetGlobal("bridge", CreateBridge());
        SetGlobal("dataVersion", dataVersion);
        SetGlobal("texVersion", texVersion);
        Tween.Wait(ReadyLimit).For(this).OnRealTime().OnComplete(GiveUpWaiting);
    }

    protected override void OnFrame()
    {
        if (!revealed) TryReveal();
        if (React.IsShown) scrollTracker?.Tick();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Node.Tree?.Events.Focus.Changed.Remove(LeaveToPage);
        Pictures.Arrived -= BumpTexDebounced;
        Pictures.CardsRedrawn -= ReloadPictures;
        SystemEvent.OnResolutionChange -= PublishWidth;
        SystemEvent.OnLanguageChange -= PublishLanguage;
        UserInput.OnControlDeviceChange -= PublishDevice;
    }

    /// <summary>Forgets the button beside the page that had the focus before, since the page itself knows best where it goes on.</summary>
    private void LeaveToPage(SelectionEvent change)
    {
        if (parentServant is { } screen && change.Now?.IsInside(React.Node) == true) screen.lastSelectable = null;
    }

    private void PublishWidth() => SetGlobal("width", Program.instance.ui_.Rect!.Width);

    /// <summary>Tells the page the device in use, for its hints.</summary>
    private void PublishDevice(string scheme) => SetGlobal("device", scheme);

    /// <summary>Tells the page the language. A new value of this global renders the whole page again.</summary>
    private void PublishLanguage()
    {
        SetGlobal("language", Language.GetConfig());
        BumpData();
    }

    private void GiveUpWaiting()
    {
        if (pageReady) return;
        Log.Warn($"[{GetType().Name}] React page never signaled ready — revealing anyway.");
        OnPageReady();
    }

    /// <summary>Fades the page in. It has a veil of its own, so that it may come while the screen still swings in.</summary>
    private void TryReveal()
    {
        if (!pageReady || parentServant is { showing: false }) return;
        revealed = true;
        veil!.CatchesPointer = true;
        veil.FadeTo(1, RevealSeconds).OnRealTime();
    }

    private void BumpTex()
    {
        SetGlobal("texVersion", ++texVersion);
        React.RefreshPictures();
    }

    /// <summary>Tells the page that pictures have arrived, once for however many arrive at the same time.</summary>
    internal void BumpTexDebounced()
    {
        if (texBumpQueued) return;
        texBumpQueued = true;
        Tween.Wait(BumpSeconds).For(this).OnRealTime().OnComplete(() =>
        {
            texBumpQueued = false;
            BumpTex();
        });
    }
}
