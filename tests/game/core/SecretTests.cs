namespace Corvane3.Tests.Game;

public sealed class SecretTests : IDisposable
{
    private const string ConfigFile = "Data/config.conf";
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_password_is_kept_but_cannot_be_read_in_the_file()
    {
        Config.Initialize();
        Config.Set(GameOptions.Password, "my->secret");
        Config.Save();
        var written = folder.Read(ConfigFile);
        Assert.DoesNotContain("secret", written);

        Config.Initialize();
        Assert.Equal("my->secret", Config.Get(GameOptions.Password));
        Config.Save();
        Assert.Equal(written, folder.Read(ConfigFile));
    }

    [Fact]
    public void A_plain_value_of_old_is_read_and_then_sealed()
    {
        folder.Write(ConfigFile, "QuillnetToken->old token\r\nPassword->@ui\r\n");
        Config.Initialize();
        Assert.Equal("old token", Config.Get(GameOptions.QuillnetToken));
        Config.Save();
        Assert.DoesNotContain("old token", folder.Read(ConfigFile));
        Assert.Contains("Password->@ui", folder.Read(ConfigFile));
    }

    [Fact]
    public void Without_its_key_a_secret_has_to_be_entered_again()
    {
        Secrets.Store("token", "abc");
        Config.Initialize();
        Config.Set(GameOptions.Password, "abc");
        Config.Save();
        File.WriteAllText(folder.PathOf("Data/secret.key"), "damaged");

        using var restarted = new DataFolder(folder.Data.Root).Enter();
        Config.Initialize();
        Assert.Null(Secrets.Read("token"));
        Assert.Equal("", Config.Get(GameOptions.Password));
        Secrets.Store("token", "new");
        Assert.Equal("new", Secrets.Read("token"));
    }

    [Fact]
    public void Secrets_are_read_and_cleared_by_name()
    {
        Secrets.Store("one", "1");
        Secrets.Store("two", "2");
        Secrets.Clear("one");
        Assert.Equal((null, "2"), (Secrets.Read("one"), Secrets.Read("two")));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(folder.PathOf("Data/secret.key")));
    }
}
