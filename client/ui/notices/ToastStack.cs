using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Short notices that slide in at the top right, stay for a moment and leave.</summary>
public static class ToastStack
{
    /// <summary>Shows a message. Without a parent, which means before the layer of notices exists, it waits for one.</summary>
    public static void Show(string message, Node? parent, ToastLevel level) => Program.instance.ToastQueue.Show(message, parent, level);

    public static Rgba AccentFor(ToastLevel level) => Program.instance.Library.Theme.Color(level switch
    {
        ToastLevel.Problem => "toastProblem",
        ToastLevel.Warning => "toastWarning",
        _ => "toastInfo",
    });
}
