using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Tools.Lab;

public sealed class WallScene : ILabScene
{
    public string Name => "wall";

    public void Start(LabStage stage)
    {
        OpenData();
        var canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        var wall = Node.Flat("Wall");
        wall.Rect!.Stretch();
        wall.SetParent(canvas);
        canvas.SetParent(stage.Tree.Root);
        wall.Add<CardWall>();
    }

    /// <summary>Opens the data outside the loop, which waits here and would not continue the work.</summary>
    internal static void OpenData()
    {
        var loop = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        try { LabData.Open(new LabArguments([])); }
        finally { SynchronizationContext.SetSynchronizationContext(loop); }
    }
}
