using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Makes link monsters from scarecrow tokens for the trap decks, and uses the effects of these monsters.</summary>
internal sealed class ScarecrowLinks(GameAI ai, Duel duel, AIUtil util)
{
    private const int GargantarEggStillWarm = 63845230;
    private const int CinderlingOnTheCandleEnd = 41999284;
    private const int ScytheTailOfTheLongMeadow = 85289965;

    private ClientField Bot => duel.Fields[0];

    private ClientField Enemy => duel.Fields[1];

    /// <summary>Pre-loads the first monsters that pass the test as material. False if there are fewer than <paramref name="count"/>.</summary>
    public bool UseFirst(int count, Func<ClientCard, bool> fits) => Use(count, Bot.GetMonsters().Where(fits));

    /// <summary>Pre-loads the first candidates as material. False if there are fewer than <paramref name="count"/>.</summary>
    public bool Use(int count, IEnumerable<ClientCard> candidates)
    {
        List<ClientCard> materials = [.. candidates.Take(count)];
        if (materials.Count < count) return false;
        ai.SelectMaterials(materials);
        return true;
    }

    /// <summary>
    /// Pre-loads two materials for a link monster with two arrows downward, and the extra monster zone whose arrows point to free zones. False if the bot
    /// has that monster already.
    /// </summary>
    public bool UsePairFor(int code, Func<ClientCard, bool> fits, Func<ClientCard, bool>? staysOnField = null)
    {
        if (Bot.HasInMonstersZone(code) || !UseFirst(2, fits)) return false;
        bool Blocks(int zone) => Bot.MonsterZone[zone] is { } monster && (staysOnField?.Invoke(monster) ?? true);
        ai.SelectPlace(Blocks(0) || Blocks(2) || Bot.MonsterZone[5] != null ? Zones.z6 : Zones.z5);
        return true;
    }

    /// <summary>Pre-loads an outer zone, so that the monster does not take a zone that link monsters will point to. Always returns true.</summary>
    public bool UseOuterZone()
    {
        ai.SelectPlace(Bot.MonsterZone[0] != null ? Zones.z4 : Zones.z0);
        return true;
    }

    public static bool IsSpareLevel1(ClientCard monster) => monster.Level == 1 && !monster.IsCode(GargantarEggStillWarm);

    public static bool IsSpareEarthLevel1(ClientCard monster) => IsSpareLevel1(monster) && monster.HasAttribute(CardAttribute.Earth);

    /// <summary>
    /// True unless the last chain link is the bot's own Candle-End. From the graveyard it comes back for a level 1 monster, the weakest that can be spared.
    /// </summary>
    public bool CandleEndMayAct(ClientCard card)
    {
        if (duel.LastChainPlayer == 0 && util.GetLastChainCard()?.IsCode(CinderlingOnTheCandleEnd) == true) return false;
        return card.Location != CardLocation.Grave || Target(Bot.GetMonsters().Where(IsSpareLevel1).MinBy(monster => monster.Attack));
    }

    /// <summary>Takes the monster that Crook-Neck attacks unless the attack wins the duel. Weakens one that is stronger than the bot's weakest.</summary>
    public bool CrookNeckActs(ClientCard card, int description)
    {
        if (description == -1 && duel.Phase is DuelPhase.End or DuelPhase.BattleStart)
            return Enemy.BattlingMonster is not { } foe || !foe.IsAttack() || card.Attack - foe.Attack < Enemy.LifePoints;
        var (best, lowest) = (util.GetBestEnemyMonster(onlyFaceup: true), Bot.GetMonsters().GetLowestAttackMonster());
        return best != null && lowest != null && best.IsFaceup() && lowest.IsFaceup() && best.Attack >= lowest.RealPower && Target(best);
    }

    /// <summary>Turns a monster with Scythe-Tail when targeted, to attack twice, or to stop an attack on itself or one that wins the duel.</summary>
    public bool ScytheTailActs(ClientCard card, int description)
    {
        if (description != AIUtil.GetStringId(ScytheTailOfTheLongMeadow, 0)) return true;
        if (util.IsChainTarget(card) && Turn(util.GetBestEnemyMonster(true, true))) return true;
        if (duel.Player == 0) return duel.Phase == DuelPhase.BattleStart && Turn(Enemy.GetMonsters().Find(CardQueries.CanBeTurned));
        if (duel.Player != 1 || Bot.BattlingMonster is not { } own || Enemy.BattlingMonster is not { } foe) return false;
        return (own == card || foe.Attack - own.Attack >= Bot.LifePoints) && Turn(foe);

        bool Turn(ClientCard? monster) => monster != null && CardQueries.CanBeTurned(monster) && Target(monster);
    }

    private bool Target(ClientCard? card)
    {
        if (card != null) ai.SelectCard(card);
        return card != null;
    }
}
