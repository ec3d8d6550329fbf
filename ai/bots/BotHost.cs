using System.Runtime.CompilerServices;
using Auton.Game.AI;
using Corvane3;
using Corvane3.Data;

namespace Kestrel.Bot;

/// <summary>State that the scoring bots of one data folder share: the settings that a host writes before it starts one, and the mirrors of the seats.</summary>
internal sealed class BotHost
{
    private static readonly ConditionalWeakTable<DataFolder, BotHost> Hosts = [];
    private static readonly CardText NoText = new("");

    private readonly Lazy<NamedCards> english;
    private readonly ConditionalWeakTable<NamedCard, CardText> texts = [];
    private readonly ConditionalWeakTable<NamedCard, MaterialText> materials = [];

    private BotHost(DataFolder folder) => english = new(() => LoadEnglish(folder));

    public static BotHost Current => Hosts.GetOrAdd(DataFolder.Current, folder => new BotHost(folder));

    public int? SeedOverride { get; set; }
    public ILookaheadOracle? Oracle { get; set; }
    public IReadOnlyDictionary<string, float>? KnobOverrides { get; set; }
    public bool Verbose { get; set; }
    public bool Muted { get; set; }
    public string? JournalPath { get; set; }
    public int JournalDuel { get; set; }

    public SeatMirrors Mirrors { get; } = new();

    /// <summary>
    /// What a card does, in English whatever language the seats use; in its own text if the English database lacks the card. The materials, which are the
    /// first line of a card of the extra deck, are left out: they speak of monsters that no effect touches.
    /// </summary>
    public CardText TextOf(NamedCard? card) => card == null ? NoText : texts.GetValue(card, Read);

    private CardText Read(NamedCard card)
    {
        var text = EnglishOf(card).Description;
        return new(card.IsExtraCard() ? text[(text.IndexOf('\n') + 1)..] : text);
    }

    private NamedCard EnglishOf(NamedCard card) => english.Value.Find(card.Id) ?? card;

    /// <summary>False if the text of a monster of the extra deck rules this card out as its material.</summary>
    public bool MayBecome(NamedCard? material, NamedCard? monster) =>
        material == null || monster == null || materials.GetValue(monster, card => new(EnglishOf(card))).Allows(EnglishOf(material));

    private static NamedCards LoadEnglish(DataFolder folder)
    {
        var path = CardStore.DatabasePath(folder, Language.English, "cards.cdb");
        return File.Exists(path) ? NamedCards.Load([path]) : NamedCards.Empty;
    }
}
