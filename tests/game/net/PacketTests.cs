using System.Reflection;
using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using FsCheck.Xunit;
using Client = Corvane3.Net.FromClient;
using Told = Corvane3.Net.FromServer;

namespace Corvane3.Tests.Game;

public class PacketTests
{
    private const int BodyLength = 2000;

    private delegate void Writing(ref MessageWriter to);

    private delegate bool Check(byte[] body);

    private static readonly (string Name, Check Check)[] Packets =
    [
        .. typeof(IPacket<>).Assembly.GetTypes()
            .Where(type => type.GetInterfaces().Any(one => one.IsGenericType && one.GetGenericTypeDefinition() == typeof(IPacket<>)))
            .Select(type => (type.FullName!, typeof(PacketTests).GetMethod(nameof(Survives), BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(type).CreateDelegate<Check>())),
    ];

    /// <summary>Whatever was read is written and read again without a difference.</summary>
    [Property]
    public void Every_packet_survives_a_round_trip(byte[] seed)
    {
        var body = new byte[BodyLength];
        for (var i = 0; i < BodyLength && seed.Length > 0; i++) body[i] = seed[i % seed.Length];
        foreach (var (name, check) in Packets) Assert.True(check(body), name);
    }

    [Fact]
    public void Clients_and_servers_of_others_know_these_bytes()
    {
        (string Expected, Writing Write)[] cases =
        [
            ("17 00000000 3100 3200 3700 2E00 3000 2E00 3000 2E00 3100 0000", (ref to) => to.Packet(new Client.ExternalAddress("127.0.0.1"))),
            ("10 4100 6E00" + Zeros(36), (ref to) => to.Packet(new Client.PlayerInfo("An"))),
            ("10" + string.Concat(Enumerable.Repeat("7800", 19)) + "0000", (ref to) => to.Packet(new Client.PlayerInfo(new string('x', 25)))),
            ("10" + string.Concat(Enumerable.Repeat("7800", 18)) + Zeros(4), (ref to) => to.Packet(new Client.PlayerInfo(new string('x', 18) + " xx"))),
            ("12 6213 CCCC00000000" + Zeros(40), (ref to) => to.Packet(new Client.JoinGame(Config.ClientVersion, ""))),
            ("02 02000000 01000000 0A000000 0B000000 0C000000", (ref to) => to.Packet(new Client.UpdateDeck([10, 11], [12]))),
            ("12 04030201 05 02 05 01 00 000000 401F0000 05 01 B400", (ref to) => to.Packet(new Told.JoinGame
            {
                BanlistHash = 0x01020304, CardPool = 5, Mode = 2, Rule = 5, NoCheckDeck = true, StartLp = 8000, StartHand = 5, DrawCount = 1,
                TimeLimit = 180,
            })),
            ("13 12", (ref to) => to.Packet(new Told.TypeChange(2, IsHost: true))),
            ("21 19", (ref to) => to.Packet(new Told.HsPlayerChange(1, PlayerChange.Ready))),
            ("21 13", (ref to) => to.Packet(new Told.HsPlayerChange(1, (PlayerChange)3))),
            ("02 02 000000 0A000060", (ref to) => to.Packet(new Told.ErrorMsg(Told.ErrorKind.Deck, 0x6000000A))),
            ("18 01 00 B400", (ref to) => to.Packet(new Told.TimeLimit(1, 180))),
            ("19 0300 4800 6900 0000", (ref to) => to.Packet(new Told.Chat(3, "Hi"))),
        ];
        foreach (var (expected, write) in cases)
        {
            var to = new MessageWriter();
            write(ref to);
            Assert.Equal(expected.Replace(" ", ""), Convert.ToHexString(to.Written));
        }
    }

    [Fact]
    public void A_name_may_fill_its_whole_field()
    {
        var full = new MessageReader([.. Enumerable.Repeat("A\0"u8.ToArray(), 20).SelectMany(unit => unit)]);
        Assert.Equal(new string('A', 20), Client.PlayerInfo.Read(ref full).Name);
    }

    [Fact]
    public void An_empty_game_message_is_too_short_like_any_other() => Assert.Throws<EndOfStreamException>(() => Package.Parse([]));

    private static string Zeros(int bytes) => new('0', bytes * 2);

    private static bool Survives<T>(byte[] body) where T : IPacket<T>, allows ref struct
    {
        byte[] first;
        try { first = Rewrite<T>(body); }
        catch (EndOfStreamException) { return true; }      // a deck of thousands of cards
        return Rewrite<T>(first).AsSpan().SequenceEqual(first);
    }

    private static byte[] Rewrite<T>(ReadOnlySpan<byte> body) where T : IPacket<T>, allows ref struct
    {
        var from = new MessageReader(body);
        var to = new MessageWriter();
        T.Read(ref from).Write(ref to);
        return to.Written.ToArray();
    }
}
