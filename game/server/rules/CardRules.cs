using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>Makes the rules engine that plays by a data folder's cards and scripts.</summary>
public static class CardRules
{
    public static ManagedEngine Of(Func<DataFolder> data) => new(new RulesCards(() => data().GameData.Cards), new RulesScripts(data));

    /// <summary>Makes an engine with the card data of the running program. Each duel uses the data that is current when it begins.</summary>
    public static ManagedEngine Current() => Of(() => DataFolder.Current);
}
