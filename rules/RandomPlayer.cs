using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// Answers every prompt at random and within the rules. The same seed gives the same answers. Who has to declare any card
/// needs to know some.
/// </summary>
public sealed class RandomPlayer(uint seed, ICardSource? cards = null, IReadOnlyList<int>? known = null)
{
    private readonly MtRandom random = new(seed);
    private readonly byte[] picked = new byte[byte.MaxValue];
    private MessageWriter answer;

    /// <summary>Takes the prompt with its number. The answer holds until the next one.</summary>
    public ReadOnlySpan<byte> AnswerTo(ReadOnlySpan<byte> prompt)
    {
        answer.Clear();
        var body = new MessageReader(prompt[1..]);
        switch ((GameMessage)prompt[0])
        {
            case GameMessage.SelectIdleCmd: Choose(SelectIdleCmd.Read(ref body)); break;
            case GameMessage.SelectBattleCmd: Choose(SelectBattleCmd.Read(ref body)); break;
            case GameMessage.SelectEffectYn or GameMessage.SelectYesNo: answer.Int(random.Next(2)); break;
            case GameMessage.SelectOption: answer.Int(random.Next(SelectOption.Read(ref body).Options.Length)); break;
            case GameMessage.AnnounceNumber: answer.Int(random.Next(AnnounceNumber.Read(ref body).Numbers.Length)); break;
            case GameMessage.AnnounceRace: answer.Int(OneBit((int)AnnounceRace.Read(ref body).Races)); break;
            case GameMessage.AnnounceAttrib: answer.Int(OneBit((int)AnnounceAttrib.Read(ref body).Attributes)); break;
            case GameMessage.SelectPosition: answer.Int(OneBit((int)SelectPosition.Read(ref body).Positions)); break;
            case GameMessage.SelectChain: Choose(SelectChain.Read(ref body)); break;
            case GameMessage.SelectCard: Choose(SelectCard.Read(ref body)); break;
            case GameMessage.SelectTribute: Choose(SelectTribute.Read(ref body)); break;
            case GameMessage.SelectUnselect: Choose(SelectUnselect.Read(ref body)); break;
            case GameMessage.SelectPlace: Choose(SelectPlace.Read(ref body)); break;
            case GameMessage.SelectDisfield:
                var zones = SelectDisfield.Read(ref body);
                Choose(new SelectPlace(zones.Player, zones.Count, zones.Blocked));
                break;
            case GameMessage.AnnounceCard: Declare(AnnounceCard.Read(ref body)); break;
            case GameMessage.SelectSum: Choose(SelectSum.Read(ref body)); break;
            case GameMessage.SelectCounter: Choose(SelectCounter.Read(ref body)); break;
            case GameMessage.SortCard or GameMessage.SortChain: answer.Int(RanksAnswer.AsListed); break;
            default: throw new NotSupportedException($"No random answer to {(GameMessage)prompt[0]}.");
        }
        return answer.Written;
    }

    private void Choose(SelectIdleCmd prompt)
    {
        Span<int> counts =
        [
            prompt.Summons.Length, prompt.SpecialSummons.Length, prompt.PositionChanges.Length, prompt.MonsterSets.Length,
            prompt.SpellSets.Length, prompt.Effects.Length, prompt.CanEnterBattlePhase ? 1 : 0, prompt.CanEndTurn ? 1 : 0,
        ];
        Command(counts);
    }

    private void Choose(SelectBattleCmd prompt)
    {
        Span<int> counts = [prompt.Effects.Length, prompt.Attackers.Length, prompt.CanEnterMainPhase2 ? 1 : 0, prompt.CanEndTurn ? 1 : 0];
        Command(counts);
    }

    /// <summary>Answers a command prompt. Every entry of any list is equally likely.</summary>
    private void Command(ReadOnlySpan<int> counts)
    {
        var all = 0;
        foreach (var count in counts) all += count;
        var index = random.Next(all);
        var kind = 0;
        while (index >= counts[kind]) index -= counts[kind++];
        answer.Int(new CommandAnswer(kind, index).Value);
    }

    private void Choose(SelectChain prompt)
    {
        var mustAnswer = false;
        foreach (var effect in prompt.Effects) mustAnswer |= effect.IsForced;
        answer.Int(random.Next(prompt.Effects.Length + (mustAnswer ? 0 : 1)) - (mustAnswer ? 0 : 1));
    }

