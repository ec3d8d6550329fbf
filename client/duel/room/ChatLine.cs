using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>One row of the chat panel. A system line has neither name nor face.</summary>
public sealed class ChatLine : Component, IFlat
{
    public Label Message { get; set; } = null!;

    public Label? Speaker { get; set; }

    public Picture? Face { get; set; }

    /// <param name="speaker">Their face follows when it has been loaded. Null for a system line.</param>
    public void Show(string name, string text, Task<Duelist>? speaker)
    {
        Message.Text = text;
        if (speaker is null) return;
        Speaker!.Text = name + ":";
        Face!.Node.Active = false;
        ShowAsync(speaker).Forget();
    }

    private async Task ShowAsync(Task<Duelist> coming)
    {
        var speaker = await coming;
        await speaker.LoadPortraitAsync();
        if (!this.Alive()) return;
        (Face!.Sprite, Face.Material) = speaker.Face;
        Face.Node.Active = Face.Sprite is not null;
    }
}
