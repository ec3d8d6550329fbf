using Auton.Game;

namespace Kestrel.Bot;

// What an attack would come to.
internal sealed partial class Outlook
{
    /// <summary>The attacks of one monster that nothing speaks against.</summary>
    /// <param name="error">By how much the player misjudges the monster.</param>
    public IEnumerable<AttackPlan> AttacksOf(ClientCard attacker, IList<ClientCard> defenders, BoardView board, float error = 0)
    {
        var start = Evaluator.Score(board) - (Rules.battle.alwaysAttackWith.Contains(attacker.Id) ? 500 : 0) - error;
        IEnumerable<ClientCard?> targets = defenders.Count == 0 || attacker.CanDirectAttack ? defenders.Prepend(null) : defenders;
        return targets.Select(Plan).Where(plan => !IsRefused(new Move(MoveKind.Attack, attacker) { Target = plan.Defender, Attack = plan }));

        bool IsRefused(Move attack) => (ObjectionTo(attack, Heed.EveryTable) ?? ObjectionTo(attack, Heed.FreePlay)) != null;

        AttackPlan Plan(ClientCard? defender)
        {
            var outcome = BattlePredictor.Predict(attacker, defender, MayFight, UnknownDefense);
            return new(attacker, defender, outcome, Evaluator.Score(BattlePredictor.Apply(board, attacker, defender, outcome)) - start);
        }
    }
}
