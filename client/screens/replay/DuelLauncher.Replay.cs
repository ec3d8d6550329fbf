namespace Corvane3;

public static partial class DuelLauncher
{
    /// <inheritdoc cref="ReplaySelector.PlayReplay"/>
    [Contract] public static bool PlayReplay(string name) => Program.instance.replay.PlayReplay(name);
}
