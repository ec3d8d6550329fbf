using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

// What a summon would be worth, with the objections to it.
internal sealed partial class Outlook
{
    /// <summary>An attack has to bring this much more than it costs to be worth the risk.</summary>
    private const int ClearGain = 500;

    /// <summary>What a token that only stands in the way is worth in life points.</summary>
    private const int WorthOfToken = 1000;

    /// <summary>What a monster is worth that hurts the opponent through his walls, or removes them, while nobody else gets past them.</summary>
    private const int WayThroughWalls = 2500;

    private static readonly Verdict Decisive = new(BoardEvaluator.Lethal, "the attacks behind it win");

    public Verdict SpSummonScore(ClientCard card)
    {
        var summon = new Move(MoveKind.SpecialSummon, card) { Model = Rules.EffectFor(card.Id) };
        if (ObjectionTo(summon) is { } refusal) return Verdict.Refused(refusal.Why);
        if (Decides(summon)) return Decisive;
        var (materials, attack) = (EstimateMaterials(card), AttackOnField(card));
        var bias = Bot.GetMonsters().TrueForAll(own => own.Attack < attack) ? ExtraSummonBias * (CanStillAttack ? 1 : 2) : 0;
        var score = ArrivalScore(card, materials, attackPos: attack >= card.Def(), faceUp: true) + 20
            + (materials > 0 ? bias + Impatience - LostEquipment(card, materials) : 0) + (IsHeldUp && OpensWalls(card) ? WayThroughWalls : 0);
        return new(score, $"delta {Words.Whole(score)}" + (materials > 0 ? $" materials~{materials}" : ""));
    }

    public Verdict SummonScore(ClientCard card)
    {
        var summon = new Move(MoveKind.Summon, card);
        if (ObjectionTo(summon) is { } refusal) return Verdict.Refused(refusal.Why);
        if (Decides(summon)) return Decisive;
        var tributes = TributesFor(card);
        var score = Math.Max(ArrivalScore(card, tributes, attackPos: true, faceUp: true), ArrivalScore(card, tributes, attackPos: false, faceUp: false));
        if (tributes > 0)
        {
            score -= LostEquipment(card, tributes);
            var power = BoardEvaluator.BestEnemyPower(Enemy);
            if (AttackOnField(card) > power && Bot.GetMonsters().TrueForAll(own => own.Attack <= power)) score += ExtraSummonBias;
            return new(score, $"delta {Words.Whole(score)} tributes {tributes}");
        }
        if (Bot.GetMonsterCount() > 0 || BoardEvaluator.EnemyAttackTotal(Enemy) <= 0) return new(score, $"delta {Words.Whole(score)}");
        return new(score + EmptyFieldUrgency, $"empty field, delta {Words.Whole(score + EmptyFieldUrgency)}");
    }

    /// <summary>The attack that a monster has on the field, or would have if it came now.</summary>
    public int AttackOnField(ClientCard card) => card.InMonsterZone() ? card.Atk()
        : Texts.GainOn(Bot, card.Data)
            + (card.Location == CardLocation.Hand && Texts.Of(card.Data).AttackWhenSummoned is > 0 and var attack ? attack : card.Atk());

    /// <summary>The value of having this monster on the field, minus that of the <paramref name="spent"/> cheapest monsters that it costs.</summary>
    public float ArrivalScore(ClientCard card, int spent, bool attackPos, bool faceUp) => SummonBias + Priority(card) + GainOf(board =>
    {
        var relieved = BurdensFor(card).Take(spent).Count(board.Bot.Remove);
        board.Bonus += relieved * Relief;
        board.Bot.RemoveCheapest(spent - relieved);
        if (card.Location == CardLocation.Hand) board.Bot.Hand--;
        if (faceUp && PrizeForToken(card) is { } prize)
        {
            board.Bot.RemoveCheapest(1);
            board.Enemy.Remove(prize);
        }
        board.Bot.Monsters.Add(
            new(null, Math.Max(0, AttackOnField(card)), Math.Max(0, card.Def()), attackPos, faceUp, Threat: faceUp ? BoardEvaluator.ThreatOf(card) : 0));
    });

    /// <summary>True if the monster does more when it is summoned now than when it is set, and the opponent's attacks leave time to enjoy it.</summary>
    public bool ActsWhenSummoned(ClientCard card) => !AreMonstersNegated
        && (Texts.ActsWhenSummoned(card.Data, Bot, Enemy) || PrizeForToken(card) != null || FindsInHand(card))
        && !ComesTooLate(card) && !FallsForToken(card);

    /// <summary>False if the card brings no other monster, or none but of the hand, where there is no fitting one.</summary>
    public bool BringsMonster(ClientCard card) =>
        card.Data is { BringsMonsters: true } && (!Texts.Of(card.Data).CallsFromHand || FindsInHand(card));

    private bool FindsInHand(ClientCard card) => Bot.Hand.Exists(other => other != card && Texts.Calls(card.Data, other.Data));

