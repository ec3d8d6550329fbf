using System.Reflection;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;
using FsCheck.Xunit;

namespace Corvane3.Tests.Rules;

/// <summary>Whatever bytes arrive, what was read from them is written and read again without a difference.</summary>
public class RoundTripTests
{
    /// <summary>Enough for any list that a random count can ask for.</summary>
    private const int BodyLength = 70_000;

    private delegate bool Check(byte[] body);

    private static readonly (string Name, Check Check)[] Messages =
    [
        .. typeof(GameMessages).Assembly.GetTypes()
            .Where(type => type.GetInterfaces().Any(one => one.IsGenericType && one.GetGenericTypeDefinition() == typeof(IMessage<>)))
            .Select(type => (type.Name, typeof(RoundTripTests).GetMethod(nameof(Survives), BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(type).CreateDelegate<Check>())),
    ];

    [Property(MaxTest = 30)]
    public void Every_message(byte[] seed)
    {
        var body = Repeat(seed);
        foreach (var (name, check) in Messages) Assert.True(check(body), name);
    }

    [Property]
    public void A_card_record(byte[] seed)
    {
        const Query anything = (Query)0xFFFFFF;
        var fields = new MessageReader(Repeat(seed));
        var card = new CardQuery
        {
            Fields = (Query)fields.Int() & anything, Code = fields.Int(), Place = fields.One<CardPlace>(), Alias = fields.Int(),
            Type = (CardType)fields.Int(), Level = fields.Int(), Rank = fields.Int(), Attribute = (CardAttribute)fields.Int(),
            Race = (CardRace)fields.Int(), Attack = fields.Int(), Defence = fields.Int(), BaseAttack = fields.Int(),
            BaseDefence = fields.Int(), Reason = fields.Int(), ReasonCard = fields.Int(), EquipTarget = fields.One<CardPlace>(),
            Targets = fields.List<CardPlace>(), Overlays = fields.List<int>(), Counters = fields.List<int>(), Owner = fields.Int(),
            Status = fields.Int(), LScale = fields.Int(), RScale = fields.Int(), LinkRating = fields.Int(),
            LinkMarker = (CardLinkMarker)fields.Int(),
        };
        var written = new MessageWriter();
        card.Write(ref written);
        CardQuery.WriteHidden(ref written);

        var from = new MessageReader(written.Written);
        var read = CardQuery.Read(ref from);
        var again = new MessageWriter();
        read.Write(ref again);
        Assert.Equal(written.Written[..^CardQuery.HiddenLength], again.Written);
        Assert.Equal(CardQuery.HiddenLength, from.Left);
    }

    private static bool Survives<T>(byte[] body) where T : IMessage<T>, allows ref struct
    {
        var first = Rewrite<T>(body, out _);
        return Rewrite<T>(first, out var left).AsSpan().SequenceEqual(first) && left == 0;
    }

    private static byte[] Rewrite<T>(ReadOnlySpan<byte> body, out int left) where T : IMessage<T>, allows ref struct
    {
        var from = new MessageReader(body);
        var to = new MessageWriter();
        T.Read(ref from).Write(ref to);
        left = from.Left;
        return to.Written.ToArray();
    }

    private static byte[] Repeat(byte[] seed)
    {
        var body = new byte[BodyLength];
        for (var i = 0; i < body.Length && seed.Length > 0; i++) body[i] = seed[i % seed.Length];
        return body;
    }
}
