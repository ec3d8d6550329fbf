namespace Corvane3.UI;

public sealed partial class UIManager
{
    /// <summary>The chat panel, made at first use, and kept with its lines.</summary>
    public ChatPanel chatPanel => field ??= SidePanels.AddView("UIWidges/ChatPanel").Get<ChatPanel>()!;
}
