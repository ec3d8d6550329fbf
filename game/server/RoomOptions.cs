using System.Globalization;
using Corvane3.Rules;
using Kestrel.Services;

namespace Corvane3.Server;

/// <summary>
/// What a room plays by. Other programs say it to <see cref="ArcanServer.StartServer"/> in a line of fixed fields, in which a new option has no place.
/// </summary>
public sealed record RoomOptions
{
    private const int FieldCount = 12;
    private const int RuleWithPriority = 1;

    /// <summary>The place of the banlist among the loaded ones; -1 for none.</summary>
    public int Banlist { get; init; } = -1;

    /// <summary>Which releases are allowed, 0 to 5; see <see cref="DeckValidator"/>.</summary>
    public int CardPool { get; init; } = 5;

    public RoomMode Mode { get; init; }

    /// <summary>"T", "F", or the generation of the rules.</summary>
    public string EnablePriority { get; init; } = "F";

    public bool NoCheckDeck { get; init; } = true;

    public bool NoShuffleDeck { get; init; }

    public int StartLp { get; init; } = 8000;

    public int StartHand { get; init; } = 5;

    public int DrawCount { get; init; } = 1;

    /// <summary>Seconds a turn; 0 for none.</summary>
    public int TimeLimit { get; init; }

    public string ExtraFlag { get; init; } = "0";

    /// <summary>The generation of the rules. Only the first one knows priority.</summary>
    public int Rule => EnablePriority switch
    {
        "T" => RuleWithPriority,
        "F" => RuleNumbers.NewestGeneration,
        _ => int.Parse(EnablePriority, CultureInfo.InvariantCulture),
    };

    /// <summary>The smallest main deck that can be played where decks are not checked. One of legal size always can, however large the hand.</summary>
    public int FewestCards => Math.Clamp(StartHand, 1, DeckLimits.MainDeckMin);

    public int SeatCount => Mode == RoomMode.Tag ? 4 : 2;

    /// <summary>Refuses a line that is none with a <see cref="FormatException"/>.</summary>
    public static (int Port, RoomOptions Options) Parse(string line)
    {
        var fields = line.Split(' ');
        if (fields.Length != FieldCount) throw new FormatException($"A server's line has {FieldCount} fields: \"{line}\"");
        if (fields[4] is not ("T" or "F" or "1" or "2" or "3" or "4" or "5")) throw new FormatException($"No rule is called \"{fields[4]}\".");
        return (Number(0), new RoomOptions
        {
            Banlist = Number(1), CardPool = Number(2), Mode = (RoomMode)Number(3), EnablePriority = fields[4],
            NoCheckDeck = fields[5] == "T", NoShuffleDeck = fields[6] == "T", StartLp = Amount(7), StartHand = Amount(8),
            DrawCount = Amount(9), TimeLimit = Amount(10), ExtraFlag = fields[11],
        });

        int Number(int field) => int.Parse(fields[field], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
        int Amount(int field) => Number(field) is >= 0 and var amount ? amount : throw new FormatException($"Field {field + 1} is negative: \"{line}\"");
    }
}
