using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>
/// The curtain before a duel against somebody: both sit where the solo and the room page had them, until the table is there.
/// Then their faces go to their plates.
/// </summary>
internal sealed class SeatedDuelists : Component, IFlat
{
    private const double FlightSeconds = 0.6;
    private const float PlateShare = 0.14f;

    public Picture Near { get; set; } = null!;

    public Picture Far { get; set; } = null!;

    public Label NearName { get; set; } = null!;

    public Label FarName { get; set; } = null!;

    public void Seat(DuelCast cast)
    {
        (NearName.Text, FarName.Text) = (cast.Active(0).Name, cast.Active(1).Name);
        LoadAsync(Near, PictureOf(cast, 0)).Forget();
        LoadAsync(Far, PictureOf(cast, 1)).Forget();
    }

    public void GoTo(PlayerPlate near, PlayerPlate far)
    {
        Fly(Near, near.Avatar);
        Fly(Far, far.Avatar);
    }

    private static async Task<Texture?> PictureOf(DuelCast cast, int side)
    {
        if (cast.RoomSeatFor(side, cast.ActiveMember(side)) is >= 0 and var seat && PersonPicture.IsPerson(seat)) return await PersonPicture.LoadAsync(seat);
        var pictures = Program.instance.ScriptPictures;
        return await pictures.Characters.LoadPortraitAsync(cast.Active(side).Character?.id) ?? await pictures.Sources.Asset(PersonPicture.Guest);
    }

    private static async Task LoadAsync(Picture picture, Task<Texture?> loading)
    {
        picture.Node.Active = false; // a picture without a sprite is a plain area
        var portrait = await loading;
        if (!picture.Alive() || portrait is null) return;
        picture.Texture = portrait;
        picture.Node.Active = true;
    }

    private static void Fly(Picture portrait, Picture avatar)
    {
        var (rect, stage) = (portrait.Rect!, portrait.Node.Parent!.Rect!);
        if (PlaceOf(portrait) is not { } from || PlaceOf(avatar) is not { } to) return;
        rect.AnchoredTo(rect.AnchoredPosition + to - from, FlightSeconds).Eased(Ease.InOutCubic).OnRealTime();
        rect.ScaleTo(new Vector3(PlateShare, PlateShare, 1), FlightSeconds).Eased(Ease.InOutCubic).OnRealTime();

        Vector2? PlaceOf(Picture picture) => picture.Rect!.ToScreen(picture.Rect.Area.Center) is { } pixel ? stage.FromScreen(pixel) : null;
    }
}
