using Corvane3.Engine.Views;

namespace LumoGame.Bg;

/// <summary>A sound that follows a trigger after a delay.</summary>
public sealed class BgEffectAdditionalSe : IRecord
{
    /// <summary>The name of the trigger.</summary>
    public string animationName { get; set; } = "";

    public string seLabel { get; set; } = "";

    public float time { get; set; }
}
