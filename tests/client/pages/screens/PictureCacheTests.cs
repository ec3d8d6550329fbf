using System.Runtime.CompilerServices;
using Corvane3.Engine.Drawing;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class PictureCacheTests
{
    [Fact]
    public void A_duel_leaves_only_the_newest_pictures_of_all_pages()
    {
        var recent = new RecentPictures();
        var (one, two) = (new PictureCache(recent), new PictureCache(recent));
        Put(one, "new");
        Put(two, "old");
        Assert.Equal((true, true), (Has(two, "old"), Has(one, "new"))); // seen in this order
        recent.ShrinkForDuel();
        Assert.Equal((false, true), (Has(two, "old"), Has(one, "new")));
    }

    [Fact]
    public void A_picture_that_is_forgotten_while_it_loads_is_loaded_again()
    {
        var pictures = new PictureCache(new RecentPictures());
        pictures.Find("face", out _);
        pictures.Forget(_ => true);
        Put(pictures, "face");
        Assert.Null(pictures.Find("face", out var hasToLoad));
        Assert.True(hasToLoad);
        Put(pictures, "face");
        Assert.True(Has(pictures, "face"));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Put(PictureCache pictures, string key) => pictures.Put(key, Texture.Paint(key, 2500, 2000, _ => { }));

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static bool Has(PictureCache pictures, string key)
    {
        GC.Collect();
        return pictures.Find(key, out _) is not null;
    }
}
