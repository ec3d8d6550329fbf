using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

internal sealed partial class EffectRun
{
    private void ApplyRemoval(SideView side)
    {
        var removed = (m.HitsMonsters ? RemoveMonsters(side) : 0) + (m.HitsBackrow ? RemoveBackrow(side) : 0);
        if (m.What == EffectWhat.Hand) side.Hand -= m.CountAll ? side.Hand : Math.Min(m.Count, side.Hand);
        if (m.Kind == EffectKind.Bounce) side.Hand += removed;
    }

    /// <summary>Removes monsters from a side: the target first, then the enemy's best or the bot's worst. Returns their number.</summary>
    private int RemoveMonsters(SideView side)
    {
        if (m.CountAll) return side.Monsters.RemoveAll(Qualifies);
        var removed = side.Remove(ctx.Target) ? 1 : 0;
        var sign = side == Other ? 1 : -1;
        for (; removed < m.Count
            && BoardEvaluator.Best(side.Monsters, view => sign * BoardEvaluator.MonsterValue(view), Qualifies) is >= 0 and var next; removed++)
            side.Monsters.RemoveAt(next);
        return removed;
    }

    private int RemoveBackrow(SideView side)
    {
        var target = ctx.Target;
        if (side.Backrow < 1 || (!m.CountAll && target?.InMonsterZone() == true)) return 0;
        var isTargeted = target?.InSpellZone() == true && TargetIsOurs == (side == Own);
        var removed = m.CountAll ? side.Backrow : isTargeted ? 1 : Math.Min(m.Count, side.Backrow);
        side.Backrow -= removed;
        side.FloodgateSpells = Math.Max(0, side.FloodgateSpells - removed);

        if (side == Other && target is { EquipTarget: { } carrier } && target.IsFaceup() && target.Is(CardType.Equip))
            Change(side, [side.IndexOf(carrier)], RevertEquip);
        if (side == Own && m.CountAll) Change(side, Enumerable.Range(0, side.Monsters.Count), RevertEquip);
        return removed;
    }

    private static MonsterView RevertEquip(MonsterView view) =>
        view.Card is { EquipCards.Count: > 0 } card && (card.BaseAttack > 0 || card.BaseDefense > 0)
            ? view with { Atk = card.BaseAttack, Def = card.BaseDefense }
            : view;

    private void ApplyNegate()
    {
        var answersAttack = ctx.Attacker != null && (m.Trigger is EffectTrigger.EnemyAttack or EffectTrigger.Any || m.What == EffectWhat.Monsters);
        if (answersAttack && (ctx.Target?.InMonsterZone() != true || ctx.Target == ctx.Attacker)) attackStopped = true;
        else if ((ctx.Target ?? ctx.EnemyChainCard) is { } card && !card.IsOurs()) Negate(card);
        else if (m.What != EffectWhat.Backrow) Change(Other, [BoardEvaluator.Best(Other.Monsters, view => view.Threat)], view => view with { Threat = 0 });
    }

    private void Negate(ClientCard card)
    {
        if (!card.InMonsterZone())
        {
            board.Bonus += 250;
            if (card.InSpellZone()) Other.Backrow--;
        }
        else if (Other.IndexOf(card) is >= 0 and var index)
        {
            board.Bonus += 400 * Other.Monsters[index].Threat + 200;
            Change(Other, [index], view => view with { Threat = 0 });
        }
    }

    /// <summary>Changes attack and defense. More attack counts only an eighth on a monster that cannot attack.</summary>
    private void ApplyBoost(SideView side)
    {
        var sign = side == Other && m.Scope != EffectScope.Both ? -1 : 1;
        int atk = sign * Scaled, def = sign * (m.def ?? 0);
        var picked = Pick(side, side.IndexOf(ctx.Target), Strongest(side, view => view.CanAttack), Strongest(side, _ => true));
        Change(side, picked,
            view => view with { Atk = Math.Max(0, view.Atk + (atk < 1 || view.CanAttack ? atk : atk / 8)), Def = Math.Max(0, view.Def + def) });
    }

    private void ApplyProtect()
    {
        saveDefender = ctx is { Attacker: not null, Defender: not null } && (ctx.Target == ctx.Defender || !TargetIsOurs);
        if (saveDefender) return;
        var index = TargetIsOurs ? Own.IndexOf(ctx.Target) : BoardEvaluator.MostValuable(Own.Monsters);
        Change(Own, [index], view => view with { Threat = Math.Min(1, view.Threat + ProtectThreat) });
    }

    private void ApplyPosition(SideView side)
    {
        var attacker = side.IndexOf(ctx.Attacker);
        var picked = Pick(side, side.IndexOf(ctx.Target), attacker, Strongest(side, view => view.AttackPos));
        Change(side, picked, view => view with { AttackPos = false });
        attackStopped |= picked.Contains(attacker);
    }

    private int Strongest(SideView side, Func<MonsterView, bool> among) =>
        BoardEvaluator.Best(side.Monsters, view => view.Atk, view => Qualifies(view) && among(view));

    /// <summary>The monsters to affect: all that qualify if the model says so, else the first valid index of <paramref name="choices"/>.</summary>
    private List<int> Pick(SideView side, params int[] choices) =>
        [.. m.CountAll ? Enumerable.Range(0, side.Monsters.Count).Where(index => Qualifies(side.Monsters[index])) : choices.Where(index => index >= 0).Take(1)];

    private static void Change(SideView side, IEnumerable<int> indexes, Func<MonsterView, MonsterView> change)
    {
        foreach (var index in indexes.Where(index => index >= 0)) side.Monsters[index] = change(side.Monsters[index]);
    }
}
