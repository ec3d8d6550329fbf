using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>All that a scene finds when it starts. Whether a window stands around it is no concern of its own.</summary>
public sealed record LabStage(SceneTree Tree, InputCollector Input, IDesktop Desktop)
{
    /// <summary>The KEY=VALUE words that the scene was started with.</summary>
    public IReadOnlyList<string> Options { get; init; } = [];

    /// <summary>True if a person watches and plays, and no script.</summary>
    public bool HasPlayer { get; init; }

    /// <summary>Records the game's sound. Without one the game is silent.</summary>
    internal SoundRecorder? Recorder { get; init; }

    public FrameLoop Loop => Tree.Loop;

    public ViewLibrary Views { get; } = LabViews.Open();

    public string Option(string key, string fallback) =>
        Options.FirstOrDefault(word => word.StartsWith(key + "=", StringComparison.Ordinal))?[(key.Length + 1)..] ?? fallback;

    public int Number(string key, int fallback) =>
        int.TryParse(Option(key, $"{fallback}"), out var number) ? number : throw new LabUsageException($"{key} is no number");
}
