using System.Diagnostics;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Server;
using Kestrel.Replays;
using Kestrel.Sandbox;
using Kestrel.Services;
using Microsoft.Data.Sqlite;

namespace Corvane3.Tests.Game;

/// <summary>A pack that is made to do harm costs itself, and no other.</summary>
public sealed class HostilePackTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("blanks")]
    [InlineData("NUL")]
    [InlineData("texts")]
    [InlineData("databases")]
    [InlineData("many databases")]
    [InlineData("many files")]
    [InlineData("long names")]
    [InlineData("long names with two ends")]
    [InlineData("videos")]
    [InlineData("many videos")]
    [InlineData("many texts")]
    [InlineData("endless view")]
    [InlineData("endless join")]
    [InlineData("endless column")]
    [InlineData("endless folders")]
    [InlineData("damaged script")]
    public async Task The_other_packs_load(string harm)
    {
        TestCards.Load(folder, new Card { Id = 200 });
        WritePack("good.zpk", TestArchive.Of(("script/c2.lua", "-- good")));
        WritePack("bad.zpk", harm switch
        {
            "blanks" => Pack("strings.conf", Enumerable.Repeat(Encoding.ASCII.GetBytes(new string(' ', 1 << 20)), 32)),
            "NUL" => TestArchive.Of(("a\0b.cdb", "x")),
            "texts" => Pack("strings.conf", Enumerable.Repeat(RandomNumberGenerator.GetBytes(1 << 20), 33)),
            "databases" => Pack("cards.cdb", Enumerable.Repeat(RandomNumberGenerator.GetBytes(1 << 20), 65)),
            "many databases" => TestArchive.Of([.. Enumerable.Range(1, 200).Select(i => ($"{i}.cdb", ""))]),
            "many files" => ListedOften(TestArchive.Of(("5.jpg", "")), 600_000),
            "long names" => ListedOften(TestArchive.Of((new string('a', 60_000), "")), 1_200),
            "long names with two ends" => WithTwoEnds(ListedOften(TestArchive.Of((new string('a', 60_000), "")), 1_200), 1_200),
            "videos" => Pack("video/1.mp4", [RandomNumberGenerator.GetBytes(1 << 20), new byte[20 << 20]]),
            "many videos" or "many texts" => TestArchive.Of(
                [.. Enumerable.Range(1, 20_000).Select(i => (harm == "many videos" ? $"video/{i}.mp4" : $"{i}.conf", ""))]),
            "endless view" => Database(
                "ALTER TABLE datas RENAME TO old; "
                + "CREATE VIEW datas AS WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n) SELECT old.* FROM old, n WHERE i < 0"),
            "endless join" => Database(Repeat("datas") + Repeat("texts")),
            "endless column" => Database(string.Concat(Enumerable.Range(20, 20).Select(
                i => $"ALTER TABLE texts ADD str{i} AS (instr(printf('%.*c', 1000000, 'a'), printf('%.*c', 500000, 'a') || 'b'));"))),
            "endless folders" => TestArchive.Of(
                [.. Enumerable.Range(100, 100).Select(i => (string.Concat(Enumerable.Repeat("a/", 30_000)) + $"{i}.lua", ""))]),
            _ => Damaged(TestArchive.Of(("script/c1.lua", new string('-', 500)))),
        });
        var isRefused = harm is "blanks" or "NUL" or "texts" or "databases" or "many databases" or "many files" or "long names"
            or "long names with two ends" or "videos" or "many videos" or "many texts";
        if (isRefused) LoggedErrors.Expect("bad.zpk");
        Assert.Equal(!isRefused, PackTransfer.IsPack(folder.PathOf("Expansions/bad.zpk")));

        await folder.Data.GameData.LoadAsync();

        var scripts = new RulesScripts(() => folder.Data);
        Assert.NotNull(folder.Data.GameData.Cards.GetRaw(200));
        Assert.NotNull(scripts.Read("script/c2.lua"));
        Assert.Null(scripts.Read("script/c1.lua"));
        Assert.False(folder.Data.GameData.Files.FileExists("strings.conf"));
    }

    /// <summary>Some archives that players unpack can hold them.</summary>
    [Fact]
    public async Task Pipes_keep_nobody_waiting()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        WritePack("good.zpk", TestArchive.Of(("script/c2.lua", "-- good")));
        LoggedErrors.Expect("bad.zpk");
        foreach (var name in (string[])["bad.zpk", "bad.cdb"])
        {
            using (var maker = Process.Start("mkfifo", [folder.PathOf($"Expansions/{name}")])) maker.WaitForExit();
            Assert.False(await Task.Run(() => ExpansionFiles.IsHeld(new FileInfo(folder.PathOf($"Expansions/{name}")))).WaitAsync(Patience));
        }
        await Task.Run(() => ExpansionFiles.FindUnfinished(folder.PathOf("Expansions"))).WaitAsync(Patience);
        await folder.Data.GameData.LoadAsync().WaitAsync(Patience);
        Assert.True(folder.Data.GameData.Files.FileExists("script/c2.lua"));
    }

    /// <summary>Windows would write to the serial port, and might wait for it at each start.</summary>
    [Fact]
    public async Task Nothing_is_unpacked_under_the_name_of_a_device()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        Database("");
        Directory.CreateDirectory(folder.PathOf("draft/video"));
        File.Move(folder.PathOf("draft/bad.cdb"), folder.PathOf("draft/com1.cdb"));
        foreach (var video in (string[])["COM1", "7"]) folder.Write($"draft/video/{video}.mp4", "film");
        Directory.CreateDirectory(folder.PathOf("Expansions"));
        ZipFile.CreateFromDirectory(folder.PathOf("draft"), folder.PathOf("Expansions/bad.zpk"));
        await folder.Data.GameData.LoadAsync();
        Assert.NotNull(folder.Data.GameData.Cards.GetRaw(300));
        string[] unpacked = [.. Directory.GetFiles(folder.PathOf("TempFolder/Auton")), .. Directory.GetFiles(folder.PathOf("Video/Art"))];
        Assert.Equal(["_com1.cdb", "7.mp4"], unpacked.Select(path => Path.GetFileName(path)));
    }

    /// <summary>An archive with a hole in its file takes hardly any of the disk, but can unpack to any length.</summary>
    [Fact]
    public async Task Videos_fill_no_disk()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        folder.Write("Video/Art/4.mp4", "1");
        WritePack("films.zpk", TestArchive.Of([.. "1234".Select(film => ($"video/{film}.mp4", film == '3' ? "123" : new string('x', film == '4' ? 99 : 8)))]));
        folder.Data.GameData.Resources.FreeSpace = () => 24 - Unpacked().Sum(file => new FileInfo(file).Length);
        for (var start = 0; start < 3; start++) await folder.Data.GameData.LoadAsync();
        Assert.Equal(["1.mp4", "3.mp4", "4.mp4"], Unpacked().Select(file => Path.GetFileName(file)).Order());
        Assert.Single(folder.Data.GameData.Files.ProblemsOf("Expansions/films.zpk"));

        string[] Unpacked() => Directory.GetFiles(folder.PathOf("Video/Art"));
    }

    [Fact]
    public async Task A_file_that_is_longer_than_it_says_is_not_unpacked()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        LoggedErrors.Expect("bad.zpk");
        using var pack = new MemoryStream();
        using (var zip = new ZipArchive(pack, ZipArchiveMode.Create, leaveOpen: true))
        using (var film = zip.CreateEntry("video/1.mp4", CompressionLevel.NoCompression).Open()) film.Write(new byte[500_000]);
        var bytes = pack.ToArray();
        const int lengthInList = 24;
        BitConverter.TryWriteBytes(bytes.AsSpan(bytes.AsSpan().LastIndexOf("PK\x01\x02"u8) + lengthInList), 3);
        WritePack("bad.zpk", bytes);
        await folder.Data.GameData.LoadAsync();
        Assert.False(File.Exists(folder.PathOf("Video/Art/1.mp4")));
    }

    /// <summary>Together with a pack, links in a download would bring a program to where the system runs it.</summary>
    [Theory]
    [InlineData("TempFolder/Auton/bad.cdb")]
    [InlineData("Data/lflist_merged.conf")]
    [InlineData("Data/FileGroups.json.bad")]
    public async Task No_link_leads_a_strangers_text_out_of_the_folder(string link)
    {
        TestCards.Load(folder, new Card { Id = 200 });
        WritePack("bad.zpk", TestArchive.Of(("bad.cdb", "bad"), ("lflist.conf", "!bad")));
        folder.Write("Data/FileGroups.json", "bad");
        folder.Write("home/.profile", "good");
        Directory.CreateDirectory(Path.GetDirectoryName(folder.PathOf(link))!);
        File.CreateSymbolicLink(folder.PathOf(link), folder.PathOf("home/.profile"));
        await folder.Data.GameData.LoadAsync();
        Assert.Equal("good", folder.Read("home/.profile"));
        Assert.Contains("bad", folder.Read(link), StringComparison.Ordinal);
    }

    /// <summary>Sync programs leave such links too.</summary>
    [Fact]
    public async Task A_database_that_is_a_link_to_nothing_costs_no_other_card()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        Directory.CreateDirectory(folder.PathOf("Expansions"));
        File.CreateSymbolicLink(folder.PathOf("Expansions/gone.cdb"), "nowhere.cdb");
        File.CreateSymbolicLink(folder.PathOf("Expansions/loop.cdb"), "loop.cdb");
        await folder.Data.GameData.LoadAsync();
        Assert.NotNull(folder.Data.GameData.Cards.GetRaw(200));
    }

    /// <summary>The folder is in memory, since the times of many disks end earlier.</summary>
    [Fact]
    public async Task Files_from_beyond_the_year_9999_hide_no_others()
    {
        Assert.SkipUnless(Directory.Exists("/dev/shm"), "There is no folder in memory.");
        TestCards.Load(folder, new Card { Id = 200 });
        var memory = Directory.CreateDirectory($"/dev/shm/{Path.GetFileName(folder.Data.Root)}");
        try
        {
            foreach (var name in (string[])["Expansions/far.conf", "Expansions/script/c1.lua", "Deck/far.zdk", "Replay/far.zrp", "Puzzle/Sandbox/far.json"])
            {
                var place = Path.GetDirectoryName(folder.PathOf(name))!;
                if (!Directory.Exists(place))
                {
                    Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                    Directory.CreateSymbolicLink(place, memory.CreateSubdirectory(Path.GetFileName(place)).FullName);
                }
                folder.Write(name, "");
                using (var maker = Process.Start("touch", ["-d", "@400000000000", folder.PathOf(name)])) maker.WaitForExit();
            }
            await folder.Data.GameData.LoadAsync();
            folder.Data.GameData.Files.NoticeEditedScripts();
            Assert.Contains(DeckStore.GetGroups(), group => group.name.Length == 0);
            Assert.Single(new ReplayLibrary().List());
            Assert.Single(SandboxScenario.ListEntries());
        }
        finally { memory.Delete(recursive: true); }
    }

    [Fact]
    public void A_large_pack_is_welcome()
    {
        WritePack("large.zpk", Pack("strings.conf", Enumerable.Repeat(RandomNumberGenerator.GetBytes(1 << 20), 17)));
        WritePack("many.zpk", ListedOften(TestArchive.Of(("5.jpg", "")), 450_000));
        Assert.All(["large.zpk", "many.zpk"], name => Assert.True(PackTransfer.IsPack(folder.PathOf($"Expansions/{name}"))));
    }

    [Fact]
    public async Task A_pack_with_set_names_without_end_has_none()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        var names = string.Concat(Enumerable.Range(0x13, 200_000).Select(code => $"!setname {code} Choir\n"));
        WritePack("good.zpk", TestArchive.Of(("good.conf", "!setname 0x12 Bell")));
        WritePack("bad.zpk", TestArchive.Of(("bad.conf", names)));
        await folder.Data.GameData.LoadAsync();
        Assert.Equal("Bell", folder.Data.GameData.Strings[TextTables.Ui].GetSetName(0x13_0012));
    }

    /// <summary>Every card of the set has a copy to be searched, and the deck editor looks for each name in it as soon as one is chosen.</summary>
    [Fact]
    public async Task A_set_name_without_end_is_cut()
    {
        TestCards.Load(folder, new Card { Id = 200, Setcode = 0x12 });
        WritePack("bad.zpk", TestArchive.Of(("bad.conf", "!setname 0x12 " + string.Join('|', Enumerable.Range(0, 200_000)))));
        await folder.Data.GameData.LoadAsync();
        Assert.InRange(CardsManager.Get(200).GetSetName().Length, 100, 500);
    }

    [Fact]
    public async Task Many_texts_of_a_pack_are_no_longer_than_one_may_be()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        var text = "!setname 0x12 Bell\n" + new string('#', 1 << 20);
        var endless = ("0.conf", new string('#', 3 << 20)); // costs none of the others
        WritePack("bad.zpk", TestArchive.Of([endless, .. Enumerable.Range(1, 10).Select(i => ($"{i}.conf", text))]));
        await folder.Data.GameData.LoadAsync();
        Assert.InRange(folder.Data.GameData.Resources.GetTextsByExtensions([".conf"]).Count, 1, 5);
    }

    [Fact]
    public async Task A_pack_with_banlists_without_end_leaves_those_of_the_game()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        folder.Write("Data/lflist.conf", "!Own\n5 0\n");
        var lists = string.Concat(Enumerable.Repeat("!\n", 3_000));
        WritePack("bad.zpk", TestArchive.Of(("1lflist.conf", lists), ("2lflist.conf", lists)));
        await folder.Data.GameData.LoadAsync();
        var banlists = folder.Data.GameData.Banlists;
        Assert.InRange(banlists.Lists.Count, 3, 2_000);
        Assert.Equal("Own", banlists.Marking.Name);
    }

    [Fact]
    public void A_database_cannot_fill_the_memory_with_texts_that_are_not_in_its_file()
    {
        Database(Repeat("datas") + "UPDATE texts SET desc = printf('%.*c', 3000, 'x')");
        Assert.False(CardDatabase.Read(folder.PathOf("draft/bad.cdb"), new Dictionary<int, Card>()));
    }

    /// <summary>It may have been a few kilobytes before the player unpacked it.</summary>
    [Fact]
    public void A_database_without_end_is_not_read()
    {
        Database("");
        var (path, cards) = (folder.PathOf("draft/bad.cdb"), new Dictionary<int, Card>());
        Assert.True(CardDatabase.Read(path, cards));
        using (var file = File.OpenWrite(path)) file.SetLength(65 << 20);
        Assert.False(CardDatabase.Read(path, cards));
    }

    /// <summary>A pack can have a thousand such files.</summary>
    [Fact]
    public void A_small_database_is_not_read_for_as_long_as_a_large_one()
    {
        Database(Repeat("datas", 300) + Repeat("texts", 300));
        Assert.False(CardDatabase.Read(folder.PathOf("draft/bad.cdb"), new Dictionary<int, Card>()));
    }

    /// <summary>A megabyte of keys would take a minute and gigabytes to understand.</summary>
    [Theory]
    [InlineData(1, 500)]
    [InlineData(100, 1)]
    public void A_database_with_tables_or_keys_without_end_is_not_read(int tables, int keys)
    {
        var columns = string.Join(',', Enumerable.Range(1, keys).Select(key => $"c{key} UNIQUE"));
        Database(string.Concat(Enumerable.Range(1, tables).Select(table => $"CREATE TABLE t{table}({columns});")));
        var problems = new List<string>();
        Assert.False(CardDatabase.Read(folder.PathOf("draft/bad.cdb"), new Dictionary<int, Card>(), report: problems.Add));
        Assert.DoesNotContain("interrupted", Assert.Single(problems), StringComparison.Ordinal);
    }

    /// <summary>A card without texts takes hardly a byte of an archive, but memory and a moment of every start.</summary>
    [Fact]
    public async Task The_databases_of_a_pack_cannot_bring_a_million_cards()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        foreach (var first in new[] { 1_000_000, 2_000_000 })
        {
            Database($"""
                INSERT INTO datas WITH RECURSIVE n(i) AS (SELECT {first} UNION ALL SELECT i + 1 FROM n LIMIT 60000) SELECT i,3,0,0,17,0,0,1,1,1,0 FROM n;
                INSERT INTO texts SELECT id,'One of very many cards','',{string.Join(',', Enumerable.Repeat("''", 16))} FROM datas;
                """);
            File.Move(folder.PathOf("draft/bad.cdb"), folder.PathOf($"draft/{first}.cdb"));
        }
        Directory.CreateDirectory(folder.PathOf("Expansions"));
        ZipFile.CreateFromDirectory(folder.PathOf("draft"), folder.PathOf("Expansions/bad.zpk"));
        await folder.Data.GameData.LoadAsync();
        Assert.InRange(CardsManager.GetAllCardCodes().Count, 60_000, 110_000);
    }

    /// <summary>To look for related cards in a text takes up to the square of its length, and the deck editor does so as soon as a card is chosen.</summary>
    [Fact]
    public void A_text_without_end_is_cut()
    {
        TestCards.Load(folder, new Card { Id = 200, Desc = new string('」', 300_000) });
        Assert.InRange(CardsManager.Get(200).Desc!.Length, 1_000, 5_000);
    }

    private static string Repeat(string table, int rows = 20_000) =>
        $"ALTER TABLE {table} RENAME TO old_{table}; "
        + $"CREATE TABLE {table} AS WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n LIMIT {rows}) SELECT o.* FROM old_{table} o, n;";

    /// <summary>The first byte of the packed data names a block type that does not exist.</summary>
    private static byte[] Damaged(byte[] archive)
    {
        const int headerLength = 30;
        archive[headerLength + BitConverter.ToUInt16(archive, 26) + BitConverter.ToUInt16(archive, 28)] = 0xFF;
        return archive;
    }

    /// <summary>The list at the end of the archive names its only file again and again.</summary>
    private static byte[] ListedOften(byte[] archive, long times)
    {
        const int endLength = 22;
        var list = BitConverter.ToInt32(archive, archive.Length - 6);
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(archive, 0, list);
        for (var i = 0; i < times; i++) writer.Write(archive, list, archive.Length - endLength - list);
        var end = bytes.Position;
        writer.Write([.. "PK\x06\x06"u8, 44, 0, 0, 0, 0, 0, 0, 0, 45, 0, 45, 0, 0, 0, 0, 0, 0, 0, 0, 0]);
        foreach (var value in new[] { times, times, end - list, list }) writer.Write(value);
        writer.Write([.. "PK\x06\x07"u8, 0, 0, 0, 0]);
        writer.Write(end);
        writer.Write(1);
        writer.Write([.. "PK\x05\x06"u8, 0, 0, 0, 0, .. Enumerable.Repeat(byte.MaxValue, 12), 0, 0]);
        return bytes.ToArray();
    }

    /// <summary>The usual end tells where the list is, and the record for large archives, which does not count then, names a place before the file.</summary>
    private static byte[] WithTwoEnds(byte[] archive, ushort count)
    {
        const int endLength = 22, pointerLength = 20;
        var (end, recordEnd) = (archive.Length - endLength, archive.Length - endLength - pointerLength);
        foreach (var place in new[] { 8, 10 }) BitConverter.TryWriteBytes(archive.AsSpan(end + place), count);
        archive.AsSpan(recordEnd - sizeof(long), sizeof(int)).CopyTo(archive.AsSpan(end + 16));
        BitConverter.TryWriteBytes(archive.AsSpan(recordEnd - sizeof(long)), long.MinValue);
        return archive;
    }

    private static byte[] Pack(string name, IEnumerable<byte[]> parts)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var entry = zip.CreateEntry(name).Open())
            foreach (var part in parts) entry.Write(part);
        return bytes.ToArray();
    }

    private byte[] Database(string change)
    {
        const string path = "draft/bad.cdb";
        TestCards.Write(folder, [new Card { Id = 300 }], path);
        using (var connection = new SqliteConnection($"Data Source={folder.PathOf(path)};Pooling=False"))
        {
            connection.Open();
            TestCards.Run(connection, change);
        }
        return Pack("bad.cdb", [File.ReadAllBytes(folder.PathOf(path))]);
    }

    private void WritePack(string name, byte[] bytes) =>
        File.WriteAllBytes(Path.Combine(Directory.CreateDirectory(folder.PathOf("Expansions")).FullName, name), bytes);
}
