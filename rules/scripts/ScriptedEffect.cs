namespace Corvane3.Rules;

/// <summary>Lends the functions in an effect's table to the rules.</summary>
/// <param name="owner">In whose time they run: the owner of the card that has made the effect, also if it lies on the other player or a card of theirs.</param>
internal sealed class ScriptedEffect(CardScripts scripts, Card? card, int owner)
{
    /// <summary>The card whose script has the functions.</summary>
    public Card? Card { get; } = card;

    public int Owner { get; } = owner;

    /// <summary>Where the registry has the table; 0 until the script has run.</summary>
    public int Table { get; set; }

    public bool IsUsable(Activation use) => scripts.Test(this, ScriptPart.Check, use, null);

    public Step Pay(Activation use) => scripts.Do(this, ScriptPart.Cost, use);

    public Step ChooseTargets(Activation use) => scripts.Do(this, ScriptPart.Target, use);

    public Step Operate(Activation use) => scripts.Do(this, ScriptPart.Operation, use);

    public int Value(Card card) => scripts.Number(this, ScriptPart.Value, card);

    public bool ProtectsFrom(Card card, int user) => scripts.Test(this, ScriptPart.From, null, card, user);

    public bool Applies() => scripts.Test(this, ScriptPart.While, null, null);

    public bool Fits(Card card) => scripts.Test(this, ScriptPart.Filter, null, card);

    public bool Bars(Card card, int player) => scripts.Test(this, ScriptPart.Filter, null, card, player);
}
