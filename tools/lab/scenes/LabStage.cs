using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>All that a scene finds when it starts. Whether a window stands around it is no concern of its own.</summary>
public sealed record LabStage(SceneTree Tree, InputCollector Input, IDesktop Desktop)
{
    public FrameLoop Loop => Tree.Loop;

    public ViewLibrary Views { get; } = LabViews.Open();
}
