namespace Corvane3.Rules;

internal sealed partial class Card
{
    public List<Effect> Effects => field ??= [];
}
