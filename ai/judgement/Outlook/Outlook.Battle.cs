using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

// What an attack would come to.
internal sealed partial class Outlook
{
    /// <summary>The attacks of one monster that nothing speaks against.</summary>
    /// <param name="error">By how much the player misjudges the monster.</param>
    public IEnumerable<AttackPlan> AttacksOf(ClientCard attacker, IList<ClientCard> defenders, BoardView board, float error = 0)
    {
        if (attacker.SummonTurn == Duel.Turn && Texts.Of(attacker.Data).ArrivesTired && !IsNegated(attacker)) return [];
        var isFree = defenders.Count == 0 || attacker.CanPassMonsters || WillPassMonsters(attacker);
        IEnumerable<ClientCard?> targets = isFree ? defenders.Prepend(null) : defenders;
        return targets.Select(target => AttackOn(attacker, target, board, error)).Where(attack => ObjectionTo(attack) == null).Select(attack => attack.Attack!);
    }

    public Move AttackOn(ClientCard attacker, ClientCard? defender, BoardView board, float error = 0)
    {
        var start = Evaluator.Score(board) - (Rules.battle.alwaysAttackWith.Contains(attacker.Id) ? 500 : 0) - error;
        var outcome = BattlePredictor.Predict(attacker, defender, MayFight, UnknownDefense);
        var plan = new AttackPlan(attacker, defender, outcome, Evaluator.Score(BattlePredictor.Apply(board, attacker, defender, outcome)) - start);
        return new Move(MoveKind.Attack, attacker) { Target = defender, Attack = plan };
    }

    /// <summary>True if the best attack of this turn would fail against the monster, unless that is turned first.</summary>
    public bool FallsOnlyTurned(ClientCard rival) => rival.IsFaceup() && !rival.HasType(CardType.Link)
        && ReadyAttackers.Find(card => !card.Attacked) is { } best && rival.GetDefensePower() >= best.Attack
        && (rival.IsAttack() ? rival.Defense : rival.Attack) < best.Attack;

    /// <summary>The highest attack that the player's monsters would meet in the opponent's turn, when all but one have attacked.</summary>
    public int ThreatAfterAttacks(ClientCard except) =>
        KeepsPeace(Bot) ? 0 : StrongestLeft(Enemy.GetMonsters(), CanStillAttack ? ReadyAttackers.Where(own => own != except) : []);

    /// <summary>The highest attack among the rivals, after each attacker has beaten the strongest one that it can.</summary>
    private static int StrongestLeft(List<ClientCard> rivals, IEnumerable<ClientCard> attackers)
    {
        foreach (var own in attackers)
            if (rivals.Where(rival => rival.IsSeen() && rival.GetDefensePower() < own.Attack).MaxBy(rival => rival.Attack) is { } beaten) rivals.Remove(beaten);
        return BoardEvaluator.BestAttack(rivals);
    }

    /// <summary>The monster stands in defense position, or could still be turned to it this turn.</summary>
    public bool CanDefend(ClientCard own) =>
        !own.IsAttack() || !(own.HasType(CardType.Link) || own.Attacked || own.SummonTurn == Duel.Turn);

    /// <summary>Tells by its text whether a monster can attack past others, until the prompt of the battle phase does.</summary>
    public bool WillPassMonsters(ClientCard attacker) => CanStillAttack && Texts.PassesMonsters(attacker, Bot) && !IsNegated(attacker);
}
