using Corvane3.Duel;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Net;
using Kestrel.Duel;

namespace Corvane3.UI;

/// <summary>
/// Brings the pictures of those who play onto their plates, as <see cref="Duelist"/> says. While character voices are on, the speakers'
/// expressions take their place.
/// </summary>
public sealed class DuelAvatars(PlayerPlate near, PlayerPlate far)
{
    private const int SquareSize = 280, SquareRaise = 10, CropLeft = 80, CropSize = 240;
    private readonly Seat[] seats = [new(near), new(far)];
    private readonly Dictionary<string, Sprite> expressions = [];
    private int faceVersion, expressionVersion;

    private static Program Game => Program.instance;

    private static DuelSetup Setup => Game.kelcore.Setup;

    private static DuelCast Cast => Game.kelcore.Session.Cast;

    /// <summary>Finds out what there is to show of both sides, also of partners: the result shows them even if they have not played.</summary>
    public void SetFace()
    {
        faceVersion++;
        for (var side = 0; side < seats.Length; side++)
        {
            DressAsync(side, member: 0).Forget();
            if (Cast.IsTag) DressAsync(side, member: 1).Forget();
        }
    }

    /// <summary>Shows the faces again. Call it when a portrait has arrived.</summary>
    public void ReapplyCharacterFaces()
    {
        foreach (var (side, seat) in seats.Index())
        {
            var (picture, frame) = seat.Expression is { } expression ? (expression, null) : Cast.Active(side).Face;
            seat.Plate.SetFace(picture, frame);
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
        SetCharacterFace(DuelCharacters.VoiceId(0), 1, isNear: true);
        SetCharacterFace(DuelCharacters.VoiceId(1), 1, isNear: false);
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

    /// <summary>Gives a duelist the icon and frame of the settings. If the player has not chosen them, a portrait goes first.</summary>
    internal static void Dress(Duelist duelist, DuelMode mode, string seat)
    {
        var isOverride = mode == DuelMode.Duel && seat == "0" && Config.Get(GameOptions.OverrideDeckAppearance);
        duelist.Plain = (Appearance.Assets.Face(mode, seat), Appearance.Assets.Frame(mode, seat));
        duelist.Icon = isOverride || IsChosen(Items.ItemType.Face, Config.Get(SeatOptions.Item(mode, "Face", seat))) ? duelist.Plain.Icon : null;
        duelist.Frame = isOverride || IsChosen(Items.ItemType.Frame, Config.Get(SeatOptions.Item(mode, "Frame", seat))) ? duelist.Plain.Frame : null;
    }

    /// <summary>Gives a duelist the icon and frame that a player has announced to the room.</summary>
    internal static async Task DressAsync(Duelist duelist, OnlineAppearanceData look, int iconSeat)
    {
        var (icon, frame) = await OnlineAvatar.LoadAsync(look, iconSeat);
        if (IsChosen(Items.ItemType.Face, $"{look.Face}")) duelist.Icon = icon ?? duelist.Icon;
        if (IsChosen(Items.ItemType.Frame, $"{look.Frame}")) duelist.Frame = frame ?? duelist.Frame;
    }

    /// <summary>True if the player has chosen this item. The first one of a kind is the default, and some clients announce none.</summary>
    internal static bool IsChosen(Items.ItemType kind, string code) => code is not ("" or "0") && code != $"{Game.items.ListOf(kind)[0].id}";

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
        var (version, wish) = (expressionVersion, ++seat.LastWish);
        await Game.kelcore.Session.Delay(delay);
        if (!expressions.ContainsKey(address) && Game.Assets.Has(address) && await Game.Assets.Catalog.LoadAsync<Texture>(address) is { } picture)
            expressions[address] = Prepare(picture);
        if (version != expressionVersion || wish < seat.MetWish || !expressions.TryGetValue(address, out var sprite)) return;
        (seat.Expression, seat.MetWish) = (sprite, wish);
        ReapplyCharacterFaces();
    }

    private async Task DressAsync(int side, int member)
    {
        var (version, duelist) = (faceVersion, Cast.At(side, member)!);
        Dress(duelist, Setup.Mode, Cast.SettingsSeat(side, member));
        ReapplyCharacterFaces();
        if (Setup.condition == KelCore.Condition.Replay)
        {
            if (!Setup.RecordedLooks.TryGetValue(Setup.SpeakerOf(side, member), out var worn)) return;
            var recorded = new Duelist("");
            await DressAsync(recorded, worn, iconSeat: side + 2 * member);
            if (version != faceVersion) return;
            (duelist.Icon, duelist.Frame) = (duelist.Icon ?? recorded.Icon, duelist.Frame ?? recorded.Frame);
            ReapplyCharacterFaces();
            return;
        }
        if (!TcpHelper.HasRoom || Cast.RoomSeatFor(side, member) is not (>= 0 and var seat)) return;

        if (seat != MultiplayerService.SelfSeat() && RoomServant.TryGetOnlineAppearanceForPlayer(seat, out var look))
        {
            await DressAsync(duelist, look, iconSeat: side + 2 * member);
            if (version != faceVersion) return;
            ReapplyCharacterFaces();
        }
        if (!Game.IsInPlatformRoom || RoomServant.players[seat] is not { } player) return;
        if (await Game.PlatformAvatars.GetAvatarAsync(player.name) is { } avatar) duelist.Avatar = new Sprite(avatar);
        if (version == faceVersion) ReapplyCharacterFaces();
    }

    private sealed class Seat(PlayerPlate plate)
    {
        public PlayerPlate Plate { get; } = plate;

        public Sprite? Expression { get; set; }

        public int LastWish { get; set; }

        /// <summary>The newest wish that was met. An expression can take longer to paint than its line lasts, and must not come back after it.</summary>
        public int MetWish { get; set; }
    }
}
