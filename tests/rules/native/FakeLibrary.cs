using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

/// <summary>A "native" rules engine whose entry points lead into the managed one.</summary>
internal static unsafe class FakeLibrary
{
    private static readonly Dictionary<nint, IRulesDuel> Duels = [];
    private static delegate* unmanaged<uint, CardData*, uint> cardReader;
    private static nint lastHandle;

    public static int OpenDuels => Duels.Count;

    /// <summary>Takes the place of the engine's next messages.</summary>
    public static byte[]? Told { get; set; }

    public static nint Find(string name) => name switch
    {
        "set_card_reader" => (nint)(delegate* unmanaged<nint, void>)&SetCardReader,
        "set_script_reader" or "set_message_handler" => (nint)(delegate* unmanaged<nint, void>)&Ignore,
        "create_duel" => (nint)(delegate* unmanaged<uint, nint>)&CreateDuel,
        "start_duel" => (nint)(delegate* unmanaged<nint, int, void>)&StartDuel,
        "end_duel" => (nint)(delegate* unmanaged<nint, void>)&EndDuel,
        "set_player_info" => (nint)(delegate* unmanaged<nint, int, int, int, int, void>)&SetPlayerInfo,
        "new_card" => (nint)(delegate* unmanaged<nint, uint, byte, byte, byte, byte, byte, void>)&NewCard,
        "new_tag_card" => (nint)(delegate* unmanaged<nint, uint, byte, byte, void>)&NewTagCard,
        "process" => (nint)(delegate* unmanaged<nint, int>)&Process,
        "get_message" => (nint)(delegate* unmanaged<nint, byte*, int>)&GetMessage,
        "get_log_message" => (nint)(delegate* unmanaged<nint, byte*, void>)&GetLogMessage,
        "set_responseb" => (nint)(delegate* unmanaged<nint, byte*, void>)&SetResponseB,
        "set_responsei" => (nint)(delegate* unmanaged<nint, uint, void>)&SetResponseI,
        "query_card" => (nint)(delegate* unmanaged<nint, byte, byte, byte, int, byte*, int, int>)&QueryCard,
        "query_field_count" => (nint)(delegate* unmanaged<nint, byte, byte, int>)&QueryFieldCount,
        "query_field_card" => (nint)(delegate* unmanaged<nint, byte, byte, int, byte*, int, int>)&QueryFieldCard,
        "query_field_info" => (nint)(delegate* unmanaged<nint, byte*, int>)&QueryFieldInfo,
        _ => 0,
    };

    [UnmanagedCallersOnly]
    private static void SetCardReader(nint reader) => cardReader = (delegate* unmanaged<uint, CardData*, uint>)reader;

    [UnmanagedCallersOnly]
    private static void Ignore(nint callback) { }

    [UnmanagedCallersOnly]
    private static nint CreateDuel(uint seed)
    {
        Duels.Add(++lastHandle, new ManagedEngine(new Cards()).CreateDuel(seed));
        return lastHandle;
    }

    [UnmanagedCallersOnly]
    private static void StartDuel(nint duel, int options) => Duels[duel].Start((uint)options);

    [UnmanagedCallersOnly]
    private static void EndDuel(nint duel) => Duels.Remove(duel);

    [UnmanagedCallersOnly]
    private static void SetPlayerInfo(nint duel, int player, int lifePoints, int hand, int draw) => Duels[duel].SetPlayer(player, lifePoints, hand, draw);

    [UnmanagedCallersOnly]
    private static void NewCard(nint duel, uint code, byte owner, byte player, byte location, byte sequence, byte position) =>
        Duels[duel].AddCard((int)code, owner, player, (CardLocation)location, sequence, (CardPosition)position);

    [UnmanagedCallersOnly]
    private static void NewTagCard(nint duel, uint code, byte owner, byte location) => Duels[duel].AddTagCard((int)code, owner, (CardLocation)location);

    [UnmanagedCallersOnly]
    private static int Process(nint duel)
    {
        Duels[duel].Process();
        return 1; // the real length comes with the messages
    }

    [UnmanagedCallersOnly]
    private static int GetMessage(nint duel, byte* into)
    {
        var told = Told ?? Duels[duel].TakeMessages();
        Told = null;
        return Copy(told, into);
    }

    [UnmanagedCallersOnly]
    private static void GetLogMessage(nint duel, byte* into) => *into = 0;

    [UnmanagedCallersOnly]
    private static void SetResponseB(nint duel, byte* answer) => Duels[duel].Answer(new ReadOnlySpan<byte>(answer, 64));

    [UnmanagedCallersOnly]
    private static void SetResponseI(nint duel, uint answer) => Duels[duel].Answer((int)answer);

    [UnmanagedCallersOnly]
    private static int QueryCard(nint duel, byte player, byte location, byte sequence, int fields, byte* into, int cache) =>
        Copy(Duels[duel].QueryCard(player, (CardLocation)location, sequence, (Query)fields), into);

    [UnmanagedCallersOnly]
    private static int QueryFieldCount(nint duel, byte player, byte location) => Duels[duel].CountCards(player, (CardLocation)location);

    [UnmanagedCallersOnly]
    private static int QueryFieldCard(nint duel, byte player, byte location, int fields, byte* into, int cache) =>
        Copy(Duels[duel].QueryCards(player, (CardLocation)location, (Query)fields), into);

    [UnmanagedCallersOnly]
    private static int QueryFieldInfo(nint duel, byte* into) => Copy(Duels[duel].QueryField(), into);

    private static int Copy(ReadOnlySpan<byte> from, byte* into)
    {
        from.CopyTo(new Span<byte>(into, from.Length));
        return from.Length;
    }

    private sealed class Cards : ICardSource
    {
        public bool TryGet(int code, out CardData card)
        {
            card = default;
            cardReader((uint)code, (CardData*)Unsafe.AsPointer(ref card));
            return card.Code != 0;
        }
    }
}
