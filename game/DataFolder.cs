using Corvane3.Data;
using Corvane3.Loop;
using Kestrel.Sandbox;
using Kestrel.Tournament;

namespace Corvane3;

/// <summary>
/// A data folder with the stores that live in it. The program has one, its working directory.
/// A test or a second instance makes its own and enters it; the static names (Config, InterString ...) then mean that one.
/// </summary>
public sealed class DataFolder
{
    private static readonly DataFolder WorkingDirectory = new("")
    {
        Keyring = OperatingSystem.IsLinux() ? new SecretService() : OperatingSystem.IsMacOS() ? new Keychain() : null,
    };

    private static readonly AsyncLocal<DataFolder?> Entered = new();
    private readonly Lazy<ExternalServices> services;
    private int reported;

    public DataFolder(string root)
    {
        Root = root;
        Config = new ConfigStore(this);
        Texts = new TextTables(this);
        Notices = new Notices(this);
        Seal = new SecretCipher(this);
        Secrets = new SecretStore(this);
        Settings = new SettingStore(this);
        services = new Lazy<ExternalServices>(() => ExternalServices.Read(this));
        GameData = new GameData(this);
        GameData.Decks.KeysChanged += TournamentStore.Follow;
        CloudDecks = new CloudMemory(this);
    }

    /// <summary>The folder that the running code belongs to.</summary>
    public static DataFolder Current => Entered.Value ?? WorkingDirectory;

    /// <summary>Empty for the working directory.</summary>
    public string Root { get; }

    /// <summary>Where painted pictures are kept, which can be made again. Games that run side by side may share it.</summary>
    public string MadePictures { get; init; } = "Picture/Made";

    /// <summary>
    /// Keeps which programs the player allows. It lies outside of all data folders: people hand those on, and downloads are unpacked into them. Neither may
    /// answer for the player.
    /// </summary>
    public string TrustFile { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Glyphmoor Trust", "libraries.json");

    /// <summary>Only the program has one, so that tests leave the user's alone.</summary>
    public IKeyring? Keyring { get; init; }

    public ConfigStore Config { get; }

    public TextTables Texts { get; }

    public Notices Notices { get; }

    public SecretStore Secrets { get; }

    public SettingStore Settings { get; }

    /// <summary>Read once a run.</summary>
    public ExternalServices Services => services.Value;

    internal SecretCipher Seal { get; }

    public GameData GameData { get; }

    internal CloudMemory CloudDecks { get; }

    internal TournamentData Tournaments { get; } = new();

    internal SandboxData Sandbox { get; } = new();

    /// <summary>Whether writing to the folder has failed.</summary>
    internal bool NoAccess => Volatile.Read(ref reported) != 0;

    /// <summary>The file's place for the system. Paths in the program are relative to the data folder.</summary>
    public string PathOf(string relativePath) => Path.Combine(Root, relativePath);

    /// <summary>Makes this the current folder for the calling code, and for all threads and tasks that it starts, until the result is disposed.</summary>
    public IDisposable Enter()
    {
        var before = Entered.Value;
        Entered.Value = this;
        return new Visit(before);
    }

    /// <summary>Tells the log of every failed write, and the player of the first one.</summary>
    public void ReportNoAccess(string path, Exception failure)
    {
        Log.Error($"Cannot write {path}: {failure.Message}");
        if (Interlocked.Exchange(ref reported, 1) == 0)
            Notices.Problem(Texts.FromEnglish("The data folder can't be written to. Your changes won't be kept.")); // there may be no tables yet
    }

    private sealed class Visit(DataFolder? before) : IDisposable
    {
        public void Dispose() => Entered.Value = before;
    }
}
