using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>A few screens that open pages, popups, panels and long lists, to be used by mouse, keys or pad.</summary>
public sealed class ToolkitScene : ILabScene
{
    public string Name => "toolkit";

    public void Start(LabStage stage)
    {
        Config.Set(ClientOptions.Layout, stage.Tree.HasMobileLayout ? LayoutChoice.Mobile : LayoutChoice.Desktop);
        var program = new Program(stage.Tree, stage.Input, stage.Views) { Desktop = stage.Desktop };
        program.ui_.ChangeLayout();
        var menu = program.AddServant<ToolkitMenu>();
        program.AddServant<ToolkitRows>();
        program.AddServant<ToolkitSettings>();
        program.InitializeAllServants();
        program.currentServant = menu;
        menu.Show(menu.Depth);
    }
}
