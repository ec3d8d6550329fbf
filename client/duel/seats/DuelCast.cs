using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.UI;
using Kestrel.Characters;
using Kestrel.Duel;
using Kestrel.Services;

namespace Corvane3.Duel;

/// <summary>Who plays in one showing: two sides of two members each, with their names, characters and portraits.</summary>
public sealed class DuelCast(DuelSession session)
{
    private readonly int[] active = new int[2];
    private Duelist[] slots = EmptySlots(), earlier = [];
    private bool isResolved;

    /// <summary>A portrait has been loaded.</summary>
    public event Action? PortraitLoaded;

    public bool IsTag { get; private set; }

    /// <summary>Whether the near side's turns are now those of the local player's partner.</summary>
    public bool IsPartnersTurn => !session.Setup.InIgnoranceReplay && IsPartner(0, active[0]);

    /// <summary>A worker reads the characters' lines.</summary>
    public Task LinesLoading { get; private set; } = Task.CompletedTask;

    /// <summary>
    /// The one of <see cref="SeatOptions.Seats"/> whose settings hold for a member. The local player always has the first, also in the second seat of a team.
    /// </summary>
    public string SettingsSeat(int side, int member) => IsPartner(side, member) ? $"{side}Tag" : $"{side}";

    /// <summary>Starts over with the names of the setup. In a tag duel the side that goes second begins with its partner.</summary>
    public void Build()
    {
        var setup = session.Setup;
        earlier = slots;
        slots = [new(setup.name_0), new(setup.name_0_tag), new(setup.name_1), new(setup.name_1_tag)];
        IsTag = setup.isTag;
        isResolved = false;
        active[0] = 0;
        active[1] = 0;
        if (IsTag) active[setup.isFirst ? 1 : 0] = 1;
    }

    public int ActiveMember(int side) => side is 0 or 1 ? active[side] : 0;

    public void SwapActiveMember(int side)
    {
        if (side is 0 or 1) active[side] ^= 1;
    }

    public Duelist? At(int side, int member)
    {
        EnsureResolved();
        return side is 0 or 1 && member is 0 or 1 ? slots[side * 2 + member] : null;
    }

    public Character? CharacterAt(int side, int member) => At(side, member)?.Character;

    /// <summary>Returns the duelist who plays now for this side.</summary>
    public Duelist Active(int side) => At(side, ActiveMember(side))!;

    public string? DisplayName(int side, int member) => At(side, member)?.Name;

    /// <summary>The name of a side's player, in a tag duel those of both, joined by a text for two.</summary>
    public string NamesOf(int side, string joint = "{0} and {1}")
    {
        var (player, partner) = (DisplayName(side, 0) ?? "", DisplayName(side, 1) ?? "");
        return IsTag ? Loc.Text(joint, player, partner) : player;
    }

    /// <summary>Who plays now for this side, for those who only watch. To a player the sides are "you" and "your opponent": null.</summary>
    public string? WatchedName(int side) =>
        session.Setup.InIgnoranceReplay && DisplayName(side, ActiveMember(side)) is { Length: > 0 } name ? name : null;

    public string? WireName(int side, int member) => At(side, member)?.KnownName;

    public Sprite? Portrait(int side, int member) => At(side, member)?.Portrait;

    public (Sprite? Picture, Material? Frame) Face(int side, int member) => At(side, member)?.Face ?? default;

    /// <summary>The member's seat in the room, or -1. Without a connection the near side sits first.</summary>
    public int RoomSeatFor(int side, int member)
    {
        if (side is not (0 or 1) || member < 0 || member > (IsTag ? 1 : 0)) return -1;
        var teamSize = IsTag ? 2 : 1;
        var isNearSecond = TcpHelper.HasRoom && MultiplayerService.SelfSeat() >= teamSize;
        return (isNearSecond ? 1 - side : side) * teamSize + member;
    }

