/*
 * Runs the copiers on small bundles built in a temporary folder and checks the copied files, the
 * log and the returned number of failures. Install writes a bundle under source, Robber builds a
 * copier over that folder, and Copied lists what arrived under out, leaving out the log. Other
 * tests do the same for the voice copier, the addressable copier and the builder that joins
 * character pictures.
 */
using System.Text;
using Corvane3.Tools.Copiers;
using Oxbrill;
using Oxbrill.Samples;
using SkiaSharp;

namespace Corvane3.Tests.Tools.Assets;

public sealed class CopierTests : IDisposable
{
    private const string Assets = "assets/resourcesassetbundle/";

    private readonly TestFolder folder = new();
    private readonly HeardReport report = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// A null target means that nothing is copied, though the bundle is still logged. Robber maps
    /// an id to 1000 plus the id, so ef12 ends up in SD1012.
    /// </summary>
    [Theory]
    [InlineData("duel/bg/mat/mat_01-a.prefab", "Mat/Mat_01-a")]
    [InlineData("duel/bg/mat/mate/mat_01.png", null)]
    [InlineData("images/deckcase/highend_hd/deckcase1_open_l.png", "Icon/DeckCase/HD/DeckCase1_Open_L")]
    [InlineData("images/profileicon/sd/profileicon2.png", "Icon/ProfileIcon/S/ProfileIcon2")]
    [InlineData("duel/timeline/card/sd/ef12/a.prefab", "Card/SD1012/aa000001")]
    [InlineData("duel/timeline/duel/monstercutin/sd/p12/a.prefab", null)]
    [InlineData("duel/timeline/duel/monstercutin/highend_hd/p12/a.prefab", "MonsterCutin/1012/aa000001")]
    [InlineData("protector/sd/0007/pmat.mat", "Protector/1070007/1070007")]
    [InlineData("mate/m1_sd_model.prefab", "Mate/M1_SD_Model")]
    [InlineData("sound/se_sys/..\\..\\click.wav", "Sound/SE_SYS/click")]
    [InlineData("sound/bgm/theme.wav", null, CopyPlatform.Android)]
    public void A_bundle_is_copied_by_its_kind(string asset, string? target, CopyPlatform platform = CopyPlatform.StandaloneWindows64)
    {
        Install("aa000001", asset);
        Assert.Equal(0, Robber(platform).Run());
        Assert.Equal(target == null ? [] : [target], Copied());
        Assert.Equal($"aa000001\r\n-{Assets}{asset}\r\n", folder.Read("out/FileList.txt"));
        Assert.Equal(Assets + asset, Assert.Single(CopyLog.Read(folder.PathOf("out/FileList.txt"))).name);
    }

    [Fact]
    public void A_run_that_is_killed_or_meets_a_bad_bundle_is_completed_by_the_next()
    {
        Install("aa000001", "duel/bg/grave/grave_1.prefab");
        Install("bb000002", "duel/timeline/card/sd/no-number/a.prefab");
        // cc000003 and dd000004 need each other, so following dependencies must cope with a
        // circle. zz000009 is never installed.
        Install("cc000003", "wallpaper/front1.prefab", "dd000004", "zz000009");
        Install("dd000004", "other", "ee000005", "cc000003");
        Install("ee000005", "other");
        folder.Write("source/ff/ff000006", "UnityFS\0 and no more");
        var source = Files("source");

        // Throwing from the hint callback stands for a kill in the middle of the run, when only
        // the first bundle has been copied.
        report.OnHint = _ => throw new OperationCanceledException();
        Assert.ThrowsAny<Exception>(() => Robber().Run());
        Assert.Equal(["Grave/Grave_1"], Copied());
        report.OnHint = null;

        // The two failures are bb000002, whose path has no number, and ff000006, which is cut
        // short. The missing dependency is only reported.
        Assert.Equal(2, Robber().Run());
        Assert.Equal(["Grave/Grave_1", "Wallpaper/Front1/cc000003", "Wallpaper/Front1/dd000004", "Wallpaper/Front1/ee000005"], Copied());
        var log = CopyLog.Read(folder.PathOf("out/FileList.txt"));
        Assert.Equal(["aa000001", "cc000003", "dd000004", "ee000005"], log.Select(entry => entry.path));
        // Dependencies are logged with those of the dependencies: ee000005 comes in through
        // dd000004, and the bundle itself is left out.
        Assert.Equal(["dd000004", "zz000009", "ee000005"], log[1].dependencies);
        Assert.True(report.Said("Not found: cc000003 needs zz000009"));
        // Compares paths, not contents: the copier must not add, move or delete source files.
        Assert.Equal(source, Files("source"));
    }

    [Fact]
    public void A_bundle_with_a_damaged_table_of_contents_fails_and_is_not_logged()
    {
        // The container claims 2,147,483,647 entries and holds none.
        var contents = new SampleObject(ClassIDType.AssetBundle, new ByteWriter(false).Text("contents").Put(int.MaxValue).ToArray());
        SafeFile.WriteBytes(folder.PathOf("source/aa/aa000001"), new SampleBundle().Write(("CAB", new SampleFile().Write(contents))));
        Assert.Equal(1, Robber().Run());
        // Not even the log may exist. Files throws on a missing folder, so out itself has to be
        // there.
        Assert.Empty(Files("out"));
    }

