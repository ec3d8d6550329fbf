/*
 * Puts the gallery page on a flat canvas with a LabBridge to answer it, and hangs the canvas in
 * the tree only when it is complete.
 */
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Tools.Lab;

/// <summary>Every component of the script pages.</summary>
public sealed class PageGalleryScene : ILabScene
{
    public string Name => "pages";

    public void Start(LabStage stage)
    {
        var canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        stage.Views.Make("pieces/ground", canvas);
        LabPages.Add(canvas, "gallery", new LabBridge());
        canvas.SetParent(stage.Tree.Root);
    }
}
