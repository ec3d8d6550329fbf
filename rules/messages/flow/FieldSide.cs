using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>One player's side in a <see cref="ReloadField"/>: life points, what stands in the zones, and how high the piles are.</summary>
public sealed record FieldSide(int LifePoints, int Deck, int Hand, int Grave, int Removed, int Extra, int ExtraFaceUp)
{
    public const int MonsterZones = 7;
    public const int SpellZones = 8;

    /// <summary>No position means an empty zone.</summary>
    public (CardPosition Position, int Materials)[] Monsters { get; } = new (CardPosition, int)[MonsterZones];

    public CardPosition[] Spells { get; } = new CardPosition[SpellZones];

    internal static FieldSide Read(scoped ref MessageReader from)
    {
        var lifePoints = from.Int();
        var monsters = new (CardPosition, int)[MonsterZones];
        var spells = new CardPosition[SpellZones];
        foreach (ref var zone in monsters.AsSpan())
            if (from.Flag()) zone = ((CardPosition)from.Byte(), from.Byte());
        foreach (ref var zone in spells.AsSpan())
            if (from.Flag()) zone = (CardPosition)from.Byte();

        var side = new FieldSide(lifePoints, from.Byte(), from.Byte(), from.Byte(), from.Byte(), from.Byte(), from.Byte());
        monsters.CopyTo(side.Monsters, 0);
        spells.CopyTo(side.Spells, 0);
        return side;
    }

    internal void Write(ref MessageWriter to)
    {
        to.Int(LifePoints);
        foreach (var (position, materials) in Monsters)
        {
            to.Flag(position != 0);
            if (position == 0) continue;
            to.Byte((int)position);
            to.Byte(materials);
        }
        foreach (var position in Spells)
        {
            to.Flag(position != 0);
            if (position != 0) to.Byte((int)position);
        }
        foreach (var count in (ReadOnlySpan<int>)[Deck, Hand, Grave, Removed, Extra, ExtraFaceUp]) to.Byte(count);
    }
}
