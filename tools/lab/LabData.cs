using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Kestrel.Characters;

namespace Corvane3.Tools.Lab;

/// <summary>The data that commands ask: a folder named by --data, or what the build has made of content/.</summary>
internal sealed class LabData : IDisposable
{
    private readonly IDisposable visit;

    private LabData(string root) => visit = new DataFolder(root).Enter();

    public const string Option = "[--data FOLDER]";

    /// <summary>Loads everything in a language.</summary>
    public static LabData Open(LabArguments arguments, string language = Language.English)
    {
        var data = new LabData(FolderOf(arguments));
        Load(language);
        return data;
    }

    /// <summary>Loads the current data folder.</summary>
    public static void Load(string language) => Quietly(() =>
    {
        Config.Initialize();
        Config.Set(GameOptions.Language, language);
        Config.Set(GameOptions.CardLanguage, language);
        InterString.Initialize();
        DataFolder.Current.GameData.LoadAsync().GetAwaiter().GetResult();
    });

    /// <summary>Loads what opponents need besides: the cards as they know them, and the characters with whose brains they play.</summary>
    public static void LoadOpponents()
    {
        Quietly(() => Auton.Program.InitDatas("cards.cdb"));
        CharacterRegistry.LoadFromDisk(null);
    }

    public static string FolderOf(LabArguments arguments, bool needsCards = true)
    {
        var root = Path.GetFullPath(arguments.Option("data") ?? Path.Combine(Places.BuiltContent, "data"));
        LabUsageException.ThrowIfNoFolder(root);
        if (needsCards && !File.Exists(CardStore.DatabasePath(new DataFolder(root), Language.English)))
            throw new LabUsageException($"there are no cards in {root}; the game brings them when it first starts with that folder");
        return root;
    }

    /// <summary>Loads without output: loading reports how long it takes, but commands should print only the answer.</summary>
    public static void Quietly(Action load)
    {
        var output = Console.Out;
        Console.SetOut(TextWriter.Null);
        try { load(); }
        finally { Console.SetOut(output); }
    }

    /// <summary>Reads a deck file by the caller's path, or by one within the data.</summary>
    public static Deck ReadDeck(string path)
    {
        if (path.EndsWith(".deck", StringComparison.Ordinal))
            throw new LabUsageException("name the file that the build makes of this deck, such as \"Deck/Good Boots.zdk\"");
        if (File.Exists(path)) path = Path.GetFullPath(path);
        return File.Exists(DataFolder.Current.PathOf(path)) ? new Deck(path) : throw new LabUsageException($"there is no file {path}");
    }

    public void Dispose() => visit.Dispose();
}