    /// <summary>Starts to load the lines and portraits. Who has been here before keeps a portrait at once: the log shows it with the very next turn.</summary>
    public void BeginLoad()
    {
        EnsureResolved();
        var (language, cast) = (VoiceLineStore.CurrentLanguage(), slots.Select(slot => slot.Character).OfType<Character>().ToList());
        LinesLoading = Task.Run(() => cast.ForEach(character => VoiceLineStore.Prewarm(character.voiceIds, language)));
        foreach (var slot in slots.Where(slot => slot.Character is not null || slot.GuestFace is not null))
        {
            slot.Portrait ??= Array.Find(earlier, other => (other.Character, other.GuestFace) == (slot.Character, slot.GuestFace))?.Portrait;
            LoadPortraitAsync(slot).Forget();
        }
    }

    private bool IsPartner(int side, int member) =>
        side == 0 && !session.Setup.InIgnoranceReplay ? session.Setup.isTag && member != RoomServant.SelfType % 2 : member == 1;

    private static Duelist[] EmptySlots() => [new(""), new(""), new(""), new("")];

    /// <summary>Returns the character whose deck is played on a seat of the room, or the AI's own character.</summary>
    public static Character? CharacterOfSeat(int seat)
    {
        var self = MultiplayerService.SelfSeat();
        if (!TcpHelper.HasRoom) return CharacterRegistry.ForDeck(DuelSeats.SeatDeck(seat));
        if (seat == self) return CharacterRegistry.ForDeck(DeckKey.InUse.ToString());
        return (PersonPicture.IsAi(seat) ? AiCalled(RoomServant.players[seat]?.name) : null) ?? CharacterRegistry.ForDeck(DuelSeats.SeatDeck(seat))
            ?? (self >= 0 ? CharacterRegistry.ForDeck(DuelSeats.OpponentDeck) : null)
            ?? (RoomServant.TryGetOnlineAppearanceForPlayer(seat, out var look) ? CharacterRegistry.ById(look.CharacterId) : null)
            ?? CharacterRegistry.Named(RoomServant.players[seat]?.name);
    }

    /// <summary>Who an AI is, whosever deck it plays. Null for the one that plays for anybody.</summary>
    public static Character? AiCalled(string? name) => CharacterRegistry.Named(name) is { id: not BotRoster.DefaultId } character ? character : null;

    private void EnsureResolved()
    {
        if (isResolved) return;
        isResolved = true;
        var isOpenRoom = TcpHelper.HasRoom && RoomServant.Origin is RoomOrigin.Remote or RoomOrigin.LocalHost;
        foreach (var (index, slot) in slots.Index())
        {
            var (side, member) = (index / 2, index % 2);
            if (RoomSeatFor(side, member) is not (>= 0 and var seat)) continue;
            var recordedPerson = session.Setup.RecordedPerson(side, member);
            // An AI may have played with the deck of another character: the recorded name tells.
            slot.Character = CharacterRegistry.ById(recordedPerson?.CharacterId)
                ?? (TcpHelper.HasRoom ? null : CharacterRegistry.Named(slot.KnownName)) ?? CharacterOfSeat(seat);
            slot.IsPerson = recordedPerson is not null || isOpenRoom && DuelSeats.SeatDeck(seat) is null;
            slot.GuestFace = recordedPerson is null ? PersonPicture.GuestFaceOf(seat)
                : PersonPicture.GuestFace(session.Setup.HasSatSecond ? RoomSeatFor(1 - side, member) : seat);
        }
        if (session.Setup.condition == KelCore.Condition.Watch) return;
        foreach (var (member, near) in slots.Take(IsTag ? 2 : 1).Index())
            if (near.Character is null) near.GuestFace ??= PersonPicture.GuestFace(member);
    }

    private async Task LoadPortraitAsync(Duelist slot)
    {
        await slot.LoadPortraitAsync();
        if (slot.Portrait is not null && !session.IsOver && slots.Contains(slot)) PortraitLoaded?.Invoke();
    }
}
