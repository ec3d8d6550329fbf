using System.Globalization;
using Corvane3.Engine.Drawing;
using Corvane3.Media;
using Corvane3.Net;
using Kestrel.Characters;
using SkiaSharp;

namespace Corvane3.UI;

/// <summary>
/// What a person in an open room is shown by where two sit at a table: the account's avatar or the icon that they have chosen, in a frame,
/// else a guest whom nobody knows. The owner of the deck says nothing there, since both may play the same one.
/// </summary>
internal static class PersonPicture
{
    /// <summary>A portrait for who has none: a person in an open room, and who sits behind a deck of the player's own.</summary>
    public const string Guest = "Portrait/1/tan+chestnut+short+hood+scarf+slate+ochre+calm";

    private const string Prefix = "person:";
    private const int Size = 768, FrameSize = 400, FrameTop = 190, Cut = 36;

    /// <summary>One for each seat of a team duel.</summary>
    private static readonly string[] Guests =
    [
        Guest, "Portrait/1/brown+black+short+hood+coat+plum+linen+calm",
        "Portrait/1/fair+red+short+hood+shawl+moss+linen+calm", "Portrait/1/dark+gray+short+hood+coat+rust+slate+calm",
    ];

    private static Program Game => Program.instance;

    /// <summary>An AI has the name of a character and announces no looks.</summary>
    public static bool IsAi(int seat) =>
        new RoomSeat(seat).IsDuelist && seat != MultiplayerService.SelfSeat()
        && RoomServant.players[seat] is { Appearance: null } player && CharacterRegistry.Named(player.name) is not null;

    public static bool IsPerson(int seat) =>
        RoomServant.Origin is RoomOrigin.Remote or RoomOrigin.LocalHost && RoomServant.players[seat] is not null && !IsAi(seat);

    /// <summary>Returns the page's key for the picture, which changes with the person and their choice.</summary>
    public static string KeyOf(int seat) => $"{Prefix}{seat}:{ChosenIcon(seat)}:{(Game.IsInPlatformRoom ? RoomServant.players[seat]?.name : "")}";

    /// <summary>Null if the key is that of another picture.</summary>
    public static int? SeatOf(string key) =>
        key.StartsWith(Prefix, StringComparison.Ordinal) ? int.Parse(key.AsSpan(Prefix.Length, 1), CultureInfo.InvariantCulture) : null;

    /// <summary>Returns the address of the small face of a person who has chosen none. Null for an AI, and outside open rooms.</summary>
    public static string? GuestFaceOf(int seat) => TcpHelper.HasRoom && IsPerson(seat) ? GuestFace(seat) : null;

    public static string GuestFace(int seat) => Guests[seat % Guests.Length].Replace("Portrait/", "Avatar/", StringComparison.Ordinal);

    public static async Task<Texture?> LoadAsync(int seat)
    {
        if (Game.IsInPlatformRoom && RoomServant.players[seat] is { } player && await Game.PlatformAvatars.GetAvatarAsync(player.name) is { } avatar)
            return Framed(new Sprite(avatar));
        if (ChosenIcon(seat) is { } code && await Game.items.LoadConcreteItemIconAsync(code, Items.ItemType.Face, IsOwn(seat) ? 0 : 1) is { } icon)
            return Framed(icon);
        return await Game.ScriptPictures.Sources.Asset(Guests[seat % Guests.Length]);
    }

    private static bool IsOwn(int seat) => seat == MultiplayerService.SelfSeat();

    private static string? ChosenIcon(int seat)
    {
        var code = IsOwn(seat) ? Config.Get(SeatOptions.Item(DuelMode.Duel, "Face", "0"))
            : RoomServant.TryGetOnlineAppearanceForPlayer(seat, out var look) ? $"{look.Face}" : "";
        return DuelAvatars.IsChosen(Items.ItemType.Face, code) ? code : null;
    }

    /// <summary>Hangs the picture where the heads of portraits are.</summary>
    private static Texture Framed(Sprite picture) => Texture.Paint("Person", Size, Size, canvas =>
    {
        var box = SKRect.Create((Size - FrameSize) / 2f, FrameTop, FrameSize, FrameSize);
        using var path = Plates.CutCorners(box, Cut);
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        canvas.DrawSprite(picture, box);
        canvas.Restore();
        Plates.Inlay(canvas, path, 7);
    }, mipLevels: true);
}
