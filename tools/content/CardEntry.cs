using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tools.Content;

/// <summary>One card as it is written in content/cards.</summary>
internal sealed class CardEntry(SourceLine source)
{
    /// <summary>Far above the edition's ids.</summary>
    private const int FirstOwnId = 1_000_000_000;

    public SourceLine Source => source;

    /// <summary>The numbers of the card; its texts are below.</summary>
    public Card Card { get; } = new();

    public BilingualText Name { get; set; }

    public BilingualText Text { get; set; } = BilingualText.Empty;

    /// <summary>The first line of the text: what the card is made of, or what summons it.</summary>
    public BilingualText Materials { get; set; } = BilingualText.Empty;

    public BilingualText ScaleText { get; set; } = BilingualText.Empty;

    /// <summary>What the card asks or says in a duel.</summary>
    public List<BilingualText> Hints { get; } = [];

    public List<Print> Prints { get; } = [];

    /// <summary>Names or codes of cards that belong with it.</summary>
    public List<string> Related { get; } = [];

    /// <summary>The card's id in the edition's files; 0 for none.</summary>
    public int EditionId { get; set; }

    /// <summary>The number printed on the card in the speed format, and the attack of a Maximum monster with all its parts.</summary>
    public string Number { get; set; } = "";

    public string MaximumAttack { get; set; } = "";

    /// <summary>Makes an id for a card that has none, since voices know cards by nothing else.</summary>
    public void GiveEditionId() => EditionId = EditionId == 0 ? FirstOwnId + Card.Id : EditionId;

    /// <summary>A card's number within a pack, and its rarity there.</summary>
    public sealed record Print(string Number, string Rarity, SourceLine Source)
    {
        public string Pack => Number.Split('-')[0];
    }
}
