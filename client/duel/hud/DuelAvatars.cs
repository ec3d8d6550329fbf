using Corvane3.Duel;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Net;
using Kestrel.Duel;

namespace Corvane3.UI;

/// <summary>
/// Chooses each duelist's picture: a speaking character's expression, else the character's portrait, else the profile face in its frame.
/// </summary>
public sealed class DuelAvatars(PlayerPlate near, PlayerPlate far)
{
    private const int SquareSize = 280, SquareRaise = 10, CropLeft = 80, CropSize = 240;
    private readonly Seat[] seats = [new(near), new(far)];
    private readonly Dictionary<string, Sprite> expressions = [];
    private int faceVersion, expressionVersion;

    private static Program Game => Program.instance;

    private static DuelSetup Setup => Game.kelcore.Setup;

    /// <summary>Takes the faces and frames of those who play now from the appearance settings and the room.</summary>
    public void SetFace()
    {
        faceVersion++;
        var context = Setup.condition switch
        {
            KelCore.Condition.Watch => Appearance.Condition.Watch,
            KelCore.Condition.Replay => Appearance.Condition.Replay,
            _ => Appearance.Condition.Duel,
        };
        foreach (var (side, seat) in seats.Index())
        {
            var name = $"{side}{(IsPartner(side) ? "Tag" : "")}";
            seat.Frame = Appearance.Assets.Frame(context, name);
            SetFaceWhenCharaOff(Appearance.Assets.Face(context, name), side);
        }
        ApplyOnlineFacesAsync().Forget();
    }

    /// <summary>Stores a side's profile face, which shows while no character stands for that side.</summary>
    public void SetFaceWhenCharaOff(Sprite? face, int side)
    {
        seats[side].Face = face;
        ReapplyCharacterFaces();
    }

    /// <summary>Call it when a portrait has arrived.</summary>
    public void ReapplyCharacterFaces()
    {
        foreach (var (side, seat) in seats.Index())
        {
            var portrait = HasChosenOwnFace(side) ? null : DuelCharacters.Portrait(side);
            if ((seat.Expression ?? portrait) is { } character) seat.Plate.SetFace(character, frame: null);
            else seat.Plate.SetFace(seat.Face, seat.Frame);
        }
    }

    /// <summary>Follows the voice switch: with voices the configured characters show their first expression.</summary>
    public void CheckCharaFace()
    {
        if (Setup.NeedVoice) SetCharacterDefaultFace();
        else CloseCharaFace();
    }

    public void SetCharacterDefaultFace()
    {
        SetCharacterFace(Config.Get(Setup.ModeKey("Character0")), 1, isNear: true);
        SetCharacterFace(Config.Get(Setup.ModeKey("Character1")), 1, isNear: false);
    }

    public void SetCharacterFace(string character, int expression, bool isNear, float delay = 0) =>
        SetCharacterFaceAsync($"sn{character}_3_{Math.Max(1, expression)}", seats[isNear ? 0 : 1], delay).Forget();

    /// <summary>Drops the expressions, also those that are still to come.</summary>
    public void CloseCharaFace()
    {
        expressionVersion++;
        foreach (var seat in seats) seat.Expression = null;
        ReapplyCharacterFaces();
    }

    /// <summary>On the near side of a played duel the plain face is the local player's, whichever seat that is.</summary>
    private static bool IsPartner(int side)
    {
        var isLocalSecond = side == 0 && Setup is { condition: KelCore.Condition.Duel, isTag: true } && RoomServant.SelfType is not (0 or 2);
        return DuelRoster.ActiveMember(side) == 1 != isLocalSecond;
    }

    /// <summary>The starter decks belong to characters, whose portraits would otherwise hide what the player has chosen.</summary>
    private static bool HasChosenOwnFace(int side) =>
        side == 0 && Setup.condition == KelCore.Condition.Duel && !IsPartner(side)
        && (Config.GetBool("OverrideDeckAppearance")
            || Config.Get("DuelFace0") != $"{Game.items.faces[0].id}" || Config.Get("DuelFrame0") != $"{Game.items.frames[0].id}");

    private static Sprite Prepare(Texture picture)
    {
        var square = picture.Width == picture.Height
            ? TextureManager.CreateCenteredTexture(picture, SquareSize, 0, SquareRaise)
            : TextureManager.GetCroppingTex(picture, CropLeft, 0, CropLeft + CropSize, CropSize);
        TextureManager.ReplaceTransparentPixelsWithColor(square, 0, 0, 0, byte.MaxValue);
        return new Sprite(square);
    }

    private async Task SetCharacterFaceAsync(string address, Seat seat, float delay)
    {
        var version = expressionVersion;
        await Game.kelcore.Session.Delay(delay);
        if (!expressions.ContainsKey(address) && Game.Assets.Has(address) && await Game.Assets.Catalog.LoadAsync<Texture>(address) is { } picture)
            expressions[address] = Prepare(picture);
        if (version != expressionVersion || !expressions.TryGetValue(address, out var sprite)) return;
        seat.Expression = sprite;
        ReapplyCharacterFaces();
    }

    /// <summary>In a duel of the platform, the avatars of the accounts win over all other faces.</summary>
    private async Task ApplyOnlineFacesAsync()
    {
        var version = faceVersion;
        if (Setup.condition == KelCore.Condition.Duel) await ApplyOnlineOpponentFaceAsync();
        if (!Game.IsInPlatformRoom) return;
        for (var side = 0; side < seats.Length; side++)
        {
            var avatar = await Game.PlatformAvatars.GetAvatarAsync(DuelRoster.WireName(side, DuelRoster.ActiveMember(side)) ?? "");
            if (version != faceVersion) return;
            if (avatar is not null) SetFaceWhenCharaOff(new Sprite(avatar), side);
        }
    }

    /// <summary>The far player's own choice, as the room has synced it.</summary>
    private async Task ApplyOnlineOpponentFaceAsync()
    {
        var version = faceVersion;
        var member = Setup.isTag ? DuelRoster.ActiveMember(1) : 0;
        if (SyncedAppearance(member) is not { } look) return;
        var (face, frame) = await OnlineAvatar.LoadAsync(look, iconSeat: member == 1 ? 3 : 1);
        if (version != faceVersion || SyncedAppearance(member) != look) return;
        seats[1].Frame = frame ?? seats[1].Frame;
        SetFaceWhenCharaOff(face ?? seats[1].Face, 1);
    }

    private static OnlineAppearanceData? SyncedAppearance(int member) =>
        RoomServant.TryGetOnlineAppearanceForOpponent(member, out var look) || RoomServant.TryGetOnlineAppearanceForOpponent(0, out look) ? look : null;

    private sealed class Seat(PlayerPlate plate)
    {
        public PlayerPlate Plate { get; } = plate;

        public Sprite? Face { get; set; }

        public Material? Frame { get; set; }

        public Sprite? Expression { get; set; }
    }
}
