namespace Corvane3.Tools.Lab;

/// <summary>
/// Something that "lab scene" shows in a window and "lab flow" plays by itself: a view to try out, or the whole game.
/// A new class is found by itself.
/// </summary>
public interface ILabScene
{
    string Name { get; }

    /// <summary>Builds everything into the stage's tree. What is to go on from frame to frame hangs on its loop.</summary>
    void Start(LabStage stage);
}
