using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>The first of the scene's screens.</summary>
public sealed class ToolkitMenu : Servant
{
    public override int Depth => 0;

    public override bool NeedExitButton => false;

    public override string Label_UI => "lab/toolkit/menu";

    /// <summary>Does not leave, since there is nothing behind this screen.</summary>
    public override void OnExit() => GetUI<ToolkitMenuUI>()!.Say("Nothing lies behind this screen.");
}
