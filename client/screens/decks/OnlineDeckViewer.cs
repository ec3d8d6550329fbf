namespace Corvane3.UI;

/// <summary>Decks that others have shared.</summary>
public sealed class OnlineDeckViewer() : UnbuiltServant("在线卡组", "Online Decks")
{
    public override int Depth => 5;
}
