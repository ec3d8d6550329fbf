namespace Corvane3.Rules;

/// <summary>An effect as a card's script has registered it, without the functions. It is the same for every copy of the card.</summary>
/// <param name="Numbers">The values by the number of the argument; see <see cref="Registration"/>.</param>
internal readonly record struct EffectForm(int[] Numbers);
