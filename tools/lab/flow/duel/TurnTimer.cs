using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>Watches the table until the player can act for the first time, and notes which messages took the time. No chain prompt stops it.</summary>
internal sealed class TurnTimer(SceneTree tree, FlowErrors errors)
{
    private const double FrameSeconds = 1 / 60.0;
    private const int ListedKinds = 6;

    private readonly Dictionary<GameMessage, double> seconds = [];

    private static DuelSession? Session => Program.instance.kelcore is { showing: true, Session: { State.turns: > 0 } session } ? session : null;

    /// <summary>The seconds on the table, without those in which the AI thinks.</summary>
    public string Measure()
    {
        while (Session is not { IsPromptOpen: true, currentMessage: GameMessage.SelectIdleCmd })
        {
            Session?.chainCondition = KelCore.ChainCondition.No;
            if (Session is { IsIdle: false, Current.Package.Id: var id }) seconds[id] = seconds.GetValueOrDefault(id) + FrameSeconds;
            else Thread.Sleep(1); // other threads have to work
            tree.Loop.Step(FrameSeconds);
            errors.Check();
        }
        var longest = seconds.OrderByDescending(kind => kind.Value).Take(ListedKinds).Select(kind => $"{kind.Key} {kind.Value:0.0}");
        return $"{seconds.Values.Sum():0.0} s ({string.Join(", ", longest)})";
    }
}
