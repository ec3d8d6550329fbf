using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Kestrel.Bot;
using static Auton.Game.MainPhaseAction;

namespace Auton.Game;

// Tables decide card by card. Whatever they agree to, no monster should stand upright only to be beaten.
public sealed partial class GameAI
{
    private bool HasBattleAhead => Duel.Player == 0 && Duel.Phase < DuelPhase.Main2 && Duel.Turn > 1 && !Outlook.KeepsPeace(Duel.Fields[1]);

    /// <summary>True if a monster with this attack has nothing to attack this turn, and a stronger one stays that can attack it.</summary>
    private bool IsBait(int attack, ClientCard? self = null)
    {
        if (Outlook.KeepsPeace(Duel.Fields[0])) return false; // nobody comes to attack it
        if (self != null && DefaultExecutor.WinsByEquip(self)) return false;
        var rivals = Outlook.RivalsAfterFlip(self);
        var threats = rivals.FindAll(card => card.IsFaceup() && card.Attack > attack);
        if (threats.Count == 0 || !HasBattleAhead) return threats.Count > 0;
        // Outlook.Battle() has no attacks once the battle has begun, and this one may come in it.
        var left = new BattleForecast(Outlook, Outlook.ReadyAttackers.FindAll(card => card != self)).LeftOf(rivals);
        return left.Exists(threats.Contains) && !left.Exists(card => self == null ? card.GetDefensePower() < attack : WouldBeat(self, card));
    }

    /// <summary>True if the bot would let its monster attack this one, and expects it to win.</summary>
    private bool WouldBeat(ClientCard attacker, ClientCard rival)
    {
        (attacker.RealPower, rival.RealPower) = (attacker.Attack, rival.GetDefensePower());
        return Outlook.ObjectionTo(new Move(MoveKind.Attack, attacker) { Target = rival }, Heed.EveryTable) == null
            && Executor.OnPreBattleBetween(attacker, rival) && attacker.RealPower > rival.RealPower;
    }

    private bool MayTurn(ClientCard card) => card.IsAttack() ? !DefaultExecutor.WinsByEquip(card) : !(IsBait(card.Attack, card) || IsBetterDown(card))
        || (Outlook.IsFlipMonster(card) && Outlook.WinsByFlip(card));

    /// <summary>
    /// True for a wall or a tiny monster that would come out for little damage, and stand upright in the opponent's turn. What wins the duel is not little.
    /// </summary>
    private bool IsBetterDown(ClientCard card) =>
        Outlook.StaysDown(card)
        && !card.HasType(CardType.Flip) && !HasRow(card, ExecutorType.Activate)
        && Duel.Fields[0].GetMonsters().Where(other => other == card || other.IsAttack()).Sum(other => other.Attack) < Duel.Fields[1].LifePoints;

    private MainPhaseAction? TurnDown(MainPhase main)
    {
        var exposed = main.ReposableCards.Find(card => card.IsAttack() && IsBait(card.Attack, card) && !Outlook.IsPierced(card.Attack, card.Defense));
        return exposed == null ? null : new MainPhaseAction(MainAction.Repos, exposed);
    }

    /// <summary>
    /// True if a special summoned monster should come in defense position. Before the battle, one with effects to use there may still clear its own way.
    /// </summary>
    private bool ShouldDefend(int code) => NamedCard.Get(code) is { Attack: >= 0 } card && IsBait(card.Attack)
        && !Outlook.IsPierced(card.Attack, card.Defense)
        && !(HasBattleAhead && UsesEffects(code) && CardTexts.Current.Of(card).ClearsWay(isCalled: Duel.CurrentChain.Count > 0));

    /// <summary>True if a monster should be set although its row would summon it. Not if it has effects to use now, or may be material.</summary>
    private bool ShouldSetInstead(ClientCard card, MainPhase main) =>
        main.MonsterSetableCards.Contains(card) && IsBait(card.Attack, card) && !Outlook.ActsWhenSummoned(card)
        && !HasRow(card, ExecutorType.MonsterSet)
        && (!UsesEffects(card.Id) || Outlook.WaitsForEmptyHand(card) || CardTexts.Current.Of(card.Data).IsIdleOnField)
        && main.SpecialSummonableCards.Count == 0 && !MayBeMaterial(card);

    private bool UsesEffects(int code) => HasRow(code, ExecutorType.Activate) && !Outlook.AreMonstersNegated;

    /// <summary>True if a partner for the monster is there, or may follow from the hand.</summary>
    private bool MayBeMaterial(ClientCard card)
    {
        var (bot, extra) = (Duel.Fields[0], Duel.Fields[0].ExtraDeck);
        return (extra.Count > 0 && bot.GetMonsters().Exists(other => other.IsFaceup() && (other.Level == card.Level || other.IsTuner() != card.IsTuner())))
            || (bot.Hand.Exists(other => other != card && other.IsMonster() && other.Level == card.Level)
                && extra.Exists(other => IsXyzOf(other, card.Level) && HasRow(other, ExecutorType.SpSummon)));
    }

    private static bool IsXyzOf(ClientCard card, int level) => card.Data is { } data && data.HasType(CardType.Xyz) && data.Level == level;
}
