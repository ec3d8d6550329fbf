using System.IO.Compression;
using BenchmarkDotNet.Attributes;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Microsoft.Data.Sqlite;

namespace Corvane3.Bench;

/// <summary>The data layer with 15,000 cards, and an archive of 20,000 files.</summary>
[ShortRunJob]
public class DataBenchmarks
{
    private const int CardCount = 15_000;
    private const int FileCount = 20_000;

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
        WriteCards();
        WriteArchive();
        DataFolder.Current.GameData.LoadAsync().GetAwaiter().GetResult();
        Console.SetOut(output);
        if (CardsManager.GetAllCards().Count != CardCount) throw new InvalidOperationException("The cards were not loaded.");
    }

    [GlobalCleanup]
    public void Cleanup()
    {
        FileManager.Dispose();
        visit?.Dispose();
        Directory.Delete(root, recursive: true);
    }

    /// <summary>At most 400 ms.</summary>
    [Benchmark]
    public bool Load() => CardsManager.Initialize();

    /// <summary>At most 10 ms.</summary>
    [Benchmark]
    public int Search() => CardsManager.Search(CardLanguage == Language.English ? "lantern keeper" : "灯笼 守护", null, null, "").Count;

    /// <summary>At most 30 ms: nothing fits, so that typing errors are looked for too.</summary>
    [Benchmark]
    public int SearchWithTypingError() => CardsManager.Search("lantren kepeer", null, null, "").Count;

    /// <summary>At most 200 ms.</summary>
    [Benchmark]
    public bool IndexArchive()
    {
        using var files = new FileLookup(DataFolder.Current);
        files.InitializeAsync(["big.zip"], [], [], [".zip"]).GetAwaiter().GetResult();
        return files.FileExists("script/c1.lua");
    }

    private void WriteCards()
    {
        string[] words = CardLanguage == Language.English
            ? ["Lantern", "Keeper", "Glass", "Tide", "Moor", "Bell", "Ember", "Thorn", "Hollow", "Crown", "Rust", "Vesper"]
            : ["灯笼", "守护", "琉璃", "潮汐", "荒原", "钟声", "余烬", "荆棘", "空洞", "王冠", "锈蚀", "暮色"];
        var random = new Random(1);
        string Words(int count) =>
            string.Join(CardLanguage == Language.English ? " " : "", Enumerable.Range(0, count).Select(_ => words[random.Next(words.Length)]));

        var folder = Path.Combine(root, "Data/locales", CardLanguage);
        Directory.CreateDirectory(folder);
        using var connection = new SqliteConnection($"Data Source={Path.Combine(folder, "cards.cdb")};Pooling=False");
        connection.Open();
        using var transaction = connection.BeginTransaction();
        using var command = connection.CreateCommand();
        command.CommandText = """
            CREATE TABLE datas(id INTEGER PRIMARY KEY,ot,alias,setcode,type,atk,def,level,race,attribute,category);
            CREATE TABLE texts(id INTEGER PRIMARY KEY,name,desc,s1,s2,s3,s4,s5,s6,s7,s8,s9,s10,s11,s12,s13,s14,s15,s16);
            """;
        command.ExecuteNonQuery();
        command.CommandText = """
            INSERT INTO datas VALUES(@id,3,0,@id%200,33,1500,1200,4,1,16,0);
            INSERT INTO texts VALUES(@id,@name,@desc,'Yes?','','','','','','','','','','','','','','','');
            """;
        for (var i = 1; i <= CardCount; i++)
        {
            command.Parameters.Clear();
            command.Parameters.AddWithValue("@id", i * 1000);
            command.Parameters.AddWithValue("@name", Words(3));
            command.Parameters.AddWithValue("@desc", $"「{Words(2)}」：{Words(45)}。\r\n●{Words(10)}……");
            command.ExecuteNonQuery();
        }
        transaction.Commit();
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
