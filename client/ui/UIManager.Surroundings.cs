using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>What stands around every screen: exit button, header line, black backdrop, wallpaper, covers, frame rate.</summary>
public sealed partial class UIManager
{
    private const double MinLoadingTime = 1;
    private const float CoverSeconds = 1;

    /// <summary>What the dialogs of pages leave of the light behind them.</summary>
    private const float LightBehindDialog = 0.28f;

    private bool isExitShown;
    private double loadingSince;
    private Node? cover;

    public Button btnExit => Part("ButtonExit").Get<Button>()!;

    /// <summary>The curtain, while it is drawn.</summary>
    internal Node? Cover => cover.Alive() ? cover : null;

    /// <summary>The loading cover is there, or a curtain closes, is drawn, or has not half opened yet: keys and pad would press what cannot be seen.</summary>
    internal bool IsCurtainSeen =>
        Cover is not null || Part("Loading").Active || Part("Covers").Children.Any(opening => opening.Get<CanvasGroup>()!.Opacity > 0.5f);

    private static float ExitHeight => PropertyOverrider.NeedMobileLayout() ? 65 : 60;

    public void ShowExitButton(float time, Ease ease = Ease.Linear) => MoveExitButton(true, time, ease);

    public void HideExitButton(float time, Ease ease = Ease.Linear) => MoveExitButton(false, time, ease);

    public void ShowLine(float time) => Fade(Part("Line"), 1, time);

    public void HideLine(float time) => Fade(Part("Line"), 0, time);

    /// <summary>Darkens all behind the screen in front and keeps the pointer from it.</summary>
    public void ShowBlackBack(float alpha, float time, Action? action = null)
    {
        var back = Part("BlackBack");
        back.Get<CanvasGroup>()!.CatchesPointer = true;
        Fade(back, alpha, time, action);
    }

    public void HideBlackBack(float time)
    {
        var back = Part("BlackBack");
        back.Get<CanvasGroup>()!.CatchesPointer = false;
        Fade(back, 0, time);
    }

    /// <summary>Lays a screen over the others, with the backdrop right behind it.</summary>
    internal void Raise(Node screen)
    {
        Part("BlackBack").Order = int.MaxValue;
        screen.Order = int.MaxValue;
    }

    public void ShowWallpaper(float time)
    {
        Part("Wallpaper").Active = true;
        Fade(Part("Wallpaper"), 1, time);
    }

    public void HideWallpaper(float time) => Fade(Part("Wallpaper"), 0, time, () => Part("Wallpaper").Active = false);

    /// <summary>Covers everything while the user has to wait.</summary>
    public void ShowLoading()
    {
        loadingSince = Frame.Clock.RealTime;
        Part("Loading").Get<TweenPanelManager>()!.Show();
    }

    /// <summary>Hides the loading cover, which stays for a second at least, so that it does not flash.</summary>
    public void HideLoading() => EndLoading().Forget();

    private async Task EndLoading()
    {
        var shown = loadingSince;
        var left = shown + MinLoadingTime - Frame.Clock.RealTime;
        if (left > 0) await Frame.DelayReal(left, owner: this);
        if (shown == loadingSince && Part("Loading") is { Active: true } loading) loading.Get<TweenPanelManager>()!.Hide();
    }

    /// <summary>Lays a view over everything. Until it is half gone, keys and pad press nothing.</summary>
    internal Node AddCover(string view) => Part("Covers").AddView(view);

    /// <summary>Draws a curtain over everything, for a great change behind it.</summary>
    public void UIBlackIn(float time) => UIBlackIn(time, "Transition");

    /// <summary>Draws another view as the curtain. Null if one is drawn already.</summary>
    internal Node? UIBlackIn(float time, string view)
    {
        if (cover.Alive()) return null;
        cover = AddCover(view);
        cover.Get<CanvasGroup>()!.Opacity = 0;
        Fade(cover, 1, time);
        return cover;
    }

    public void UIBlackOut(float time)
    {
        if (!cover.Alive()) return;
        cover.Get<CanvasGroup>()!.CatchesPointer = false; // what shows through can be clicked
        Fade(cover, 0, CoverSeconds);
        cover.Destroy(CoverSeconds);
        cover = null;
    }

    public void ShowFPS() => Part("FPS").Active = true;

    public void HideFPS() => Part("FPS").Active = false;

    public void ShowFPSLeft() => PlaceFps(new(0, 1), new(120, 0));

    public void ShowFPSRight() => PlaceFps(new(1, 1), new(0, 0));

    [Contract] public void SetFpsSize(int size) => Part("FPS").Get<Label>()!.FontSize = size;

    private void MoveExitButton(bool shown, float time, Ease ease)
    {
        isExitShown = shown;
        var place = Part("ButtonExit").Rect!;
        TweenLifecycle.KillTarget(place);
        if (time <= 0) PlaceExitButton();
        else place.AnchoredYTo(shown ? -ExitHeight : ExitHeight, time).Eased(ease);
    }

    private void PlaceExitButton()
    {
        var place = Part("ButtonExit").Rect!;
        TweenLifecycle.KillTarget(place);
        place.AnchoredPosition = place.AnchoredPosition with { Y = isExitShown ? -ExitHeight : ExitHeight };
    }

    /// <summary>The exit button and the line lie above the screen, and so above its dialogs. They are to look and act as if they lay below them.</summary>
    private void CoverHeader()
    {
        var isCovered = Program.instance.FrontServant?.servantUI is { } view && view.Alive() && view.HasDialog;
        var group = Part("ButtonExit").GetOrAdd<CanvasGroup>();
        (group.Opacity, group.CatchesPointer) = (isCovered ? LightBehindDialog : 1, !isCovered);
        Part("LineStroke").Active = !isCovered; // on phones it would cross the dialog
    }

    private void PlaceFps(System.Numerics.Vector2 corner, System.Numerics.Vector2 position)
    {
        var place = Part("FPS").Rect!;
        place.AnchorMin = place.AnchorMax = place.Pivot = corner;
        place.AnchoredPosition = position;
    }

    private static void Fade(Node node, float alpha, float time, Action? action = null)
    {
        var group = node.Get<CanvasGroup>()!;
        TweenLifecycle.KillTarget(group);
        if (time <= 0)
        {
            group.Opacity = alpha;
            action?.Invoke();
            return;
        }
        var fade = group.FadeTo(alpha, time).Eased(Ease.Linear).OnRealTime();
        if (action is not null) fade.OnComplete(action);
    }
}
