using Corvane3.Net;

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

    [Fact]
    public void Whoever_copies_a_folder_lacks_the_key_in_the_keyring()
    {
        var keyring = new TestKeyring();
        Enter(keyring);
        Secrets.Store("token", "abc");
        Assert.False(File.Exists(folder.PathOf("Data/secret.key")));

        Enter(new TestKeyring());
        Assert.Null(Secrets.Read("token"));
        Enter(keyring);
        Assert.Equal("abc", Secrets.Read("token"));
    }

    [Fact]
    public void A_locked_keyring_loses_nothing_that_it_can_open_later()
    {
        var keyring = new TestKeyring();
        Enter(keyring);
        Secrets.Store("token", "abc");

        keyring.IsLocked = true;
        Enter(keyring);
        Assert.Null(Secrets.Read("token"));
        keyring.IsLocked = false;
        Enter(keyring);
        Assert.Equal("abc", Secrets.Read("token"));

        keyring.IsLocked = true;
        Enter(keyring);
        Secrets.Store("token", "entered again");
        Enter(keyring);
        Assert.Equal("entered again", Secrets.Read("token"));
    }

    [Fact]
    public void A_key_file_that_cannot_be_read_now_is_not_replaced()
    {
        LoggedErrors.Expect("Secrets.json");
        Enter(new TestKeyring { IsLocked = true });
        Secrets.Store("token", "abc");
        Enter(new TestKeyring());
        using (File.Open(folder.PathOf("Data/secret.key"), FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Secrets.Store("other", "def");
        Enter(new TestKeyring());
        Assert.Equal("abc", Secrets.Read("token"));
    }

    [Fact]
    public void Passwords_outlast_a_start_with_a_locked_keyring()
    {
        var keyring = new TestKeyring();
        Enter(keyring);
        Config.Initialize();
        Config.Set(GameOptions.Password, "abc");
        Config.Save();
        HostPresets.ForLanguage().Add(new HostAddress("home", "host", "1", "def"));

        keyring.IsLocked = true;
        Enter(keyring);
        Config.Initialize();
        Config.Save();
        HostPresets.ForLanguage().Add(new HostAddress("new", "host", "2", ""));
        Assert.Equal(("", 1), (Config.Get(GameOptions.Password), keyring.Refusals));

        keyring.IsLocked = false;
        Enter(keyring);
        Config.Initialize();
        Assert.Equal(("abc", "def"), (Config.Get(GameOptions.Password), HostPresets.ForLanguage().All[0].password));
    }

    /// <summary>As after a restart.</summary>
    private void Enter(IKeyring keyring) => _ = new DataFolder(folder.Data.Root) { Keyring = keyring }.Enter();

    private sealed class TestKeyring : IKeyring
    {
        private string? kept;

        public bool IsLocked { get; set; }

        public int Refusals { get; private set; }

        public string? Find()
        {
            if (!IsLocked) return kept;
            Refusals++;
            throw new IOException("locked");
        }

        public void Keep(string secret) => kept = IsLocked ? throw new IOException("locked") : secret;
    }
}
