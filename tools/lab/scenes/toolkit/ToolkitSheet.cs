/*
 * Lets a sheet open another of its kind without closing itself.
 */
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

public sealed class ToolkitSheet : UIWidgetFullScreen
{
    public void OpenAnother() => Program.instance.Library.Make("lab/toolkit/sheet", Ui.popup).Get<ToolkitSheet>()!.Show();
}
