using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Auton.Game.AI.Enums;

namespace Kestrel.Bot;

/// <summary>
/// What one seat has learned in its duel about the opponent's cards. No table knows what protects each of them: what is printed on them is known, and what
/// one of them survives is remembered.
/// </summary>
internal sealed class DuelMemory(Duel duel)
{
    /// <summary>Codes of cards that have survived their destruction.</summary>
    private readonly HashSet<int> survivors = [];

    /// <summary>Effects, by card and text id, that have destroyed nothing although nobody answered.</summary>
    private readonly HashSet<(int Card, int Effect)> vainEffects = [];

    /// <summary>What was chosen to be destroyed in the open chain.</summary>
    private readonly List<ClientCard> aims = [];

    /// <summary>Codes of monsters that an attack should have destroyed, and did not, each with the number of its equip cards.</summary>
    private readonly HashSet<(int Card, int Equips)> walls = [];

    /// <summary>
    /// Codes of monsters that stood while something protected their player, too: a weaker one in attack position cost him nothing. It seldom outlasts the turn.
    /// </summary>
    private readonly HashSet<(int Card, int Turn)> spared = [];

    /// <summary>Monsters whose attacks an effect lets pierce, each with the turn.</summary>
    private readonly HashSet<(ClientCard Card, int Turn)> piercing = [];

    /// <summary>The last target that stood through an attack, and the life points of its player then.</summary>
    private (ClientCard Card, bool IsWeakerUpright, int LifePoints)? unbeaten;

    /// <summary>True for an opponent's spell or trap that has been played in the open chain, and is gone after it whatever happens.</summary>
    public bool IsSpent(ClientCard card) =>
        card.Controller == 1 && card.Location == CardLocation.SpellZone && duel.CurrentChain.Contains(card) && card.Data is { } data
        && !data.HasType(CardType.Continuous | CardType.Equip | CardType.Field | CardType.Pendulum) && !CardTexts.Current.Of(data).EndsUpOnField;

    public bool IsDestructionProof(ClientCard card) => card.Controller == 1 && card.IsFaceup()
        && (IsShielded(card) || (!card.IsDisabled() && (DestructionProof.Codes.Contains(card.Id) || survivors.Contains(card.Id))));

    /// <summary>True if the effect has once destroyed nothing although nobody answered.</summary>
    public bool WasVain(ClientCard card, int effect) => vainEffects.Contains((card.Id, effect));

    /// <summary>True if an attack on the monster is known to come to nothing.</summary>
    public bool IsWallFor(ClientCard attacker, ClientCard card) =>
        card.IsAtWork() && (spared.Contains((card.Id, duel.Turn))
            || (walls.Contains((card.Id, card.EquipCards.Count))
                && (card.IsDefense() ? !Pierces(attacker) : attacker.Attack == card.Attack)));

    /// <summary>True if the monster's attacks hurt the other player through a defender this turn.</summary>
    public bool Pierces(ClientCard monster) => CardTexts.Current.Pierces(monster) || piercing.Contains((monster, duel.Turn));

    public void OnStart()
    {
        piercing.Clear();
        survivors.Clear();
        vainEffects.Clear();
        walls.Clear();
        spared.Clear();
    }

    public void OnAimed(IEnumerable<ClientCard> targets) => aims.AddRange(targets);

    /// <summary>Remembers who pierces now, and what is still there although it was to be destroyed, and nobody had answered.</summary>
    public void OnChainEnd()
    {
        foreach (var (index, solved) in duel.CurrentChainInfo.Index())
        {
            if (!duel.NegatedChainIndexList.Contains(index + 1) && CardTexts.Current.Of(solved.RelatedCard.Data).SetMadeToPierce is { Length: > 0 } set)
                piercing.UnionWith(duel.Fields[solved.ActivatePlayer].GetMonsters()
                    .Where(card => card.IsFaceup() && CardTexts.Current.IsOf(card.Data, set)).Select(card => (card, duel.Turn)));
        }
        var standing = aims.FindAll(card => card.Controller == 1 && card.IsOnField() && card.IsFaceup());
        if (standing.Count > 0 && duel.CurrentChainInfo is [{ ActivatePlayer: 0 } link] && duel.NegatedChainIndexList.Count == 0)
        {
            survivors.UnionWith(standing.Where(card => !IsShielded(card)).Select(card => card.Id));
            if (standing.Count == aims.Count) vainEffects.Add((link.ActivateId, link.ActivateDescription));
        }
        aims.Clear();
    }

    /// <summary>An attack should have destroyed a monster, and does not. One that never destroys anybody tells nothing about its target.</summary>
    /// <param name="lead">By how much the attacker is stronger.</param>
    public void OnUnbeaten(ClientCard attacker, ClientCard target, int lead)
    {
        if (!CardTexts.Current.FightsInVain(attacker)) unbeaten = (target, target.IsAttack() && lead > 0, duel.Fields[1].LifePoints);
    }

    /// <summary>An attack that has cost life points was not for nothing.</summary>
    public void OnBattleOver()
    {
        if (unbeaten is var (card, isWeakerUpright, life) && life == duel.Fields[1].LifePoints && card.Location == CardLocation.MonsterZone)
        {
            if (isWeakerUpright || spared.Any(one => one.Turn == duel.Turn)) spared.Add((card.Id, duel.Turn));
            else walls.Add((card.Id, card.EquipCards.Count));
        }
        unbeaten = null;
    }

    private bool IsShielded(ClientCard card) => CardTexts.Current.IsShielded(card, duel.Fields[1]);
}