    private void Choose(SelectCard prompt) => Pick(prompt.Cards.Length, prompt.Min + random.Next(prompt.Max - prompt.Min + 1));

    private void Choose(SelectTribute prompt)
    {
        var missing = prompt.Min;
        var count = 0;
        Shuffle(prompt.Cards.Length);
        for (; missing > 0; count++) missing -= prompt.Cards[picked[count]].Value;
        new CardsAnswer(picked.AsSpan(0, count)).Write(ref answer);
    }

    private void Choose(SelectUnselect prompt)
    {
        if (prompt.Cards.Length == 0 || (prompt.Finishable && random.Next(2) == 0)) answer.Int(CardsAnswer.None);
        else Pick(prompt.Cards.Length, 1);
    }

    private void Choose(SelectPlace prompt) => answer.One(Zones.PlaceOf(prompt.Player, OneBit(~prompt.Blocked)));

    /// <summary>Declares one of the cards that the filter names, or else one of those that the player knows.</summary>
    private void Declare(AnnounceCard prompt)
    {
        var filter = new DeclarationFilter(prompt.Filter);
        var named = 0;
        for (var i = 1; i < prompt.Filter.Length; i++)
            if (prompt.Filter[i] == (int)FilterWord.IsCode && (cards is null || (cards.TryGet(prompt.Filter[i - 1], out var card) && filter.Accepts(card))))
                picked[named++] = (byte)(i - 1);
        answer.Int(named == 0 ? AnyKnown(filter) : prompt.Filter[picked[random.Next(named)]]);
    }

    private int AnyKnown(DeclarationFilter filter)
    {
        if (cards is null || known is null) throw new NotSupportedException("No random answer to a filter that names no card.");
        var first = random.Next(known.Count);
        for (var i = 0; i < known.Count; i++)
            if (known[(first + i) % known.Count] is var code && cards.TryGet(code, out var card) && filter.Accepts(card)) return code;
        throw new NotSupportedException("None of the known cards may be declared.");
    }

    private void Choose(SelectCounter prompt)
    {
        var missing = prompt.Amount;
        foreach (var card in prompt.Cards)
        {
            var taken = Math.Min(missing, card.Count);
            answer.Short(taken);
            missing -= taken;
        }
    }

    private void Choose(SelectSum prompt)
    {
        var fixedTotal = 0;
        foreach (var card in prompt.FixedCards) fixedTotal += card.First;
        Shuffle(prompt.Cards.Length);
        var count = PickSum(prompt, 0, 0, prompt.Target - fixedTotal);
        answer.Byte(prompt.FixedCards.Length + count);
        foreach (var _ in prompt.FixedCards) answer.Byte(0);
        answer.Bytes(picked.AsSpan(0, count));
    }

    /// <summary>Moves cards that make up the missing sum to the front and gives their number, or -1 when there are none.</summary>
    private int PickSum(SelectSum prompt, int count, int from, int missing)
    {
        if (count >= prompt.Min && (missing == 0 || (missing < 0 && prompt.MayExceed))) return count;
        if (count == prompt.Max || (missing <= 0 && !prompt.MayExceed)) return -1;
        for (var i = from; i < prompt.Cards.Length; i++)
        {
            (picked[count], picked[i]) = (picked[i], picked[count]);
            var card = prompt.Cards[picked[count]];
            var found = PickSum(prompt, count + 1, i + 1, missing - card.First);
            if (found < 0 && card.Second != card.First) found = PickSum(prompt, count + 1, i + 1, missing - card.Second);
            if (found >= 0) return found;
            (picked[count], picked[i]) = (picked[i], picked[count]);
        }
        return -1;
    }

    private void Pick(int from, int count)
    {
        Shuffle(from);
        new CardsAnswer(picked.AsSpan(0, count)).Write(ref answer);
    }

    private void Shuffle(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var other = random.Next(i + 1);
            picked[i] = picked[other];
            picked[other] = (byte)i;
        }
    }

    private int OneBit(int bits)
    {
        for (var skip = random.Next(int.PopCount(bits)); skip > 0; skip--) bits &= bits - 1;
        return bits & -bits;
    }
}
