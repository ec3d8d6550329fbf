/*
 * Each call makes a new sheet in the popup layer and shows it.
 */
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

public sealed class ToolkitPanel : SidePanel
{
    public void OpenSheet() => Program.instance.Library.Make("lab/toolkit/sheet", Ui.popup).Get<ToolkitSheet>()!.Show();
}
