using System.Reflection;

namespace Auton.Game.AI;

/// <summary>All executors, by the name of their deck. They are found by their <see cref="DeckAttribute"/>.</summary>
public static class DecksManager
{
    private static readonly Dictionary<string, DeckInstance> _decks = FindDecks();
    private static readonly DeckInstance[] _list = [.. _decks.Values.Where(deck => deck.Level == DeckAttribute.Normal)];

    /// <summary>The names of all decks that are opponents.</summary>
    public static IReadOnlyCollection<string> Names { get; } = [.. _decks.Where(deck => deck.Value.Level != DeckAttribute.Tool).Select(deck => deck.Key)];

    public static bool Has(string name) => _decks.ContainsKey(name);

    /// <summary>The deck file that a registered deck plays by default.</summary>
    public static string FileOf(string name) => _decks[name].Deck;

    public static void Init() => Logger.WriteLine($"Decks initialized, {_decks.Count} found.");

    /// <summary>
    /// Creates the executor for the deck that the seat asks for, or a random one if that deck is missing or unknown. A seat that has an executor already keeps
    /// its deck.
    /// </summary>
    public static Executor Instantiate(GameAI ai, Duel duel)
    {
        var deck = _decks.Values.FirstOrDefault(deck => deck.Type == ai.Executor?.GetType()) ?? Choose(ai.Game.Deck);
        var executor = deck.Create(ai, duel);
        executor.Deck = deck.Deck;
        return executor;
    }

    private static DeckInstance Choose(string? name)
    {
        if (name != null && _decks.TryGetValue(name, out var known)) return known;
        if (name != null) Logger.WriteErrorLine($"There is no executor \"{name}\", so another one plays.");
        return _list[Program.Rand.Next(_list.Length)];
    }

    private static Dictionary<string, DeckInstance> FindDecks()
    {
        var decks = new Dictionary<string, DeckInstance>(StringComparer.Ordinal);
        foreach (var type in typeof(Executor).Assembly.GetTypes().OrderBy(type => type.Name, StringComparer.Ordinal))
        {
            if (type.GetCustomAttribute<DeckAttribute>() is { } deck)
                decks.Add(deck.Name, new DeckInstance(deck.File, type, deck.Level));
        }
        return decks;
    }

    private sealed record DeckInstance(string Deck, Type Type, string Level)
    {
        public Executor Create(GameAI ai, Duel duel) =>
            (Executor)Activator.CreateInstance(Type, ai, duel)!;
    }
}
