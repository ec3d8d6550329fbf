using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class PrismletExecutor
{
    /// <summary>The answer to a prompt for material to detach: any will do.</summary>
    private const int AnyMaterial = 0;

    /// <summary>The arch waits for a card that has to go.</summary>
    private bool Card18239909Summon() => Util.GetProblematicEnemyCard() != null;

    /// <summary>It always summons. It destroys an enemy pendulum card if it can, to remove the worst card or any other.</summary>
    private bool Card18239909Effect()
    {
        if (ActivateDescription == AIUtil.GetStringId(CardId.PrismletArchEntire, 1)) return true;
        var cards = Enemy.GetMonsters().Concat(Enemy.GetSpells()).ToList();
        var target = Util.GetProblematicEnemyCard();
        var pendulum = cards.Find(card => card.HasType(CardType.Pendulum) && card != target);
        if (pendulum != null) target ??= cards.Find(card => card != pendulum);
        if (target == null) return false;
        AI.SelectCard(pendulum);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>The poacher waits until one shot ends the duel.</summary>
    private bool Card12014404Summon() => Enemy.LifePoints <= 800 && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>The pike guards the enemy's turn, or beats what its material cannot.</summary>
    private bool Card74294676Summon() => IsStepUp(2000, 2400) || Util.IsTurn1OrMain2();

    private bool Card74294676Effect() => DefaultTrap();

    /// <summary>The fogbow guards the enemy's turn.</summary>
    private bool Card359563Summon() => Util.IsTurn1OrMain2() && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>The sun dog and its effect wait for an attacker above 2000.</summary>
    private bool Card61344030Summon() => Util.GetOneEnemyBetterThanValue(2000, true) is { } target && DetachAgainst(target);

    private bool Card61344030Effect() => Card61344030Summon();

    /// <summary>The kingfisher waits for a set card or one that has to go.</summary>
    private bool Card22653490Summon() =>
        Enemy.GetMonsters().Concat(Enemy.GetSpells()).Any(card => card.IsFacedown()) || Util.GetProblematicEnemyCard() != null;

    /// <summary>Always, at the worst card if there is one.</summary>
    private bool Card22653490Effect() => DetachAgainst(Util.GetProblematicEnemyCard());

    /// <summary>The moonbow beats what its material cannot.</summary>
    private bool Card37279508Summon() => IsStepUp(1700, 3600);

    /// <summary>The sundew guards the enemy's turn while one of its traps is in the deck.</summary>
    private bool Card6511113Summon() =>
        Util.IsTurn1OrMain2() && Bot.GetRemainingCount(CardId.BogWithNoBottom, 1) + Bot.GetRemainingCount(CardId.SoftGroundForShowOffs, 1) > 0
        && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>The burning-glass waits for a thin field, and for an enemy that it beats or the end of the turn.</summary>
    private bool Card82697249Summon() =>
        Bot.GetFieldCount() <= 3 && ((Util.IsOneEnemyBetter() && !Util.IsOneEnemyBetterThanValue(2300, true)) || Util.IsTurn1OrMain2());

    /// <summary>It draws on the enemy's turn while the field is thin, and on the bot's when it is targeted.</summary>
    private bool Card82697249Effect() => IsOwnTurn ? Util.IsChainTarget(Card) : Bot.GetFieldCount() <= 2;

    /// <summary>Every enemy monster is above the material's attack, and no attacker above the xyz monster's.</summary>
    private bool IsStepUp(int material, int summoned) => Util.IsAllEnemyBetterThanValue(material) && !Util.IsOneEnemyBetterThanValue(summoned, true);

    private bool DetachAgainst(ClientCard? target)
    {
        AI.SelectCard(AnyMaterial);
        AI.SelectNextCard(target);
        return true;
    }
}
