using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

// What an attack would come to, and all of them together.
internal sealed partial class Outlook
{
    /// <summary>What the attacks of this turn would come to. There are none once the battle phase has begun, or while a card forbids them.</summary>
    /// <param name="without">Those that stand ready, but do not attack.</param>
    /// <param name="with">The attack of one that comes now, and strikes after the others.</param>
    public BattleForecast Battle(IEnumerable<ClientCard>? without = null, int? with = null) =>
        CanStillAttack ? new(this, without is null ? ReadyAttackers : [.. ReadyAttackers.Except(without)], with) : new(this, []);

    /// <summary>
    /// The attacks of this turn should win the duel with the monster that the summon brings, and not without. Nobody knows yet whom a pendulum summon brings.
    /// </summary>
    public bool Decides(Move summon) => CanStillAttack && summon.Kind != MoveKind.SetMonster && !summon.Card.InSpellZone()
        && summon.Text is { ArrivesTired: false, ComesToOpponent: false }
        && Battle() is { ShouldWin: false } battle && battle.Damage + AttackOfTurn(summon.Card) >= Enemy.LifePoints
        && new BattleForecast(this, [.. ReadyAttackers.Except(PayersFor(summon.Card, CostOf(summon))), summon.Card]).ShouldWin;

    /// <summary>The monster's attack, twice if it can make two in each battle phase.</summary>
    public int AttackOfTurn(ClientCard own) => AttackOnField(own) * AttacksOfTurn(own);

    private int AttacksOfTurn(ClientCard own) => Texts.Of(own.Data).AttacksTwice && !IsNegated(own) ? 2 : 1;

    /// <summary>True if the attacks win the duel now with so much more attack for one that is ready, and not without, with no monster in their way.</summary>
    public bool WinsOnlyWith(int gain, ClientCard carrier) => IsAttackAhead && Enemy.GetMonsterCount() == 0 && Battle() is { WinsUnopposed: false } battle
        && battle.Damage + gain * AttacksOfTurn(carrier) >= Enemy.LifePoints;

    /// <summary>The opponent's only monster, if the attacks would win the duel once it is gone, at the price of so many own ones; else null.</summary>
    public ClientCard? LastGuard(int tributes = 0)
    {
        if (Enemy.GetMonsters() is not [var guard]) return null;
        var ready = ReadyAttackers;
        var spent = ready.TakeLast(tributes - (Bot.GetMonsterCount() - ready.Count));
        return Battle(without: spent).WinsUnopposed ? guard : null;
    }

    /// <summary>The attacks of one monster that nothing speaks against.</summary>
    /// <param name="error">By how much the player misjudges the monster.</param>
    public IEnumerable<AttackPlan> AttacksOf(ClientCard attacker, IList<ClientCard> defenders, BoardView board, float error = 0)
    {
        if (attacker.SummonTurn == Duel.Turn && Texts.Of(attacker.Data).ArrivesTired && !IsNegated(attacker)) return [];
        var isFree = defenders.Count == 0 || attacker.CanPassMonsters || WillPassMonsters(attacker);
        IEnumerable<ClientCard?> targets = isFree ? defenders.Prepend(null) : defenders;
        return targets.Select(target => AttackOn(attacker, target, board, error)).Where(attack => ObjectionTo(attack) == null).Select(attack => attack.Attack!);
    }

    /// <summary>True if nothing speaks against one of the monster's attacks.</summary>
    public bool HasGoodAttack(ClientCard attacker) => AttacksOf(attacker, Enemy.GetMonsters(), Board()).Any();

    public Move AttackOn(ClientCard attacker, ClientCard? defender, BoardView board, float error = 0)
    {
        var start = Evaluator.Score(board) - (Rules.battle.alwaysAttackWith.Contains(attacker.Id) ? 500 : 0) - error;
        var outcome = BattlePredictor.Predict(attacker, defender, Memory.Pierces(attacker), MayFight, UnknownDefense);
        var plan = new AttackPlan(attacker, defender, outcome, Evaluator.Score(BattlePredictor.Apply(board, attacker, defender, outcome)) - start);
        return new Move(MoveKind.Attack, attacker) { Target = defender, Attack = plan };
    }

    /// <summary>True if the best attack of this turn would fail against the monster, unless that is turned first.</summary>
    public bool FallsOnlyTurned(ClientCard rival) => rival.IsFaceup() && !rival.HasType(CardType.Link)
        && ReadyAttackers.Find(card => !card.Attacked) is { } best && rival.GetDefensePower() >= best.Attack
        && (rival.IsAttack() ? rival.Defense : rival.Attack) < best.Attack;

    /// <summary>
    /// The upright monster that is about to win a battle, or that stands in the way of all attacks of this turn. Null if there is none, or if it is too weak
    /// to spend a card on.
    /// </summary>
    public ClientCard? RivalToDrain
    {
        get
        {
            if (Enemy.BattlingMonster is { } rival)
                return (Bot.UnderAttack || Enemy.UnderAttack) && IsAhead(rival, Bot.BattlingMonster?.GetDefensePower() ?? 0) ? rival : null;
            return IsAttackAhead ? Enemy.GetMonsters().Where(card => IsAhead(card, ReadyAttackers[0].Attack)).MaxBy(card => card.Attack) : null;

            static bool IsAhead(ClientCard card, int power) => card.IsFaceup() && card.IsAttack() && card.Attack >= Math.Max(power, 1000);
        }
    }

