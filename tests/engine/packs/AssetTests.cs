using Corvane3.Engine.Drawing;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Sound;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Corvane3.Tests.Engine.Views;
using LumoSystem.ElementSystem;
using SkiaSharp;

namespace Corvane3.Tests.Engine.Packs;

public sealed class AssetTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("assets-");
    private readonly List<string> logged = [];
    private readonly IDisposable log;
    private readonly AssetCatalog assets;

    public AssetTests()
    {
        log = Log.Listen(line => { lock (logged) logged.Add(line.Text); });
        Write("own/UI/Logo", "not a picture");
        Write("own/Popup/Note", "mine");
        Write("ours/UI/Logo.png", Picture(3));
        Write("ours/Popup/Note.txt", "ours");
        Write("ours/mats/mat_{code}.png", Picture(5));
        Write("ours/mats/mat_{code}_{side}.png", Picture(6));
        Write("ours/mats/mat_0001.png", Picture(7));
        assets = new AssetCatalog(new BrokenSource(), new FolderSource(PathOf("own"), File.OpenRead), new FolderSource(PathOf("ours"), File.OpenRead));
    }

    public void Dispose()
    {
        log.Dispose();
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData("Popup/Note", "mine")] // the player's own file
    [InlineData("Popup/Note.asset", "mine")]
    [InlineData("popup\\note", "mine")]
    [InlineData("../own/Popup/Note", null)]
    [InlineData("Popup/Letter", null)]
    public void Text_at_an_address(string address, string? expected) => Assert.Equal(expected, assets.Load<string>(address));

    [Theory]
    [InlineData("UI/Logo.prefab", 3)] // the player's cannot be read, so ours is used
    [InlineData("mats/mat_0001", 7)]
    [InlineData("mats/mat_0042", 5)]
    [InlineData("mats/mat_0042_near", 6)]
    [InlineData("mats/mat_00/42", null)]
    public void Picture_at_an_address(string address, int? width) => Assert.Equal(width, assets.Load<Texture>(address)?.Width);

    [Fact]
    public async Task An_asset_is_shared_and_what_is_missing_is_logged_once()
    {
        var textures = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => assets.LoadAsync<Texture>("UI/Logo")));
        Assert.All(textures, texture => Assert.Same(textures[0], texture));
        for (var i = 0; i < 3; i++) Assert.Null(assets.Load<SoundClip>("SE_NOTHING"));
        lock (logged) Assert.Single(logged, line => line.Contains("SE_NOTHING") && line.Contains("There is no"));
    }

    [Fact]
    public void A_pack_lists_its_assets_in_order_and_loads_them_by_type()
    {
        Write("ours/packs/duel.pack", "pack\n# what a duel shows\nneeds packs/base\n\npicture Ring = UI/Logo\ntext Ring = Popup/Note\npicture mats/mat_0042\n");
        using var pack = new AssetCatalog(new FolderSource(PathOf("ours"), File.OpenRead)).Load<IPack>("packs/duel")!;
        Assert.Equal([new("Ring", AssetKind.Picture), new("Ring", AssetKind.Text), new PackAsset("mats/mat_0042", AssetKind.Picture)], pack.Assets);
        Assert.Equal(["packs/base"], pack.References);
        Assert.Equal(("ours", 3), (pack.Load<string>("Ring"), pack.Load<Texture>("Ring")!.Width));
        Assert.Equal([3, 5], pack.LoadAll<Texture>().Select(texture => texture.Width));
        Assert.Null(pack.Load<SoundClip>("Ring"));
    }

    [Fact]
    public void A_missing_effect_gets_a_stand_in_that_keeps_nobody_waiting()
    {
        LoggedErrors.Expect("effects/broken cannot be built");
        using var views = new TestViews(("effects/glow", """<node name="Glow"><Director/></node>"""), ("effects/broken", "<node><Nothing/></node>"));
        var scene = new SceneAssets(assets, views.Library);
        Assert.Equal("Glow", scene.Make("effects/glow.prefab", views.Scene.Top).Name);

        foreach (var address in new[] { "effects/fxp_01", "effects/fxp_01", "effects/broken" })
        {
            var node = scene.Make(address, views.Scene.Top);
            var labels = node.Get<ElementObjectManager>()!;
            Assert.Same(labels.GetElement("DummyCard01"), labels.GetElement("DummyCard01"));
            Assert.NotNull(labels.GetNestedElement<Animator>("CardOffset/DummyCard/Model"));
            var end = node.Get<Director>()!.AutoDestroy(needPlay: true);
            views.Scene.Frame();
            views.Scene.Frame();
            Assert.Equal((true, true), (end.IsCompletedSuccessfully, node.IsDestroyed));
        }
        lock (logged) Assert.Equal(1, logged.Count(line => line.Contains("fxp_01") && !line.Contains("BrokenSource")));
    }

    private string PathOf(string path) => Path.Combine(folder.FullName, path);

    private void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    private void Write(string path, byte[] data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(path))!);
        File.WriteAllBytes(PathOf(path), data);
    }

    private static byte[] Picture(int width)
    {
        using var pixels = new SKBitmap(width, 1);
        using var data = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    private sealed class BrokenSource : IAssetSource
    {
        public bool Has(string address) => address.StartsWith("UI") ? true : throw new IOException("the disk is gone");

        public Stream Open(string address) => throw new IOException("the disk is gone");
    }
}
