using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Tools.Lab;

public sealed class GalleryScene : ILabScene
{
    public string Name => "gallery";

    public void Start(LabStage stage)
    {
        var canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        stage.Views.Make("lab/gallery", canvas);
        canvas.SetParent(stage.Tree.Root);
    }
}
