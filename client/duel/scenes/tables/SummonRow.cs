using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Views;

namespace Corvane3.Duel;

/// <summary>The scene of one kind of summon.</summary>
public sealed class SummonRow : IRecord
{
    public CardType Type { get; set; }

    /// <summary>If any are given, one of them must be resolving.</summary>
    public List<int> Spells { get; set; } = [];

    public string Scene { get; set; } = "";
}
