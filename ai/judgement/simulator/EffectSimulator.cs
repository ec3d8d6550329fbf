using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>Predicts the board after an effect and the pending attack. The arguments are not changed.</summary>
public static class EffectSimulator
{
    private const float DeckBurnScale = 4000, DeckOut = 50_000;

    public static BoardView Apply(BoardView view, EffectModel m, ClientField bot, ClientField enemy, EffectContext ctx) =>
        new EffectRun(view, m, bot, enemy, ctx).Play();

    /// <summary>The board after the pending attack, without any effect.</summary>
    public static BoardView Baseline(BoardView view, EffectContext ctx) => view.With(after => ResolvePendingAttack(after, ctx, saveDefender: false));

    public static List<ClientCard> EnemyTargets(EffectModel m, ClientField enemy) => m.Scope == EffectScope.Self ? [] : Targets(m, enemy, null);

    public static List<ClientCard> OwnTargets(EffectModel m, ClientField bot, ClientCard? exceptSource) =>
        m.Scope == EffectScope.Enemy ? [] : Targets(m, bot, exceptSource);

    public static int PerCount(string? per, ClientField bot, ClientField enemy) => Words.Fold(per) switch
    {
        "ownhand" => bot.GetHandCount(),
        "enemyhand" => enemy.GetHandCount(),
        "ownmonsters" => bot.GetMonsterCount(),
        "enemymonsters" => enemy.GetMonsterCount(),
        "ownbackrow" => bot.GetSpellCount(),
        "enemybackrow" => enemy.GetSpellCount(),
        "owngrave" => bot.Graveyard.Count,
        "owngravemonsters" => bot.GetGraveyardMonsters().Count,
        "enemygravemonsters" => enemy.GetGraveyardMonsters().Count,
        "owngravespells" => bot.GetGraveyardSpells().Count,
        "owngravetraps" => bot.GetGraveyardTraps().Count,
        "owngravedragons" => bot.GetGraveyardMonsters().Count(card => card.IsOfRace(CardRace.Dragon)),
        "owngraveinsects" => bot.GetGraveyardMonsters().Count(card => card.IsOfRace(CardRace.Insect)),
        _ => 1,
    };

    /// <summary>The value of removing cards from the enemy's deck. It grows as the deck runs out.</summary>
    public static float DeckBurn(int remaining, int n) =>
        n < 1 ? 0 : n >= remaining ? DeckOut : Enumerable.Range(0, n).Sum(k => DeckBurnScale / (remaining - k));

    internal static void ResolvePendingAttack(BoardView view, EffectContext ctx, bool saveDefender)
    {
        if (ctx.Attacker == null || view.Enemy.IndexOf(ctx.Attacker) < 0) return;
        var attack = Math.Max(0, ctx.Attacker.Attack);
        if (ctx.Defender == null) view.Bot.Lp -= attack;
        if (view.Bot.IndexOf(ctx.Defender) is not (>= 0 and var index)) return;

        var defender = view.Bot.Monsters[index];
        var lead = attack - defender.Power;
        if (lead < 0) view.Enemy.Lp += lead;
        else if (defender.AttackPos) view.Bot.Lp -= lead;
        if (!saveDefender && (lead > 0 || (lead == 0 && defender.AttackPos))) view.Bot.Monsters.RemoveAt(index);
        if (lead <= 0 && defender.AttackPos) view.Enemy.Remove(ctx.Attacker);
    }

    private static List<ClientCard> Targets(EffectModel m, ClientField field, ClientCard? except) =>
        [.. field.GetMonsters().Where(card => m.HitsMonsters && m.Accepts(card)), .. field.GetSpells().Where(card => m.HitsBackrow && card != except)];
}
