using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    /// <summary>Whoever comes next will beat a monster with less, so it does not end a turn upright.</summary>
    private protected const int WeakAttack = 1000;

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        var (position, why) = PositionByRule(cardId);
        if (!positions.Contains(position)) (position, why) = PositionByBoard(cardId, positions);
        if (!positions.Contains(position)) return base.OnSelectPosition(cardId, positions);
        Journal?.Position(cardId, position, why);
        return position;
    }

    private (CardPosition, string) PositionByRule(int cardId) => Rules.PositionFor(cardId) switch
    {
        "attack" => (CardPosition.FaceUpAttack, "rule position attack"),
        ("defense" or "faceup") and var word => (CardPosition.FaceUpDefence, "rule position " + word),
        "set" => (CardPosition.FaceDownDefence, "rule position set"),
        null when Outlook.IsFlipMonster(cardId) => (CardPosition.FaceDownDefence, "flip default set"),
        _ => (0, ""),
    };

    private (CardPosition, string) PositionByBoard(int cardId, IList<CardPosition> positions)
    {
        if (NamedCard.Get(cardId) is not { } card) return (0, "");
        var live = card.HasVariableAtk() ? Bot.LiveCopyOf(cardId) : null;
        if (card.HasVariableAtk() && live == null && positions.Contains(CardPosition.FaceUpAttack))
        {
            Explain($"position {card.Name}: FaceUpAttack (variable ATK, not reported yet)");
            return (CardPosition.FaceUpAttack, "variable ATK (printed placeholder, no live copy)");
        }

        var enemyAttack = BoardEvaluator.BestEnemyReach(Enemy);
        CardPosition[] order = [CardPosition.FaceUpAttack, CardPosition.FaceUpDefence];
        var (atk, def) = (Math.Max(0, live?.Attack ?? card.Attack + texts.GainOn(Bot, card)), Math.Max(0, live?.Defense ?? card.Defense));
        var canAttack = Outlook.CanStillAttack && !texts.Of(card).ArrivesTired;
        var strikes = canAttack && (Outlook.Battle(with: atk).ShouldWin || (atk > WeakAttack && FindsOpenField()));
        if (!strikes && !PrefersAttack(atk, def, enemyAttack, hasPrey: canAttack && Outlook.HasPrey(atk)) && !Outlook.IsPierced(atk, def)) Array.Reverse(order);
        var position = Array.Find(order, positions.Contains);
        if (position != 0) Explain($"position {card.Name}: {position} (enemy atk {enemyAttack})");
        return (position, $"evaluator (enemy atk {enemyAttack})");
    }

    private bool PrefersAttack(int atk, int def, int enemyAttack, bool hasPrey)
    {
        var attacksNow = Duel is { Player: 0, Turn: > 1, Phase: < DuelPhase.Main2 };
        if (Enemy.GetMonsterCount() == 0) return atk > 0 && (attacksNow || atk >= Math.Max(def, WeakAttack));
        if (atk > BoardEvaluator.BestEnemyPower(Enemy) && atk >= enemyAttack) return true;
        if (atk >= enemyAttack && (enemyAttack >= 1 || atk >= WeakAttack)) return atk >= def;
        return hasPrey && !(def > atk && def >= enemyAttack) && Aggression >= 0.6f;
    }

    private bool ReposGate()
    {
        if (ReservedByCombo(Card.Id, RuleAction.Repos) || (Card.IsFacedown() ? ReasonToFlip(Card) : ReasonToTurn(Card)) is not { } why) return false;
        MarkAnswered();
        Explain($"repos {Card.Label()} [{why}]");
        Journal?.Repos(Card, why);
        return true;
    }

    private string? ReasonToTurn(ClientCard card)
    {
        if (Rules.PositionFor(card.Id) is ("attack" or "defense" or "faceup") and var word)
            return (word == "attack") == card.IsDefense() ? "rule position " + word : null;
        if (card.IsMonsterInvincible()) return card.IsDefense() ? "invincible" : null;
        if (card.Attack == 0) return card.IsAttack() ? "0 atk" : null;

        if (Outlook.WillPassMonsters(card)) return card.IsDefense() ? "to attack directly" : null;
        if (!Outlook.Battle(without: [card]).ShouldWin && Outlook.Battle(without: [card], with: card.Attack).ShouldWin)
            return card.IsDefense() ? "its attack wins" : null;

        var attack = BoardEvaluator.BestEnemyAttack(Enemy);
        var wantsAttack = FindsOpenField(card) || WinsByEquip(card) || (Duel.Phase == DuelPhase.Main1
            ? card.Attack > BoardEvaluator.BestEnemyPower(Enemy) || card.Attack >= attack
            : card.Attack >= (attack > 0 ? attack : Math.Max(card.Defense, WeakAttack)));
        if (wantsAttack) return card.IsDefense() && Outlook.CanStillAttack && HasAttackLeft(card) ? "to attack" : null;
        if (Outlook.KeepsPeace(Bot) || Outlook.IsPierced(card.Attack, card.Defense)) return null;
        return card.IsAttack() && (card.Defense >= Math.Min(card.Attack, attack) || Duel.Phase == DuelPhase.Main2) ? $"to defense vs {attack}" : null;
    }

    /// <summary>
    /// The monster would find something to attack: the others that are ready leave it a target, or clear the field for a direct attack.
    /// </summary>
    private bool HasAttackLeft(ClientCard card)
    {
        if (FindsOpenField(card)) return true;
        if (PreyOf(card) is not { Count: > 0 } prey) return false;
        var others = PreyOfOthers(card);
        var beaten = others.SelectMany(theirs => theirs).Union(prey).Count();
        return beaten > others.Count || beaten == Enemy.GetMonsterCount();
    }

    /// <summary>The opponent has no monsters, or only such as the others that are ready are sure to beat.</summary>
    private bool FindsOpenField(ClientCard? card = null)
    {
        var rivals = Enemy.GetMonsters();
        return rivals.Count == 0
            || (Outlook.CanStillAttack && rivals.TrueForAll(Outlook.CanFall) && BattleForecast.LeftOf(rivals, PreyOfOthers(card)).Count == 0);
    }

    /// <summary>What each would attack by its player's own judgement, where <see cref="Outlook.Battle"/> goes by the numbers alone.</summary>
    private List<List<ClientCard?>> PreyOfOthers(ClientCard? card) =>
        [.. Bot.GetMonsters().Where(own => own != card && own.CanAttack()).Select(PreyOf).Where(prey => prey.Count > 0)];

    private List<ClientCard?> PreyOf(ClientCard own) =>
        [.. Outlook.AttacksOf(own, Enemy.GetMonsters(), Outlook.Board(), Noise(own)).Select(plan => plan.Defender)];

    private string? ReasonToFlip(ClientCard card)
    {
        var word = Rules.PositionFor(card.Id);
        if (word is "defense" or "set" or "faceup" || Outlook.IsSummonDeadly) return null;
        if (Outlook.IsFlipMonster(card)) return word == "attack" ? "rule position attack" : ReasonToUseFlipEffect(card);
        if (!Outlook.CanStillAttack) return null;
        if (card.Attack >= 1 && FindsOpenField(card)) return "open field";
        var power = BoardEvaluator.BestEnemyPower(Enemy);
        return card.Attack > power && card.Attack >= BoardEvaluator.BestEnemyAttack(Enemy) && HasAttackLeft(card) ? $"beats {power}" : null;
    }

    private protected virtual string? ReasonToUseFlipEffect(ClientCard card)
    {
        var model = Outlook.FlipEffectOf(card);
        if (model?.selfHarm == true) return HoldFlip(card, "selfHarm — the flip helps the opponent");
        if (Outlook.WinsByFlip(card)) return "flip for lethal";

        var strikes = card.Attack >= WeakAttack && (Outlook.HasPrey(card.Attack) || (Outlook.CanStillAttack && Enemy.GetMonsterCount() == 0));
        if (!strikes && Outlook.FlipsInVain(card, model)) return HoldFlip(card, "the effect would come to nothing");

        var attack = Outlook.ThreatAfterFlip(card);
        var safe = Enemy.GetMonsterCount() == 0 ? "open field" : attack == 0 ? "no enemy attacker" : attack < card.Attack ? $"body beats {attack}" : null;
        if (safe != null) return FlipObjection(card, model) is { } objection ? HoldFlip(card, $"{objection} ({safe})") : $"flip effect ({safe})";

        if (model == null) return HoldFlip(card, $"body would die to {attack} and its effect is unknown");

        float gain = Outlook.SimulateEffect(card, model).Delta, body = -Outlook.GainOf(board =>
        {
            board.Bot.Remove(card);
            board.Bot.Lp -= attack - card.Attack;
        });
        return body < gain
            ? $"flip effect worth {Whole(gain)} vs body {Whole(body)}"
            : HoldFlip(card, $"effect {Whole(gain)} < body {Whole(body)} (dies to {attack})");
    }

    private string? FlipObjection(ClientCard card, EffectModel? model)
    {
        if (model == null) return null;
        var gain = Outlook.SimulateEffect(card, model).Delta;
        return gain >= 0 ? null : "modelled flip delta " + (float.IsNegativeInfinity(gain) ? "refused" : Whole(gain));
    }

    private string? HoldFlip(ClientCard card, string reason)
    {
        Journal?.FlipHeld(card, "flip held: " + reason);
        Explain($"hold flip {card.Label()} [flip held: {reason}]");
        return null;
    }
}
