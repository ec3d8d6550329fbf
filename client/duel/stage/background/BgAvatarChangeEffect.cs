using Corvane3.Engine.Scene;

namespace LumoGame.Bg;

/// <summary>Names the effects and sounds with which a companion changes its form. It plays nothing itself.</summary>
public sealed class BgAvatarChangeEffect : Component, IStub
{
    public float delay { get; set; }

    public string? toMainLabel { get; set; }

    public string? toSubLabel { get; set; }

    public string? toMainSELabel { get; set; }

    public string? toSubSELabel { get; set; }

    /// <summary>Data cannot fill it, and nothing else does.</summary>
    public Node? toMainObj => null;

    public Node? toSubObj => null;
}
