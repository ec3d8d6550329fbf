using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>One row of the chat panel. A system line has neither name nor face.</summary>
public sealed class ChatLine : Component, IFlat
{
    public Label Message { get; set; } = null!;

    public Label? Speaker { get; set; }

    public Picture? Face { get; set; }

    public void Show(string name, string text, ChatPanel.PlayerPosition position)
    {
        Message.Text = text;
        if (Speaker is null || Face is null) return;
        Speaker.Text = name + ":";
        var context = position < ChatPanel.PlayerPosition.WatchMe ? Appearance.Condition.Duel : Appearance.Condition.Watch;
        var seat = $"{(ChatPanel.IsNear(position) ? 0 : 1)}{((int)position % 2 == 1 ? "Tag" : "")}";
        (Face.Sprite, Face.Material) = (Appearance.Assets.Face(context, seat), Appearance.Assets.Frame(context, seat));
        Face.Node.Active = Face.Sprite is not null;
    }
}