    /// <summary>
    /// True if the opponent's attacks could win before the summoned monster has helped. What it fetches may help at once, so that one waits only where
    /// being set would save its player, and no ritual of the hand may need the card.
    /// </summary>
    private bool ComesTooLate(ClientCard card)
    {
        var attacks = Enemy.GetMonsters().Where(rival => rival.IsFaceup()).Select(rival => rival.Attack).ToList();
        if (attacks.Sum() - card.Attack < Bot.LifePoints) return false;
        if (Texts.Of(card.Data).WhenSummoned != CardText.Arrival.Fetches) return true;
        var walls = Bot.GetMonsters().Select(own => own.IsAttack() ? own.Attack : int.MaxValue).ToList();
        return DamageBehind(card.Attack) >= Bot.LifePoints && DamageBehind(int.MaxValue) < Bot.LifePoints
            && !Bot.Hand.Exists(other => other != card && other.Is(CardType.Ritual));

        int DamageBehind(int newcomer) => BoardEvaluator.SwingDamage(attacks, walls.Append(newcomer));
    }

    /// <summary>True if the monster would only leave a token that nobody spends, and let a much stronger one through.</summary>
    private bool FallsForToken(ClientCard card) => Texts.Of(card.Data).WhenSummoned == CardText.Arrival.BringsToken
        && BoardEvaluator.BestEnemyReach(Enemy) - AttackOnField(card) > WorthOfToken && !KeepsPeace(Bot) && !HasPrey(AttackOnField(card))
        && !Bot.Hand.Concat(Bot.GetMonsters()).Any(own => Texts.Of(own.Data).SpendsToken);

    /// <summary>The opponent's monster that this one would take for a token if it were summoned now.</summary>
    private ClientCard? PrizeForToken(ClientCard card) =>
        !AreMonstersNegated && Texts.Of(card.Data).TakesForToken && Bot.GetMonsters().Exists(own => own.HasType(CardType.Token))
            ? Enemy.GetMonsters().MaxBy(rival => rival.Attack) : null;

    /// <summary>True if the monster does nothing until its player's hand is empty, and others are left there.</summary>
    public bool WaitsForEmptyHand(ClientCard card) => Texts.Of(card.Data).NeedsEmptyHand && Bot.Hand.Exists(other => other != card);

    /// <summary>If the monster came now and attacked after the others, nobody stronger would be left to attack it.</summary>
    public bool IsSafeBehindOthers(ClientCard card) => IsAttackAhead && TributesFor(card) == 0 && !Texts.Of(card.Data).ArrivesTired
        && AttackOnField(card) is var attack && Battle(with: attack).Left.TrueForAll(rival => !rival.IsSeen() || rival.Attack <= attack);

    /// <summary>The most damage that an attack of this monster would do if it came now, past the opponent's monsters or on one of them.</summary>
    public int DamageNow(ClientCard card)
    {
        if (!CanStillAttack || TributesFor(card) > 0 || Texts.Of(card.Data).ArrivesTired) return 0;
        var attack = AttackOnField(card);
        return WillPassMonsters(card) ? attack : DamageOnMonsters(attack);
    }

    /// <summary>The most damage that an attack would do on one of the opponent's monsters.</summary>
    public int DamageOnMonsters(int attack) => PreyOf(attack).Where(rival => rival.IsAttack()).Select(rival => attack - rival.Attack).Append(0).Max();

    /// <summary>
    /// True if the monster, were it to fall to an attack with <paramref name="threat"/>, would have clearly done more than that costs.
    /// What it beats cannot attack any more, so that counts as much as a direct attack.
    /// </summary>
    public bool IsWorthItsFall(ClientCard card, int threat)
    {
        var attack = AttackOnField(card);
        var loss = threat - attack;
        return loss < Bot.LifePoints && attack - loss >= ClearGain && DamageNow(card) > 0
            && (WillPassMonsters(card) || PreyOf(attack).Count(rival => rival.IsAttack()) > ReadyAttackers.Count);
    }

    public bool IsWorthSummoning(ClientCard card) => card.Is(CardType.Monster) && card.KnownLevel() <= 4 && SummonScore(card).Score > 0;

    /// <summary>If the monster came to the bot's field now, it would beat whatever the opponent has besides it.</summary>
    public bool CanStrikeNow(ClientCard card) => CanStillAttack && card.Is(CardType.Monster) && AttackOnField(card) is > 0 and var attack
        && Enemy.GetMonsters().TrueForAll(rival =>
            rival == card || attack > (rival.IsKnown() ? Math.Max(rival.Attack, rival.GetDefensePower()) : UnknownDefense));

    /// <summary>A monster that arrives now could still attack a weaker one this turn.</summary>
    public bool HasPrey(int atk) => CanStillAttack && PreyOf(atk).Count > 0;

    public List<ClientCard> PreyOf(int atk) =>
        Enemy.GetMonsters().FindAll(card => card.IsKnown() && card.GetDefensePower() < atk && !IsOutOfReach(card));

    /// <summary>The monster could still attack this turn, and not in vain.</summary>
    public bool HasAttack(ClientCard card) => CanStillAttack && (Enemy.GetMonsterCount() == 0
        || Enemy.GetMonsters().Exists(rival => rival.IsKnown() && rival.GetDefensePower() < AttackOnField(card) && !Memory.IsWallFor(card, rival)));
}
