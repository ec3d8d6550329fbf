using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <summary>What a player would regret to leave out this turn, judged by the open command prompt.</summary>
/// <param name="side">Whose turn it is.</param>
/// <param name="isBattle">The prompt is that of the battle phase.</param>
/// <param name="named">The cards on the field whose effects the player has been reminded of in this duel.</param>
public sealed class TurnAdvice(DuelState state, int side, bool isBattle, bool canBattle, bool canEnterMain2, ISet<int> named)
{
    private const int ShownNames = 2, SpellZones = 5;

    /// <summary>The monsters with an attack that would not fail.</summary>
    private IEnumerable<GameCard> Attackers => state.Cards.Where(card =>
        (isBattle ? card.buttons.Any(button => button.type == ButtonType.Battle) : canBattle && IsMine(card, CardLocation.MonsterZone) && IsUpright(card))
        && IsWorthAttacking(card));

    private IEnumerable<GameCard> Summons => Offering(ButtonType.Summon, ButtonType.SpSummon, ButtonType.PenSummon);

    /// <summary>The traps that could still be set. In the battle phase they can wait for Main Phase 2, if there is room for them.</summary>
    private IEnumerable<GameCard> Traps => state.Cards.Where(card => IsMine(card, CardLocation.Hand) && card.data.HasType(CardType.Trap)
        && (isBattle ? canEnterMain2 && HasFreeSpellZone : card.buttons.Any(button => button.type == ButtonType.SetSpell)));

    private bool HasFreeSpellZone =>
        state.Cards.Count(card => IsMine(card, CardLocation.SpellZone) && card.p.sequence < SpellZones) < SpellZones;

    private IEnumerable<GameCard> HandEffects => Offering(ButtonType.Activate, ButtonType.SetPendulum).Where(card => IsMine(card, CardLocation.Hand));

    /// <summary>The phase that most players would go on to; null as long as they would attack, or play what is left before the turn ends.</summary>
    public DuelPhase? NextPhase =>
        isBattle ? Attackers.Any() ? null : Traps.Any() ? DuelPhase.Main2 : DuelPhase.End
        : canBattle && (Attackers.Any() || Summons.Any()) ? DuelPhase.BattleStart
        : Summons.Any() || HandEffects.Any() ? null : DuelPhase.End;

    /// <summary>The phase for a player who is asked whether to end the turn: one with an attack to make or a trap to set, else the end.</summary>
    public DuelPhase PhaseToGoOn => isBattle ? NextPhase ?? DuelPhase.End : canBattle && Attackers.Any() ? DuelPhase.BattleStart : DuelPhase.End;

    /// <summary>Describes what could still be done, such as "attack with A"; empty if the turn can end without a question.</summary>
    public string LeftToDo()
    {
        (string Text, IEnumerable<GameCard> Cards)[] deeds =
        [
            ("attack with [?]", Attackers),
            ("summon [?]", Offering(ButtonType.Summon, ButtonType.SpSummon)),
            ("Pendulum Summon with [?]", Offering(ButtonType.PenSummon)),
            ("activate [?]", isBattle ? [] : Activations()),
            ("set [?]", Traps),
        ];
        var left = from deed in deeds
                   let names = deed.Cards.Select(card => Loc.Text("“[?]”", card.data.Name)).Distinct().Take(ShownNames).ToList()
                   where names.Count > 0
                   select Loc.Text(deed.Text, names.Aggregate((one, other) => Loc.Text("{0} or {1}", one, other)));
        return left.DefaultIfEmpty("").Aggregate((one, other) => Loc.Text("{0}, or {1}", one, other));
    }

    /// <summary>Effects on the field could often be used in every turn and seldom should be, so the player is reminded of each only once.</summary>
    private List<GameCard> Activations() =>
    [
        .. HandEffects,
        .. Offering(ButtonType.Activate).Where(card => card.p is { IsOnField: true, IsFaceDown: false } && named.Add(card.data.Id)),
    ];

    private bool IsMine(GameCard card, CardLocation place) => card.p.controller == side && card.p.location == place;

    private static bool IsUpright(GameCard card) => card.p.InPosition(CardPosition.FaceUpAttack);

    private IEnumerable<GameCard> Offering(params ButtonType[] types) => state.Cards.Where(card => card.buttons.Any(button => types.Contains(button.type)));

    private bool IsWorthAttacking(GameCard attacker)
    {
        var targets = state.Cards.GCS_GetLocationCards(1 - side, CardLocation.MonsterZone);
        return attacker.data.Attack > 0 && (targets.Count == 0 || targets.Exists(CanBeBeaten));

        bool CanBeBeaten(GameCard target) => target.p.IsFaceDown || attacker.data.Attack > (IsUpright(target) ? target.data.Attack : target.data.Defense);
    }
}
