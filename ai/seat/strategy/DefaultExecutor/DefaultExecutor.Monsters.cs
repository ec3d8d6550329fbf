using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

// Ready conditions for monsters.
public abstract partial class DefaultExecutor
{
    private protected static readonly int[] Gargantars =
        [_CardId.GargantarOfTheWhiteScar, _CardId.GargantarOfGallowsTor, _CardId.GargantarOfTheDrownedFell, _CardId.GargantarOfTheHollowHill,
            _CardId.GargantarOfRattlingScree, _CardId.GargantarOfThunderHowe, _CardId.GargantarOfTheBurningLing, _CardId.GargantarTheLowSunOnLegs];

    /// <summary>Summons a monster that needs tributes only if enough of the bot's monsters are weaker than it.</summary>
    protected bool DefaultMonsterSummon()
    {
        if (Card.Level <= 4) return true;
        if (!UniqueFaceupMonster()) return false;
        var tributes = (Card.Level - 4 + 1) / 2;
        return Bot.GetMonsters().Count(card => card.GetDefensePower() < Card.Attack) >= tributes;
    }

    protected bool DefaultAeonwardSummon() => Bot.GetMonsterCount() == 0;

    /// <summary>These arrive in attack position, on whichever side.</summary>
    protected bool DefaultGargantarSpsummon()
    {
        if (Enemy.GetMonsters().Find(card => card.IsCode(Gargantars)) is { } rival)
            return rival.GetDefensePower() < Card.Attack;
        return Choose(Enemy.MonsterZone.GetFloodgate()
            ?? Enemy.MonsterZone.GetDangerousMonster()
            ?? Util.GetOneEnemyBetterThanValue(Card.Attack));
    }

    protected bool DefaultCard99330325()
    {
        if (Card.Location == CardLocation.Grave)
        {
            AI.SelectCard(_CardId.GargantarOfTheDrownedFell, _CardId.GargantarOfRattlingScree, _CardId.GargantarOfGallowsTor,
                _CardId.GargantarOfTheHollowHill, _CardId.GargantarOfTheBurningLing, _CardId.GargantarOfThunderHowe, _CardId.GargantarOfTheWhiteScar);
            return true;
        }
        if (!DefaultCard53129443()) return false;
        AI.SelectCard(_CardId.GargantarOfTheWhiteScar, _CardId.GargantarOfThunderHowe, _CardId.GargantarOfTheBurningLing,
            _CardId.GargantarOfTheHollowHill, _CardId.GargantarOfGallowsTor, _CardId.GargantarOfRattlingScree, _CardId.GargantarOfTheDrownedFell);
        AI.SelectNextCard(_CardId.GargantarTheLowSunOnLegs, _CardId.GargantarOfTheDrownedFell, _CardId.GargantarOfRattlingScree,
            _CardId.GargantarOfGallowsTor, _CardId.GargantarOfTheHollowHill, _CardId.GargantarOfTheBurningLing, _CardId.GargantarOfThunderHowe);
        return true;
    }

    protected bool DefaultCard56832966Summon() => Util.IsOneEnemyBetterThanValue(Util.GetBestAttack(Bot), false);

    protected bool DefaultCard56832966Effect()
    {
        if (!Card.IsAttack() || Card.Attack >= 5000 || Enemy.BattlingMonster is not { } rival) return false;
        return rival.IsAttack() || rival.IsFacedown() || rival.GetDefensePower() >= Card.Attack;
    }

    protected bool DefaultCard46772449Summon() =>
        Bot.GetFieldHandCount() - 1 < Enemy.GetFieldHandCount() && DefaultCard46772449Effect();

    protected bool DefaultCard46772449Effect() =>
        Bot.GetFieldCount() < Enemy.GetFieldCount() || TotalPower(Bot) < TotalPower(Enemy);

    protected bool DefaultCard44508094Summon()
    {
        var enemyBest = Util.GetBestPower(Enemy);
        return (enemyBest >= Util.GetBestAttack(Bot) && enemyBest <= 2500) || Util.IsTurn1OrMain2();
    }

    protected bool DefaultCard44508094Effect() => Card.Location == CardLocation.Grave || Duel.LastChainPlayer == 1;

    protected bool DefaultCard82633039Summon() => Util.GetProblematicEnemyCard() != null;

    protected bool DefaultCard82633039Effect()
    {
        if (ActivateDescription == AIUtil.GetStringId(_CardId.HollowVigilTurnkey, 0) || Util.GetProblematicEnemyCard() is not { } target) return false;
        AI.SelectCard(0);
        AI.SelectNextCard(target);
        return true;
    }

    protected bool DefaultCard80666118Summon()
    {
        var enemyBest = Util.GetBestPower(Enemy);
        return (enemyBest >= Util.GetBestAttack(Bot) && enemyBest <= 3000) || DefaultCard80666118Effect();
    }

    /// <summary>Activates the Forgewing if the enemy loses three or more special summoned monsters to it, or at least as many as the bot.</summary>
    protected bool DefaultCard80666118Effect()
    {
        var own = Bot.GetMonsters().Count(card => card != Card && IsHit(card));
        var others = Enemy.GetMonsters().Count(IsHit);
        return others > 2 || (others > 0 && others >= own);

        bool IsHit(ClientCard card) => card.IsSpecialSummoned && card.HasType(CardType.Effect) && card.Attack <= Card.Attack;
    }

    protected bool DefaultCard37742478Effect()
    {
        if (Card.Location != CardLocation.Hand) return Duel.Phase == DuelPhase.Main2 && Card.Attacked;
        if (DefaultCheckWhetherCardIsNegated(Card)) return false;
        if (Bot.BattlingMonster is not { } own || !own.IsAttack() || Enemy.BattlingMonster is not { } rival) return false;
        if (own.Attack < rival.Attack || own.Attack >= Enemy.LifePoints) return true;
        return own.Attack < rival.Defense && rival.Defense < own.Attack + rival.Attack;
    }

    private static int TotalPower(ClientField field) => field.GetMonsters().Sum(card => card.GetDefensePower());
}
