using Corvane3.Engine.Input;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Tells the presses that were meant for a screen from those that were only meant to open it.</summary>
public abstract partial class Servant
{
    /// <summary>Presses that follow each other faster are made without a look at what they do.</summary>
    private const double LookSeconds = 0.7;

    private double hurriedAt = double.NegativeInfinity;

    /// <summary>Enter, or the pad's button for it, is pressed in a quick row that began before the screen was there. Needs <see cref="FollowHurry"/>.</summary>
    internal bool IsHurried => inTransition || Game.ui_.IsCurtainSeen || Frame.Clock.RealTime < hurriedAt + LookSeconds;

    /// <summary>Called once a frame. Behind a curtain, only what is typed tells of Enter.</summary>
    protected void FollowHurry()
    {
        if (!IsHurried) return;
        if (UserInput.WasSubmitPressed || Game.Input.Now.Typing.Any(typing => typing.Key == Key.Enter)) hurriedAt = Frame.Clock.RealTime;
    }
}
