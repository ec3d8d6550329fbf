using Corvane3.Engine.Window;

namespace Corvane3.Tools.Lab;

/// <summary>A table in lamplight with sixty cards, to look at the engine's space and to play with it by mouse, keys and pad.</summary>
public sealed class TableScene : ILabScene
{
    public string Name => "table";

    public void Start(LabStage stage)
    {
        var table = stage.Views.Make("lab/table/room");
        table.Get<LabTable>()!.Views = stage.Views;
        if (stage.Desktop is SdlDesktop) table.Add<LabMusic>().Address = "BGM_DUEL_NORMAL_01"; // a flow has nobody to listen
        table.SetParent(stage.Tree.Root);
    }
}
