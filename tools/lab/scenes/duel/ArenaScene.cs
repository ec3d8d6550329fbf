using Corvane3.Loop;
using Kestrel.Bot;

namespace Corvane3.Tools.Lab;

/// <summary>
/// The game with the arena running: <c>lab scene arena a="Good Boots" b="Nine Fathoms" n=3</c>. Further options: ea and eb (executors), seed,
/// journal (a folder), out (a copy of the report), verbose=1.
/// </summary>
public sealed class ArenaScene : DuelScene
{
    public override string Name => "arena";

    protected override void Begin(LabStage stage) => Run(new ArenaConfig
    {
        deckA = stage.Option("a", "Good Boots"),
        deckB = stage.Option("b", "Letters Come Home"),
        executorA = stage.Option("ea", ""),
        executorB = stage.Option("eb", ""),
        n = stage.Number("n", 3),
        seed = stage.Number("seed", 0),
        verboseBots = stage.Number("verbose", 0) != 0,
        journalDir = FullPath(stage.Option("journal", "")),
        outPath = FullPath(stage.Option("out", "")),
    }).Forget();

    private static string? FullPath(string path) => path == "" ? null : Path.GetFullPath(path);

    private static async Task Run(ArenaConfig config) =>
        Program.instance.ui_.Alert("Arena", (await BotArena.RunAsync(config, ct: Frame.Ending)).summary!);
}
