using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>The news carousel of the classic main menu. It stays hidden until the platform's news have arrived.</summary>
public sealed class NewsManager : Component, IFlat
{
    private const int MaxLoad = 5;

    private readonly List<Texture?> newsPics = [];
    private IReadOnlyList<News> news = [];
    private (QuillnetNews? Record, bool IsChinese) loaded;
    private int currentNewsIndex;
    private double idleTime;
    private Tween? slide;

    /// <summary>All that is seen of the carousel.</summary>
    public Node frame { get; set; } = null!;

    /// <summary>The picture that slides out, and its title.</summary>
    public Picture newsPic { get; set; } = null!;

    public Label newsText { get; set; } = null!;

    /// <summary>The picture of the current item, and its title.</summary>
    public Picture newsPic2 { get; set; } = null!;

    public Label newsText2 { get; set; } = null!;

    public Label textCount { get; set; } = null!;

    public float idleSeconds { get; set; }

    public float moveSeconds { get; set; }

    public bool showing => frame.Active;

    private static Program Game => Program.instance;

    public void OnLeft() => Move(-1);

    public void OnRight() => Move(1);

    public void OnClose() => frame.Active = false;

    public void OnNewsClick()
    {
        if (Game.Quillnet.Addresses.NewsPage(news[currentNewsIndex]) is not { } page || !Game.Desktop.OpenAddress(page))
            Notify.Warn(Loc.Text("The web page can't be opened."));
    }

    protected override void OnFrame()
    {
        if (Program.Current is null) return; // only the view is shown
        if ((Game.Quillnet.Files.quillnetNews, Language.UseChinese()) is (not null, _) current && current != loaded) LoadNews(current);
        if (!showing || !Game.menu.NeedResponseInput()) return;
        idleTime += Frame.Clock.RealDelta;
        if (UserInput.WasLeftPressed) OnLeft();
        else if (UserInput.WasRightPressed || idleTime > idleSeconds) OnRight();
        else if (UserInput.WasGamepadButtonWestPressed) OnNewsClick();
        else if (UserInput.WasGamepadButtonNorthPressed) OnClose();
    }

    protected override void OnDestroyed() => TweenLifecycle.Kill(slide);

    private void LoadNews((QuillnetNews? Record, bool IsChinese) source)
    {
        loaded = source;
        news = [.. source.Record!.ForPlayer().Take(MaxLoad)];
        currentNewsIndex = 0;
        idleTime = 0;
        newsPics.Clear();
        frame.Active = newsPic.Enabled = false; // nothing slides out yet
        LoadNewsImageAsync(news).Forget();
    }

    private async Task LoadNewsImageAsync(IReadOnlyList<News> items)
    {
        foreach (var item in items)
        {
            var picture = string.IsNullOrEmpty(item.image) ? null : await Tools.DownloadImageAsync(Game.Quillnet.Addresses.Picture(item.image), Destroyed);
            if (items != news) return;
            newsPics.Add(picture);
            if (newsPics.Count == 1) frame.Active = true;
            ShowCurrent();
        }
    }

    private void Move(int step)
    {
        idleTime = 0;
        if (news.Count < 2) return;
        Fill(newsPic, newsText);
        currentNewsIndex = (currentNewsIndex + step + news.Count) % news.Count;
        ShowCurrent();

        var distance = step * newsPic.Rect!.Width;
        TweenLifecycle.Kill(slide);
        Place(0);
        slide = Tween.Between(0f, 1f, moveSeconds, Place).Eased(Ease.OutCubic).OnRealTime();

        void Place(float share)
        {
            newsPic.Rect.AnchoredPosition = new Vector2(-distance * share, 0);
            newsPic2.Rect!.AnchoredPosition = new Vector2(distance * (1 - share), 0);
        }
    }

    private void ShowCurrent()
    {
        Fill(newsPic2, newsText2);
        textCount.Text = $"{currentNewsIndex + 1}/{news.Count}";
    }

    private void Fill(Picture picture, Label title)
    {
        picture.Texture = newsPics.ElementAtOrDefault(currentNewsIndex);
        picture.Enabled = picture.Texture is not null;
        title.Text = news[currentNewsIndex].title ?? "";
    }
}
