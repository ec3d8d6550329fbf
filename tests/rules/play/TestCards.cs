using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

/// <summary>Cards whose effects are written in the test that needs them.</summary>
internal sealed class TestCards : CardPool, ICardLogic
{
    private readonly Dictionary<int, Func<Card, Effect>[]> effects = [];

    public int Add(CardData card, Func<Card, Effect>[] itsEffects)
    {
        var code = Add(card);
        effects.Add(code, itsEffects);
        return code;
    }

    public void Teach(ManagedDuel duel, Card card)
    {
        foreach (var make in effects.GetValueOrDefault(card.Code, []))
        {
            var effect = make(card);
            effect.Card = card;
            duel.Effects.Add(effect);
        }
    }

    public bool Run(ManagedDuel duel, string script) => false;
}
