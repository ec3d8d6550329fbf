using Corvane3.Engine.Input;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Tells the presses that were meant for a screen from those that were only meant to open it.</summary>
public abstract partial class Servant
{
    /// <summary>Presses that follow each other faster are made without a look at what they do.</summary>
    private const double LookSeconds = 0.7;

    /// <summary>A press so soon after a curtain has half opened was meant for what lay there before.</summary>
    private const double GlimpseSeconds = 0.4;

    private double coveredAt = double.NegativeInfinity, hurriedAt = double.NegativeInfinity;

    /// <summary>
    /// Enter, or the pad's button for it, was meant for what the screen has replaced: it comes too soon, or in a quick row that began before the screen was
    /// there. Needs <see cref="FollowHurry"/>.
    /// </summary>
    internal bool IsHurried => inTransition || Frame.Clock.RealTime < Math.Max(coveredAt + GlimpseSeconds, hurriedAt + LookSeconds);

    /// <summary>Called once a frame. Behind a curtain, only what is typed tells of Enter.</summary>
    protected void FollowHurry()
    {
        if (Game.ui_.IsCurtainSeen) coveredAt = Frame.Clock.RealTime;
        if (!IsHurried) return;
        if (UserInput.WasSubmitPressed || Game.Input.Now.Typing.Any(typing => typing.Key == Key.Enter)) hurriedAt = Frame.Clock.RealTime;
    }
}
