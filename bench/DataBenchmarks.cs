using System.IO.Compression;
using BenchmarkDotNet.Attributes;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Bench;

/// <summary>The data layer with 15,000 cards, and an archive of 20,000 files.</summary>
[ShortRunJob]
public class DataBenchmarks
{
    private const int FileCount = 20_000;

    private const int QuotingCard = 1000;

    private readonly string root = Directory.CreateTempSubdirectory("glyphmoor-bench-").FullName;
    private IDisposable? visit;

    [Params(Language.English, Language.SimplifiedChinese)]
    public string CardLanguage { get; set; } = Language.English;

    [GlobalSetup]
    public void Setup()
    {
        visit = new DataFolder(root).Enter();
        var output = Console.Out;
        Console.SetOut(TextWriter.Null);
        Config.Initialize();
        Config.Set(Language.ConfigName, CardLanguage);
        Config.Set(Language.CardConfigName, CardLanguage);
        ManyCards.Write(Path.Combine(root, "Data/locales", CardLanguage, "cards.cdb"), CardLanguage);
        WriteArchive();
        DataFolder.Current.GameData.LoadAsync().GetAwaiter().GetResult();
        Console.SetOut(output);
        if (CardsManager.GetAllCards().Count != ManyCards.Count) throw new InvalidOperationException("The cards were not loaded.");
        CardsManager.GetCardRaw(QuotingCard)!.Desc = string.Concat(Enumerable.Range('一', 700).Select(name => $"「{(char)name}x」"));
    }

    [GlobalCleanup]
    public void Cleanup()
    {
        FileManager.Dispose();
        visit?.Dispose();
        Directory.Delete(root, recursive: true);
    }

    /// <summary>Loads the card data. Wanted: at most 400 ms.</summary>
    [Benchmark]
    public bool Load() => CardsManager.Initialize();

    /// <summary>Searches all cards. Wanted: at most 10 ms.</summary>
    [Benchmark]
    public int Search() => CardsManager.Search(CardLanguage == Language.English ? "lantern keeper" : "灯笼 守护", null, null, "").Count;

    /// <summary>Searches for a misspelled name. Wanted: at most 30 ms, with the search for typing errors that follows when nothing fits.</summary>
    [Benchmark]
    public int SearchWithTypingError() => CardsManager.Search("lantren kepeer", null, null, "").Count;

    /// <summary>Looks for the cards that belong with one whose text quotes 700 names. Wanted: at most 50 ms.</summary>
    [Benchmark]
    public int SearchRelated() => CardsManager.RelatedSearch(QuotingCard).Count;

    /// <summary>Indexes a large archive. Wanted: at most 200 ms.</summary>
    [Benchmark]
    public bool IndexArchive()
    {
        using var files = new FileLookup(DataFolder.Current);
        files.InitializeAsync(["big.zip"], [], [], [".zip"]).GetAwaiter().GetResult();
        return files.FileExists("script/c1.lua");
    }

    private void WriteArchive()
    {
        using var archive = ZipFile.Open(Path.Combine(root, "big.zip"), ZipArchiveMode.Create);
        for (var i = 1; i <= FileCount; i++)
        {
            using var content = archive.CreateEntry($"script/c{i}.lua", CompressionLevel.NoCompression).Open();
            content.WriteByte(0);
        }
    }
}
