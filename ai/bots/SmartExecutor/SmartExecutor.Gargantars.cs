using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules;

namespace Kestrel.Bot;

// Gargantars come to the opponent in place of one of his monsters, or to the own side if he has one. "The Hills Change Places" brings one to each.
public partial class SmartExecutor
{
    private bool SummonsGargantar()
    {
        if (new SweptAway().To(new Move(MoveKind.SpecialSummon, Card), Outlook) != null) return false;
        var holdsStronger = Bot.Hand.Exists(other => other.IsCode(Gargantars) && other.Attack > Card.Attack);
        if (GargantarOfEnemy is { } rival) // one as strong keeps it in check
            return rival.GetDefensePower() < Card.Attack || (rival.GetDefensePower() == Card.Attack && !holdsStronger);
        if (GoesBeforeHills || Duel.MainPhase.SpecialSummonableCards.Exists(other => other.IsCode(Gargantars) && other.Attack < Card.Attack)) return false;

        // The stronger one of the hand would beat it at once, or at least hold it back from an empty field.
        var isPrey = holdsStronger && (Outlook.CanStillAttack || Bot.GetMonsterCount() == 0) && !Bot.HasInMonstersZone(Gargantars);
        var canFall = isPrey || (Outlook.CanStillAttack && Outlook.ReadyAttackers.Exists(own => own.Attack > Card.Attack));
        return (canFall ? DefaultGargantarSpsummon() : Choose(Util.GetOneEnemyBetterThanValue(Card.Attack))) || isPrey || SparesGargantar();
    }

    private ClientCard? GargantarOfEnemy => Enemy.GetMonsters().Find(card => card.IsCode(Gargantars));

    /// <summary>"The Hills Change Places" can take all monsters of the opponent, and then the Gargantar with them.</summary>
    private bool GoesBeforeHills =>
        HillsPay && Duel.MainPhase.ActivableCards.Exists(card => card.IsCode(_CardId.TheHillsChangePlaces) && card.Location != CardLocation.Grave);

    /// <summary>
    /// The full hand can spare the Gargantar: beaten at once, it costs the opponent life points, which the walls that it replaces do not. If a card is
    /// thrown away at the end of the turn anyway, any damage is enough.
    /// </summary>
    private bool SparesGargantar()
    {
        var least = Bot.Hand.Count > RuleNumbers.HandLimit ? 1 : ClearDamage;
        return HasSpareForWalls && Outlook.ReadyAttackers.Exists(own => own.Attack >= Card.Attack + least) && Choose(Enemy.GetMonsters()[0]);
    }

    /// <summary>
    /// Each side has one monster afterwards, so it pays if the opponent had clearly more, or the bot none, or if nothing else beats his. A full hand can spare
    /// the card for a single monster before walls, since the weaker one that takes their place costs the opponent life points.
    /// </summary>
    private bool HillsPay => !Outlook.IsSummonDeadly
        && ((DefaultCard53129443() && !OffersHunter) || (HasSpareForWalls && Bot.GetMonsterCount() == 1)
            || Enemy.GetMonsterCount() - Bot.GetMonsterCount() >= (Bot.GetMonsterCount() == 0 ? 1 : 2));

    /// <summary>The opponent has a Gargantar, and one that beats it can come from the hand.</summary>
    private bool OffersHunter => GargantarOfEnemy is { } prey
        && Duel.MainPhase.SpecialSummonableCards.Exists(other => other.IsCode(Gargantars) && other.Attack > prey.GetDefensePower());

    /// <summary>The opponent gets the weakest.</summary>
    private bool ChangesHills()
    {
        if (Card.Location == CardLocation.Grave) return DefaultCard99330325();
        if (!HillsPay) return false;
        int[] weakestFirst = [.. Gargantars.OrderBy(code => NamedCard.Get(code)?.Attack)];
        AI.SelectCard([.. Enumerable.Reverse(weakestFirst)]);
        AI.SelectNextCard(weakestFirst);
        return true;
    }
}
