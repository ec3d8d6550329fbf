using ArcanSharp.KelWrapper;

namespace Corvane3.Rules;

/// <summary>The project's own rules engine. Duels share nothing but the card data, so any number can run side by side.</summary>
public sealed class ManagedEngine : IRulesEngine
{
    private readonly ICardSource cards;
    private readonly ICardLogic logic;

    public ManagedEngine(ICardSource cards) : this(cards, new PlainCards()) { }

    internal ManagedEngine(ICardSource cards, ICardLogic logic)
    {
        this.cards = cards;
        this.logic = logic;
    }

    public IRulesDuel CreateDuel(uint seed) => new ManagedDuel(cards, logic, new MtRandom(seed));

    public IRulesDuel CreateDuel(ReadOnlySpan<uint> seeds)
    {
        var random = new MtRandom();
        random.Reset(seeds);
        return new ManagedDuel(cards, logic, random);
    }

    public void Dispose() { }
}
