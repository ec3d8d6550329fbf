namespace Corvane3.UI;

/// <summary>A card's face as large as the screen allows.</summary>
public sealed class CardEnlargement : UIWidgetFullScreen
{
    public CardRawImageHandler Face { get; set; } = null!;

    public void Show(int code)
    {
        Face.SetCard(code);
        Show();
    }
}
