namespace Corvane3.Tools.Lab;

/// <summary>The game's next start, with the data that the last one left.</summary>
public sealed class GameAgainScene : GameScene
{
    public override string Name => "game-again";

    public override void Start(LabStage stage) => Play(stage);
}
