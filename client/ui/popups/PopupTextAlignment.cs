namespace Corvane3.UI.Popup;

/// <summary>The horizontal alignment of the lines in a <see cref="PopupText"/>.</summary>
public enum PopupTextAlignment
{
    Left = 1,
    Center = 2,
    Right = 4,
}
