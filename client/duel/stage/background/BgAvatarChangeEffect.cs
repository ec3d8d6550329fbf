using Corvane3.Engine.Scene;
using Corvane3;

namespace LumoGame.Bg;

/// <summary>Names the effects and sounds with which a companion changes its form. It plays nothing itself.</summary>
public sealed class BgAvatarChangeEffect : Component, IStub
{
    public float delay { get; set; }

    [Contract] public string? toMainLabel { get; set; }

    [Contract] public string? toSubLabel { get; set; }

    [Contract] public string? toMainSELabel { get; set; }

    [Contract] public string? toSubSELabel { get; set; }

    /// <summary>Data cannot fill it, and nothing else does.</summary>
    [Contract] public Node? toMainObj => null;

    [Contract] public Node? toSubObj => null;
}
