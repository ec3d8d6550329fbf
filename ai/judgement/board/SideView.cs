using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>One player's side of a <see cref="BoardView"/>.</summary>
public sealed class SideView
{
    public int Lp, Hand, Backrow, FloodgateSpells;

    public List<MonsterView> Monsters { get; init; } = [];

    public static SideView Of(ClientField field, int unknownPower) => new()
    {
        Lp = field.LifePoints,
        Hand = field.GetHandCount(),
        Backrow = field.GetSpellCount(),
        FloodgateSpells = field.SpellZone.Count(card => card is { Id: not 0 } && card.IsFaceup() && card.IsFloodgate() && !card.IsDisabled()),
        Monsters = field.GetMonsters().ConvertAll(card => MonsterView.Of(card, unknownPower)),
    };

    public SideView Clone() => new() { Lp = Lp, Hand = Hand, Backrow = Backrow, FloodgateSpells = FloodgateSpells, Monsters = [.. Monsters] };

    /// <summary>The index of this card's monster, or -1 if it is not in the view.</summary>
    public int IndexOf(ClientCard? card) => card == null ? -1 : Monsters.FindIndex(view => view.Card == card);

    public bool Remove(ClientCard? card) => card != null && Monsters.RemoveAll(view => view.Card == card) > 0;

    public void RemoveCheapest(int count)
    {
        for (; count > 0 && Monsters.Count > 0; count--) Monsters.RemoveAt(BoardEvaluator.LeastValuable(Monsters));
    }
}
