using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Auton.Game.AI.Enums;

namespace Auton.Game;

// No table knows what protects each of the opponent's cards. What is printed on them is known, and what one of them survives is remembered.
public sealed partial class GameAI
{
    /// <summary>Codes of cards that have survived their destruction in this duel.</summary>
    private readonly HashSet<int> _destructionProof = [];

    /// <summary>Effects, by card and text id, that have destroyed nothing in this duel although nobody answered.</summary>
    private readonly HashSet<(int Card, int Effect)> _vainEffects = [];

    /// <summary>What was chosen to be destroyed in the open chain.</summary>
    private readonly List<ClientCard> _aims = [];

    /// <summary>True for an opponent's spell or trap that has been played in the open chain, and is gone after it whatever happens.</summary>
    public bool IsSpent(ClientCard card) =>
        card.Controller == 1 && card.Location == CardLocation.SpellZone && Duel.CurrentChain.Contains(card) && card.Data is { } data
        && !data.HasType(CardType.Continuous | CardType.Equip | CardType.Field | CardType.Pendulum) && !CardTexts.Current.Of(data).StaysWhenPlayed;

    private bool IsDestructionProof(ClientCard card) =>
        card.Controller == 1 && card.IsFaceup() && !card.IsDisabled() && (DestructionProof.Codes.Contains(card.Id) || _destructionProof.Contains(card.Id));

    /// <summary>True if the effect only destroys, as far as is known, and the opponent has nothing but what they cannot destroy.</summary>
    private bool HasNothingToDestroy(ClientCard card, int effect)
    {
        if (card.Data is not { } data || !(data.OnlyDestroys || _vainEffects.Contains((card.Id, effect)))) return false;
        List<ClientCard> targets =
        [
            .. (data.Category & NamedCard.DestroysMonsters) != 0 ? Duel.Fields[1].GetMonsters() : [],
            .. (data.Category & NamedCard.DestroysSpells) != 0 ? Duel.Fields[1].GetSpells() : [],
        ];
        return targets.Count > 0 && targets.TrueForAll(IsDestructionProof);
    }

    /// <summary>True for a trap that only stops the attacker, if that wears something that keeps traps from it.</summary>
    private bool IsShruggedOff(ClientCard card) =>
        card.IsTrap() && CardTexts.Current.Of(card.Data).StopsAttacker && Duel.Fields[1].BattlingMonster is { } attacker
        && attacker.EquipCards.Exists(worn => !worn.IsDisabled() && CardTexts.Current.Of(worn.Data).KeepsTrapsFrom(attacker));

    /// <summary>Replaces the opponent's cards that it is vain to remove by others on offer, the strongest first.</summary>
    private IList<ClientCard> AimWell(IList<ClientCard> chosen, IList<ClientCard> offered, int hint)
    {
        if (!chosen.Any(IsVain)) return chosen;
        var others = new Queue<ClientCard>(
            offered.Except(chosen).Where(card => card.Controller == 1 && !IsVain(card)).OrderByDescending(card => card.Attack));
        return [.. chosen.Select(card => IsVain(card) && others.TryDequeue(out var other) ? other : card)];

        bool IsVain(ClientCard card) => IsSpent(card) || (hint == HintMsg.Destroy && IsDestructionProof(card));
    }

    /// <summary>Remembers what is still there although it was to be destroyed, and nobody had answered.</summary>
    private void LearnFromDestruction()
    {
        var survivors = _aims.FindAll(card => card.Controller == 1 && card.IsOnField() && card.IsFaceup());
        if (survivors.Count > 0 && Duel.CurrentChainInfo is [{ ActivatePlayer: 0 } link] && Duel.NegatedChainIndexList.Count == 0)
        {
            _destructionProof.UnionWith(survivors.Select(card => card.Id));
            if (survivors.Count == _aims.Count) _vainEffects.Add((link.ActivateId, link.ActivateDescription));
        }
        _aims.Clear();
    }
}
