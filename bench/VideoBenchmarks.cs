/*
 * Measures single steps of the loop while one or ten cards play a film. For each card the setup
 * has ffmpeg make a test film in the built data folder, and then steps the loop until all cards
 * have their pictures. Before each measured step, the drawing of the last one is finished and one
 * frame's time passes. The cleanup deletes the films.
 */
using System.Diagnostics;
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Bench;

/// <summary>
/// Frames in which every video on the screen has a new picture. Wanted: no more than 1 ms of the main thread for each
/// video beyond the first, which also pays for drawing the screen anew.
/// </summary>
[Config(typeof(SingleFrames)), MedianColumn, MaxColumn]
public class VideoBenchmarks
{
    /// <summary>
    /// Matches the 30 pictures a second of the films, so each step moves on by one picture.
    /// </summary>
    private const double FrameSeconds = 1 / 30.0;
    private const float CardHeight = 190;

    private readonly List<string> films = [];
    private IDisposable visit = null!;
    private BenchWindow window = null!;

    [Params(1, 10)]
    public int Videos { get; set; }

    [GlobalSetup]
    public void Open()
    {
        visit = BuiltContent.Load().Enter();
        window = new BenchWindow(new FrameLoop());
        var table = Node.Flat("Table");
        table.Add<Canvas>();
        foreach (var code in CardsManager.GetAllCardCodes().Order().Take(Videos)) Show(code, table);
        using (window.Loop.Enter()) table.SetParent(window.Tree.Root);
        while (table.GetInChildren<CardRawImageHandler>().Any(card => !card.Refreshed))
        {
            window.Loop.Step(0.001);
            Thread.Sleep(1);
        }
    }

    [GlobalCleanup]
    public void Close()
    {
        // The window and its cards go first, so that they are gone when the films are deleted.
        window.Dispose();
        visit.Dispose();
        foreach (var film in films) File.Delete(film);
    }

    [IterationSetup]
    public void Wait()
    {
        window.Finish();
        Thread.Sleep(TimeSpan.FromSeconds(FrameSeconds));
    }

    [Benchmark]
    public void Playing() => window.Loop.Step(FrameSeconds);

    private void Show(int code, Node table)
    {
        var film = DataFolder.Current.PathOf($"Video/Art/{code}.mp4");
        Directory.CreateDirectory(Path.GetDirectoryName(film)!);
        // Noted before ffmpeg runs, so the cleanup also covers a film that was only partly
        // written. The count then includes this card, which its position below relies on.
        films.Add(film);
        // Waits for ffmpeg to end, because the film must be complete before SetCard is called.
        using (var maker = Process.Start("ffmpeg",
            ["-v", "error", "-y", "-f", "lavfi", "-i", "testsrc2=s=1080x1080:r=30:d=2", "-c:v", "mpeg4", "-q:v", "4", film])) maker.WaitForExit();
        using var here = window.Loop.Enter();
        var card = Node.Flat("Card");
        card.Rect!.SizeDelta = new Vector2(CardHeight * CardImageLoader.DEFAULT_ASPECT, CardHeight);
        // With ten videos the cards stand from -560 to 700, 140 apart; a single one stands at 70.
        card.Rect.AnchoredPosition = new Vector2((films.Count - Videos / 2f) * 140, 0);
        card.SetParent(table);
        card.Add<CardRawImageHandler>().SetCard(code);
    }
}
