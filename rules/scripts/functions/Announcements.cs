using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>What players have to declare aloud.</summary>
internal static class Announcements
{
    public static readonly HostFunction[] All =
    [
        HostFunction.Interactive("Duel.AnnounceRace",
            async call => call.Return((int)await call.Duel.Ask.Race(call.PlayerOf(1), (CardRace)call.Choices(2, AllBits<CardRace>())))),
        HostFunction.Interactive("Duel.AnnounceAttribute",
            async call => call.Return((int)await call.Duel.Ask.Attribute(call.PlayerOf(1), (CardAttribute)call.Choices(2, AllBits<CardAttribute>())))),
        HostFunction.Interactive("Duel.AnnounceNumber", async call => call.Return(await call.Duel.Ask.Number(call.PlayerOf(1), call.Choices(2)))),
        HostFunction.Interactive("Duel.AnnounceCard", AnnounceCard),
    ];

    private static async Step<int> AnnounceCard(ScriptCall call)
    {
        var filter = call.Choices(2);
        if (!call.Duel.CanDeclare(filter)) throw new ScriptUsageException("no card can be declared");
        return call.Return(await call.Duel.Ask.Code(call.PlayerOf(1), filter));
    }

    private static int AllBits<T>() where T : struct, Enum => Enum.GetValues<T>().Aggregate(0, (bits, value) => bits | (int)(object)value);
}
