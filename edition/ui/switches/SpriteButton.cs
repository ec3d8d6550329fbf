using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A button whose state is told by the pictures that it shows.</summary>
internal static class SpriteButton
{
    /// <summary>Shows a picture, and another one under the pointer and while it is pressed.</summary>
    public static void Show(Node node, Sprite? normal, Sprite? hover)
    {
        if (node.Get<Picture>() is { } picture) picture.Sprite = normal;
        if (node.Get<Button>() is not { } button) return;
        button.Sprites = button.Sprites with { Highlighted = hover, Pressed = hover };
        button.Look = button.Look; // the state that holds takes its new picture
    }
}
