using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Auton.Game.AI;

/// <summary>
/// Checks whether a prompt accepts an answer, and writes a plain legal one when nothing better is known. A prompt is a whole message that starts with its
/// number.
/// </summary>
public static partial class LegalAnswers
{
    /// <summary>True if the prompt accepts the answer. False for a message that is not a prompt.</summary>
    public static bool Accepts(ReadOnlySpan<byte> prompt, ReadOnlySpan<byte> answer)
    {
        var body = new MessageReader(prompt[1..]);
        return (GameMessage)prompt[0] switch
        {
            GameMessage.SelectBattleCmd => Accepts(SelectBattleCmd.Read(ref body), CommandAnswer.From(Number(answer))),
            GameMessage.SelectIdleCmd => Accepts(SelectIdleCmd.Read(ref body), CommandAnswer.From(Number(answer))),
            GameMessage.SelectEffectYn or GameMessage.SelectYesNo => Number(answer) is 0 or 1,
            GameMessage.SelectOption => IsIndex(Number(answer), SelectOption.Read(ref body).Options.Length),
            GameMessage.AnnounceNumber => IsIndex(Number(answer), AnnounceNumber.Read(ref body).Numbers.Length),
            GameMessage.SelectChain => Accepts(SelectChain.Read(ref body), Number(answer)),
            GameMessage.SelectPosition => IsOneOf(Number(answer), (int)SelectPosition.Read(ref body).Positions),
            GameMessage.SelectPlace => Accepts(SelectPlace.Read(ref body), answer),
            GameMessage.SelectDisfield => Accepts(AsPlace(SelectDisfield.Read(ref body)), answer),
            GameMessage.SelectCard => Accepts(SelectCard.Read(ref body), answer),
            GameMessage.SelectTribute => Accepts(SelectTribute.Read(ref body), answer),
            GameMessage.SelectUnselect => Accepts(SelectUnselect.Read(ref body), answer),
            GameMessage.SelectSum => Accepts(SelectSum.Read(ref body), answer),
            GameMessage.SelectCounter => Accepts(SelectCounter.Read(ref body), answer),
            GameMessage.SortCard => IsOrder(answer, SortCard.Read(ref body).Cards.Length),
            GameMessage.SortChain => IsOrder(answer, SortChain.Read(ref body).Cards.Length),
            GameMessage.RockPaperScissors => Number(answer) is >= 1 and <= 3,
            GameMessage.AnnounceRace => Accepts(AnnounceRace.Read(ref body), Number(answer)),
            GameMessage.AnnounceAttrib => Accepts(AsRace(AnnounceAttrib.Read(ref body)), Number(answer)),
            GameMessage.AnnounceCard => NamedCardsManager.GetCard(Number(answer)) is { } card
                && new DeclarationFilter(AnnounceCard.Read(ref body).Filter).Accepts(card.Data),
            _ => false,
        };
    }

    /// <summary>Writes an answer that the prompt accepts, if there is any.</summary>
    public static void WriteOne(ReadOnlySpan<byte> prompt, ref MessageWriter to)
    {
        var body = new MessageReader(prompt[1..]);
        switch ((GameMessage)prompt[0])
        {
            case GameMessage.SelectBattleCmd: to.Int(OneFor(SelectBattleCmd.Read(ref body)).Value); break;
            case GameMessage.SelectIdleCmd: to.Int(OneFor(SelectIdleCmd.Read(ref body)).Value); break;
            case GameMessage.SelectChain: to.Int(OneFor(SelectChain.Read(ref body))); break;
            case GameMessage.SelectPosition: to.Int(LowestBits((int)SelectPosition.Read(ref body).Positions, 1)); break;
            case GameMessage.SelectPlace: WriteOne(SelectPlace.Read(ref body), ref to); break;
            case GameMessage.SelectDisfield: WriteOne(AsPlace(SelectDisfield.Read(ref body)), ref to); break;
            case GameMessage.SelectCard: WriteOne(SelectCard.Read(ref body), ref to); break;
            case GameMessage.SelectTribute: WriteOne(SelectTribute.Read(ref body), ref to); break;
            case GameMessage.SelectUnselect: WriteOne(SelectUnselect.Read(ref body), ref to); break;
            case GameMessage.SelectSum: WriteOne(SelectSum.Read(ref body), ref to); break;
            case GameMessage.SelectCounter: WriteOne(SelectCounter.Read(ref body), ref to); break;
            case GameMessage.SortCard or GameMessage.SortChain: to.Int(RanksAnswer.AsListed); break;
            case GameMessage.AnnounceRace: to.Int(OneFor(AnnounceRace.Read(ref body))); break;
            case GameMessage.AnnounceAttrib: to.Int(OneFor(AsRace(AnnounceAttrib.Read(ref body)))); break;
            case GameMessage.AnnounceCard: to.Int(OneFor(AnnounceCard.Read(ref body))); break;
            case GameMessage.RockPaperScissors: to.Int(1); break;
            default: to.Int(0); break;
        }
    }

    private static bool IsOrder(ReadOnlySpan<byte> answer, int count) =>
        Number(answer) == RanksAnswer.AsListed || RanksAnswer.TryRead(answer, count, out _);

    /// <summary>Reads an answer that is one number; the lowest int if it is too short.</summary>
    private static int Number(ReadOnlySpan<byte> answer) =>
        answer.Length < sizeof(int) ? int.MinValue : new MessageReader(answer).Int();

    private static bool IsIndex(int value, int count) => value >= 0 && value < count;

    private static bool IsOneOf(int value, int flags) => int.IsPow2(value) && (value & flags) != 0;

    private static int LowestBits(int flags, int count)
    {
        var taken = 0;
        for (; count > 0 && flags != 0; count--)
        {
            var lowest = flags & -flags;
            taken |= lowest;
            flags ^= lowest;
        }
        return taken;
    }
}
