using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>One row of the chat panel. A system line has neither name nor face.</summary>
public sealed class ChatLine : Component, IFlat
{
    public Label Message { get; set; } = null!;

    public Label? Speaker { get; set; }

    public Picture? Face { get; set; }

    /// <summary>In a duel the speaker has the same name and picture here as on the plate.</summary>
    public void Show(string name, string text, ChatPanel.PlayerPosition position)
    {
        Message.Text = text;
        if (Speaker is null || Face is null) return;
        Speaker.Text = name + ":";
        if (Program.instance.kelcore is { showing: true, Setup.isTag: false } duel && duel.GetUI<KelCoreUI>() is { } hud)
        {
            var plate = ChatPanel.IsNear(position) ? hud.NearPlate : hud.FarPlate;
            Speaker.Text = plate.NameText.Text + ":";
            ShowFace(plate.Avatar.Sprite, plate.Avatar.Material);
            return;
        }
        var context = position < ChatPanel.PlayerPosition.WatchMe ? Appearance.Condition.Duel : Appearance.Condition.Watch;
        var seat = $"{(ChatPanel.IsNear(position) ? 0 : 1)}{((int)position % 2 == 1 ? "Tag" : "")}";
        ShowFace(Appearance.Assets.Face(context, seat), Appearance.Assets.Frame(context, seat));
    }

    private void ShowFace(Sprite? face, Material? frame)
    {
        (Face!.Sprite, Face.Material) = (face, frame);
        Face.Node.Active = face is not null;
    }
}
