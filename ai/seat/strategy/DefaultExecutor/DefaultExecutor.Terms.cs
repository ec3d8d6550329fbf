using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

// The short terms in which decks write their conditions.
public abstract partial class DefaultExecutor
{
    private const int hintTimingMainEnd = 0x4;

    protected bool IsOwnTurn => Duel.Player == 0;

    protected bool IsEnemyTurn => Duel.Player == 1;

    /// <summary>True in any step of the battle phase.</summary>
    protected bool IsBattlePhase => Duel.Phase is > DuelPhase.Main1 and < DuelPhase.Main2;

    /// <summary>True if this chain prompt is the last chance to act in the main phase.</summary>
    protected bool IsMainPhaseEnding => (CurrentTiming & hintTimingMainEnd) != 0;

    /// <summary>True if the bot can still attack this turn, so that cards that are only set can wait.</summary>
    protected bool IsBattleAhead => Duel.Turn > 1 && Duel.Phase == DuelPhase.Main1 && Bot.HasAttackingMonster();

    /// <summary>The enemy monster with the highest attack that effects can target, of those that stand against a monster with this attack; or null.</summary>
    protected ClientCard? TargetAbove(int attack, bool onlyATK = false) => Enemy.GetMonsters()
        .FindAll(card => card.GetDefensePower() > attack && (!onlyATK || card.IsAttack())).GetHighestAttackMonster(canBeTarget: true);

    /// <summary>The strongest monster that can do something in this turn's battles with so much more attack, or null.</summary>
    protected ClientCard? AttackerToHelp(int gain) => !Outlook.CanStillAttack ? null : Outlook.ReadyAttackers.Find(own =>
        Enemy.GetMonsterCount() == 0 || Enemy.GetMonsters().Exists(card => card.IsFacedown()
            || (card.GetDefensePower() < own.Attack + gain && (card.IsAttack() || (Outlook.CanFall(card) && !Outlook.Memory.IsWallFor(own, card))))));

    /// <summary>False if the current card could destroy none of the opponent's cards.</summary>
    protected bool CanDestroyAny => Enemy.GetMonsters().Concat(Enemy.GetSpells()).Any(card => Outlook.CanDestroy(Card, card));

    /// <summary>True if the offered effect is the current card's effect with this number.</summary>
    protected bool IsEffect(int index) => ActivateDescription == AIUtil.GetStringId(Card.Id, index);

    /// <summary>True if the current card is negated, or will be as soon as it is used. Decks that know more such cases override it.</summary>
    protected virtual bool IsNegated => DefaultCheckWhetherCardIsNegated(Card);

    protected List<ClientCard> FaceupMonsters => Bot.GetMonsters().FindAll(card => card.IsFaceup());

    protected List<ClientCard> FaceupEnemies => Enemy.GetMonsters().FindAll(card => card.IsFaceup());

    /// <summary>How many of the bot's five main monster zones are taken.</summary>
    protected int MainZoneCount => Bot.GetMonstersInMainZone().Count;

    /// <summary>The main deck at the start of the duel, for decks that calculate what is left of it.</summary>
    protected virtual DeckCounts DeckCountTable { get; } = new();

    /// <summary>The number of copies of all these cards that have not been seen yet.</summary>
    protected int CheckRemainInDeck(params int[] ids) => DeckCountTable.Remaining(Bot, ids);

    protected bool IsInDeck(int id) => CheckRemainInDeck(id) > 0;

    /// <summary>True if the bot has this monster face-up and not negated.</summary>
    protected bool HasActive(int id) => Bot.HasInMonstersZone(id, notDisabled: true, faceUp: true);
}
