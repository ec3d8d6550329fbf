namespace Corvane3.UI;

/// <summary>The lobby's page for the online platform.</summary>
public sealed class PageQuillnet : LobbyPage
{
    public override void SelectDefault() => Online.GetUI<OnlineServantUI>()?.ToggleQuillnet.Selectable?.Select();
}
