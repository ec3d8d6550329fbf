/*
 * Shows LabMenu as the current servant of a new program; it is added before InitializeAllServants
 * so that it is among those initialized, and card pictures come from LabPages.Card, which answers
 * null.
 */
namespace Corvane3.Tools.Lab;

/// <summary>The main menu as the player finds it.</summary>
public sealed class MenuScene : ILabScene
{
    public string Name => "menu";

    public void Start(LabStage stage)
    {
        var program = new Program(stage.Tree, stage.Input, stage.Views) { Desktop = stage.Desktop };
        program.ScriptPictures.Sources.Card = LabPages.Card;
        var menu = program.AddServant<LabMenu>();
        program.InitializeAllServants();
        program.currentServant = menu;
        menu.Show(menu.Depth);
    }
}
