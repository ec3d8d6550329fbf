using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Auton.Game.AI;

/// <summary>A card's data, name and text from the database.</summary>
public sealed class NamedCard(CardData data, int ot, string name, string description) : Card(data, ot)
{
    public const long DestroysSpells = 1;
    public const long DestroysMonsters = 2;
    public const long ReturnsToHand = 1 << 4;
    public const long Draws = 1 << 8;
    public const long Damages = 1 << 22;

    private const long Discards = 1 << 6;
    private const long SpecialSummons = 1 << 18;
    private const long BringsTokens = 1 << 19;
    private const long GainsLife = 1 << 23;
    private const long Gambles = 1 << 27;
    private const long SmallGains = Discards | Draws | SpecialSummons | BringsTokens | Damages | GainsLife | Gambles;

    public string Name { get; } = name;
    public string Description { get; } = description;

    /// <summary>What the card's effects do, as bits for the search of the deck editor.</summary>
    public long Category { get; init; }

    /// <summary>True if its effects destroy cards and do nothing else.</summary>
    public bool OnlyDestroys => Category != 0 && (Category & ~(DestroysSpells | DestroysMonsters)) == 0;

    /// <summary>True if its effects destroy cards or return them to the hand, and do nothing else.</summary>
    public bool OnlyRemoves => Category != 0 && (Category & ~(DestroysSpells | DestroysMonsters | ReturnsToHand)) == 0;

    /// <summary>True for a spell or trap that soon is gone, and only draws, gambles, brings tokens or changes life points.</summary>
    public bool BringsLittle => !HasType(CardType.Monster | CardType.Continuous | CardType.Field | CardType.Equip)
        && Category != 0 && (Category & ~SmallGains) == 0 && (Category & (SpecialSummons | BringsTokens)) != SpecialSummons;

    /// <summary>True for a card whose effects, if it has any, only gain life points.</summary>
    public bool GainsLifeAtMost => (Category & ~GainsLife) == 0;

    public bool DoesDamage => (Category & Damages) != 0;

    /// <summary>The card with this code, or null.</summary>
    public static NamedCard? Get(int id) => NamedCardsManager.GetCard(id);

    /// <summary>True if the card belongs to this set or subset.</summary>
    public bool HasSetcode(int setcode) => Data.BelongsTo(setcode);
}
