using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>One row of the chat panel. A system line has neither name nor face.</summary>
public sealed class ChatLine : Component, IFlat
{
    public Label Message { get; set; } = null!;

    public Label? Speaker { get; set; }

    public Picture? Face { get; set; }

    /// <summary>Shows a chat line. In a duel the speaker has the same name and picture as on the plate.</summary>
    /// <param name="seat">The speaker's in the room.</param>
    public void Show(string name, string text, ChatPanel.PlayerPosition position, int seat)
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
        Face.Node.Active = false;
        if (new RoomSeat(seat).IsDuelist) RoomFace.ShowAsync(Face, seat, () => true).Forget();
    }

    private void ShowFace(Sprite? face, Material? frame)
    {
        (Face!.Sprite, Face.Material) = (face, frame);
        Face.Node.Active = face is not null;
    }
}
