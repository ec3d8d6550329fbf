using Corvane3.Loop;
using Corvane3.UI;
using SkiaSharp;

namespace Corvane3.Tests.Client;

public sealed class PictureFilesTests
{
    [Theory]
    [InlineData(2048, 1024, 512, 512, 256)]
    [InlineData(300, 200, 512, 300, 200)]
    [InlineData(1000, 3, 256, 256, 1)]
    public void Pictures_shrink_to_the_size_that_is_wanted(int width, int height, int most, int newWidth, int newHeight)
    {
        using var source = new SKBitmap(width, height);
        using var small = PictureFiles.Downscale(source, most);
        Assert.Equal((newWidth, newHeight), (small.Width, small.Height));
    }

    [Fact]
    public void The_small_copy_serves_until_the_file_changes_and_a_damaged_one_is_made_anew()
    {
        using var folder = new TestFolder();
        using var loop = FrameLoop.CreateManual();
        using var files = new PictureFiles(folder.PathOf("cache"));
        var cover = folder.PathOf("Cover.png");
        Save(cover, 1000, 500);
        Assert.Equal((512, 256), Load(512));
        var copy = Copies().Single();

        // What is read from now on is the copy, so another one in its place shows.
        Save(copy, 30, 20);
        Assert.Equal((30, 20), Load(512));
        File.WriteAllText(copy, "damaged");
        Assert.Equal((512, 256), Load(512));

        Save(cover, 800, 800);
        File.SetLastWriteTimeUtc(cover, DateTime.UtcNow.AddHours(1));
        Assert.Equal((256, 256), Load(256));
        Assert.NotEqual(copy, Copies().Single());

        string[] Copies() => Directory.GetFiles(folder.PathOf("cache"));

        (int, int) Load(int size) => loop.Await(files.LoadAsync(cover, size)) is { } texture ? (texture.Width, texture.Height) : default;
    }

    [Fact]
    public void A_file_that_is_shown_in_two_sizes_has_a_copy_of_each()
    {
        using var folder = new TestFolder();
        using var loop = FrameLoop.CreateManual();
        using var files = new PictureFiles(folder.PathOf("cache"));
        Save(folder.PathOf("portrait.png"), 1000, 1000);
        foreach (var size in (int[])[512, 256]) loop.Await(files.LoadAsync(folder.PathOf("portrait.png"), size));
        Assert.Equal(2, Directory.GetFiles(folder.PathOf("cache")).Length);
    }

    [Fact]
    public void A_load_that_ends_after_the_program_writes_no_copy()
    {
        using var folder = new TestFolder();
        using var loop = FrameLoop.CreateManual();
        var files = new PictureFiles(folder.PathOf("cache"));
        Save(folder.PathOf("Cover.png"), 8, 8);
        files.Dispose();
        Assert.NotNull(loop.Await(files.LoadAsync(folder.PathOf("Cover.png"), 4)));
        Assert.False(Directory.Exists(folder.PathOf("cache")));
    }

    private static void Save(string path, int width, int height)
    {
        using var picture = new SKBitmap(width, height);
        using var file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
