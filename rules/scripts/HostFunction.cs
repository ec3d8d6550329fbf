namespace Corvane3.Rules;

/// <summary>
/// A function that scripts can call. One that needs nobody answers at once. One that could need another script, or a player, makes its script yield, and works
/// while no script runs: the host never calls a script from within a script.
/// </summary>
internal sealed class HostFunction
{
    private HostFunction(string name) => Name = name;

    /// <summary>The object and the name scripts know it by.</summary>
    public string Name { get; }

    /// <summary>Returns how many results it has left on the stack.</summary>
    public Func<ScriptCall, int>? Now { get; private init; }

    /// <summary>Takes part in the duel; only what an effect does when it is used may call it.</summary>
    public Func<ScriptCall, Step<int>>? Later { get; private init; }

    /// <summary>Continuous effects have a say in its answer. When it comes to asking one's script, the calling script has to yield first.</summary>
    public bool IsChangeable { get; private init; }

    public bool AlwaysYields { get; private init; }

    /// <summary>Scripts that are only asked something may not call it.</summary>
    public bool ChangesDuel { get; private init; }

    /// <summary>A card's script always gets the same from it while the card joins a duel.</summary>
    public bool IsFixed { get; private set; }

    /// <summary>Its results are the cards of one group.</summary>
    public bool GivesGroup { get; private set; }

    /// <summary>Scripts give what follows the first argument as a table with these fields.</summary>
    public IReadOnlyList<string> Fields { get; private set; } = [];

    public static HostFunction Query(string name, Func<ScriptCall, int> run, bool isChangeable = false) =>
        new(name) { Now = run, IsChangeable = isChangeable };

    /// <summary>Changes the duel without asking anybody. Scripts that set up a field call these too.</summary>
    public static HostFunction Command(string name, Action<ScriptCall> run) => new(name)
    {
        AlwaysYields = true,
        ChangesDuel = true,
        Now = call =>
        {
            run(call);
            return call.Return();
        },
    };

    /// <summary>The same with a result.</summary>
    public static HostFunction CommandWithResult(string name, Func<ScriptCall, int> run) => new(name) { AlwaysYields = true, ChangesDuel = true, Now = run };

    /// <summary>Changes nothing, but works only while no script runs.</summary>
    public static HostFunction YieldingQuery(string name, Func<ScriptCall, int> run) => new(name) { AlwaysYields = true, Now = run };

    /// <summary>Takes part in the duel and can wait for players.</summary>
    public static HostFunction Interactive(string name, Func<ScriptCall, Step<int>> run) => new(name) { AlwaysYields = true, Later = run };

    public HostFunction WithFields(IEnumerable<string> names)
    {
        Fields = [.. names.Select(name => char.ToLowerInvariant(name[0]) + name[1..])];
        return this;
    }

    public HostFunction AsFixed()
    {
        IsFixed = true;
        return this;
    }

    public HostFunction AsGroup()
    {
        GivesGroup = true;
        return this;
    }
}
