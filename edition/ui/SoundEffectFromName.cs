using Corvane3.Engine.Scene;

namespace Corvane3;

/// <summary>Plays the sound effect that is named like its node.</summary>
public sealed class SoundEffectFromName : Component
{
    public string targetName => "SE_" + Node.Name.Replace("(Clone)", "", StringComparison.Ordinal);

    protected override void OnFirstFrame() => AudioManager.PlaySE(targetName.ToUpperInvariant());
}
