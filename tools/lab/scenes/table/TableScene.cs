using Corvane3.Engine.Scene;

namespace Corvane3.Tools.Lab;

/// <summary>A table in lamplight with sixty cards, to look at the engine's space and to play with it by mouse, keys and pad.</summary>
public sealed class TableScene : ILabScene
{
    public string Name => "table";

    public void Start(LabStage stage)
    {
        var table = stage.Views.Make("lab/table/room");
        table.Get<LabTable>()!.Stage = stage;
        table.SetParent(stage.Tree.Root);
    }
}
