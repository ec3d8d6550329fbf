using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>Applies one effect model to a copy of a board.</summary>
internal sealed partial class EffectRun(BoardView before, EffectModel m, ClientField bot, ClientField enemy, EffectContext ctx)
{
    private const float DrawDigBonus = 60, SearchBonus = 100, ProtectThreat = 0.3f;

    /// <summary>The limit of monsters on one side: five main zones and two shared ones.</summary>
    private const int MaxBodies = 7;

    private readonly BoardView board = before.Clone();
    private bool attackStopped, saveDefender;

    private SideView Own => board.Bot;
    private SideView Other => board.Enemy;
    private bool TargetIsOurs => ctx.Target?.IsOurs() == true;
    private int MonstersInHand => bot.Hand.Count(card => card != ctx.Source && card.Is(CardType.Monster));
    private int Scaled => Round(m.amount * EffectSimulator.PerCount(m.per, bot, enemy));

    public BoardView Play()
    {
        PaySource();
        if (m.cost is { } cost)
        {
            (Own.Lp, Own.Hand) = (Own.Lp - cost.lp, Own.Hand - cost.discard);
            Own.RemoveCheapest(cost.tribute);
        }
        ApplyKind();
        ApplyEnemySide();
        ApplyDelayedCost();
        foreach (var side in (ReadOnlySpan<SideView>)[Own, Other])
        {
            (side.Hand, side.Backrow) = (Math.Max(0, side.Hand), Math.Max(0, side.Backrow));
            side.FloodgateSpells = Math.Clamp(side.FloodgateSpells, 0, side.Backrow);
        }
        if (!attackStopped) EffectSimulator.ResolvePendingAttack(board, ctx, saveDefender);
        return board;
    }

    private static int Round(float value) => (int)Math.Round((double)value, MidpointRounding.ToEven);

    private bool Qualifies(MonsterView view) => m.Accepts(view.Card);

    /// <summary>The sides that the effect's scope covers, the enemy's first. The scope "any" covers one side, by <paramref name="anyIsOwn"/>.</summary>
    private SideView[] Sides(bool anyIsOwn) => m.Scope switch
    {
        EffectScope.Both => [Other, Own],
        EffectScope.Self => [Own],
        EffectScope.Any when anyIsOwn => [Own],
        _ => [Other],
    };

    private void PaySource()
    {
        if (ctx.Source is not { } source) return;
        var lasts = source.Is(CardType.Continuous | CardType.Equip | CardType.Field);
        if (source.InSpellZone() && !lasts) Own.Backrow--;
        if (source.Location != CardLocation.Hand) return;
        Own.Hand--;
        if (lasts && !source.Is(CardType.Monster)) Own.Backrow++;
    }

    private void ApplyKind()
    {
        switch (m.Kind)
        {
            case EffectKind.Destroy or EffectKind.Bounce or EffectKind.Banish: Array.ForEach(Sides(TargetIsOurs), ApplyRemoval); break;
            case EffectKind.Negate: ApplyNegate(); break;
            case EffectKind.Draw: ApplyDraw(m.amount > 0 ? Scaled : Math.Max(1, m.Count)); break;
            case EffectKind.Search: ApplySearch(m.amount > 0 ? Round(m.amount) : Math.Max(1, m.Count)); break;
            case EffectKind.Burn: Array.ForEach(Sides(anyIsOwn: false), side => side.Lp -= Math.Max(0, Scaled)); break;
            case EffectKind.Gain: Array.ForEach(Sides(anyIsOwn: true), side => side.Lp += Math.Max(0, Scaled)); break;
            case EffectKind.Boost: Array.ForEach(Sides(ctx.Target == null || TargetIsOurs), ApplyBoost); break;
            case EffectKind.Protect: ApplyProtect(); break;
            case EffectKind.Summon or EffectKind.Fusion: ApplySummon(); break;
            case EffectKind.Position: Array.ForEach(Sides(TargetIsOurs), ApplyPosition); break;
            case EffectKind.LevelChange when m.Scope != EffectScope.Enemy: board.Bonus += LevelChange.Worth(m, bot); break;
        }
    }

    private void ApplyDraw(int cards) => (Own.Hand, board.Bonus) = (Own.Hand + cards, board.Bonus + DrawDigBonus * cards);

    private void ApplySearch(int cards) => (Own.Hand, board.Bonus) = (Own.Hand + cards, board.Bonus + SearchBonus);

    private void ApplySummon()
    {
        var bodies = Math.Clamp(m.Count, 1, MaxBodies);
        var atk = Math.Max(0, m.atk ?? Round(m.amount));
        var def = Math.Max(0, m.def ?? atk);
        if (m.What == EffectWhat.Hand) Own.Hand = Math.Max(0, Own.Hand - bodies);

        var fromHand = m.From switch { EffectFrom.Hand => m.MaterialCount, EffectFrom.Any => Math.Min(MonstersInHand, m.MaterialCount), _ => 0 };
        Own.Hand -= fromHand;
        if (m.From != EffectFrom.Grave) Own.RemoveCheapest(m.MaterialCount - fromHand);
        Own.Monsters.AddRange(Enumerable.Repeat(new MonsterView(null, atk, def, atk >= def), bodies));
    }

    private void ApplyEnemySide()
    {
        var deck = enemy.Deck.Count;
        Other.Hand += m.enemyDraw - m.enemyDiscard;
        Other.Lp += m.enemyGain;
        board.Bonus += EffectSimulator.DeckBurn(deck, m.enemyDraw) - DrawDigBonus * m.enemyDraw
            + EffectSimulator.DeckBurn(Math.Max(0, deck - m.enemyDraw), m.enemyMill);
        if (m.enemySummon is var (atk, def, count))
            Other.Monsters.AddRange(Enumerable.Repeat(new MonsterView(null, atk, def, atk >= def), Math.Min(count, MaxBodies)));
    }

    /// <summary>Subtracts the costs that are due later, unless this turn's attacks win the duel before.</summary>
    private void ApplyDelayedCost()
    {
        if (!m.HasDelayedCost || (BoardEvaluator.SwingDamage(board) is var swing && swing >= Other.Lp)) return;
        if (m.delayed is { lp: > 0 and var lp }) Own.Lp -= Other.Monsters.Count == 0 ? lp / 2 : lp;
        if (!m.endTurnDestroy) return;
        Other.Lp -= Math.Max(0, swing - BoardEvaluator.SwingDamage(before));
        Own.Monsters.RemoveAll(Qualifies);
    }
}
