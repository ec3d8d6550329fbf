/*
 * Keeps one of three pages active by its name; the first frame turns the Sound tab on.
 */
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

public sealed class ToolkitSettingsUI : ServantUI
{
    /// <summary>Shows the page of a tab.</summary>
    public void Turn(string page)
    {
        // A name that matches none hides all three.
        foreach (var name in new[] { "Sound", "Screen", "Duel" }) Manager!.GetElement("Page" + name)!.Active = name == page;
    }

    protected override void OnFirstFrame() => Manager!.GetElement<SelectionToggle>("TabSound")!.SetToggleOn();
}
