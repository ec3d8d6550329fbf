using Corvane3.Net;

namespace Corvane3.Tests.Game;

/// <summary>Saved servers, and those that card packs announce.</summary>
public sealed class HostPresetTests : IDisposable
{
    private const string HostsFile = "Data/hosts2.conf";

    private readonly TestFolder folder = new();

    private HostPresets Presets => new(folder.Data, HostsFile);

    [Fact]
    public void An_old_file_is_read_and_loses_its_clear_passwords_with_the_next_change()
    {
        folder.Write(HostsFile, "Inn moor.test 7911 heather dropped\r\ntoo short\r\n\r\nFord ford.test 233 \r\nMill mill.test 1");
        Assert.True(Presets.Add(new HostAddress("Ford", "new.test", "234", "two words")));
        Assert.True(Presets.MoveUp("Mill"));
        Assert.False(Presets.MoveUp("Mill"));

        Assert.Equal([new("Mill", "mill.test", "1", ""), new("Inn", "moor.test", "7911", "heather"), new("Ford", "new.test", "234", "two words")], Presets.All);
        Assert.StartsWith("Mill mill.test 1 \r\n", folder.Read(HostsFile));
        Assert.DoesNotContain("heather", folder.Read(HostsFile));
    }

    [Theory]
    [InlineData("The Inn", "moor.test", "1")]
    [InlineData("Inn", "moor.test\nFord", "1")]
    [InlineData("Inn", "moor.test", "")]
    public void What_would_shift_the_fields_is_refused(string name, string host, string port)
    {
        Assert.False(Presets.Add(new HostAddress(name, host, port, "")));
        Assert.Empty(Presets.All);
    }

    [Fact]
    public void What_another_copy_of_the_game_has_saved_stays()
    {
        var (first, second) = (Presets, Presets);
        Assert.Empty(first.All);
        second.Add(new HostAddress("Inn", "moor.test", "1", ""));
        first.Add(new HostAddress("Mill", "mill.test", "1", ""));
        Assert.Equal(["Inn", "Mill"], Presets.All.Select(address => address.name));
    }

    [Fact]
    public void A_failed_write_keeps_the_list()
    {
        var presets = Presets;
        presets.Add(new HostAddress("Inn", "moor.test", "1", ""));
        File.Delete(folder.Data.PathOf(HostsFile));
        Directory.CreateDirectory(folder.Data.PathOf(HostsFile));
        LoggedErrors.Allow("hosts2.conf");

        Assert.False(presets.Delete("Inn"));
        Assert.Single(presets.All);
    }

    [Theory]
    [InlineData("[arcanmobileaddserver]\r\n ServerName = A=B \nServerHost=h\n;ServerHost=x\nServerPort=99999", "A=B h 99999")]
    [InlineData("[ArcanMobileAddServer]\nServerName=A\nServerPort=1\n[Other]\nServerName=B\n[ArcanMobileAddServer]\nServerHost=h\nServerPort=2", "A h 2")]
    [InlineData("[ArcanMobileAddServer]\nservername=A\nServerHost=h\nServerPort=1", null)]
    [InlineData("[ArcanMobileAddServer]\nServerName=A\nServerHost=h\nServerPort=one", null)]
    [InlineData("ServerName=A\nServerHost=h\nServerPort=1", null)]
    public void An_announcement_gives(string text, string? expected) =>
        Assert.Equal(expected, MobileServerConfig.TryParse(text, out var server) ? $"{server.ServerName} {server.ServerHost} {server.ServerPort}" : null);

    public void Dispose() => folder.Dispose();
}
