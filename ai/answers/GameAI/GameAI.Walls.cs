using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Auton.Game;

// No table knows every monster that battles cannot destroy. One that has stood through an attack is not attacked again for nothing.
public sealed partial class GameAI
{
    /// <summary>Codes of monsters in defense position that a stronger one has not destroyed in this duel, each with the number of its equip cards.</summary>
    private readonly HashSet<(int Card, int Equips)> _walls = [];

    /// <summary>The last target that stood through an attack, and the life points of its player then.</summary>
    private (ClientCard Card, int LifePoints)? _unbeaten;

    /// <summary>True if an attack on the monster is known to come to nothing.</summary>
    public bool IsWallFor(ClientCard attacker, ClientCard card) =>
        card.IsFaceup() && card.IsDefense() && !card.IsDisabled() && _walls.Contains((card.Id, card.EquipCards.Count))
        && !CardTexts.Current.Of(attacker.Data).Pierces;

    /// <summary>Called when an attack of the AI should have destroyed a monster in defense position, and does not.</summary>
    public void OnUnbeaten(ClientCard target) => _unbeaten = (target, Duel.Fields[1].LifePoints);

    /// <summary>An attack that has pierced the defense was not for nothing.</summary>
    private void LearnFromBattle()
    {
        if (_unbeaten is (var card, var life) && life == Duel.Fields[1].LifePoints && card.Location == CardLocation.MonsterZone)
            _walls.Add((card.Id, card.EquipCards.Count));
        _unbeaten = null;
    }
}