    /// <summary>The opponent only defends, and one of his walls neither falls to the player's monsters nor lets any damage through.</summary>
    public bool IsHeldUp => IsOwnTurn && Bot.GetMonsters().FindAll(own => own.IsAttack()) is { Count: > 0 } own && !own.Exists(Memory.Pierces)
        && Enemy.GetMonsters() is var walls && walls.TrueForAll(wall => wall.IsDefense())
        && walls.Exists(wall => wall.IsFaceup() && (wall.IsMonsterInvincible() || own.TrueForAll(card => Memory.IsWallFor(card, wall))));

    /// <summary>The damage of the opponent's turn, after the player's attacks. Each of his monsters holds back one attacker.</summary>
    /// <param name="except">Those that do not attack.</param>
    /// <param name="upright">The attack of one that cannot turn to defense. It attacks after the others, and then meets the strongest that is left.</param>
    public int DamageAfterAttacks(List<ClientCard> except, int? upright, int monsters)
    {
        if (KeepsPeace(Bot)) return 0;
        var threats = Battle(except, upright).Left.Where(rival => rival.IsSeen()).Select(rival => rival.Attack).OrderDescending().ToList();
        return Math.Max(0, threats.FirstOrDefault() - (upright ?? int.MaxValue)) + threats.Skip(monsters).Sum();
    }

    /// <summary>False if the opponent's next attacks could win once the player has paid so many life points, and not before.</summary>
    /// <param name="stopped">How many attackers he may stop with what he pays for.</param>
    public bool CanSpare(int lifePoints, int stopped) =>
        DamageAhead(stopped) is var damage && (damage == 0 || damage >= Bot.LifePoints || damage < Bot.LifePoints - lifePoints);

    /// <summary>The damage of the next battle phase that the opponent has before him. A monster whose summon could still be negated does not count.</summary>
    private int DamageAhead(int stopped)
    {
        if (IsOwnTurn) return DamageAfterAttacks([], upright: null, Bot.GetMonsterCount() + stopped);
        if (Duel is { Phase: > DuelPhase.Main1 } or { Turn: 1 } || KeepsPeace(Bot)) return 0;
        var attacks = Enemy.GetMonsters().Except(Duel.SummoningCards).Where(rival => rival.IsSeen() && rival.IsAttack()).Select(rival => rival.Attack);
        return BoardEvaluator.SwingDamage(
            attacks.OrderDescending().Skip(stopped), Bot.GetMonsters().Select(own => own.IsAttack() ? own.Attack : int.MaxValue));
    }

    /// <summary>A monster that the player knows, and that a stronger one is sure to destroy.</summary>
    public bool CanFall(ClientCard rival) =>
        rival.IsSeen() && !rival.IsMonsterInvincible() && !rival.EquipCards.Exists(worn => Texts.Of(worn.Data).SavesWearer);

    /// <summary>The attack would destroy the monster. One that the player does not know is taken to be like most.</summary>
    public bool ShouldFall(ClientCard rival, int attack) =>
        rival.IsKnown() ? rival.GetDefensePower() < attack && CanFall(rival) && !IsOutOfReach(rival) : attack > UnknownDefense;

    /// <summary>The monster stands in defense position, or could still be turned to it this turn.</summary>
    public bool CanDefend(ClientCard own) =>
        !own.IsAttack() || !(own.HasType(CardType.Link) || own.Attacked || own.SummonTurn == Duel.Turn);

    /// <summary>True if an attack of the opponent that pierces would cost the player more through this defense than any would through the attack.</summary>
    public bool IsPierced(int attack, int defense)
    {
        var damage = Enemy.GetMonsters().Where(rival => rival.IsFaceup() && Texts.Pierces(rival))
            .Select(rival => rival.Attack - defense).Append(0).Max();
        return damage > Math.Max(0, BoardEvaluator.BestEnemyReach(Enemy) - attack);
    }

    /// <summary>The monster lies low, and could still be turned for an attack of this turn.</summary>
    public bool CanRise(ClientCard own) =>
        CanStillAttack && own.IsFaceup() && own.IsDefense() && !StaysDown(own) && Duel.MainPhase.ReposableCards.Contains(own);

    /// <summary>A wall or a tiny monster: it would come out for little damage, and then stand upright in the opponent's turn.</summary>
    public static bool StaysDown(ClientCard own) => own.Attack < 1000 && (own.Attack <= 500 || own.Defense >= own.Attack + 1000);

    /// <summary>Tells by its text whether a monster can attack past others, until the prompt of the battle phase does.</summary>
    public bool WillPassMonsters(ClientCard attacker) => CanStillAttack && Texts.PassesMonsters(attacker, Bot) && !IsNegated(attacker);
}
