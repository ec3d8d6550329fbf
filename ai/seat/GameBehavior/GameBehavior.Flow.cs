using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    private const int AttackIsOver = 24;
    private const int Draw = 2;

    private void OnRetry()
    {
        _ai.OnRetry();
        Game.Close();
        throw new InvalidOperationException($"Got MSG_RETRY. Last message is {_lastMessage}");
    }

    private void OnHint(Hint hint)
    {
        switch (hint.Type)
        {
            case HintKind.Moment when hint.Data == AttackIsOver: OnAttackOver(); break;
            case HintKind.Select: _select_hint = hint.Data; break;
            case HintKind.Option: _ai.OnReceivingAnnouce(hint.Player, hint.Data); break;
            case HintKind.Zone: _ai.OnHintZone(hint.Player, hint.Data); break;
        }
    }

    private void OnStart(Start start)
    {
        // What an executor remembers of a duel would mislead it in the next one of a match.
        if (_duel.Turn > 0) _ai.Executor = _createExecutor(_ai, _duel);

        _duel.IsFirst = start.IsFirst;
        _duel.Restart();
        SetRule(start.Generation);
        SetUp(0, start.LifePoints0, start.Deck0, start.Extra0);
        SetUp(1, start.LifePoints1, start.Deck1, start.Extra1);
        _ai.OnStart();
    }

    private void SetUp(int player, int lifePoints, int deck, int extra)
    {
        var field = FieldOf(player);
        field.LifePoints = lifePoints;
        field.Init(deck, extra);
    }

    private void SetRule(int generation)
    {
        _duel.IsNewRule = generation > 3;
        _duel.IsNewRule2020 = generation > 4;
    }

    private void OnWin(Win win)
    {
        var result = win.Winner == Draw ? Draw : GetLocalPlayer(win.Winner);
        Game.OnDuelEnded(result);
        Raise(KSTR_DuelResult, result, _duel.Turn);
    }

    private void OnNewTurn(NewTurn turn)
    {
        _duel.Turn++;
        _duel.Player = GetLocalPlayer(turn.Player);
        _ai.OnNewTurn();
    }

    private void OnNewPhase(NewPhase phase)
    {
        _duel.Phase = phase.Phase;
        if (phase.Phase == DuelPhase.Standby) TellOwnCards();
        Tell($"(Go to {phase.Phase})");
        _duel.ClearPhase();
        _select_hint = 0;
        _ai.OnNewPhase();
    }

    private void OnPlayerHint(PlayerHint hint) => _ai.OnPlayerHint(GetLocalPlayer(hint.Player), hint.Kind, hint.Description);

    private void OnDamage(int player, int amount)
    {
        var field = FieldOf(player);
        field.LifePoints = Math.Max(field.LifePoints - amount, 0);
        Tell($"({GetLocalPlayer(player)} got damage , LifePoint left = {field.LifePoints})");
    }

    private void OnRecover(Recover recover)
    {
        var field = FieldOf(recover.Player);
        field.LifePoints += recover.Amount;
        Tell($"({GetLocalPlayer(recover.Player)} got healed , LifePoint left = {field.LifePoints})");
    }

    private void OnLpUpdate(LpUpdate update) => FieldOf(update.Player).LifePoints = update.Total;

    private ClientField FieldOf(int player) => _duel.Fields[GetLocalPlayer(player)];
}
