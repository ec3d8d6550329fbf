using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>One value on a <see cref="CardSheet"/>, marked where an effect has changed it.</summary>
public sealed class CardValue : Component, IFlat
{
    public Picture Icon { get; set; } = null!;

    public Node Outline { get; set; } = null!;

    public Label Text { get; set; } = null!;

    /// <summary>The triangle before a changed number, for those who can't tell the colors apart.</summary>
    public static string SignOf(long difference) => difference switch { > 0 => "<size=55%>▲</size>", < 0 => "<size=55%>▼</size>", _ => "" };

    /// <summary>Shows a kind, such as the race.</summary>
    public void Show(Sprite icon, string name, bool isChanged)
    {
        Show(name, 0, icon);
        Outline.Active = isChanged;
    }

    /// <summary>Shows a number, marked if it lies above or below the printed one.</summary>
    public void Show(string value, long difference, Sprite? icon = null)
    {
        Node.Active = true;
        (Icon.Sprite, Icon.Tint) = (icon, icon is null ? Rgba.Clear : Rgba.White);
        Text.Text = SignOf(difference) + value;
        Text.Tint = Node.Theme.Color(difference switch { > 0 => "valueAbove", < 0 => "valueBelow", _ => "ivory" });
    }

    public void Hide() => Node.Active = false;
}
