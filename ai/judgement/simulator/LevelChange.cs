using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>The value of changing levels: half the attack that it adds to the best possible Xyz summon.</summary>
internal static class LevelChange
{
    private const float XyzEnableBonus = 700, LevelChangeSetupValue = 100;

    public static float Worth(EffectModel m, ClientField bot)
    {
        var ranks = bot.ExtraDeck.Select(card => card.Data).OfType<NamedCard>().Where(card => card.HasType(CardType.Xyz) && card.Level > 0)
            .GroupBy(card => card.Level).ToDictionary(rank => rank.Key, rank => rank.Max(card => Math.Max(0, card.Attack)));
        if (ranks.Count == 0) return 0;

        var monsters = bot.GetMonsters().FindAll(card => card.IsSeen() && !card.Is(CardType.Xyz) && card.KnownLevel() >= 1);
        var candidates = monsters.FindAll(m.Accepts);
        if (monsters.Count < 2 || candidates.Count == 0) return LevelChangeSetupValue;

        var before = BestXyzAtk(card => card.KnownLevel());
        var after = m.CountAll
            ? BestXyzAtk(card => candidates.Contains(card) ? Shifted(card) : card.KnownLevel())
            : candidates.SelectMany(LevelsFor, (changed, level) => BestXyzAtk(card => card == changed ? level : card.KnownLevel())).Append(before).Max();
        if (after == before) return LevelChangeSetupValue;
        return before == 0 ? XyzEnableBonus : Math.Clamp((after - before) * 0.5f, -XyzEnableBonus, XyzEnableBonus);

        int BestXyzAtk(Func<ClientCard, int> levelOf) =>
            monsters.CountBy(levelOf).Where(level => level.Value >= 2).Select(level => ranks.GetValueOrDefault(level.Key)).Append(0).Max();

        int Shifted(ClientCard card) => Math.Clamp(m.level ?? card.KnownLevel() + (int)Math.Round(m.amount), 1, 12);

        IEnumerable<int> LevelsFor(ClientCard card) => m is { level: null, amount: 0 } ? ranks.Keys : [Shifted(card)];
    }
}
