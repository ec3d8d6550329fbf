using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;
using Corvane3.Utility;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>The clock on the mat: counts down the answer time of one side in real time, and empties a ring in that side's color.</summary>
public sealed class TimerHandler : Component
{
    /// <summary>The last seconds of the player's time can be heard.</summary>
    private const int SecondsHeard = 10;

    private Label text = null!;
    private MeshRenderer ring = null!;
    private bool duelStart, duelEnd, pause;
    private double pastTime, countedUntil;

    /// <summary>Seconds of the full ring. 0: the duel has no clock.</summary>
    public int timeLimit { get; set; }

    /// <summary>The side whose time runs; -1 before the first setting.</summary>
    public int Player { get; private set; } = -1;

    /// <summary>The seconds that side had when the clock was set.</summary>
    public int Time { get; private set; }

    public void SetTime(int player, int time)
    {
        Player = player;
        Time = time;
        (pastTime, countedUntil) = (0, Frame.Clock.WallTime);
        pause = false;
        ring.Tint = Node.Theme.Color(player == 0 ? "nearSide" : "farSide");
        Show();
    }

    /// <summary>Stops the near side's clock. The far side's time passes on the server whatever is shown here.</summary>
    public void Pause() => pause = true;

    public void StopPause() => pause = false;

    public void DuelStart()
    {
        (duelStart, duelEnd) = (true, false);
        Node.Active = timeLimit > 0;
        Tools.PlayAnimation(Node, "StartToPhase1");
    }

    /// <summary>Hides the clock. For the next duel on this table it is full again.</summary>
    public void DuelEnd()
    {
        SetTime(0, timeLimit);
        Pause();
        duelEnd = true;
        Node.Active = false;
    }

    protected override void OnCreated()
    {
        var parts = Node.Get<ElementObjectManager>()!;
        text = parts.GetElement<Label>("Text")!;
        ring = parts.GetElement<MeshRenderer>("Timer")!;
    }

    protected override void OnFrame()
    {
        var passed = Frame.Clock.WallTime - countedUntil;
        countedUntil += passed;
        if (!duelStart || duelEnd || Player < 0 || (pause && Player == 0)) return;
        pastTime += passed;
        Show();
    }

    /// <summary>Shows the time. The ring moves in whole seconds too, so that a running clock does not redraw the table in every frame.</summary>
    private void Show()
    {
        var seconds = (int)Math.Ceiling(Math.Max(0, Time - pastTime));
        if (text.Text == $"{seconds}") return;
        text.Text = $"{seconds}";
        if (Player == 0 && seconds is > 0 and <= SecondsHeard) Sounds.PlaySE("SE_DUEL_CLOCK");
        ring.Overrides.Set("_MaxTime", timeLimit > 0 ? (float)seconds / timeLimit : 0);
    }
}