    [Fact]
    public void The_log_keeps_a_last_entry_without_a_line_end_and_reads_both_dependency_marks()
    {
        folder.Write("list", "a\n-x\n*one\n--two\nb\r\n-y");
        // The list ends without a line break, so Append has to add one first, or the new path
        // would run on into "-y".
        CopyLog.Append(folder.PathOf("list"), new AssetbundleInfo("c", "z", []));
        Assert.Equal(["a x one two", "b y", "c z"],
            CopyLog.Read(folder.PathOf("list")).Select(entry => string.Join(' ', [entry.path, entry.name, .. entry.dependencies])));
    }

    [Fact]
    public void Only_Japanese_voices_are_copied()
    {
        Install("aa000001", "ja-jp/a.wav");
        Install("bb000002", "en-us/a.wav");
        Assert.Equal(0, new BrightreachRobber(Store(), folder.PathOf("out"), report).Run());
        Assert.Equal(["VoiceAB/aa000001"], Copied());
    }

    [Fact]
    public void Only_addressable_bundles_without_dependencies_are_copied()
    {
        // Both names are padded to 36 characters.
        string one = "cab-".PadRight(36, '1'), two = "cab-".PadRight(36, '2');
        var table = new ByteWriter(false).TextToNull(".bundle").Put(5).Text(one).Text(two).ToArray();
        SafeFile.WriteBytes(folder.PathOf("source/free"), new SampleBundle().Write(("CAB-free.resS", [1])));
        SafeFile.WriteBytes(folder.PathOf("source/needy"), new SampleBundle().Write(("CAB-needy", table)));

        var robber = new SfRobber(folder.PathOf("source"), folder.PathOf("out"), report);
        // The list has to be made before copying. The second Copy meets a target that already
        // exists and must still return 0.
        Assert.Equal(0, robber.RefreshList() + robber.Copy() + robber.Copy());
        Assert.Equal($"free\r\n-CAB-free\r\nneedy\r\n-CAB-needy\r\n--{one}\r\n--{two}\r\n", folder.Read("out/FileList.txt"));
        Assert.Equal(["Copy/free"], Copied());
    }

    [Fact]
    public void A_face_is_drawn_into_its_body()
    {
        // The body lies under ja-jp and its face under en-us, so the two must be matched across
        // language folders.
        Picture("SN9005/images/ja-jp/Chara007_0.png", 1024, SKColors.Blue);
        Picture("SN9005/images/en-us/Chara007_1.png", 240, SKColors.Red);
        Picture("sn1/images/en-us/Chara007_0.png", 8, SKColors.Blue);
        Picture("sn2/images/en-us/Chara007_0.png", 8, SKColors.Blue);
        Picture("sn2/images/en-us/Chara007_1.png", 240, SKColors.Red);
        Picture("sn3a/images/en-us/Chara007_0.png", 8, SKColors.Blue);

        var results = new BrightreachCharacterBuilder(report).ProcessSnFolders(folder.PathOf("source"), folder.PathOf("out"));
        // A body without a face counts as success, a face larger than its body as failure, and
        // sn3a gets no entry.
        Assert.Equal(new Dictionary<string, bool> { ["9995"] = true, ["1"] = true, ["2"] = false }, results);
        using var merged = SKBitmap.Decode(folder.PathOf("out/sn9995_2.png"));
        // The face covers x 392 to 631 and y 232 to 471, as 392 + 239 = 631 and 232 + 239 = 471.
        // The red pixels are its corners, and the blue ones lie just outside.
        Assert.Equal([SKColors.Red, SKColors.Red, SKColors.Blue, SKColors.Blue],
            [merged.GetPixel(392, 232), merged.GetPixel(631, 471), merged.GetPixel(391, 232), merged.GetPixel(631, 472)]);

        void Picture(string path, int size, SKColor color)
        {
            using var bitmap = new SKBitmap(size, size);
            bitmap.Erase(color);
            SafeFile.Write(folder.PathOf("source/" + path), stream => bitmap.Encode(stream, SKEncodedImageFormat.Png, 100));
        }
    }

    private void Install(string name, string asset, params string[] dependencies)
    {
        var file = new SampleFile();
        // The bundle's own path comes first, then its dependencies, each as folder/name with a
        // zero byte after it.
        var references = Encoding.UTF8.GetBytes(string.Concat(dependencies.Prepend(name).Select(other => $"{other[..2]}/{other}\0")));
        var bytes = new SampleBundle().Write(("CAB-" + name, file.Write(file.Contents(Assets + asset), file.TextAsset("references", references))));
        SafeFile.WriteBytes(folder.PathOf($"source/{name[..2]}/{name}"), bytes);
    }

    private BundleStore Store() => new([folder.PathOf("source")], report);

    /// <summary>
    /// One thread keeps the order of copying and logging fixed, which the tests on interrupted runs
    /// and log order need.
    /// </summary>
    private AssetBundleRobber Robber(CopyPlatform platform = CopyPlatform.StandaloneWindows64) =>
        new(Store(), folder.PathOf("out"), platform, id => 1000 + id, report) { threads = 1 };

    private List<string> Copied() => [.. Files("out").Where(file => file != CopyLog.FileName)];

    /// <summary>
    /// Ordinal order and forward slashes make the lists the same on each system and culture.
    /// </summary>
    private List<string> Files(string root) => [.. Directory.EnumerateFiles(folder.PathOf(root), "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(folder.PathOf(root), file).Replace('\\', '/')).Order(StringComparer.Ordinal)];
}
