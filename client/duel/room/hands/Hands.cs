using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI.Popup;

/// <summary>The protocol values of rock, paper and scissors, and the player's custom pictures for them.</summary>
internal static class Hands
{
    public const int Scissors = 1, Rock = 2, Paper = 3;

    /// <summary>Loads the custom pictures that exist; other buttons keep their default.</summary>
    public static async Task LoadPictures(Component owner, params (string Name, Node? Button)[] hands)
    {
        foreach (var (name, button) in hands)
        {
            var picture = await CustomPicture.LoadAsync(name);
            if (!owner.Alive()) return;
            if (picture is null || button?.GetInChildren<Picture>().FirstOrDefault() is not { } image) continue;
            image.Texture = picture;
            image.Tint = Rgba.White;
        }
    }
}
