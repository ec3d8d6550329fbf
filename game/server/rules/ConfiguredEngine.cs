using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>
/// The native rules library that the key "RulesLibrary" names and the player allows, or else the managed engine. The key is read at the
/// first duel, when the cards are loaded. A library that cannot be used is reported, and the managed engine takes its place.
/// </summary>
public sealed class ConfiguredEngine(Func<DataFolder> data) : IRulesEngine
{
    private readonly Lazy<IRulesEngine> engine = new(() => LoadNative(data) ?? (IRulesEngine)CardRules.Of(data));

    public IRulesDuel CreateDuel(uint seed) => engine.Value.CreateDuel(seed);

    public IRulesDuel CreateDuel(ReadOnlySpan<uint> seeds) => engine.Value.CreateDuel(seeds);

    public void Dispose()
    {
        if (engine.IsValueCreated) engine.Value.Dispose();
    }

    private static NativeEngine? LoadNative(Func<DataFolder> data)
    {
        var folder = data();
        if (RulesLibrary.In(folder) is not { } library) return null;
        var probe = folder.GameData.Cards.Cards.Values.FirstOrDefault(card => (CardType)card.Type == (CardType.Monster | CardType.Normal));
        try
        {
            if (library.IsElsewhere) throw new NativeEngineException($"\"{library}\" lies on another computer.");
            if (library.IsAllowed is not { } isAllowed) throw new NativeEngineException($"The player has not been asked about \"{library}\" yet.");
            if (!isAllowed) return null;
            return NativeEngine.Load(library.FullName, new RulesCards(() => data().GameData.Cards), new RulesScripts(data), probe?.Id ?? 0);
        }
        catch (Exception failure) when (failure is NativeEngineException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The rules library cannot be used: {failure.Message}");
            folder.Notices.Problem(Loc.Text("The rules library [?] can't be used. The built-in rules apply.", library));
            return null;
        }
    }
}
