using Corvane3.Data;

namespace Corvane3.Tests.Game;

/// <summary>What a first start unpacks, and what becomes of a start that is cut short.</summary>
public sealed class InstallTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly string packaged = Directory.CreateTempSubdirectory("glyphmoor-").FullName;

    private PackagedArchives Archives => new(folder.Data, packaged);

    [Theory]
    [InlineData("Deck/Mine.zdk", "Deck/Mine.zdk")]
    [InlineData(@"Deck\Mine.zdk", "Deck/Mine.zdk")]
    [InlineData("Deck/..Mine.zdk", "Deck/..Mine.zdk")]
    [InlineData("Deck/", null)]
    [InlineData("../outside", null)]
    [InlineData("Deck/../../outside", null)]
    [InlineData(@"Deck\..\..\outside", null)]
    [InlineData("/outside", null)]
    [InlineData(@"\outside", null)]
    [InlineData(@"C:\outside", null)]
    [InlineData("C:outside", null)]
    public void An_entry_stays_in_the_folder(string entry, string? path) =>
        Assert.Equal(path is null ? null : Path.Combine("data", path), Unpacker.PathIn("data", entry));

    [Fact]
    public void Each_archive_is_installed_once_in_its_folder()
    {
        Pack("data", ("Data/a.txt", "a"), ("../outside.txt", "no"));
        Pack("Picture_more", ("Art/1.png", "picture"));
        foreach (var name in Archives.Missing) Assert.Null(Archives.Install(name));
        Assert.Equal("a", folder.Read("Data/a.txt"));
        Assert.Equal("picture", folder.Read("Picture/Art/1.png"));
        Assert.False(File.Exists(folder.PathOf("../outside.txt")));
        Assert.Empty(Archives.Missing);
    }

    [Fact]
    public void A_damaged_archive_is_tried_again_at_the_next_start()
    {
        LoggedErrors.Expect("data.zip cannot be installed");
        File.WriteAllText(Path.Combine(packaged, "data.zip"), "no archive");
        Assert.NotNull(Archives.Install("data"));
        Assert.Equal(["data"], Archives.Missing);
        Pack("data", ("Data/a.txt", "a"));
        Assert.Null(Archives.Install("data"));
        Assert.Empty(Archives.Missing);
    }

    [Fact]
    public void A_start_that_was_killed_half_way_is_repaired_by_the_next()
    {
        Pack("data", ("Data/a.txt", "a"), ("Data/b.txt", "b"));
        using var kill = new CancellationTokenSource();
        Assert.Throws<OperationCanceledException>(() => Archives.Install("data", (_, _) => kill.Cancel(), kill.Token));
        Assert.False(File.Exists(folder.PathOf("Data/b.txt")));
        Assert.Equal(["data"], Archives.Missing);
        Assert.Null(Archives.Install("data"));
        Assert.Equal("b", folder.Read("Data/b.txt"));
    }

    [Fact]
    public void A_newer_archive_leaves_alone_what_the_player_has_changed()
    {
        Pack("data", ("Data/cards.txt", "old"), ("Deck/Changed.zdk", "old"), ("Deck/Deleted.zdk", "old"));
        Archives.Install("data");
        folder.Write("Data/cards.txt", "old, and what the program has added");
        folder.Write("Deck/Changed.zdk", "the player's");
        File.Delete(folder.PathOf("Deck/Deleted.zdk"));
        Pack("data", ("Data/cards.txt", "newer"), ("Deck/Changed.zdk", "newer"), ("Deck/Deleted.zdk", "newer"), ("Deck/Added.zdk", "newer"));
        Assert.Equal(["data"], Archives.Missing);
        Archives.Install("data");
        Assert.Equal(["newer", "the player's", "newer"], new[] { "Data/cards.txt", "Deck/Changed.zdk", "Deck/Added.zdk" }.Select(folder.Read));
        Assert.False(File.Exists(folder.PathOf("Deck/Deleted.zdk")));
        Assert.Empty(Archives.Missing);
    }

    public void Dispose()
    {
        Directory.Delete(packaged, recursive: true);
        folder.Dispose();
    }

    private void Pack(string name, params (string Name, string Text)[] entries) =>
        File.WriteAllBytes(Path.Combine(packaged, name + ".zip"), TestArchive.Of(entries));
}
