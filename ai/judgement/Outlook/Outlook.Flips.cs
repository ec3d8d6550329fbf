using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

// What a monster would do that is turned up.
internal sealed partial class Outlook
{
    public bool IsFlipMonster(ClientCard card) => card.HasType(CardType.Flip) || IsFlipMonster(card.Id);

    public bool IsFlipMonster(int cardId) =>
        NamedCard.Get(cardId) is { } card && (card.HasType(CardType.Flip) || (card.HasType(CardType.Monster) && Texts.Of(card).IsFlipTrigger));

    /// <summary>What a flip monster does: as its character knows, or else as its text tells. Null if that is unknown or negated.</summary>
    public EffectModel? FlipEffectOf(ClientCard card) =>
        IsFlipMonster(card) && !AreMonstersNegated ? Rules.EffectFor(card.Id) ?? Texts.Of(card.Data).WhenFlipped : null;

    /// <summary>True if the effect of the flip monster would find nobody to take or to revive, or no room for whom it brings.</summary>
    public bool FlipsInVain(ClientCard card, EffectModel? effect) => AreMonstersNegated || effect switch
    {
        { IsSummon: true } => Bot.GetMonstersInMainZone().Count + effect.Count > ClientField.MainZones
            || (effect.From == EffectFrom.Grave
                && !Bot.GetGraveyardMonsters().Exists(fallen => Texts.IsOf(fallen.Data, Texts.Of(card.Data).SetRevivedByFlip))),
        { IsRemoval: true, Scope: EffectScope.Enemy } => EffectSimulator.EnemyTargets(effect, Enemy) is var targets
            && !(targets.Count > 0 && IsAttackAhead && Enemy.GetMonsterCount() == 1) && !targets.Exists(target => StaysAway(target, effect)),
        _ => false,
    };

    /// <summary>True if the monster, turned up now, wins the duel by its effect or by the attacks that follow, and they would not win without it.</summary>
    public bool WinsByFlip(ClientCard card)
    {
        var board = Board();
        if (board.Bot.IndexOf(card) is not (>= 0 and var index) || IsWon(board)) return false;
        board.Bot.Monsters[index] = board.Bot.Monsters[index] with { FaceUp = true, AttackPos = true };
        if (FlipEffectOf(card) is { } effect && !FlipsInVain(card, effect))
            board = EffectSimulator.Apply(board, effect, Bot, Enemy, new EffectContext(card));
        return IsWon(board);

        bool IsWon(BoardView view) => view.Enemy.Lp <= (CanStillAttack ? BoardEvaluator.SwingDamage(view) : 0);
    }

    /// <summary>The opponent's monsters, without the one that this card takes for good if it has yet to be turned up.</summary>
    public List<ClientCard> RivalsAfterFlip(ClientCard? card)
    {
        var rivals = Enemy.GetMonsters();
        if (card?.InMonsterZone() == true && card.IsFacedown()
            && FlipEffectOf(card) is { IsSingleRemoval: true, HitsMonsters: true, Scope: EffectScope.Enemy } effect
            && rivals.Where(effect.Accepts).MaxBy(rival => rival.Attack) is { } taken && StaysAway(taken, effect))
            rivals.Remove(taken);
        return rivals;
    }

    /// <summary>The highest attack that the monster would meet in the opponent's turn. If it takes one of his, the others attack the rest first.</summary>
    public int ThreatAfterFlip(ClientCard card)
    {
        if (KeepsPeace(Bot)) return 0;
        var rivals = RivalsAfterFlip(card);
        return BoardEvaluator.BestAttack(rivals.Count < Enemy.GetMonsterCount() ? Battle().LeftOf(rivals) : rivals);
    }

    /// <summary>False for a monster that only returns to the hand, and can be summoned again at once.</summary>
    private static bool StaysAway(ClientCard target, EffectModel effect) =>
        effect.Kind != EffectKind.Bounce || !target.InMonsterZone() || target.IsExtraCard() || TributesToSet(target) > 0;
}
