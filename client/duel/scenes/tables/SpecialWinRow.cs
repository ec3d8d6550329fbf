using Corvane3.Engine.Views;

namespace Corvane3.Duel;

/// <summary>The scene and the cards of a win by a card's effect.</summary>
public sealed class SpecialWinRow : IRecord
{
    public int Reason { get; set; }

    public List<int> Codes { get; set; } = [];

    public string Scene { get; set; } = "SpecialWinCommonCard";
}
