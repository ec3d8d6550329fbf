using ArcanSharp.KelWrapper.Enums;
using Corvane3.UI;
using Kestrel.Sandbox;

namespace Corvane3.Duel;

/// <summary>
/// How fast the opponent's pictures go: the longer the player has only watched, the faster. Costs, searches and shuffling give way first, and
/// what happens to the player's own cards keeps its time. What repeats meanwhile is staged once; the log has it all.
/// </summary>
public sealed class TurnPace(DuelSession session)
{
    private const double CalmSeconds = 4;
    private const float Step = 0.25f;

    /// <summary>How much the speed grows with each second, and its maximum.</summary>
    private static readonly (double Growth, float Max) News = (0.12, 4), Routine = (0.4, 8);

    private readonly HashSet<string> staged = [];
    private double watched;

    /// <summary>The speed for the message that is being shown; 1 is normal.</summary>
    public float Speed { get; private set; } = 1;

    private DuelState State => session.State;

    private bool IsPlayed => session.Setup.condition == KelCore.Condition.Duel && !SandboxState.Active
        && State is { turns: > 0, duelEnded: false, life0: > 0, life1: > 0 };

    /// <summary>Whether the opponent has not staged this yet since the player has last played. Everything of the player's own counts as new.</summary>
    public bool IsNew(int side, string scene) => side == 0 || !IsPlayed || staged.Add(scene);

    /// <summary>Counts the time in which the player can only watch. While the opponent thinks, nothing waits to be shown, and the haste goes.</summary>
    internal void Watch(double seconds)
    {
        if (State.turns > 0 && !session.Current.WaitsForPlayer && !session.pause) watched = Math.Max(0, watched + (session.IsIdle ? -seconds : seconds));
    }

    internal void OnMessage(Package package, StateChange change)
    {
        if (package.Id is GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd)
        {
            watched = 0;
            staged.Clear();
        }
        var (growth, max) = IsRoutine(package.Id, change) ? Routine : News;
        var speed = Math.Clamp(1 + (watched - CalmSeconds) * growth, 1, max);
        Speed = IsPlayed && !IsOwn(package.Id, change) ? MathF.Round((float)speed / Step) * Step : 1;
    }

    /// <summary>Cards that are activated, shown or summoned tell the story of a turn. The rest follows from them.</summary>
    private static bool IsRoutine(GameMessage id, StateChange change) => id switch
    {
        GameMessage.Chaining or GameMessage.ConfirmCards or GameMessage.Attack or GameMessage.Battle or GameMessage.Damage => false,
        GameMessage.Move => change.Moves is not [var move] || !CardView.IsSummon(move.From, move.To),
        _ => true,
    };

    private bool IsOwn(GameMessage id, StateChange change) =>
        (State.myTurn && id is (GameMessage.NewTurn or GameMessage.NewPhase))
        || change.Cards.Exists(card => card.p.InMyControl())
        || change.Moves.Exists(move => move.From.InMyControl() || move.To.InMyControl())
        || (change.LifeChange != 0 && change.Side == 0);
}
