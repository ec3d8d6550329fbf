using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

internal sealed partial class Prompts
{
    private readonly List<int> taken = [];

    /// <summary>Declares a monster type, an attribute, a card or a number.</summary>
    public async Step<CardRace> Race(int player, CardRace offered)
    {
        Messages.Send(new AnnounceRace(player, 1, offered));
        var race = (CardRace)await Flag((int)offered);
        Announce(HintKind.Race, player, (int)race);
        return race;
    }

    public async Step<CardAttribute> Attribute(int player, CardAttribute offered)
    {
        Messages.Send(new AnnounceAttrib(player, 1, offered));
        var attribute = (CardAttribute)await Flag((int)offered);
        Announce(HintKind.Attribute, player, (int)attribute);
        return attribute;
    }

    /// <summary>The filter is the small program that the prompt carries; players see only cards that pass it.</summary>
    public async Step<int> Code(int player, int[] filter)
    {
        Messages.Send(new AnnounceCard(player, filter));
        while (true)
        {
            await Next();
            if (duel.Knows(answer.Number, out var card) && new DeclarationFilter(filter).Accepts(card)) break;
            Refuse();
        }
        var code = answer.Number;
        Announce(HintKind.Code, player, code);
        return code;
    }

    public async Step<int> Number(int player, int[] numbers)
    {
        Messages.Send(new AnnounceNumber(player, numbers));
        var number = numbers[await Index(numbers.Length)];
        Announce(HintKind.Number, player, number);
        return number;
    }

    /// <summary>Chooses a zone that an effect closes or uses; free zones are given as the asked player sees them.</summary>
    public async Step<ShortPlace> FieldZone(int player, int offered, int hint)
    {
        Hint(player, hint);
        Messages.Send(new SelectDisfield(player, 1, ~offered));
        while (true)
        {
            await Next();
            if (ReadZone(player, offered) is { } zone) return zone;
            Refuse();
        }
    }

    /// <summary>Takes counters of one kind from the offered cards, as many as asked for in all.</summary>
    public async Step Counters(int player, int type, int amount, CardGroup offered, Cause cause)
    {
        TellWatcher();
        TellSelectCounter(player, type, amount, offered);
        while (true)
        {
            await Next();
            if (ReadCounters(type, amount, offered)) break;
            Refuse();
        }
        for (var i = 0; i < offered.Count; i++)
            if (taken[i] > 0) duel.Do.RemoveCounters(offered[i], type, taken[i], cause);
    }

    private async Step<int> Flag(int offered)
    {
        while (true)
        {
            await Next();
            if (int.IsPow2(answer.Number) && (answer.Number & offered) != 0) return answer.Number;
            Refuse();
        }
    }

    private bool ReadCounters(int type, int amount, CardGroup offered)
    {
        taken.Clear();
        if (!CountersAnswer.TryRead(answer.Bytes, offered.Count, out var counts)) return false;
        for (var i = 0; i < offered.Count; i++)
        {
            if (counts.Counts[i] < 0 || counts.Counts[i] > offered[i].CountersOf(type)) return false;
            taken.Add(counts.Counts[i]);
            amount -= counts.Counts[i];
        }
        return amount == 0;
    }

    private void TellSelectCounter(int player, int type, int amount, CardGroup offered)
    {
        Span<ListedCounters> entries = stackalloc ListedCounters[offered.Count];
        for (var i = 0; i < entries.Length; i++)
            entries[i] = new ListedCounters(offered[i].CodeFor(player), offered[i].Place, (short)offered[i].CountersOf(type));
        Messages.Send(new SelectCounter(player, type, amount, entries));
    }

    private void Announce(HintKind kind, int player, int data) => Messages.Send(new Hint(kind, player, data));
}
