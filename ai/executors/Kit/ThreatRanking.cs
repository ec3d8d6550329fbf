using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Ranks the opponent's cards. The caller's filter leaves out what cannot be targeted or is already dealt with.</summary>
internal static class ThreatRanking
{
    public const CardType Lasting = CardType.Continuous | CardType.Equip | CardType.Field | CardType.Pendulum;

    /// <summary>Spells and traps whose owner profits from their destruction.</summary>
    public static readonly int[] NotToDestroy = [50005218, 6767771];

    /// <summary>Single cards that are known to work from the graveyard.</summary>
    public static readonly int[] WorkFromGrave = [99937011, 63542003, 9411399, 28954097, 30680659];

    /// <summary>The strongest monster of the first kind present: floodgate, dangerous, invincible, equipped, boss.</summary>
    public static ClientCard? WorstMonster(Duel duel, Func<ClientCard, bool> filter)
    {
        var monsters = CardLists.StrongestFirst(duel.Fields[1].GetMonsters().Where(filter));
        return monsters.GetFloodgate() ?? monsters.GetDangerousMonster() ?? monsters.GetInvincibleMonster()
            ?? monsters.Find(card => card.EquipCards.Count > 0) ?? monsters.Find(CardQueries.IsBoss);
    }

    /// <summary>The strongest monster in attack position, if it is a match for <paramref name="attack"/>; 0 stands for the bot's best.</summary>
    public static ClientCard? StrongAttacker(AIUtil util, Func<ClientCard, bool> filter, int attack = 0)
    {
        var least = Math.Max(1, attack == 0 ? util.GetBestAttack(util.Bot) : attack);
        return util.Enemy.GetMonsters().Where(card => card.IsAttack() && card.Attack >= least && filter(card)).MaxBy(card => card.Attack);
    }

    /// <summary>Floodgates, then monsters that are hard to fight, and bosses.</summary>
    public static List<ClientCard> Urgent(Duel duel, Func<ClientCard, bool> filter)
    {
        var monsters = CardLists.StrongestFirst(duel.Fields[1].GetMonsters().Where(filter));
        var faceup = monsters.FindAll(card => card.IsFaceup());
        var mayBattle = duel.Player == 0 || duel.Phase is > DuelPhase.Main1 and < DuelPhase.Main2;
        return
        [
            .. faceup.Where(CardExtension.IsFloodgate)
                .Union(FaceupSpells(duel, card => card.IsFloodgate() && filter(card)))
                .Union(mayBattle ? faceup.Where(CardExtension.IsMonsterDangerous) : [])
                .Union(faceup.Where(CardExtension.IsMonsterInvincible))
                .Union(monsters.Where(CardQueries.IsBoss)),
        ];
    }

    /// <summary>The urgent cards, then the lasting spells and traps that are worth destroying.</summary>
    public static List<ClientCard> Problems(Duel duel, Func<ClientCard, bool> filter) =>
        [.. Urgent(duel, filter).Union(FaceupSpells(duel, card => card.HasType(Lasting) && !card.IsCode(NotToDestroy) && filter(card)))];

    /// <summary>The threats, the other face-up monsters, then spells and traps, first those that came this turn, and set monsters last.</summary>
    public static List<ClientCard> Targets(
        List<ClientCard> threats, IEnumerable<ClientCard> monsters, IEnumerable<ClientCard> spells, params List<ClientCard> recent) =>
    [
        .. threats.Union(CardLists.StrongestFirst(monsters.Where(card => card.IsFaceup()))),
        .. CardLists.ShuffleList(spells.Where(recent.Contains)),
        .. CardLists.ShuffleList(spells.Except(recent)),
        .. CardLists.ShuffleList(monsters.Where(card => card.IsFacedown())),
    ];

    /// <summary>The first monster that is best negated before it acts, then those whose effects are in the open chain.</summary>
    public static List<ClientCard> ToNegate(Duel duel, Func<ClientCard, bool> filter) =>
    [
        .. duel.Fields[1].GetMonsters().Where(card => card.IsFaceup() && card.IsMonsterShouldBeDisabledBeforeItUseEffect() && filter(card)).Take(1),
        .. duel.CurrentChain.Where(card => IsWorkingEnemyMonster(card) && filter(card)),
    ];

    public static bool IsWorkingEnemyMonster(ClientCard card) =>
        card is { Location: CardLocation.MonsterZone, Controller: 1 } && !card.IsDisabled();

    /// <summary>In random order.</summary>
    public static List<ClientCard> FaceupSpells(Duel duel, Func<ClientCard, bool> filter) =>
        Shuffles.BySwaps(duel.Fields[1].GetSpells().FindAll(card => card.IsFaceup() && filter(card)));

    /// <summary>Cards of these sets, then single cards that are known to work from the graveyard.</summary>
    public static List<ClientCard> InGraveyard(Duel duel, bool onlyMonster, params int[] sets) =>
    [
        .. duel.Fields[1].Graveyard.Where(card => (!onlyMonster || card.IsMonster()) && sets.Any(card.HasSetcode)),
        .. duel.Fields[1].Graveyard.Where(card => card.IsCode(WorkFromGrave)),
    ];
}
