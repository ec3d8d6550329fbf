/*
 * Sets up a screen that returns to the menu, so the menu servant must be registered before this
 * one is initialized.
 */
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>Ten thousand rows.</summary>
public sealed class ToolkitRows : Servant
{
    public override int Depth => 3;

    public override string Label_UI => "lab/toolkit/rows";

    public override void Initialize()
    {
        base.Initialize();
        returnServant = Game.servants.OfType<ToolkitMenu>().First();
    }
}
