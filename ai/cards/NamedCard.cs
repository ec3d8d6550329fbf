using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using static Corvane3.Duel.ArcanSharp.CardDeeds;

namespace Auton.Game.AI;

/// <summary>A card's data, name and text from the database.</summary>
public sealed class NamedCard(CardData data, int ot, string name, string description) : Card(data, ot)
{
    private const long SmallGains = Discards | Draws | SpecialSummons | BringsTokens | Damages | GainsLife | Gambles;

    public string Name { get; } = name;
    public string Description { get; } = description;

    /// <summary>What the card's effects do, as <see cref="Corvane3.Duel.ArcanSharp.CardDeeds"/>.</summary>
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

    /// <summary>True if an effect of the card summons.</summary>
    public bool BringsMonsters => (Category & (SpecialSummons | BringsTokens | Fuses)) != 0 || (HasType(CardType.Ritual) && HasType(CardType.Spell));

    public bool DoesDamage => (Category & Damages) != 0;

    /// <summary>The card with this code, or null.</summary>
    public static NamedCard? Get(int id) => NamedCardsManager.GetCard(id);

    /// <summary>True if the card belongs to this set or subset.</summary>
    public bool HasSetcode(int setcode) => Data.BelongsTo(setcode);
}
