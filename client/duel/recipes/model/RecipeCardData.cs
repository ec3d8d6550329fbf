namespace Kestrel.Duel.Recipe;

/// <summary>A card's printed facts, packed as the card database has them.</summary>
public sealed record RecipeCardData
{
    public int Id { get; init; }

    public int Alias { get; init; }

    public long Setcode { get; init; }

    public int Type { get; init; }

    public int Attack { get; init; }

    /// <summary>The defense, or the markers of a Link monster.</summary>
    public int Defense { get; init; }

    /// <summary>Level, rank or rating in the lowest byte; the right and the left scale in the upper two.</summary>
    public int RawLevel { get; init; }

    public int Race { get; init; }

    public int Attribute { get; init; }

    public string Name { get; init; } = "";

    public int Level => RawLevel & 0xFF;

    /// <summary>0 for a card that has a rank or a rating in place of a level.</summary>
    public int PlainLevel => IsXyz || IsLink ? 0 : Level;

    public int Link => IsLink ? Level : 0;

    public bool IsMonster => Is(CardType.Monster);

    public bool IsTuner => Is(CardType.Tuner);

    public bool IsXyz => Is(CardType.Xyz);

    public bool IsLink => Is(CardType.Link);

    public bool Is(CardType type) => (Type & (int)type) != 0;

    public bool IsAmong(int[] codes) => codes.Contains(Id) || (Alias != 0 && codes.Contains(Alias));

    public override string ToString() => $"{Name} ({Id})";
}
