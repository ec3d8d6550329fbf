using ArcanSharp.KelWrapper;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Makes a random duel of each seed. Any thread may play one.</summary>
internal sealed class Storm(WrittenCards cards, IReadOnlyList<StormPool> pools) : IDisposable
{
    /// <summary>One duel in so many is a tag duel, and one in so many is played against a deck of any pool.</summary>
    private const int TagOdds = 8, MixedOdds = 4;

    private readonly ManagedEngine engine = new(cards, cards);
    private readonly int[] known = [.. cards.Codes.Order()];

    public StormResult Play(int seed)
    {
        var random = new MtRandom((uint)seed);
        var own = pools[(int)((uint)seed % pools.Count)];
        var other = random.Next(MixedOdds) == 0 ? pools[random.Next(pools.Count)] : own;
        StormPool[] seats = random.Next(TagOdds) == 0 ? [own, own, other, other] : [own, other];
        var record = new ClassicReplay
        {
            Seeds = [random.Rand()], Options = seats.Length > 2 ? DuelOptions.Tag : 0, Players = [.. seats.Select(pool => pool.Deal(random))],
        };
        var account = new DuelAccount(code => $"{cards.NameOf(code)} [{code}]", ["player 0", "player 1"]);
        using var duel = new StormDuel(engine, record, new RandomPlayer((uint)seed, cards, known), account);
        var fault = duel.Play();
        return new StormResult(seed, own == other ? own.Name : $"{own.Name} against {other.Name}", fault, duel.Account);
    }

    public void Dispose() => engine.Dispose();
}
