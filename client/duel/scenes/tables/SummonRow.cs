using Corvane3.Engine.Views;

namespace Corvane3.Duel;

/// <summary>The scene of one kind of summon.</summary>
public sealed class SummonRow : IRecord
{
    public CardType Type { get; set; }

    /// <summary>The spells of which one must be resolving, if any are given.</summary>
    public List<int> Spells { get; set; } = [];

    public string Scene { get; set; } = "";
}
