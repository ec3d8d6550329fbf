using ArcanSharp.KelWrapper;

namespace Corvane3.Rules;

/// <summary>The project's own rules engine. Duels share nothing but the card data, so any number can run side by side.</summary>
public sealed class ManagedEngine : IRulesEngine
{
    private readonly ICardSource cards;
    private readonly Func<ICardLogic> newLogic;

    /// <summary>Cards do no more than the rules give them.</summary>
    public ManagedEngine(ICardSource cards) : this(cards, new PlainCards()) { }

    /// <summary>Cards do what their scripts say.</summary>
    public ManagedEngine(ICardSource cards, IScriptSource scripts)
    {
        var library = new ScriptLibrary(scripts);
        (this.cards, newLogic) = (cards, () => new CardScripts(library));
    }

    internal ManagedEngine(ICardSource cards, ICardLogic logic) => (this.cards, newLogic) = (cards, () => logic);

    public IRulesDuel CreateDuel(uint seed) => new ManagedDuel(cards, newLogic(), new MtRandom(seed));

    public IRulesDuel CreateDuel(ReadOnlySpan<uint> seeds)
    {
        var random = new MtRandom();
        random.Reset(seeds);
        return new ManagedDuel(cards, newLogic(), random);
    }

    public void Dispose() { }
}
