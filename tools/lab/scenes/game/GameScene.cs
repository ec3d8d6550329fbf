namespace Corvane3.Tools.Lab;

/// <summary>The whole game as a player has it who starts it for the first time.</summary>
public class GameScene : ILabScene
{
    public virtual string Name => "game";

    private static string Data => Path.Combine(Places.Root, "build", "lab-data");

    public virtual void Start(LabStage stage)
    {
        if (Directory.Exists(Data)) Directory.Delete(Data, recursive: true);
        Play(stage);
    }

    protected static void Play(LabStage stage, params string[] arguments)
    {
        new DataFolder(Data).Enter();
        GameStart.ReadOptions();
        new GameStart(stage.Tree, stage.Input, stage.Views) { Arguments = arguments }.Begin().Desktop = stage.Desktop;
    }
}
