using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Rules;
using Microsoft.Data.Sqlite;

namespace Auton.Game.AI;

/// <summary>Cards by code, from one or several databases. Immutable, so any thread may read.</summary>
public sealed class NamedCards
{
    private const int NumberColumns = 10;
    private const string Columns =
        "SELECT datas.id, ot, alias, setcode, type, level, race, attribute, atk, def, texts.name, texts.desc, category " +
        "FROM datas INNER JOIN texts ON datas.id = texts.id";

    private readonly Dictionary<int, NamedCard> cards;

    /// <summary>The state of the files when they were read, to notice changes.</summary>
    private readonly string[] stamps;

    public NamedCards(IEnumerable<NamedCard> cards) : this(cards.ToDictionary(card => card.Id), []) { }

    private NamedCards(Dictionary<int, NamedCard> cards, string[] stamps) => (this.cards, this.stamps) = (cards, stamps);

    public static NamedCards Empty { get; } = new([]);

    public NamedCard? Find(int code) => cards.GetValueOrDefault(code);

    public List<NamedCard> All() => [.. cards.Values];

    /// <summary>
    /// Reads databases in order; a later one replaces cards of the earlier. Missing files are skipped. Throws if the first, the main database, is
    /// damaged; any other damaged one is skipped, since an expansion must not stop the AI.
    /// </summary>
    public static NamedCards Load(IReadOnlyList<string> paths)
    {
        string[] files = [.. paths.Where(File.Exists)];
        var stamps = StampsOf(files);
        var cards = new Dictionary<int, NamedCard>();
        var budget = new CardBudget();
        foreach (var path in files)
        {
            try
            {
                foreach (var card in Read(path, budget)) cards[card.Id] = card;
            }
            catch (SqliteException failure) when (path != paths[0])
            {
                Log.Warn($"{path} cannot be read: {failure.Message}");
            }
        }
        return new NamedCards(cards, stamps);
    }

    /// <summary>True if these files have not changed since the cards were read.</summary>
    public bool IsFresh(IEnumerable<string> paths) => stamps.Length > 0 && StampsOf(paths.Where(File.Exists)).SequenceEqual(stamps);

    public static List<NamedCard> Read(string path, CardBudget? budget = null)
    {
        var cards = new List<NamedCard>();
        budget ??= new CardBudget();
        using var connection = DatabaseFile.Open(path, budget);
        using var command = connection.CreateCommand();
        command.CommandText = Columns;
        using var row = command.ExecuteReader();
        while (row.Read())
        {
            var card = Enumerable.Range(0, NumberColumns).Any(row.IsDBNull) ? null : ReadCard(row);
            budget.Take(card?.Name, card?.Description);
            if (card is not null) cards.Add(card);
            else Log.Warn($"{path}: card {row.GetValue(0)} was left out: a number is NULL.");
        }
        return cards;
    }

    private static NamedCard ReadCard(SqliteDataReader row)
    {
        var type = (CardType)Int(4);
        var levels = (uint)Int(5);
        var isLink = (type & CardType.Link) != 0;
        var data = new CardData
        {
            Code = Int(0),
            Alias = Int(2),
            Setcode = row.GetInt64(3),
            Type = type,
            Level = (int)(levels & 0xFF),
            RScale = (int)(levels >> 16 & 0xFF),
            LScale = (int)(levels >> 24),
            Race = (CardRace)Int(6),
            Attribute = (CardAttribute)Int(7),
            Attack = Int(8),
            // Link monsters keep their arrows where others have their defence.
            Defense = isLink ? 0 : Int(9),
            LinkMarker = isLink ? (CardLinkMarker)Int(9) : 0,
        };
        return new NamedCard(data, Int(1), DatabaseFile.TextAt(row, 10), DatabaseFile.TextAt(row, 11)) { Category = row.IsDBNull(12) ? 0 : row.GetInt64(12) };

        int Int(int column) => unchecked((int)row.GetInt64(column));
    }

    private static string[] StampsOf(IEnumerable<string> files) =>
        [.. files.Select(path => new FileInfo(path)).Select(file => $"{file.FullName} {file.Length} {FileTime.Of(file).Ticks}")];
}
