using Auton;
using Auton.Game.AI;

namespace Corvane3.Tools.Lab;

/// <summary>Who plays: an executor by its name, with its own deck or, behind a colon, with another list.</summary>
internal sealed record Contestant(string Executor, string? DeckFile)
{
    private const string AnyDeckExecutor = "Lucky";

    /// <summary>A deck's name alone is played by Lucky.</summary>
    public static Contestant Parse(string text)
    {
        var (executor, file) = text.Split(':', 2) is [var name, var list] ? (name, list) : (text, null);
        if (DecksManager.Has(executor))
        {
            if (file is null) return new Contestant(executor, null);
            return new Contestant(executor, FindDeck(file) ?? throw new LabUsageException($"there is no deck {file} in Data/Auton/Decks or Deck"));
        }
        if (file is null && FindDeck(text) is { } deck) return new Contestant(AnyDeckExecutor, deck);
        throw Unknown(executor);
    }

    public static LabUsageException Unknown(string executor) => new($"no AI plays \"{executor}\"; there are {string.Join(", ", DecksManager.Names.Order())}");

    /// <summary>The codes in its main and extra deck.</summary>
    public HashSet<int> Codes() => Auton.Game.Deck.Load(DeckFile ?? DecksManager.FileOf(Executor)) is { } deck
        ? [.. deck.Cards.Concat(deck.ExtraCards).Select(card => card.Id)]
        : [];

    public AutonInfo Sit(int seed) => new() { Name = Executor, Deck = Executor, DeckFile = DeckFile, Seed = seed };

    public override string ToString() => DeckFile is null ? Executor : $"{Executor} with {DeckFile}";

    /// <summary>The name by which a seat loads the deck. The player's decks are found in any group.</summary>
    private static string? FindDeck(string name)
    {
        if (Auton.Game.Deck.Load(name) is not null) return name;
        var library = DataFolder.Current.PathOf("Deck");
        if (!Directory.Exists(library)) return null;
        var path = Directory.EnumerateFiles(library, "*.zdk", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .FirstOrDefault(file => Path.GetFileNameWithoutExtension(file) == name);
        return path is null ? null : Path.ChangeExtension(Path.GetRelativePath(library, path), null);
    }
}
