using BenchmarkDotNet.Attributes;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Media;
using Corvane3.Media.Art;

namespace Corvane3.Bench;

/// <summary>
/// Measures painting card faces. Wanted: a face in at most 15 ms, and a kept thumbnail in at most 2 ms. Art is painted once a card and then kept.
/// </summary>
public class CardFaceBenchmarks
{
    private readonly Card card = new()
    {
        Id = 213160, Name = "Starwright Master Joiner", Type = 0x21, Level = 7, Race = 1, Attribute = 0x10, Attack = 2600, Defense = 2200,
        Desc = string.Concat(
            Enumerable.Repeat("When this card is Summoned: you can Special Summon 1 Level 4 or lower \"Starwright\" monster from your hand or Graveyard. ", 3)),
    };

    private readonly DataFolder folder = new(Directory.CreateTempSubdirectory("glyphmoor-").FullName);
    private readonly CardBuilderKel builder = new();
    private readonly Texture face = Texture.Paint("", 704, 1024, _ => { });
    private PictureDiskCache kept = null!;
    private IDisposable visit = null!;
    private Texture art = null!;

    [GlobalSetup]
    public void Start()
    {
        visit = folder.Enter();
        Config.Set(Language.CardConfigName, Language.English);
        art = Texture.FromBitmap("", CardArt.Paint(card, 640));
        Face();
        kept = new PictureDiskCache(folder);
        kept.Save("thumbnail", 1,
            Texture.Paint("", 256, 373, canvas => canvas.DrawBitmap(face.Pixels, new SkiaSharp.SKRect(0, 0, 256, 373), SkiaConversions.Smooth)).Pixels);
    }

    [GlobalCleanup]
    public void End()
    {
        visit.Dispose();
        Directory.Delete(folder.Root, true);
    }

    [Benchmark]
    public void Face()
    {
        builder.SetCard(card, Language.English, art, null);
        face.Repaint(builder.Paint);
    }

    [Benchmark]
    public Texture? ThumbnailFromDisk() => kept.Load("thumbnail", 1);

    [Benchmark]
    public void Art() => CardArt.Paint(card, 640).Dispose();
}
