using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// Answers prompts with given lines, such as "summon Peat Cutter Osk" or "choose Lantern Moth; Saltmarsh Eel". A prompt with only one sensible answer needs no
/// line. Cards are known by the beginning of their names.
/// </summary>
public sealed partial class ScriptedPlayer(Func<int, string> nameOf, Func<string, int> codeOf)
{
    private readonly LinkedList<string> lines = new();
    private readonly List<int> codes = [];
    private MessageWriter answer;
    private string? said;

    /// <summary>True if all lines have been used.</summary>
    public bool IsEmpty => lines.Count == 0;

    public void Enqueue(string line) => lines.AddLast(line.Trim());

    /// <summary>Takes the prompt with its number. Fails when the next words are no answer to it.</summary>
    public ReadOnlySpan<byte> AnswerTo(ReadOnlySpan<byte> prompt)
    {
        answer.Clear();
        codes.Clear();
        said = null;
        var body = new MessageReader(prompt[1..]);
        var kind = (GameMessage)prompt[0];
        var isAnswered = kind switch
        {
            GameMessage.SelectIdleCmd => Command(SelectIdleCmd.Read(ref body)),
            GameMessage.SelectBattleCmd => Command(SelectBattleCmd.Read(ref body)),
            GameMessage.SelectEffectYn or GameMessage.SelectYesNo => YesOrNo(),
            GameMessage.SelectOption => Option(SelectOption.Read(ref body).Options.Length),
            GameMessage.SelectChain => Chain(SelectChain.Read(ref body)),
            GameMessage.SelectCard => Cards(SelectCard.Read(ref body)),
            GameMessage.SelectTribute => Cards(SelectTribute.Read(ref body)),
            GameMessage.SelectSum => Cards(SelectSum.Read(ref body)),
            GameMessage.SelectUnselect => OneCard(SelectUnselect.Read(ref body)),
            GameMessage.SelectPlace => Zone(SelectPlace.Read(ref body)),
            GameMessage.SelectDisfield => Zone(SelectDisfield.Read(ref body)),
            GameMessage.SelectPosition => Position(SelectPosition.Read(ref body).Positions),
            GameMessage.SelectCounter => Counters(SelectCounter.Read(ref body)),
            GameMessage.SortCard or GameMessage.SortChain => Say(RanksAnswer.AsListed),
            GameMessage.AnnounceNumber => Number(AnnounceNumber.Read(ref body).Numbers),
            GameMessage.AnnounceRace => Declare<CardRace>(),
            GameMessage.AnnounceAttrib => Declare<CardAttribute>(),
            GameMessage.AnnounceCard => Take("declare ") is { } name && Say(codeOf(name)),
            _ => false,
        };
        return isAnswered ? answer.Written : throw new NoAnswerException($"{kind} {Offer()}: \"{said ?? lines.First?.Value}\" is no answer.");
    }

    private string Offer() => codes.Count == 0 ? "" : $"offers {string.Join("; ", codes.Select(nameOf))}";

    private bool Say(int number)
    {
        answer.Int(number);
        return true;
    }

    /// <summary>What stands behind these words, if the next line begins with them. Then the line is used up.</summary>
    private string? Take(string words)
    {
        if (lines.First?.Value is not { } line || !line.StartsWith(words, StringComparison.OrdinalIgnoreCase)) return null;
        lines.RemoveFirst();
        said = line;
        return line[words.Length..].Trim();
    }

    private int IndexOf(string name, int from = 0) => codes.FindIndex(from, code => code != 0 && IsCalled(code, name));

    private bool IsCalled(int code, string name) => nameOf(code).StartsWith(name, StringComparison.OrdinalIgnoreCase);

    private bool YesOrNo() => (Take("yes") is not null && Say(1)) || (Take("no") is not null && Say(0));

    private bool Option(int count) => Take("option ") is { } text
        ? int.TryParse(text, out var number) && number >= 1 && number <= count && Say(number - 1)
        : count == 1 && Say(0);

    private bool Number(ReadOnlySpan<int> numbers) => Take("number ") is { } text
        ? int.TryParse(text, out var number) && numbers.IndexOf(number) is >= 0 and var index && Say(index)
        : numbers.Length == 1 && Say(0);

    private bool Declare<T>() where T : struct, Enum =>
        Take("declare ") is { } name && Enum.TryParse<T>(name.Replace(" ", ""), ignoreCase: true, out var value) && Say(Convert.ToInt32(value));

    private bool Position(CardPosition allowed)
    {
        var wanted = Take("position ") switch
        {
            "defence" => CardPosition.Defence & allowed,
            "set" => CardPosition.FaceDown & allowed,
            _ => allowed,
        };
        return Say((int)wanted & -(int)wanted);
    }

    /// <summary>Chooses the leftmost free zone unless told otherwise; free zones are counted from 1, a player's own first, up to the last.</summary>
    private bool Zone(SelectPlace prompt)
    {
        var free = ~prompt.Blocked;
        if (Take("zone ") is { } text && int.TryParse(text, out var number))
            for (; number > 1 && !int.IsPow2(free); number--) free &= free - 1;
        answer.One(Zones.PlaceOf(prompt.Player, free));
        return true;
    }

    private bool Zone(SelectDisfield prompt) => Zone(new SelectPlace(prompt.Player, prompt.Count, prompt.Blocked));

    private bool Counters(SelectCounter prompt)
    {
        var missing = prompt.Amount;
        foreach (var card in prompt.Cards)
        {
            answer.Short(Math.Min(missing, card.Count));
            missing -= Math.Min(missing, card.Count);
        }
        return true;
    }
}
