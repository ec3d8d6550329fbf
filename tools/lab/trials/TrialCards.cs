/*
 * Sorts the cards that can be dealt into kinds and families, and builds duels around a tested
 * card. Lay puts down the tested card first, then the board's places, for which Pick turns each
 * wanted word into a code, then adds the lock and starts the duel. One engine and one collection
 * of problems serve all duels, so the problems are kept in a concurrent dictionary. ProblemsOf
 * finds only what the duels have met by the time it is enumerated.
 */
using System.Collections.Concurrent;
using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>The cards that are tried, and the tables on which they lie among others.</summary>
internal sealed class TrialCards
{
    private readonly WrittenCards cards;
    private readonly ManagedEngine engine;
    /// <summary>
    /// Leads from each dealt code to all dealt codes of the same card file, itself included.
    /// </summary>
    private readonly Dictionary<int, int[]> families = [];
    private readonly Dictionary<string, int[]> kinds;
    /// <summary>
    /// Only the keys matter: the same problem met in many duels is kept once.
    /// </summary>
    private readonly ConcurrentDictionary<string, bool> problems = [];

    public TrialCards(WrittenCards cards, IScriptSource? scripts = null)
    {
        this.cards = cards;
        engine = new ManagedEngine(cards, scripts ?? cards);
        // Pick draws by index, so the fixed order makes a seed choose the same cards again as long
        // as the contents are the same.
        All = [.. cards.Scripted.Where(IsDealt).Order()];
        // Monsters of the extra deck and Field Spells are drawn only through "any" or "kin", or
        // when a board names them.
        kinds = new Dictionary<string, int[]>
        {
            ["any"] = All,
            ["monster"] = [.. All.Where(code => this[code].Is(CardType.Monster) && !this[code].IsExtraCard)],
            ["spell"] = [.. All.Where(code => this[code].Is(CardType.Spell) && !this[code].Is(CardType.Field))],
            ["trap"] = [.. All.Where(code => this[code].Is(CardType.Trap))],
        };
        foreach (var file in cards.CardFiles)
        {
            int[] family = [.. cards.CodesIn(file).Where(IsDealt)];
            foreach (var code in family) families[code] = family;
        }
    }

    public int[] All { get; }

    /// <summary>
    /// An unknown code gives default data instead of an exception.
    /// </summary>
    public CardData this[int code] => cards.TryGet(code, out var card) ? card : default;

    public string NameOf(int code) => cards.NameOf(code);

    public string TextOf(int code) => cards.TextOf(code);

    public int CodeOf(string name) => cards.CodeOf(name);

    /// <summary>What has gone wrong in a card's script, in all duels so far.</summary>
    public IEnumerable<string> ProblemsOf(int code) =>
        problems.Keys.Where(problem => problem.StartsWith($"script/c{code}.lua:", StringComparison.Ordinal));

    public RandomPlayer Player(uint seed) => new(seed, cards, All);

    /// <summary>
    /// Lays the tested card into these places and the board around it, and begins the first player's turn. The seed chooses the cards that the board does
    /// not name.
    /// </summary>
    public ManagedDuel Lay(Board board, uint seed, int tested, params ReadOnlySpan<CardLocation> places)
    {
        var random = new MtRandom(seed);
        var duel = (ManagedDuel)engine.CreateDuel(seed);
        duel.AttacksInFirstTurn = true;
        duel.Problem = problem => problems.TryAdd(problem, true);
        for (var side = 0; side < 2; side++) duel.SetPlayer(side, lifePoints: 8000, startHand: 0, drawCount: 1);
        foreach (var place in places) Lay(duel, tested, place);
        var table = new TableText(duel, NameOf, Pick);
        // A lock is no place on the table; it becomes an effect below, before the duel starts.
        foreach (var (place, text) in board.Places)
            if (place != "lock") table.Lay($"{place}: {text}");
        if (board.Lock is { } name) duel.Effects.Add(Locks.Named(name));
        duel.Start(DuelOptions.WithRule(DuelOptions.NoDeckShuffle, 5));
        return duel;

        int Pick(string wanted)
        {
            // "trap" draws from all traps and "kin" from the tested card's own file, while any
            // other word must be a card's name. Only a draw advances the random numbers.
            if (wanted != "kin" && !kinds.ContainsKey(wanted)) return CodeOf(wanted);
            var from = wanted == "kin" ? families[tested] : kinds[wanted];
            return from[random.Next(from.Length)];
        }
    }

    /// <summary>On the field the card lies open, in its spell zone it is set. An Xyz Monster has two materials.</summary>
    private void Lay(ManagedDuel duel, int code, CardLocation place)
    {
        var card = this[code];
        // The position has to be chosen while place still says Onfield, because the next line
        // replaces that with the real zone.
        var position = place is CardLocation.Onfield or CardLocation.Grave ? CardPosition.FaceUpAttack : CardPosition.FaceDownDefence;
        if (place == CardLocation.Onfield) place = card.Is(CardType.Monster) ? CardLocation.MonsterZone : CardLocation.SpellZone;
        // A Field Spell starts at the field zone and other cards at zone 0, and both move up past
        // occupied zones. If the field zone is taken, a Field Spell ends beyond it and is not
        // laid.
        var zone = place == CardLocation.SpellZone && card.Is(CardType.Field) ? Side.FieldZone : 0;
        while (place is CardLocation.MonsterZone or CardLocation.SpellZone && duel.Table.At(0, place, zone) is not null) zone++;
        if (zone > Side.FieldZone) return;
        duel.AddCard(code, 0, 0, place, zone, position);
        if (!card.Is(CardType.Xyz) || duel.Table.At(0, place, zone) is not { } holder) return;
        for (var i = 0; i < 2; i++)
        {
            // A material enters through the Graveyard, is found as the newest card of the duel,
            // and is then lifted from there and put under its holder.
            duel.AddCard(CodeOf("Moorwatch Volunteer"), 0, 0, CardLocation.Grave, 0, CardPosition.FaceUpAttack);
            var material = duel.AllCards[^1];
            duel.Table.Lift(material);
            duel.Table.PutUnder(material, holder);
        }
    }

    private bool IsDealt(int code) => cards.TryGet(code, out var card) && !card.Is(CardType.Token);
}
