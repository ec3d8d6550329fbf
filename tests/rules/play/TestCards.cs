using System.Text;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

/// <summary>Cards whose effects are written in the test that needs them, in C# or in Lua.</summary>
internal sealed class TestCards : CardPool, ICardLogic, IScriptSource, IDisposable
{
    private static readonly string[] Library =
    [
        "script/constant.lua", "script/library.lua", "script/procedures.lua", "script/fusion.lua", "script/actions.lua", "script/traits.lua",
        "script/families.lua",
    ];

    private readonly Dictionary<int, Func<Card, Effect>[]> effects = [];
    private readonly Dictionary<string, string> scripts = [];
    private readonly CardScripts lua;

    /// <summary>The scripts of the test's cards count as tried, as the library does.</summary>
    public bool TrustsCards { get; set; }

    /// <summary>The one card that does not.</summary>
    public int Stranger { get; set; }

    public TestCards() => lua = new CardScripts(new ScriptLibrary(this));

    public int Add(CardData card, Func<Card, Effect>[] itsEffects)
    {
        var code = Add(card);
        effects.Add(code, itsEffects);
        return code;
    }

    public int Add(CardData card, string script)
    {
        var code = Add(card);
        Add($"script/c{code}.lua", script);
        return code;
    }

    public void Add(string name, string script) => scripts.Add(name, script);

    public void AddEffects(ManagedDuel duel, Card card)
    {
        foreach (var make in effects.GetValueOrDefault(card.Code, []))
        {
            var effect = make(card);
            effect.Card = card;
            duel.Effects.Add(effect);
        }
        lua.AddEffects(duel, card);
    }

    public bool Run(ManagedDuel duel, string script) => lua.Run(duel, script);

    /// <summary>The test's own scripts, and the library that every card has.</summary>
    public byte[]? Read(string name)
    {
        if (scripts.TryGetValue(name, out var script)) return Encoding.UTF8.GetBytes(script);
        return Library.Contains(name) ? File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, name)) : null;
    }

    public bool IsTrusted(string name) => TrustsCards && name != $"script/c{Stranger}.lua" || Library.Contains(name);

    public void Dispose() => lua.Dispose();
}
