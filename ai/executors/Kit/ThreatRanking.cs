using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Ranks the opponent's cards. The caller's filter leaves out cards that cannot be targeted or are already dealt with.</summary>
internal static class ThreatRanking
{
    public const CardType Lasting = CardType.Continuous | CardType.Equip | CardType.Field | CardType.Pendulum;

    /// <summary>Spells and traps whose owner profits from their destruction.</summary>
    public static readonly int[] NotToDestroy = [50005218, 6767771];

    /// <summary>Single cards that are known to have an effect in the graveyard.</summary>
    public static readonly int[] WorkFromGrave = [99937011, 63542003, 9411399, 28954097, 30680659];

    /// <summary>The strongest monster of the first kind that is present: floodgate, dangerous, invincible, equipped, boss. Null if there is none.</summary>
    public static ClientCard? WorstMonster(Duel duel, Func<ClientCard, bool> filter)
    {
        var monsters = CardLists.StrongestFirst(duel.Fields[1].GetMonsters().Where(filter));
        return monsters.GetFloodgate() ?? monsters.GetDangerousMonster() ?? monsters.GetInvincibleMonster()
            ?? monsters.Find(card => card.EquipCards.Count > 0) ?? monsters.Find(CardQueries.IsBoss);
    }

    /// <summary>The strongest enemy monster in attack position with at least this attack, or null; 0 stands for the bot's best attack.</summary>
    public static ClientCard? StrongAttacker(AIUtil util, Func<ClientCard, bool> filter, int attack = 0)
    {
        var least = Math.Max(1, attack == 0 ? util.GetBestAttack(util.Bot) : attack);
        return util.Enemy.GetMonsters().Where(card => card.IsAttack() && card.Attack >= least && filter(card)).MaxBy(card => card.Attack);
    }

    /// <summary>The enemy's floodgates, then its dangerous and invincible monsters, then bosses.</summary>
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

    /// <summary>The threats, then other face-up monsters, then spells and traps, those of this turn first, and face-down monsters last.</summary>
    public static List<ClientCard> Targets(
        List<ClientCard> threats, IEnumerable<ClientCard> monsters, IEnumerable<ClientCard> spells, params List<ClientCard> recent) =>
    [
        .. threats.Union(CardLists.StrongestFirst(monsters.Where(card => card.IsFaceup()))),
        .. CardLists.ShuffleList(spells.Where(recent.Contains)),
        .. CardLists.ShuffleList(spells.Except(recent)),
        .. CardLists.ShuffleList(monsters.Where(card => card.IsFacedown())),
    ];

    /// <summary>The enemy monsters to negate: first one that must not use its effect, then those whose effects are in the chain.</summary>
    public static List<ClientCard> ToNegate(Duel duel, Func<ClientCard, bool> filter) =>
    [
        .. duel.Fields[1].GetMonsters().Where(card => card.IsFaceup() && card.IsMonsterShouldBeDisabledBeforeItUseEffect() && filter(card)).Take(1),
        .. duel.CurrentChain.Where(card => IsWorkingEnemyMonster(card) && filter(card)),
    ];

    public static bool IsWorkingEnemyMonster(ClientCard card) =>
        card is { Location: CardLocation.MonsterZone, Controller: 1 } && !card.IsDisabled();

    /// <summary>The enemy's face-up spells and traps that pass the filter, in random order.</summary>
    public static List<ClientCard> FaceupSpells(Duel duel, Func<ClientCard, bool> filter) =>
        Shuffles.BySwaps(duel.Fields[1].GetSpells().FindAll(card => card.IsFaceup() && filter(card)));

    /// <summary>Cards in the enemy's graveyard that belong to these sets, then single cards that are known to have an effect there.</summary>
    public static List<ClientCard> InGraveyard(Duel duel, bool onlyMonster, params int[] sets) =>
    [
        .. duel.Fields[1].Graveyard.Where(card => (!onlyMonster || card.IsMonster()) && sets.Any(card.HasSetcode)),
        .. duel.Fields[1].Graveyard.Where(card => card.IsCode(WorkFromGrave)),
    ];
}
