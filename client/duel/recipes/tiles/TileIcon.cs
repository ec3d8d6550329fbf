using Corvane3.Data;

namespace Kestrel.Duel.Recipe;

/// <summary>A level icon has a text, an attribute or a race its bit.</summary>
public sealed record TileIcon(IconKind kind, string text = "", int bits = 0)
{
    /// <summary>What stands for it when the tile has no room.</summary>
    public string Word => kind switch
    {
        IconKind.Level => "Lv" + text,
        IconKind.Attribute => StringHelper.Attribute(bits),
        IconKind.Race => StringHelper.Race(bits),
        _ => StringHelper.SecondType((int)CardType.Tuner),
    };
}
