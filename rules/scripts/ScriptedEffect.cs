namespace Corvane3.Rules;

/// <summary>Lends the functions in an effect's table to the rules.</summary>
internal sealed class ScriptedEffect(CardScripts scripts, int table)
{
    public bool IsUsable(Activation use) => scripts.Test(table, ScriptPart.Check, use, null);

    public Step Pay(Activation use) => scripts.Do(table, ScriptPart.Cost, use);

    public Step ChooseTargets(Activation use) => scripts.Do(table, ScriptPart.Target, use);

    public Step Operate(Activation use) => scripts.Do(table, ScriptPart.Operation, use);

    public int Value(Card card) => scripts.Number(table, ScriptPart.Value, card);

    public bool ProtectsFrom(Card card) => scripts.Test(table, ScriptPart.From, null, card);

    public bool Applies() => scripts.Test(table, ScriptPart.While, null, null);

    public bool Fits(Card card) => scripts.Test(table, ScriptPart.Filter, null, card);

    public bool Bars(Card card, int player) => scripts.Test(table, ScriptPart.Filter, null, card, player);
}
